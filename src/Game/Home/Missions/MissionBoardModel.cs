namespace Quillfen.Game.Mission;

/// <summary>Which missions a board lists is fixed for the day; their state is read from the player's records each time.</summary>
/// <param name="missionGroupIds">Empty for all groups.</param>
public sealed class MissionBoardModel(List<int> missionGroupIds)
{
    private List<int> _missionIds = [];

    public List<int> MissionGroupIds => missionGroupIds;

    public MissionCategory NowSelect { get; set; } = MissionCategory.Daily;

    public bool CanGetAll => Missions.Any(mission => mission.CanGet);

    /// <summary>Rewards of a day or week that is over can still be taken, until the new day has begun.</summary>
    public bool HasLateRewards => Missions.Any(mission => mission is { CanGet: true, IsOver: true });

    private IEnumerable<UserMission> Missions => _missionIds.Select(id => UserMission.Find(id)).OfType<UserMission>();

    public void ListMissions() => _missionIds =
    [
        .. UserMission.GetAllActiveMissions().Union(UserMission.GetAllDatas().Values.Where(mission => mission.CanGet))
            .Where(mission => missionGroupIds.Count == 0 || missionGroupIds.Contains(mission.MissionGroupId))
            .Where(mission => mission.GetMissionCategory() != MissionCategory.None)
            .Select(mission => mission.MissionId),
    ];

    public List<UserMission> GetMissions(MissionCategory category) =>
        [.. Missions.Where(mission => mission.GetMissionCategory() == category).InBoardOrder()];

    public bool CanGet(MissionCategory category) => Missions.Any(mission => mission.GetMissionCategory() == category && mission.CanGet);
}
