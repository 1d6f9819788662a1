namespace Quillfen.Game.Framework;

/// <summary>
/// Fades the canvas groups of a window, or of a scene's base window, together. They are transparent until the first fade,
/// which waits for their pictures, so that nobody sees a half-drawn window.
/// </summary>
public class WindowUIAnimation : Component
{
    private const float FadeInSeconds = 0.1f;
    private const float FadeOutSeconds = 0.05f;

    [Fill(Optional = true)] public List<CanvasGroup> CanvasGroups { get; set; } = [];

    /// <summary>Whether all pictures that the window shows have loaded.</summary>
    protected bool HasItsPictures => !CanvasGroups.Exists(group => group.Object.FindAll<Image>().Exists(image => image.IsLoading));

    public virtual async Task FadeIn()
    {
        await Until(() => HasItsPictures);
        await Fade(1, FadeInSeconds);
    }

    public virtual Task FadeOut() => Fade(0, FadeOutSeconds);

    public virtual void SetTransparent() => CanvasGroups.ForEach(group => group.Opacity = 0);

    protected override void OnCreated() => SetTransparent();

    // Each fade is owned by its canvas group, which may be destroyed before this component.
    private Task Fade(float opacity, float seconds) =>
        Task.WhenAll(CanvasGroups.Select(group => group.FadeTo(opacity, seconds).Task)).EndWith(this);
}
