/*
 * Moves the test clock forwards and backwards and checks what the server makes of days, weeks and
 * dates that no longer fit. The tests begin with Create, which sets up the player they share
 * through a field, then move the clock and send a request, since the server notices the new time
 * when it is asked. Prepare writes straight into the stored records where playing would take too
 * long or could not lead to the state. The clock starts on Friday, 8 May 2026 in Japan, and the
 * steps in days and hours rely on that.
 */
using Quillfen.LocalServer.Rules;
using Quillfen.LocalServer.Storage;
using Quillfen.Game.Data;

namespace Quillfen.Tests;

/// <summary>Midnight, and a computer whose clock was wrong for a while.</summary>
public class ClockTests : ServerTest
{
    private const int Login = 1001, PlayTwice = 1002, WeeksContest = 12001, FirstQuest = 101001, SecondQuest = 101002;

    /// <summary>
    /// Filled by Create, which has to run first. xUnit makes a new instance of the class for each
    /// case, so no case sees the player of another.
    /// </summary>
    private Caller _player = null!;

    /// <summary>
    /// Counts from the test clock, not from the computer's. A missing or empty date means nothing
    /// is left to wait for, while one that has passed gives a negative span.
    /// </summary>
    private TimeSpan UntilFull => (string?)_player.Records["stamina"]!["repairAt"] is { Length: > 0 } full
        ? DateTimeOffset.Parse(full) - Clock.GetUtcNow()
        : TimeSpan.Zero;

    /// <summary>Nine hours is what a computer shows in Japan that also runs another system.</summary>
    [Theory]
    [InlineData(9)]
    [InlineData(40 * 24)]
    [InlineData(400 * 24)]
    public async Task WhatWasPlayedWithTheClockAheadCostsNothingMoreOnceItIsRight(int hours)
    {
        await Create();
        // Noted before the clock moves, so that the end of the test can show that these presents
        // have not run out in the meantime.
        var presents = ((JObject)_player.Records["messages"]!).Properties().Select(message => int.Parse(message.Name)).ToArray();
        var missionEnd = _player.Records["missions"]![$"{Login}"]!["limitAt"];
        Clock.Move(TimeSpan.FromHours(hours));
        await _player.Login();
        await _player.Play(SecondQuest);
        var spent = UntilFull;
        Assert.True(spent > TimeSpan.Zero);

        Clock.Move(-TimeSpan.FromHours(hours));
        await _player.Login();

        // The waiting time must be what it was, not longer by the shift. With 9 hours, a date left
        // as it was would now lie 9 hours plus the spent time ahead.
        Assert.Equal(spent, UntilFull);
        Assert.Equal(missionEnd, _player.Records["missions"]![$"{Login}"]!["limitAt"], JToken.DeepEquals);
        await _player.Play(SecondQuest);
        Assert.Equal(presents.Length, (await _player.Post("/api/message/receive/all", new { messageIds = presents }))["rewards"]!.Count());

        // If the server still held the day from the wrong time as the last one, this next day
        // would not count as new.
        Clock.Move(TimeSpan.FromDays(1));
        Assert.True((bool)(await _player.Login())["isOverDay"]!);
    }

    [Fact]
    public async Task APresentGivenWhileTheClockWasFarBehindIsThereOnceItIsRight()
    {
        await Create();
        Clock.Move(TimeSpan.FromDays(-200));
        await _player.Login();
        Clock.Move(TimeSpan.FromDays(1));
        await _player.Login();
        // The highest number is taken for the newest message, which came while the clock was
        // behind.
        var present = ((JObject)_player.Records["messages"]!).Properties().Max(message => int.Parse(message.Name));

        // The steps add up to -200 + 1 + 200, one day after the start, yet for the present 200
        // days have gone by since it was given.
        Clock.Move(TimeSpan.FromDays(200));

        Assert.Single((await _player.Post("/api/message/receive/all", new { messageIds = new[] { present } }))["rewards"]!);
    }

