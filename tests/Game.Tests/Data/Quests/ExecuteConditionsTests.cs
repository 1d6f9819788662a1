/*
 * Checks ExecuteConditions, which reads a JSON list of conditions and answers several separate
 * questions about a quest: may it be played, is it shown, what does it cost and what should the
 * notice say. The class name in each entry picks the condition, and most kinds look into the
 * player's tables. The answers are independent, so a condition can hide a quest without making it
 * unplayable.
 */
using Quillfen.Game.Data.Playable.Condition;
using Quillfen.Game.Tutorial;
using Xunit;

namespace Quillfen.Tests.Data;

public class ExecuteConditionsTests : PlayTest
{
    /// <summary>
    /// One owned stock is enough: 51 passes beside 9, while a missing list fails. Hero 12 passes
    /// because the player owns 11, the other rank of the same character. Too little stamina does
    /// not fail this check, although it counts for display.
    /// </summary>
    [Theory]
    [InlineData("class: 'HavingStockCard', stockIds: [9, 51]", true)]
    [InlineData("class: 'HavingStockCard', stockIds: [0]", false)]
    [InlineData("class: 'HavingStockCard'", false)]
    [InlineData("class: 'HavingHeroCard', heroCardId: 12", true)]
    [InlineData("class: 'HavingHeroCard', heroCardId: 40", false)]
    [InlineData("class: 'IsLimitBreakCard', heroCardId: 11", false)]
    [InlineData("class: 'IsLimitBreakCard', heroCardId: 40", false)]
    [InlineData("class: 'TutorialClear', targetTutorial: 4", true)]
    [InlineData("class: 'TutorialClear', targetTutorial: 5", false)]
    [InlineData("class: 'ItemConsume', itemId: 38, value: 1", false)]
    [InlineData("class: 'SalesClear', salesId: 3", true)]
    [InlineData("class: 'Stamina', stamina: 999", true)]
    [InlineData("class: 'HavingSidekickCard', sidekickCardId: 999", true)]
    public void EachKindAsksThePlayersTables(string condition, bool isPlayable)
    {
        UserProfile.Instance!.TutorialFlags.SetFlags(TutorialType.Gacha, true);
        UserSalesLog.Load("{3: {salesId: 3, firstClearAt: '2026-01-01'}}");
        Assert.Equal(isPlayable, Read($"[{{{condition}}}]").CheckPlayable());
    }

    [Fact]
    public void CostsAddUp()
    {
        // Item 38 counts as the quest ticket, 1 + 2 = 3, and 168 as the event ticket.
        var conditions = Read("""
            [
              {class: 'ItemConsume', itemId: 38, value: 1}, {class: 'ItemConsume', itemId: 38, value: 2},
              {class: 'ItemConsume', itemId: 168, value: 5},
              {class: 'Stamina', stamina: 7}, {class: 'Stamina', stamina: 1}
            ]
            """);
        Assert.Equal((3, 5, 8),
            (conditions.NeedQuestTicket, conditions.NeedEventQuestTicket, conditions.NeedStamina));
        // One id per condition, with repeats kept.
        Assert.Equal([38, 38, 168], conditions.GetNeedItemIds());
    }

    /// <summary>
    /// A failed condition hides the quest unless it carries isBannerDisplay. One that hides is
    /// enough, so the last row stays hidden despite its second entry.
    /// </summary>
    [Theory]
    [InlineData("[]", true)]
    [InlineData("[{class: 'Stamina', stamina: 999}]", false)]
    [InlineData("[{class: 'Stamina', stamina: 999, isBannerDisplay: true}]", true)]
    [InlineData("[{class: 'QuestClear', questId: 1}, {class: 'QuestClear', questId: 1, isBannerDisplay: true}]", false)]
    public void AFailingConditionHidesTheQuestUnlessItSaysOtherwise(string json, bool isShown) =>
        Assert.Equal(isShown, Read(json).CanDisplay);

    [Fact]
    public void TheNoticeListsSomeKindsInAFixedOrder()
    {
        var conditions = Read("""
            [
              {class: 'HavingHeroCard', heroCardId: 11, isBannerDisplay: true},
              {class: 'ItemConsume', itemId: 1, value: 1, isBannerDisplay: true},
              {class: 'QuestClear', questId: 1, isBannerDisplay: true},
              {class: 'QuestClear', questId: 2}
            ]
            """);
        // QuestClear comes first although it stands later in the JSON. The item cost is not a kind
        // for the notice, and quest 2 lacks the display flag.
        Assert.Equal([typeof(QuestClear), typeof(HavingHeroCard)],
            conditions.NeedNoticeConditions.Select(condition => condition.GetType()));
        // Hero 11 is owned, but quest 1 has no log row, and both are needed.
        Assert.False(conditions.IsNeedNoticeConditionsAchieved);
    }

    private static ExecuteConditions Read(string json) => new(JToken.Parse(json));
}
