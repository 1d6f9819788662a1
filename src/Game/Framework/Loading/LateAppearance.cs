namespace Quillfen.Game.Framework;

/// <summary>Shows its canvas group after a delay, so that short waits show nothing.</summary>
public sealed class LateAppearance : Component
{
    private const float FadeSeconds = 0.15f;

    private Tween? _fading;

    public float AfterSeconds { get; set; } = 0.5f;

    protected override void OnEnabled()
    {
        var group = Object.Get<CanvasGroup>()!;
        group.Opacity = 0;
        _fading = group.FadeTo(1, FadeSeconds).After(AfterSeconds);
    }

    protected override void OnDisabled() => _fading?.Cancel();
}
