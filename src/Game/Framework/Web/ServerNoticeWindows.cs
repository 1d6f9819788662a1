namespace Quillfen.Game.Web;

/// <summary>The server is being worked on; the game ends with this window.</summary>
public sealed class InMaintenanceWindow : Component
{
    [Fill]
    public Button OKButton { get; set; } = null!;

    [Fill]
    public Text MessageArea { get; set; } = null!;

    public void Open(string message)
    {
        MessageArea.Value = message;
        Object.ActiveSelf = true;
    }

    protected override void OnCreated() => OKButton.OnClickAsObservable().Subscribe(_ => Device.Quit()).AddTo(this);
}

/// <summary>A newer client is needed: leads to its page and ends this one.</summary>
public sealed class NewClientReleaseWindow : Component
{
    [Fill]
    public Button OKButton { get; set; } = null!;

    /// <summary>The page from which the client is had.</summary>
    public string AndroidStoreURL { get; set; } = "";

    public void NewClientReleased()
    {
        Device.OpenPage(AndroidStoreURL);
        Device.Quit();
        Object.ActiveSelf = false;
    }

    protected override void OnCreated() =>
        OKButton.OnClickAsObservable().Subscribe(_ => NewClientReleased()).AddTo(this);
}

/// <summary>The game's data or the player's account have changed: the way on leads through the title.</summary>
public sealed class NewMasterDataReleaseWindow : Component
{
    [Fill]
    public Button OKButton { get; set; } = null!;

    public void NewMasterDataReleased()
    {
        NetworkCanceledException.GoTitle();
        Object.ActiveSelf = false;
    }

    protected override void OnCreated() =>
        OKButton.OnClickAsObservable().Subscribe(_ => NewMasterDataReleased()).AddTo(this);
}
