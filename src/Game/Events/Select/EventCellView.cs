/*
 * Draws one row of EventSelectWindow's list and forwards its tap to the action that SetData stored
 * last, so a row can be given another event without a new tap handler.
 */
using Quillfen.Game.Questselect;
using Quillfen.Game.UI;

namespace Quillfen.Game.Event;

/// <summary>An event's banner with its remaining time. A tap swaps the list for the event's screen.</summary>
public sealed class EventCellView : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Image Banner { get; set; } = null!;
    [Fill] public LimitDrawer LimitDrawer { get; set; } = null!;
    [Fill(Optional = true)] public QuestNewView? NewQuestNotification { get; set; }

    public EventBannerSelectActionBase? Event { get; private set; }

    public void SetData(EventBannerSelectActionBase action)
    {
        Event = action;
        var master = action.Master;
        ResourceLoader.AsyncSpriteLoad(Banner, master.QuestBannerResourceName, this);
        var remaining = master.GetRemainingTime();
        // A null remaining time compares as false, so an event without one hides the limit, as
        // does one whose time is negative.
        LimitDrawer.Object.ActiveSelf = remaining >= TimeSpan.Zero && LimitDrawer.IsNear(remaining);
        LimitDrawer.DrawLimitText(remaining ?? TimeSpan.Zero);
        // The comparison with true turns a missing portal into no mark.
        NewQuestNotification?.DrawNewView(!master.CanRemember && master.EventPortalInfo?.HasNewQuestForNotice() == true);
    }

    protected override void OnCreated() => Button.OnTap(this, () => Event?.MoveEvent(SceneName, fromList: true));
}
