namespace Quillfen.Game.Sales;

/// <summary>The requests about jobs.</summary>
public static class SalesAPIConnector
{
    /// <summary>Receives what a finished job has brought. Null when the player gave it up.</summary>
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
