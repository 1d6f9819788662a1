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
        Messenger.Publish(WindowMessage.CreateTermWindow(SceneName, isFirstTermCheck: true));
    }

    protected override void OnStarted()
    {
        OKButton.OnClickAsObservable().Subscribe(_ => OpenTermWindow()).AddTo(this);
        CancelButton.OnClickAsObservable().Subscribe(_ => DestroyThisWindow()).AddTo(this);
    }
}
