namespace Quillfen.LocalServer.Endpoints;

/// <summary>
/// Store purchases are registered first, then granted. A local server takes no money,
/// so receipts are not verified.
/// </summary>
public static class PurchaseEndpoints
{
    private const int MaxReceipt = 20_000, MaxNumber = 200;

    /// <summary>Idempotent: registering the same order again creates no second one.</summary>
    [Post("/api/purchase/confirm/android")]
    public static void Confirm(Request request, PlayerGame game)
    {
        var (id, name) = (request.Text("transactionId", MaxNumber), request.Text("productName", MaxNumber));
        request.Text("receipt", MaxReceipt);
        var (orders, product) = (game.Player.Orders, PurchaseMaster.GetAllValues().Find(one => one.ProductName == name));
        if (orders.Find(id) is null && product is not null)
        {
            orders.Save(id, new Order { Number = orders.All.Count + 1, ProductId = product.ProductId });
        }

        var order = orders.Find(id);
        request.Answer["confirmResult"] = order is not null && (order.IsGranted || CanGrant(game, order));
        request.Answer["needRetry"] = false;
        request.Answer["pending"] = false;
        request.Answer["purchaseId"] = order?.Number ?? 0;
    }

    /// <summary>A retry gets the same response, but nothing is granted twice.</summary>
    [Post("/api/purchase/commit")]
    public static void Commit(Request request, PlayerGame game)
    {
        var (orders, number) = (game.Player.Orders, request.Int("purchaseId"));
        var id = orders.Keys.FirstOrDefault(key => orders.Find(key)!.Number == number) ?? throw Refusal.BadInput();
        var order = orders.Find(id)!;
        if (!order.IsGranted)
        {
            if (!CanGrant(game, order))
            {
                throw Refusal.NotNow();
            }

            Purchases.Grant(game, PurchaseMaster.Find(order.ProductId)!);
            order.IsGranted = true;
            orders.Save(id, order);
        }

        request.Answer["rewards"] = DataJson.ToToken(PurchaseMaster.Find(order.ProductId)?.Rewards ?? []);
        request.Answer.Merge(Purchases.Describe(game));
    }

    private static bool CanGrant(PlayerGame game, Order order) =>
        PurchaseMaster.Find(order.ProductId) is { } product && Purchases.CanBuy(game, product);
}
