/*
 * Tries out the test bench itself: the prepared players, the changes made to them in JSON, the
 * server's clock, and requests that are held, refused, dropped or slowed down. The network tests
 * share Take, which posts one mission request. They set up the server's behaviour before calling
 * it, and most then look at the mission's IsReceived to learn whether the server carried it out.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Tutorial;
using Xunit;

namespace Quillfen.Tests;

/// <summary>What every test as a named player relies on.</summary>
public sealed class SandboxTests : PlayerTest
{
    private const string TakeMission = "/api/mission/end";
    private const int Coin = 20, ClearedMission = 2005;

    [Fact]
    public void TheGrownPlayerComesHomeWithoutDownloadOrTutorial()
    {
        StartHome();
        Assert.True(Driver.Sees("42"));
        Assert.Empty(ResourceLoader.GetLocalBundles());
        Tap("MissionButton");
        Driver.WaitUntil(() => Stage.WindowsOf(HomeScene).WindowStack.Count == 2, "a window over the home");
    }

    [Fact]
    public void ATestChangesThePlayer()
    {
        Start(changes: """{ "rank": 50, "items": { "20": 7 }, "heroes": { "123": null, "122": { "level": 12 } } }""");
        Assert.Equal((50, 7), (UserProfile.Instance!.UserRank, UserItem.Find(Coin)!.Value));
        // The JSON names heroes without the last digit of their card: 123 is looked up as 1233 and
        // 122 as 1223.
        Assert.Null(UserHeroCard.Find(1233));
        Assert.Equal(12, UserHeroCard.Find(1223)!.Level);
    }

    [Fact]
    public void TheServersClockCanBeSetAndMoved()
    {
        var start = new DateTimeOffset(2027, 1, 5, 3, 0, 0, TimeSpan.Zero);
        Server.Clock.Set(start);
        Start();
        PassTime(TimeSpan.FromHours(5));
        // The clock was set before the start, so the range leaves half an hour for the time that
        // starting takes.
        Assert.InRange((WallClock.Instance.NowUTC - start).TotalHours, 5, 5.5);
    }

    [Fact]
    public void AHeldRequestIsCarriedOutAtItsRelease()
    {
        Start();
        var held = Server.HoldNext(TakeMission);
        var request = Take();
        // Once the request has reached the server, a task that stays unfinished proves that it is
        // held and not merely on its way.
        WaitFor(held);
        Pass(2);
        Assert.False(request.IsCompleted);

        held.Release();
        Run(() => request);
        Assert.True(UserMission.Find(ClearedMission)!.IsReceived);
    }

    [Fact]
    public void ARefusalReachesThePlayerAndChangesNothing()
    {
        Open(HomeScene);
        Server.RefuseNext(TakeMission, "だめです。");
        _ = Take();
        Driver.WaitUntil(() => TreeText.Of(Host).Contains("だめです。"), "the message");
        // A fresh login replaces the client's records with the server's, so the flag below tells
        // what happened there.
        Run(() => UserAPIConnector.LoginUser(checkNewData: false));
        Assert.False(UserMission.Find(ClearedMission)!.IsReceived);
    }

    [Fact]
    public void ADroppedResponseIsAskedForAgain()
    {
        Start();
        Server.DropNext(TakeMission, times: 2);
        Run(Take);
        // Two lost answers and the one that arrives make three requests with the same body.
        Assert.Equal([ClearedMission, ClearedMission, ClearedMission],
            Server.BodiesOf(TakeMission).Select(body => (int)body["missionId"]!));
        Assert.True(UserMission.Find(ClearedMission)!.IsReceived);
    }

    [Fact]
    public void OnASlowLineARequestTakesTheGamesTime()
    {
        Start();
        Server.Delay = _ => TimeSpan.FromSeconds(3);
        var (begin, request) = (Host.Time.Now, Take());
        Run(() => request);
        // Measured on the host's clock: three seconds of delay and up to half a second for
        // everything else.
        Assert.InRange(Host.Time.Now - begin, 3, 3.5);
    }

    /// <summary>Only what was won in between makes them strong enough, and the story's last act gives a hero away.</summary>
    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(8, 10, 15)]
    [InlineData(32, 40, 50)]
    public void ANewcomerHasWhatTheStoryBrings(int wins, int lowest, int highest)
    {
        const int given = 1025;
        Start("new", $$"""{ "story": {{wins}} }""");
        Assert.Equal(wins, UserQuestLog.GetAllValues().Count(quest => quest.IsCleared));
        Assert.All(UserTeam.Find(1)!.GetTeamHero(), hero => Assert.InRange(hero.Level, lowest, highest));
        // Card 1025 is there after 32 wins and still missing after 8.
        Assert.Equal(wins == 32, UserHeroCard.Find(given) is not null);
        Assert.Equal(wins > 1, UserProfile.Instance!.TutorialFlags.HasFlag(TutorialType.Home));
        Assert.False(UserProfile.Instance.TutorialFlags.HasFlag(TutorialType.SalesStatus));
    }

    private static Task Take() => APIServerConnector.Post(TakeMission, new() { ["missionId"] = ClearedMission }).Send();
}
