/*
 * Draws a banner's picture and carries out its transition when it is tapped: a page in the
 * browser, a web view window or a change of scene. HomeBannerPresenter creates the view and awaits
 * DrawBanner before it shows the page.
 */
using Quillfen.Game.Startup;

namespace Quillfen.Game.Home;

/// <summary>One page of the banner carousel.</summary>
public sealed class HomeBannerView : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Image Picture { get; set; } = null!;

    public AssetReference WebviewReference { get; set; } = new("WebViewWindow");

    public async Task DrawBanner(HomeBanner banner)
    {
        Picture.Sprite = await ResourceLoader.Load<Sprite>(banner.Address, this);
        // Connected after the picture has loaded, so the tap belongs to the banner on show.
        Button.OnTap(this, () => OnClick(banner));
    }

    private async Task OnClick(HomeBanner banner)
    {
        switch (banner.Type)
        {
            // The guard opens the browser itself; if OpenPage returns false, the next case shows
            // the same address in the web view.
            case HomeBanner.TransitionType.OpenBrowser when Device.OpenPage(PageAddress.Complete(banner.Target)):
                break;
            case HomeBanner.TransitionType.OpenWebView or HomeBanner.TransitionType.OpenBrowser:
                var template = await ResourceLoader.Load<Template>(WebviewReference, this);
                template.Create<WebViewWindow>().OpenWebView(PageAddress.Complete(banner.Target));
                break;
            case HomeBanner.TransitionType.SceneTransition:
                Messenger.Publish(new SceneMessage(banner.Target, SceneOperation.Add, banner.Transition));
                Messenger.Publish(new SceneMessage(SceneName, SceneOperation.Unload));
                break;
        }
    }
}
