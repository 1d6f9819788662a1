namespace Quillfen.Game.Data;

/// <summary>The player's progress on a mission.</summary>
public sealed class UserMission : UserData<int, UserMission, MissionMaster>, ILimitable
{
    private TimeText _limitAt;

    public enum MissionStatus
    {
        Progress = 0,
        Achieve = 1,
        Completed = 2,
    }

    [JsonProperty("missionId")] public int MissionId { get; set; }
    [JsonProperty("progress")] public int Progress { get; set; }

    /// <summary>The server's cleared flag; the mission's own conditions must hold as well.</summary>
    [JsonProperty("isCleared")] public bool IsClearedOnServer { get; set; }

    /// <summary>The reward was taken.</summary>
    [JsonProperty("isReceived")] public bool IsReceived { get; set; }

    [JsonProperty("limitAt")] public string? LimitAtString { get; set; }
    [JsonProperty("sortWeight")] public int SortWeight { get; set; }

    public DateTimeOffset? LimitAt => _limitAt.FromServer(LimitAtString);
    public int TargetValue => Master?.TargetValue ?? 0;
    public int MissionGroupId => Master?.MissionGroupId ?? 0;
    public SceneCategory SceneCategory => Master?.SceneCategory ?? SceneCategory.Other;
    public bool IsCleared => IsClearedOnServer && (Master?.CanReceive() ?? false);

    /// <summary>The reward waits, also when the mission is over, until the new day has begun.</summary>
    public bool CanGet => IsCleared && !IsReceived;

    public bool IsOver => GetRemainingTime() <= TimeSpan.Zero;

    /// <summary>The missions that exist and are not over.</summary>
    public static IEnumerable<UserMission> GetAllActiveMissions() => GetAllDatas().Values
        .Where(mission => mission.Master is not null && !mission.IsOver);

    public static List<UserMission> GetGroupUserMission(int groupId) => [.. OfGroups([groupId])];

    public static int GetMissionNum(List<int> groupIds) => OfGroups(groupIds).Count();

    public static int GetClearMissionNum(int groupId) => GetClearMissionNum([groupId]);

    public static int GetClearMissionNum(List<int> groupIds) => OfGroups(groupIds).Count(IsCompleted);

    /// <summary>True also for a group without missions.</summary>
    public static bool IsAllClear(int groupId) => OfGroups([groupId]).All(IsCompleted);

    /// <summary>The number of missions whose reward can be received.</summary>
    public static int GetAchievedMissionNum() => GetAllDatas().Values.Count(mission => mission.CanGet);

    public static int GetAchievedMissionNum(int groupId) => GetAchievedMissionNum([groupId]);

    /// <summary>Without groups, all missions count.</summary>
    public static int GetAchievedMissionNum(List<int>? groupIds) =>
        groupIds is null or [] ? GetAchievedMissionNum() : OfGroups(groupIds).Count(mission => mission.CanGet);

    public static bool CanAllGet() => GetAllDatas().Values.Any(mission => mission.CanGet);

    public static bool CanAllGet(int groupId) => OfGroups([groupId]).Any(mission => mission.CanGet);

    public override int GetKey() => MissionId;

    public MissionMaster? GetMaster() => Master;

    public MissionStatus GetMissionStatus() =>
        !IsCleared ? MissionStatus.Progress
        : IsReceived ? MissionStatus.Completed
        : MissionStatus.Achieve;

    /// <summary>The category under which the mission is listed.</summary>
    public MissionCategory GetMissionCategory() => Master?.Category switch
    {
        MissionCategory.Daily => MissionCategory.Daily,
        MissionCategory.Event or MissionCategory.RegularScoreAttack => MissionCategory.Event,
        MissionCategory.Normal or MissionCategory.Office => MissionCategory.Normal,
        _ => MissionCategory.None,
    };

    public TimeSpan? GetRemainingTime() => Term.GetRemainingTime(LimitAt);

    private static bool IsCompleted(UserMission mission) => mission.GetMissionStatus() == MissionStatus.Completed;

    private static IEnumerable<UserMission> OfGroups(List<int> groupIds) =>
        GetAllDatas().Values.Where(mission => groupIds.Contains(mission.MissionGroupId));
}
