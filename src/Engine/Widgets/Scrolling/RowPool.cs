namespace Quillfen.Engine;

/// <summary>A list's unused rows, kept for reuse.</summary>
internal sealed class RowPool
{
    private readonly List<CellView> _rows = [];

    public void Add(CellView row) => _rows.Add(row);

    /// <summary>
    /// A row of the template, preferably the one that last showed the same index, whose pictures are still loaded.
    /// </summary>
    public CellView? Take(Template template, int dataIndex)
    {
        var found = -1;
        for (var i = 0; i < _rows.Count; i++)
        {
            if (_rows[i].Origin == template && (found < 0 || _rows[i].DataIndex == dataIndex))
            {
                found = i;
            }
        }

        if (found < 0)
        {
            return null;
        }

        var taken = _rows[found];
        _rows.RemoveAt(found);
        taken.Object.ActiveSelf = true;
        return taken;
    }

    public void Hide()
    {
        foreach (var row in _rows)
        {
            row.Object.ActiveSelf = false;
        }
    }
}
