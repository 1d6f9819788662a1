/*
 * Opens the home scene as a test player and checks what its badges, buttons, seasonal overlays,
 * notices and banners show and where they lead. A test usually prepares the player with Start,
 * changes master data or the server's clock, opens home with StartHome or Open, and then reads the
 * screen through Driver. That order matters, since the tests expect home to reflect what was true
 * when it opened. Where the data changes after that, OpenHomeAnew unloads the scene and adds it
 * again. Tests of locked features also look at the requests and window messages sent, not only at
 * the screen.
 */
using Quillfen.Game.Home;
using Quillfen.Game.Questselect;
using Xunit;

namespace Quillfen.Tests;

public sealed class HomeCommandTests : PlayerTest
{
    [Fact]
    public void TheSalesBadgeLightsWhenAJobEnds()
    {
        // The job was begun an hour before. Passing another hour less 20 seconds brings it to
        // about 1:59:40, where the badge must still be dark, and 21 more seconds carry it just
        // past two hours. The badge therefore has to light while home stays open, without a
        // reload.
        Start(changes: """{ "salesSlotsBought": [], "sales": { "1": { "hoursAgo": 1 } } }""");
        StartHome();
        Assert.Equal((false, true), (Driver.Sees("SalesBadge"), Driver.Sees("EventSalesNotice")));

        PassTime(TimeSpan.FromHours(1) - TimeSpan.FromSeconds(20));
        Assert.False(Driver.Sees("SalesBadge"));
        Driver.Seconds(21);
        Assert.True(Driver.Sees("SalesBadge"));
    }

    [Fact]
    public void TheSalesMarkGoesWithTheEvent()
    {
        const int stalls = 201;
        Start();
        // Altered after Start and before home opens, so that home is built with an event whose end
        // already lies in the past.
        RegionMaster.Find(stalls)!.EndTimeString = "2001-01-01 00:00:00";
        StartHome();
        Assert.False(Driver.Sees("EventSalesNotice"));
    }

    [Fact]
    public void TheStoryAfterThePremiereStartsByItselfAndOpensTheOffice()
    {
        // Six chapters of act 101 are cleared, so the seventh is next. Opening home must play it
        // unasked, which SkipStory confirms by returning "act1-7".
        Start(changes: """{ "chapters": { "101": 6 } }""");
        Open(HomeScene, []);
        Assert.Equal("act1-7", SkipStory());
        Driver.WaitUntil(() => IsHome, "the home scene");
        Driver.Settle();

        Assert.Equal((true, false), (Driver.Sees("OfficeBadge"), Driver.Sees("OfficeLockImage")));
        // Single fails on no request as well as on two: the office has to be fetched once it
        // opens, and only once.
        Assert.Single(Server.BodiesOf("/api/office/get"));
    }

    [Theory]
    [InlineData(5, "UI_HOME_QUEST_NOTE")]
    [InlineData(7, "UI_HOME_QUEST_NOTE_TOLD")]
    public void TheQuestButtonLeadsOnWithTheStoryAsLongAsThatGoesOn(int clearedOfTheLastAct, string note)
    {
        // With 5 chapters of act 105 cleared the story still goes on and the button carries the
        // usual note; with 7 it is told to its end and the note changes.
        Start(changes: $$"""{ "chapters": { "104": 6, "105": {{clearedOfTheLastAct}} } }""");
        Open(HomeScene, []);
        Assert.True(Driver.Sees(GameText.Get(note)));
    }

