/*
 * Lists the gachas, sells draws and exchanges collected draws for a chosen character. A draw runs
 * from RequireOpen through ChoosePrice and Pay to the pool, whose results GachaPrizes grants.
 * AddDraws keeps a counter for each gacha id, which draws raise and exchanges lower. Both calls
 * describe the list again at the end, so that it carries the new counter.
 */
using Quillfen.Game.Gacha;

namespace Quillfen.LocalServer.Endpoints;

/// <summary>Gacha lists, draws and exchanges.</summary>
public static class GachaEndpoints
{
    [Get("/api/gacha/list")]
    public static void List(Request request, PlayerGame game) => request.Answer["list"] = Describe(game);

    [Post("/api/gacha/execute")]
    public static void Draw(Request request, PlayerGame game)
    {
        var id = request.Int("gachaId");
        var recipe = RequireOpen(id, game);
        // Several prices can share one id, so the whole group is kept for ChoosePrice.
        var prices = recipe.Record.OriginalPrices.FindAll(price => price.PriceId == request.Int("priceId"));
        if (prices.Count == 0)
        {
            throw Refusal.BadInput();
        }

        // Prices are tried from the highest priority down. Say an item price of 10 has priority 1
        // and a stone price priority 0: with 10 items held the item is used, with 9 the stones.
        var price = ChoosePrice(prices, game);
        Pay(price, game);

        var (gacha, count) = (new GachaPool(recipe), price.DrawCount);
        var prizes = new GachaPrizes(game, isOneOfMany: count > 1);
        // Select is lazy, so the draws and grants happen while the array is filled, once for each
        // draw.
        request.Answer["gacha"] = new JArray(Enumerable.Range(0, count).Select(_ => prizes.Grant(gacha.Draw())));
        AddDraws(game, id, count);
        game.Missions.Count("gacha", null, count);
        // Chosen again after paying, because the items just spent may no longer cover the same
        // price.
        request.Answer["continuePrice"] = DataJson.ToToken(ChoosePrice(prices, game));
        request.Answer["gachaId"] = id;
        request.Answer["list"] = Describe(game);
    }

    /// <summary>Exchanges accumulated draws for a chosen character.</summary>
    [Post("/api/gacha/exchange/card")]
    public static void Exchange(Request request, PlayerGame game)
    {
        var (id, wanted) = (request.Int("gachaId"), request.Read<Reward>("product"));
        // Only type and id are compared; the quantity in the request is ignored and one is
        // granted.
        var offer = RequireOpen(id, game).Record.LimitCharacters.Find(one => (one.Type, one.ObjectId) == (wanted.Type, wanted.ObjectId))
            ?? throw Refusal.BadInput();
        if (game.Player.Draws.Value.GetValueOrDefault(id) < offer.Price)
        {
            throw Refusal.NotEnough();
        }

        // The negative count spends the draws, and the check above keeps the counter from falling
        // below zero.
        AddDraws(game, id, -offer.Price);
        request.Answer["rewards"] = DataJson.ToToken(game.Inventory.Add(new Reward(wanted.Type, wanted.ObjectId, 1)));
        request.Answer["list"] = Describe(game);
    }

    /// <summary>
    /// An id that the content doesn't have counts as closed, so RequireOpen can index Gachas safely
    /// after this.
    /// </summary>
    public static bool IsOpen(int id, PlayerGame game) =>
        game.Content.Gachas.TryGetValue(id, out var recipe) && Term.IsOpen(game.Now, recipe.Record.StartAt, recipe.Record.EndAt);

    private static JArray Describe(PlayerGame game) => new(game.Content.Gachas.Select(gacha =>
    {
        var record = DataJson.ToToken(gacha.Value.Record);
        record["drawCount"] = game.Player.Draws.Value.GetValueOrDefault(gacha.Key);
        return record;
    }));

    private static GachaRecipe RequireOpen(int id, PlayerGame game) =>
        IsOpen(id, game) ? game.Content.Gachas[id] : throw Refusal.NotNow();

    /// <summary>
    /// One button can have several prices: the first that applies is used, an item price only if affordable.
    /// </summary>
    private static GachaPrice ChoosePrice(List<GachaPrice> prices, PlayerGame game) =>
        prices.OrderByDescending(price => price.PricePriority).FirstOrDefault(price =>
            price.PricePriority == 0 || price.PriceType != GachaPriceType.OtherItem || game.Inventory.Count(price.ObjectId) >= price.Price)
        ?? prices.MinBy(price => price.PricePriority)!;

    private static void Pay(GachaPrice price, PlayerGame game)
    {
        if (price.PriceType == GachaPriceType.AllStoneGacha)
        {
            game.Inventory.SpendSparks(price.Price);
        }
        else
        {
            game.Inventory.Spend(price.ObjectId, price.Price);
        }
    }

    /// <summary>
    /// A gacha without an entry yet starts from 0.
    /// </summary>
    private static void AddDraws(PlayerGame game, int id, int count) =>
        game.Player.Draws.Value[id] = game.Player.Draws.Value.GetValueOrDefault(id) + count;
}
