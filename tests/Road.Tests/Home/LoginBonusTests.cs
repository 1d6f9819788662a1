/*
 * Checks when the login bonus board and the news popup appear as a day begins, and which requests
 * that costs. Days are made to begin in two ways: through lastLoginDaysAgo at the start, where no
 * relogin is needed, and through PassTime while the game runs, where home has to send one. The
 * board comes first and the news only after it is closed. Rewards and the tutorial hold the board
 * back, and the last test opens it directly for a given day.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.LoginBonus;
using Quillfen.Game.Menu;
using Quillfen.Game.Startup;
using Xunit;

namespace Quillfen.Tests;

public sealed class LoginBonusTests : PlayerTest
{
    private const string Relogin = "/api/user/relogin", Popup = "/api/user/login/popup/get", Headline = "本日も、開演！";

    /// <summary>
    /// Looked up anew at each use and null while no board is shown, so tests can assert its absence
    /// as well as wait for it.
    /// </summary>
    private LoginBonusPresenter? Board => Driver.FindAll<LoginBonusPresenter>().FirstOrDefault();

    [Fact]
    public void TheFirstVisitOfADayShowsTheBoardAndThenTheNewsAndTheSecondNeither()
    {
        Start(changes: """{ "lastLoginDaysAgo": 1, "missionsReceived": [] }""");
        Open(HomeScene, []);
        Assert.NotNull(Board);
        Assert.Empty(Driver.FindAll<LoginInformationPopupWindow>());

        Tap("CloseButton");
        Driver.WaitFor(Headline);
        // The start itself has already brought the day's bonus and news, so neither request may
        // follow.
        Assert.Empty(Server.BodiesOf(Relogin).Concat(Server.BodiesOf(Popup)));

        Open(HomeScene, []);
        Assert.True(Driver.CanReach(Driver.WaitFor("QuestButton")));
        // The same day goes on, so there is no relogin; home asks for the popup once and still
        // leaves its buttons within reach.
        Assert.Equal((0, 1), (Server.BodiesOf(Relogin).Count, Server.BodiesOf(Popup).Count));
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(0, 1)]
    public void TheFirstLineIsSilentUnderTheBoard(int lastLoginDaysAgo, int voiceRequests)
    {
        Start(changes: $$"""{ "lastLoginDaysAgo": {{lastLoginDaysAgo}}, "missionsReceived": [] }""");
        var heard = 0;
        // The subscription precedes Open, or a line spoken while home opens would be missed. A
        // login a day ago brings the board and no voice; a login today brings one line.
        using var watch = Messenger.Receive<SoundManagementRequest>()
            .Where(sound => sound is { Channel: SoundChannel.Voice, SoundEvent: SoundEvent.PlayNow }).Subscribe(_ => heard++);
        Open(HomeScene, []);
        Assert.Equal(voiceRequests, heard);
    }

    [Fact]
    public void ADayThatBeginsWhileTheGameRunsBringsTheBoardWithoutOldNews()
    {
        Start();
        PassTime(TimeSpan.FromDays(1));
        Open(HomeScene, []);
        Assert.Single(Server.BodiesOf(Relogin));
        TapAndSettle("CloseButton");
        // The popup is asked for after the board closes, but the answer brings no headline, as
        // this player has seen it.
        Assert.Single(Server.BodiesOf(Popup));
        Assert.False(Driver.Sees(Headline));
    }

    /// <summary>The day has begun on the server before, with whatever the player did last.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHomeThatWasLeftOpenOverMidnightBeginsTheDayWithATapOrAReturn(bool isReturn)
    {
        StartHome();
        PassTime(TimeSpan.FromDays(1));
        if (isReturn)
        {
            TapAndSettle("PresentButton");
            // Opening a window over home must not bring the board; closing that window, which
            // returns to home, must.
            Assert.Null(Board);
            WindowMessage.CreateDestroyWindowMessage(HomeScene).Publish();
        }
        else
        {
            Driver.TapAt(GameDriver.ScreenPoint(Driver.FindAll<UnderMenuButton>().Single(tab => tab.Category == SceneCategory.Add_Home).Object));
        }

        Driver.Settle();
        Assert.NotNull(Board);
        Assert.Single(Server.BodiesOf(Relogin));
        // The daily mission's record has been renewed with the relogin, so the clearing of the day
        // before no longer counts.
        Assert.False(UserMission.Find(1002)!.IsClearedOnServer);
    }

    /// <summary>As when a store was open at midnight, and the game was left there until the day after.</summary>
    [Fact]
    public void ADayThatBeganOnAnotherScreenDoesNotBringTheNextOnesBoardTwice()
    {
        Start();
        PassTime(TimeSpan.FromDays(1));
        // Begins the first new day without home, so its board is never shown. When home then opens
        // on the second day, one board must carry the stamps up to the full count, and closing it
        // must not reveal another.
        Run(UserAPIConnector.ReloginUser);
        PassTime(TimeSpan.FromDays(1));
        Open(HomeScene, []);
        Assert.Equal(UserProfile.Instance!.LoginBonusCount, Board!.LoginBonusObjectViews.Count(stamp => stamp.Seal.IsActive));

        TapAndSettle("CloseButton");
        Assert.Null(Board);
    }

    [Fact]
    public void TheBoardWaitsUntilAQuestsRewardHasBeenPutAway()
    {
        Start(changes: """{ "lastLoginDaysAgo": 1, "missionsReceived": [], "chapters": { "101": 6 } }""");
        // Copies the rewards of the sixth chapter to the seventh, the one played next, so that a
        // reward popup is sure to stand in the board's way.
        QuestMaster.Find(101007)!.OriginalRewards = QuestMaster.Find(101006)!.OriginalRewards;
        Open(HomeScene, []);
        SkipStory();
        Driver.WaitFor(GameText.Get("UI_FIRST_CLEAR"));
        Driver.Settle();
        Assert.Null(Board);

        Tap("CloseButton");
        Driver.WaitUntil(() => Board is not null, "the board");
    }

    [Fact]
    public void NeitherIsShownNorAskedForDuringTheTutorial()
    {
        Start(changes: """{ "lastLoginDaysAgo": 1, "missionsReceived": [], "tutorialsLeft": ["Home"] }""");
        Open(HomeScene, []);
        Assert.True(Driver.CanReach(Driver.WaitFor("SkipButton")));
        Assert.Null(Board);
        Assert.Empty(Server.BodiesOf(Popup));
        // The board is still due: the tutorial only puts it off and must not use it up.
        Assert.True(LoginBonusMaster.IsShowLoginBonusBoard());
    }

    /// <summary>
    /// On day 8, seven stamps are covered and eight sealed, today's included. Day 14 gives two
    /// reward lines. On day 15 both counts stay at 14 and no reward is announced.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 1, 1)]
    [InlineData(8, 7, 8, 1)]
    [InlineData(14, 13, 14, 2)]
    [InlineData(15, 14, 14, 0)]
    public void PastDaysAreCoveredAndTodayIsStamped(int day, int covered, int stamped, int rewardLines)
    {
        Open(WindowMessage.CreateLoginBonusWindowMessage(Scene, day));
        // Gives today's seal time to fade in, since only seals at full opacity are counted below.
        Driver.Seconds(1);
        var stamps = Board!.LoginBonusObjectViews;
        Assert.Equal(LoginBonusMaster.GetLoginBonusTable().Count, stamps.Count);
        Assert.Equal(stamps.Take(covered), stamps.Where(stamp => stamp.BlackOut.IsActive));
        Assert.Equal(stamps.Take(stamped), stamps.Where(stamp => stamp.Seal is { IsActive: true, Opacity: 1 }));
        Assert.Equal(rewardLines, Board.BonusMessage.Value.Count(letter => letter == '×'));
    }
}
