/*
 * Follows the office's tutorial and the scenes that celebrate a new level. The entry
 * "tutorialsLeft" names the flags that the player has not yet seen, and each test picks them so
 * that a scene is due or held back. SkipStory returns the name of the story it skips, which tells
 * whether the right one was started. Scenes begin on the return to the room, so the tests close a
 * window and then wait.
 */
using Quillfen.Game.Office.Room;
using Quillfen.Game.Tutorial;
using Xunit;

namespace Quillfen.Tests;

public sealed class OfficeTutorialTests : OfficeScreenTest
{
    private int LitStars => Shown<OfficeLvStarDrawer>().Stars.Count(star => star.IsActive);

    [Fact]
    public void ANewPlayerGetsFromTheFirstVisitThroughAnExtensionToTheClosingPages()
    {
        Start("new", """
            { "chapters": { "101": 7 }, "tutorialsLeft": ["Office", "OfficeStore", "OfficeStoreConfirm", "OfficeEnd", "OfficeLv2", "OfficeLv3"] }
            """);
        StartHome();
        Tap("OfficeButton");
        Assert.Equal("office_tutorial", SkipStory());
        Driver.Settle();
        TapInTurn("CloseButton", "CloseButton");
        // The button is visible but out of reach: until its steps are done, the tutorial lets the
        // player neither leave nor open another entry.
        Assert.False(Driver.CanReach(Driver.WaitFor("BackButton")));
        TapAndSettle("MenuButton");
        Assert.False(Driver.CanReach(Driver.WaitFor("HeroSelectButton")) || HasSeen(TutorialType.Office));

        TapInTurn("OfficeProductStoreButton", "SkipButton", "縁側の拡張");
        TapInTurn("CloseButton", "OKButton");
        Driver.WaitFor("AfterCanvasCloseButton");
        TapAndSettle("AfterCanvasCloseButton");
        WindowMessage.CreateDestroyWindowMessage(HomeScene).Publish();
        Driver.WaitFor(GameText.Get("UI_TUTORIAL_OFFICE_END_1"));
        // The last flag is set when the closing pages are dismissed, not when they appear, so a
        // player who stops here would see them again.
        Assert.False(HasSeen(TutorialType.OfficeEnd));
        TapAndSettle("SkipButton");

        Assert.Equal([28, 29, 30, 31], Server.BodiesOf("/api/user/tutorial/flag/key/set").Select(body => (int)body["tutorialFlag"]!));
        Assert.Equal(1, UserOffice.Instance.NowSidekickSlot());
    }

    /// <summary>
    /// One more reward reaches the level: the first gives level 2, the tenth level 3.
    /// </summary>
    [Theory]
    [InlineData(0, "OfficeLv2", 2)]
    [InlineData(9, "OfficeLv3", 3)]
    public void ANewLevelIsCelebratedOnce(int rewardsTaken, string flag, int level)
    {
        Enter($$"""{ "office": { "rewardsTaken": {{rewardsTaken}} }, "tutorialsLeft": ["{{flag}}"] }""");
        TapAndSettle(Figures[1].ItemObject);
        Tap("CloseButton");
        Driver.WaitFor("LevelUp");
        Driver.Seconds(1.1);
        // The scene has begun, but the new star is not lit yet, so the old count still shows.
        Assert.Equal(level - 1, LitStars);

        // A draw in the middle must not start the scene again.
        var stars = Shown<OfficeLvStarDrawer>();
        Assert.True(stars.Draw(UserOffice.Instance).IsCompleted);
        Assert.Equal($"office_Lv_{level}", SkipStory());
        Driver.Settle();
        TapInTurn("BackButton", "OfficeButton");
        Assert.Equal((level, false, null), (LitStars, Shown<OfficeLvStarDrawer>().Director.IsPlaying, Story));
    }

    [Fact]
    public void NoWindowCanBeOpenedBetweenTheReturnToTheRoomAndItsLevelScene()
    {
        Enter("""{ "office": { "staff": [], "rewardsTaken": 9 }, "tutorialsLeft": ["OfficeLv3"] }""");
        OpenEntry("OfficeProductStoreButton");
        TapInTurn("二階の増築", "OKButton", "AfterCanvasCloseButton");
        WindowMessage.CreateDestroyWindowMessage(HomeScene).Publish();
        // Ends at whichever comes first, free touches or the scene. If touches were free first,
        // the next check would fail, for a player could then open a window in the gap.
        Driver.WaitUntil(() => !Host.Touches.IsBlocked || Driver.Sees("LevelUp"), "the level scene");
        Assert.True(Driver.Sees("LevelUp"));
        Assert.Equal("office_Lv_3", SkipStory());
    }

    [Fact]
    public void NoLevelIsCelebratedAndNoClosingPageShownBeforeTheTutorialGetsThere()
    {
        // "OfficeStoreConfirm" is still to come, so it holds back both the scene for level 2,
        // already reached, and the closing pages.
        Enter("""{ "tutorialsLeft": ["OfficeStoreConfirm", "OfficeEnd", "OfficeLv2"] }""");
        OpenEntry("BgButton");
        TapAndSettle("BackButton");
        Assert.Equal((2, false, null), (LitStars, Shown<OfficeLvStarDrawer>().Director.IsPlaying, Story));
        Assert.Empty(Driver.FindAll<TutorialWindow>());
    }
}
