/*
 * Stores the chosen order and direction as plain enum values and flags, for the hero and sidekick
 * lists in one class and for the support list in the other. Saving reads the type off a sort
 * object through IHeroSort or ISidekickSort; loading has a factory build a new sort object, so a
 * hero option or sales job must be supplied at each load. Where no type has been chosen, LoadSort
 * puts in the caller's default, while the sidekick loads that take a hero or a job pass None on to
 * the factory.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>Keeps the order and direction of the hero lists and of the sidekick lists.</summary>
public sealed class TemporarySortSaveData
{
    /// <summary>None until the player has chosen.</summary>
    public HeroSortType HeroSortType { get; private set; }

    /// <summary>None until the player has chosen.</summary>
    public SidekickSortType SidekickSortType { get; private set; }

    public bool HeroSortAsc { get; private set; } = true;

    public bool SidekickSortAsc { get; private set; } = true;

    /// <summary>
    /// The default is returned but not stored, so two screens with different defaults each get
    /// their own until the player chooses.
    /// </summary>
    public HeroSortType GetHeroSortType(HeroSortType otherwise) => HeroSortType == HeroSortType.None ? otherwise : HeroSortType;

    public ISelectorSort? LoadSort(IconType type, HeroSortType heroDefault, SidekickSortType sidekickDefault, HeroSelectorOption? option) =>
        type switch
        {
            IconType.Hero => HeroSortFactory.CreateSort(GetHeroSortType(heroDefault), option),
            IconType.Sidekick =>
                SidekickSortFactory.CreateSort(SidekickSortType == SidekickSortType.None ? sidekickDefault : SidekickSortType),
            _ => null,
        };

    /// <summary>Null until the player has chosen.</summary>
    public ISelectorSort? LoadSidekickSortWithHero(int? heroId, int? salesId = null) =>
        SidekickSortFactory.CreateSort(SidekickSortType, heroId, salesId);

    /// <summary>Null until the player has chosen.</summary>
    public ISelectorSort? LoadSidekickSalesSort(int salesId) => LoadSidekickSortWithHero(null, salesId);

    /// <summary>
    /// A sort that lacks one of the two interfaces leaves that type as it was, so saving a hero
    /// order doesn't disturb the sidekick order. Null changes neither.
    /// </summary>
    public void SaveSort(ISelectorSort? sort)
    {
        HeroSortType = (sort as IHeroSort)?.HeroSortType ?? HeroSortType;
        SidekickSortType = (sort as ISidekickSort)?.SidekickSortType ?? SidekickSortType;
    }

    public bool LoadAscend(IconType type) => type switch
    {
        IconType.Hero => HeroSortAsc,
        IconType.Sidekick => SidekickSortAsc,
        _ => true,
    };

    /// <summary>
    /// Other types change neither flag, in keeping with LoadAscend, which answers true for them.
    /// </summary>
    public void SetAscend(IconType type, bool isAscend)
    {
        HeroSortAsc = type == IconType.Hero ? isAscend : HeroSortAsc;
        SidekickSortAsc = type == IconType.Sidekick ? isAscend : SidekickSortAsc;
    }
}

/// <summary>Keeps the order and direction of the support list.</summary>
public sealed class TemporarySupportSortSaveData
{
    /// <summary>
    /// Starts at Date and not at None, so LoadSort needs no default from its caller.
    /// </summary>
    public HeroSortType HeroSortType { get; private set; } = HeroSortType.Date;

    public bool SortAsc { get; set; } = true;

    public ISupportSelectorSort? LoadSort() => SupportHeroSortFactory.CreateSort(HeroSortType);

    public void SaveSort(ISupportSelectorSort? sort) => HeroSortType = (sort as IHeroSort)?.HeroSortType ?? HeroSortType;
}
