/*
 * Asks the server for its banner entries and turns them into carousel pages. ReadBanners filters
 * the entries, CreatePage builds a page under BannerArea and waits for its picture, and the scroll
 * gets the pages once they have all loaded. A request that was given up counts as an empty list,
 * which ends with the component hidden.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Home;

/// <summary>The carousel of the server's banners. Without any it is hidden.</summary>
public sealed class HomeBannerPresenter : Component
{
    private const float DotPitch = 24, DotMargin = 6;

    [Fill] public InfiniteScroll InfiniteScroll { get; set; } = null!;
    [Fill] public Template BannerBase { get; set; } = null!;

    /// <summary>Holds the pages, out of sight, until all their pictures have loaded.</summary>
    [Fill] public SceneObject BannerArea { get; set; } = null!;

    /// <summary>The plate that carries the dots.</summary>
    [Fill] public SceneObject Dots { get; set; } = null!;
    [Fill] public SceneObject LoadingText { get; set; } = null!;

    public async Task Initialization()
    {
        var request = ServerDataCacher.GetInformationBanner().EndWith(this);
        var entries = await request.WasGivenUp() ? null : await request;
        // The pictures load side by side, but WhenAll returns the pages in the order of the
        // entries.
        var pages = await Task.WhenAll(ReadBanners(entries ?? []).Select(CreatePage)).EndWith(this);

        LoadingText.ActiveSelf = false;
        InfiniteScroll.Initialization(pages);
        // Three pages give 3 * 24 + 6 = 78; the height stays as it was.
        Dots.Place.Size = Dots.Place.Size with { X = (pages.Length * DotPitch) + DotMargin };
        Dots.ActiveSelf = true;
        Object.ActiveSelf = pages.Length > 0;
    }

    private static IEnumerable<HomeBanner> ReadBanners(JArray entries)
    {
        foreach (var entry in entries)
        {
            // An unreadable entry or one whose picture is not among the assets is logged and
            // skipped, so the others still get pages.
            if (HomeBanner.Read(entry) is { } banner && AddressableUtility.Exists(banner.Address))
            {
                yield return banner;
            }
            else
            {
                Log.Warning("A banner cannot be shown: {0}", entry.ToString(Formatting.None));
            }
        }
    }

    private async Task<SceneObject> CreatePage(HomeBanner banner)
    {
        var view = BannerBase.Create<HomeBannerView>(BannerArea);
        await view.DrawBanner(banner);
        return view.Object;
    }
}
