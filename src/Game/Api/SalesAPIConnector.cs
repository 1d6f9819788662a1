namespace Quillfen.Game.Sales;

/// <summary>The sales requests.</summary>
public static class SalesAPIConnector
{
    /// <summary>Collects the rewards of a finished sales job. Null when the player cancels.</summary>
    public static async Task<SalesResult?> EndSales(int slotId)
    {
        var request = APIServerConnector.Post("/api/sales/end", new() { ["slotId"] = slotId });
        if (!await request.IsAccepted())
        {
            return null;
        }

        var result = DataJson.Convert<SalesResult>(request.Need("salesResult"));
        Messenger.Publish(new SalesChangeMessage(slotId));
        return result;
    }
}
