namespace Quillfen.Game.Startup;

/// <summary>Its button opens a web page, inside the game or in the system's browser where there is one.</summary>
public sealed class WebViewButton : Component
{
    /// <summary>The text key that holds the URL.</summary>
    public string UrlTextKey { get; set; } = "";

    /// <summary>Used when the key has no text.</summary>
    public string DefaultUrl { get; set; } = "";

    public AssetReference WebviewReference { get; set; } = new("WebViewWindow");

    public bool IsOpenPlatformWeb { get; set; }

    public string ExecuteUrl { get; private set; } = "";

    public void Initialize()
    {
        var address = UrlTextKey.Length > 0 ? GameText.Get(UrlTextKey) : "";
        ExecuteUrl = PageAddress.Complete(address.Length > 0 ? address : DefaultUrl);
    }

    public void SetUrl(string url)
    {
        DefaultUrl = url;
        Initialize();
    }

    public async Task OpenWebView(string url)
    {
        if (IsOpenPlatformWeb && Device.OpenPage(url))
        {
            return;
        }

        var template = await ResourceLoader.Load<Template>(WebviewReference, this);
        template.Create<WebViewWindow>().OpenWebView(url);
    }

    protected override void OnStarted()
    {
        Initialize();
        Object.Get<Button>()!.OnTap(this, () => OpenWebView(ExecuteUrl));
    }
}
