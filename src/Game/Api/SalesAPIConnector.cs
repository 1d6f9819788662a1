namespace Quillfen.Game.Sales;

/// <summary>The sales requests.</summary>
public static class SalesAPIConnector
{
    /// <summary>Collects the rewards of a finished sales job.</summary>
    public static async Task<SalesResult> EndSales(int slotId)
    {
        var request = await APIServerConnector.Post("/api/sales/end", new() { ["slotId"] = slotId }).Send();
        var result = DataJson.Convert<SalesResult>(request.Need("salesResult"))!;
        Messenger.Publish(new SalesChangeMessage(slotId));
        return result;
    }
}
