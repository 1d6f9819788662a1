namespace Quillfen.Game.Home;

/// <summary>Fades the current additive scene's window out before the caller navigates away.</summary>
public sealed class HomeBackGroundFadeModel
{
    /// <summary>True while the window fades out; callers use it to ignore further taps.</summary>
    public bool AnimationNow { get; private set; }

    public async Task FadeOutWindow()
    {
        var holder = SceneManager.Instance.NowAdditiveScene?.Roots.LastOrDefault(root => root.Get<IBaseObjectMaker>() != null);
        if (holder?.Find<WindowUIAnimation>() is not { } animation)
        {
            return;
        }

        // A window opened now would hide the footer and then go with its scene.
        using var block = GameHost.Current.Touches.Block();
        AnimationNow = true;
        try
        {
            await animation.FadeOut();
        }
        finally
        {
            AnimationNow = false;
        }
    }
}
