/*
 * Plays quests through the server's web API as the game would and compares what the answers and
 * the player's records say. A quest is started, its steps are reported one after another through
 * the progress call, and it is then ended; Play does the whole run, while Report sends one step
 * and brings the next, so that a test can stop midway. Tests begin with a new player, and time
 * passes only where they move the clock. Prepare writes into the records what a test needs without
 * playing for it.
 */
using Quillfen.Game.Data;
using Quillfen.Game.Tutorial;
using Quillfen.LocalServer.Rules;

namespace Quillfen.Tests;

public class QuestTests : ServerTest
{
    /// <summary>
    /// Second opens when First is cleared, so tests that need Second play First beforehand.
    /// </summary>
    private const int First = 101001, Second = 101002;
    /// <summary>
    /// These are item ids. Several tests count coins with a bare 20, which has to change along with
    /// Coin.
    /// </summary>
    private const int Spark = 2, Coin = 20;

    [Fact]
    public async Task TheFirstQuestBringsItsRewardsAndOpensTheNext()
    {
        var player = await CreatePlayer();
        // This refusal gives the last line its meaning: the same request is accepted there, and
        // only the cleared quest lies between.
        await player.Refused("/api/quest/start", new { questId = Second });
        // A new player may already own coins and experience, so the rewards are measured against
        // these amounts.
        var (coins, exp) = (player.CountItem(20), (int)player.Records["profile"]!["userTotalExp"]!);

        var steps = await player.Play(First);

        // The battle, type 3, stands between two steps of type 2. Other tests rely on this order
        // when they report one step and expect a battle next.
        Assert.Equal([2, 3, 2], steps.Select(step => (int)step["eventType"]!));
        // The date is an empty text until the first clear, so the log's mere existence would prove
        // nothing.
        Assert.NotEqual("", (string)player.Records["questLogs"]![$"{First}"]!["firstClearAt"]!);
        Assert.True(player.CountItem(20) > coins);
        Assert.True((int)player.Records["profile"]!["userTotalExp"]! > exp);
        Assert.All(player.Records["cards"]!.Children<JProperty>(), card => Assert.True((int)card.Value["totalExp"]! > 0));
        Assert.NotEmpty(player.Records["favorabilities"]!);
        await player.Post("/api/quest/start", new { questId = Second });
    }

    /// <summary>The fireworks began on 2024-08-01 and are over; the game still has them on 思い出のお祭り.</summary>
    [Fact]
    public async Task AnEventsQuestsCanBeStartedFromItsBeginningOn()
    {
        var fireworks = new { questId = 302001 };
        // Move takes a span, so the present time is subtracted to land on a fixed moment. 02:59
        // UTC is 11:59 in Japan, one minute before the event opens at noon. The player is created
        // afterwards and so belongs to that day.
        Clock.Move(new DateTimeOffset(2024, 8, 1, 2, 59, 0, TimeSpan.Zero) - Clock.GetUtcNow());
        var player = await CreatePlayer();
        await player.Refused("/api/quest/start", fireworks);

        Clock.Move(TimeSpan.FromMinutes(1));
        await player.Post("/api/quest/start", fireworks);
        // Leaves the quest, so that the start a year later doesn't meet one that is still open.
        await player.Post("/api/quest/retire", fireworks);

        Clock.Move(TimeSpan.FromDays(365));
        await player.Post("/api/quest/start", fireworks);
    }

