using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>A grid of heroes or sidekicks whose cards show the choice of members.</summary>
public sealed class SalesGridScrollerController : GridScrollerController
{
    public SalesCharacterSelectModel Model { get; set; } = null!;

    protected override void DrawRow(GridCellView row, List<int> ids)
    {
        ((SalesGridCellViewBase)row).Model = Model;
        base.DrawRow(row, ids);
    }
}
