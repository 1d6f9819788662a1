/*
 * Plays gacha draws by taps, from the lobby's price button through the confirmation, entrances and
 * greetings to the results list, and checks what was paid, sent to the server and shown. A test
 * seeds the player's items through OpenLobby or Start, taps a price button, and lets DrawAndSkip
 * or SkipToResults carry it on until the results window is up. Tests of a single window open it
 * directly with a sample or a hand-built result instead. The quest tests enter by BeginAudition,
 * which leads through a story into the same lobby. Seeding has to come before the lobby opens, and
 * an answer has to be refused or dropped before the tap that asks for it.
 */
using Quillfen.Desktop;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Gacha;
using Quillfen.Game.Quest;
using Quillfen.Game.Shop;
using Quillfen.Purchase;
using Xunit;

namespace Quillfen.Tests;

public sealed class GachaDrawTests : GachaTest
{
    /// <summary>
    /// TenTicket is the same id that the seeds below write as "330", so the two must change
    /// together.
    /// </summary>
    private const int Audition = 220006, TenTicket = 330;
    private const string Progress = "/api/quest/event/progress";

    /// <summary>
    /// Two draws at 500 each use up the 1,000 free ether seeded here. The points end at 144,
    /// against 134 after the single ten-draw in the test of the lost answer.
    /// </summary>
    [Fact]
    public void ATenDrawGreetsTheNewOnesUntilASkipAndCanBeRepeated()
    {
        OpenLobby(Fireworks, "\"2\": 1000");
        // Counted before the draw, over heroes and sidekicks together, since the test compares the
        // growth of both collections with the icons marked as new.
        var before = CountCards();
        TapAndSettle("GachaButton10Time");
        var greetings = DrawAndSkip();
        // Taken before ContinueButton is tapped, because the second draw can add cards of its own.
        var added = CountCards() - before;
        // One skip ends the whole row of greetings, so however many cards are new, at most one
        // greeting is counted: 3 new cards give 3 NewIcons and 1 greeting, none give 0 and 0.
        Assert.Equal((added, Math.Min(added, 1)), (Driver.FindAll("NewIcon").Count, greetings));
        Assert.Equal(10, Driver.FindAll<GachaResultIconDrawer>().Count());

        TapAndSettle("ContinueButton");
        DrawAndSkip();
        TapAndSettle("BackButton");
        Assert.Equal(0, UserItem.Find(ItemIds.FreeEther).Value);
        Assert.Equal((Fireworks, "144"), (Lobby.DisplayModel.NowSelectGachaData!.GachaId, Lobby.PointPresenter.GachaPointText.ShownText));
        Assert.True(IsShown<UnderMenuButton>());

        static int CountCards() => UserHeroCard.GetAllValues().Count() + UserSidekickCard.GetAllValues().Count();
    }

    /// <summary>
    /// The five heroes are seeded before the lobby opens, so that what this draw brings is owned
    /// already and no greeting comes between the timelines and the result.
    /// </summary>
    [Fact]
    public void WithOnlyDuplicatesTheListComesAtOnce()
    {
        Start(changes: """{ "heroes": { "104": { "rank": 4 }, "110": { "rank": 3 }, "116": { "rank": 4 }, "119": { "rank": 5 }, "124": { "rank": 5 } } }""");
        OpenLobby(PaidOnly);
        TapAndSettle("GachaButton1Time");
        TapAndSettle("ExecuteButton");
        // A greeting also ends the wait. If one came by mistake, the assertion below would fail on
        // it, rather than the wait running on for a result that can't appear yet.
        Driver.WaitUntil(() => Driver.Sees("OneGachaArea") || Story is not null, "the end of the timelines");
        Driver.Settle();
        Assert.True(Driver.Sees("DuplicateItemIcon") && !Driver.Sees("NewIcon"));
    }

