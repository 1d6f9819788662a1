namespace Quillfen.Game.Home;

/// <summary>Fades the home window together with its background overlays, once those have loaded.</summary>
public sealed class HomeWindowFadeAnimation : WindowUIAnimation
{
    private IReadOnlyList<IOverBackGround> _overBackGrounds = [];

    /// <summary>The overlays arrive while the window is still transparent, and appear with it.</summary>
    public void SetBackGround(IReadOnlyList<IOverBackGround> overBackGrounds)
    {
        _overBackGrounds = overBackGrounds;
        SetTransparent();
    }

    public override async Task FadeIn()
    {
        await Until(() => _overBackGrounds.Count > 0);
        await Fade(1, 0.15f, 0.1f);
    }

    public override async Task FadeOut()
    {
        await Until(() => _overBackGrounds.Count > 0);
        await Fade(0, 0.1f, 0.05f);
    }

    public override void SetTransparent()
    {
        base.SetTransparent();
        foreach (var overlay in _overBackGrounds)
        {
            overlay.SetTransparent(0);
        }
    }

    private Task Fade(float opacity, float windowSeconds, float overlaySeconds) => Task.WhenAll(
        [
            Fade(opacity, windowSeconds),
            .. _overBackGrounds.Select(overlay => overlay.DoFade(opacity, overlaySeconds)),
        ]).EndWith(this);
}