    /// <summary>What an earlier version of the server has left behind, which kept no note of the time.</summary>
    [Fact]
    public async Task ADateFurtherAheadThanTheRulesAllowCountsAsNow()
    {
        const int slot = 1;
        await Create();
        var wrong = JapanTime.ToText(Clock.GetUtcNow().AddDays(400));
        await Prepare(_player, records =>
        {
            records.Stamina.Value = new StaminaRecord { RepairAt = wrong };
            records.OfficeTimeReward.Value = new UserOfficeTimeReward { StartAtStr = wrong, FillAtStr = wrong };
            records.SalesSlots.Put(slot, new UserSales
            {
                AllocationId = slot,
                SalesId = SalesMaster.GetAllDatas().Keys.First(),
                StartAt = wrong,
                EndAt = wrong,
                SalesMembers = [],
                PrevReceivedAt = wrong,
            });
            // This day lies years ahead of the test clock, so a plain comparison with it would let
            // no new day begin before 2030. The end of the test expects one after a single day.
            records.Account.Value = new Account { LastDay = new DateOnly(2030, 1, 1) };
        });

        // No login comes in between, so these checks depend on Prepare passing the changed records
        // on to the caller.
        Assert.Equal(TimeSpan.Zero, UntilFull);
        var sales = _player.Records["salesSlots"]![$"{slot}"]!;
        Assert.All(
            new[] { _player.Records["userOfficeTimeReward"]!["fillAt"], sales["endAt"], sales["prevReceivedAt"] },
            date => Assert.Equal(JapanTime.ToText(Clock.GetUtcNow()), (string?)date));
        Clock.Move(TimeSpan.FromDays(1));
        Assert.True((bool)(await _player.Login())["isOverDay"]!);
    }

    [Fact]
    public async Task TheDayBeginsWithTheFirstRequestAfterMidnight()
    {
        await Create();
        // Twelve hours are enough to pass midnight in Japan. There is no login here on purpose:
        // the first request that Play makes has to begin the day.
        Clock.Move(TimeSpan.FromHours(12));
        await _player.Play(SecondQuest);

        // One run was made in Create and one now. A progress of 1 shows that the first belongs to
        // the day before and that the new day began ahead of the second.
        Json.Same(1, _player.Records["missions"]![$"{PlayTwice}"]!["progress"]);
        Json.Same(2, _player.Records["profile"]!["loginBonusCount"]);
        // The day has begun already, but the player has not been told yet. The first relogin
        // reports it, and the second must not do so again.
        Assert.True((bool)(await _player.Get("/api/user/relogin"))["isOverDay"]!);
        Assert.False((bool)(await _player.Get("/api/user/relogin"))["isOverDay"]!);
    }

    [Theory]
    [InlineData(13, 14)]
    [InlineData(14, 1)]
    public async Task TheStampCardBeginsAnewAfterItsLastDay(int stamps, int next)
    {
        await Create();
        await Prepare(_player, records =>
        {
            records.Profile.Value.LoginBonusCount = stamps;
        });
        // The next day adds a stamp: 13 becomes 14, and after 14 the count goes back to 1, not to
        // 15 or 0.
        Clock.Move(TimeSpan.FromDays(1));
        await _player.Login();

        Json.Same(next, _player.Records["profile"]!["loginBonusCount"]);
    }

    [Fact]
    public async Task TheContestsRecordsAndMissionsBeginAnewEachMonday()
    {
        const int contest = 601001, takePart = 12001, best = 1_000_000;
        await Create();
        await _player.Play(contest);
        // The best score is set by hand, so the checks can look for a known number whatever the
        // run before has brought.
        await Prepare(_player, records => records.QuestScores.Put(contest, new UserQuestScore { QuestId = contest, MaxScore = best }));
        Clock.Move(TimeSpan.FromDays(1));
        await _player.Login();
        Json.Same(1, Mission()["progress"]);
        Assert.Equal((best, false), Record());
        Assert.Equal(new DateTimeOffset(2026, 5, 11, 0, 0, 0, TimeSpan.FromHours(9)), DateTimeOffset.Parse((string)Mission()["limitAt"]!));

        // One day led to Saturday, where score and progress were still there. Two more lead to
        // Monday the 11th, the date that limitAt has named.
        Clock.Move(TimeSpan.FromDays(2));
        await _player.Login();
        Json.Same(0, Mission()["progress"]);
        Assert.Equal((0, true), Record());
        // A reset best of 0 makes this a new record, and playing also takes the reset mark away.
        Assert.True((bool)(await PlayStage())["isNewRecord"]!);
        Assert.False(Record().IsReset);
        Assert.Single((await _player.Post("/api/mission/end", new { missionId = takePart }))["rewards"]!);

        Clock.Move(TimeSpan.FromDays(7));
        await _player.Login();
        Assert.Equal((0, true), Record());

        JToken Mission() => _player.Records["missions"]![$"{takePart}"]!;

        (int Best, bool IsReset) Record() =>
            _player.Records["questScore"]![$"{contest}"]!.ToObject<UserQuestScore>() is { } score ? (score.MaxScore, score.IsReset) : default;

        async Task<JToken> PlayStage()
        {
            var step = (JObject)(await _player.Post("/api/quest/start", new { questId = contest }))["event"]!;
            // Goes on until the event carries battle information. The property may be missing or
            // hold a JSON null, and both mean that it isn't there yet.
            while (step["continuousBattleInformation"] is null or { Type: JTokenType.Null })
            {
                step = (JObject)(await _player.Report(contest, step))["event"]!;
            }

            // The total score comes with this answer, so it is kept while the event is reported
            // and the quest ended. Both still have to follow, or the run would stay open.
            var end = await _player.Post("/api/quest/battle/next",
                new { questId = contest, nowBattleNo = 0, battleResult = _player.ReportBattle(step) });
            await _player.Report(contest, step);
            await _player.Post("/api/quest/end", new { questId = contest });
            return end["event"]!["continuousBattleInformation"]!["totalScore"]!;
        }
    }

