namespace Quillfen.Game.Data;

/// <summary>A row of a table that turns collected experience into levels.</summary>
public abstract class ExpMaster<TRecord> : MasterData<int, TRecord>
    where TRecord : ExpMaster<TRecord>
{
    private static readonly TableView<int, TRecord, List<TRecord>> Sorted =
        new(() => Datas, rows => [.. rows.OrderBy(row => row.Level)]);

    [JsonProperty("level")]
    public int Level { get; set; }

    /// <summary>The experience needed from this level to the next.</summary>
    [JsonProperty("nextExp")]
    public int NextExp { get; set; }

    /// <summary>The total experience at which this level begins.</summary>
    [JsonProperty("totalExp")]
    public int TotalExp { get; set; }

    public static IReadOnlyList<TRecord> LevelSortedList => Sorted.Value;

    /// <summary>The highest level of the table, 0 when it is empty.</summary>
    public static int MaxLevel => Sorted.Value is [.., var last] ? last.Level : 0;

    public override int GetKey() => Level;

    public static LevelCondition CalculateLevelCondition(int totalExp) =>
        FindByEnd(totalExp)?.CreateLevelCondition(totalExp) ?? default;

    public static int GetNextExp(int lv) => FindLevel(lv)?.NextExp ?? 0;

    public LevelCondition CreateLevelCondition(int totalExp) => new(Level, TotalExp + NextExp - totalExp);

    /// <summary>The first level that ends above the total, or the last one.</summary>
    protected static TRecord? FindByEnd(int totalExp) =>
        Sorted.Value.Find(row => row.TotalExp + row.NextExp > totalExp) ?? Sorted.Value.LastOrDefault();

    /// <summary>The last level that begins below the total, or null.</summary>
    protected static TRecord? FindByStartBelow(int totalExp) => Sorted.Value.FindLast(row => row.TotalExp < totalExp);

    /// <summary>The experience gained inside a level.</summary>
    protected static int GetExpInLevel(int lv, int totalExp) => FindLevel(lv) is { } row ? totalExp - row.TotalExp : 0;

    /// <summary>The experience in excess of the level cap; 0 below the cap.</summary>
    protected static int GetOverflow(TRecord? hit, int maxLv, int totalExp) =>
        hit is null || hit.Level < maxLv || FindLevel(maxLv) is not { } cap ? 0 : totalExp - cap.TotalExp;

    protected static int GetExpToMaxLevel(int totalExp) =>
        Sorted.Value.Count == 0 ? 0 : Sorted.Value.Max(row => row.TotalExp) - totalExp;

    private static TRecord? FindLevel(int lv) => Find(lv) ?? MissingData.Report<TRecord>(lv);
}
