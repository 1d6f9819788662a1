using Quillfen.Game.Support;

namespace Quillfen.Game.Data;

/// <summary>Whether a full friend list prevented the friendship.</summary>
public enum ListFullStatus
{
    NotFull = 0,
    MyListFull = 1,

    /// <summary>The other player's list is full.</summary>
    DistinationListFull = 2,
}

/// <summary>
/// The friend API. Requests that change something throw when the player cancels, so that callers can't mistake that
/// for success.
/// </summary>
public static class FriendAPIConnector
{
    public static async Task<FriendList> GetFriendList()
    {
        var request = APIServerConnector.Get("/api/friend/get");
        return await request.IsAccepted() ? ReadList(request) : new FriendList();
    }

    /// <summary>Null when there is no such player.</summary>
    public static async Task<SupportUserData?> SearchUser(int playerId)
    {
        var request = APIServerConnector.Get("/api/friend/search", For(playerId));
        return await request.IsAccepted() && request.Need("userInfo") is JObject user
            ? DataJson.Convert<SupportUserData>(user)
            : null;
    }

    public static Task<ListFullStatus> SendFriendRequest(int playerId) => Ask("/api/friend/request/send", playerId);

    public static Task<ListFullStatus> AcceptFriendRequest(int playerId) => Ask("/api/friend/request/accept", playerId);

    /// <summary>Declines a request or ends a friendship, and gives the new lists.</summary>
    public static async Task<FriendList> CancelFriendRequest(int playerId) =>
        ReadList(await Load(APIServerConnector.Post("/api/friend/request/cancel", For(playerId))));

    public static Task SaveSupport(
        int supportGroupId,
        int positionId,
        int heroCardId,
        int sidekickCardId,
        IEnumerable<int>? equipmentSkillIds,
        int useFanValue,
        bool useSealSkillEffect) =>
        Load(APIServerConnector.Post("/api/support/save", new()
        {
            ["supportGroupId"] = supportGroupId,
            ["positionId"] = positionId,
            ["heroCardId"] = heroCardId,
            ["sidekickCardId"] = sidekickCardId,
            ["equipmentSkillIds"] = equipmentSkillIds is null ? new JArray(JValue.CreateNull()) : new JArray(equipmentSkillIds),
            ["useFanValue"] = useFanValue,
            ["useSealSkillEffect"] = useSealSkillEffect,
        }));

    private static async Task<ListFullStatus> Ask(string path, int playerId) =>
        (ListFullStatus)(int)(await Load(APIServerConnector.Post(path, For(playerId)))).Need("listStatus");

    /// <summary>On cancellation, opens the title if the player chose it, and rethrows either way.</summary>
    private static async Task<APIServerConnector> Load(APIServerConnector request)
    {
        try
        {
            await request.LoadJSON();
            return request;
        }
        catch (NetworkCanceledException givenUp)
        {
            givenUp.Execute();
            throw;
        }
    }

    private static FriendList ReadList(APIServerConnector request) => DataJson.Convert<FriendList>(request.Need("userList"))!;

    private static JObject For(int playerId) => new() { ["playerId"] = playerId };
}
