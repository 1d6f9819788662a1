/*
 * Fills the page from a RegionMaster; the sprite load is started first but not awaited, so the
 * texts are set without waiting for the image, which may appear after them.
 */
namespace Quillfen.Game.Sales;

/// <summary>The page of one region.</summary>
public sealed class SalesRegionBanner : Component
{
    [Fill] public Image RegionImage { get; set; } = null!;
    [Fill] public Text RegionName { get; set; } = null!;
    [Fill] public Text RegionSubName { get; set; } = null!;
    [Fill] public Text ResourceInfo { get; set; } = null!;

    public void DrawBanner(RegionMaster region)
    {
        ResourceLoader.AsyncSpriteLoad(RegionImage, region.GetSalesRegionBannerName(), this);
        RegionName.Value = region.Name;
        RegionSubName.Value = region.SubName;
        ResourceInfo.Value = GameText.Get("UI_MAIN_ITEMS_OBTAINED", region.ResourceInfo);
    }
}