    /// <summary>The game computes everybody's strength from what the battle brings; who has less health than that starts wounded.</summary>
    [Fact]
    public async Task EverybodyInABattleIsWholeAndUnhurt()
    {
        var player = await CreatePlayer();
        await player.Play(First);
        var step = (JObject)(await player.Post("/api/quest/start", new { questId = Second }))["event"]!;
        // Type 1 is the step that asks for a team. The loop stops there instead of reporting it,
        // because the team below needs a lent hero.
        while ((int)step["eventType"]! != 1)
        {
            step = (JObject)(await player.Report(Second, step))["event"]!;
        }

        var friend = step["supportPlayers"]!.First();
        var card = friend["supportHeroCards"]!["1"]!;
        // ChooseTeam gives the player's own team. The three support fields add the lender, the
        // place in the lender's list and the card, and these must fit together: place 1 is the key
        // under which the card was read.
        var team = player.ChooseTeam(step);
        (team["supportPlayerId"], team["supportPositionId"], team["supportCardId"]) = (friend["playerId"], 1, card["heroCardId"]);
        var battle = (JObject)(await player.Post("/api/quest/event/progress", new { questId = Second, team }))["event"]!;

        var members = Read(battle["team"]!["member"]!);
        // Four heroes of the player's own and the lent one, who comes last, at index 4.
        Assert.Equal(5, members.Count);
        Assert.Equal((int)card["heroCardId"]!, members[4].CardId);
        // Heroes and enemies arrive in the same form, so one check serves both sides.
        Assert.All(members.Concat(Read(battle["enemies"]!)), hero =>
        {
            Assert.Equal(hero.HP, hero.NowHp);
            Assert.True(hero.HP > 0 && hero.Attack > 0);
            Assert.NotEmpty(hero.HeroSkills);
            Assert.DoesNotContain(null, hero.HeroSkills);
        });
        // Sidekicks are asked of the first three only; the fourth hero and the lent one may come
        // without.
        Assert.All(members.Take(3), hero => Assert.NotNull(hero.Sidekick));

        // Reading with the game's own class also shows that the answer has the form which that
        // class expects.
        static List<UserBattleHero> Read(JToken heroes) => DataJson.Convert<List<UserBattleHero>>(heroes)!;
    }

    [Fact]
    public async Task AQuestWaitsForWhoComesBack()
    {
        var player = await CreatePlayer();
        var story = (JObject)(await player.Post("/api/quest/start", new { questId = First }))["event"]!;
        var battle = (JObject)(await player.Report(First, story))["event"]!;
        // After the restart the open quest can only come from the stored records, not from the
        // server's memory.
        await Restart();

        Json.Same(First, (await player.Get("/api/quest/resume"))["questId"]);
        // The whole battle is compared, so nothing in it may be drawn anew when the player
        // returns.
        Json.Same(battle, (await player.Post("/api/quest/return", new { questId = First }))["event"]);
        await player.Post("/api/quest/retire", new { questId = First });
        Assert.Equal(JTokenType.Null, (await player.Get("/api/quest/resume"))["questId"]!.Type);
        // The log entry is there although the quest was given up; its empty date tells that it was
        // not cleared.
        Json.Same("", player.Records["questLogs"]![$"{First}"]!["firstClearAt"]);
    }

    /// <summary>The game ended between the last step and the end: nothing of what was won is lost.</summary>
    [Fact]
    public async Task AFinishedQuestIsClosedWithItsRewards()
    {
        var player = await CreatePlayer();
        var step = (await player.Post("/api/quest/start", new { questId = First }))["event"];
        // After the last step the event is null, which is no JObject, and the loop ends. For this
        // quest that is after three reports. The call that ends a quest is left out on purpose.
        while (step is JObject open)
        {
            step = (await player.Report(First, open))["event"];
        }

        Assert.Equal(JTokenType.Null, (await player.Get("/api/quest/resume"))["questId"]!.Type);
        Assert.NotEqual("", (string)player.Records["questLogs"]![$"{First}"]!["firstClearAt"]!);
        // The quest is closed by now, so a late end is refused and can't pay a second time.
        await player.Refused("/api/quest/end", new { questId = First });
    }

