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
        var row = (SidekickLoveIndexGridCellView)list.Take(Cellview!);
        row.SetData(GridDictionary[dataIndex], HeroId, Filters, IconInfo.GetInfoType(Sort), Option);
        return row;
    }
}