    /// <summary>
    /// Taps go on at one spot every quarter of a second while the skip button gives way to the
    /// results, and one more follows once they are up. BackButton can be reached only if none of
    /// them opened a window on top.
    /// </summary>
    [Fact]
    public void ImpatientTapsOnSkipDontOpenThePurchaseWindowThatLiesBelowInTheResults()
    {
        OpenLobby(Friends, "\"42\": 5000");
        TapAndSettle("GachaButtonFriend");
        TapAndSettle("ExecuteButton");
        // The point is computed once, while the button exists, because the later taps must hit the
        // same place after the button has gone.
        var skip = GameDriver.ScreenPoint(Driver.WaitFor("SkipButton"), new Vector2(0.8f, 0.5f));
        // The list alone isn't enough to stop: taps continue while the last picture is kept, so
        // that the change between the windows is covered as well.
        while (!IsShown<GachaResultListWindow>() || LastPicture.IsKept)
        {
            Driver.TapAt(skip);
            Driver.Seconds(0.25);
        }

        Driver.TapAt(skip);
        Driver.Settle();
        Assert.True(Driver.CanReach(Driver.WaitFor("BackButton")));
        // Proves that the taps were a real trial: the purchase button does lie under that point.
        // If the layout moves it, this line fails instead of letting the test pass without
        // meaning.
        Assert.Equal("EtherPlusButton", Host.Picture.HitTest(skip)?.Object.FindAbove<Button>()?.Object.Name);
    }

    /// <summary>
    /// One tap on the timeline cuts the entrance short and leaves a single card in view. Two more
    /// taps take that card away.
    /// </summary>
    [Fact]
    public void TapsHurryTheEntranceAndThenTheCard()
    {
        OpenLobby(PaidOnly);
        TapAndSettle("GachaButton1Time");
        TapAndSettle("ExecuteButton");
        TapAndSettle("TimelineButton");
        Assert.Single(Driver.FindAll<GachaResultView>());

        TapAndSettle("TimelineButton");
        TapAndSettle("TimelineButton");
        Assert.Empty(Driver.FindAll<GachaResultView>());
    }

    /// <summary>
    /// Needs a ten-draw, because the entrance under test is the second one, which starts when the
    /// first card disappears.
    /// </summary>
    [Fact]
    public void AnEntranceBeginsUnlitFromItsFirstFrame()
    {
        OpenLobby(PaidOnly);
        TapAndSettle("GachaButton10Time");
        TapAndSettle("ExecuteButton");
        Driver.WaitUntil(() => IsShown<GachaResultView>(), "the first card");
        Driver.WaitUntil(() => !IsShown<GachaResultView>(), "the second entrance");

        // The picture is taken right after the wait, with no settling between, since settling
        // would run past the first frame that this test is about.
        using var picture = Driver.Picture();
        Assert.True(picture.GetPixel(320, 200).Red > 128, "the curtain is still red");
    }

    /// <summary>
    /// Opens a prepared result without a draw. The first greeting is read to its end so that the
    /// second can begin; skipping that one must lead straight to the list.
    /// </summary>
    [Fact]
    public void NewCharactersGreetInTheirOrderUntilOneIsSkippedAndIconsOpenTheOwnedCard()
    {
        var result = SampleResult();
        Open(WindowMessage.CreateGachaGreetingWindow(GachaScene, result));
        Assert.Equal("greeting_akehashirento_h", WaitForStory().Label);
        ReadStory();
        // SkipStory returns the label of the story that it skipped, which shows that the second
        // greeting was the sidekick's.
        Assert.Equal(SidekickMaster.Find(2151)!.GetGreetingLabel(), SkipStory());
        Driver.Settle();

        Assert.Equal(["刻印Lv+2", "刻印Lv+1"], Texts("SealExpText"));
        Assert.Equal(["×300", "×50", "×1,000"], [.. Texts("ValueText"), .. Texts("PieceItemValue")]);

        Assert.Equal(1016, WindowOpenedBy("herocard", within: Driver.WaitFor("Slot1")).Read<int>("heroId"));
    }

