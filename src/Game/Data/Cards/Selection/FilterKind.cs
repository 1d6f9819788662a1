/*
 * Identifies the filters of card lists; each ISelectorFilter reports its kind through its
 * FilterKind property. The numbers are written out, so moving a line changes no value, and a new
 * kind needs an unused number.
 */
namespace Quillfen.Game.Cards;

/// <summary>The key of a filter in a card list, which has at most one of each kind.</summary>
public enum FilterKind
{
    /// <summary>
    /// Being 0, this is what an unset FilterKind reads as, not NotFiltering, which is 24.
    /// </summary>
    DefaultHeroFilter = 0,
    DefaultLoveIndexHeroFilter = 1,
    DefaultRankUpHeroFilter = 2,
    DefaultSalesHeroFilter = 3,
    DefaultPowerUpHeroFilter = 4,
    DefaultViewUpHeroFilter = 5,
    HeroCardFixConstraintFilter = 6,
    HeroStockFixConstraintFilter = 7,
    HeroElementConstraintFilter = 8,
    SystemCardFixFilter = 9,
    HeroCardElementFilter = 10,
    HeroCardRankFilter = 11,
    HeroEventItemFilter = 12,
    HeroSkillFilter = 13,
    HeroBaseRarityFilter = 14,
    DefaultSidekickFilter = 15,
    DefaultLoveIndexSidekickFilter = 16,
    DefaultRankUpSidekickFilter = 17,
    SidekickCardFixConstraintFilter = 18,
    SidekickRankFilter = 19,
    SidekickEventItemFilter = 20,
    SidekickSkillFilter = 21,
    SidekickEquipSkillFilter = 22,
    SidekickSalesFilter = 23,
    NotFiltering = 24,
    NPCCardFilter = 25,
}
