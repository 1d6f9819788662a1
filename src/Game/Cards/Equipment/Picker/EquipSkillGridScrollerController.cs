using Quillfen.Game.UI;

namespace Quillfen.Game.Character.Detail;

/// <summary>A grid of equipment skills.</summary>
public sealed class EquipSkillGridScrollerController : GridScrollerController
{
    /// <summary>The skills whose icons carry the "selected" mark.</summary>
    public List<int> MarkedSkillIds { get; set; } = [];

    public override CellView? GetCellView(RecyclingList list, int dataIndex, int cellIndex)
    {
        var row = (EquipSkillGridCellView)list.Take(Cellview!)!;
        row.SetData(GridDictionary[dataIndex], MarkedSkillIds);
        return row;
    }
}
