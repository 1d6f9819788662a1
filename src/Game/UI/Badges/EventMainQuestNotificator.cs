namespace Quillfen.Game.UI;

/// <summary>Shows a mark while a running event has a new quest to tell of. Decides when it starts.</summary>
public sealed class EventMainQuestNotificator : Component
{
    [Fill(Optional = true)]
    public SceneObject? TargetObject { get; set; }

    protected override void OnStarted()
    {
        if (TargetObject != null)
        {
            TargetObject.ActiveSelf = EventMaster.GetInSessionEvents()
                .Exists(row => row.EventPortalInfo?.HasNewQuestForNotice() == true);
        }
    }
}
