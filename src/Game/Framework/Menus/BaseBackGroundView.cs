/*
 * Subscribes at creation and not when enabled, so a hidden picture still hears the message that
 * shows it.
 */
namespace Quillfen.Game.Menu;

/// <summary>The picture behind all features.</summary>
public sealed class BaseBackGroundView : Component
{
    protected override void OnCreated() => Messenger.Receive<BaseBackGroundMessage>()
        .Subscribe(message => Object.ActiveSelf = message.IsOn).AddTo(this);
}
