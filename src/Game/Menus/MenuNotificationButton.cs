using Quillfen.Game.Sales;

namespace Quillfen.Game.Menu;

/// <summary>Dismisses a banner when it is tapped.</summary>
public sealed class MenuNotificationButton : Component
{
    protected override void OnStarted() => Object.Get<Button>()!.OnTap(this, () => Messenger.Publish(new MenuNotificationTouchMessage()));
}
