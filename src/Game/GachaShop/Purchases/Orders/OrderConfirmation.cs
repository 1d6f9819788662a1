using System.Globalization;
using Quillfen.Game.Adv;

namespace Quillfen.Purchase;

public enum PurchaseStatus
{
    Success = 0,
    Failed = 1,
}

/// <summary>
/// The loop that has one store order judged and granted by the server. It belongs to no window, and goes on after a return
/// to the title. The order stays open in the store unless the server has committed or rejected it.
/// </summary>
internal sealed class OrderConfirmation(StoreOrder order, IStore store, string sceneName)
{
    private const double RetrySeconds = 1;

    private static readonly Dictionary<string, (OrderConfirmation Confirmation, Task<PurchaseStatus> Loop)> Running = [];

    private string _sceneName = sceneName;

    /// <summary>The account that plays now, as the store's orders name it.</summary>
    public static string Account => UserProfile.Instance!.PlayerId.ToString(CultureInfo.InvariantCulture);

    public static bool IsOwn(StoreOrder order) => UserAPIConnector.IsLoggedIn && (order.Account is null || order.Account == Account);

    /// <summary>Starts the order's loop, or joins the one that is running for it. The result opens in the scene named last.</summary>
    public static async Task<PurchaseStatus> Run(StoreOrder order, IStore store, string sceneName)
    {
        if (Running.TryGetValue(order.OrderId, out var running))
        {
            running.Confirmation._sceneName = sceneName;
            return await running.Loop;
        }

        try
        {
            var confirmation = new OrderConfirmation(order, store, sceneName);
            var loop = confirmation.Repeat();
            Running[order.OrderId] = (confirmation, loop);
            return await loop;
        }
        finally
        {
            Running.Remove(order.OrderId);
        }
    }

    private async Task<PurchaseStatus> Repeat()
    {
        Log.Info("receipt confirm start.");
        try
        {
            // Another account may have been transferred to the device meanwhile.
            while (IsOwn(order))
            {
                if (await Attempt() is { } status)
                {
                    return status;
                }

                await Frames.DelayScaled(RetrySeconds);
            }

            return PurchaseStatus.Failed;
        }
        catch (NetworkCanceledException)
        {
            // The receipt was given up; the order waits for the next initialisation.
            return PurchaseStatus.Failed;
        }
    }

    /// <summary>Null when the receipt is to be sent again.</summary>
    private async Task<PurchaseStatus?> Attempt()
    {
        var verdict = await PurchaseAPIConnector.SendReceipt(order);
        if (verdict.ConfirmResult)
        {
            Log.Info("PurchaseExecutor confirm receip is success.");
            var commit = await Commit(verdict.PurchaseId);
            Log.Info("PurchaseExecutor commit purchase is {0}.", commit.Result ? "success" : "failed");
            return commit.Result ? await CloseAsGranted(commit.Rewards) : null;
        }

        if (verdict.Pending)
        {
            Log.Info("PurchaseExecutor receipt confirm pending state.");
            return PurchaseStatus.Failed;
        }

        if (verdict.NeedRetry)
        {
            Log.Info("PurchaseExecutor receipt confirm need retry.");
            return null;
        }

        return await CloseAsRejected();
    }

    private static async Task<PurchaseCommitResult> Commit(int purchaseId)
    {
        try
        {
            return await PurchaseAPIConnector.CommitPurchase(purchaseId);
        }
        catch (NetworkCanceledException)
        {
            return PurchaseCommitResult.CreateFalseResult(); // Also for the title, where the loop goes on.
        }
    }

    private async Task<PurchaseStatus> CloseAsGranted(List<Reward> rewards)
    {
        await Close(order.ProductId.Contains("pack", StringComparison.Ordinal)
            ? WindowMessage.CreateItemGetWindow(_sceneName, rewards)
            : WindowMessage.CreateOpenFrontWindow(_sceneName, WindowAddressConstant.StorePurchaseCompleteWindow));
        Log.Info("PurchaseExecutor commit store product.");
        return PurchaseStatus.Success;
    }

    private async Task<PurchaseStatus> CloseAsRejected()
    {
        Log.Info("PurchaseExecutor receipt confirm is failed.");
        await Close(WindowMessage.CreatePurchaseErrorMessage(_sceneName, "UI_PURCHASE_RECEIPT_CONFIRM_ERROR",
            $"transactionId : {order.OrderId}"));
        return PurchaseStatus.Failed;
    }

    /// <summary>
    /// The result waits for a screen that is still being made, as that may begin a story by itself, and for a story's end: it would
    /// lie unseen below, and what follows may close it.
    /// </summary>
    private async Task Close(WindowMessage result)
    {
        store.Confirm(order.OrderId);
        if (_sceneName.Length > 0)
        {
            await Frames.Until(() => GameHost.Current is { Touches.IsBlocked: false, Scenes.IsPreparing: false } game
                && game.Scenes.FindFirst<AddAdvStarter>() is null);
            result.Publish();
        }
    }
}
