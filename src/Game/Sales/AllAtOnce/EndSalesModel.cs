namespace Quillfen.Game.Sales;

/// <summary>The jobs that are over, to be received with one request.</summary>
public sealed class EndSalesModel
{
    private List<UserSales>? _endSales;

    /// <summary>By slot. Fixed at the first call, so that the list, the request and the voice cover the same jobs.</summary>
    public List<UserSales> GetEndSales() => _endSales ??=
        UserSalesSlotCondition.Instance.GetReleaseAllocationIds().FindExistingRows(UserSales.FindByAllocationId)
            .FindAll(sales => sales.IsEnd());

    public Task<List<SalesResult>> ReceiveAllSalesRewards() =>
        SalesAPIConnector.EndAllSales(GetEndSales().ConvertAll(sales => sales.AllocationId));

    public void PlayEndVoice() =>
        SalesVoice.Play(GetEndSales().SelectMany(sales => sales.GetNowMembers().HeroIds), VoiceKind.salesEnd);
}
