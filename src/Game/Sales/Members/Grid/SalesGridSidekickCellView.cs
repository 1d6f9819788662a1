/*
 * Draws choice marks, bonus icon and details for the job of the row's model, which the grid
 * controller sets before it draws the row.
 */
using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>A row of sidekicks with what they add to the job.</summary>
public sealed class SalesGridSidekickCellView : SalesGridCellViewBase
{
    protected override void DrawDetail(IconObject icon, int id, IconInfoType iconInfoType)
    {
        var button = (SalesSidekickSelectIconButton)icon;
        button.ChoiceMarks.Follow(Model.Sidekicks, id);
        button.DrawBonus(Model.SidekickSalesBonusModel.GetIconAddress(id, Model.SalesId));
        button.HideDetail();
        // If the card is not found, its details simply stay hidden.
        if (UserSidekickCard.FindInAnyRank(id) is { } sidekick)
        {
            button.DrawSalesDetail(iconInfoType, sidekick, Model.SalesId);
        }
    }
}