    /// <summary>
    /// After the refusal the stack must hold one window and no loading overlay, or the lobby would
    /// stay blocked. The second draw then proves it usable, as DrawAndSkip returns only once the
    /// results are shown.
    /// </summary>
    [Fact]
    public void CancelAfterARefusedDrawReturnsToAUsableLobby()
    {
        OpenLobby(Friends);
        TapAndSettle("GachaButtonFriend");
        Server.RefuseNext(Execute);
        Tap("ExecuteButton");
        TapAndSettle("CancelButton");
        Assert.Equal((1, false), (Stage.WindowsOf(GachaScene).WindowStack.Count, LoadingOverlay.IsRaised));

        TapAndSettle("GachaButtonFriend");
        Assert.Equal(0, DrawAndSkip());
    }

    /// <summary>Also when it took all that the player had.</summary>
    [Theory]
    [InlineData(1000)]
    [InlineData(500)]
    public void ADrawWhoseAnswerWasLostIsShownByTheNextTapAndPaidOnce(int sparks)
    {
        // Paid ether is set to 0, so the ten-draw takes 500 free ether: 1,000 leaves 500, and 500
        // leaves nothing.
        OpenLobby(Fireworks, $"\"1\": 0, \"2\": {sparks}");
        TapAndSettle("GachaButton10Time");
        DrawAndLoseAnswer();
        // Brings in the player's state after the lost answer. In the case of 500 the balance is
        // then too low for a new draw, yet the next tap still has to show the one already paid.
        Run(StatusAPIConnector.Sync);
        TapAndSettle("GachaButton10Time");
        DrawAndSkip();
        // A second payment would turn 1,000 into 0, so the 500 that remains shows that the
        // repeated tap took nothing more.
        Assert.Equal((sparks - 500, 10), (UserItem.Find(ItemIds.FreeEther).Value, Driver.FindAll<GachaResultIconDrawer>().Count()));
        TapAndSettle("BackButton");
        Assert.Equal("134", Lobby.PointPresenter.GachaPointText.ShownText);
    }

    /// <summary>
    /// The only ticket pays for the first draw, so continuing has to open the offer for the ticket
    /// instead of another draw.
    /// </summary>
    [Fact]
    public void DrawingAgainWithoutATicketOffersThatItem()
    {
        OpenLobby(Usual, "\"10\": 1");
        TapAndSettle("GachaButtonTicket");
        DrawAndSkip();

        var opened = WindowOpenedBy("ContinueButton");
        Assert.Equal(("ItemPurchaseInducePopup", ItemIds.GachaTicket), (opened.Address, opened.Read<int>("itemId")));
    }

    /// <summary>
    /// Starts with no ether at all and a price of 50, so drawing again is disabled. The same button
    /// object is kept throughout, which shows that it is enabled in place, without the results
    /// being opened anew.
    /// </summary>
    [Fact]
    public void EtherBoughtOverTheResultsEnablesDrawingAgain()
    {
        OpenLobby(Usual, "\"1\": 0, \"2\": 0");
        var withoutOffer = new GachaPrice { PriceId = 1, PriceType = GachaPriceType.AllStoneGacha, Price = 50, DrawCount = 1 };
        Open(WindowMessage.CreateGachaResultListWindow(GachaScene, new GachaResult { GachaId = Usual, Price = withoutOffer }));
        var again = Driver.WaitFor("ContinueButton").Get<Button>()!;
        Assert.False(again.Interactable);

        TapAndSettle("EtherPlusButton");
        Driver.Tap(Driver.FindAll<BuyEtherBanner>().First().Button.Object);
        TapAndSettle("BuyButton");
        CloseTop();
        CloseTop();
        Assert.True(again.Interactable);
    }

