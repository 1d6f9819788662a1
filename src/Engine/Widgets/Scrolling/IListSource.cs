namespace Quillfen.Engine;

/// <summary>
/// Tells a <see cref="RecyclingList"/> what it shows. Rows are asked for only when they come into view.
/// </summary>
public interface IListSource
{
    int GetNumberOfCells(RecyclingList list);

    /// <summary>Height of a row, or its width in a horizontal list.</summary>
    float GetCellViewSize(RecyclingList list, int dataIndex);

    /// <summary>
    /// A row filled with what stands at an index, taken with <see cref="RecyclingList.Take"/>; null leaves the place
    /// empty.
    /// </summary>
    /// <param name="cellIndex">Counts the rows in view from the first.</param>
    CellView? GetCellView(RecyclingList list, int dataIndex, int cellIndex);
}

/// <summary>A row of a recycling list. The same row shows one thing after another while the list scrolls.</summary>
public class CellView : Component
{
    /// <summary>What it shows, or showed last while it waits to be used again.</summary>
    public int DataIndex { get; internal set; } = -1;

    public int CellIndex { get; internal set; }

    internal Template? Origin { get; set; }
}

/// <summary>Rows of one kind, filled by a callback.</summary>
internal sealed class BoundRows<TRow>(Template template, Func<int> count, float size, Action<TRow, int> bind)
    : IListSource
    where TRow : class
{
    public int GetNumberOfCells(RecyclingList list) => count();

    public float GetCellViewSize(RecyclingList list, int dataIndex) => size;

    public CellView GetCellView(RecyclingList list, int dataIndex, int cellIndex)
    {
        var row = list.Take(template);
        bind(row.Object.Get<TRow>() ?? throw new InvalidOperationException(
            $"'{template.Name}' has no {typeof(TRow).Name} on its root"), dataIndex);
        return row;
    }
}
