/*
 * Plays tours over a map of battles through the web API. Enter begins a tour or takes up the open
 * one and returns the run, with its map and saved state. From that the helpers work out which
 * places can be reached, start a battle at one of them and report it won with one of the offered
 * skills. Each win moves the tour one stop on, and after the last the tour is ended and scored.
 * The tests also repeat, leave or change these calls midway, to see that nothing counts twice.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Data;
using Quillfen.Game.Event.Roguelike;

namespace Quillfen.Tests;

public class RoguelikeTests : ServerTest
{
    /// <summary>
    /// SkillReward is the reward type by which offered skills are told from other rewards; LastStop
    /// is the number of battles in a tour.
    /// </summary>
    private const int SkillReward = 13, LastStop = 8;

    [Fact]
    public async Task ATourEndsAfterTheLastStopAndCounts()
    {
        var player = await CreatePlayer();
        for (var stop = 1; stop <= LastStop; stop++)
        {
            // Asked anew at each stop, which doesn't begin another tour: the stop goes on counting
            // and the skills chosen so far are kept, one for each battle won.
            var run = await Enter(player);
            Json.Same(stop, run["saveData"]!["nowGen"]);
            Assert.Equal(stop - 1, run["saveData"]!["observerSkillIds"]!.Count());
            var (node, battle) = await Fight(player, run);
            var skills = SkillsOf(battle).ToList();
            // After the last battle there is no further stop to use a skill at, so none is offered
            // and 0 is sent as the choice.
            Assert.Equal(stop == LastStop ? 0 : 3, skills.Count);
            Assert.DoesNotContain(skills, skill => SkillMaster.Find(skill)!.Timing == SkillTiming.Others);
            // A skill that wasn't offered is refused, and the refusal leaves the win open for the
            // proper report that follows.
            await player.Refused("/api/unexplored/battle/end", new { unexploredId = 1, nodeId = node, selectSkillId = 1 });
            await player.Post("/api/unexplored/battle/end",
                new { unexploredId = 1, nodeId = node, selectSkillId = skills.FirstOrDefault() });
        }

        Assert.Equal(LastStop + 1, (int)(await Ask(player, "savedata/get"))["saveData"]!["nowGen"]!);
        await player.Post("/api/unexplored/end", new { unexploredId = 1 });
        // The second end is accepted but adds nothing. If it counted, the total below would be
        // 4600 instead of 2300.
        await player.Post("/api/unexplored/end", new { unexploredId = 1 });

        var history = (await Ask(player, "history/get"))["history"]!;
        Assert.Equal((2300, 2300, 2300), ((int)history["totalScore"]!, (int)history["highScore"]!, (int)history["maxScore"]!));
        Assert.Empty(history["playData"]!);
        Json.Same(1, (await Enter(player))["saveData"]!["nowGen"]);
    }

    [Fact]
    public async Task AWinThatIsReportedTwiceCountsOnceAndStillTellsWhatItBrought()
    {
        var player = await CreatePlayer();
        var (node, battle) = await Fight(player, await Enter(player));
        var first = await player.Post("/api/unexplored/battle/end",
            new { unexploredId = 1, nodeId = node, selectSkillId = battle["rewards"]!.Last!["objectId"] });
        var progress = (await Ask(player, "savedata/get"))["saveData"];
        var second = await player.Post("/api/unexplored/battle/end",
            new { unexploredId = 1, nodeId = node, selectSkillId = battle["rewards"]!.Last!["objectId"] });

        Json.Same(progress, (await Ask(player, "savedata/get"))["saveData"]);
        Assert.NotEmpty(first["users"]!);
        // The changed records are grouped by table; First steps from a table's name to its
        // entries.
        foreach (var record in first["users"]!.SelectMany(table => table.First!).Cast<JProperty>())
        {
            // The record's path is cut to begin at "users", so that it can be looked up from the
            // root of the second answer. That answer must hold at least each record of the first,
            // with the same content.
            Json.Same(record.Value, second.SelectToken(record.Value.Path[record.Value.Path.IndexOf("users")..]));
        }

        // The repeat is allowed for the place just won, not for another one.
        await player.Refused("/api/unexplored/battle/end", new { unexploredId = 1, nodeId = 1, selectSkillId = 0 });
    }

    [Fact]
    public async Task ABattleThatWasLeftIsTheSameOneLater()
    {
        var player = await CreatePlayer();
        var (node, battle) = await Fight(player, await Enter(player));
        var run = await Enter(player);
        Json.Same(1, run["saveData"]!["progress"]);
        // The choices follow from the places cleared. A battle that has merely begun clears none,
        // so the same places are still listed.
        var choices = Choices(run).ToList();
        Json.Same(battle, (await Start(player, run, node))["entity"]);
        // Once a battle has begun, its neighbours are closed; otherwise a player could look into
        // each and take the best offer.
        foreach (var other in choices.Where(other => other != node))
        {
            await player.Refused("/api/unexplored/battle/start",
                new { unexploredId = 1, nodeId = other, battleEventId = EventOf(run, other) });
        }

        await player.Post("/api/unexplored/retire", new { unexploredId = 1 });
        Json.Same(0, (await Ask(player, "history/get"))["history"]!["totalScore"]);
        // Giving up ends the battle as well, so it can't be reported as won afterwards.
        await player.Refused("/api/unexplored/battle/end", new { unexploredId = 1, nodeId = node, selectSkillId = 0 });
    }

    [Fact]
    public async Task NobodyJumpsAheadOrGoesAlone()
    {
        var player = await CreatePlayer();
        var run = await Enter(player);
        // The last place of the map lies beyond the first choices, so no way leads there yet.
        var far = run["mapDatas"]![0]!["nodes"]!.Last!;
        await player.Refused("/api/unexplored/battle/start",
            new { unexploredId = 1, nodeId = far["nodeId"], battleEventId = far["eventId"] });

        var team = (JObject)run["saveData"]!["team"]!;
        foreach (var place in team["positions"]!)
        {
            // 0 stands for an empty place. The team is changed inside the run's own JSON and sent
            // back whole.
            place["heroCardId"] = place["sidekickCardId"] = 0;
        }

        await player.Post("/api/unexplored/team/save", new { teams = team });
        // This place could be entered with a team, so the refusal is due to the missing heroes.
        // Saving the empty team was still accepted.
        var first = Choices(run).First();
        await player.Refused("/api/unexplored/battle/start", new { unexploredId = 1, nodeId = first, battleEventId = EventOf(run, first) });
    }

    /// <summary>Every place can be reached, whatever the map looks like.</summary>
    [Fact]
    public async Task EveryPlaceLiesOnAWay()
    {
        var player = await CreatePlayer();
        // The map differs from tour to tour, so one alone would prove little. Giving up makes the
        // next Enter draw a new one.
        for (var tour = 0; tour < 20; tour++)
        {
            var nodes = (await Enter(player))["mapDatas"]![0]!["nodes"]!;
            // With one place that has none before it and one that has none after it, each other
            // place has a neighbour on both sides, and so lies on a way from the start to the end.
            Assert.Single(nodes, node => !node["beforeNodeIds"]!.Any());
            Assert.Single(nodes, node => !node["nextNodeIds"]!.Any());
            await player.Post("/api/unexplored/retire", new { unexploredId = 1 });
        }
    }

    /// <summary>The answer to the first start can be lost, and the team changed before the next.</summary>
    [Fact]
    public async Task AStartThatIsAskedForAgainTakesTheTeamThatStandsNow()
    {
        var player = await CreatePlayer();
        var run = await Enter(player);
        var (node, battle) = await Fight(player, run);
        var team = (JObject)run["saveData"]!["team"]!;
        team["positions"]![0]!["heroCardId"] = team["positions"]![0]!["sidekickCardId"] = 0;
        await player.Post("/api/unexplored/team/save", new { teams = team });

        var again = (await Start(player, run, node))["entity"]!;
        // The repeated start brings the same heroes without the first, who was taken out in
        // between.
        Assert.Equal(battle["team"]!["member"]!.Skip(1).Select(hero => hero["heroCardId"]),
            again["team"]!["member"]!.Select(hero => hero["heroCardId"]));
        // The offer stays as it was first drawn, so asking again is no way to a better one.
        Json.Same(battle["rewards"], again["rewards"]);
        var chosen = (await Ask(player, "savedata/get"))["saveData"]!["characterStatus"]!["characterStatus"]!;
        // Counts how often each hero was chosen. The first one's count is taken back, and the
        // others aren't counted twice for the repeated start.
        Assert.Equal([0, 1, 1, 1], chosen.Select(hero => (int)hero["selectCount"]!));
    }

    [Fact]
    public async Task ANewPlayersHeroesFightAboveTheirLevelForLittleExperience()
    {
        var player = await CreatePlayer();
        var (_, battle) = await Fight(player, await Enter(player));
        // Two levels are compared: the hero's own stays at 1, while the strength in this battle is
        // computed for level 36.
        Assert.All(battle["team"]!["member"]!, hero => Assert.Equal((1, 36), ((int)hero["level"]!, (int)hero["parameter"]!["level"]!)));
        Assert.DoesNotContain(battle["rewards"]!, reward => (int)reward["rewardType"]! == (int)ResourceObjectType.Item);
    }

    [Fact]
    public async Task RareSkillsAreFoundAfterHardBattles()
    {
        const int normal = 1, elite = 2, rare = 3;
        var (player, seen) = (await CreatePlayer(), new HashSet<int>());
        // Which battles a map offers is left to chance, so up to a hundred tours are tried, and
        // the search ends at the first elite battle.
        for (var tour = 0; tour < 100 && !seen.Contains(elite); tour++)
        {
            await Win(player);
            var run = await Enter(player);
            var kinds = run["mapDatas"]![0]!["events"]!.ToLookup(row => (int)row["eventId"]!, row => (int)row["battleType"]!);
            // Takes the hardest battle within reach, since a higher battle type means a harder
            // one. This finds an elite sooner than a fixed choice would.
            var node = Choices(run).MaxBy(node => kinds[EventOf(run, node)].First());
            var kind = kinds[EventOf(run, node)].First();
            var offered = SkillsOf((await Start(player, run, node))["entity"]!)
                .Select(skill => UnexploredSupportSkillMaster.Find(skill)!.Rarity);
            // Works in both directions: after a normal battle no offered skill may be rare, after
            // any other each must be.
            Assert.All(offered, rarity => Assert.Equal(kind != normal, rarity == rare));
            seen.Add(kind);
            await player.Post("/api/unexplored/retire", new { unexploredId = 1 });
        }

        // Without this, a hundred tours of normal battles would pass and say nothing about the
        // rare skills.
        Assert.Contains(elite, seen);
    }

    [Fact]
    public async Task TheLastBossBringsSouvenirsOnceADay()
    {
        const int finished = 13102, medals = 240;
        var player = await CreatePlayer();
        // Each pair holds the days that pass before the tour and the souvenirs owned after it. The
        // second tour falls on the same day and adds none; the third, a day later, brings the
        // second.
        foreach (var (days, souvenirs) in new[] { (0, 1), (0, 1), (1, 2) })
        {
            Clock.Move(TimeSpan.FromDays(days));
            await player.Login();
            for (var stop = 1; stop <= LastStop; stop++)
            {
                await Win(player);
            }

            await player.Post("/api/unexplored/end", new { unexploredId = 1 });
            Assert.Equal(souvenirs, player.Records["messages"]!.Count(message => (int?)message.First!["reward"]!["objectId"] == medals));
            // The mission stands at 1 after each of the three tours, so finishing again doesn't
            // raise it.
            Json.Same(1, player.Records["missions"]![$"{finished}"]!["progress"]);
        }
    }

    private static async Task Win(Caller player)
    {
        var (node, battle) = await Fight(player, await Enter(player));
        // At the last stop no skill is offered, and FirstOrDefault then gives the 0 that the
        // server expects.
        await player.Post("/api/unexplored/battle/end",
            new { unexploredId = 1, nodeId = node, selectSkillId = SkillsOf(battle).FirstOrDefault() });
    }

    private static IEnumerable<int> SkillsOf(JToken battle) =>
        battle["rewards"]!.Where(reward => (int)reward["rewardType"]! == SkillReward).Select(reward => (int)reward["objectId"]!);

    private static async Task<JToken> Enter(Caller player) =>
        (await player.Post("/api/unexplored/start", new { unexploredId = 1 }))["data"]!;

    private static Task<JObject> Ask(Caller player, string what) => player.Get($"/api/unexplored/{what}?unexploredId=1");

    private static async Task<(int Node, JToken Battle)> Fight(Caller player, JToken run)
    {
        // Any place within reach would do. Taking the last one keeps the choice the same for a
        // given map.
        var node = Choices(run).Last();
        return (node, (await Start(player, run, node))["entity"]!);
    }

    /// <summary>
    /// The event must be the one that the map has at this place, so it is looked up in the run
    /// instead of being passed in.
    /// </summary>
    private static Task<JObject> Start(Caller player, JToken run, int node) =>
        player.Post("/api/unexplored/battle/start", new { unexploredId = 1, nodeId = node, battleEventId = EventOf(run, node) });

    /// <summary>The places that lie behind the last one cleared.</summary>
    private static IEnumerable<int> Choices(JToken run) =>
        Node(run, (int)run["saveData"]!["clearNodeIds"]!.Last!)["nextNodeIds"]!.Values<int>();

    private static int EventOf(JToken run, int node) => (int)Node(run, node)["eventId"]!;

    /// <summary>
    /// Place ids are unique within a map; Single fails at once if one is missing or appears twice.
    /// </summary>
    private static JToken Node(JToken run, int id) => run["mapDatas"]![0]!["nodes"]!.Single(node => (int)node["nodeId"]! == id);
}
