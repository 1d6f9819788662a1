/*
 * Checks what a quest row answers about its term, stamina cost, runs left, rewards, score icon and
 * shared progress. Most tests hand a fragment of fields to Load, which stores it as quest 7 in the
 * static QuestMaster and returns that row. The clock, the texts and the player's records are
 * static too, so a test sets them before it asks.
 */
using Xunit;

namespace Quillfen.Tests.Data;

public class QuestMasterTests : PlayTest
{
    /// <summary>
    /// 62 is 2+4+8+16+32, bits 1 to 5. 23:30 UTC on Friday 3 April is Saturday 08:30 in Japan, so
    /// closed; on Sunday 5 April it is Monday there, so open. Kind 2 ignores the mask. Noon in
    /// Japan is 03:00 UTC, and both ends of a term are inclusive. An empty or unreadable date sets
    /// no bound.
    /// </summary>
    [Theory]
    // Monday to Friday, while it is the next day in Japan already.
    [InlineData("questKind: 3, dayOfWeek: 62", "2026-04-03T23:30:00Z", false)]
    [InlineData("questKind: 3, dayOfWeek: 62", "2026-04-05T23:30:00Z", true)]
    [InlineData("questKind: 3, dayOfWeek: 0", "2026-04-05T23:30:00Z", false)]
    [InlineData("questKind: 2, dayOfWeek: 0", "2026-04-05T23:30:00Z", true)]
    [InlineData("startAt: '2026-04-01 12:00:00', endAt: '2026-04-01 12:00:00'", "2026-04-01T03:00:00Z", true)]
    [InlineData("endAt: '2026-04-01 12:00:00'", "2026-04-01T03:00:01Z", false)]
    [InlineData("startAt: '2026-04-01 12:00:00'", "2026-04-01T02:59:59Z", false)]
    [InlineData("startAt: '', endAt: 'some day'", "2026-04-01T03:00:00Z", true)]
    public void AQuestIsOpenOnItsDaysAndInItsTermInJapan(string quest, string now, bool isOpen)
    {
        SetTime(now);
        Assert.Equal(isOpen, Load(quest).IsInPlayableTerm());
    }

    /// <summary>
    /// A cost of 0 is a real override, while -1 means none. No time is set here, so the last row
    /// relies on the clock that PlayTest starts with being past that end.
    /// </summary>
    [Theory]
    [InlineData("", 10)]
    [InlineData("overwriteStamina: {stamina: 0}", 0)]
    [InlineData("overwriteStamina: {stamina: -1}", 10)]
    [InlineData("overwriteStamina: {stamina: 3, endAt: '2026-04-01 11:59:59'}", 10)]
    public void ACampaignChangesTheStaminaCostWhileItLasts(string campaign, int stamina)
    {
        var quest = Load("conditions: [{class: 'Stamina', stamina: 10}], " + campaign);
        Assert.Equal(stamina, quest.NeedStamina);
    }

    [Theory]
    [InlineData("endAt: '2030-01-31 23:59:59'", "until 31 at 23:59")]
    [InlineData("endAt: ''", "")]
    public void ACampaignsEndIsShownAsItIsWritten(string term, string text)
    {
        UseTexts("""{"UI_STAMINA_OVERWRITE_UNTIL": "'until' dd 'at' HH:mm"}""");
        Assert.Equal(text, Load($"rewardUpRate: {{{term}}}").RewardUpRate!.GetEndTermString());
    }

