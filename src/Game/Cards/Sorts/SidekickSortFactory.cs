/*
 * Picks the sidekick order for a sort type. The hero is looked up once and handed to the orders
 * that depend on one, while the int overload and CreateRelationSort only prepare arguments for the
 * enum overload.
 */
namespace Quillfen.Game.TeamEdit;

public static class SidekickSortFactory
{
    /// <summary>An order that lacks its hero or sales job falls back to the id order. Null for an unknown type.</summary>
    public static ISelectorSort? CreateSort(SidekickSortType type, int? heroId = null, int? salesId = null)
    {
        // The result may be null. The relation order then gives way to the id order, while the
        // parameter orders accept null and compare at level 1.
        var hero = UserHeroCard.FindInAnyRank(heroId ?? 0);
        // Arms are tried from the top, so the two guarded ones must stand before the id arm that
        // names the same types. For example, SalesBonus with a null salesId fails its guard and
        // ends as SidekickIdSort.
        return type switch
        {
            SidekickSortType.Relation when hero is not null => new SidekickRelationSort(hero),
            SidekickSortType.SalesBonus when salesId is { } job => new SidekickSalesBonusSort(job),
            SidekickSortType.Id or SidekickSortType.Relation or SidekickSortType.SalesBonus => new SidekickIdSort(),
            SidekickSortType.Rank => new SidekickRaritySort(),
            SidekickSortType.Hp => new SidekickHpSort(hero),
            SidekickSortType.Atk => new SidekickAtkSort(hero),
            SidekickSortType.Spd => new SidekickSpdSort(hero),
            SidekickSortType.View => new SidekickViewSort(hero),
            SidekickSortType.Office => new SidekickOfficeSort(),
            SidekickSortType.GetAt => new SidekickGetAtSort(),
            SidekickSortType.RelationLimit => new SidekickRelationLimitSort(),
            _ => null,
        };
    }

    /// <summary>
    /// The cast checks nothing; a number outside the enum, such as 99, reaches the last arm and
    /// gives null.
    /// </summary>
    public static ISelectorSort? CreateSort(int type, int? heroId = null, int? salesId = null) =>
        CreateSort((SidekickSortType)type, heroId, salesId);

    /// <summary>
    /// Never null, because Relation yields either the relation order or the id order.
    /// </summary>
    public static ISelectorSort CreateRelationSort(int heroId) => CreateSort(SidekickSortType.Relation, heroId)!;
}
