/*
 * Turns a list of hero card ids into the same heroes' ids in a chosen order. HeroSort.Sort has
 * HeroSortFactory.GetLevelLimitCards resolve the ids to cards under the current Option, then gives
 * those cards to Order. Most orders only supply a numeric key, which HeroKeySort passes to
 * CardOrder; the office order compares text and so fills in Order itself. Option is the only state
 * that can change, and it has to be set before Sort for a limit to apply.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;

namespace Quillfen.Game.TeamEdit;

/// <summary>An order of heroes, the player's own or lent ones.</summary>
public interface IHeroSort
{
    HeroSortType HeroSortType { get; }
}

/// <summary>An order of the player's heroes. Under a level limit it compares the cards as they would be at that level.</summary>
public abstract class HeroSort(HeroSortType type, IconInfoType info) : ISelectorSort, IHeroSort
{
    public HeroSortType HeroSortType => type;

    public IconInfoType IconInfoType => info;

    /// <summary>
    /// Read at the time of each Sort call, so a change affects the next sort only. Null is passed
    /// on to the factory as it is.
    /// </summary>
    public HeroSelectorOption? Option { get; set; }

    public List<int> Sort(List<int> cardIds) => Order(HeroSortFactory.GetLevelLimitCards(cardIds, Option));

    protected abstract List<int> Order(List<UserHeroCard> cards);
}

/// <summary>Orders heroes by a number, smaller first.</summary>
public abstract class HeroKeySort(HeroSortType type, IconInfoType info, Func<UserHeroCard, long> key) : HeroSort(type, info)
{
    /// <summary>
    /// Every key is widened to long, so levels, parameters and enum values share this one path.
    /// </summary>
    protected override List<int> Order(List<UserHeroCard> cards) => CardOrder.By(cards, key);
}

public sealed class HeroIdSort() : HeroKeySort(HeroSortType.Id, IconInfoType.Lv, card => card.CardId);

/// <summary>
/// The order follows the numeric values of the enum, so renumbering Element would reorder the list.
/// </summary>
public sealed class HeroElementSort() : HeroKeySort(HeroSortType.Element, IconInfoType.Lv, card => (int)card.Element);

public sealed class HeroRaritySort() : HeroKeySort(HeroSortType.Rank, IconInfoType.Rank, card => card.Rarity);

public sealed class HeroLvSort() : HeroKeySort(HeroSortType.Lv, IconInfoType.Lv, card => card.Level);

public sealed class HeroRoleSort() : HeroKeySort(HeroSortType.Role, IconInfoType.Role, card => (int)card.Role);

public sealed class HeroHpSort() : HeroKeySort(HeroSortType.HP, IconInfoType.Hp, card => card.GetHp());

public sealed class HeroAtkSort() : HeroKeySort(HeroSortType.Atk, IconInfoType.Atk, card => card.GetAtk());

public sealed class HeroSpdSort() : HeroKeySort(HeroSortType.Spd, IconInfoType.Spd, card => card.GetAgility());

public sealed class HeroViewSort() : HeroKeySort(HeroSortType.View, IconInfoType.View, card => card.GetView());

/// <summary>
/// The base class puts smaller keys first, so the date goes through LatestFirst rather than being
/// used as it stands.
/// </summary>
public sealed class HeroGetAtSort() : HeroKeySort(HeroSortType.GetAt, IconInfoType.GetAt, card => CardOrder.LatestFirst(card.GetAt));

public sealed class HeroPWLevelSort()
    : HeroKeySort(HeroSortType.ParallelWeaponLv, IconInfoType.ParallelWeapon, card => card.ParallelWeapon.Level);

public sealed class HeroSealLevelSort() : HeroKeySort(HeroSortType.Seal, IconInfoType.Seal, card => card.SealLevel);

/// <summary>
/// An office is text and has no numeric key, so this order derives from HeroSort directly.
/// </summary>
public sealed class HeroOfficeSort() : HeroSort(HeroSortType.Office, IconInfoType.Office)
{
    protected override List<int> Order(List<UserHeroCard> cards) => CardOrder.ByText(cards, card => card.AffiliationOffice);
}
