/*
 * Checks that a player can go on when something their records point to no longer exists or no
 * longer fits. The harm is done in three ways: new content is packed and loaded by a restart, rows
 * are taken out of the loaded tables, or a stored record is changed while the server is down. The
 * login that follows is where the player's records are put right. The tests then look for the
 * present or message that makes up for the loss, and for anything that would still hold the player
 * up.
 */
using System.Collections;
using Microsoft.Data.Sqlite;
using Quillfen.Game.Data;

namespace Quillfen.Tests;

/// <summary>An update takes away what a player is in the middle of, or changes the classes in which the records hold it.</summary>
[Collection(nameof(InsertedRowTests))] // All servers of a process share the tables.
public class RemovedRowTests : ServerTest
{
    private const int OtherJob = 11, Job = 12, Ticket = 260, FirstQuest = 101001;
    /// <summary>
    /// Messages are recognised by their subject, so this must match the server's text to the
    /// letter.
    /// </summary>
    private const string EndOfPerformance = "公演中止のお知らせ";

    /// <summary>A ticket saves half an hour, and the job takes two.</summary>
    [Theory]
    [InlineData(1.2, 0, 3)]
    [InlineData(20, 0, 4)]
    [InlineData(0.1, 1, 2)]
    public async Task WhoIsOnAJobThatIsGoneComesHomeWithTicketsForTheTime(double hours, int used, int tickets)
    {
        var player = await CreatePlayer();
        // One hero is enough, and the same one is sent again at the end to show that nobody is
        // still away.
        var heroes = player.Records["cards"]!.Children<JProperty>().Select(card => int.Parse(card.Name)).Take(1).ToList();
        await Send(slotId: 1, Job);
        if (used > 0)
        {
            await player.Post("/api/sales/ticket", new { slotId = 1, items = new[] { new { itemId = Ticket, value = used } } });
        }

        // The time worked counts in half hours, rounded up: 1.2 hours give 3 tickets. It ends with
        // the job's two hours, so 20 hours give 4. A used ticket counts as half an hour: 0.1 and
        // 0.5 make 0.6 hours, which gives 2.
        Clock.Move(TimeSpan.FromHours(hours));

        // Takes the second row out of the street's list, the job the hero is on. The new tables
        // take effect with the restart.
        Content = PackedGame.Pack(tables =>
            Change(Path.Combine(tables, "sales.json"), sales => sales["main-street"]!["sales"]![1]!.Remove()));
        await Restart();
        await player.Login();

        var present = FindPresent(player, "営業中止のお知らせ");
        Assert.Equal((Ticket, tickets), ((int)present["objectId"]!, (int)present["objectValue"]!));
        // The slot has nothing left to finish, so the time isn't paid a second time as an ordinary
        // job.
        Assert.Empty((await player.Post("/api/sales/end/all", new { slotIds = new[] { 1 } }))["salesResults"]!);
        await Send(slotId: 1, OtherJob);

        Task Send(int slotId, int salesId) =>
            player.Post("/api/sales/start", new { salesId, slotId, member = heroes, sidekickMember = Array.Empty<int>() });
    }

    /// <summary>The first hero of the team and the second one's sidekick are gone.</summary>
    [Fact]
    public async Task WhoIsGoneIsMissedByNobody()
    {
        var player = await CreatePlayer();
        var team = player.Records["teams"]!["1"]!["positions"]!;
        // The ids are read before anything is removed, because the answers later leave these cards
        // out.
        var (hero, other, sidekick) = ((int)team[0]!["heroCardId"]!, (int)team[1]!["heroCardId"]!, (int)team[1]!["sidekickCardId"]!);
        await player.Post("/api/sales/start",
            new { salesId = Job, slotId = 1, member = new[] { hero, other }, sidekickMember = Array.Empty<int>() });
        // The job is finished by now, so only the missing hero can disturb its end.
        Clock.Move(TimeSpan.FromHours(2));

        Content = PackedGame.Pack(_ => { });
        await Restart();
        // The start loads the tables, so the rows are taken out after it; removed earlier, they
        // would be back.
        CardMaster.GetAllDatas().Remove(hero);
        SidekickMaster.GetAllDatas().Remove(sidekick);
        await player.Login();

        Assert.Equal([other], (await player.Post("/api/sales/end", new { slotId = 1 }))["salesResult"]!["members"]!.Values<int>());
        // The first step with a team is the battle. The missing hero leaves no gap there: the
        // second one moves to the front, without the sidekick.
        var first = (await player.Play(FirstQuest)).First(step => step["team"] is not null)["team"]!["member"]![0]!;
        Assert.Equal((other, JTokenType.Null), ((int)first["heroCardId"]!, first["sidekick"]!.Type));
        await player.Post("/api/unexplored/start", new { unexploredId = 1 });

        // Starts the slot again with the members it had, from which the missing hero must have
        // been dropped.
        await player.Post("/api/sales/start/all", new { slotIds = new[] { 1 } });
        Assert.Equal([other], player.Records["salesSlots"]!["1"]!["members"]!.Select(member => (int)member["heroCardId"]!));
        await player.Post("/api/team/save", new { teams = player.Records["teams"]!["1"] });
        // In the saved team the place stays and holds 0, so the others keep their positions. Only
        // the battle closes the gap.
        Assert.Equal(0, (int)player.Records["teams"]!["1"]!["positions"]![0]!["heroCardId"]!);
    }

