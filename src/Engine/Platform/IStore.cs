namespace Quillfen.Engine;

public sealed record StoreProduct(string Id, string Title, string Price);

/// <summary>A purchase that has been paid and waits to be confirmed. The receipt is what the game's server checks.</summary>
/// <param name="Account">Whom the game named as the buyer; null in an order of an earlier version.</param>
public sealed record StoreOrder(string OrderId, string ProductId, string Receipt, string? Account = null);

/// <summary>Sells consumable products. An order stays open until it is confirmed, also over a restart.</summary>
public interface IStore
{
    /// <summary>False where the device forbids purchases.</summary>
    bool CanMakePayments { get; }

    IReadOnlyList<StoreProduct> Products { get; }

    IReadOnlyList<StoreOrder> OpenOrders { get; }

    /// <summary>Fails when the store cannot be reached.</summary>
    Task Initialize(IEnumerable<string> productIds);

    /// <summary>The paid order, or null if the player cancelled.</summary>
    Task<StoreOrder?> Buy(string productId, string account);

    void Confirm(string orderId);
}
