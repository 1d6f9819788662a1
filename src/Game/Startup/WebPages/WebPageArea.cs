/*
 * Shows a web page as a column of native objects: LoadURL starts Load, which clears the old
 * blocks, fetches the HTML, has it parsed and adds one object per block. Pictures are fetched
 * separately and appear one by one after the text. The field _address holds the newest request,
 * and a load checks it when its download ends, so that an overtaken one draws nothing. Loads are
 * not awaited by the caller, so their outcome shows only through Waiting, Failed and the blocks.
 */
using System.Text;
using SkiaSharp;

namespace Quillfen.Game.Startup;

/// <summary>
/// Shows a simplified, readable form of a web page in the game. Anything more opens in the system's browser.
/// </summary>
public sealed class WebPageArea : Component
{
    private string _address = "";

    /// <summary>Shows the page's title.</summary>
    [Fill(Optional = true)] public Text? Headline { get; set; }

    /// <summary>The parent of the page's blocks.</summary>
    [Fill] public SceneObject Page { get; set; } = null!;
    [Fill] public ScrollArea Scroll { get; set; } = null!;

    /// <summary>One template for each kind of block; texts and images take the page's full width.</summary>
    [Fill] public Template Heading { get; set; } = null!;
    [Fill] public Template Paragraph { get; set; } = null!;
    [Fill] public Template Link { get; set; } = null!;
    [Fill] public Template Picture { get; set; } = null!;
    [Fill] public Button BrowserButton { get; set; } = null!;

    /// <summary>Shown while the page loads.</summary>
    [Fill] public SceneObject Waiting { get; set; } = null!;

    /// <summary>Shown when the page fails to load.</summary>
    [Fill] public SceneObject Failed { get; set; } = null!;

    public void LoadURL(string url)
    {
        _address = url;
        Load(url).Forget();
    }

    protected override void OnCreated()
    {
        Failed.ActiveSelf = false;
        // The address is read at the time of the tap, so the button follows later calls of
        // LoadURL.
        BrowserButton.OnTap(this, () => OpenInBrowser(_address));
    }

    private void OpenInBrowser(string address)
    {
        if (!Device.OpenPage(address))
        {
            BrowserButton.Interactable = false;
            BrowserButton.Object.Find<Text>()!.Key = "UI_PAGE_NO_BROWSER";
        }
    }

    private async Task Load(string url)
    {
        Waiting.ActiveSelf = true;
        Failed.ActiveSelf = false;
        UniUtility.AllDestroy(Page.Children.ToList());
        var page = await Fetch(url) is { } html ? ReadablePage.Read(Encoding.UTF8.GetString(html), url) : null;
        // During the download the component may have died or a newer load may have begun. The
        // newer load owns Waiting and Failed by then, so they are left alone.
        if (!IsAlive || url != _address)
        {
            return;
        }

        Waiting.ActiveSelf = false;
        // The pattern fails for null as well as for a page without blocks, so a failed download
        // and an empty page both show Failed.
        Failed.ActiveSelf = page is not { Blocks.Count: > 0 };
        if (Headline is not null && page is { Title.Length: > 0 })
        {
            Headline.Value = page.Title;
        }

        page?.Blocks.ForEach(Add);
        Scroll.Offset = Vector2.Zero;
    }

    private void Add(PageBlock block)
    {
        switch (block.Part)
        {
            case PagePart.Picture:
                AddPicture(block).Forget();
                break;
            case PagePart.Link:
                var link = Link.Create(Page);
                link.Find<Text>()!.Value = block.Text;
                link.Get<Button>()!.OnTap(this, () => OpenInBrowser(block.Address));
                break;
            default:
                (block.Part == PagePart.Heading ? Heading : Paragraph).Create<Text>(Page).Value = block.Text;
                break;
        }
    }

    private async Task AddPicture(PageBlock block)
    {
        // Created before the first await, so the picture takes its place among the blocks in page
        // order although its file arrives later.
        var image = Picture.Create<Image>(Page);
        image.Object.ActiveSelf = false;
        if (await Fetch(block.Address) is not { } file || !image.IsAlive)
        {
            return;
        }

        // Decoding runs on a worker so as not to hold up a frame; a file that can't be decoded
        // gives null.
        var picture = await Workers.Run(() => SKImage.FromEncodedData(file)?.ToRasterImage(true));
        if (picture is null || !image.IsAlive)
        {
            return;
        }

        image.Sprite = new Sprite(picture, block.Address);
        var breadth = image.Place.Extent.X;
        // Keeps the proportions at the given width: with a width of 300, a picture of 600 x 400
        // becomes 300 * 400 / 600 = 200 high.
        image.Place.SetExtent(new Vector2(breadth, breadth * picture.Height / picture.Width));
        image.Object.ActiveSelf = true;
    }

    private static async Task<byte[]?> Fetch(string url)
    {
        if (!ReadablePage.IsPage(url))
        {
            return null;
        }

        var request = new NetRequest(HttpMethod.GET, url);
        await request.Send();
        if (request.Error is null)
        {
            return request.ResponseBody;
        }

        Log.Warning("A page cannot be read. url = {0}, error = {1}", url, request.Error);
        return null;
    }
}
