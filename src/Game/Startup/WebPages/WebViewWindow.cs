namespace Quillfen.Game.Startup;

/// <summary>Shows a web page on top of the current screen.</summary>
public sealed class WebViewWindow : Component
{
    [Fill] public WebPageArea Webview { get; set; } = null!;
    [Fill] public Button Button { get; set; } = null!;

    public void OpenWebView(string url) => Webview.LoadURL(url);

    public void CloseWebview() => Object.Destroy();

    protected override void OnStarted() => Button.OnTap(this, CloseWebview);
}
