/*
 * Answers the ending of a job with a completed task holding null.
 */
namespace Quillfen.Game.Sales;

/// <summary>The requests about jobs.</summary>
public static partial class SalesAPIConnector
{
    public static Task<SalesResult?> EndSales(int slotId) => Task.FromResult<SalesResult?>(null);
}
