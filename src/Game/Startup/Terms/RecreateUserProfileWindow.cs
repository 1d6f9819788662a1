namespace Quillfen.Game.Title;

/// <summary>Offers to create a new player when the server does not know the stored account.</summary>
public sealed class RecreateUserProfileWindow : CommonPopupMessageWindow
{
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;

    public void DestroyThisWindow() => Close();

    public void OpenTermWindow()
    {
        DestroyThisWindow();
        WindowMessage.CreateTermWindow(SceneName, isFirstTermCheck: true).Publish();
    }

    protected override void OnStarted()
    {
        OKButton.OnTap(this, OpenTermWindow);
        CancelButton.OnTap(this, DestroyThisWindow);
    }
}