    [Fact]
    public async Task ALostBattleBringsAndCostsNothing()
    {
        var player = await CreatePlayer();
        await player.Play(First);
        // Counted after the first quest, whose own coins would otherwise hide what the lost battle
        // brings.
        var coins = player.CountItem(20);
        var step = (JObject)(await player.Post("/api/quest/start", new { questId = Second }))["event"]!;
        while ((int)step["eventType"]! != 3)
        {
            step = (JObject)(await player.Report(Second, step))["event"]!;
        }

        await player.Post("/api/quest/event/progress", new { questId = Second, battleResult = player.ReportBattle(step, isWin: false) });
        // A lost quest is ended in the ordinary way: the call is accepted and simply pays nothing.
        await player.Post("/api/quest/end", new { questId = Second });

        Assert.Equal(coins, player.CountItem(20));
        Json.Same("", player.Records["questLogs"]![$"{Second}"]!["firstClearAt"]);
        // An empty repairAt is the sign here that no stamina has to come back, so none was spent.
        Json.Same("", player.Records["stamina"]!["repairAt"]);
    }

    /// <summary>What costs nothing pays once, and two quests that count as one have one first clear.</summary>
    [Theory]
    [InlineData(301001, 301001, Coin)]
    [InlineData(220004, 220009, Spark)]
    public async Task SomeEarningsComeOnce(int questId, int again, int itemId)
    {
        var player = await CreatePlayer();
        await Prepare(player, records =>
        {
            records.Profile.Value.TutorialFlags.SetFlags(TutorialType.SalesEnd, isFinished: true);
        });
        // Three counts are compared: before, after the first run and after the second. The first
        // run must add to the item and the second must leave it as it is. In one row the second
        // run is the same quest, in the other its counterpart with another id.
        var before = player.CountItem(itemId);
        await player.Play(questId);
        var earned = player.CountItem(itemId);
        Assert.True(earned > before);

        await player.Play(again);

        Assert.Equal(earned, player.CountItem(itemId));
    }

    /// <summary>A friend who lends a hero is thanked only for a run that pays, and the list promises no more.</summary>
    [Fact]
    public async Task AFreeQuestPromisesFriendPointsOnce()
    {
        const int TowerFloor = 501001;
        var player = await CreatePlayer();
        // The two runs are evaluated from left to right, so first is the one that pays. The
        // lenders are read from each run's opening step, before anything has been won.
        var (first, further) = (await player.Play(TowerFloor), await player.Play(TowerFloor));
        Assert.All(first[0]["supportPlayers"]!, lender => Assert.True((int)lender["friendPoint"]! > 0));
        Assert.All(further[0]["supportPlayers"]!, lender => Json.Same(0, lender["friendPoint"]));
    }

    /// <summary>All are quests of the harbour festival, whose guests find more medals.</summary>
    [Theory]
    [InlineData(301001, 0)]
    [InlineData(303001, 0)]
    [InlineData(304001, 0)]
    [InlineData(301004, 4)]
    public async Task AQuestPromisesMoreOnlyOfWhatItDrops(int questId, int bonuses)
    {
        var steps = await (await CreatePlayer()).Play(questId);

        // Steps without a list of bonuses are passed over by OfType; the lists that do come must
        // have the expected length.
        Assert.All(steps.Select(step => step["questBonus"]).OfType<JArray>(), promised => Assert.Equal(bonuses, promised.Count));
    }

    [Fact]
    public async Task AFestivalsMissionCountsAllItsChapters()
    {
        var player = await CreatePlayer();
        foreach (var questId in new[] { 301001, 303001, 304001, 305001 })
        {
            await player.Play(questId);
        }

        // One run in each of four chapters makes 4. A mission that counted a single chapter would
        // stand at 1.
        Json.Same(4, player.Records["missions"]!["11002"]!["progress"]);
    }

