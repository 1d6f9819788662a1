namespace Quillfen.Game.Web;

/// <summary>A client update is required: opens the store page and quits.</summary>
public sealed class NewClientReleaseWindow : Component
{
    // It lies beside the program: a page of the local server would be gone when the browser asks, as the server ends with the game.
    private const string PageWithoutStore = "update.html";

    [Fill] public Button OKButton { get; set; } = null!;

    /// <summary>The client's store page.</summary>
    public string? AndroidStoreURL => DomainInformationHolder.StoreUrl;

    public void NewClientReleased()
    {
        if (AndroidStoreURL is null || !Device.OpenPage(AndroidStoreURL))
        {
            Device.OpenShippedPage(PageWithoutStore);
        }

        Device.Quit();
        Object.ActiveSelf = false;
    }

    protected override void OnCreated() =>
        OKButton.OnTap(this, NewClientReleased);
}
