/*
 * Tests the expedition's portal: the story and help of the first visit, what the player's record
 * makes it show, and the ways into the map and back. The portal asks the server for the record
 * when it opens, so prepared answers and refusals must be in place before that. Requests received
 * by the server are counted as proof of what the game did or did not send.
 */
using Quillfen.Game.Questselect;
using Quillfen.Game.Tutorial;
using Xunit;

namespace Quillfen.Tests;

public sealed class RoguePortalTests : PortalTest
{
    private const string History = "/api/unexplored/history/get";

    private RoguePortalPresenter Portal => Shown<RoguePortalPresenter>();

    [Fact]
    public void TheFirstVisitPlaysTheStoryThenTheHelpAndLaterVisitsNeither()
    {
        // Leaves the story's tutorial unplayed. Visit is avoided because it would mark the help as
        // seen.
        Start(changes: """{ "tutorialsLeft": ["RogueStartScenario"] }""");
        StartHome();
        TapAndSettle("EventButton");
        Sounds.Clear();
        TapBanner(Expedition);
        // The portal must not speak while the story is about to play over it. Sounds was cleared
        // just before the tap, so the home's own voices do not count.
        Assert.DoesNotContain(Sounds, sound => sound is { Channel: SoundChannel.Voice, SoundEvent: SoundEvent.PlayNow });
        Assert.Equal("roguelike_start", SkipStory());
        WaitForScreen<TutorialScrollWindow>();
        TapAndSettle("SkipButton");
        Assert.StartsWith("bgm_map", Music);
        // Single also fails if the flag is sent twice.
        Assert.Equal(41, (int)Server.BodiesOf("/api/user/tutorial/flag/key/set").Single()["tutorialFlag"]!);

        GoBack();
        TapAndSettle("EventButton");
        TapBanner(Expedition);
        Assert.Equal((null, false), (Story, IsShown<TutorialScrollWindow>()));

        TapAndSettle("ScenarioButton");
        Assert.Equal("roguelike_start", SkipStory());
        Assert.True(Driver.CanReach(WaitForScreen<RoguePortalPresenter>().StartButton.Object));
        // Covers the whole test: two entries from the list and one return from the replayed story
        // make two requests in all.
        Assert.Equal(2, Server.BodiesOf(History).Count);
    }

    /// <summary>
    /// An expected score of null means that the score is hidden because a run is in progress; the
    /// crown is then hidden too, even at 2300 of 2300. A past endAt outweighs the run: the score
    /// returns and the start is closed. A record of null counts as 0 of 0 and still allows a start.
    /// </summary>
    [Theory]
    [InlineData("""{ "highScore": 1200, "maxScore": 2300 }""", "1,200<size=26>/2,300</size>", false, "探索に出る", true)]
    [InlineData("""{ "highScore": 2300, "maxScore": 2300 }""", "2,300<size=26>/2,300</size>", true, "探索に出る", true)]
    [InlineData("""{ "highScore": 2300, "maxScore": 2300, "playData": { "nowGen": 6 } }""", null, false, "探索をつづける", true)]
    [InlineData("""{ "maxScore": 9, "playData": { "nowGen": 6 }, "endAt": "2020-01-01 00:00:00" }""", "0<size=26>/9</size>", false,
        "終了しました", false)]
    [InlineData("null", "0<size=26>/0</size>", false, "探索に出る", true)]
    public void TheRecordDecidesWhatThePortalShows(string history, string? highScore, bool hasCrown, string start, bool canStart)
    {
        Start();
        Server.AnswerNext(History, new JObject { ["history"] = JToken.Parse(history) });
        Visit(Expedition);

        Assert.Equal(highScore, Portal.NowHighScore.IsActive ? Portal.HighScoreText.Value : null);
        Assert.Equal((highScore is null, hasCrown), (Portal.NowInfo.IsActive, Portal.Crown.IsActive));
        Assert.Equal((start, canStart), (Portal.StartButtonText.Value, Portal.StartButton.Interactable));
    }

    [Fact]
    public void TheEntranceClosesAtTheEventsEnd()
    {
        Start();
        EventMaster.Find(Expedition)!.EndTimeString = In(TimeSpan.FromHours(1));
        Visit(Expedition);
        Assert.True(Portal.StartButton.Interactable);

        // One minute past the end, with the button still drawn as enabled. The tap has to check
        // the time again, send no request for a run and switch the button off.
        PassTime(TimeSpan.FromMinutes(61));
        TapAndSettle("StartButton");
        Assert.Empty(Server.BodiesOf(StartRun));
        Assert.False(Portal.StartButton.Interactable);
    }

    [Fact]
    public void ARecordThatIsGivenUpLeavesAnEmptyPortalThatCanBeUsed()
    {
        Start();
        Preferences.Set("Expedition", 1);
        StartHome();
        // Refused only after the home is open, and the portal is then requested by message, so the
        // refusal meets the portal's own request.
        Server.RefuseNext(History);
        WindowMessage.CreateRoguePortalWindow(HomeScene, Expedition, isBack: false).PublishWithOverlay();
        Tap("CancelButton");

        Assert.False(WaitForScreen<RoguePortalPresenter>().Crown.IsActive);
        Assert.True(Driver.CanReach(Portal.StartButton.Object));
    }

    [Fact]
    public void TheMapLeadsBackToThePortalWhichShowsTheRunAndItsMissions()
    {
        StartWithRun(wins: 3);
        Visit(Expedition);
        Tap("StartButton");
        WaitForMap();
        var isHomeSeen = false;
        // Looks at each frame, because a home that flashes up briefly would be gone by the time
        // the portal is ready. It has to be attached before the tap that leaves the map.
        Driver.FrameEnded += () => isHomeSeen |= Driver.Sees("HomePresenter");
        Driver.Tap(Shown<Game.Event.Roguelike.RogueWindow>().Button.Object);
        WaitForScreen<RoguePortalPresenter>();

        Assert.False(isHomeSeen);
        Assert.True(Driver.Sees("3", Portal.NowInfo));
        Assert.Equal((true, "2"), (Portal.MissionChecker.Checker.IsActive, Portal.MissionChecker.CheckerValueText.Value));
        Assert.True(Driver.CanReach(Portal.StartButton.Object));
        Assert.StartsWith("bgm_map", Music);

        GoBack();
        Assert.True(Driver.CanReach(Driver.WaitFor("EventButton")));
        Assert.StartsWith("bgm_home", Music);
    }
}
