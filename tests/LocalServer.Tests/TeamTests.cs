/*
 * Saves teams, takes them into quests and changes the list of friends through the requests of a
 * client. The team tests edit a copy of team 1 from the player's records, send it, and then look
 * at the records or at the battle that follows. The friend tests take their players from the lists
 * that the server gives a new player, so they need no second client.
 */
namespace Quillfen.Tests;

public class TeamTests : ServerTest
{
    [Fact]
    public async Task ATeamIsKeptAndGoesIntoTheQuest()
    {
        var player = await CreatePlayer();
        // The edits go into a copy. Changing the records themselves would make the later
        // comparison pass without the server having kept anything.
        var team = (JObject)player.Records["teams"]!["1"]!.DeepClone();
        var places = (JArray)team["positions"]!;
        // The list has to be made before the places change, as it keeps the old order for the swap
        // and for the check at the end.
        var heroes = places.Select(place => (int)place["heroCardId"]!).ToList();
        (places[0]["heroCardId"], places[1]["heroCardId"], places[2]["heroCardId"]) = (heroes[1], heroes[0], 0);
        (places[0]["sidekickCardId"], places[1]["sidekickCardId"]) = (places[1]["sidekickCardId"], places[0]["sidekickCardId"]);
        team["teamName"] = "雨の日";

        await player.Post("/api/team/save", new { teams = team });
        // The login fetches the records from the server again, so the comparison sees what was
        // stored.
        await player.Login();

        Json.Same(team, player.Records["teams"]!["1"]);
        var story = (JObject)(await player.Post("/api/quest/start", new { questId = 101001 }))["event"]!;
        var battle = (await player.Report(101001, story))["event"]!;
        // The first two heroes are swapped and the third place is empty. The battle closes the
        // gap, so the fourth hero follows as the third member.
        Assert.Equal([heroes[1], heroes[0], heroes[3]], battle["team"]!["member"]!.Select(hero => (int)hero["heroCardId"]!));
    }

    [Fact]
    public async Task NobodyStandsInATeamTwice()
    {
        var player = await CreatePlayer();
        var team = (JObject)player.Records["teams"]!["1"]!.DeepClone();
        // The hero of the first place is put into the second as well, which makes the whole team
        // invalid.
        team["positions"]![1]!["heroCardId"] = team["positions"]![0]!["heroCardId"];
        await player.Refused("/api/team/save", new { teams = team });
    }

    [Fact]
    public async Task TheTeamOfAQuestIsOfferedAgain()
    {
        var player = await CreatePlayer();
        await player.Play(101001);
        var team = (JObject)player.Records["teams"]!["1"]!.DeepClone();
        // The team is saved for 101002 before that quest is played, so that its team step can
        // offer it.
        await player.Post("/api/quest/prevteam/save", new { questId = 101002, teams = team });
        var steps = await player.Play(101002);
        var offered = Assert.Single(steps, step => (int)step["eventType"]! == 1)["temporaryQuestTeam"]!;
        Json.Same(2, offered["teamType"]);
        // The offered team has a type of its own, so the heroes and sidekicks are compared and not
        // the whole records.
        Assert.Equal(Members(team), Members(offered));

        static IEnumerable<(int Hero, int Sidekick)> Members(JToken team) =>
            team["positions"]!.Select(place => ((int)place["heroCardId"]!, (int)place["sidekickCardId"]!));
    }

    [Fact]
    public async Task FriendsComeAndGo()
    {
        var player = await CreatePlayer();
        var lists = (await player.Get("/api/friend/get"))["userList"]!;
        var (friend, asking) = ((int)lists["friendList"]![0]!["playerId"]!, (int)lists["receivedList"]![0]!["playerId"]!);

        Json.Same(0, (await player.Post("/api/friend/request/accept", new { playerId = asking }))["listStatus"]);
        // Accepting the same player twice gives the same status and no refusal.
        Json.Same(0, (await player.Post("/api/friend/request/accept", new { playerId = asking }))["listStatus"]);
        // The request that cancels also ends a friendship that exists already.
        lists = (await player.Post("/api/friend/request/cancel", new { playerId = friend }))["userList"]!;

        Assert.Contains(asking, lists["friendList"]!.Select(one => (int)one["playerId"]!));
        Assert.DoesNotContain(friend, lists["friendList"]!.Select(one => (int)one["playerId"]!));
        Json.Same(friend, (await player.Get($"/api/friend/search?playerId={friend}&"))["userInfo"]!["playerId"]);
        // An id that finds nobody gives a null user and no refusal.
        Assert.Equal(JTokenType.Null, (await player.Get("/api/friend/search?playerId=5&"))["userInfo"]!.Type);
    }

    [Fact]
    public async Task OnlyANewFriendCountsForTheMission()
    {
        const int newFriend = 2010;
        var player = await CreatePlayer();
        var lists = (await player.Get("/api/friend/get"))["userList"]!;

        // This player is a friend already, so the request has to leave the mission open. The next
        // one goes to somebody who isn't a friend yet, and fulfils it.
        await player.Post("/api/friend/request/send", new { playerId = lists["friendList"]![0]!["playerId"] });
        Assert.False(IsCleared());
        await player.Post("/api/friend/request/send", new { playerId = lists["receivedList"]![0]!["playerId"] });
        Assert.True(IsCleared());

        // The mission may have no record until something counts for it, and a missing one is taken
        // as not cleared. The records are read anew at each call.
        bool IsCleared() => (bool?)player.Records["missions"]?[$"{newFriend}"]?["isCleared"] ?? false;
    }
}
