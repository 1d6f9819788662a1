/*
 * Checks that login bonuses, news, purchase messages and tutorial pointers appear at the right
 * moment when the player has moved on meanwhile. The tests make things late on purpose: they hold
 * a server's answer, queue undecided receipts or block the load of a template, then move the
 * player and let the late thing arrive. Most of them end by checking that the screen below is
 * still there and can be used.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Event;
using Quillfen.Game.Gacha;
using Quillfen.Game.LoginBonus;
using Quillfen.Game.Menu;
using Quillfen.Game.Questselect;
using Quillfen.Game.Shop;
using Quillfen.Purchase;
using Quillfen.SceneManagement;
using Xunit;

namespace Quillfen.Tests;

/// <summary>What opens by itself finds the player somewhere else than where it was asked for.</summary>
public sealed class UninvitedWindowTests : PortalTest
{
    private const string Receipt = "/api/purchase/confirm/android";

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheStampCardWaitsForTheWayBackFromAnEvent(bool isFirstVisit)
    {
        // With this tutorial left, a story comes before the portal and has to be skipped;
        // otherwise the portal opens directly.
        Start(changes: isFirstVisit ? """{ "tutorialsLeft": ["RogueStartScenario"] }""" : null);
        Preferences.Set("Expedition", 1);
        StartHome();
        // A day passes at home, so a login bonus is due when the player enters the event. It may
        // show only after the way back.
        RestUntil(WallClock.Instance.NowUTC.AddDays(1));
        TapAndSettle("EventButton");
        TapBanner(Expedition);
        if (isFirstVisit)
        {
            SkipStory();
        }

        var portal = WaitForScreen<RoguePortalPresenter>();
        Driver.Settle();
        Assert.All([portal.StartButton, portal.ScenarioButton, portal.MissionButton], button => Assert.True(Driver.CanReach(button.Object)));
        Assert.Equal((false, false), (IsShown<UnderMenuPresenter>(), IsShown<LoginBonusPresenter>()));
        Assert.StartsWith("bgm_map", Music);

        GoBack();
        Assert.True(IsShown<LoginBonusPresenter>());
        CloseTop();
        Assert.StartsWith("bgm_home", Music);
        Assert.True(Driver.CanReach(Driver.WaitFor("EventButton")));
    }

    [Fact]
    public void TheHomeComesBackBeforeItsNews()
    {
        Start();
        Preferences.Set("Harbour", 1);
        Open(HomeScene, new JObject { ["back"] = true, ["fromPortal"] = true, ["eventId"] = Harbour });
        // Held before the tap, so that the request can't be answered before the test looks at the
        // screen.
        var news = Server.HoldNext("/api/user/login/popup/get");
        Tap("BackButton");
        WaitFor(news);
        // The old picture has to go while the news is still held back, which shows that the home
        // does not wait for it.
        Driver.WaitUntil(() => !LastPicture.IsKept, "the home");
        Assert.StartsWith("bgm_home", Music);
        news.Release();
        Driver.Settle();
    }

    /// <summary>The receipt of an order that stayed open is undecided until the player is elsewhere.</summary>
    [Fact]
    public void ALatePurchaseThatIsGrantedDuringAStoryIsToldAfterwards()
    {
        Visit(Expedition);
        LeavePurchaseUndecided(seconds: 8);
        TapAndSettle("ScenarioButton");
        Assert.NotNull(Story);
        // The story runs and the order is still open. Without both, the grant would not fall into
        // the story and the test would prove nothing.
        Assert.NotEmpty(OpenOrders);
        Driver.WaitUntil(() => OpenOrders.Count == 0, "the grant");
        Driver.Settle();
        SkipStory();
        AssertToldOverPortal();
    }

    [Fact]
    public void ALatePurchaseThatIsGrantedBeforeAStoryBeginsByItselfLeavesItsScreenInPlace()
    {
        Start(changes: """{ "tutorialsLeft": ["RogueStartScenario"] }""");
        Preferences.Set("Expedition", 1);
        StartHome();
        LeavePurchaseUndecided(seconds: 4);
        TapAndSettle("EventButton");
        // Keeps the player between the tap on the event and its story, so that the grant falls
        // into this gap.
        var history = Server.HoldNext("/api/unexplored/history/get");
        Driver.Tap(Driver.FindAll<EventCellView>().Single(row => row.Event!.Master.EventId == Expedition).Object);
        WaitFor(history);
        Assert.NotEmpty(OpenOrders);
        Driver.WaitUntil(() => OpenOrders.Count == 0, "the grant");
        // Gives a message that came too early the time to open while the event still loads.
        Driver.Seconds(1);
        history.Release();
        SkipStory();
        AssertToldOverPortal();
    }

    [Fact]
    public void ALatePurchaseThatIsGrantedDuringAGreetingIsToldOverTheResults()
    {
        const string gacha = nameof(SceneCategory.Add_Gacha);
        Open(gacha, []);
        LeavePurchaseUndecided(seconds: 8);
        var result = GachaResult.CreateGachaResult(JObject.Parse("""{ "gacha": [{ "type": 1, "id": 1016 }] }"""));
        Open(WindowMessage.CreateGachaGreetingWindow(gacha, result));
        Assert.NotNull(Story);
        Assert.NotEmpty(OpenOrders);
        Driver.WaitUntil(() => OpenOrders.Count == 0, "the grant");
        Driver.Settle();
        SkipStory();
        WaitForScreen<GachaResultListWindow>();
        // The message has to lie over the list of results, not over the greeting; once it is
        // closed, the list's own button leads back.
        Driver.WaitFor(GameText.Get("UI_PURCHASE_COMPLETE"));
        CloseTop();
        TapAndSettle("BackButton");
        Assert.True(IsShown<GachaPresenter>());
    }

    [Fact]
    public void NothingOpensUnderAPointerThatIsStillLoading()
    {
        Start(changes: """{ "tutorialsLeft": ["Home"] }""");
        StartHome();
        using var pointer = new LateTemplate(Stage.Templates, "HomeQuestTutorialWindow");
        // Mounted after the home has started, so that the pointer's template is read through the
        // blocking bundle.
        Host.Assets.Mount(pointer);
        Driver.HeldJobs = () => pointer.Waiting;
        Tap("SkipButton");
        Driver.WaitUntil(() => pointer.Waiting > 0, "the pointer's load");
        // This tap comes while the pointer loads and must open nothing. Otherwise the options
        // would be in the way of the quest button below.
        Driver.TapAt(GameDriver.ScreenPoint(Driver.WaitFor("OptionButton")));
        pointer.Arrive();
        Driver.Settle();
        Tap("クエスト");
        WaitForScreen<QuestTypeSelectPresenter>();
    }

    private static IReadOnlyList<StoreOrder> OpenOrders => SimulatedStoreDialog.CreateStore().OpenOrders;

    private void LeavePurchaseUndecided(int seconds)
    {
        // The first answer leaves the order open after the purchase. The loop then queues one
        // undecided answer for each second asked for; when they are used up, the order can be
        // granted.
        Server.AnswerNext(Receipt, new() { ["pending"] = true });
        TapAndSettle("EtherPlusButton");
        TapAndSettle(Driver.FindAll<BuyEtherBanner>().First().Button.Object);
        TapAndSettle("BuyButton");
        CloseTop();
        for (var i = 0; i < seconds; i++)
        {
            Server.AnswerNext(Receipt, new() { ["needRetry"] = true });
        }

        // The shop is visited again only after the answers are queued, so that a question about
        // the open order meets them.
        TapAndSettle("EtherPlusButton");
        CloseTop();
    }

    /// <summary>
    /// The message comes first; closing it has to uncover the portal, with its button in reach and
    /// its music still on.
    /// </summary>
    private void AssertToldOverPortal()
    {
        Driver.Settle();
        Driver.WaitFor(GameText.Get("UI_PURCHASE_COMPLETE"));
        CloseTop();
        Assert.True(Driver.CanReach(WaitForScreen<RoguePortalPresenter>().StartButton.Object));
        Assert.StartsWith("bgm_map", Music);
    }

    /// <summary>A template that is under way until the test lets it arrive.</summary>
    private sealed class LateTemplate : AssetBundle
    {
        private readonly ManualResetEventSlim _arrived = new();
        private readonly TemplateFolder _templates;
        /// <summary>
        /// Changed by the thread that reads the template and watched by the test, hence the
        /// Interlocked calls.
        /// </summary>
        private int _waiting;

        [System.Diagnostics.CodeAnalysis.SetsRequiredMembers]
        public LateTemplate(TemplateFolder templates, string address)
        {
            (_templates, Name) = (templates, address);
            // The index names this one template only, so no other is delayed. Single throws if the
            // address is missing or there twice.
            Index.Assets.Add(templates.Index.Assets.Single(entry => entry.Address == address));
        }

        public int Waiting => _waiting;

        /// <summary>
        /// The event stays set, so later reads pass without a wait.
        /// </summary>
        public void Arrive() => _arrived.Set();

        public override byte[] Read(string file)
        {
            // Counted before the wait, because the test takes a number above zero as the sign that
            // the load has begun.
            Interlocked.Increment(ref _waiting);
            _arrived.Wait();
            Interlocked.Decrement(ref _waiting);
            return _templates.Read(file);
        }

        /// <summary>
        /// Frees a read that is still blocked, even if the test failed before it called Arrive.
        /// </summary>
        public override void Dispose() => Arrive();
    }
}