    /// <summary>One quest has a limit of its own, the other shares its chapter's.</summary>
    [Theory]
    [InlineData(204003, 2)]
    [InlineData(205001, 3)]
    public async Task ADaysRunsComeBackAtMidnight(int questId, int runs)
    {
        var player = await CreatePlayer();
        for (var run = 0; run < runs; run++)
        {
            await player.Play(questId);
        }

        // The allowed runs are used up, for example two for 204003, so one more is refused.
        await player.Refused("/api/quest/start", new { questId });
        // The clock starts at noon, so twelve hours lead exactly to midnight, and the new day must
        // count from that very moment.
        Clock.Move(TimeSpan.FromHours(12));
        await player.Play(questId);
    }

    [Fact]
    public async Task AQuestTakesItsTicket()
    {
        const int closedShow = 204001, ticket = 38;
        var player = await CreatePlayer();
        // The player gets exactly one ticket, so a single run must bring the count to 0 and the
        // next start must fail for want of it.
        await Prepare(player, records => records.Items.Put(ticket, new HeldItem { ItemId = ticket, Value = 1 }));
        await player.Play(closedShow);

        Assert.Equal(0, player.CountItem(ticket));
        await player.Refused("/api/quest/start", new { questId = closedShow });
    }

    /// <summary>It is noon.</summary>
    [Theory]
    [InlineData("2026-05-08 12:00:00", "", 2)]
    [InlineData("2026-05-08 12:00:01", "", 1)]
    [InlineData("", "2026-05-08 11:59:59", 1)]
    public void ACampaignDoublesDropsWhileItRuns(string start, string end, int factor)
    {
        // An empty text leaves that side of the campaign open. The start itself counts as inside:
        // at 12:00:00 a campaign from 12:00:00 gives 2, one from 12:00:01 gives 1, and one that
        // ended at 11:59:59 gives 1.
        var quest = new QuestMaster { RewardUpRate = new() { StartTimeString = start, EndTimeString = end } };
        // The factor depends on the quest and the time alone, so the game is built without its
        // first two parts. GetDropFactor must not come to need them.
        Assert.Equal(factor, new PlayerGame(null!, null!, Clock.GetUtcNow()).Quests.GetDropFactor(quest));
    }

    [Fact]
    public async Task WhatABattleReportsMustBeTrue()
    {
        var player = await CreatePlayer();
        var story = (JObject)(await player.Post("/api/quest/start", new { questId = First }))["event"]!;
        var battle = (JObject)(await player.Report(First, story))["event"]!;
        var changed = player.ReportBattle(battle);
        // One number is altered in an otherwise true report, so the refusal can only come from
        // that number.
        changed["statistics"]!["totalAttackDamage"] = 999999;
        var older = player.ReportBattle(battle);
        // This report is true in itself but belongs to a battle that began at another time.
        older["startAt"] = "2020-01-01 00:00:00";

        await player.Refused("/api/quest/event/progress", new { questId = First, battleResult = changed });
        await player.Refused("/api/quest/event/progress", new { questId = First, battleResult = older });
        // A battle step can't be passed without a report, nor can the quest be ended while the
        // battle is open.
        await player.Refused("/api/quest/event/progress", new { questId = First });
        await player.Refused("/api/quest/end", new { questId = First });
        // The true report is still taken, so the refusals before it have left the quest as it was.
        await player.Report(First, battle);
    }

    /// <summary>Day by day through the whole story. A quest that can't be played to its end would stop everybody there.</summary>
    [Fact]
    public async Task EveryQuestCanBePlayed()
    {
        var player = await CreatePlayer();
        // The quests are played in the order of the table, so a quest has to stand behind those
        // that open it.
        var quests = QuestMaster.GetAllDatas().Values.Where(quest => quest.Type == QuestType.Main).ToList();
        foreach (var quest in quests)
        {
            Clock.Move(TimeSpan.FromDays(1));
            await player.Login();
            await player.Play(quest.QuestId);
        }

        // Without this an empty selection would pass, since the loop would have nothing to play.
        Assert.True(quests.Count >= 20);
        Assert.True((int)player.Records["profile"]!["userRank"]! > 1);
    }
}
