/*
 * Hands each recycled row the ids stored for its data index, together with the hero, the filters
 * and the option. HeroId and Option must be set before rows are drawn, as
 * SidekickLoveindexSelector.SetDatas does.
 */
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>A grid of sidekicks whose rows are drawn for one hero.</summary>
public class SidekickLoveindexGridScrollerController : GridScrollerController
{
    public int HeroId { get; set; }

    public SidekickSelectorOption? Option { get; set; }

    public override CellView? GetCellView(RecyclingList list, int dataIndex, int cellIndex)
    {
        // The cast throws if the list yields another row type.
        var row = (SidekickLoveIndexGridCellView)list.Take(Cellview!);
        DrawRow(row, GridDictionary[dataIndex]);
        return row;
    }

    protected virtual void DrawRow(SidekickLoveIndexGridCellView row, List<int> ids) =>
        row.SetData(ids, HeroId, Filters, IconInfo.GetInfoType(Sort), Option);
}
