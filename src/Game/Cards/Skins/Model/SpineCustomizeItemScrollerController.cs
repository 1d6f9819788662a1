using Quillfen.Game.Spine;
using Quillfen.Game.UI;

namespace Quillfen.Game.Character.Detail;

/// <summary>The items for a battle model in recycled rows.</summary>
public sealed class SpineCustomizeItemScrollerController : Component
{
    [Fill] public RecyclingList Scroller { get; set; } = null!;
    [Fill] public Template Cellview { get; set; } = null!;

    /// <summary>The number of ids per row.</summary>
    public int GroupCellNum { get; set; } = 4;

    /// <summary>The height of a row.</summary>
    public float CellSize { get; set; } = 30;

    /// <summary>Replaces the rows and keeps the scroll position.</summary>
    public void SetData(List<int> ids, SpineCustomSelectModel model) =>
        Scroller.Show<ItemGridCellView, int[]>(Cellview, CellSize, [.. ids.Chunk(GroupCellNum)], (row, rowIds) =>
        {
            row.Object.FindAll<SpineCustomItemTouchedChecker>(includeHidden: true).ForEach(checker => checker.StockId = model.StockId);
            row.SetData([.. rowIds], model);
        });
}
