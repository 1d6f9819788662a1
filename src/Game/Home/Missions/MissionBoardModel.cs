namespace Quillfen.Game.Mission;

/// <summary>Which missions a board lists is fixed when it opens; their state is read from the player's records each time.</summary>
/// <param name="missionGroupIds">Empty for all groups.</param>
public sealed class MissionBoardModel(List<int> missionGroupIds)
{
    private readonly List<int> _missionIds =
    [
        .. UserMission.GetAllActiveMissions()
            .Where(mission => missionGroupIds.Count == 0 || missionGroupIds.Contains(mission.MissionGroupId))
            .Where(mission => mission.GetMissionCategory() != MissionCategory.None)
            .Select(mission => mission.MissionId),
    ];

    public List<int> MissionGroupIds => missionGroupIds;

    public MissionCategory NowSelect { get; set; } = MissionCategory.Daily;

    public bool CanGetAll => Missions.Any(IsAchieved);

    private IEnumerable<UserMission> Missions => _missionIds.Select(id => UserMission.Find(id)).OfType<UserMission>();

    public List<UserMission> GetMissions(MissionCategory category) =>
        [.. Missions.Where(mission => mission.GetMissionCategory() == category).InBoardOrder()];

    public bool CanGet(MissionCategory category) =>
        Missions.Any(mission => mission.GetMissionCategory() == category && IsAchieved(mission));

    private static bool IsAchieved(UserMission mission) => mission.GetMissionStatus() == UserMission.MissionStatus.Achieve;
}
