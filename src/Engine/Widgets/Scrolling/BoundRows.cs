/*
 * Supplies a list with equally sized rows of one template, pooled or new, each filled by index.
 */
namespace Quillfen.Engine;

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
        // The list catches this, logs it, pools the row and leaves a gap.
        var view = row.Object.Get<TRow>()
            ?? throw new InvalidOperationException($"'{template.Name}' has no {typeof(TRow).Name} on its root");
        // A pooled row still shows its previous entry, so the callback must overwrite whatever
        // varies.
        bind(view, dataIndex);
        return row;
    }
}
