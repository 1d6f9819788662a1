/*
 * Draws sidekicks into a row's fixed set of icons, pairing the id at each index with the icon at
 * that index. SetData resets each icon, draws its sidekick through Draw and then runs the filters
 * over it; a subclass can replace the icon's drawing through DrawIcon.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.Character.Detail;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Powerup;

/// <summary>A row of sidekicks, each with its relation to one hero.</summary>
public class SidekickLoveIndexGridCellView : CellView
{
    [Fill] public List<SidekickLoveIndexIcon> SidekickObjects { get; set; } = [];

    public void SetData(
        List<int> ids, int heroId, Dictionary<FilterKind, ISelectorFilter> filters, IconInfoType infoType, SidekickSelectorOption? option)
    {
        var hero = UserHeroCard.FindInAnyRank(heroId);
        foreach (var (index, icon) in SidekickObjects.Index())
        {
            icon.Object.ActiveSelf = index < ids.Count;
            // The row may have shown other sidekicks before, and Draw turns a bonus on but never
            // off.
            icon.HideBonus();
            // Past the end of ids the lookup gets 0: with three ids, the icon at index 3 is hidden
            // above and, when no sidekick is found, drawn as a removal.
            if (UserSidekickCard.FindInAnyRank(ids.ElementAtOrDefault(index)) is not { } sidekick)
            {
                icon.DrawRemoval();
                continue;
            }

            Draw(icon, hero, sidekick, infoType, option);
            foreach (var filter in filters.Values)
            {
                filter.BlackOut(sidekick.CardId, icon.IconObject);
            }
        }
    }

    protected virtual void DrawIcon(SidekickLoveIndexIcon icon, UserSidekickCard sidekick, int relation) => icon.Draw(sidekick, relation);

    private void Draw(
        SidekickLoveIndexIcon icon, UserHeroCard? hero, UserSidekickCard sidekick, IconInfoType infoType, SidekickSelectorOption? option)
    {
        DrawIcon(icon, sidekick, UserFavorability.GetFavorability(hero, sidekick));
        icon.IconObject.DrawRelationDetail(infoType, hero, sidekick);
        if (option?.BattleConditionSkillBonus?.Exists(group => group.IsBonusTarget(sidekick.StockId, CardType.Sidekick)) == true)
        {
            icon.DrawSimpleBonus();
        }
    }
}
