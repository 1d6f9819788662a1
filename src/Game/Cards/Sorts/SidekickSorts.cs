/*
 * Turns a list of sidekick card ids into ids in a chosen order. SidekickSort.Sort resolves the ids
 * to cards and calls Order, which the subclasses fill in at three levels: a plain numeric key, a
 * parameter that depends on the relation with a hero, or a comparison of their own for offices and
 * sales bonuses. The hero or sales job is fixed when the order is created, so another hero or job
 * needs a new instance.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.TeamEdit;

public interface ISidekickSort
{
    SidekickSortType SidekickSortType { get; }
}

/// <summary>An order of the player's sidekicks.</summary>
public abstract class SidekickSort(SidekickSortType type, IconInfoType info) : ISelectorSort, ISidekickSort
{
    public SidekickSortType SidekickSortType => type;

    public IconInfoType IconInfoType => info;

    /// <summary>
    /// Ids without a card give null, which OfType drops, so the result can be shorter than the
    /// input.
    /// </summary>
    public List<int> Sort(List<int> cardIds) => Order([.. cardIds.Select(UserSidekickCard.FindInAnyRank).OfType<UserSidekickCard>()]);

    protected abstract List<int> Order(List<UserSidekickCard> cards);
}

/// <summary>Orders sidekicks by a number, smaller first.</summary>
public abstract class SidekickKeySort(SidekickSortType type, IconInfoType info, Func<UserSidekickCard, long> key)
    : SidekickSort(type, info)
{
    protected override List<int> Order(List<UserSidekickCard> cards) => CardOrder.By(cards, key);
}

public sealed class SidekickIdSort() : SidekickKeySort(SidekickSortType.Id, IconInfoType.Rank, card => card.CardId);

public sealed class SidekickRaritySort() : SidekickKeySort(SidekickSortType.Rank, IconInfoType.Rank, card => card.Rarity);

/// <summary>
/// The key is the sidekick's favorability with this hero, so the highest relation comes last.
/// </summary>
public sealed class SidekickRelationSort(UserHeroCard hero)
    : SidekickKeySort(SidekickSortType.Relation, IconInfoType.Rank, card => UserFavorability.GetFavorability(hero, card));

/// <summary>
/// Smaller keys come first, so LatestFirst converts the date into a key that suits that direction.
/// </summary>
public sealed class SidekickGetAtSort()
    : SidekickKeySort(SidekickSortType.GetAt, IconInfoType.GetAt, card => CardOrder.LatestFirst(card.GetAt));

public sealed class SidekickRelationLimitSort()
    : SidekickKeySort(SidekickSortType.RelationLimit, IconInfoType.RelationLimit, card => SidekickCardExpMaster.RankMaxLv(card));

public sealed class SidekickOfficeSort() : SidekickSort(SidekickSortType.Office, IconInfoType.Office)
{
    protected override List<int> Order(List<UserSidekickCard> cards) => CardOrder.ByText(cards, card => card.GetAffiliationOfficeKey());
}

/// <summary>Orders sidekicks by a parameter at their relation level with a hero, or at level 1 without one.</summary>
public abstract class SidekickParameterSort(SidekickSortType type, IconInfoType info, UserHeroCard? hero, Func<CardParameter, int> key)
    : SidekickSort(type, info)
{
    /// <summary>
    /// The favorability serves as the level at which the parameter is read: at 12 with the hero,
    /// the sidekick is compared by its values at level 12. A card without parameters for that level
    /// counts as 0 instead of being left out.
    /// </summary>
    protected override List<int> Order(List<UserSidekickCard> cards) => CardOrder.By(cards, card =>
        card.GetParameterByLevel(hero is null ? 1 : UserFavorability.GetFavorability(hero, card)) is { } parameter ? key(parameter) : 0);
}

public sealed class SidekickHpSort(UserHeroCard? hero)
    : SidekickParameterSort(SidekickSortType.Hp, IconInfoType.Hp, hero, parameter => parameter.HP);

public sealed class SidekickAtkSort(UserHeroCard? hero)
    : SidekickParameterSort(SidekickSortType.Atk, IconInfoType.Atk, hero, parameter => parameter.Attack);

public sealed class SidekickSpdSort(UserHeroCard? hero)
    : SidekickParameterSort(SidekickSortType.Spd, IconInfoType.Spd, hero, parameter => parameter.Agility);

/// <summary>
/// Compares AddView, what the sidekick adds to the view, under the same level rule as the other
/// parameters.
/// </summary>
public sealed class SidekickViewSort(UserHeroCard? hero)
    : SidekickParameterSort(SidekickSortType.View, IconInfoType.View, hero, parameter => parameter.AddView);

/// <summary>Orders sidekicks by what they add to a sales job; at the same bonus, those that bring an item come last.</summary>
public sealed class SidekickSalesBonusSort(int salesId) : SidekickSort(SidekickSortType.SalesBonus, IconInfoType.SalesBonus)
{
    /// <summary>
    /// Relative to the larger total: around 0.5, totals less than 0.0000005 apart count as the
    /// same. For two zeros this share is 0 and the strict comparison would fail, which is why
    /// IsSame also has a tiny fixed minimum.
    /// </summary>
    private const float Tolerance = 0.000001f;

    /// <summary>
    /// Each card's worth is read once before sorting, so the comparisons don't compute the bonuses
    /// again.
    /// </summary>
    protected override List<int> Order(List<UserSidekickCard> cards) =>
        [.. cards.Select(Read).Order(Comparer<Worth>.Create(Compare)).Select(worth => worth.CardId)];

    /// <summary>
    /// A card without a master or a sales bonus stays in the list with a total of 0 and no item.
    /// </summary>
    private Worth Read(UserSidekickCard card) => card.Master?.SalesBonus is { } bonus
        ? new Worth(card.CardId, bonus.GetTotalBonus(salesId), bonus.HaveItemBonus(salesId))
        : new Worth(card.CardId, 0, false);

    /// <summary>
    /// False sorts before true, so the item decides between equal totals and the card id comes
    /// last. With equal totals, card 9 without an item precedes card 5 with one.
    /// </summary>
    private static int Compare(Worth a, Worth b) =>
        IsSame(a.Total, b.Total) ? (a.HasItem, a.CardId).CompareTo((b.HasItem, b.CardId)) : a.Total.CompareTo(b.Total);

    // Totals are sums of fractions, so the same bonus may differ in the last bit.
    private static bool IsSame(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(Tolerance * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);

    private readonly record struct Worth(int CardId, float Total, bool HasItem);
}
