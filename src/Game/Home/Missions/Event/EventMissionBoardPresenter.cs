/*
 * Keeps the tabs, sheet, total and receive-all button of an event mission window in step through
 * one model, which holds the group ids and the shown group. A tapped tab publishes one message, a
 * row that has handled a receipt another, and both end in ReDraw, which reads the player's records
 * again. Initialization has to come before ReDraw, since it makes the model.
 */
namespace Quillfen.Game.Mission.EventMission;

/// <summary>The tabs, the sheet of the shown group, the progress over all groups and the receive-all button.</summary>
public sealed class EventMissionBoardPresenter : Component
{
    private EventMissionBoardModel _model = null!;

    [Fill] public Button AllGetButton { get; set; } = null!;

    /// <summary>Groups beyond the last tab count for the progress but cannot be chosen.</summary>
    [Fill] public List<EventMissionTab> EventMissionTabs { get; set; } = [];
    [Fill] public EventMissionSheetPresenter Sheet { get; set; } = null!;
    [Fill] public EventMissionBoardView TotalProgress { get; set; } = null!;

    public void Initialization(List<int> groupIds)
    {
        _model = new EventMissionBoardModel(groupIds);
        foreach (var (index, tab) in EventMissionTabs.Index())
        {
            tab.Object.ActiveSelf = index < groupIds.Count;
            if (index < groupIds.Count)
            {
                tab.Initialization(groupIds[index], GameText.Get($"MISSION_TAB_NAME_GROUP_{groupIds[index]}"));
            }
        }

        Messenger.Receive<EventMissionTabSelectMessage>().Subscribe(tab => Select(tab.GroupId)).AddTo(this);
        Messenger.Receive<EventMissionProgressMessage>().Subscribe(_ => ReDraw()).AddTo(this);
        AllGetButton.OnTap(this, ReceiveAll);
        ReDraw();
    }

    public void ReDraw()
    {
        // With three tabs and two groups, the third tab is drawn too, its GroupId still 0, but
        // Initialization has hidden it.
        EventMissionTabs.ForEach(tab => tab.Draw(UserMission.IsAllClear(tab.GroupId), tab.GroupId == _model.NowDisplayGroupId));
        Sheet.DrawSheet(_model.NowDisplayGroupId);
        TotalProgress.DrawNowStateSlider(_model.GetMissionMaxCount(), _model.GetClearMissionCount());
        AllGetButton.Interactable = _model.CanAllGetNowDisplayMissionBoard;
    }

    private void Select(int groupId)
    {
        _model.NowDisplayGroupId = groupId;
        ReDraw();
    }

    /// <summary>Takes the rewards of the shown group only.</summary>
    private async Task ReceiveAll()
    {
        if (_model.NowDisplayGroupId is { } groupId)
        {
            await MissionAPIConnector.GetMissionGroupRewards([groupId]).EndWith(this).ShowRewards(SceneName);
            // Only the button is refreshed here. The tabs, the sheet and the total follow when the
            // window's OnEnableAction calls ReDraw.
            AllGetButton.Interactable = _model.CanAllGetNowDisplayMissionBoard;
        }
    }
}
