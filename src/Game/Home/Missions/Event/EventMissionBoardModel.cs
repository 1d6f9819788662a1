namespace Quillfen.Game.Mission.EventMission;

/// <summary>The groups of a window and the one on show, at first the earliest with something left to receive.</summary>
public sealed class EventMissionBoardModel(List<int> groupIds)
{
    public List<int> DisplayGroupIds => groupIds;

    /// <summary>Null in a window without groups.</summary>
    public int? NowDisplayGroupId { get; set; } =
        groupIds.Count == 0 ? null : groupIds.FirstOrDefault(id => !UserMission.IsAllClear(id), groupIds[0]);

    public bool CanAllGetNowDisplayMissionBoard => NowDisplayGroupId is { } id && UserMission.CanAllGet(id);

    public int GetMissionMaxCount() => UserMission.GetMissionNum(groupIds);

    public int GetClearMissionCount() => UserMission.GetClearMissionNum(groupIds);
}
