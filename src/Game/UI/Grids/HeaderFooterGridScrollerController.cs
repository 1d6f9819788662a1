/*
 * Feeds a recycling list from one flat sequence of headers, card rows and footers. SetData stores
 * the sequence and hands this object to the list as its source; the list's questions about count,
 * size and view are then answered by index from that sequence. The kind of entry decides both the
 * height and the template.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.UI;

/// <summary>The data source of a list with sections: supplies its rows, headers and footers.</summary>
public class HeaderFooterGridScrollerController : Component, IListSource
{
    /// <summary>Defaults to the list on the same object.</summary>
    [Fill(Optional = true)] public RecyclingList Scroller { get; set; } = null!;
    [Fill] public Template GridCellView { get; set; } = null!;

    /// <summary>The placeholder row of a section without cards.</summary>
    [Fill] public Template GridEmptyCellView { get; set; } = null!;
    [Fill] public Template Header { get; set; } = null!;
    [Fill] public Template Footer { get; set; } = null!;
    [Fill] public float CellViewSize { get; set; }
    [Fill] public float HeaderSize { get; set; }
    [Fill] public float FooterSize { get; set; }
    [Fill] public string EmptyTextKey { get; set; } = "";

    public List<CellViewData> CellViewData { get; private set; } = [];

    /// <summary>Replaces the rows and keeps the scroll position.</summary>
    public void SetData(List<CellViewData> data)
    {
        // Stored before Show, because the list gets this object as its source and must find the
        // new rows.
        CellViewData = data;
        Scroller.Show(this);
    }

    public virtual int GetNumberOfCells(RecyclingList list) => CellViewData.Count;

    /// <summary>
    /// A placeholder row is a GridCellData too, so it has the height of a card row. The UI prefix
    /// is needed because Header alone means the template property here.
    /// </summary>
    public virtual float GetCellViewSize(RecyclingList list, int dataIndex) => CellViewData[dataIndex] switch
    {
        GridCellData => CellViewSize,
        UI.Header => HeaderSize,
        _ => FooterSize,
    };

    /// <summary>Sets the scroll position and makes the list recalculate its layout.</summary>
    public virtual void ResetPosition(float position)
    {
        Scroller.Resize();
        Scroller.ScrollPosition = position;
    }

    /// <summary>
    /// The pattern with at least one id has to come before the plain GridCellData one, which then
    /// catches just the empty rows and shows the text of EmptyTextKey.
    /// </summary>
    public virtual CellView? GetCellView(RecyclingList list, int dataIndex, int cellIndex) =>
        CellViewData[dataIndex] switch
        {
            Footer footer => TakeText(list, Footer, footer.FooterText),
            GridCellData { Ids.Count: > 0 } row => TakeRow(list, row),
            GridCellData => TakeText(list, GridEmptyCellView, GameText.Get(EmptyTextKey)),
            Header header => TakeText(list, Header, header.HeaderText),
            _ => null,
        };

    protected override void OnCreated() => Scroller ??= Object.Get<RecyclingList>()!;

    private CellView TakeRow(RecyclingList list, GridCellData row)
    {
        // The template must yield a GridCellView, or the cast throws.
        var view = (GridCellView)list.Take(GridCellView);
        // No filters are passed, so no icon is blacked out by one. The rank type makes sidekick
        // icons show stars instead of a value.
        view.SetData(row.Ids, [], IconInfoType.Rank);
        return view;
    }

    /// <summary>
    /// Serves headers, footers and placeholder rows alike, so all three templates must yield an
    /// OnlyTextCellView.
    /// </summary>
    private static OnlyTextCellView TakeText(RecyclingList list, Template template, string text)
    {
        var view = (OnlyTextCellView)list.Take(template);
        view.SetData(text);
        return view;
    }
}
