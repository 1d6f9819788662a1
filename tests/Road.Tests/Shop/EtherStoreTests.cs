/*
 * Plays the paid-currency store as a player sees it: the birthday form, the month's limit, tiers
 * and packs, notices and the panels for errors. A test opens the store through the helpers of
 * PurchaseTest, taps its way on, and reads which panel, price or button has come of it. Panels
 * holds the alternatives side by side as children, so several tests ask for the single active
 * child. Answers and refusals are given to the server beforehand, and they must be in place before
 * the tap that sends the request. LockedStore takes the place of the usual store where the device
 * itself is to refuse.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Menu;
using Quillfen.Game.Shop;
using Quillfen.Game.Startup;
using Quillfen.Purchase;
using Xunit;

namespace Quillfen.Tests;

public sealed class EtherStoreTests : PurchaseTest
{
    private const string Birthday = "/api/user/birthday", Status = "/api/user/purchase/status";
    /// <summary>
    /// Without an age the store opens at the birthday form and keeps its products back.
    /// </summary>
    private const string NoBirthday = """{ "age": null }""";

    private AgeVerificationWindow Form => Panels.AgeValidation;

    [Fact]
    public void OnlyADayOfTheCalendarIsTakenAsABirthday()
    {
        OpenStore(NoBirthday);
        Assert.False(Panels.PurchaseProducts.IsActive);
        Pick(Form.Year, "2000");
        Pick(Form.Month, "2");
        // Year and month alone don't make a date, so the button stays off until the day is chosen
        // too.
        Assert.False(Form.InputOKButton.Interactable);
        // The lists do offer 30 February. With three values the button can be tapped, and the
        // check of the calendar then shows NoSuchDate in place of the confirmation.
        Pick(Form.Day, "30");
        TapAndSettle("InputOKButton");
        Assert.Equal((false, true), (Form.ConfirmWindow.IsActive, Form.NoSuchDate.IsActive));

        // 31 January exists. After the cancel nothing is picked again, so the second confirmation
        // also shows that the form has kept its values.
        Pick(Form.Month, "1");
        Pick(Form.Day, "31");
        Tap("InputOKButton");
        Tap("ConfirmCancelButton");
        Tap("InputOKButton");
        Assert.Equal("2000/01/31", Form.ConfirmBirthday.Value);
        TapAndSettle("ConfirmOKButton");
        // A single body also proves that neither the impossible date nor the cancelled
        // confirmation was sent.
        Assert.Equal("2000-01-31", (string?)Assert.Single(Server.BodiesOf(Birthday))["birthday"]);
        Assert.Equal(6, Driver.FindAll<BuyEtherBanner>().Count());
        Assert.True(Driver.Sees(GameText.Get("UI_AVAILABLE_BILLING_THIS_MONTH", "上限なし")));
    }

    /// <summary>
    /// A refused birthday leaves the form open, and a refused status alone still leads to the
    /// products. The error panel comes when both are refused.
    /// </summary>
    [Theory]
    [InlineData(new[] { Birthday }, "AgeValidation")]
    [InlineData(new[] { Status }, "PurchaseProducts")]
    [InlineData(new[] { Birthday, Status }, "StoreInitializeError")]
    public void AfterTheBirthdayThePanelFollowsWhatTheServerSaid(string[] givenUp, string panel)
    {
        OpenStore(NoBirthday);
        // The date doesn't matter here, so the indexes are set directly, without the taps of Pick.
        Form.Year.Index = Form.Month.Index = Form.Day.Index = 1;
        Tap("InputOKButton");
        // Opening the store asks for the status as well. The refusals are therefore set after it,
        // just before the tap that sends the birthday, or the opening would use them up.
        Array.ForEach(givenUp, path => Server.RefuseNext(path));
        Tap("ConfirmOKButton");
        Array.ForEach(givenUp, _ => GiveUpRequest());
        Assert.Equal(panel, Assert.Single(Panels.Object.Children, child => child.IsActive).Name);
    }

    [Fact]
    public void WithoutAStatusNothingIsOffered()
    {
        StartHome();
        TapRefused("EtherPlusButton", Status);
        // The error must be the one active panel, so no products can be left beside it. Closing it
        // takes the whole popup away.
        Assert.Equal(Panels.StoreInitializeError, Assert.Single(Panels.Object.Children, child => child.IsActive));
        CloseTop();
        Assert.Empty(Driver.FindAll<EtherPurchasePopup>());
    }

    [Theory]
    [InlineData("ShikinkessaiButton", "資金決済法にもとづくお知らせ")]
    [InlineData("TokuteiShoutorihikiButton", "特定商取引法にもとづくお知らせ")]
    [InlineData("SupportButton", "お買いもので困ったとき")]
    public void ANoticeIsAPageOverTheStore(string button, string title)
    {
        OpenStore();
        TapAndSettle(button);
        Driver.WaitFor(title);
        Driver.Tap(Shown<WebViewWindow>().Button.Object);
        // That a tier can be reached again shows that the page no longer lies over the store.
        Assert.True(Driver.CanReach(TierOf(PurchaseProduct.Price001).Object));
    }

    /// <summary>
    /// Payments are forbidden in both cases. If Initialize succeeds, CanMakePayments decides and
    /// CanNotPayment is shown; if it throws, the store counts as not reached.
    /// </summary>
    [Theory]
    [InlineData(true, "CanNotPayment")]
    [InlineData(false, "StoreInitializeError")]
    public void AStoreThatCannotSellSaysWhy(bool isReached, string panel)
    {
        OpenStore();
        Run(() => Panels.Open(new LockedStore(isReached)));
        Assert.Equal(panel, Assert.Single(Panels.Object.Children, child => child.IsActive).Name);
    }

    [Fact]
    public void TheSalesNoticeLeavesThePlusButtonFreeAndGoesOnATap()
    {
        StartHome();
        var notice = Shown<MenuNotificationPresenter>().SalesEmptyObject;
        // The notice has to be fully visible first, or the button would be tested before anything
        // could cover it.
        Driver.WaitUntil(() => notice.Opacity == 1, "the notice");
        Driver.Frames(2);
        Assert.True(Driver.CanReach(Driver.WaitFor("EtherPlusButton")));
        Driver.TapAt(GameDriver.ScreenPoint(notice.Object));
        Driver.Seconds(0.5);
        Assert.Equal(0, notice.Opacity);
    }

    /// <summary>The notice comes with the home, and stays when the player goes on at once.</summary>
    [Fact]
    public void TheSalesNoticeLeavesTheNextRoomsTitleFree()
    {
        StartHome();
        var notice = Shown<MenuNotificationPresenter>().SalesEmptyObject;
        Driver.WaitUntil(() => notice.Opacity == 1, "the notice");
        Tap("Team");
        var name = Driver.WaitFor("TeamName");
        // In the test above, half a second is enough for a tapped notice to vanish. Full opacity
        // after the same time shows that the tap on the team button didn't dismiss it.
        Driver.Seconds(0.5);
        Assert.Equal((1, true), (notice.Opacity, Driver.CanReach(name)));
    }

    /// <summary>
    /// The third tier costs 980 yen. A rest of exactly 980 still offers it, 979 leaves two tiers,
    /// and 0 leaves none.
    /// </summary>
    [Theory]
    [InlineData(980, 3)]
    [InlineData(979, 2)]
    [InlineData(0, 0)]
    public void TiersAboveTheMonthsRestAreNotOffered(int rest, int tiers)
    {
        Start();
        // The store asks for its status while it opens, so this answer has to be waiting by then.
        Server.AnswerNext(Status, new() { ["isSet"] = true, ["restValue"] = rest });
        OpenStore();
        Assert.Equal(tiers, Driver.FindAll<BuyEtherBanner>().Count());
        Assert.True(Driver.Sees(GameText.Get("UI_AVAILABLE_BILLING_THIS_MONTH", $"¥{rest}")));
    }

    [Fact]
    public void APurchaseShowsAtOnceAndSwitchesOffWhatNoLongerFits()
    {
        OpenStore("""{ "age": 15 }""");
        Driver.Tap(TierOf(PurchaseProduct.Price004).Button.Object);
        Driver.WaitFor(GameText.Get("UI_SIMULATED_STORE_NOTE"));
        // At 15 the month's limit is 5,000 yen: this purchase of 2,940 leaves the 2,060 that are
        // expected below.
        Assert.Equal("¥2,940", Shown<SimulatedStoreDialog>().Price.Value);
        Tap("BuyButton");
        Driver.WaitFor(GameText.Get("UI_PURCHASE_COMPLETE"));
        Driver.Settle();
        CloseTop();

        // The header counts more than the paid sparks: 6,050 before, 1,500 paid ones from the tier
        // and 250 on top make 7,800.
        Assert.True(Driver.Sees($"{6050 + 1500 + 250:N0}", within: Shown<EtherPurchasePopup>().Object));
        Assert.True(Driver.Sees(GameText.Get("UI_AVAILABLE_BILLING_THIS_MONTH", "¥2,060")));
        // Tiers that have become too dear stay listed but are switched off. With 2,060 yen left
        // the third, at 980, still fits and the fourth, at 2,940, doesn't.
        Assert.Equal([true, true, true, false, false], Driver.FindAll<BuyEtherBanner>().Select(tier => tier.Button.Interactable));
        Assert.Empty(OpenOrders);
    }

    /// <summary>
    /// Pack038 can be bought once, so its window closes and its banner is marked as bought. Pack039
    /// stays on sale with its window open.
    /// </summary>
    [Theory]
    [InlineData(PurchaseProduct.Pack038, false)]
    [InlineData(PurchaseProduct.Pack039, true)]
    public void APacksWindowStaysOnlyWhileThePackCanBeBoughtAgain(PurchaseProduct product, bool isLeft)
    {
        OpenStore();
        var banner = Driver.FindAll<BuySpecialPackBanner>().Single(pack => pack.Product == product);
        var rewards = PurchaseMaster.Find((int)product)!.Rewards;
        // The banner may lie outside the visible part of the list, where a tap wouldn't reach it.
        Panels.PurchaseProducts.Get<ScrollArea>()!.Show(banner.Place);
        TapAndSettle(banner.Object);
        Assert.Equal(rewards.Select(reward => reward.GetName()), Driver.FindAll<RewardDetailBanner>().Select(line => line.ItemName.Value));

        Tap("OKButton");
        Tap("BuyButton");
        TapAndSettle(GameText.Get("UI_ITEM_GET_DONE"));
        // This takes the first reward of either pack to be its paid sparks, so the order of the
        // rewards in the master data matters here.
        Assert.Equal(Held + rewards[0].Value, PaidSparks);
        Assert.Equal((isLeft, isLeft), (IsShown<PurchaseItemDetailWindow>(), banner.Button.Interactable));
        // A bought pack is marked by Bought alone; BlackOut stays off in both cases.
        Assert.Equal((!isLeft, false), (banner.Bought.ActiveSelf, banner.BlackOut.ActiveSelf));
    }

    [Fact]
    public void EveryPackIsListedAtThePriceThatIsCharged()
    {
        OpenStore();
        // Both sides are compared in order, so the banners must also follow the order of the
        // master data.
        Assert.Equal(
            PurchaseMaster.GetAllValues().Where(row => row.ProductName.Contains("pack"))
                .Select(row => (row.ProductId, PurchaseTexts.GetYen(row.Price))),
            Driver.FindAll<BuySpecialPackBanner>().Select(pack => ((int)pack.Product, pack.PurchasePrice.GetText())));
    }

    [Theory]
    [InlineData("EtherPurchaseInducePopup", "手持ちのきらめき 6,050")]
    [InlineData("ItemPurchaseInducePopup", "手持ちの招待状 0")]
    public void ALackPopupGivesWayToTheStore(string address, string held)
    {
        Open(address);
        Assert.True(Driver.Sees(held));
        TapAndSettle("OKButton");
        Assert.True(Panels.PurchaseProducts.IsActive);
        Assert.Empty(Driver.FindAll<PurchaseInducePopup>());
    }

    private void Pick(DropDown list, string option)
    {
        // The tap opens the list, whose rows are in the order of Options, so an option's index is
        // also that of its row. An unknown option gives -1 and fails at the lookup. The row is
        // scrolled into view before it is tapped.
        Driver.Tap(list.Object);
        var scroll = list.Object.Find<ScrollArea>()!;
        var row = scroll.Content.Object.Children[Array.IndexOf(list.Options, option)];
        scroll.Show(row.Place, inMiddle: true);
        Driver.Tap(row);
    }

    /// <summary>The store of a device that forbids purchases.</summary>
    private sealed class LockedStore(bool isReached) : IStore
    {
        public bool CanMakePayments => false;

        public IReadOnlyList<Engine.StoreProduct> Products => [];

        public IReadOnlyList<StoreOrder> OpenOrders => [];

        /// <summary>
        /// The exception leaves the call itself, not a returned task.
        /// </summary>
        public Task Initialize(IEnumerable<string> productIds) => isReached ? Task.CompletedTask : throw new IOException("No store");

        /// <summary>
        /// A store that forbids payments mustn't get as far as an order, so buying and confirming
        /// throw.
        /// </summary>
        public Task<StoreOrder?> Buy(string productId, string account) => throw new NotSupportedException();

        public void Confirm(string orderId) => throw new NotSupportedException();
    }
}
