namespace Quillfen.Game.UI;

/// <summary>Shows a badge when a running event has a new quest. Checked once, on start.</summary>
public sealed class EventMainQuestNotificator : Component
{
    [Fill(Optional = true)] public SceneObject? TargetObject { get; set; }

    protected override void OnStarted()
    {
        if (TargetObject != null)
        {
            TargetObject.ActiveSelf = EventMaster.GetInSessionEvents()
                .Exists(row => row.EventPortalInfo?.HasNewQuestForNotice() == true);
        }
    }
}
