namespace Quillfen.Game.Web;

/// <summary>The maintenance notice; the game quits from this window.</summary>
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

/// <summary>A client update is required: opens the store page and quits.</summary>
public sealed class NewClientReleaseWindow : Component
{
    [Fill]
    public Button OKButton { get; set; } = null!;

    /// <summary>The client's store page.</summary>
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

/// <summary>Master data or the player's account has changed, so the player must return to the title.</summary>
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
