namespace Quillfen.Game.Mission.EventMission;

/// <summary>The missions of one group with the group's progress.</summary>
public sealed class EventMissionSheetPresenter : Component
{
    private const float RowHeight = 124;

    [Fill] public EventMissionBoardView SheetProgress { get; set; } = null!;
    [Fill] public RecyclingList List { get; set; } = null!;
    [Fill] public Template Row { get; set; } = null!;
    [Fill] public SceneObject EmptyMessage { get; set; } = null!;

    /// <summary>Shown while the group's receive conditions don't hold.</summary>
    [Fill] public SceneObject LockObject { get; set; } = null!;

    /// <summary>Every drawing scrolls to the top, where the missions that can be received are.</summary>
    /// <param name="groupId">Null for an empty sheet.</param>
    public void DrawSheet(int? groupId)
    {
        var missions = groupId is null ? [] : GetGroupUserMission(groupId.Value);
        List.Show<MissionBannerPresenter, UserMission>(Row, RowHeight, missions, (row, mission) => row.Init(mission));
        List.ScrollPosition = 0;
        SheetProgress.DrawNowStateSlider(missions.Count, groupId is null ? 0 : UserMission.GetClearMissionNum(groupId.Value));
        EmptyMessage.ActiveSelf = missions.Count == 0;
        LockObject.ActiveSelf = groupId is not null && !MissionMaster.CanReceive(groupId.Value);
    }

    /// <summary>Missions with a picture come first.</summary>
    private static List<UserMission> GetGroupUserMission(int groupId) =>
        [.. UserMission.GetGroupUserMission(groupId).InBoardOrder().OrderBy(mission => mission.GetMaster()!.BannerAddress == "")];
}
