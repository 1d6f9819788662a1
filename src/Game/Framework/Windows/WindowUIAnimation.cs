namespace Quillfen.Game.Framework;

/// <summary>
/// Fades the canvas groups of a window, or of a scene's base window, together. They are transparent until the first fade, with
/// which the window says that it is drawn.
/// </summary>
public class WindowUIAnimation : Component
{
    private const float FadeInSeconds = 0.1f;
    private const float FadeOutSeconds = 0.05f;

    [Fill(Optional = true)] public List<CanvasGroup> CanvasGroups { get; set; } = [];

    protected override bool IsPreparing => CanvasGroups.Exists(static group => group.Opacity <= 0);

    public virtual async Task FadeIn()
    {
        // A window may ask for its first fade before this component is created, which makes it transparent.
        await NextFrame();
        await Fade(1, FadeInSeconds);
    }

    public virtual Task FadeOut() => Fade(0, FadeOutSeconds);

    public virtual void SetTransparent() => CanvasGroups.ForEach(group => group.Opacity = 0);

    protected override void OnCreated() => SetTransparent();

    // Each fade is owned by its canvas group, which may be destroyed before this component.
    protected Task Fade(float opacity, float seconds) =>
        Task.WhenAll(CanvasGroups.Select(group => group.FadeTo(opacity, seconds).Task)).EndWith(this);
}
