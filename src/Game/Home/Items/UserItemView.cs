/*
 * Creates a banner for each item, in order, and completes when they are all drawn.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Option;

/// <summary>The banners of one category of the item list.</summary>
public sealed class UserItemView : Component
{
    [Fill] public Template Banner { get; set; } = null!;

    public List<UserItemDescriptionBanner> DescriptionBanners { get; } = [];

    public Task Draw(IEnumerable<UserItem> items) => Task.WhenAll(items.Select(item =>
    {
        DescriptionBanners.Add(Banner.Create<UserItemDescriptionBanner>(Object));
        // Runs before the next item adds its banner, so the last one is this item's.
        return DescriptionBanners[^1].Draw(item);
    }));
}
