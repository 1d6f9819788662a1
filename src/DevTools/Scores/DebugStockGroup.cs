namespace Quillfen.DevTools;

/// <summary>The names in the score tables. Only heroes have one.</summary>
public sealed class DebugStockGroup
{
    private const string Unknown = "-";

    public Dictionary<int, string> StockNames { get; } = [];

    public string GetName(int stockId) => StockNames.GetValueOrDefault(stockId, Unknown);

    /// <summary>Takes the names from the master tables that the device has downloaded.</summary>
    public async Task Set()
    {
        MasterDataLoader.UpdateLocalCatalog();
        await MasterDataLoader.LoadAll();
        AddCardNames();
    }

    /// <summary>Takes the names from the tables in memory: that of each hero's first card.</summary>
    public void AddCardNames()
    {
        foreach (var card in CardMaster.GetAllValues())
        {
            StockNames.TryAdd(card.StockId, card.Name);
        }
    }
}
