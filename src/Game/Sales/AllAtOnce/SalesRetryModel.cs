namespace Quillfen.Game.Sales;

/// <summary>The slots that can take their previous job again, with the members that the server proposes.</summary>
public sealed class SalesRetryModel
{
    /// <summary>The records as they were when the model was made; a restart replaces them in the table.</summary>
    private readonly List<UserSales> _slots =
        UserSalesSlotCondition.Instance.GetReleaseAllocationIds().FindExistingRows(UserSales.FindByAllocationId);

    private Dictionary<int, SalesMembers> _retryMembers = [];

    public List<UserSales> GetEmptySales() => _slots.FindAll(sales => sales.SalesId == 0);

    public List<UserSales> GetNotEmptySales() => _slots.FindAll(sales => sales.SalesId != 0);

    /// <summary>Until this has succeeded, no slot can be restarted.</summary>
    public async Task InitRetryMembers()
    {
        _retryMembers = [];
        var proposed = await SalesAPIConnector.GetRestartSalesMembers();
        _retryMembers = proposed.ToDictionary(slot => slot.Key, slot => new SalesMembers(slot.Value));
    }

    /// <summary>Nobody for a slot without a proposal.</summary>
    public SalesMembers GetMembers(int allocationId) => _retryMembers.GetValueOrDefault(allocationId) ?? new SalesMembers([], []);

    public List<UserSales> GetRetriableSales() =>
        GetEmptySales().FindAll(sales => sales.PrevSalesId != 0 && GetMembers(sales.AllocationId).HeroIds.Count > 0);

    /// <summary>Once the jobs have started, one of their heroes speaks and each job gets its notification.</summary>
    public async Task RetryAllEmptySales()
    {
        var slots = GetRetriableSales();
        await SalesAPIConnector.StartAllSales(slots.ConvertAll(sales => sales.AllocationId));
        SalesVoice.Play(slots.SelectMany(sales => GetMembers(sales.AllocationId).HeroIds), VoiceKind.salesStart);
        slots.ForEach(SendNotification);
    }

    private void SendNotification(UserSales slot)
    {
        if (SalesMaster.Find(slot.PrevSalesId) is { } job)
        {
            SalesNotification.Schedule(slot.AllocationId, job, GetMembers(slot.AllocationId));
        }
    }
}
