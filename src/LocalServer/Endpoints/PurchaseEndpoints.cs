namespace Quillfen.LocalServer.Endpoints;

/// <summary>
/// Store purchases are registered first, then granted. A local server takes no money, so receipts are not verified. What
/// has been paid for is granted, whatever may still be bought: the game asks for that before the payment.
/// </summary>
public static class PurchaseEndpoints
{
    private const int MaxReceipt = 20_000, MaxNumber = 200;

    /// <summary>
    /// Idempotent: registering the same order again creates no second one. An order that came from another account
    /// belongs to that one, and stays open in the store until it is back.
    /// </summary>
    [Post("/api/purchase/confirm/android")]
    public static void Confirm(Request request, PlayerGame game)
    {
        var (id, name) = (request.Text("transactionId", MaxNumber), request.Text("productName", MaxNumber));
        request.Text("receipt", MaxReceipt);
        var isForeign = request.Store.FindOwner(Order.Kind, id) is { } owner && owner != game.Player.Id;
        var order = isForeign ? null : game.Player.Orders.Find(id) ?? Register(game, id, name);
        request.Answer["confirmResult"] = order is not null;
        request.Answer["needRetry"] = false;
        request.Answer["pending"] = isForeign;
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
            Purchases.Grant(game, PurchaseMaster.Find(order.ProductId) ?? throw Refusal.NotNow());
            order.IsGranted = true;
        }

        request.Answer["rewards"] = DataJson.ToToken(PurchaseMaster.Find(order.ProductId)?.Rewards ?? []);
        request.Answer.Merge(Purchases.Describe(game));
    }

    /// <summary>Null for a product that nobody sells.</summary>
    private static Order? Register(PlayerGame game, string id, string productName)
    {
        if (PurchaseMaster.GetAllValues().Find(one => one.ProductName == productName) is not { } product)
        {
            return null;
        }

        var order = new Order { Number = game.Player.Orders.Keys.Count + 1, ProductId = product.ProductId };
        game.Player.Orders.Put(id, order);
        return order;
    }
}
