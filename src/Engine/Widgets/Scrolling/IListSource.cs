namespace Quillfen.Engine;

/// <summary>
/// The data source of a <see cref="RecyclingList"/>. Rows are requested only when they come into view.
/// </summary>
public interface IListSource
{
    int GetNumberOfCells(RecyclingList list);

    /// <summary>Height of a row, or its width in a horizontal list.</summary>
    float GetCellViewSize(RecyclingList list, int dataIndex);

    /// <summary>
    /// The filled row for an index, obtained from <see cref="RecyclingList.Take"/>; null leaves a gap.
    /// </summary>
    /// <param name="cellIndex">The row's position among the visible rows.</param>
    CellView? GetCellView(RecyclingList list, int dataIndex, int cellIndex);
}
