using Newtonsoft.Json;

namespace Quillfen.Engine;

/// <summary>
/// A stand-in for machines without a store: asks for confirmation itself and charges nothing. Its open orders lie in the
/// preferences alone, so every instance knows them all.
/// </summary>
/// <param name="describe">Gives a product its title and price, which a real store would know.</param>
public sealed class SimulatedStore(Func<string, StoreProduct> describe, Func<StoreProduct, Task<bool>> ask) : IStore
{
    private const string OrdersKey = "SimulatedStoreOrders";

    public bool CanMakePayments => true;

    public IReadOnlyList<StoreProduct> Products { get; private set; } = [];

    public IReadOnlyList<StoreOrder> OpenOrders
    {
        get => JsonConvert.DeserializeObject<List<StoreOrder>>(Preferences.GetString(OrdersKey, "[]")) ?? [];
        private set => Preferences.Set(OrdersKey, JsonConvert.SerializeObject(value));
    }

    public Task Initialize(IEnumerable<string> productIds)
    {
        Products = [.. productIds.Select(describe)];
        return Task.CompletedTask;
    }

    public async Task<StoreOrder?> Buy(string productId, string account)
    {
        var product = Products.FirstOrDefault(known => known.Id == productId)
            ?? throw new ArgumentException($"The store has no '{productId}'", nameof(productId));
        if (!await ask(product))
        {
            return null;
        }

        var order = new StoreOrder(Guid.NewGuid().ToString("N"), productId, "simulated:" + productId, account);
        OpenOrders = [.. OpenOrders, order];

        // An order that the game has seen must outlive a crash.
        await Workers.Run(Preferences.Flush);
        return order;
    }

    public void Confirm(string orderId) => OpenOrders = [.. OpenOrders.Where(order => order.OrderId != orderId)];
}
