namespace Quillfen.SceneManagement;

/// <summary>
/// Keeps the last picture over everything until the next screen is complete, and then fades it out, so that nobody sees a screen
/// that is still being made. The window and scene managers ask for it; whoever else is about to hide a screen calls:
/// <code>
/// LastPicture.Keep();
/// </code>
/// It goes by itself. What lies below needs no care meanwhile: touches don't reach it, and its fades end at once.
/// </summary>
public sealed class LastPicture : SingletonBehaviour<LastPicture>
{
    private const float FadeSeconds = 0.1f;

    /// <summary>A screen that is not complete by then is shown as it is, unless an overlay or a request tells of the wait.</summary>
    private const double MostSeconds = 1;

    /// <summary>A loaded asset is shown a frame later, and may be followed by another load.</summary>
    private const int QuietFrames = 2;

    private double _since;
    private int _quiet;
    private bool _isForFollower;
    private Tween? _fading;

    [Fill] public StillPicture Still { get; set; } = null!;

    /// <summary>The front layer's order from which on canvases go on above the picture, and are not part of it.</summary>
    [Fill] public int Below { get; set; }

    /// <summary>Whether the picture lies over the screen and has not begun to fade.</summary>
    public static bool IsKept => HasInstance && Instance is { _fading: null, Still.Object.ActiveSelf: true };

    protected override bool IsDontDestroyOnLoad => false;

    public static void Keep()
    {
        if (HasInstance)
        {
            Instance.Take(isForFollower: false);
        }
    }

    /// <summary>
    /// For a popup, which leaves at once. Only when another screen is on its way by then, the picture stays until that is complete.
    /// </summary>
    public static void KeepForFollower()
    {
        if (HasInstance)
        {
            Instance.Take(isForFollower: !Instance.Still.Object.ActiveSelf);
        }
    }

    protected override void OnFrame()
    {
        if (!IsKept)
        {
            return;
        }

        var now = GameHost.Current.Time.Now;
        if (LoadingOverlay.IsRaised || WebManager.Instance.IsRequestUnderWay)
        {
            _since = now;
        }

        _quiet = LoadingOverlay.IsRaised || GameHost.Current.Scenes.IsPreparing ? 0 : _quiet + 1;
        if (_isForFollower && _quiet > 0)
        {
            Drop();
            return;
        }

        _isForFollower = false;
        if ((_quiet >= QuietFrames && Still.IsNextDrawn(_quiet == QuietFrames)) || now - _since > MostSeconds)
        {
            _fading = Still.FadeTo(0, FadeSeconds).InRealTime().Then(Drop);
        }
    }

    private void Take(bool isForFollower)
    {
        if (!IsKept || LoadManager.Instance.IsSeen)
        {
            Still.Take(Below);
        }

        _fading?.Cancel();
        _fading = null;
        Still.Object.ActiveSelf = true;
        (_since, _quiet, _isForFollower) = (GameHost.Current.Time.Now, 0, isForFollower);
    }

    private void Drop()
    {
        _fading = null;
        Still.Object.ActiveSelf = false;
        Still.Clear();
    }
}