    [Theory]
    [InlineData(ResourceObjectType.Item)]
    [InlineData(ResourceObjectType.HeroCard)]
    [InlineData(ResourceObjectType.SidekickCard)]
    public async Task APresentWhoseRewardIsGoneWaitsUntilThatIsBack(ResourceObjectType type)
    {
        // The three tables hold different classes, so they are handled through the untyped
        // interface that they share.
        IDictionary rows = type switch
        {
            ResourceObjectType.HeroCard => CardMaster.GetAllDatas(),
            ResourceObjectType.SidekickCard => SidekickMaster.GetAllDatas(),
            _ => ItemMaster.GetAllDatas(),
        };
        var id = rows.Keys.Cast<int>().Last();
        var player = await CreatePlayer();
        // Counted before the present is put in: while its reward is missing, the list must look as
        // if it had never come.
        var others = player.Records["messages"]!.Count();
        await Prepare(player, records => records.Messages.Put(900, new UserMessage
        {
            MessageId = 900,
            Subject = "届けもの",
            Reward = new(type, id, 1),
            ReceiveLimitAt = "2026/05/09 12:00",
            ReceivedAt = "",
        }));

        var row = rows[id];
        // The row is kept in a variable, both to bring the reward back later and to leave the
        // shared table whole for other tests.
        rows.Remove(id);
        await player.Login();
        Assert.Equal(others, player.Records["messages"]!.Count());
        await player.Refused("/api/message/receive/", new { messageId = 900 });

        // Twenty days lead far beyond the present's limit of 9 May. It must still be there to
        // receive, so the limit may not run out while the reward is missing.
        Clock.Move(TimeSpan.FromDays(20));
        rows[id] = row;
        await player.Login();
        FindPresent(player, "届けもの");
        Assert.Single((await player.Post("/api/message/receive/", new { messageId = 900 }))["rewards"]!);
    }

    [Fact]
    public async Task WhatABattleHasBroughtAndAnUpdateTakesAwayComesLater()
    {
        var items = ItemMaster.GetAllDatas();
        var item = items.Values.Last();
        var player = await CreatePlayer();
        var start = await player.Post("/api/quest/start", new { questId = FirstQuest });
        // Puts the winnings into the open quest by hand: two pieces with a bonus of 150, which
        // come to 3 when they are paid as 150 percent.
        await Prepare(player, records => records.Quest.Value.Earned = [new(ResourceObjectType.Item, item.ItemId, 2, bonus: 150)]);

        items.Remove(item.ItemId);
        await player.Finish(FirstQuest, start);
        // Counted while the item is still gone. The present may show up only after the item is
        // back, which makes exactly one message more.
        var waiting = player.Records["messages"]!.Count();
        items[item.ItemId] = item;
        await player.Login();
        Assert.Equal(waiting + 1, player.Records["messages"]!.Count());
        Json.Same(3, FindPresent(player, "おあずかりの品")["objectValue"]);
    }

    [Fact]
    public async Task AnOfficeThatHasGrownBeyondTheLastLevelStillGivesPresents()
    {
        var player = await CreatePlayer();
        // Sets the office to level 3, which the tables packed below no longer know.
        await Prepare(player, records => (records.Office.Value.NowOfficeLevel, records.Office.Value.NowOfficeExp) = (3, 200));

        Content = PackedGame.Pack(tables => Change(Path.Combine(tables, "server", "office.json"), office =>
        {
            // Level 2 becomes the last one, so its upper bound goes too. The value's parent is the
            // property, and removing that takes away name and value together.
            office["levels"]![2]!.Remove();
            office["levels"]![1]!["until"]!.Parent!.Remove();
        }));
        await Restart();

        Assert.Equal(3, (await player.Post("/api/office/time/reward"))["rewards"]!.Count());
        // The office keeps the level it had reached and is not set back to the last one in the
        // table.
        Json.Same(3, player.Records["userOffice"]!["nowOfficeLevel"]);
    }

