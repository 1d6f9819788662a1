/*
 * Shows the player's office, changes the music, wallpaper and staff of a room, and hands out its
 * time rewards and shop products. The two decoration requests share Furnish, which checks
 * ownership, and the room is looked up by FindRoom. Staff and time rewards are left to
 * OfficeRules, while Buy works through ShopRules and the inventory and reports the exchange to
 * OfficeRules at the end.
 */
namespace Quillfen.LocalServer.Endpoints;

public static class OfficeEndpoints
{
    [Get("/api/office/get")]
    public static void Show(Request request, PlayerGame game) =>
        request.Answer[UserDataAutoLoader.Users] = new JObject { [game.Player.Office.Name] = game.Player.Office.Whole };

    /// <summary>
    /// An item without music information gives null as its address, so it can't match the address
    /// that was sent.
    /// </summary>
    [Post("/api/office/bgm/save")]
    public static void ChangeMusic(Request request, PlayerGame game) =>
        Furnish(request, game, "bgm", item => item.GetBGMInformation()?.BGMAddress, (room, address) => room.BgmAddress = address);

    [Post("/api/office/bg/save")]
    public static void ChangeWallpaper(Request request, PlayerGame game) =>
        Furnish(request, game, "bg", item => item.GetWallpaperInformation()?.WallpaperAddress,
            (room, address) => room.BackGroundAddress = address);

    /// <summary>Hero id 0 in the list means no choice and is dropped.</summary>
    [Post("/api/office/character/save")]
    public static void ChooseStaff(Request request, PlayerGame game) =>
        new OfficeRules(game).ChooseStaff(FindRoom(request, game), request.Ints("heroCardIds").FindAll(id => id != 0));

    [Post("/api/office/time/reward")]
    public static void TakeTimeReward(Request request, PlayerGame game) =>
        request.Answer["rewards"] = DataJson.ToToken(new OfficeRules(game).TakeTimeReward());

    [Post("/api/office/product/buy")]
    public static void Buy(Request request, PlayerGame game)
    {
        var (product, quantity) = (OfficeProductMaster.Find(request.Int("productId")), request.Int("quantity"));
        if (product is null)
        {
            throw Refusal.BadInput();
        }

        // The offer is checked with the product and quantity before a price is spent.
        new ShopRules(game).RequireOffer(product, quantity);
        foreach (var price in product.Currency)
        {
            game.Inventory.Spend(price.ObjectId, ShopRules.Total(price.Value, quantity));
        }

        // The amounts include the bonus and are scaled by the quantity once, so the room check and
        // the inventory work with the same list.
        var rewards = product.Rewards.ConvertAll(reward =>
            new Reward(reward.Type, reward.ObjectId, ShopRules.Total(reward.GetBonusIncludeValue(), quantity)));
        if (!rewards.TrueForAll(game.Inventory.HasRoomFor))
        {
            throw Refusal.TooMany();
        }

        game.Inventory.Add(rewards);
        // Reached only when the price is paid and the rewards are added, so a refused purchase
        // isn't noted.
        new OfficeRules(game).NoteExchange(product, quantity);
    }

    /// <summary>Only what the player has can be chosen.</summary>
    private static void Furnish(Request request, PlayerGame game, string field, Func<ItemMaster, string?> getAddress,
        Action<UserOfficeRoom, string> set)
    {
        var (room, address) = (FindRoom(request, game), request.Text(field, 100));
        // The client sends an address, not an item id, so the owned items are searched for one
        // whose master has that address. An item with a count of 0 or without a master doesn't
        // count.
        var isOwned = game.Player.Items.All.Any(item => item.Value > 0 && ItemMaster.Find(item.ItemId) is { } master
            && getAddress(master) == address);
        if (!isOwned)
        {
            throw Refusal.NotOwned();
        }

        set(room, address);
    }

    /// <summary>
    /// Searches only this player's rooms; an id that isn't among them is refused as bad input.
    /// </summary>
    private static UserOfficeRoom FindRoom(Request request, PlayerGame game) =>
        game.Player.OfficeRooms.Find(request.Int("roomId")) ?? throw Refusal.BadInput();
}
