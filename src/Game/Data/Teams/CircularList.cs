namespace Utility;

/// <summary>A list that wraps around: the element after the last one is the first.</summary>
public class CircularList<T>(IEnumerable<T> elements) : List<T>(elements)
{
    public new T this[int index]
    {
        get => base[ConvertIndex(index)];
        set => base[ConvertIndex(index)] = value;
    }

    /// <summary>Wraps the index into the list's range; unchanged when the list is empty.</summary>
    public int ConvertIndex(int index)
    {
        if (Count == 0)
        {
            return index;
        }

        var rest = index % Count;
        return rest < 0 ? rest + Count : rest;
    }
}