    [Fact]
    public void AClosedOfficeTellsHowItOpens()
    {
        Start("new", """{ "tutorialsLeft": [] }""");
        PassTime(TimeSpan.FromHours(9));
        StartHome();
        Assert.Equal((false, true), (Driver.Sees("OfficeBadge"), Driver.Sees("OfficeLockImage")));
        Tap("OfficeButton");
        Driver.WaitFor(GameText.Get("UI_OFFICE_LOCKED"));
        // The locked button must answer with a window alone; a request here would mean that the
        // lock was checked too late.
        Assert.Empty(Server.BodiesOf("/api/office/get"));
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 1)]
    public void TheSeasonHasOverlaysOfItsOwnUntilItsLastDay(int daysAfterTheEnd, int overlays)
    {
        Start();
        // The hour taken off puts the two cases on either side of the end: 0 days gives one hour
        // before it, with three overlays, and 1 day gives 23 hours after it, with a single one
        // left.
        Server.Clock.Set(WallClock.ParseJSTDateString(GameText.Get("HOME_SEASON_END_AT"))!.Value.AddDays(daysAfterTheEnd).AddHours(-1));
        PassTime(TimeSpan.Zero);
        StartHome();
        Assert.Equal(overlays, Driver.FindAll<HomeOverBackGroundPresenter>().Single().Area.Children.Count);
        // Assert.All also passes on an empty list, so the count above is what proves that overlays
        // exist; this only checks that the sprites found share one centre.
        Assert.All(Driver.FindAll<HomeOverBackGroundSprite>(), sprite =>
            Assert.Equal(new Vector2(320, 568), Engine.Workshop.GameDriver.ScreenPoint(sprite.Picture.Object)));
    }

    [Fact]
    public void TheSeasonsSnowStopsAndFadesWhenTheHomeDoesAndFallsAgainAfterwards()
    {
        Start();
        Server.Clock.Set(WallClock.ParseJSTDateString(GameText.Get("HOME_SEASON_START_AT"))!.Value);
        PassTime(TimeSpan.Zero);
        StartHome();
        var (snow, fade) = (Driver.FindAll<HomeOverBackGroundParticle>().Single(), Driver.FindAll<HomeWindowFadeAnimation>().Single());
        Driver.Seconds(2);
        // Taken before the fade as the baseline for the check below.
        var falling = snow.Particle.Count;

        Run(fade.FadeOut);
        Assert.Equal((false, snow.Gradient), (snow.Particle.IsPlaying, snow.Particle.ColorOverLife));
        // The range proves two things at once: at least one flake was falling, and no fewer are
        // left after the fade. Stopping must end the supply without clearing the flakes in the
        // air, which vanish through the gradient instead.
        Assert.InRange(falling, 1, snow.Particle.Count);

        Run(fade.FadeIn);
        Assert.Equal((true, null), (snow.Particle.IsPlaying, snow.Particle.ColorOverLife));
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("2020-01-01 00:00:00", false)]
    public void TheEventButtonIsLockedWhileNoEventRuns(string endAt, bool isOpen)
    {
        Start();
        // The whole list of running events is changed, since a single one left running could keep
        // the button unlocked.
        EventMaster.GetInSessionEvents().ForEach(running => running.EndTimeString = endAt);
        StartHome();
        Assert.Equal(!isOpen, Driver.Sees("EventLock"));

        var opened = 0;
        // Subscribed only after home has opened, so that window messages from the opening itself
        // are not counted as an answer to the tap.
        using var watch = Messenger.Receive<WindowMessage>().Subscribe(_ => opened++);
        Tap("EventButton");
        Assert.Equal(isOpen, opened > 0);
    }

    [Fact]
    public void TheFirstStepsAreTickedOffOnceAllTheirSheetsAreDone()
    {
        StartHome();
        Assert.False(Driver.Sees("StepsDone"));
        // One mission for each of the three sheets. They are marked as received in the client's
        // data only, so home has to be opened anew before the tick can be expected.
        foreach (var lastOfSheet in new[] { 2011, 6006, 7006 })
        {
            UserMission.SetData(new UserMission { MissionId = lastOfSheet, IsReceived = true });
        }

        OpenHomeAnew();
        Assert.True(Driver.Sees("StepsDone"));
    }

    [Fact]
    public void WithoutBannersTheirAreaIsHidden()
    {
        StartHome();
        Assert.True(Driver.Sees("Banners"));
        // Empties the cached list in place. This works because the cacher hands out the same list
        // to home when it opens again.
        Run(async () => (await ServerDataCacher.GetInformationBanner())!.Clear());
        OpenHomeAnew();
        // The mission button proves that home is really open; otherwise missing banners could just
        // mean a missing scene.
        Assert.Equal((true, false), (Driver.Sees("MissionButton"), Driver.Sees("Banners")));
    }

    [Theory]
    [InlineData("[]", true)]
    [InlineData("""["Home"]""", false)]
    public void TheNoticeOfFreeSlotsSparesTheMissionButtonAndWaitsForTheTutorial(string tutorialsLeft, bool isShown)
    {
        Start("new", $$"""{ "tutorialsLeft": {{tutorialsLeft}} }""");
        StartHome();
        Driver.Seconds(1.5);
        // Without a tutorial the notice is visible and the mission button can still be tapped.
        // With the Home tutorial left, both are false: the notice waits and the button is out of
        // reach.
        Assert.Equal(isShown, Host.Scenes.FindFirst<Game.Menu.MenuNotificationPresenter>()!.SalesEmptyObject.Opacity > 0);
        Assert.Equal(isShown, Driver.CanReach(Driver.WaitFor("MissionButton")));
    }

    [Fact]
    public void WindowsAskedForTogetherStackInThatOrderThoughTheLaterOneIsCached()
    {
        StartHome();
        var windows = Stage.WindowsOf(HomeScene);
        // Loads the second window's template beforehand, so that it could be ready sooner than the
        // first, which is not preloaded here. Only a queue that keeps the order of the messages
        // puts them right.
        Run(() => ResourceLoader.Load<Template>("OfficeReleaseConditionWindow", windows));
        WindowMessage.CreateOpenWindow(HomeScene, "HomeCharacterChangeWindow").Publish();
        WindowMessage.CreateOpenFrontWindow(HomeScene, "OfficeReleaseConditionWindow").Publish();
        Driver.Settle();
        // Home's own window lies at the bottom and the office window on top, so index 1 is the
        // middle one. Had the cached window overtaken, it would be found here instead.
        Assert.NotNull(windows.WindowStack.ElementAt(1).Get<HomeCharacterChangeWindow>());
    }

    [Fact]
    public void BannersLeadToTheBrowserTheWebViewAndAScene()
    {
        var (browser, opened) = (Device.Browser, new HashSet<Uri>());
        // Add of the set takes the place of the real browser and records the address. The property
        // outlives the test's own objects, hence the finally block that puts the old one back even
        // if an assertion fails.
        Device.Browser = opened.Add;
        try
        {
            StartHome();
            Assert.True(Driver.Sees(GameText.Get("QUEST_NOTICE_HARBOUR")));
            TapBanner(turn: -1);
            Assert.EndsWith("/content/pages/guide.html", Assert.Single(opened).AbsoluteUri);
        }
        finally
        {
            Device.Browser = browser;
        }

        // Turns are relative to the page shown now. The two turns of -1 and the later one of 2 add
        // up to zero, so the last banner tapped is the one that home showed first.
        TapBanner(turn: -1);
        Driver.WaitFor("本日も、開演！");
        Driver.Tap(Driver.FindAll<Game.Startup.WebViewWindow>().Single().Button.Object);

        TapBanner(turn: 2);
        Assert.False(IsHome);
        Assert.Single(Driver.FindAll<QuestSelectWindow>());
    }

    /// <summary>
    /// Read must return null, not throw, for a bare number, a class in the wrong case, a number
    /// written as a class (which Enum.TryParse would accept), a scene change whose info has just a
    /// url, and a missing info or address.
    /// </summary>
    [Theory]
    [InlineData("3")]
    [InlineData("""{ "address": "a", "class": "openBrowser", "info": { "url": "b" } }""")]
    [InlineData("""{ "address": "a", "class": "2", "info": { "url": "b" } }""")]
    [InlineData("""{ "address": "a", "class": "SceneTransition", "info": { "url": "b" } }""")]
    [InlineData("""{ "address": "a", "class": "OpenWebView" }""")]
    [InlineData("""{ "class": "OpenWebView", "info": { "url": "b" } }""")]
    public void AMalformedBannerIsSkipped(string json) => Assert.Null(HomeBanner.Read(JToken.Parse(json)));

    private void TapBanner(int turn)
    {
        var carousel = Driver.FindAll<HomeBannerPresenter>().Single().InfiniteScroll;
        // Turn comes first because Index is read afterwards to find the page now in front; tapping
        // another page would open the wrong banner.
        carousel.Turn(turn);
        Driver.Tap(carousel.Pages[carousel.Index.Value]);
        Driver.Settle();
    }

    private void OpenHomeAnew()
    {
        // Unload has to be published before Add, so that the scene is built afresh from the
        // present data.
        Messenger.Publish(new SceneMessage(HomeScene, SceneOperation.Unload));
        Messenger.Publish(new SceneMessage(HomeScene, SceneOperation.Add));
        Driver.Settle();
    }
}
