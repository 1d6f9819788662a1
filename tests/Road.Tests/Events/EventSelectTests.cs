/*
 * Checks how the home and the quest scene lead to running and past events. Each test calls Start,
 * rewrites the start and end times in the event table to decide which events run, then opens a
 * scene and taps. The windows collected in Opened show which route the game took: a list, a portal
 * or a quest window.
 */
using Quillfen.Game.Event;
using Quillfen.Game.Questselect;
using Xunit;

namespace Quillfen.Tests;

public sealed class EventSelectTests : PortalTest
{
    private const string QuestScene = nameof(SceneCategory.Add_Questselect);

    /// <summary>
    /// With two events running the list opens. A single one is entered directly, and what it has
    /// decides the window: an event portal, a rogue portal or, for event 2, its quests.
    /// </summary>
    [Theory]
    [InlineData("1 60", "EventSelectWindow")]
    [InlineData("1", "EventPortalWindow")]
    [InlineData("60", "RoguePortalWindow")]
    [InlineData("2", "QuestSelectWindow")]
    public void TheHomesButtonOpensTheOnlyRunningEventOrElseTheList(string running, string window)
    {
        Start();
        // The listed events lose their end and the others ended long ago. Whole pieces are
        // compared, so an id never matches a part of a longer one.
        EventMaster.GetAllValues()
            .ForEach(master => master.EndTimeString = running.Split(' ').Contains($"{master.EventId}") ? "" : LongAgo);
        StartHome();
        TapAndSettle("EventButton");

        Assert.Equal([window], Opened.Select(message => message.Address));
        // Two windows are the home and the one just opened, so no list was left in between.
        Assert.Equal((2, false), (Stage.WindowsOf(HomeScene).WindowStack.Count, LoadingOverlay.IsRaised));
    }

    /// <summary>
    /// With the others running, the list appears and its banner leads to the event's own window. As
    /// the only running event it is entered from the home button, which ignores that window and
    /// opens the ordinary quest selection for the same chapter.
    /// </summary>
    [Theory]
    [InlineData("", "TowerQuestWindow")]
    [InlineData(LongAgo, "QuestSelectWindow")]
    public void AnEventsOwnQuestWindowOpensOnlyFromItsBanner(string endOfTheOthers, string window)
    {
        Start();
        EventMaster.GetAllValues().ForEach(master => master.EndTimeString = endOfTheOthers);
        // Must follow the loop above, which has just given this event the same end as the others.
        var tower = EventMaster.Find(Fireworks)!;
        (tower.EndTimeString, tower.ChapterId, tower.QuestSelectPrefabAddress) = ("", 302, "TowerQuestWindow");
        StartHome();
        TapAndSettle("EventButton");
        if (IsShown<EventSelectWindow>())
        {
            TapBanner(Fireworks);
        }

        Assert.Equal((window, 302), (Opened[^1].Address, Opened[^1].Read<int>("chapterId")));
    }

    [Fact]
    public void AnEventWithNeitherPortalNorChapterSaysSoAndKeepsTheList()
    {
        Start();
        // Takes away the portal this event is normally entered by, while it stays in the list.
        EventMaster.Find(Expedition)!.RoguePortalInfo = null;
        StartHome();
        TapAndSettle("EventButton");
        TapBanner(Expedition);

        ExpectError("Event 60");
        Assert.Equal(WindowMessage.CreateQuestOutOfTermWindow(HomeScene).Address, Opened[^1].Address);
        Assert.True(IsShown<EventSelectWindow>());
    }

    [Fact]
    public void ABannerTellsItsTimeAndItsNewsAndTheListMakesWayForThePortal()
    {
        Start();
        // 75 hours are three days and three hours, and the banner shows just the full days.
        EventMaster.Find(Expedition)!.EndTimeString = In(TimeSpan.FromHours(75));
        StartHome();
        TapAndSettle("EventButton");

        var rows = Driver.FindAll<EventCellView>().ToDictionary(row => row.Event!.Master.EventId, row => row.Object);
        Assert.Equal((true, false), (Driver.Sees("NEW", rows[Harbour]), Driver.Sees("LimitDrawer", rows[Harbour])));
        Assert.Equal((false, true), (Driver.Sees("NEW", rows[Expedition]), Driver.Sees("のこり3日", rows[Expedition])));

        TapBanner(Harbour);
        TapAndSettle("SkipButton");
        GoBack();
        // Only the home is left, so the list was closed when the portal opened and does not
        // reappear on the way back.
        Assert.Single(Stage.WindowsOf(HomeScene).WindowStack);
    }

    [Fact]
    public void PastEventsAreListedByTheirEndAndOpenTheirQuestsRatherThanAPortal()
    {
        Start();
        // First takes every event out of both lists, so that only the three set up below can
        // count.
        EventMaster.GetAllValues().ForEach(master => (master.StartTimeString, master.CanRemember) = (FarAhead, false));
        foreach (var (id, startAt, endAt) in new[] { (Harbour, "", "2024-05-01 00:00:00"), (Fireworks, FarAhead, ""),
            (Expedition, "", "2024-05-03 00:00:00") })
        {
            var master = EventMaster.Find(id)!;
            (master.StartTimeString, master.EndTimeString, master.CanRemember, master.LookBackChapterId) = (startAt, endAt, true, 302);
        }

        // The event that ended on 3 May comes before the one of 1 May, so the latest end is first.
        // The third may be remembered but has not started, and is missing.
        Assert.Equal([Expedition, Harbour],
            new PastEventSelectModel().GetInSessionEventActions().Select(one => one.Master.EventId));
        Open(QuestScene, []);
        Assert.False(Shown<QuestTypeSelectPresenter>().EventQuestButton.Button.Interactable);
        TapAndSettle("PastEventButton");
        Assert.False(Driver.Sees("LimitDrawer"));
        TapBanner(Harbour);

        Assert.Equal(302, Shown<QuestSelector>().Quests[0].ChapterId);
        // The past event goes to its look-back chapter 302 although it has a portal, and the
        // window is not told that it came from one.
        Assert.False(Opened[^1].Read<bool>("fromPortal"));
    }

    [Fact]
    public void WithoutPastEventsTheQuestSceneOffersOnlyTheRunningOnes()
    {
        Start();
        EventMaster.Find(Fireworks)!.CanRemember = false;
        Open(QuestScene, []);
        Assert.False(Driver.Sees("PastEventButton"));

        TapAndSettle("EventQuestButton");
        TapBanner(Expedition);
        // The portal opens inside the quest scene, not in the home.
        Assert.Equal(QuestScene, Shown<RoguePortalWindow>().SceneName);
    }
}
