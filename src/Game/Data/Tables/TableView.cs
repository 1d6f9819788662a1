namespace Quillfen.Game.Data;

/// <summary>
/// A cached value computed from a whole table on first use, and again after the table is replaced. The game server reads it
/// from many threads.
/// </summary>
public sealed class TableView<TKey, TRecord, TView>(
    Func<Dictionary<TKey, TRecord>> table, Func<IEnumerable<TRecord>, TView> compute)
    where TKey : notnull
    where TView : class
{
    private Computed? _last;

    public TView Value
    {
        get
        {
            var now = table();
            var last = _last;
            if (last is null || !ReferenceEquals(last.Source, now))
            {
                _last = last = new Computed(now, compute(now.Values));
            }

            return last.View;
        }
    }

    private sealed record Computed(Dictionary<TKey, TRecord> Source, TView View);
}
