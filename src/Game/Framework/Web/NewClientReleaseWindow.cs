namespace Quillfen.Game.Web;

/// <summary>A client update is required: opens the store page and quits.</summary>
public sealed class NewClientReleaseWindow : Component
{
    [Fill] public Button OKButton { get; set; } = null!;

    /// <summary>The client's store page.</summary>
    public string AndroidStoreURL => DomainInformationHolder.StoreUrl;

    public void NewClientReleased()
    {
        Device.OpenPage(AndroidStoreURL);
        Device.Quit();
        Object.ActiveSelf = false;
    }

    protected override void OnCreated() =>
        OKButton.OnTap(this, NewClientReleased);
}
