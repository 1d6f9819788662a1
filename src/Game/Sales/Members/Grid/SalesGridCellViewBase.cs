using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>A row of cards that can be chosen for a job. They carry no "new" tag, which would cover the check mark.</summary>
public abstract class SalesGridCellViewBase : GridCellView
{
    public SalesCharacterSelectModel Model { get; set; } = null!;
}
