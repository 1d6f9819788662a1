namespace Quillfen.Game.Sales;

/// <summary>The chosen cards of one kind, in the order chosen and up to a limit.</summary>
public sealed class SalesCardChoice(int limit)
{
    private readonly List<int> _ids = [];
    private readonly ReactiveProperty<int> _count = new(0);

    public int Limit => limit;

    public IReadOnlyList<int> Ids => _ids;

    /// <summary>Changes once for every card that is added or removed.</summary>
    public ReadOnlyReactiveProperty<int> Count => _count;

    public bool IsFull => _ids.Count >= limit;

    public bool Contains(int cardId) => _ids.Contains(cardId);

    public void Toggle(int cardId)
    {
        if (Contains(cardId))
        {
            Remove(cardId);
        }
        else
        {
            Add(cardId);
        }
    }

    public void Add(int cardId)
    {
        if (!IsFull && !Contains(cardId))
        {
            _ids.Add(cardId);
            _count.Value = _ids.Count;
        }
    }

    public void Remove(int cardId)
    {
        _ids.Remove(cardId);
        _count.Value = _ids.Count;
    }

    public void Reset()
    {
        _ids.Clear();
        _count.Value = 0;
    }
}
