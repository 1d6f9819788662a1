/*
 * Orders the players who lend heroes, judged by what they lend for one element.
 * SupportHeroSortFactory maps a sort type to an order, and the caller then passes the players and
 * the element to its Sort. Nearly all orders supply a key to SupportCardSort, which reads the lent
 * card; SupportDateSort looks at the player's last login instead. Both ways leave out players who
 * lend nothing for the element and build a new list, leaving the given one unchanged.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Support;

namespace Quillfen.Game.TeamEdit;

/// <summary>An order of the players who lend heroes. Players that it finds equal stay in the server's order.</summary>
public abstract class SupportSort(HeroSortType type, IconInfoType info) : ISupportSelectorSort, IHeroSort
{
    public HeroSortType HeroSortType => type;

    public IconInfoType IconInfoType => info;

    // Under the seal order the line below the icon shows the level already.
    public bool ShowsSealLevel => type != HeroSortType.Seal;

    /// <summary>
    /// The element decides which lent card counts, so the same players can come out in another
    /// order, or fewer of them, for another element.
    /// </summary>
    public abstract List<SupportUserData> Sort(List<SupportUserData> supports, Element element);
}

/// <summary>Orders players by a key of the hero that they lend for an element, then by its card id.</summary>
public abstract class SupportCardSort<TKey>(HeroSortType type, IconInfoType info, Func<SupportHeroCard, TKey> key) : SupportSort(type, info)
{
    /// <summary>
    /// Cards that are null are removed before the ordering, so a key function can rely on having
    /// one. LINQ's ordering is stable, which keeps players with the same key and card id in the
    /// order they came in.
    /// </summary>
    public override List<SupportUserData> Sort(List<SupportUserData> supports, Element element) =>
    [
        .. from support in supports
           let card = support.GetHeroCard(element)
           where card is not null
           orderby key(card), card.CardId
           select support,
    ];
}

public sealed class SupportHeroIdSort() : SupportCardSort<int>(HeroSortType.Id, IconInfoType.Lv, card => card.CardId);

/// <summary>
/// Enum keys compare by their numeric values, here and in the role order.
/// </summary>
public sealed class SupportHeroElementSort() : SupportCardSort<Element>(HeroSortType.Element, IconInfoType.Lv, card => card.Element);

public sealed class SupportHeroRaritySort() : SupportCardSort<int>(HeroSortType.Rank, IconInfoType.Rank, card => card.Rarity);

public sealed class SupportHeroLvSort() : SupportCardSort<int>(HeroSortType.Lv, IconInfoType.Lv, card => card.Level);

public sealed class SupportHeroRoleSort() : SupportCardSort<CharacterRole>(HeroSortType.Role, IconInfoType.Role, card => card.Role);

/// <summary>
/// The value is calculated from the lent card together with the sidekick and equipment skills that
/// come with it, so two players lending the same hero can rank apart. The attack, speed and view
/// orders work the same way.
/// </summary>
public sealed class SupportHpSort() : SupportCardSort<int>(
    HeroSortType.HP, IconInfoType.Hp, card => ParameterCalculator.GetHP(card, card.SideKick, card.EquipmentSkills, null));

public sealed class SupportAtkSort() : SupportCardSort<int>(
    HeroSortType.Atk, IconInfoType.Atk, card => ParameterCalculator.GetAtk(card, card.SideKick, card.EquipmentSkills, null));

public sealed class SupportSpdSort() : SupportCardSort<int>(
    HeroSortType.Spd, IconInfoType.Spd, card => ParameterCalculator.GetAgi(card, card.SideKick, card.EquipmentSkills, null));

public sealed class SupportViewSort() : SupportCardSort<int>(
    HeroSortType.View, IconInfoType.View, card => ParameterCalculator.GetView(card, card.SideKick, card.EquipmentSkills, null, -1));

/// <summary>
/// Text keys use the default string comparison, which follows the current culture. The icons show
/// the level here, not the office.
/// </summary>
public sealed class SupportOfficeSort() : SupportCardSort<string>(HeroSortType.Office, IconInfoType.Lv, card => card.AffiliationOffice);

public sealed class SupportParallelWeaponSort()
    : SupportCardSort<int>(HeroSortType.ParallelWeaponLv, IconInfoType.ParallelWeapon, card => card.ParallelWeapon.Level);

public sealed class SupportSealSort() : SupportCardSort<int>(HeroSortType.Seal, IconInfoType.Seal, card => card.SealLevel);

/// <summary>The latest login first; players without a readable date come last.</summary>
public sealed class SupportDateSort() : SupportSort(HeroSortType.Date, IconInfoType.Lv)
{
    /// <summary>
    /// Only the presence of a card under the element's position id is checked, as the card itself
    /// plays no part in the order. A null HeroCards makes the comparison with true fail, so that
    /// player is left out.
    /// </summary>
    public override List<SupportUserData> Sort(List<SupportUserData> supports, Element element) =>
    [
        .. supports.Where(support => support.HeroCards?.ContainsKey(element.ConvertElementToPositionId()) == true)
            .OrderByDescending(support => WallClock.ParseDateString(support.LastLogin)),
    ];
}

/// <summary>
/// Has no state and creates a new order on each call. None and GetAt have no arm here, so both give
/// null and callers must be ready for that.
/// </summary>
public static class SupportHeroSortFactory
{
    /// <summary>Null for a type that lent heroes can't be sorted by.</summary>
    public static ISupportSelectorSort? CreateSort(HeroSortType type) => type switch
    {
        HeroSortType.Id => new SupportHeroIdSort(),
        HeroSortType.Element => new SupportHeroElementSort(),
        HeroSortType.Rank => new SupportHeroRaritySort(),
        HeroSortType.Lv => new SupportHeroLvSort(),
        HeroSortType.Role => new SupportHeroRoleSort(),
        HeroSortType.Date => new SupportDateSort(),
        HeroSortType.HP => new SupportHpSort(),
        HeroSortType.Atk => new SupportAtkSort(),
        HeroSortType.Spd => new SupportSpdSort(),
        HeroSortType.View => new SupportViewSort(),
        HeroSortType.Office => new SupportOfficeSort(),
        HeroSortType.ParallelWeaponLv => new SupportParallelWeaponSort(),
        HeroSortType.Seal => new SupportSealSort(),
        _ => null,
    };

    /// <summary>
    /// Numbers outside the enum pass the cast and give null as well.
    /// </summary>
    public static ISupportSelectorSort? CreateSort(int type) => CreateSort((HeroSortType)type);
}
