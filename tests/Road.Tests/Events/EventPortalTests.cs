/*
 * Walks through the event portal as a player would, from the home's list into each screen and
 * back, and compares windows, music, voices and button states. Tests that need other data call
 * Start, edit the master tables and only then call Visit, because the portal is built from those
 * tables when it opens. Visit marks the portals' help as seen; tests about the help itself go
 * through StartHome instead. Time is moved by PassTime, after which most such tests leave the
 * portal and return before they look again.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Battle;
using Quillfen.Game.Event;
using Quillfen.Game.Gacha;
using Quillfen.Game.Quest;
using Quillfen.Game.Questselect;
using Quillfen.Game.Questselect.ChapterSelect;
using Quillfen.Game.Support;
using Quillfen.Game.Tutorial;
using Xunit;

namespace Quillfen.Tests;

public sealed class EventPortalTests : PortalTest
{
    private const int Contest = 304, Eve = 305, Encore = 306;
    private const string GachaBalloon = "出演率アップ";

    private EventPortalPresenter Portal => Shown<EventPortalPresenter>();

    /// <summary>
    /// Counts over the whole Sounds list, so a test that wants only the latest voices has to clear
    /// that list first.
    /// </summary>
    private int Voices => Sounds.Count(sound => sound is { Channel: SoundChannel.Voice, SoundEvent: SoundEvent.PlayNow });

    [Fact]
    public void EveryButtonLeadsToItsScreenAndBack()
    {
        Visit(Harbour);
        Assert.StartsWith(HarbourPortal.BgmAddress, Music);
        Assert.True(Driver.CanReach(Portal.ShopButton.Object));
        // Kept to prove after all the round trips that the portal still shows the same line and
        // has not picked a new one.
        var line = Portal.SerifView.SerifText.Value;
        // The arguments are compared as unformatted JSON text, so the order of the properties
        // counts as well as their values. A list such as [305,306] travels as a string in some
        // messages and as a real array in others.
        foreach (var (button, window, arguments) in new[]
        {
            ("EventMainButton", "QuestSelectWindow", """{"type":2,"chapterId":301,"fromPortal":true}"""),
            ("EventFreeButton", "QuestSelectWindow", """{"type":8,"chapterId":303,"fromPortal":true}"""),
            ("DungeonButton", "QuestSelectWindow", """{"type":7,"chapterId":304,"fromPortal":true}"""),
            ("EventSpecialButton", "ChapterSelectWindow",
                """{"chapterIds":"[305,306]","fromPortal":true,"logo":"ui_logo_event_harbour"}"""),
            ("SalesButton", "SalesStatusWindow", """{"firstRegionIds":"[201,8]"}"""),
            ("ShopButton", "NormalStoreWindow", """{"storeId":5}"""),
            ("MissionButton", "MissionWindow",
                """{"missionGroupIds":[11],"category":2,"categoryButtonLabels":{"Event":"MISSION_TAB_NAME_GROUP_11"}}"""),
        })
        {
            TapAndSettle(button, Portal.Object);
            Assert.Equal((window, arguments), (Opened[^1].Address, Opened[^1].Json!.ToString(Newtonsoft.Json.Formatting.None)));
            // The stack now holds the home, the portal and the opened window, so ^2 is the middle
            // one. It must differ from the top window, which shows that the screen was laid over
            // the portal and did not replace it.
            Assert.NotSame(TopWindow, Stage.WindowsOf(HomeScene).WindowStack.ElementAt(^2));
            // Some screens open their own help at the first visit. It has to go first, since
            // GoBack works on whichever window is on top.
            if (IsShown<TutorialScrollWindow>())
            {
                TapAndSettle("SkipButton");
            }

            GoBack();
            Assert.Same(Portal.Object, TopWindow);
            Assert.StartsWith(HarbourPortal.BgmAddress, Music);
        }

        Assert.Equal(line, Portal.SerifView.SerifText.Value);
        // Comes last because it leaves the home scene, and with it the portal that the loop keeps
        // returning to.
        TapAndSettle("GachaButton", Portal.Object);
        WaitForScreen<GachaPresenter>();
        Assert.False(IsHome);
    }

    [Fact]
    public void AQuestReturnsAboveThePortalWhichDoesNotGreetAgainAndCountsTheNewMedals()
    {
        Driver.Patience = 900;
        Visit(Harbour);
        TapAndSettle("EventSpecialButton");
        TapAndSettle(Driver.FindAll<ChapterSelectCellView>().Single(row => row.Chapter!.ChapterId == Eve).Object);
        var medals = UserItem.Find(401).Value;
        Driver.Tap("Button", Shown<QuestBannerButton>().Object);
        Assert.Equal("portal_harbour", SkipStory());
        // The banners can be there while the loading overlay still covers them, so both conditions
        // must hold before the tap.
        Driver.WaitUntil(() => IsShown<BattleSupportBanner>() && !LoadingOverlay.IsRaised, "the supports");
        Driver.Settle();
        Driver.Tap(Driver.FindAll<BattleSupportBanner>().First().Object);
        TapForNextBattle("BattleButton");
        Decide(isWin: true);
        PlayTo<BattleResultWindow>();
        Tap("HomeButton");
        // Cleared before the portal returns, so that the voice count and the music below cover the
        // return alone. The portal therefore has to request its music anew.
        Sounds.Clear();
        WaitForScreen<QuestSelector>();
        // How many panels follow a quest is not fixed, so they are closed one by one, with
        // CancelButton preferred where a panel has it.
        while (QuestManager.ShowsPanels)
        {
            TapAndSettle(Driver.Sees("CancelButton") ? "CancelButton" : "CloseButton");
        }

        GoBack();
        Assert.True(UserItem.Find(401).Value > medals);
        Assert.True(Driver.Sees($"{UserItem.Find(401).Value:N0}", Portal.UserItemView.Object));
        Assert.Equal((0, true), (Voices, Driver.CanReach(Portal.ShopButton.Object)));
        Assert.StartsWith(HarbourPortal.BgmAddress, Music);

        // The counterpart to the zero above: a tap does produce a voice, so the silence on return
        // was not just a missing voice.
        TapAndSettle("SerifButton");
        Assert.Equal(1, Voices);
    }

    /// <summary>
    /// The button stands for two chapters, and the text is cut down to whole units: 5.5 hours give
    /// 5 hours, 48.5 give 2 days. A chapter that has ended is left out while the other runs. An end
    /// about 1000 days away shows no text, and neither does a chapter without an end, even though
    /// the other one closes in 5.5 hours. Only when both are over does the button close.
    /// </summary>
    [Theory]
    [InlineData(48.5, 5.5, "あと5時間", true)]
    [InlineData(48.5, -1.0, "あと2日", true)]
    [InlineData(24000.5, -1.0, "", true)]
    [InlineData(null, 5.5, "", true)]
    [InlineData(-2.0, -1.0, "終了しました", false)]
    public void AQuestButtonShowsTheNearestEndOfItsOpenChapters(double? firstHours, double secondHours, string limit, bool isOpen)
    {
        Start();
        // An empty end time means that the chapter has no end.
        ChapterMaster.Find(Eve)!.EndTimeString = firstHours is { } hours ? In(TimeSpan.FromHours(hours)) : "";
        ChapterMaster.Find(Encore)!.EndTimeString = In(TimeSpan.FromHours(secondHours));
        Visit(Harbour);

        var button = Portal.EventSpecialButton;
        Assert.Equal((limit, isOpen, !isOpen),
            (button.LimitDrawer.LimitText.Value, button.Button.Interactable, button.BlackOut.ActiveSelf));
    }

    [Fact]
    public void AButtonComesAliveOnceItsChapterHasStartedAndSkipsTheChoiceWhileItIsTheOnlyOne()
    {
        Start();
        (ChapterMaster.Find(Eve)!.StartTimeString, ChapterMaster.Find(Eve)!.EndTimeString) = (In(TimeSpan.FromMinutes(5)), "");
        ChapterMaster.Find(Encore)!.StartTimeString = In(TimeSpan.FromDays(7));
        Visit(Harbour);
        Assert.Equal(("近日開演", false),
            (Portal.EventSpecialButton.LimitDrawer.LimitText.Value, Portal.EventSpecialButton.Button.Interactable));

        // Six minutes pass the start that was set five minutes ahead. The detour through the shop
        // shows the portal again, so this covers the state after a return, not a change while the
        // portal stays open.
        PassTime(TimeSpan.FromMinutes(6));
        TapAndSettle("ShopButton", Portal.Object);
        GoBack();
        TapAndSettle("EventSpecialButton");
        // The other chapter is still seven days away, so the tap skips the choice and goes
        // straight to the quests.
        Assert.Equal(Eve, Shown<QuestSelector>().Quests[0].ChapterId);
    }

    [Fact]
    public void TheScoreAttacksButtonComesBackWhenItsChapterStarts()
    {
        Start();
        ChapterMaster.Find(Contest)!.StartTimeString = In(TimeSpan.FromMinutes(5));
        Visit(Harbour);
        // Before its start this button is hidden altogether, whereas the special button stays
        // visible with a notice and is only switched off.
        Assert.False(Driver.Sees("DungeonButton"));

        PassTime(TimeSpan.FromMinutes(6));
        TapAndSettle("MissionButton", Portal.Object);
        GoBack();
        TapAndSettle("DungeonButton");
        Assert.Equal(Contest, Shown<ScoreAttackQuestSelector>().Quest!.ChapterId);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void TheHardQuestIsAnnouncedUntilItHasBeenPlayed(int cleared, bool isNew)
    {
        // The doubled dollar sign leaves single braces to the JSON and fills in only the doubled
        // ones. Chapter 303 is the one that EventFreeButton opens.
        Start(changes: $$"""{ "chapters": { "303": {{cleared}} } }""");
        Visit(Harbour);

        Assert.Equal(isNew, Driver.Sees("NEW", Portal.EventFreeButton.Object));
    }

    [Fact]
    public void AChapterThatHasRunOutIsLockedInTheChoiceAndNoLongerNew()
    {
        Visit(Harbour);
        // The portal is already open when the chapter ends, so the choice has to judge the time
        // when it is tapped. The other chapter must still be running, or there would be no choice
        // to open.
        PassTime(ChapterMaster.Find(Eve)!.GetRemainingTime()!.Value + TimeSpan.FromMinutes(1));
        TapAndSettle("EventSpecialButton");

        // Sorting tuples compares the chapter id first, which makes the result independent of the
        // order in which the rows are found.
        Assert.Equal(
            [(Eve, false, false), (Encore, true, true)],
            Driver.FindAll<ChapterSelectCellView>()
                .Select(row => (row.Chapter!.ChapterId, row.Button.Interactable, row.NoticeImage.IsActive)).Order());
    }

    [Fact]
    public void WhatAnEventLacksIsHiddenAndWhatIsClosedIsSwitchedOff()
    {
        Start();
        var info = HarbourPortal;
        (info.GachaId, info.SalesRegionId, info.ShopId, info.MissionGroupIds, info.TutorialKey) = (null, [], 999, [999], "");
        info.EventPortalCharacterViewEntities.Clear();
        info.QuestInfos.RemoveAll(one => one.PortalButtonType is PortalButtonType.Free or PortalButtonType.Other);
        Visit(Harbour);

        // What is null, empty or removed disappears. The shop and the mission group 999 are named
        // but not to be had, so their buttons stay visible and are switched off.
        string[] lacking = ["GachaButton", "SalesButton", "EventFreeButton", "DungeonButton", "HelpButton", "SerifView"];
        Assert.DoesNotContain(lacking, name => Driver.Sees(name, Portal.Object));
        Assert.Equal((false, false), (Portal.ShopButton.Interactable, Portal.MissionButton.Interactable));
        // A sum of 640 means that the two remaining buttons lie evenly around X = 320, with half a
        // unit of tolerance.
        Assert.Equal(640, GameDriver.ScreenPoint(Portal.ShopButton.Object).X + GameDriver.ScreenPoint(Portal.MissionButton.Object).X, 0.5);
    }

    /// <summary>Instead of all that wait elsewhere.</summary>
    [Fact]
    public void APortalWithoutMissionsCountsNone()
    {
        Start();
        // An empty list hides the button, unlike an id that cannot be found, which only disables
        // it.
        HarbourPortal.MissionGroupIds = [];
        Visit(Harbour);
        Assert.False(Driver.Sees("MissionButton", Portal.Object));
    }

    /// <summary>The footer's balloon and the portal need the same list.</summary>
    [Fact]
    public void TheGachaOpensAlthoughItsListWasGivenUpAtTheStart()
    {
        GiveUpGachaList();
        // The home is already open here, so Visit is not used and its preference must be set by
        // hand, or the help would cover the portal.
        Preferences.Set("Harbour", 1);
        TapAndSettle("EventButton");
        TapBanner(Harbour);
        Assert.True(Portal.GachaButton.Interactable);
        GoBack();
        Assert.True(Driver.Sees(GachaBalloon));
    }

    [Fact]
    public void TheGachasBalloonComesBackWithTheNextTabOfTheFooter()
    {
        GiveUpGachaList();
        TapAndSettle("クエスト");
        Assert.True(Driver.Sees(GachaBalloon));
    }

    [Fact]
    public void TheHelpOpensByItselfOnlyOnceAndLeadsToTheStore()
    {
        // Visit would mark the help as seen. The tap on SkipButton below then doubles as the check
        // that the help has opened by itself.
        StartHome();
        TapAndSettle("EventButton");
        TapBanner(Harbour);
        TapAndSettle("SkipButton");
        GoBack();
        TapAndSettle("EventButton");
        TapBanner(Harbour);
        Assert.False(IsShown<TutorialScrollWindow>());

        TapAndSettle("HelpButton");
        TapAndSettle("CloseButton");
        TapAndSettle("CloseButton");
        TapAndSettle("StoreButton");
        Assert.Equal(5, Opened[^1].Read<int>("storeId"));
    }

    [Fact]
    public void TheHelpLeadsToTheEventsGacha()
    {
        Visit(Harbour);
        TapAndSettle("HelpButton");
        TapAndSettle("CloseButton");
        // A plain tap followed by a wait for the screen, because this leads to another scene.
        Tap("ScoutButton");
        WaitForScreen<GachaPresenter>();
        Assert.Equal(HarbourPortal.GachaId, Shown<GachaPresenter>().DisplayModel.NowSelectGachaData!.GachaId);
    }

    [Fact]
    public void ALongTitleBreaksAfterASlashAndItsRowGrows()
    {
        Start();

        // The first title is 18 characters long; the first line of the second would be 19.
        string[] six = ["EVENT_TERM_STALLS", "EVENT_TERM_STALLS"];
        // 15:00 UTC is midnight in Japan on the following day, hence 2035/9/1 0:00 in the rows.
        var endAt = DateTimeOffset.Parse("2035-08-31T15:00:00Z", System.Globalization.CultureInfo.InvariantCulture);
        HarbourPortal.EventPortalDisplayTerms =
        [
            new PortalDisplayTerm { TermPartsKey = [.. six, "UI_EVENT_SPECIAL"], EndAt = endAt },
            new PortalDisplayTerm { TermPartsKey = [.. six, "UI_MISSION", "EVENT_TERM_EVE"], EndAt = endAt },
        ];
        Visit(Harbour);

        // The break adds 20 to the row's height, 60 instead of 40, and the slash stays at the end
        // of the first line.
        Assert.Equal(
            [("お祭りの営業/お祭りの営業/特別公演", 40, "2035/9/1 0:00まで"), ("お祭りの営業/お祭りの営業/<br>ミッション/前夜祭", 60, "2035/9/1 0:00まで")],
            Driver.FindAll<EventPortalTermView>().Select(row => (row.Title.Value, (int)row.AreaRect.Extent.Y, row.TermText.Value)));
    }

    /// <summary>The menu and the footer's balloon both ask for it.</summary>
    private void GiveUpGachaList()
    {
        Start();
        // Both refusals must be waiting before the home opens, since it asks for the list while
        // opening.
        Server.RefuseNext(GachaAPIConnector.GachaListPath);
        Server.RefuseNext(GachaAPIConnector.GachaListPath);
        Open(HomeScene, []);
        GiveUpRequest();
        Assert.False(Driver.Sees(GachaBalloon));
    }
}
