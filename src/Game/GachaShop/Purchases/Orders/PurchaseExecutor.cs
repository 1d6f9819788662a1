using Quillfen.Game.Shop;

namespace Quillfen.Purchase;

/// <summary>
/// The only caller of the platform's store. An order is closed there only after the game's server has judged it, so one that was
/// interrupted is still open at the next initialisation and is confirmed then. An order belongs to the account that paid for it;
/// others leave it open. Lives on the frame thread.
/// </summary>
public sealed class PurchaseExecutor
{
    private readonly IStore _store;

    private PurchaseExecutor(string sceneName, IStore store) => (SceneName, _store) = (sceneName, store);

    /// <summary>The executor of the paid-currency store that was opened last.</summary>
    public static PurchaseExecutor? Instance { get; private set; }

    /// <summary>The scene that gets the result windows; empty for no windows.</summary>
    public string SceneName { get; }

    /// <summary>The store has answered, with success or failure.</summary>
    public bool IsInitialized { get; private set; }

    public bool InitializeFailed { get; private set; }

    public bool IsPurchasing { get; private set; }

    public bool CanMakePayment => _store.CanMakePayments;

    /// <summary>Those of this account that are open. One without a name may be another's, and stands in no purchase's way.</summary>
    private IEnumerable<StoreOrder> PaidOrders => _store.OpenOrders.Where(order => order.Account == OrderConfirmation.Account);

    /// <summary>Never fails; see <see cref="InitializeFailed"/>. Open orders are confirmed in the background.</summary>
    /// <param name="store">The simulated one when left out.</param>
    public static async Task<PurchaseExecutor> Initialize(string sceneName, IStore? store = null)
    {
        var executor = Instance = new PurchaseExecutor(sceneName, store ?? SimulatedStoreDialog.CreateStore());
        await executor.Init();
        return executor;
    }

    /// <summary>True when the product was bought and granted. The result windows open by themselves.</summary>
    public async Task<bool> Purchase(PurchaseProduct product)
    {
        if (!IsInitialized || InitializeFailed || IsPurchasing)
        {
            Log.Info(IsPurchasing ? "PurchaseExecutor is processing other order." : "PurchaseExecutor is not initialized");
            return false;
        }

        IsPurchasing = true;
        try
        {
            Log.Info("purchase is initialized. start purchasing.");
            var status = await Buy(product);
            Log.Info("purchase ended!! status = {0}", status);
            return status == PurchaseStatus.Success;
        }
        finally
        {
            IsPurchasing = false;
        }
    }

    /// <summary>Buys while the connecting indicator keeps the player from doing anything else.</summary>
    public async Task PurchaseBehindIndicator(PurchaseProduct product)
    {
        ConnectingWindowMessage.SetActive(true);
        try
        {
            await Purchase(product);
        }
        finally
        {
            Log.Info("close connecting window on PurchaseWindow");
            ConnectingWindowMessage.SetActive(false);
        }
    }

    private async Task Init()
    {
        try
        {
            await _store.Initialize(Enum.GetValues<PurchaseProduct>().Select(product => product.ToAliasName()));
            OnInitialized();
        }
        catch (Exception failure)
        {
            Log.Warning("PurchaseExecutor initialize error. reason : {0}", failure.Message);
            InitializeFailed = true;
        }

        IsInitialized = true;
    }

    private void OnInitialized()
    {
        foreach (var product in _store.Products)
        {
            Log.Info("product : {0} - price : {1}", product.Title, product.Price);
        }

        _store.OpenOrders.Where(OrderConfirmation.IsOwn).ToList().ForEach(order => ConfirmReceipt(order).Forget());
    }

    /// <summary>What is paid for already and still open is confirmed in place of a second payment.</summary>
    private async Task<PurchaseStatus> Buy(PurchaseProduct product)
    {
        var id = product.ToAliasName();
        if (PaidOrders.FirstOrDefault(order => order.ProductId == id) is { } paid)
        {
            return await ConfirmReceipt(paid);
        }

        if (await UserAPIConnector.GetPurchaseStatus().WasGivenUp())
        {
            return PurchaseStatus.Failed;
        }

        if (!IsAllowed(product))
        {
            return OnPurchaseFailed("ProductUnavailable", "UI_PURCHASE_NOT_ALLOWED");
        }

        Log.Info("start purchasing. wait for complete...");
        return await _store.Buy(id, OrderConfirmation.Account) is { } order
            ? await ConfirmReceipt(order)
            : OnPurchaseFailed("UserCancelled", "UI_PURCHASE_INTERRUPTED");
    }

    /// <summary>Open orders count towards the month's allowance, though the server doesn't know of them yet.</summary>
    private bool IsAllowed(PurchaseProduct product)
    {
        var open = PaidOrders.Sum(order => PurchaseMaster.GetAllValues().Find(row => row.ProductName == order.ProductId)?.Price ?? 0);
        return PurchaseMaster.Find((int)product) is { } master && master.CheckExecutable()
            && UserPurchaseStatus.Instance.CheckExecutablePrice(master.Price + open);
    }

    private Task<PurchaseStatus> ConfirmReceipt(StoreOrder order) => OrderConfirmation.Run(order, _store, SceneName);

    private PurchaseStatus OnPurchaseFailed(string reason, string textKey)
    {
        Log.Info("PurchaseExecutor purchase error. reason : {0}", reason);
        if (SceneName.Length > 0)
        {
            WindowMessage.CreatePurchaseErrorMessage(SceneName, textKey, "").Publish();
        }

        Log.Info("Purchase executor OnPurchaseFailed end");
        return PurchaseStatus.Failed;
    }
}
