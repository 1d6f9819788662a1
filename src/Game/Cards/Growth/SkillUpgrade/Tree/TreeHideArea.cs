/*
 * Fades in a dark layer on a node click and removes it on a close message. Its button only
 * publishes that message, so a tap here takes the same path as any other closing.
 */
namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Darkens the tree while a board is open; a tap on it closes the board.</summary>
public sealed class TreeHideArea : Component
{
    private const float Darkness = 0.5f, FadeSeconds = 0.5f;

    private Tween? _fade;

    [Fill] public SceneObject HideObject { get; set; } = null!;
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Graphic Image { get; set; } = null!;

    public void Appear()
    {
        // Cancels a running fade and resets alpha to 0, so each appearance starts from
        // transparent.
        Hide();
        HideObject.ActiveSelf = true;
        _fade = Image.FadeTo(Darkness, FadeSeconds);
    }

    public void Hide()
    {
        _fade?.Cancel();
        Image.Alpha = 0;
        HideObject.ActiveSelf = false;
    }

    protected override void OnCreated()
    {
        Button.OnTap(this, () => Messenger.Publish(new PowerUpCloseMessage()));
        Messenger.Receive<NodeClickMessage>().Subscribe(_ => Appear()).AddTo(this);
        Messenger.Receive<PowerUpCloseMessage>().Subscribe(_ => Hide()).AddTo(this);
    }
}