    /// <summary>
    /// -1 stands for unlimited. Four runs of three allowed would give 3 - 4 = -1, so the rest has
    /// to stop at 0.
    /// </summary>
    [Theory]
    [InlineData("", 5, -1)]
    [InlineData("executeLimit: {executeLimit: -1}", 5, -1)]
    [InlineData("executeLimit: {executeLimit: 3}", 0, 3)]
    [InlineData("executeLimit: {executeLimit: 3}", 3, 0)]
    [InlineData("executeLimit: {executeLimit: 3}", 4, 0)]
    public void MoreRunsThanAllowedNeverReadAsUnlimited(string limit, int runs, int rest)
    {
        UserQuestExecuteLimit.Load($"{{7: {{questId: 7, executeCount: {runs}}}}}");
        UserChapterExecuteLimit.Load($"{{1: {{chapterId: 1, executeCount: {runs}}}}}");
        ChapterMaster.Load($"{{1: {{chapterId: 1, {limit}}}}}");

        Assert.Equal(rest, Load(limit).RestExecuteCount);
        Assert.Equal(rest, ChapterMaster.Find(1)!.RestExecuteCount);
    }

    [Fact]
    public void OnlyTheFirstOverwriteOfARewardCounts()
    {
        // For reward 1 the first matching overwrite decides alone: while quest 5 is not cleared
        // the reward stays 1, and the unconditional 9 behind it is not tried. A condition of an
        // unknown class does not block, so reward 2 becomes 10.
        var quest = Load("""
            rewards: [{rewardType: 3, objectId: 1, objectValue: 1}, {rewardType: 3, objectId: 2, objectValue: 1}],
            overwriteRewards: [
              {originalRewardType: 3, originalObjectId: 1, objectId: 8, conditions: [
                {class: 'QuestClear', questId: 5}
              ]},
              {originalRewardType: 3, originalObjectId: 1, objectId: 9, conditions: []},
              {originalRewardType: 3, originalObjectId: 2, objectId: 10, conditions: [{class: 'Unheard'}]}
            ]
            """);
        Assert.Equal([1, 10], quest.Rewards.Select(reward => reward.ObjectId));

        // The same quest object is asked again, so the rewards must be worked out on each read and
        // not kept from the first.
        UserQuestLog.Load("{5: {questId: 5, firstClearAt: '2026-01-01'}}");
        Assert.Equal([8, 10], quest.Rewards.Select(reward => reward.ObjectId));
    }

    [Theory]
    [InlineData(50, null)]
    [InlineData(100, "low")]
    [InlineData(250, "last of two")]
    public void TheHighestThresholdReachedGivesTheEstimation(int score, string? icon)
    {
        // The thresholds are unsorted on purpose. 250 reaches 200 twice, and the later entry wins
        // the tie.
        var quest = Load("""
            scoreThresholds: [
              {score: 200, iconAddress: 'first of two'}, {score: 100, iconAddress: 'low'},
              {score: 200, iconAddress: 'last of two'}
            ]
            """);
        Assert.Equal(icon, quest.GetScoreAttackEstimationIconAddress(score));
        Assert.Equal("", Load("").GetScoreAttackEstimationIconAddress(score));
    }

    [Fact]
    public void IdentifiedQuestsShareTheirProgress()
    {
        QuestIdentificationMaster.Load("""
            {
              1: {baseQuestId: 1, identificationQuestId: 2}, 2: {baseQuestId: 2, identificationQuestId: 1},
              3: {baseQuestId: 3, identificationQuestId: 4}
            }
            """);
        // Quest 2 has no log of its own and takes its clear from 1. Quest 4 has a log without a
        // clear date, which makes 3 Challenging.
        UserQuestLog.Load("{1: {questId: 1, firstClearAt: '2026-01-01'}, 4: {questId: 4, firstClearAt: ''}}");

        Assert.Equal([2], QuestIdentificationMaster.Find(1));
        Assert.Equal(UserQuestLog.ClearStatus.Cleared, UserQuestLog.GetClearStatus(2));
        Assert.Equal(UserQuestLog.ClearStatus.Challenging, UserQuestLog.GetClearStatus(3));
        Assert.Equal(UserQuestLog.ClearStatus.New, UserQuestLog.GetClearStatus(5));
    }

    private static QuestMaster Load(string fields)
    {
        QuestMaster.Load($"{{7: {{questId: 7, chapterId: 1, {fields}}}}}");
        return QuestMaster.Find(7)!;
    }
}
