using System.Collections;

namespace Quillfen.Engine;

/// <summary>A read-only view of a list that is enumerated without allocating, for per-frame loops.</summary>
public readonly struct ReadOnlyList<T> : IReadOnlyList<T>
{
    private readonly List<T> _all;

    internal ReadOnlyList(List<T> all) => _all = all;

    public int Count => _all.Count;

    public T this[int index] => _all[index];

    public List<T>.Enumerator GetEnumerator() => _all.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => _all.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => _all.GetEnumerator();
}
