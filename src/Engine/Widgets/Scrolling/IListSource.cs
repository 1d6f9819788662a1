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
