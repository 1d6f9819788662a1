using Newtonsoft.Json;

namespace Quillfen.Engine;

/// <summary>A stand-in for machines without a store: asks for confirmation itself and charges nothing.</summary>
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
