namespace Quillfen.Game.Home;

/// <summary>Keeps the current screen in view while the caller leaves it; it fades into the next one when that is complete.</summary>
public sealed class HomeBackGroundFadeModel
{
    /// <summary>True until the next screen is complete; callers use it to ignore further taps.</summary>
    public bool AnimationNow => LastPicture.IsKept;

    public Task FadeOutWindow()
    {
        LastPicture.Keep();
        return Task.CompletedTask;
    }
}
