namespace Quillfen.Game.Sales;

/// <summary>The sales requests. A slot whose job has begun or ended is announced with a <see cref="SalesChangeMessage"/>.</summary>
public static class SalesAPIConnector
{
    public static async Task StartSales(int salesId, int slotId, IEnumerable<int> member, IEnumerable<int> sidekickMember)
    {
        await APIServerConnector.Post("/api/sales/start", new()
        {
            ["salesId"] = salesId,
            ["slotId"] = slotId,
            ["member"] = new JArray(member),
            ["sidekickMember"] = new JArray(sidekickMember),
        }).Send();
        Announce([slotId]);
    }

    /// <summary>Starts the previous job of each slot again, with the members of <see cref="GetRestartSalesMembers"/>.</summary>
    public static async Task StartAllSales(IReadOnlyList<int> slotIds)
    {
        await APIServerConnector.Post("/api/sales/start/all", new() { ["slotIds"] = new JArray(slotIds) }).Send();
        Announce(slotIds);
    }

    /// <summary>By slot. A slot without a previous job has no entry; one whose members are busy has an empty list.</summary>
    public static async Task<Dictionary<int, List<SalesMember>>> GetRestartSalesMembers()
    {
        var request = await APIServerConnector.Get("/api/sales/start/all/team").Send();
        return DataJson.Convert<Dictionary<int, List<SalesMember>>>(request.Need("restartMembers")) ?? [];
    }

    /// <summary>Collects the rewards of a finished sales job.</summary>
    public static async Task<SalesResult> EndSales(int slotId)
    {
        var request = await CreateEnd(slotId).Send();
        var result = DataJson.Convert<SalesResult>(request.Need("salesResult"))!;
        Announce([slotId]);
        return result;
    }

    /// <summary>Whether the job may have been received without an answer. <see cref="EndSales"/> still brings its result then.</summary>
    public static bool IsResultLost(int slotId) => UnansweredRequests.FindId(CreateEnd(slotId)) is not null;

    /// <summary>The server leaves out the slots whose job still runs.</summary>
    public static async Task<List<SalesResult>> EndAllSales(IReadOnlyList<int> slotIds)
    {
        var request = await APIServerConnector.Post("/api/sales/end/all", new() { ["slotIds"] = new JArray(slotIds) }).Send();
        var results = DataJson.Convert<List<SalesResult>>(request.Need("salesResults")) ?? [];
        Announce(results.Select(result => result.AllocationId));
        return results;
    }

    public static Task ShortenSales(int slotId, IReadOnlyDictionary<UserItem, int> useItems) =>
        APIServerConnector.Post("/api/sales/ticket", new()
        {
            ["slotId"] = slotId,
            ["items"] = UseItem.ConvertSelectItemToJson(useItems),
        }).Send();

    public static async Task CancelSales(int slotId)
    {
        await APIServerConnector.Post("/api/sales/cancel", new() { ["slotId"] = slotId }).Send();
        Announce([slotId]);
    }

    public static Task BuySalesSlot(int salesSlotBuyId) =>
        APIServerConnector.Post("/api/sales/slot/buy", new() { ["salesSlotBuyId"] = salesSlotBuyId }).Send();

    private static APIServerConnector CreateEnd(int slotId) => APIServerConnector.Post("/api/sales/end", new() { ["slotId"] = slotId });

    private static void Announce(IEnumerable<int> slotIds)
    {
        foreach (var slotId in slotIds)
        {
            Messenger.Publish(new SalesChangeMessage(slotId));
        }
    }
}
