namespace Quillfen.Game.Framework;

/// <summary>Shows and hides the loading overlay, either plain or with a tip.</summary>
public sealed class LoadManager : SingletonBehaviour<LoadManager>
{
    /// <summary>True while the overlay is open.</summary>
    public bool Loading { get; private set; }

    [Fill(Optional = true)] public LoadingWindow? LoadWindow { get; set; }
    [Fill(Optional = true)] public SceneObject? TipsWindow { get; set; }
    [Fill(Optional = true)] public SceneObject? NormalLoadWindow { get; set; }

    /// <summary>Whether the overlay can be seen by now: a short one shows nothing.</summary>
    public bool IsSeen => Loading && LoadWindow?.Object.Find<CanvasGroup>() is { Opacity: > 0 };

    protected override bool IsDontDestroyOnLoad => false;

    public void OpenLoadingWindow(LoadMessage message)
    {
        Loading = true;
        Show(message);
    }

    /// <summary>An overlay that was seen fades into what it has covered.</summary>
    public void CloseLoadingWindow()
    {
        if (IsSeen)
        {
            LastPicture.Keep();
        }

        Loading = false;
        Show(null);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (IsAlive)
        {
            Messenger.Receive<LoadMessage>().Subscribe(Receive).AddTo(this);
        }
    }

    private void Receive(LoadMessage message)
    {
        if (message.LoadIsComplete)
        {
            CloseLoadingWindow();
        }
        else
        {
            OpenLoadingWindow(message);
        }
    }

    private void Show(LoadMessage? message)
    {
        if (LoadWindow == null || TipsWindow == null || NormalLoadWindow == null)
        {
            return;
        }

        LoadWindow.Object.ActiveSelf = Loading;
        TipsWindow.ActiveSelf = message is { DisplayTips: true };
        NormalLoadWindow.ActiveSelf = message is { DisplayTips: false };
        if (message is { DisplayTips: false })
        {
            LoadWindow.DrawPercent(message.DisplayDownLoadProgress, message.Handle);
        }
    }
}
