/*
 * Fades the interface in when the window is created, and publishes the background message again
 * each time it is enabled.
 */
namespace Quillfen.Game.Powerup;

/// <summary>The base window of the growth scene.</summary>
public sealed class PowerUpCategoryWindow : WindowBase
{
    [Fill] public WindowUIAnimation WindowUiAnimation { get; set; } = null!;

    public override void OnEnableAction(WindowMessage message) => Messenger.Publish(new BaseBackGroundMessage(true));

    protected override void OnCreated() => WindowUiAnimation.FadeIn().Forget();
}
