namespace Quillfen.Game.Mission;

public static class MissionOrder
{
    /// <summary>What can be received comes first and what was received last; then by weight and id.</summary>
    public static IEnumerable<UserMission> InBoardOrder(this IEnumerable<UserMission> missions) =>
        missions.OrderBy(RankOf).ThenBy(mission => mission.SortWeight).ThenBy(mission => mission.MissionId);

    private static int RankOf(UserMission mission) => mission.GetMissionStatus() switch
    {
        UserMission.MissionStatus.Achieve => 0,
        UserMission.MissionStatus.Progress => 1,
        _ => 2,
    };
}
