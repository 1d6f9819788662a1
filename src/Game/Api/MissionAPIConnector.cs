/*
 * Claims mission rewards for one mission, for all or for chosen groups, through RewardRequests.
 */
namespace Quillfen.Game.Data;

/// <summary>Collects the rewards of missions.</summary>
public static class MissionAPIConnector
{
    public static Task<List<Reward>> GetMissionReward(int missionId) =>
        RewardRequests.Claim("/api/mission/end", new() { ["missionId"] = missionId });

    /// <summary>
    /// Sends no ids, so the choice of missions is left to the server.
    /// </summary>
    public static Task<List<Reward>> GetAllMissionReward() => RewardRequests.Claim("/api/mission/end/all", null);

    public static Task<List<Reward>> GetMissionGroupRewards(IEnumerable<int> missionGroupIds) =>
        RewardRequests.Claim("/api/mission/end/groups", new() { ["missionGroupIds"] = new JArray(missionGroupIds) });
}
