using Quillfen.Game.Data;

namespace Quillfen.Tests;

/// <summary>An update of the game takes away what a player is in the middle of.</summary>
[Collection(nameof(InsertedRowTests))] // All servers of a process share the tables.
public class RemovedRowTests : ServerTest
{
    private const int OtherJob = 11, Job = 12, Ticket = 260, FirstQuest = 101001;

    /// <summary>A ticket saves half an hour, and the job takes two.</summary>
    [Theory]
    [InlineData(1.2, 3)]
    [InlineData(20, 4)]
    public async Task WhoIsOnAJobThatIsGoneComesHomeWithTicketsForTheTime(double hours, int tickets)
    {
        var player = await CreatePlayer();
        var heroes = player.Records["cards"]!.Children<JProperty>().Select(card => int.Parse(card.Name)).Take(1).ToList();
        await Send(slotId: 1, Job);
        Clock.Move(TimeSpan.FromHours(hours));

        Content = PackedGame.Pack(tables => Change(Path.Combine(tables, "sales.json"), sales => sales["main-street"]!["sales"]![1]!.Remove()));
        await Restart();
        await player.Login();

        var present = FindPresent(player, "営業中止のお知らせ");
        Assert.Equal((Ticket, tickets), ((int)present["objectId"]!, (int)present["objectValue"]!));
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
        var (hero, other, sidekick) = ((int)team[0]!["heroCardId"]!, (int)team[1]!["heroCardId"]!, (int)team[1]!["sidekickCardId"]!);
        await player.Post("/api/sales/start", new { salesId = Job, slotId = 1, member = new[] { hero, other }, sidekickMember = Array.Empty<int>() });
        Clock.Move(TimeSpan.FromHours(2));

        Content = PackedGame.Pack(_ => { });
        await Restart();
        CardMaster.GetAllDatas().Remove(hero);
        SidekickMaster.GetAllDatas().Remove(sidekick);
        await player.Login();

        Assert.Equal([other], (await player.Post("/api/sales/end", new { slotId = 1 }))["salesResult"]!["members"]!.Values<int>());
        var battle = (await player.Play(FirstQuest)).First(step => step["team"] is not null);
        Assert.Equal((other, JTokenType.Null), ((int)battle["team"]!["member"]![0]!["heroCardId"]!, battle["team"]!["member"]![0]!["sidekick"]!.Type));
        await player.Post("/api/unexplored/start", new { unexploredId = 1 });
    }

    [Fact]
    public async Task AnOfficeThatHasGrownBeyondTheLastLevelStillGivesPresents()
    {
        var player = await CreatePlayer();
        await Prepare(player, records => (records.Office.Value.NowOfficeLevel, records.Office.Value.NowOfficeExp) = (3, 200));

        Content = PackedGame.Pack(tables => Change(Path.Combine(tables, "server", "office.json"), office =>
        {
            office["levels"]![2]!.Remove();
            office["levels"]![1]!["until"]!.Parent!.Remove();
        }));
        await Restart();

        Assert.Equal(3, (await player.Post("/api/office/time/reward"))["rewards"]!.Count());
        Json.Same(3, player.Records["userOffice"]!["nowOfficeLevel"]);
    }

    private static JToken FindPresent(Caller player, string subject) =>
        player.Records["messages"]!.Select(message => message.First!).Single(message => (string)message["subject"]! == subject)["reward"]!;

    private static void Change(string file, Action<JObject> change)
    {
        var table = JObject.Parse(File.ReadAllText(file));
        change(table);
        File.WriteAllText(file, table.ToString());
    }
}
