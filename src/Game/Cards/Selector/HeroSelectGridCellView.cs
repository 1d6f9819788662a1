using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>A row of heroes as they would enter a quest: at its level limit, and marked when it favours them.</summary>
public class HeroSelectGridCellView : GridCellView
{
    public HeroSelectorOption? Option { get; set; }

    protected override void DrawDetail(IconObject icon, int id, IconInfoType iconInfoType)
    {
        var hero = (HeroIconObject)icon;
        hero.SetChecker(id);
        hero.HideDetail();
        hero.HideBonus();
        if (UserHeroCard.FindInAnyRank(id) is not { } card)
        {
            return;
        }

        hero.DrawDetail(iconInfoType, Option?.Limit(card) ?? card);
        DrawMarks(hero, card);
    }

    protected virtual void DrawMarks(HeroIconObject icon, UserHeroCard card)
    {
        if (Option?.BattleConditionSkillBonus?.Exists(group => group.IsBonusTarget(card.StockId, CardType.Hero)) == true)
        {
            icon.DrawSimpleBonus();
        }
    }
}
