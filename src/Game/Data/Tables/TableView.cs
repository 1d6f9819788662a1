namespace Quillfen.Game.Data;

/// <summary>Something computed from a whole table at its first use, and anew after the table was replaced.</summary>
public sealed class TableView<TKey, TRecord, TView>(
    Func<Dictionary<TKey, TRecord>> table, Func<IEnumerable<TRecord>, TView> compute)
    where TKey : notnull
    where TView : class
{
    private Dictionary<TKey, TRecord>? _source;
    private TView? _view;

    public TView Value
    {
        get
        {
            var now = table();
            if (_view is not null && ReferenceEquals(_source, now))
            {
                return _view;
            }

            _source = now;
            return _view = compute(now.Values);
        }
    }
}
