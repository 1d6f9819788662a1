namespace Quillfen.Game.Menu;

/// <summary>The background shared by all feature scenes.</summary>
public sealed class BaseBackGroundView : Component
{
    protected override void OnCreated() => Messenger.Receive<BaseBackGroundMessage>()
        .Subscribe(message => Object.ActiveSelf = message.IsOn).AddTo(this);
}
