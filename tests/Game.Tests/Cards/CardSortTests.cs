/*
 * Checks the order that each kind of sort gives to heroes, sidekicks and lent support heroes.
 * xUnit makes a new instance for each test, so the constructor reloads the hero tables every time,
 * and tests about sidekicks add their own. The factories turn a sort type and its options into a
 * sort, whose result is compared as a list of ids.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.Support;
using Quillfen.Game.TeamEdit;
using Quillfen.Tests.UI;
using Xunit;

namespace Quillfen.Tests.Cards;

public class CardSortTests : WidgetTest
{
    /// <summary>
    /// Deliberately out of order, so that neither the input order nor its reverse passes for
    /// sorting by id.
    /// </summary>
    private static readonly List<int> Ids = [4, 2, 3, 1];

    public CardSortTests()
    {
        // The offices carry their numbers in different scripts: Ⅱ and ② both count as 2, then come
        // 9 and 十 as 10. This gives 2, 4, 3, 1, with the tie settled by id.
        CardMaster.Load("""
            {
              "1": { "heroCardId": 1, "stockId": 1, "rarity": 5, "element": 2, "role": 99, "affiliationOffice": "第十座" },
              "2": { "heroCardId": 2, "stockId": 2, "rarity": 3, "element": 1, "role": 7, "affiliationOffice": "第Ⅱ座" },
              "3": { "heroCardId": 3, "stockId": 3, "rarity": 3, "element": 0, "role": 1, "affiliationOffice": "第9座" },
              "4": { "heroCardId": 4, "stockId": 4, "rarity": 2, "element": 1, "role": 1, "affiliationOffice": "第②座" }
            }
            """);
        // Cards 1 and 3 were received at the same instant, written in two time zones, so their ids
        // decide. Card 4 has no date and comes first, ahead of the newest.
        UserHeroCard.Load("""
            {
              "1": { "heroCardId": 1, "level": 60, "getAt": "2024-01-01T00:00:00Z" },
              "2": { "heroCardId": 2, "level": 45, "getAt": "2024-06-01T00:00:00Z", "limitBreakCount": 2 },
              "3": { "heroCardId": 3, "level": 30, "getAt": "2024-01-01T09:00:00+09:00" },
              "4": { "heroCardId": 4, "level": 50 }
            }
            """);
    }

    /// <summary>
    /// Rank goes by rarity alone here: card 2 stays level with card 3 despite its limit breaks. A
    /// level limit of 40 caps levels 45, 50 and 60, which then tie and follow their ids, while
    /// level 30 stays in front. A fixed limit treats all cards as level 40, leaving plain id order.
    /// </summary>
    [Theory]
    [InlineData(HeroSortType.Id, 0, false, new[] { 1, 2, 3, 4 })]
    [InlineData(HeroSortType.Element, 0, false, new[] { 3, 2, 4, 1 })]
    [InlineData(HeroSortType.Rank, 0, false, new[] { 4, 2, 3, 1 })]
    [InlineData(HeroSortType.Role, 0, false, new[] { 3, 4, 2, 1 })]
    [InlineData(HeroSortType.Office, 0, false, new[] { 2, 4, 3, 1 })]
    [InlineData(HeroSortType.GetAt, 0, false, new[] { 4, 2, 1, 3 })]
    [InlineData(HeroSortType.Lv, 0, false, new[] { 3, 2, 4, 1 })]
    [InlineData(HeroSortType.Lv, 40, false, new[] { 3, 1, 2, 4 })]
    [InlineData(HeroSortType.Lv, 40, true, new[] { 1, 2, 3, 4 })]
    public void HeroesAreOrderedByTheirKeyAndThenById(HeroSortType type, int levelLimit, bool isFixed, int[] expected)
    {
        var option = new HeroSelectorOption { LevelLimit = levelLimit, IsLevelLimitFix = isFixed };
        Assert.Equal(expected, HeroSortFactory.CreateSort(type, option)!.Sort(Ids));
    }

    [Fact]
    public void EveryTypeMakesItsOwnOrderOrNone()
    {
        foreach (var type in Enum.GetValues<HeroSortType>())
        {
            var (own, lent) = ((IHeroSort?)HeroSortFactory.CreateSort(type, null), (IHeroSort?)SupportHeroSortFactory.CreateSort(type));
            // A player's own heroes have no order by Date and lent ones have none by GetAt. Both
            // factories answer null there, as they do for None.
            Assert.Equal(type is HeroSortType.None or HeroSortType.Date ? null : type, own?.HeroSortType);
            Assert.Equal(type is HeroSortType.None or HeroSortType.GetAt ? null : type, lent?.HeroSortType);
        }

        // Skip passes over the first enum value. A hero id and a sales id are both given, because
        // Relation and SalesBonus would otherwise fall back to the id order.
        Assert.All(Enum.GetValues<SidekickSortType>().Skip(1), type =>
            Assert.Equal(type, ((ISidekickSort)SidekickSortFactory.CreateSort(type, 1, 1)!).SidekickSortType));
    }

    /// <summary>
    /// Hero 77 is not in the table, and the 1 in the last row is a hero id, so the sales job is
    /// still missing.
    /// </summary>
    [Theory]
    [InlineData(SidekickSortType.Relation, null)]
    [InlineData(SidekickSortType.Relation, 77)]
    [InlineData(SidekickSortType.SalesBonus, 1)]
    public void AnOrderWithoutItsHeroOrJobIsTheIdOrder(SidekickSortType type, int? heroId) =>
        Assert.IsType<SidekickIdSort>(SidekickSortFactory.CreateSort(type, heroId));

    /// <summary>
    /// Sidekicks 1 and 2 differ by 0.00005, which counts as equal, so 1 goes behind 2 for its item
    /// bonus. A difference of 0.001 does count. The bonus of sidekick 4 applies only to job 7; in
    /// job 8 it has none and comes first.
    /// </summary>
    [Theory]
    [InlineData(7, new[] { 2, 1, 4, 3 })]
    [InlineData(8, new[] { 4, 2, 1, 3 })]
    public void SalesBonusesThatAreNearlyEqualPutTheItemBringerLast(int salesId, int[] expected)
    {
        SidekickSalesBonusMaster.Load("""
            {
              "1": { "sidekickSalesBonusId": 1, "bonusEffectJson": { "class": "BaseSidekickSalesBonus", "bonusValue": 100 } },
              "2": { "sidekickSalesBonusId": 2, "bonusEffectJson": { "class": "BaseSidekickSalesBonus", "bonusValue": 100.00005 } },
              "3": { "sidekickSalesBonusId": 3, "bonusEffectJson": { "class": "BaseSidekickSalesBonus", "bonusValue": 100.002 } },
              "4": { "sidekickSalesBonusId": 4, "bonusEffectJson": { "class": "SpecifiedSalesBonus", "bonusValue": 100.001, "targetSalesIds": [7] } },
              "5": { "sidekickSalesBonusId": 5, "bonusEffectJson": { "class": "AddDropBonus", "itemId": 1 } }
            }
            """);
        // Bonus ids by sidekick, with sidekick 1 at index 0.
        int[][] bonusIds = [[1, 5], [2], [3], [4]];
        SidekickMaster.Load(DataJson.Write(Ids.ToDictionary(id => id,
            id => new { sidekickCardId = id, salesBonus = new { bonusIds = bonusIds[id - 1] } })));
        UserSidekickCard.Load(DataJson.Write(Ids.ToDictionary(id => id, id => new { sidekickCardId = id })));
        Assert.Equal(expected, SidekickSortFactory.CreateSort(SidekickSortType.SalesBonus, salesId: salesId)!.Sort(Ids));
    }

    /// <summary>
    /// Player 2 has no entry under the wanted element and is missing from both orders. Player 3 has
    /// an empty one, which Lv leaves out and Date keeps. Lv finds three equal levels, so card 8
    /// comes before the two of card 9. Date puts the latest login first and the unreadable one
    /// last.
    /// </summary>
    [Theory]
    [InlineData(HeroSortType.Lv, new[] { 4, 1, 5 })]
    [InlineData(HeroSortType.Date, new[] { 5, 3, 4, 1 })]
    public void SupportsThatLendNothingForTheElementAreLeftOut(HeroSortType type, int[] expected)
    {
        var supports = DataJson.Read<List<SupportUserData>>("""
            [
              { "playerId": 1, "lastLoginAt": "?", "supportHeroCards": { "2": { "heroCardId": 9, "level": 20 } } },
              { "playerId": 2, "lastLoginAt": "2024-05-01T00:00:00Z", "supportHeroCards": { "1": { "heroCardId": 9 } } },
              { "playerId": 3, "lastLoginAt": "2024-02-01T00:00:00Z", "supportHeroCards": { "2": null } },
              { "playerId": 4, "lastLoginAt": "2024-01-01T00:00:00Z", "supportHeroCards": { "2": { "heroCardId": 8, "level": 20 } } },
              { "playerId": 5, "lastLoginAt": "2024-03-01T00:00:00Z", "supportHeroCards": { "2": { "heroCardId": 9, "level": 20 } } }
            ]
            """);
        Assert.Equal(expected, SupportHeroSortFactory.CreateSort(type)!.Sort(supports, Element.Fire).Select(support => support.PlayerId));
    }
}
