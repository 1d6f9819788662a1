namespace Quillfen.Packing.Tables;

/// <summary>
/// The numbers of the rows in one list. Players' records keep them, so they are written in the sources: the place of a row changes
/// as soon as another is inserted before it.
/// </summary>
internal sealed class RowNumbers(IEnumerable<int> written, Problems problems)
{
    private readonly Dictionary<int, SourcePlace> _taken = [];
    private int _free = written.DefaultIfEmpty().Max() + 1;

    /// <summary>
    /// The row's own number. When it has none, or another's, it gets one that is free until somebody writes it down. Of two rows with
    /// one number nobody can tell here which players know already, so the message names both.
    /// </summary>
    public int Take(int number, SourcePlace at, string row = "this")
    {
        if (number > 0 && _taken.TryAdd(number, at))
        {
            return number;
        }

        problems.AddSlip(at, number > 0
            ? $"{row} has the number {number}, as {_taken[number]} does: whichever of the two is new takes {_free}"
            : $"{row} needs a \"number\" of its own: {_free} is free");
        return _free++;
    }
}

/// <summary>A row of a list by whose number players' records know it.</summary>
public abstract class NumberedRecipe : Recipe
{
    public int Number { get; set; }
}
