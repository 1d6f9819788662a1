namespace Quillfen.Game.Web;

/// <summary>Opens the windows that requests ask for, and shows the connecting indicator.</summary>
public sealed class WebManager : SingletonBehaviour<WebManager>
{
    private static string? _userAgent;

    /// <summary>The User-Agent of every request: client version, operating system and device.</summary>
    public static string UserAgent => _userAgent ??= string.Format(
        "StarvaleAPI/{0} {1} {2}", Device.ApplicationVersion, Device.OperatingSystem, Device.Model);

    [Fill(Optional = true)] public WebErrorWindowPresenter? ErrorWindow { get; set; }

    /// <summary>Covers the screen, so that nothing can be touched while a request runs.</summary>
    [Fill(Optional = true)] public SceneObject? ConnectingWindow { get; set; }
    [Fill(Optional = true)] public InMaintenanceWindow? InMaintenanceWindow { get; set; }
    [Fill(Optional = true)] public SceneObject? NewestClientReleaseWindow { get; set; }
    [Fill(Optional = true)] public SceneObject? NewestMasterDataReleaseWindow { get; set; }
    [Fill(Optional = true)] public SceneObject? DamagedDataWindow { get; set; }

    /// <summary>Also while the player is asked whether a failed one is sent again.</summary>
    public bool IsRequestUnderWay => ConnectingWindow is { ActiveSelf: true } || ErrorWindow is { Object.ActiveSelf: true };

    protected override bool IsDontDestroyOnLoad => false;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsAlive)
        {
            return;
        }

        On<OpenWebErrorWindowMessage>(message => ErrorWindow?.Open(message));
        On<ConnectingWindowMessage>(message => Show(ConnectingWindow, message.IsActive));
        On<OpenMaintenanceWindowMessage>(message => InMaintenanceWindow?.Open(message.Message));
        On<OpenNewestClientReleaseWindow>(_ => Show(NewestClientReleaseWindow, true));
        On<OpenNewestMasterDataReleaseWindow>(_ => Show(NewestMasterDataReleaseWindow, true));
        On<OpenDamagedDataWindow>(_ => Show(DamagedDataWindow, true));
    }

    private static void Show(SceneObject? window, bool isShown)
    {
        if (window != null)
        {
            window.ActiveSelf = isShown;
        }
    }

    // Runs synchronously on the frame thread: the indicator must block touches before the caller continues.
    private void On<T>(Action<T> act)
    {
        var thread = GameHost.Current.Thread;
        Messenger.Receive<T>().Subscribe(message =>
        {
            if (thread.IsCurrent)
            {
                act(message);
            }
            else
            {
                thread.Post(_ => act(message), null);
            }
        }).AddTo(this);
    }
}
