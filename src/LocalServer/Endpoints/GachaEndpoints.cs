namespace Quillfen.LocalServer.Endpoints;

/// <summary>Gacha lists, draws and exchanges.</summary>
public static class GachaEndpoints
{
    // Kinds of price.
    private const int AllSparks = 2, OtherItem = 5;

    [Get("/api/gacha/list")]
    public static void List(Request request, PlayerGame game) => request.Answer["list"] = Describe(game);

    [Post("/api/gacha/execute")]
    public static void Draw(Request request, PlayerGame game)
    {
        var id = request.Int("gachaId");
        var recipe = RequireOpen(id, game);
        var prices = recipe.Record["prices"]!.Where(price => (int)price["gachaPriceId"]! == request.Int("priceId")).ToList();
        if (prices.Count == 0)
        {
            throw Refusal.BadInput();
        }

        var price = ChoosePrice(prices, game);
        Pay(price, game);

        var (gacha, count) = (new GachaPool(recipe), (int)price["drawCount"]!);
        var prizes = new GachaPrizes(game, isOneOfMany: count > 1);
        request.Answer["gacha"] = new JArray(Enumerable.Range(0, count).Select(_ => prizes.Grant(gacha.Draw())));
        AddDraws(game, id, count);
        game.Missions.Count("gacha", null, count);
        request.Answer["continuePrice"] = ChoosePrice(prices, game).DeepClone();
        request.Answer["gachaId"] = id;
        request.Answer["list"] = Describe(game);
    }

    /// <summary>Exchanges accumulated draws for a chosen character.</summary>
    [Post("/api/gacha/exchange/card")]
    public static void Exchange(Request request, PlayerGame game)
    {
        var (id, wanted) = (request.Int("gachaId"), request.Read<Reward>("product"));
        var offer = RequireOpen(id, game).Record["limitCharacters"]!.FirstOrDefault(one =>
            (int)one["rewardType"]! == (int)wanted.Type && (int)one["objectId"]! == wanted.ObjectId) ?? throw Refusal.BadInput();
        var price = (int)offer["price"]!;
        if (game.Player.Draws.Value.GetValueOrDefault(id) < price)
        {
            throw Refusal.NotEnough();
        }

        AddDraws(game, id, -price);
        request.Answer["rewards"] = DataJson.ToToken(game.Inventory.Add(new Reward(wanted.Type, wanted.ObjectId, 1)));
        request.Answer["list"] = Describe(game);
    }

    public static bool IsOpen(int id, PlayerGame game) =>
        game.Content.Gachas.TryGetValue(id, out var recipe) && Term.IsOpen(
            game.Now, WallClock.ParseJSTDateString((string?)recipe.Record["startAt"]),
            WallClock.ParseJSTDateString((string?)recipe.Record["endAt"]));

    private static JArray Describe(PlayerGame game) => new(game.Content.Gachas.Select(gacha =>
        new JObject(gacha.Value.Record) { ["drawCount"] = game.Player.Draws.Value.GetValueOrDefault(gacha.Key) }));

    private static GachaRecipe RequireOpen(int id, PlayerGame game) =>
        IsOpen(id, game) ? game.Content.Gachas[id] : throw Refusal.NotNow();

    /// <summary>
    /// One button can have several prices: the first that applies is used, an item price only if affordable.
    /// </summary>
    private static JToken ChoosePrice(List<JToken> prices, PlayerGame game) =>
        prices.OrderByDescending(Priority).FirstOrDefault(price =>
            Priority(price) == 0 || (int)price["gachaPriceType"]! != OtherItem
                || game.Inventory.Count((int)price["objectId"]!) >= (int)price["objectValue"]!)
        ?? prices.MinBy(Priority)!;

    private static int Priority(JToken price) => (int)price["gachaPriceIdPriority"]!;

    private static void Pay(JToken price, PlayerGame game)
    {
        var value = (int)price["objectValue"]!;
        if ((int)price["gachaPriceType"]! == AllSparks)
        {
            game.Inventory.SpendSparks(value);
        }
        else
        {
            game.Inventory.Spend((int)price["objectId"]!, value);
        }
    }

    private static void AddDraws(PlayerGame game, int id, int count)
    {
        game.Player.Draws.Value[id] = game.Player.Draws.Value.GetValueOrDefault(id) + count;
    }
}
