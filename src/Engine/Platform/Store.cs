using Newtonsoft.Json;

namespace Quillfen.Engine;

public sealed record StoreProduct(string Id, string Title, string Price);

/// <summary>A purchase that has been paid and waits to be confirmed. The receipt is what the game's server checks.</summary>
public sealed record StoreOrder(string OrderId, string ProductId, string Receipt);

/// <summary>Sells consumable products. An order stays open until it is confirmed, also over a restart.</summary>
public interface IStore
{
    IReadOnlyList<StoreProduct> Products { get; }

    IReadOnlyList<StoreOrder> OpenOrders { get; }

    Task Initialize(IEnumerable<string> productIds);

    /// <summary>The paid order, or nothing when the player has changed their mind.</summary>
    Task<StoreOrder?> Buy(string productId);

    void Confirm(string orderId);
}

/// <summary>Stands in for a store on machines that have none: asks by a question of its own and takes no money.</summary>
public sealed class SimulatedStore(Func<StoreProduct, Task<bool>> ask) : IStore
{
    private const string OrdersKey = "SimulatedStoreOrders";

    private readonly List<StoreOrder> _open =
        JsonConvert.DeserializeObject<List<StoreOrder>>(Preferences.GetString(OrdersKey, "[]")) ?? [];

    private List<StoreProduct> _products = [];

    public IReadOnlyList<StoreProduct> Products => _products;

    public IReadOnlyList<StoreOrder> OpenOrders => _open;

    public Task Initialize(IEnumerable<string> productIds)
    {
        _products = [.. productIds.Select(id => new StoreProduct(id, id, "¥0"))];
        return Task.CompletedTask;
    }

    public async Task<StoreOrder?> Buy(string productId)
    {
        var product = _products.Find(known => known.Id == productId)
            ?? throw new ArgumentException($"The store has no '{productId}'", nameof(productId));
        if (!await ask(product))
        {
            return null;
        }

        var order = new StoreOrder(Guid.NewGuid().ToString("N"), productId, "simulated:" + productId);
        _open.Add(order);
        Remember();
        return order;
    }

    public void Confirm(string orderId)
    {
        _open.RemoveAll(order => order.OrderId == orderId);
        Remember();
    }

    private void Remember() => Preferences.Set(OrdersKey, JsonConvert.SerializeObject(_open));
}
