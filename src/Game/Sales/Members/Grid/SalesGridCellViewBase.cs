using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>A row of cards that can be chosen for a job.</summary>
public abstract class SalesGridCellViewBase : GridCellView
{
    public SalesCharacterSelectModel Model { get; set; } = null!;
}