    /// <param name="dates">In days from today, one wrong date after the other.</param>
    [Theory]
    [InlineData(7)]
    [InlineData(-7)]
    [InlineData(1, 8, 15)]
    [InlineData(400, -400, 7)]
    [InlineData(-7, -14, -7)]
    public async Task AWrongClockLeavesTheWeeksRecordOfAContestAndWhatMissionsHaveReached(params int[] dates)
    {
        const int contest = 601001, best = 1_000_000;
        await Create();
        await _player.Play(contest);
        await Prepare(_player, records => records.QuestScores.Put(contest, new UserQuestScore { QuestId = contest, MaxScore = best }));
        // A copy, because later answers are merged into the same objects.
        var reached = _player.Records["missions"]!.DeepClone();

        // Turns dates into steps by taking the previous date from each, with today at both ends.
        // 1, 8, 15 becomes 1, 7, 7, -15. The steps add up to zero, so the clock is right again
        // after the last.
        foreach (var step in dates.Append(0).Zip(dates.Prepend(0), (to, from) => to - from))
        {
            Clock.Move(TimeSpan.FromDays(step));
            await _player.Login();
            // Also on a wrong date the login of that day counts for its mission.
            Json.Same(true, _player.Records["missions"]![$"{Login}"]!["isCleared"]);
        }

        Json.Same(best, Record()["maxScore"]);
        Json.Same(false, Record()["isReset"]);
        Assert.All(reached.Children<JProperty>(), mission =>
            Assert.Equal(mission.Value["progress"], _player.Records["missions"]![mission.Name]!["progress"], JToken.DeepEquals));

        JToken Record() => _player.Records["questScore"]![$"{contest}"]!;
    }

    /// <summary>Earlier versions kept only the day. A run without either counts for the day on which it ends.</summary>
    [Theory]
    [InlineData("Begin", 0)]
    [InlineData("Day", 0)]
    [InlineData("", 1)]
    public async Task ARunCountsForTheDayOnWhichItBegan(string kept, int runs)
    {
        const int twiceADay = 204003;
        await Create();
        var start = await _player.Post("/api/quest/start", new { questId = twiceADay });
        // Rewrites the stored run as JSON, since the older form can't be made through the class.
        // Begin is read before it is removed; the "Begin" case then gets it back, while the "Day"
        // case keeps a date such as 2026-05-08.
        await Prepare(_player, records =>
        {
            var run = (JObject)DataJson.ToToken(records.Quest.Value);
            var begin = (DateTimeOffset)run["Begin"]!;
            run.Remove("Begin");
            run[kept] = kept == "Day" ? $"{JapanTime.Day(begin):yyyy-MM-dd}" : begin;
            records.Quest.Value = DataJson.Convert<QuestRun>(run)!;
        });
        // The run ends after midnight. If it counts for the day before, today's count is still 0,
        // and the run played next makes it 1.
        Clock.Move(TimeSpan.FromHours(12));
        await _player.Finish(twiceADay, start);
        Assert.Equal(runs, CountRuns());

        await _player.Play(twiceADay);
        Assert.Equal(runs + 1, CountRuns());

        int CountRuns() => (int?)_player.Records["questExecuteLimit"]![$"{twiceADay}"]?["executeCount"] ?? 0;
    }

