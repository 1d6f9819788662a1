/*
 * Checks what stops a player from running a quest again: tickets, run limits and stamina. Most
 * tests build a restart controller directly, with the rewards of a run that is not yet booked, and
 * look at the notice it finds. The player data still lacks that run, so the controller has to
 * count it in itself. The last two tests also set the clock and the battle data, because the time
 * at which the run began decides its price and its day.
 */
using System.Globalization;
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The checks before one more run, which count the finished run as paid and rewarded.</summary>
public sealed class RestartCheckTests : PlayerTest
{
    private const int Ticket = 204001, EventTicket = 204002, TwoRuns = 204003, ThreeInChapter = 205001, Practice = 201001;

    /// <summary>
    /// The finished run takes one ticket and may drop some, and one must remain. One held and none
    /// dropped leaves 1 - 1 + 0 = 0, which brings the notice; one dropped, or two held, leaves 1,
    /// which is enough.
    /// </summary>
    [Theory]
    [InlineData(Ticket, 38, 1, 0, "QuestTicketWindow")]
    [InlineData(Ticket, 38, 1, 1, null)]
    [InlineData(Ticket, 38, 2, 0, null)]
    [InlineData(EventTicket, 168, 1, 0, "EventQuestTicketWindow")]
    [InlineData(EventTicket, 168, 2, 0, null)]
    public void TicketsMustLastForTheNextRun(int questId, int itemId, int held, int dropped, string? notice)
    {
        Start(changes: $$"""{ "items": { "{{itemId}}": {{held}} } }""");
        var restart = Restart(questId, new Reward(ResourceObjectType.Item, itemId, dropped), new Reward(ResourceObjectType.Item, 20, 500));
        Assert.Equal(notice, restart.FindNotice(Scene)?.Address);
    }

    [Theory]
    [InlineData(TwoRuns, 0, "QuestExecuteLimitWindow")]
    [InlineData(ThreeInChapter, 1, "ChapterExecuteLimitWindow")]
    public void TheLastRunOfALimitCannotBeRestarted(int questId, int runsWithOneToSpare, string notice)
    {
        Start();
        // The run under check counts although it is not booked. With a limit of two, the first
        // check passes as run one, and after one booked run the next check is already at two. With
        // three in the chapter, the loop goes round twice.
        for (var run = 0; run <= runsWithOneToSpare; run++)
        {
            Assert.Null(Restart(questId).FindNotice(Scene));
            Run(() => RoadTest.Play(questId));
        }

        Assert.Equal(notice, Restart(questId).FindNotice(Scene)?.Address);
    }

    /// <summary>
    /// A run costs 5. From 10 there are 5 left, which is just enough; from 9 only 4 are left, and
    /// the notice shows them. With 5 nothing would be left, but the new rank refills the stamina.
    /// </summary>
    [Theory]
    [InlineData(10, false, null)]
    [InlineData(9, false, 4)]
    [InlineData(5, true, null)]
    public void StaminaMustLastUnlessANewRankRefillsIt(int stamina, bool ranksUp, int? shownAsLeft)
    {
        Start(changes: $$"""{ "stamina": {{stamina}} }""");
        var exp = new Reward(ResourceObjectType.PlayerExp, 0, ranksUp ? UserRankMaster.Find(42)!.NextExp : 1);
        Assert.Equal(shownAsLeft, Restart(Ticket, exp).FindStaminaNotice(Scene)?.Read<int>("nowStamina"));
    }

    /// <summary>A campaign begins or ends while the team is chosen.</summary>
    [Theory]
    [InlineData("2035-07-01 12:00:00", "", 9)]
    [InlineData("", "2035-07-01 12:00:00", 1)]
    public void TheFinishedRunIsReckonedWithWhatTheServerTakesForIt(string campaignStart, string campaignEnd, int price)
    {
        Start();
        QuestMaster.Find(Practice)!.OverwriteStamina = new() { Stamina = 1, StartTimeString = campaignStart, EndTimeString = campaignEnd };
        // The run starts five minutes before noon and ends five minutes after, so the campaign
        // changes in between. The price at the start counts: 9 if the campaign is yet to begin, 1
        // if it is just ending.
        RestUntil(DateTimeOffset.Parse("2035-07-01T11:55:00+09:00", CultureInfo.InvariantCulture));
        Run(UserAPIConnector.ReloginUser);
        var held = UserStamina.Instance!.NowStamina;
        Run(() => QuestAPIConnector.StartQuest(Practice));
        RestUntil(DateTimeOffset.Parse("2035-07-01T12:05:00+09:00", CultureInfo.InvariantCulture));
        // The quest has a step before its battle, which must be finished before NextEvent is the
        // battle.
        Finish(QuestAPIConnector.NextEvent!);

        var fought = (BattleQuestEvent)QuestAPIConnector.NextEvent!;
        using var battle = BattleDataHolder.Instance = new() { BattleQuestEvent = fought };
        // The forecast is made while the battle is still open. The same number is then expected
        // after the server has closed the quest.
        Assert.Equal(held - price, Restart(Practice).CalculateNowStamina().Remaining);
        Finish(fought);
        Run(() => QuestAPIConnector.EndQuest(Practice));
        Assert.Equal(held - price, UserStamina.Instance.NowStamina);

        void Finish(IQuestEvent step) => Run(() => QuestAPIConnector.ProgressEvent(Practice, RoadTest.Finish(step), forceLoad: false));
    }

    /// <summary>Two runs a day: one was played today, or the day before midnight.</summary>
    [Theory]
    [InlineData("2035-12-31T23:50:00+09:00", null)]
    [InlineData("2036-01-01T00:05:00+09:00", "QuestExecuteLimitWindow")]
    public void ARunThatBeganBeforeMidnightUsesUpNoneOfTodays(string begin, string? notice)
    {
        Start();
        RestUntil(DateTimeOffset.Parse("2036-01-01T00:01:00+09:00", CultureInfo.InvariantCulture));
        Run(UserAPIConnector.ReloginUser);
        Run(() => RoadTest.Play(TwoRuns));
        // One run is already booked for the new day. A battle begun at 23:50 adds nothing to it,
        // so one more run is free; one begun at 00:05 makes two and reaches the limit.
        using var battle = BattleDataHolder.Instance = new() { BattleQuestEvent = new() { StartAtStr = begin } };
        Assert.Equal(notice, Restart(TwoRuns).FindNotice(Scene)?.Address);
    }

    private static BattleRestartController Restart(int questId, params Reward[] rewards) => new(QuestMaster.Find(questId)!, [.. rewards]);
}
