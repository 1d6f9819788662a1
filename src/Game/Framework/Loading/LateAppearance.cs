namespace Quillfen.Game.Framework;

/// <summary>Lets its group appear only when a wait lasts long enough to be noticed.</summary>
public sealed class LateAppearance : Component
{
    const float FadeSeconds = 0.15f;

    Tween? fading;

    public float AfterSeconds { get; set; } = 0.2f;

    protected override void OnEnabled()
    {
        var group = Object.Get<CanvasGroup>()!;
        group.Opacity = 0;
        fading = group.FadeTo(1, FadeSeconds).After(AfterSeconds);
    }

    protected override void OnDisabled() => fading?.Cancel();
}
