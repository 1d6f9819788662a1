namespace Quillfen.Game.Data;

public enum MissionCategory
{
    None = 0,
    Daily = 1,
    Event = 2,
    Normal = 3,
    RegularScoreAttack = 4,
    Office = 5,
}

/// <summary>Something to achieve, and what it is rewarded with.</summary>
public sealed class MissionMaster : MasterData<int, MissionMaster>
{
    private static readonly TableView<int, MissionMaster, ILookup<int, MissionMaster>> Groups =
        new(GetAllDatas, missions => missions.ToLookup(mission => mission.MissionGroupId));

    static MissionMaster() => MasterDataFileName = "MissionMaster";

    [JsonProperty("missionId")] public int MissionId { get; set; }
    [JsonProperty("missionCategory")] public MissionCategory Category { get; set; }

    /// <summary>The screen to which the mission's button leads.</summary>
    [JsonProperty("sceneCategory")] public SceneCategory SceneCategory { get; set; } = SceneCategory.Other;

    [JsonProperty("missionGroupId")] public int MissionGroupId { get; set; }
    [JsonProperty("missionTextKey")] public string TextKey { get; set; } = "";

    /// <summary>The progress at which the mission is achieved.</summary>
    [JsonProperty("count")] public int TargetValue { get; set; }

    [JsonProperty("rewards")] public List<Reward> OriginalRewards { get; set; } = [];
    [JsonProperty("overwriteRewards")] public List<MissionRewardOverwrite> OverwriteRewards { get; set; } = [];
    [JsonProperty("sortWeight")] public int SortWeight { get; set; }
    [JsonProperty("receiveConditions")] public List<ReceiveConditionBase?> ReceiveConditions { get; set; } = [];
    [JsonProperty("bannerAddress")] public string BannerAddress { get; set; } = "";

    /// <summary>The mission's current rewards, with active overwrites applied.</summary>
    public List<Reward> Rewards => RewardOverwrites.Apply(OriginalRewards, OverwriteRewards);

    public static List<MissionMaster> GetGroupMissionMaster(int groupId) => [.. Groups.Value[groupId]];

    /// <summary>Whether all missions of a group can be received; true for a group without missions.</summary>
    public static bool CanReceive(int groupId) => Groups.Value[groupId].All(mission => mission.CanReceive());

    public override int GetKey() => MissionId;

    public bool CanReceive() => ReceiveConditions.TrueForAll(condition => condition?.CanReceive() ?? true);
}
