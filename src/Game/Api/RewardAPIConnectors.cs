/*
 * Claims the rewards of messages and missions, with null standing for a claim that was not
 * accepted. The public methods only choose the path and the ids; RewardRequests.Claim sends them
 * and reads the answer. Callers must therefore tell null from an empty list, which is an accepted
 * claim that brought nothing.
 */
namespace Quillfen.Game.Data;

/// <summary>Receives the presents of messages. Null when the player cancels.</summary>
public static class MessageAPIConnector
{
    public static Task<List<Reward>?> GetMessageReward(int messageId) =>
        RewardRequests.Claim("/api/message/receive/", new() { ["messageId"] = messageId });

    public static Task<List<Reward>?> GetAllMessageRewards() => RewardRequests.Claim("/api/message/receive/all", new()
    {
        ["messageIds"] = new JArray(UserMessage.GetNotReceivedMessages().Select(message => message.MessageId)),
    });
}

/// <summary>Collects the rewards of missions. Null when the player cancels.</summary>
public static class MissionAPIConnector
{
    public static Task<List<Reward>?> GetMissionReward(int missionId) =>
        RewardRequests.Claim("/api/mission/end", new() { ["missionId"] = missionId });

    public static Task<List<Reward>?> GetAllMissionReward() => RewardRequests.Claim("/api/mission/end/all", null);

    public static Task<List<Reward>?> GetMissionGroupRewards(IEnumerable<int> missionGroupIds) =>
        RewardRequests.Claim("/api/mission/end/groups", new() { ["missionGroupIds"] = new JArray(missionGroupIds) });
}

internal static class RewardRequests
{
    public static async Task<List<Reward>?> Claim(string path, JObject? parameters)
    {
        var request = APIServerConnector.Post(path, parameters);
        // The rewards entry is read only after acceptance. No empty list replaces null here, since
        // that would hide a cancelled claim from the caller.
        return await request.IsAccepted() ? DataJson.Convert<List<Reward>>(request.Need("rewards")) : null;
    }
}
