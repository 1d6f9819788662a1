/*
 * Builds one banner page for each region id of the model, in the order of its list. A page's index
 * is therefore also an index into that list, which is how the model turns the page in view back
 * into a region id.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>The regions as pages in a ring. It tells the model which one is in view.</summary>
public sealed class SalesSelectRegionBannerPresenter : Component
{
    [Fill] public InfiniteScroll InfiniteScroll { get; set; } = null!;
    [Fill] public Template RegionBanner { get; set; } = null!;

    public void Initialization(SalesSelectModel model)
    {
        InfiniteScroll.Initialization(model.NowOpenRegionId.ConvertAll(CreatePage));
        InfiniteScroll.NowDisplayOriginalyIndex.Subscribe(model.SetNowDisplayRegionId).AddTo(this);
        // With one page or none there is nothing to turn to.
        if (model.NowOpenRegionId.Count < 2)
        {
            InfiniteScroll.DisappearArrows();
        }
    }

    private SceneObject CreatePage(int regionId)
    {
        var page = RegionBanner.Create<SalesRegionBanner>(InfiniteScroll.PrefabArea!);
        page.DrawBanner(RegionMaster.Find(regionId)!);
        return page.Object;
    }
}
