namespace Quillfen.Game.Sales;

/// <summary>The job of a sales slot has changed.</summary>
public sealed record SalesChangeMessage(int AllocationId)
{
    public UserSales? GetSales() => UserSales.Find(AllocationId);
}
