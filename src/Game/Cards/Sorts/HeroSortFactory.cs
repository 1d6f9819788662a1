/*
 * Turns a sort type, as an enum value or a number, into a new sort object bound to the caller's
 * option. CreateSort has Create pick the class and then sets Option itself, so the switch needn't
 * know about options.
 */
using Quillfen.Game.Cards;

namespace Quillfen.Game.TeamEdit;

public static class HeroSortFactory
{
    /// <summary>Null for a type that the player's own heroes can't be sorted by.</summary>
    public static ISelectorSort? CreateSort(HeroSortType type, HeroSelectorOption? option)
    {
        var sort = Create(type);
        // Without a matching sort nothing is assigned, and the null goes on to the caller.
        sort?.Option = option;
        return sort;
    }

    /// <summary>
    /// The cast accepts a number outside the enum; such a value matches no arm in Create and gives
    /// null.
    /// </summary>
    public static ISelectorSort? CreateSort(int type, HeroSelectorOption? option) => CreateSort((HeroSortType)type, option);

    /// <summary>The cards of the ids; under a level limit, copies at that level.</summary>
    public static List<UserHeroCard> GetLevelLimitCards(List<int> cardIds, HeroSelectorOption? option) =>
        [.. cardIds.Select(UserHeroCard.FindInAnyRank).OfType<UserHeroCard>().Select(card => option?.Limit(card) ?? card)];

    /// <summary>
    /// A type needs an arm here to be usable. None and Date have none and give null, which is why
    /// callers replace None with a default first.
    /// </summary>
    private static HeroSort? Create(HeroSortType type) => type switch
    {
        HeroSortType.Id => new HeroIdSort(),
        HeroSortType.Element => new HeroElementSort(),
        HeroSortType.Rank => new HeroRaritySort(),
        HeroSortType.Lv => new HeroLvSort(),
        HeroSortType.Role => new HeroRoleSort(),
        HeroSortType.HP => new HeroHpSort(),
        HeroSortType.Atk => new HeroAtkSort(),
        HeroSortType.Spd => new HeroSpdSort(),
        HeroSortType.View => new HeroViewSort(),
        HeroSortType.Office => new HeroOfficeSort(),
        HeroSortType.GetAt => new HeroGetAtSort(),
        HeroSortType.ParallelWeaponLv => new HeroPWLevelSort(),
        HeroSortType.Seal => new HeroSealLevelSort(),
        _ => null,
    };
}
