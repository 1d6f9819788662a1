namespace Quillfen.Game.Data;

public static class RowList
{
    /// <summary>The row of each id in order, with null for an id without a row.</summary>
    public static List<TRow?> FindRows<TRow>(this IEnumerable<int>? ids, Func<int, TRow?> find) where TRow : class =>
        ids is null ? [] : [.. ids.Select(find)];

    /// <summary>The row of each id in order, without the ids that have none.</summary>
    public static List<TRow> FindExistingRows<TRow>(this IEnumerable<int>? ids, Func<int, TRow?> find)
        where TRow : class =>
        ids is null ? [] : [.. ids.Select(find).OfType<TRow>()];
}
