/*
 * Checks the mission board and the first steps window: the order of rows, receiving rewards singly
 * or together, tabs, time limits and links to other scenes. Tests open a window from home or
 * directly with a named sample, act on the rows through Rows and Sheet, and compare the screen
 * with UserMission and the requests sent. CloseRewards has to follow a receipt before the list is
 * read again, because the rows move only when the popup closes. Several tests carry the board over
 * midnight, when old rewards and new missions meet.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Mission;
using Quillfen.Game.Mission.EventMission;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

public sealed class MissionBoardTests : PlayerTest
{
    private const string ReceiveOne = "/api/mission/end", ReceiveGroups = "/api/mission/end/groups";
    private const string Board = "MissionWindow", FirstSteps = "BeginnerMissionWindow";

    /// <summary>
    /// The rows that exist at the moment, from top to bottom, as the screen's Y grows upwards. The
    /// list is searched again on each access, so Rows[0] may be another mission after a receipt or
    /// a scroll, and missions far outside the view are not among them.
    /// </summary>
    private List<MissionBannerPresenter> Rows =>
        [.. Driver.FindAll<MissionBannerPresenter>().OrderByDescending(row => GameDriver.ScreenPoint(row.Object).Y)];

    private EventMissionSheetPresenter Sheet => Driver.FindAll<EventMissionSheetPresenter>().Single();

    [Fact]
    public void MissionsAreListedByStatusThenWeightThenId()
    {
        Start();
        UserMission[] missions =
        [
            new() { MissionId = 1003 },
            new() { MissionId = 1005, SortWeight = 50, IsClearedOnServer = true },
            new() { MissionId = 1001, IsClearedOnServer = true, IsReceived = true },
            new() { MissionId = 1004, SortWeight = 50, IsClearedOnServer = true },
            new() { MissionId = 1006, SortWeight = 10, IsClearedOnServer = true },
        ];
        // Cleared and unreceived missions come first: 1006 with weight 10, then 1004 and 1005,
        // which share 50 and fall back to their ids. The unfinished 1003 follows, and the received
        // 1001 is last.
        Assert.Equal([1006, 1004, 1005, 1003, 1001], missions.InBoardOrder().Select(mission => mission.MissionId));
    }

    [Fact]
    public void AReceivedMissionMovesToTheEndWhenItsPopupCloses()
    {
        StartHome();
        Tap("MissionButton");
        Driver.Settle();
        var daily = Driver.FindAll<MissionCategoryTab>().Single(tab => tab.Category == MissionCategory.Daily);
        // Each receipt sends the top row to the end, so the next achieved mission moves up. The
        // tab's mark has to stay lit until the fourth is taken.
        foreach (var achieved in new[] { 1002, 1003, 1004, 1006 })
        {
            Assert.Equal(achieved, Rows[0].MissionId);
            Assert.True(daily.Attention.IsActive);
            Driver.Tap(Rows[0].MissionButton.Object);
            CloseRewards();
        }

        var list = Driver.FindAll<MissionBoardPresenter>().Single().List;
        Assert.Equal(1005, Rows[0].MissionId);
        // The last row is built only when scrolled to, so the list goes to its end before Rows[^1]
        // is read.
        list.ScrollPosition = list.ScrollSize;
        Assert.Equal(1006, Rows[^1].MissionId);
        Assert.True(Rows[^1].ClearedObject.IsActive);
        Assert.False(daily.Attention.IsActive);
    }

    [Fact]
    public void AMissionThatGivesExperienceOfASealShowsWhoseAndHowMuch()
    {
        Open(Board, "all");
        var list = Driver.FindAll<MissionBoardPresenter>().Single().List;
        // Scrolls in steps until the row comes into being. The second condition ends the loop at
        // the bottom, so a missing mission fails in Single below instead of looping forever.
        while (Rows.All(row => row.MissionId != 3011) && list.ScrollPosition < list.ScrollSize)
        {
            list.ScrollPosition += 400;
            Driver.Settle();
        }

        var row = Rows.Single(row => row.MissionId == 3011);
        Assert.True(row.RewardDrawer.HeroIconInstance!.IsActive);
        Assert.Equal("刻印 ×40", row.RewardCount.Value);
    }

    [Theory]
    [InlineData(Board, "home", new[] { 1, 2, 3 }, true)]
    [InlineData(Board, "all", new int[0], true)]
    [InlineData(FirstSteps, "default", new[] { 2 }, false)]
    public void ReceivingAllNamesTheBoardsGroupsButOnlyTheShownSheet(string window, string sample, int[] groups, bool takesDaily)
    {
        Open(window, sample);
        Tap("AllGetButton");
        CloseRewards();
        // The groups sent depend on the window: the home board names 1, 2 and 3, the first steps
        // only the shown sheet's 2. The "all" board sends an empty list, and yet 2005 and 1003
        // both end up received.
        Assert.Equal(groups, Assert.Single(Server.BodiesOf(ReceiveGroups))["missionGroupIds"]!.Values<int>());
        Assert.True(UserMission.Find(2005)!.IsReceived);
        Assert.Equal(takesDaily, UserMission.Find(1003)!.IsReceived);
        Assert.False(Driver.WaitFor("AllGetButton").Get<Button>()!.Interactable);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void RewardsThatWaitAtMidnightAreTakenOneByOneBeforeTheBoardShowsTheNewDay(bool isOpen)
    {
        var midnight = () => RestUntil(Server.Clock.GetUtcNow().AddDays(1));
        var open = () => TapAndSettle("MissionButton");
        StartHome();
        // The same two steps run in either order, so midnight passes once over an open board and
        // once before it is opened.
        foreach (var step in isOpen ? new[] { open, midnight } : [midnight, open])
        {
            step();
        }

        // The old day's four rewards must still be offered, although the day has changed.
        foreach (var achieved in new[] { 1002, 1003, 1004, 1006 })
        {
            Assert.Equal(achieved, Rows[0].MissionId);
            Driver.Tap(Rows[0].MissionButton.Object);
            CloseRewards();
        }

        // The new day begins only after the last reward is put away. Then 1001 alone can be
        // received and leads the list, with 1002 and 1003 unfinished again behind it.
        Driver.WaitUntil(() => !UserAPIConnector.IsNewDay, "the new day");
        Driver.Settle();
        Assert.Equal([1001, 1002, 1003], Rows.Take(3).Select(row => row.MissionId));
        Assert.Equal([1001], Rows.Where(row => row.MissionButton.Interactable).Select(row => row.MissionId));
    }

    [Fact]
    public void TheTimeThatIsLeftRunsOnWhileTheBoardIsOpen()
    {
        StartHome();
        TapAndSettle("MissionButton");
        // The next midnight in Japan, worked out from the server's clock because daily missions
        // end there and not at midnight UTC.
        var midnight = WallClock.ParseJSTDateString($"{JapanTime.Day(Server.Clock.GetUtcNow()).AddDays(1):yyyy-MM-dd}")!.Value;
        RestUntil(midnight.AddMinutes(-5));
        Assert.Equal(GameText.Get("UI_LIMIT_MINUTES", 5), Rows[0].LimitDrawer.LimitText.Value);
        RestUntil(midnight.AddMinutes(1));
        // The board was not reopened in between, so the text has to follow the clock by itself.
        Assert.Equal(GameText.Get("UI_END_OF_PERIOD"), Rows[0].LimitDrawer.LimitText.Value);
    }

    [Fact]
    public void TheOpenerNamesATabAndCategoriesWithoutMissionsHaveNone()
    {
        Open(Board, "event");
        var labels = Driver.FindAll<MissionCategoryTab>().ToDictionary(tab => tab.Category, tab => tab.Label.GetText());
        Assert.Equal([MissionCategory.Daily, MissionCategory.Event], labels.Keys.Order());
        Assert.Equal(GameText.Get("MISSION_TAB_NAME_GROUP_11"), labels[MissionCategory.Event]);
        // A mission of the event group among the rows proves that the opener's tab was chosen, not
        // merely shown.
        Assert.Contains(Rows, row => row.MissionId == 12001);
    }

    [Theory]
    [InlineData(Board, false)]
    [InlineData(Board, true)]
    [InlineData(FirstSteps, false)]
    [InlineData(FirstSteps, true)]
    public void ASecondTapSendsNothing(string window, bool isAll)
    {
        Open(window);
        var path = isAll ? ReceiveGroups : ReceiveOne;
        var button = isAll
            ? Driver.WaitFor("AllGetButton").Get<Button>()!
            : Rows.First(row => UserMission.Find(row.MissionId) is { IsCleared: true, IsReceived: false }).MissionButton;
        // Keeps back the answer to the first tap. Once the request has arrived, Click calls the
        // button directly, past anything that might cover it on screen, so the button itself has
        // to refuse while the request is open.
        var held = Server.HoldNext(path);
        Driver.Tap(button.Object);
        WaitFor(held);
        button.Click();
        held.Release();
        Driver.Settle();
        Assert.Single(Server.BodiesOf(path));
        Assert.Single(Driver.FindAll<ItemGetResultWindow>());
    }

    [Fact]
    public void TheFirstStepsOpenOnTheFirstUnfinishedSheetAndTheNextIsLocked()
    {
        Open(FirstSteps, "second");
        Assert.Equal(6006, Rows[0].MissionId);
        Assert.False(Sheet.LockObject.IsActive);
        Assert.True(Driver.Sees("11/23"));

        // Scrolled down on purpose: the next sheet must start at position 0 and not inherit this
        // one.
        Sheet.List.ScrollPosition = Sheet.List.ScrollSize;
        Tap(GameText.Get("MISSION_TAB_NAME_GROUP_7"));
        Assert.True(Sheet.LockObject.IsActive);
        Assert.Equal((7006, 0), (Rows[0].MissionId, Sheet.List.ScrollPosition));
    }

    [Fact]
    public void AMissionInProgressLeadsToItsScene()
    {
        StartHome();
        Tap("BeginnerMission");
        Tap(GameText.Get("MISSION_TAB_NAME_GROUP_7"));
        Assert.False(Rows[0].MissionButton.IsActive);
        Assert.False(Rows.Single(row => row.MissionId == 7001).MissionButton.IsActive, "It is done and waits for its page to open");

        // Even on a sheet that is still locked, an unfinished mission keeps the button that leads
        // to its scene; only receiving has to wait.
        Driver.Tap(Rows.Single(row => row.MissionId == 7004).MissionButton.Object);
        Driver.WaitUntil(() => SceneManager.Instance.NowAdditiveScene?.Name == nameof(SceneCategory.Add_Powerup), "the growth menu");
        Driver.Settle();
        Assert.Empty(Rows);
    }

    private void CloseRewards()
    {
        // The first settling lets the popup arrive, the second lets the list sort itself again
        // before the caller reads it.
        Driver.Settle();
        Tap(GameText.Get("UI_ITEM_GET_DONE"));
        Driver.Settle();
    }
}
