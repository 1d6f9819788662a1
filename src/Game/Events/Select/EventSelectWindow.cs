/*
 * Fills the list once on opening: the isPast flag in the message picks the model, the model's
 * actions become the rows, and a tapped row runs its own action.
 */
namespace Quillfen.Game.Event;

/// <summary>The list of the running events, or of the past ones. It is not refreshed while it is open.</summary>
public sealed class EventSelectWindow : WindowBase
{
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public RecyclingList List { get; set; } = null!;
    [Fill] public Template Row { get; set; } = null!;
    [Fill] public float CellSize { get; set; }
    [Fill] public SceneObject NoEvent { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var isPast = message.Read<bool>("isPast");
        // Past events get actions that lead to their quests and skip the portal.
        EventSelectModelBase model = isPast ? new PastEventSelectModel() : new EventSelectModel();
        var actions = model.GetInSessionEventActions();
        Title.Key = isPast ? "UI_QUEST_GROUP_PASTEVENT" : "UI_EVENT_CHOOSE";
        List.Show<EventCellView, EventBannerSelectActionBase>(Row, CellSize, actions, (row, action) => row.SetData(action));
        ShrinkPopupAround(List);
        // Zero events is an expected case: OpenEventSelectWindow skips this window only when
        // exactly one event is running.
        NoEvent.ActiveSelf = actions.Count == 0;
        OpenWindowAction().Forget();
    }

    public override void OnEnableAction(WindowMessage message) => Messenger.Publish(new MenuMessage(MenuMessage.MenuType.All, true));
}
