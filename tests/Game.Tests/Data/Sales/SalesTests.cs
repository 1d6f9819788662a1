/*
 * Checks sales jobs from sending heroes out to reading the report. Slots and their members come
 * from UserSales, and the clock decides when a job is over. SalesMaster describes the job's
 * rewards, bonuses and report texts, which are matched against the heroes sent. Slots bought by
 * the player open further places for jobs.
 */
using Quillfen.Game.Sales;
using Xunit;

namespace Quillfen.Tests.Data;

public class SalesTests : PlayTest
{
    [Fact]
    public void AJobIsOverWhenNoTimeIsLeft()
    {
        UserSales.Load("""
            {
              1: {slotId: 1, salesId: 0},
              2: {slotId: 2, salesId: 3, endAt: '2026-04-01T12:00:00+09:00', members: [
                {heroCardId: 11}, {sidekickCardId: 560}, {heroCardId: 40}
              ]},
              3: {slotId: 3, salesId: 3, endAt: '2026-04-02T12:00:00+09:00', members: [{heroCardId: 20}]}
            }
            """);
        // One second before slot 2 ends, IsEmptySales is already true while GetEmptyAllocationId
        // finds nothing, so the two ask different things: the second looks for a slot whose job
        // has run out.
        SetTime("2026-04-01T02:59:59Z");
        Assert.Null(UserSales.GetEmptyAllocationId());
        Assert.Equal((true, false), (SalesChecker.IsEmptySales(), SalesChecker.IsAchievedSales()));

        // Noon in Japan, the very second of endAt, already counts as over.
        SetTime("2026-04-01T03:00:00Z");
        Assert.True(SalesChecker.IsAchievedSales());
        Assert.Equal(2, UserSales.GetEmptyAllocationId());
        Assert.Equal([11], UserSales.FindByAllocationId(2)!.NowHeroes.Select(card => card.CardId));
        // A job that is over still holds its members: hero 11 and sidekick 560 stay out of these
        // lists, as does hero 20, whose job is running.
        Assert.Equal([30], UserSales.GetSalesableHeroCards().Select(card => card.CardId));
        Assert.Equal([510, 520, 570], UserSales.GetSalesableSidekickCards().Select(card => card.CardId));
    }

    [Fact]
    public void AReportNamesEachHeroOnce()
    {
        // The text has to fit the number of heroes. Two heroes rule out THREE, and a single hero
        // fits neither, which gives an empty report.
        UseTexts("""{"TWO": "{0} met {1}. {0} smiled.", "THREE": "{0}{1}{2}"}""");
        CardMaster.Load("{11: {heroCardId: 11, cardName: 'A'}, 20: {heroCardId: 20, cardName: 'B'}}");
        SalesMaster.Load("{3: {salesId: 3, reports: [{textKey: 'TWO'}, {textKey: 'THREE'}]}}");

        var report = SalesMaster.Find(3)!.GetReport([Hero(11), Hero(20)]);

        // The order of the names may vary, so both are accepted, but one hero must fill {0} in
        // both places. The colour tags around names are stripped first.
        Assert.Contains(report.Replace("<color=orange>", "").Replace("</color>", ""),
            new[] { "A met B. A smiled.", "B met A. B smiled." });
        Assert.Equal("", SalesMaster.Find(3)!.GetReport([Hero(11)]));
    }

    [Fact]
    public void AReportMadeForTheseHeroesComesBeforeAGeneralOne()
    {
        SalesMaster.Load("""
            {3: {
              salesId: 3, requiredTime: 60,
              rewards: [{rewardType: 3, objectValue: 1}, {rewardType: 6, objectValue: 3, bonus: 150}],
              bonuses: [
                {class: 'ElementCountBonus', element: 1}, {class: 'RankCountBonus', rank: 0, operation: '=='},
                {class: 'Unheard'}
              ],
              reports: [
                {textKey: 'A'}, {textKey: 'B', condition: {class: 'SelectStock', stockIds: [1, 2]}},
                {textKey: 'C', condition: {class: 'SelectCard', cardIds: [30]}}
              ]
            }}
            """);
        var job = SalesMaster.Find(3)!;
        List<UserHeroCard> heroes = [Hero(11), Hero(20)];

        // A has no condition and is filtered out here; C asks for card 30, which was not sent.
        Assert.Equal("B", job.Reports.Single(report => report.HasCondition && report.IsActive(heroes)).Key);
        // The bonus is a percentage: 3 * 150 / 100 is 4.5, given as 4.
        Assert.Equal((4, 2, 1), (job.GetExp(), job.BonusCount(Hero(11)), job.BonusCount(Hero(20))));
        // The bonus of an unknown class is dropped, which leaves two of three.
        Assert.Equal(2, job.GetBonusSummary()!.Bonuses.Count);
    }

    [Fact]
    public void EverySlotBoughtOpensOneMore()
    {
        SalesSlotBuyConditionMaster.Load("""
            {
              3: {salesSlotBuyId: 3, condition: {class: 'ItemConsume', itemId: 1, value: 1}},
              4: {salesSlotBuyId: 4}, 5: {salesSlotBuyId: 5}
            }
            """);
        UserSalesSlotCondition.Load("[]");
        Assert.Equal([1, 2], UserSalesSlotCondition.Instance.GetReleaseAllocationIds());

        UserSalesSlotCondition.Load("[5, 3]");
        // Two slots are open from the start and each purchase adds the next number, whatever its
        // id: buying 5 and 3 opens slots 3 and 4.
        Assert.Equal([1, 2, 3, 4], UserSalesSlotCondition.Instance.GetReleaseAllocationIds());
        Assert.Equal(4, Assert.Single(UserSalesSlotCondition.Instance.GetUnlockedConditions()).SalesSlotBuyId);
        Assert.False(SalesSlotBuyConditionMaster.Find(3)!.Condition!.IsClear());
    }
}
