namespace Quillfen.Game.Sales;

/// <summary>Until when the region in view is open, if it has an end.</summary>
public sealed class SalesRegionTimePresenter : Component
{
    [Fill] public Text TimeUntilText { get; set; } = null!;

    public void Initialization(SalesSelectModel model) => model.NowDisplayRegionId.Subscribe(DrawSalesRegionTimeInformation).AddTo(this);

    private void DrawSalesRegionTimeInformation(int regionId)
    {
        var endAt = RegionMaster.Find(regionId)?.EndAt;
        TimeUntilText.Object.ActiveSelf = endAt is not null;
        TimeUntilText.Value = Term.GetEndText(endAt);
    }
}
