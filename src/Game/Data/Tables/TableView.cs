namespace Quillfen.Game.Data;

/// <summary>Something computed from a whole table at its first use, and anew after the table was replaced.</summary>
public sealed class TableView<TKey, TRecord, TView>(
    Func<Dictionary<TKey, TRecord>> table, Func<IEnumerable<TRecord>, TView> compute)
    where TKey : notnull
    where TView : class
{
    Dictionary<TKey, TRecord>? source;
    TView? view;

    public TView Value
    {
        get
        {
            var now = table();
            if (view is not null && ReferenceEquals(source, now)) return view;
            source = now;
            return view = compute(now.Values);
        }
    }
}
