using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>A row of heroes, marked when they count for a bonus of the job.</summary>
public sealed class SalesGridCellView : SalesGridCellViewBase
{
    protected override void DrawDetail(IconObject icon, int id, IconInfoType iconInfoType)
    {
        var button = (SalesCharacterSelectIconButton)icon;
        var hero = UserHeroCard.FindInAnyRank(id)!;
        button.ChoiceMarks.Follow(Model.Heroes, id);
        button.HideDetail();
        button.DrawDetail(iconInfoType, hero);
        button.HideBonus();
        if (Model.Master.GetBonusSummary()?.IsDisplayCharacter(hero) == true)
        {
            button.DrawSimpleBonus();
        }
    }
}
