using Quillfen.Game.PlayerMaking;

namespace Quillfen.Game.Option;

/// <summary>Holds the form for name, body, voice and gender, which does its own work, and tells when it has saved.</summary>
public sealed class PlayerInfoWindow : WindowBase
{
    [Fill] public PlayerRegistration UserWindow { get; set; } = null!;
    [Fill] public SceneObject Saved { get; set; } = null!;

    protected override void OnStarted() => UserWindow.IsSaved.Subscribe(saved => Saved.ActiveSelf = saved).AddTo(this);
}
