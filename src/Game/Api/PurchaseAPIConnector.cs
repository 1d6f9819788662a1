namespace Quillfen.Purchase;

/// <summary>The two steps by which the server grants a store order: it judges the receipt, then it commits the purchase.</summary>
public static class PurchaseAPIConnector
{
    private const int RetryMilliseconds = 1000;

    public static async Task<PurchaseConfirmResult> SendReceipt(StoreOrder order)
    {
        // The receipt itself stays out of the log.
        Log.Info("send receipt log. transactionId = {0}", order.OrderId);
        var request = await Post("/api/purchase/confirm/android", new()
        {
            ["receipt"] = order.Receipt,
            ["transactionId"] = order.OrderId,
            ["productName"] = order.ProductId,
        }).Send();
        var verdict = DataJson.Convert<PurchaseConfirmResult>(request.Answer)!;
        Log.Info("receipt confirm result : {0}", verdict.ConfirmResult);
        return verdict;
    }

    public static async Task<PurchaseCommitResult> CommitPurchase(int purchaseId)
    {
        var request = await Post("/api/purchase/commit", new() { ["purchaseId"] = purchaseId })
            .AddPostProcess((answer, _) => UserPurchaseStatus.ReloadStatus(answer)).Send();
        return DataJson.Convert<PurchaseCommitResult>(request.Answer)!;
    }

    /// <summary>The player has paid already, so neither a bad connection nor a new version ends the request.</summary>
    private static APIServerConnector Post(string path, JObject parameters)
    {
        var request = APIServerConnector.Post(path, parameters).WithoutVersionChecks();
        (request.RetryCount, request.RetrySpinCount) = (WebConnector.RETRY_ETERNALLY, RetryMilliseconds);
        request.IsIndependent = true;
        return request;
    }
}
