namespace Quillfen.Game.Startup;

/// <summary>Shows the news of the last login, once.</summary>
public sealed class LoginInformationPopupWindow : WindowBase
{
    [Fill] public WebPageArea Webview { get; set; } = null!;
    [Fill] public Button Button { get; set; } = null!;

    public override void Initialization(WindowMessage message) => Open(UserInformationPopup.PopupURL).Forget();

    public void OpenWebView(string url) => Webview.LoadURL(PageAddress.Complete(url));

    public void CloseWebview() => Close();

    protected override void OnStarted() => Button.OnTap(this, CloseWebview);

    private async Task Open(string url)
    {
        if (url.Length == 0)
        {
            // The window is not on the stack until the next frame.
            await NextFrame();
            CloseWebview();
            return;
        }

        await OpenWindowAction();
        OpenWebView(url);
    }
}
