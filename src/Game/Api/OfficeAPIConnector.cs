/*
 * Loads and changes the office through server requests. The three save methods differ only in path
 * and key and share Save, while the time reward goes through RewardRequests. Apart from that
 * reward, the methods return a plain Task, so callers learn only that the request has ended.
 */
namespace Quillfen.Game.Office;

/// <summary>The requests about the office.</summary>
public static class OfficeAPIConnector
{
    public static Task LoadOffice() => APIServerConnector.Get("/api/office/get").Send();

    public static Task SaveOfficeWallpaper(string bgAddress, int roomId) => Save("/api/office/bg/save", roomId, "bg", bgAddress);

    public static Task SaveOfficeBgm(string bgmAddress, int roomId) => Save("/api/office/bgm/save", roomId, "bgm", bgmAddress);

    /// <summary>Nobody is sent as the single id 0.</summary>
    public static Task SaveOfficeCharacter(IReadOnlyList<int> heroCardIds, int roomId) =>
        Save("/api/office/character/save", roomId, "heroCardIds", new JArray(heroCardIds.DefaultIfEmpty(0)));

    public static Task<List<Reward>> GetOfficeTimeReward() => RewardRequests.Claim("/api/office/time/reward", null);

    public static Task BuyProduct(int officeProductId, int quantity) =>
        APIServerConnector.Post("/api/office/product/buy", new() { ["productId"] = officeProductId, ["quantity"] = quantity }).Send();

    /// <summary>
    /// The name becomes a JSON key beside roomId: saving music "x" for room 2 posts roomId 2 and
    /// bgm "x". It must differ from "roomId", or it would overwrite the room.
    /// </summary>
    private static Task Save(string path, int roomId, string name, JToken choice) =>
        APIServerConnector.Post(path, new() { ["roomId"] = roomId, [name] = choice }).Send();
}
