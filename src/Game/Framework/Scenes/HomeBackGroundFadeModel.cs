namespace Quillfen.Game.Home;

/// <summary>Keeps the current screen in view while the caller leaves it; it fades into the next one when that is complete.</summary>
public sealed class HomeBackGroundFadeModel
{
    /// <summary>True until the next screen is complete; callers use it to ignore further taps.</summary>
    public bool AnimationNow => LastPicture.IsKept;

    /// <summary>Ends in the next frame: to take the picture and to close the scene in one would take too long.</summary>
    public Task FadeOutWindow()
    {
        LastPicture.Keep();
        return Frames.Next();
    }
}
