/*
 * Builds one model from the opening message and hands the same instance to three presenters: the
 * region pages write the region in view into it, and the job list and the time text redraw when it
 * changes.
 */
namespace Quillfen.Game.Sales;

/// <summary>The jobs for an empty slot, region by region.</summary>
public sealed class SalesSelectWindow : WindowBase
{
    [Fill] public SalesSelectRegionBannerPresenter RegionBannerPresenter { get; set; } = null!;
    [Fill] public SalesRegionTimePresenter TimePresenter { get; set; } = null!;
    [Fill] public SalesSelectPresenter SelectBannerPresenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Messenger.Publish(new BaseBackGroundMessage(false));
        var model = new SalesSelectModel(message.Read<int>("allocationId"), message.Read<List<int>?>("firstRegionIds", null) ?? []);
        RegionBannerPresenter.Initialization(model);
        SelectBannerPresenter.Initialization(model);
        TimePresenter.Initialization(model);
    }
}
