namespace Quillfen.Game.Mission.EventMission;

/// <summary>Missions on sheets, one for each group. The first steps of a new player are such a window.</summary>
public sealed class EventMissionWindow : WindowBase
{
    [Fill] public EventMissionBoardPresenter Presenter { get; set; } = null!;

    /// <summary>In tab order. When the template names none, the message does.</summary>
    public List<int> GroupIds { get; set; } = [];

    public override void Initialization(WindowMessage message)
    {
        Presenter.Initialization(GroupIds.Count > 0 ? GroupIds : message.Read<List<int>?>("groupIds", null) ?? []);
        DrawAnewWhenOutdated(Presenter.ReDraw);
    }

    public override void OnEnableAction(WindowMessage message) => Presenter.ReDraw();
}
