namespace Quillfen.Game.Sales;

/// <summary>A job of the list was tapped.</summary>
public sealed record SalesSelectMessage(int SalesId);

/// <summary>The slot that a job is chosen for, the regions on offer and the one in view.</summary>
public sealed class SalesSelectModel
{
    /// <param name="firstRegionIds">These lead, as far as they are on offer; the others follow in the order of the table.</param>
    public SalesSelectModel(int allocationId, IReadOnlyList<int> firstRegionIds)
    {
        AllocationId = allocationId;
        var jobs = SalesMaster.GetAllValues();
        var offered = RegionMaster.GetAllValues().ConvertAll(region => region.RegionId)
            .FindAll(id => jobs.Exists(job => job.RegionId == id));
        NowOpenRegionId = [.. firstRegionIds.Intersect(offered).Union(offered)];
    }

    public int AllocationId { get; }

    /// <summary>In the order of the pages.</summary>
    public List<int> NowOpenRegionId { get; }

    /// <summary>0 while there is no page.</summary>
    public ReactiveProperty<int> NowDisplayRegionId { get; } = new(0);

    public static List<SalesMaster> GetJobs(int regionId) =>
        [.. SalesMaster.GetAllValues().Where(job => job.RegionId == regionId).OrderBy(job => job.SortWeight).ThenBy(job => job.SalesId)];

    public void SetNowDisplayRegionId(int page) => NowDisplayRegionId.Value = NowOpenRegionId.ElementAtOrDefault(page);
}