    /// <summary>
    /// The confirmation is already open with a price of 500 ether when the ticket arrives, either
    /// by a normal answer or by one that was lost. The first tap on ExecuteButton must send nothing
    /// and ask again with the ticket, and only the second one draws.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATicketThatHasComeSinceIsAskedForBeforeItIsTaken(bool isAnswerLost)
    {
        Start(changes: """{ "items": { "330": 0 }, "missions": { "2011": 9 } }""");
        OpenLobby(Usual);
        TapAndSettle("GachaButton10Time");
        Assert.Equal(["4,850→4,350", "1,200"], Texts("HaveValue"));

        GetTicket(isAnswerLost);
        TapAndSettle("ExecuteButton");
        Assert.Empty(Server.BodiesOf(Execute));
        Assert.Equal(["1→0"], Texts("HaveValue"));
        DrawAndSkip();
        // The ticket is gone and the free ether stands at its first 4,850, so the price shown at
        // the start was not taken.
        Assert.Equal((0, 4850), (UserItem.Find(TenTicket).Value, UserItem.Find(ItemIds.FreeEther).Value));
    }

    /// <summary>
    /// The seeded ticket pays for the first draw, after which the button falls back to 500 ether.
    /// The pack brings another ticket, and the button must change to 1 while the results stay open.
    /// </summary>
    [Fact]
    public void TheButtonBelowTheResultsShowsWhatTheNextDrawTakes()
    {
        Start(changes: """{ "items": { "330": 1 } }""");
        OpenLobby(Usual);
        TapAndSettle("GachaButtonOtherItem");
        DrawAndSkip();
        Assert.Equal("500", Shown<GachaResultListPresenter>().ContinueButton.ConsumeItemValueText.ShownText);

        BuyPack(PurchaseProduct.Pack040);
        Assert.Equal("1", Shown<GachaResultListPresenter>().ContinueButton.ConsumeItemValueText.ShownText);
        TapAndSettle("ContinueButton");
        Assert.Equal(["1→0"], Texts("HaveValue"));
    }

    /// <summary>
    /// Feeds both windows with entries that they can't fully show. The timelines contain a missing
    /// name, a null list, an unknown type and a null name, and playing must pass over them and
    /// still reach its end.
    /// </summary>
    [Fact]
    public void WhatCannotBePlayedIsLeftOut()
    {
        Open("GachaResultListWindow", "odd");
        Assert.Equal((2, false), (Driver.FindAll<GachaResultIconDrawer>().Count(), Driver.Sees("ContinueButton")));

        var model = new GachaTimelineModel(GachaResult.CreateGachaResult(JObject.Parse("""
            { "gacha": [
              { "type": 1, "id": 1135, "timelines": ["gacha_missing", "gacha_hero_top"] },
              { "type": 1, "id": 1013, "timelines": null },
              { "type": 77, "id": 1, "timelines": ["gacha_entrance"] },
              { "type": 2, "id": 2031, "timelines": [null, "gacha_sidekick"] }] }
            """)));
        var emitter = Run(() => ResourceLoader.Load<Template>("GachaTimelineWindow",
            Scene)).Create<GachaTimelineEmitter>(Stage.WindowsOf(Scene).WindowArea);
        Run(() => emitter.Initialization(model));
        // Announced before playing starts, because the missing timeline is reported as an error
        // along the way.
        ExpectError("gacha_missing");
        model.PlayNow.Value = true;

        Driver.WaitFor(CardMaster.Find(1135)!.Name);
        Driver.WaitFor("オキビ");
        Driver.WaitUntil(() => model.CutinPlayState == TimelineModelBase.PlayState.Played, "the end");
        // Lets frames pass after the last state change before the area is checked for leftovers.
        Driver.Frames();
        Assert.Empty(emitter.InstantiateArea.Children);
    }

    /// <summary>
    /// The first ticket tap is cancelled, then two draws follow. Only leaving with BackButton goes
    /// on to the next story, with two draws sent but one progress report.
    /// </summary>
    [Fact]
    public void TwoDrawsInAQuestStepItOnOnce()
    {
        BeginAudition();
        TapAndSettle("GachaButtonTicket");
        TapAndSettle("やめる");
        // Counted after the cancelled attempt, so that reports made on the way into the lobby, or
        // by cancelling, don't enter the difference.
        var reports = Server.BodiesOf(Progress).Count;
        TapAndSettle("GachaButtonTicket");
        DrawAndSkip();
        TapAndSettle("ContinueButton");
        DrawAndSkip();
        Tap("BackButton");

        Assert.Equal("audition-2", WaitForStory().Label);
        Assert.Equal((2, reports + 1), (Server.BodiesOf(Execute).Count, Server.BodiesOf(Progress).Count));
        SkipStory();
        Driver.WaitUntil(() => UserQuestLog.IsClearedQuest(Audition), "the quest's end");
    }