    [Theory]
    [InlineData("rewards")]
    [InlineData("eventType")]
    public async Task AQuestWhoseStepCannotBeReadEndsUnpaidAndCostsNothingElse(string member)
    {
        var player = await CreatePlayer();
        var story = (JObject)(await player.Post("/api/quest/start", new { questId = FirstQuest }))["event"]!;
        await player.Report(FirstQuest, story);
        // A deep copy, because Records goes on changing with later answers and would otherwise be
        // compared with itself.
        var records = (JObject)player.Records.DeepClone();

        // Puts a text where the step has a list or a number, so the open quest can't be read back.
        await Restart(() => Misfit("quest", $"Event.{member}"));
        await player.Login();

        Assert.Null((int?)(await player.Get("/api/quest/resume"))["questId"]);
        FindPresent(player, EndOfPerformance);
        Json.Same(records["items"], player.Records["items"]);
        Json.Same("", player.Records["questLogs"]![$"{FirstQuest}"]!["firstClearAt"]);
        // The broken run must not block the quest: it can be started afresh and played to its end.
        await player.Play(FirstQuest);
    }

    [Fact]
    public async Task WhoIsInNoQuestIsToldOfNoEnd()
    {
        var player = await CreatePlayer();
        await player.Play(FirstQuest);

        // The record is just as unreadable as in the test before, but no quest is open, so there
        // is nothing to apologise for.
        await Restart(() => Misfit("quest", "Effects"));
        await player.Login();

        Assert.Null((int?)(await player.Get("/api/quest/resume"))["questId"]);
        Assert.DoesNotContain(player.Records["messages"]!, message => (string)message.First!["subject"]! == EndOfPerformance);
    }

    [Fact]
    public async Task AnExpeditionWhoseBattleCannotBeReadIsScoredAndBeginsAnew()
    {
        var player = await CreatePlayer();
        var run = await Enter();
        var node = run["mapDatas"]![0]!["nodes"]![1]!;
        await player.Post("/api/unexplored/battle/start",
            new { unexploredId = 1, nodeId = node["nodeId"], battleEventId = node["eventId"] });
        // Both numbers are chosen to tell the outcomes apart: a tour that went on would still
        // stand at 3 instead of 1, and a high score of 7 is beaten only if the broken tour is
        // scored.
        await Prepare(player, records => (records.Roguelike.Value.SaveData.NowGen, records.Roguelike.Value.HighScore) = (3, 7));

        await Restart(() => Misfit("roguelike", "Battle.rewards"));

        Json.Same(1, (await Enter())["saveData"]!["nowGen"]);
        FindPresent(player, "探索中止のお知らせ");
        Assert.True((int)(await player.Get("/api/unexplored/history/get?unexploredId=1"))["history"]!["highScore"]! > 7);

        async Task<JToken> Enter() => (await player.Post("/api/unexplored/start", new { unexploredId = 1 }))["data"]!;
    }

    /// <summary>
    /// The messages lie under their ids, so First steps from the entry to the message itself.
    /// Single also fails when a present has been sent twice.
    /// </summary>
    private static JToken FindPresent(Caller player, string subject) =>
        player.Records["messages"]!.Select(message => message.First!).Single(message => (string)message["subject"]! == subject)["reward"]!;

    /// <summary>Gives a member of a player's record another form.</summary>
    private void Misfit(string kind, string member)
    {
        // Runs while the server is stopped, and without pooling, so that nothing keeps the file
        // open when it starts again.
        using var connection = new SqliteConnection($"Data Source={DataFile};Pooling=False");
        connection.Open();
        using var change = connection.CreateCommand();
        change.CommandText = $"UPDATE records SET json = json_replace(json, '$.{member}', 'none') WHERE kind = '{kind}'";
        // The update counts the rows it finds. One is right for a single player; none would mean
        // that the kind isn't stored.
        Assert.Equal(1, change.ExecuteNonQuery());
    }

    private static void Change(string file, Action<JObject> change)
    {
        // The file lies in the folder that Pack hands to its action, so the change ends up in the
        // packed content.
        var table = JObject.Parse(File.ReadAllText(file));
        change(table);
        File.WriteAllText(file, table.ToString());
    }
}
