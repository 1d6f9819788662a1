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

/// <summary>The requests about friends and the heroes lent to them.</summary>
public static class FriendAPIConnector
{
    public static async Task<FriendList> GetFriendList() => ReadList(await APIServerConnector.Get("/api/friend/get").Send());

    /// <summary>Null when there is no such player.</summary>
    public static async Task<SupportUserData?> SearchUser(int playerId)
    {
        var request = await APIServerConnector.Get("/api/friend/search", For(playerId)).Send();
        return request.Need("userInfo") is JObject user ? DataJson.Convert<SupportUserData>(user) : null;
    }

    public static Task<ListFullStatus> SendFriendRequest(int playerId) => Ask("/api/friend/request/send", playerId);

    public static Task<ListFullStatus> AcceptFriendRequest(int playerId) => Ask("/api/friend/request/accept", playerId);

    /// <summary>Declines a request or ends a friendship, and gives the new lists.</summary>
    public static async Task<FriendList> CancelFriendRequest(int playerId) =>
        ReadList(await SendChange("/api/friend/request/cancel", playerId));

    public static Task SaveSupport(
        int supportGroupId,
        int positionId,
        int heroCardId,
        int sidekickCardId,
        IEnumerable<int>? equipmentSkillIds,
        int useFanValue,
        bool useSealSkillEffect) =>
        APIServerConnector.Post("/api/support/save", new()
        {
            ["supportGroupId"] = supportGroupId,
            ["positionId"] = positionId,
            ["heroCardId"] = heroCardId,
            ["sidekickCardId"] = sidekickCardId,
            ["equipmentSkillIds"] = equipmentSkillIds is null ? new JArray(JValue.CreateNull()) : new JArray(equipmentSkillIds),
            ["useFanValue"] = useFanValue,
            ["useSealSkillEffect"] = useSealSkillEffect,
        }).Send();

    private static async Task<ListFullStatus> Ask(string path, int playerId) =>
        (ListFullStatus)(int)(await SendChange(path, playerId)).Need("listStatus");

    /// <summary>A request that is given up may have changed the lists all the same.</summary>
    private static async Task<APIServerConnector> SendChange(string path, int playerId)
    {
        try
        {
            return await APIServerConnector.Post(path, For(playerId)).Send();
        }
        finally
        {
            ServerDataCacher.OutdateFriendList();
        }
    }

    private static FriendList ReadList(APIServerConnector request) => DataJson.Convert<FriendList>(request.Need("userList"))!;

    private static JObject For(int playerId) => new() { ["playerId"] = playerId };
}
