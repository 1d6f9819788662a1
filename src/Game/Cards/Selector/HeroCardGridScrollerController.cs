using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>A grid whose hero rows follow a picker's level limit and bonus groups.</summary>
public class HeroCardGridScrollerController : GridScrollerController
{
    public HeroSelectorOption? Option { get; set; }

    protected override void DrawRow(GridCellView row, List<int> ids)
    {
        (row as HeroSelectGridCellView)?.Option = Option;
        base.DrawRow(row, ids);
    }
}