    [Fact]
    public async Task ARunCostsWhatItDidWhenItBegan()
    {
        const int halfPrice = 206002;
        // Has to come before Create, so that the player's own dates start there too. It moves by
        // the difference, which works wherever the clock stands.
        Clock.Move(DateTimeOffset.Parse("2035-12-31T23:50:00+09:00") - Clock.GetUtcNow());
        await Create();
        await Prepare(_player, records =>
        {
            // Marks these two quests as cleared, so the one under test can be started without
            // playing them first.
            foreach (var before in new[] { 101006, 206001 })
            {
                records.QuestLogs.Put(before, new UserQuestLog { QuestId = before, FirstClearAt = "2035-12-31T12:00:00+09:00" });
            }
        });
        var start = await _player.Post("/api/quest/start", new { questId = halfPrice });
        // From 23:50 to 00:10, so the run begins in one year and ends in the next.
        Clock.Move(TimeSpan.FromMinutes(20));
        await _player.Finish(halfPrice, start);

        // Rounding up allows a remainder: anything above 1,440 and up to 1,920 seconds counts as
        // 4.
        Assert.Equal(4, Math.Ceiling(UntilFull / TimeSpan.FromSeconds(480)));
    }

    [Fact]
    public async Task RewardsThatAreStillOnTheScreenAtMidnightAreTakenOneByOneAndThenTheDayBegins()
    {
        await Create();
        // The second run after the one in Create, which completes the mission for playing twice
        // while it is still the same day.
        await _player.Play(FirstQuest);
        Clock.Move(TimeSpan.FromHours(12));

        Assert.Single((await _player.Post("/api/mission/end", new { missionId = Login }))["rewards"]!);
        // Yesterday's mission is still shown as received, so the first of the two rewards has not
        // begun the new day.
        Assert.True((bool)_player.Records["missions"]![$"{Login}"]!["isReceived"]!);
        Assert.Single((await _player.Post("/api/mission/end", new { missionId = PlayTwice }))["rewards"]!);

        // Once the last open reward is taken, the day begins: the progress is back at 0, and the
        // login mission can be collected a second time.
        Json.Same(0, _player.Records["missions"]![$"{PlayTwice}"]!["progress"]);
        Assert.Single((await _player.Post("/api/mission/end", new { missionId = Login }))["rewards"]!);
    }

    /// <summary>From a Friday on, for somebody who has achieved a daily mission, one of the week's contest and one that is there to stay.</summary>
    [Theory]
    [InlineData(1, new[] { Login })]
    [InlineData(3, new[] { Login, WeeksContest })]
    public async Task RewardsThatNobodyTakesInTimeBecomePresents(int days, int[] late)
    {
        const int stays = 2001;
        await Create();
        // The contest's mission is completed by hand. The other two are achieved through what
        // Create does.
        await Prepare(_player, records =>
        {
            var mission = records.Missions.Find(WeeksContest)!;
            (mission.Progress, mission.IsClearedOnServer) = (mission.TargetValue, true);
        });

        Clock.Move(TimeSpan.FromDays(days));
        await _player.Login();

        // Other messages, such as those the player starts with, are left out by their subject. The
        // comparison below also checks the order, so the presents must come in the order of the
        // missions in late.
        var presents = _player.Records["messages"]!.Values().Where(message => (string)message["subject"]! == "ミッションのごほうび");
        Assert.Equal(
            late.SelectMany(id => MissionMaster.Find(id)!.OriginalRewards).Select(reward => (reward.ObjectId, reward.Value)),
            presents.Select(message => message["reward"]!.ToObject<Reward>()!).Select(reward => (reward.ObjectId, reward.Value)));
        Assert.Single((await _player.Post("/api/mission/end", new { missionId = stays }))["rewards"]!);
    }

    /// <summary>A player of the highest rank, since a further one would fill the stamina.</summary>
    private async Task Create()
    {
        _player = await CreatePlayer();
        await _player.Play(FirstQuest);
        await Prepare(_player, records =>
        {
            records.Profile.Value.UserRank = 100;
            // An empty record drops whatever the first quest has cost, so UntilFull measures what
            // the test itself plays.
            records.Stamina.Value = new StaminaRecord();
        });
    }
}
