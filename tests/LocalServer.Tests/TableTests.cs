/*
 * Checks how Table and Single notice changes to records that were handed out, and what they then
 * store and tell. The constructor writes three rows as raw text into a store in memory, and a test
 * opens a table on them, changes records and calls Write. Its result, the News and the rows read
 * back with Stored are then compared.
 */
namespace Quillfen.Tests;

/// <summary>A table finds out itself what a request has changed.</summary>
public sealed class TableTests : IDisposable
{
    private const int Player = 1;

    private readonly PlayerStore _store = PlayerStore.OpenInMemory();

    /// <summary>An earlier version wrote the members in another order, or didn't have one of them.</summary>
    private readonly Dictionary<string, string> _before = new()
    {
        ["1"] = """{"itemId":1,"value":5}""",
        ["2"] = """{"value":5,"itemId":2}""",
        ["3"] = """{"itemId":3}""",
    };

    public TableTests()
    {
        // The rows go past the table straight into the store, so that their text stays exactly as
        // given.
        foreach (var (key, json) in _before)
        {
            _store.WriteRecord(Player, "items", key, json);
        }
    }

    public void Dispose() => _store.Dispose();

    [Fact]
    public void ReadingStoresNothing()
    {
        var (items, stamina) = (Open(), new Single<StaminaRecord>(_store, Player, "stamina"));

        // The third row has no value, which reads as 0.
        Assert.Equal([5, 5, 0], items.All.Select(item => item.Value));
        Assert.Equal(0, stamina.Value.OverValue);
        Assert.Equal(7, items.FindOr("4", new HeldItem { Value = 7 }).Value);

        // The right side runs when the left one is false, so passing means that both had nothing
        // to write.
        Assert.False(items.Write() || stamina.Write());
        Assert.Null(items.News);
        // Compares the text itself. Had row 2 been written back with its members in the usual
        // order, or row 3 with the value it lacks, this would fail.
        Assert.Equal(_before, Stored("items"));
        Assert.Empty(Stored("stamina"));
    }

    [Fact]
    public void EveryChangeIsStoredAndToldOnce()
    {
        var items = Open();
        // Changes the record in place without telling the table, and Write has to find out: 5
        // becomes 6.
        items.Find(1)!.Value++;
        items.Put(2, new HeldItem { ItemId = 2, Value = 7 });
        items.Remove(3);
        items.Put(4, new HeldItem { ItemId = 4 });
        // The record starts as a mere default. Because it is changed afterwards, it is stored,
        // unlike the untouched default in the test above.
        items.FindOr("5", new HeldItem { ItemId = 5 }).Value = 8;

        Assert.True(items.Write());

        Assert.Equal(new()
        {
            ["1"] = """{"itemId":1,"value":6}""",
            ["2"] = """{"itemId":2,"value":7}""",
            ["4"] = """{"itemId":4,"value":0}""",
            ["5"] = """{"itemId":5,"value":8}""",
        }, Stored("items"));
        // The removed row 3 isn't among the news.
        Assert.Equal(["1", "2", "4", "5"], ((JObject)items.News!).Properties().Select(item => item.Name).Order());
        // The first Write has made the new state the one to compare with.
        Assert.False(items.Write());
    }

    /// <summary>The client may have another one.</summary>
    [Fact]
    public void ARecordThatIsPutWhereItIsAlreadyIsOnlyTold()
    {
        var items = Open();
        items.Put(1, new HeldItem { ItemId = 1, Value = 5 });

        Assert.False(items.Write());
        Json.Same(5, items.News!["1"]!["value"]);
    }

    [Fact]
    public void ARecordThatComesBackStays()
    {
        var items = Open();
        var item = items.Find(1)!;
        // Removing and putting back within one request has to cancel out, so that the row isn't
        // deleted.
        items.Remove(1);
        items.Put(1, item);

        items.Write();

        Assert.Equal(_before["1"], Stored("items")["1"]);
    }

    private Table<HeldItem> Open() => new(_store, Player, "items");

    private Dictionary<string, string> Stored(string kind) => _store.ReadRecords(Player, kind).ToDictionary(row => row.Key, row => row.Json);
}
