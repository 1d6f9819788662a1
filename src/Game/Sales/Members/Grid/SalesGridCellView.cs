using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>A row of heroes, marked when they count for a bonus of the job.</summary>
public sealed class SalesGridCellView : SalesGridCellViewBase
{
    protected override void DrawDetail(IconObject icon, int id, IconInfoType iconInfoType)
    {
        base.DrawDetail(icon, id, iconInfoType);
        var button = (SalesCharacterSelectIconButton)icon;
        button.ChoiceMarks.Follow(Model.Heroes, id);
        button.HideBonus();
        if (UserHeroCard.Find(id) is { } hero && Model.Master.GetBonusSummary()?.IsDisplayCharacter(hero) == true)
        {
            button.DrawSimpleBonus();
        }
    }
}
