namespace Quillfen.Game.Framework;

/// <summary>Its button opens a window that covers the scene.</summary>
public class WindowButton : Component
{
    [Fill]
    public string WindowAddress { get; set; } = "";

    protected override void OnStarted() =>
        Object.Get<Button>()!.OnClickAsObservable().Subscribe(_ => OnClickWindowButton()).AddTo(this);

    private void OnClickWindowButton() =>
        Messenger.Publish(WindowMessage.CreateOpenWindow(UniUtility.GetSceneName(this), WindowAddress));
}

/// <summary>Its button opens a front window.</summary>
public class PopupOpener : Component
{
    [Fill]
    public Button Button { get; set; } = null!;

    [Fill]
    public AssetReference Popup { get; set; } = null!;

    protected override void OnStarted() => Button.OnClickAsObservable().Subscribe(_ => OpenPopup()).AddTo(this);

    private void OpenPopup() => Messenger.Publish(WindowMessage.CreateOpenFrontWindow(
        UniUtility.GetSceneName(this), AddressableUtility.GetAddress(Popup)));
}

/// <summary>
/// Its button closes windows of its own scene: the close button for any window that returns no result.
/// </summary>
public class WindowDestroyButton : Component
{
    [Fill(Optional = true)]
    public int DestroyNum { get; set; } = 1;

    protected override void OnStarted() =>
        Object.Get<Button>()!.OnClickAsObservable().Subscribe(_ => CloseWindows()).AddTo(this);

    private void CloseWindows() => Messenger.Publish(
        WindowMessage.CreateDestroyWindowMessage(UniUtility.GetSceneName(this), DestroyNum));
}
