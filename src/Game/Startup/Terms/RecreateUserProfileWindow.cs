namespace Quillfen.Game.Title;

/// <summary>Offers a new player or a transfer when the stored key is damaged or unknown to the server.</summary>
public sealed class RecreateUserProfileWindow : CommonPopupMessageWindow
{
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button TransferButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;

    public void DestroyThisWindow() => Close();

    public void OpenTermWindow()
    {
        DestroyThisWindow();
        WindowMessage.CreateTermWindow(SceneName, isFirstTermCheck: true).Publish();
    }

    public void OpenTransferWindow()
    {
        DestroyThisWindow();
        Messenger.Publish(new OpenDataTransferMessage());
    }

    protected override void OnStarted()
    {
        OKButton.OnTap(this, OpenTermWindow);
        TransferButton.OnTap(this, OpenTransferWindow);
        CancelButton.OnTap(this, DestroyThisWindow);
    }
}