    /// <summary>
    /// Going back before any draw must drop the running quest, which then has the id 0, without
    /// marking it as cleared.
    /// </summary>
    [Fact]
    public void AQuestCanBeLeftWithoutADraw()
    {
        BeginAudition();
        TapAndSettle("BackButton");
        Assert.Equal((0, false, false), (QuestManager.Instance.QuestId, UserQuestLog.IsClearedQuest(Audition), LoadingOverlay.IsRaised));
    }

    /// <summary>
    /// The draw itself succeeds and only the report after it is refused. Giving up that report must
    /// lose neither the results nor the story that follows them.
    /// </summary>
    [Fact]
    public void AQuestGoesOnAfterTheReportOfItsDrawWasGivenUp()
    {
        BeginAudition();
        TapAndSettle("GachaButtonTicket");
        Server.RefuseNext(Progress);
        Tap("ExecuteButton");
        // Searched inside ErrorWindow, so that a button of the same name in another window can't
        // be hit.
        Driver.Tap("CancelButton", Driver.WaitFor("ErrorWindow"));
        SkipToResults();
        Tap("BackButton");

        Assert.Equal("audition-2", WaitForStory().Label);
    }

    [Fact]
    public void AQuestWithoutAFightNamesNoEnemyLevel()
    {
        Start();
        Assert.Equal(0, QuestMaster.Find(Audition)!.EnemyLevel);
    }

    /// <summary>
    /// Collects the mission's reward, which brings the ten-draw ticket. With a lost answer the
    /// server still grants it, but the game gets no reply.
    /// </summary>
    private void GetTicket(bool isAnswerLost)
    {
        const string path = "/api/mission/end";
        const int mission = 2011;
        if (!isAnswerLost)
        {
            Run(() => MissionAPIConnector.GetMissionReward(mission));
            return;
        }

        Server.DropNext(path, 11);
        // Started without waiting, since the request ends only when GiveUpRequest abandons it;
        // waiting here would keep that call from being reached.
        MissionAPIConnector.GetMissionReward(mission).IgnoreCancel().Forget();
        GiveUpRequest();
        ExpectError("WebRequest Error");
    }

    /// <summary>
    /// Expects a window with EtherPlusButton to be in view, and closes the store at the end so that
    /// the caller is back where it began.
    /// </summary>
    private void BuyPack(PurchaseProduct product)
    {
        TapAndSettle("EtherPlusButton");
        var pack = Driver.FindAll<BuySpecialPackBanner>().Single(one => one.Product == product);
        // The list is scrolled to the pack first, because a tap needs it on screen.
        Shown<EtherStoreWindow>().PurchaseProducts.Get<ScrollArea>()!.Show(pack.Place);
        TapAndSettle(pack.Object);
        Tap("OKButton");
        Tap("BuyButton");
        TapAndSettle(GameText.Get("UI_ITEM_GET_DONE"));
        CloseTop();
    }

    /// <summary>
    /// Starts the quest from home and skips its opening story. The ticket button marks the arrival
    /// in the lobby, so callers can tap right away.
    /// </summary>
    private void BeginAudition()
    {
        StartHome();
        QuestManager.Instance.StartQuest(Audition, isOpenHome: true, fromEventPortal: false, HomeScene);
        SkipStory();
        Driver.WaitFor("GachaButtonTicket");
        Driver.Settle();
    }

    /// <summary>
    /// The game has to be running before the sample is read from the stage's templates.
    /// </summary>
    private GachaResult SampleResult()
    {
        EnsureStarted();
        return GachaResult.CreateGachaResult((JObject)SampleCases.Of(Stage.Templates, "GachaResultListWindow").Arguments("ten")["result"]!);
    }
}
