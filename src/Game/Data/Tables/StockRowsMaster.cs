namespace Quillfen.Game.Data;

/// <summary>A master table that holds a list of rows for each character stock in place of single rows.</summary>
public abstract class StockRowsMaster<TRecord> : MasterData<int, TRecord>
    where TRecord : StockRowsMaster<TRecord>
{
    protected static new Dictionary<int, List<TRecord>> Datas { get; private set; } = [];

    /// <summary>Replaces the table by a JSON object of stock id to rows.</summary>
    public static new void Load(string json) => Datas = DataJson.Read<Dictionary<int, List<TRecord>>>(json);

    /// <summary>The rows of a stock, which callers don't change; an empty list for a stock without any.</summary>
    public static new List<TRecord> Find(int stockId) => Datas.GetValueOrDefault(stockId) ?? [];

    /// <summary>The rows have no key of their own.</summary>
    public override int GetKey() => throw new NotSupportedException();
}
