namespace Quillfen.Game.Sales.SalesCharacterSelect;

public static class SalesSidekickSlotGetter
{
    /// <summary>How many sidekicks the slot takes. The office decides only for a slot that has no record yet.</summary>
    public static int SidekickSlotValue(int allocationId) =>
        UserSales.FindByAllocationId(allocationId)?.NowSidekickSlotValue ?? UserOffice.Instance.NowSidekickCount;
}
