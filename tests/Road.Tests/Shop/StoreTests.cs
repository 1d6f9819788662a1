/*
 * Plays the stores in which held items are exchanged for others, and checks the popup, the list
 * behind it and what the player holds. A test comes in through the home's footer, the list of
 * stores or a window opened directly. From there EnterStore, Choose and Raise lead to a quantity,
 * and the OK button makes the exchange. Each of these helpers looks for what the one before has
 * brought up, so their order is fixed. Leave also waits until the screen has settled, which the
 * checks of the list afterwards need.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Home;
using Quillfen.Game.Menu;
using Quillfen.Game.Shop;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

public sealed class StoreTests : PlayerTest
{
    private const string Buy = "/api/shop/product/buy";
    private const int Coin = 20, RecordCube = 40, FireworksMedal = 402, HonoriPiece = 1101;

    private StoreConfirmPresenter Confirmation => Shown<StoreConfirmPresenter>();

    private StoreConfirmView Board => Shown<StoreConfirmView>();

    private RecyclingList List => Shown<StoreScrollerPresenter>().List;

    /// <summary>What the player holds of each thing that the store takes.</summary>
    private List<Quillfen.Game.UI.View.UserItemView> Purse => [.. Driver.FindAll<Quillfen.Game.UI.View.UserItemView>()];

    [Fact]
    public void FromTheFooterThreeExchangesArePaidAndTheListKeepsItsPlace()
    {
        StartHome();
        Driver.Tap(Driver.FindAll<UnderMenuButton>().Single(place => place.Object.Name == "Shop").Object);
        Driver.WaitFor("粉川よろず店");
        Driver.Settle();
        Assert.False(LoadingOverlay.IsRaised);
        EnterStore(1);
        // A place other than the top, so that a list that is rebuilt after the exchange and jumps
        // back would be noticed.
        List.ScrollPosition = 200;
        var (coins, scripts) = (UserItem.Find(Coin).Value, RowOf(1005).Product.Product.ObjectId);
        var held = UserItem.Find(scripts).Value;

        Choose(1005);
        // The popup starts at a quantity of zero, with the button off and a request to choose.
        Assert.Equal((false, "交換する回数を選んでください"), (Confirmation.OKButton.Interactable, Board.ConfirmMessage.Value));
        Raise(3);
        // One exchange costs 3,000 coins and brings 5 books, so three make 9,000 and 15.
        Assert.Equal(("3", "9,000"), (Board.NowNum.ShownText, Board.NowSelectCurrencyValue.ShownText));
        Assert.Equal("けいこ本を15個受けとります。", Board.ConfirmMessage.Value);
        Tap("OKButton");
        Driver.WaitFor(GameText.Get("UI_EXCHANGED_FOR_ANY_PRICES", "けいこ本", 15));
        Assert.Equal((coins - 9000, held + 15), (UserItem.Find(Coin).Value, UserItem.Find(scripts).Value));
        Assert.Contains($"{coins - 9000:N0}", Purse.Select(bar => bar.Num.Value));

        Leave("DoneButton");
        Assert.Equal(200, List.ScrollPosition);
        // The first number counts what has been used: three of the week's five exchanges.
        Assert.Equal("3/5（毎週）", RowOf(1005).LimitNum.Value);
        Assert.Equal($"{held + 15}", ((ProductBanner)RowOf(1005)).HaveValue.ShownText);
        Assert.True(Driver.Sees($"{coins - 9000:N0}"));
        TapAndSettle(Shown<WindowDestroyButton>().Object);
        // The header under the store must have followed the exchange too, not just the store's own
        // bars.
        Assert.Equal($"{coins - 9000:N0}", Shown<MenuItemDrawer>().ItemValueText.ShownText);
    }

    [Fact]
    public void WhatIsHeldIsNotEmptyForAMomentAfterAPopupCloses()
    {
        Start();
        Open("NormalStoreWindow");
        var before = Purse;
        // Runs by hand what happens when a popup above the window closes. This creates new bars,
        // and Except picks those out. No frame passes in between, so they must have their values
        // from the start.
        Shown<StoreWindow>().OnEnableAction(null!);
        Assert.Equal(before.Select(bar => bar.Num.Value), Purse.Except(before).Select(bar => bar.Num.Value));
    }

    /// <summary>
    /// The largest quantity is the smaller of the limit and held / price, where a limit of 0 means
    /// none. So 250 / 100 gives 2, a limit of 1 beats 1000 / 10, and 9 / 10 gives 0. A price of 0
    /// allows nothing, whatever is held.
    /// </summary>
    [Theory]
    [InlineData(0, 250, 100, 2)]
    [InlineData(1, 1000, 10, 1)]
    [InlineData(5, 9, 10, 0)]
    [InlineData(0, 1000, 0, 0)]
    public void HoldingPlusStopsAtWhatLimitAndPurseAllow(int limit, int held, int price, int largest)
    {
        // With two dollar signs only doubled braces insert a value, and single ones stay JSON: {
        // "items": { "20": 250 } }.
        Start(changes: $$"""{ "items": { "{{Coin}}": {{held}} } }""");
        // The product is made up and opened without its store, so that limit and price can be set
        // freely.
        Open(WindowMessage.CreateStoreConfirmWindow(Scene, null, new()
        {
            RawExchangeLimit = limit,
            Product = new Reward(ResourceObjectType.Item, RecordCube, 1),
            Currency = new Currency { ObjectId = Coin, Value = price },
        }));
        Driver.Hold(Confirmation.PlusButton.Object, 1);
        Assert.Equal(($"{largest}", $"{largest}"), (Board.NowNum.ShownText, Board.MaxNum.ShownText));
        Assert.Equal(largest > 0, Confirmation.OKButton.Interactable);
        // The message that the purse is too small appears exactly when the largest quantity is 0,
        // even at a price of 0.
        Assert.Equal(largest > 0, Board.ConfirmMessage.Value != "手持ちが足りません");
    }

    [Fact]
    public void TheServerTakesTheLargestQuantityOnOffer()
    {
        Start(changes: $$"""{ "items": { "{{Coin}}": 12000500 } }""");
        Open("StoreConfirmWindow");
        Driver.Hold(Confirmation.PlusButton.Object, 3);
        Leave("OKButton");
        // One exchange costs 1,000 coins: 12,000 of them use up 12,000,000 and leave 500. The hold
        // of three seconds must be enough to get that far.
        Assert.Equal((12000, 500), (UserShopProduct.GetExchangedCount(1001), UserItem.Find(Coin).Value));
    }

    [Theory]
    [InlineData(5001, """{ "sidekicks": { "205": { "rank": 1 } } }""")]
    [InlineData(6007, """{ "items": { "602": 1 } }""")]
    public void WhatIsOwnedAndOfUseOnlyOnceIsSoldOutWithoutACount(int productId, string changes)
    {
        Start(changes: changes);
        var product = ShopMaster.FindProduct(productId)!;
        Open(WindowMessage.CreateStoreWindow(Scene, null, product.StoreId));
        // Sold-out products stand at the end, and the list may not have made their rows before it
        // is scrolled there.
        List.ScrollPosition = List.ScrollSize;
        var row = RowOf(productId);
        Assert.Equal((true, false), (row.BlackOut.IsActive, row.LimitArea.IsActive));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void ATapOnAnIconChoosesItsProductAndAHoldDoesNot(int storeId)
    {
        Open("Add_Shop");
        EnterStore(storeId);
        var icon = Driver.FindAll<ItemIconObject>().First().Object;
        Driver.Hold(icon, 1.5);
        // A popup that the hold had opened by mistake would be on the screen by now. The tap
        // afterwards shows that the same icon does work.
        Driver.Settle();
        Assert.Empty(Driver.FindAll<StoreConfirmPresenter>());
        TapAndSettle(icon);
        Assert.Single(Driver.FindAll<StoreConfirmPresenter>());
    }

    [Fact]
    public void ASoldOutProductMovesToTheEndAndTakesNoTaps()
    {
        Start("new", """{ "items": { "401": 150 } }""");
        Open("NormalStoreWindow", "event");
        Assert.True(Driver.Sees("2035/12/31 23:59まで"));
        Assert.False(((ProductBanner)RowOf(5001)).HaveArea.IsActive);
        TapAndSettle("sidekickcard", RowOf(5001).Object);
        Raise(1);
        Assert.Equal("ミナギをむかえますか？", Board.ConfirmMessage.Value);
        Tap("OKButton");
        Driver.WaitFor("ミナギがやって来ました！");
        Assert.True(UserSidekickCard.HasCardByStock(205));
        Leave("DoneButton");

        // The exchange has moved the row to the end, so the list has to be scrolled there to find
        // it.
        List.ScrollPosition = List.ScrollSize;
        var last = List.Rows.Last().Object.Get<ProductBanner>()!;
        Assert.Equal((5001, true), (last.Product.ProductId, last.BlackOut.IsActive));
        // Taps the place on the screen, since the row itself isn't supposed to take the tap.
        Driver.TapAt(GameDriver.ScreenPoint(last.Object));
        Driver.Settle();
        Assert.Empty(Driver.FindAll<StoreConfirmWindow>());
    }

    [Fact]
    public void AnExchangeThatIsGivenUpLeavesThePopupAsItWas()
    {
        Open("StoreConfirmWindow");
        Raise(2);
        TapRefused("OKButton", Buy);
        // The popup must not have changed to its view after the exchange, and the slider must
        // still stand at 2.
        Assert.Equal((false, 2), (Confirmation.AfterCanvas.IsActive, Confirmation.Slider.Value));

        Tap("OKButton");
        Driver.WaitFor("DoneButton");
        // The second try sends the kept quantity. A count of 2 and not 4 shows that the refused
        // one wasn't added.
        Assert.Equal(2, UserShopProduct.GetExchangedCount(1001));
    }

    [Fact]
    public void AStoreClosesWhileItIsListedOnceItWasUsedOrHasEndedOrItsMedalsAreSpent()
    {
        Open("Add_Shop");
        Shown<ScrollArea>().Show(BannerOf(7).Place);
        EnterStore(7);
        Choose(7002);
        Raise(1);
        Tap("OKButton");
        Leave("DoneButton");
        // A single exchange uses up everything in this store, which is the first of the three
        // reasons to close.
        Assert.All(Driver.FindAll<ProductBanner>(), row => Assert.True(row.BlackOut.IsActive));
        TapAndSettle(Shown<WindowDestroyButton>().Object);
        Assert.Equal([7], ClosedStores());

        // Just past the end of 2035, when the event store closes. The list stays open, so its
        // banners must notice this by themselves.
        WallClock.Instance.UpdateServerTime("2036-01-01T00:00:00+09:00");
        Driver.Frames();
        Assert.Equal([5, 7], ClosedStores());

        // The third reason: without its medals store 8 has nothing left to offer the player.
        UserItem.Find(FireworksMedal).Value = 0;
        Driver.Frames();
        Assert.Equal([5, 7, 8], ClosedStores());

        // Sorted by number, so the place of a banner in the list doesn't matter.
        IEnumerable<int> ClosedStores() =>
            Driver.FindAll<ShopBanner>().Where(banner => !banner.Button.Interactable).Select(banner => banner.ShopId).Order();
    }

    [Fact]
    public void PiecesBecomeRecordCubesAndTheTwoStoresReplaceEachOther()
    {
        Open("Add_Shop");
        EnterStore(3);
        Choose(3001);
        Raise(3);
        var view = Shown<RecordCubePurchaseConfirmView>();
        Assert.Equal(("3", "∞"), (view.CurrencyUseValue.ShownText, view.LimitText.Value));
        // Five pieces make one cube, so three cubes take 15. The player has 40 pieces, which
        // leaves the 25 checked below.
        Assert.Equal(GameText.Get("UI_PURCHASE_RECORD_CUBE_CONFIRM", UserItem.Find(HonoriPiece).Name, 15, 3), view.ConfirmMessage.Value);
        Tap("OKButton");
        Leave("DoneButton");
        Assert.Equal("25", ((RecordCubePurchaseBanner)RowOf(3001)).PriceHaveValue.ShownText);
        Assert.Equal("5", Shown<RecordCubePurchaseWindow>().RecordCubeView!.Num.Value);

        // This is the live stack, read again after each step. It stays at two windows while the
        // stores take turns, so one step back leads to the list of stores.
        var stack = Stage.WindowsOf("Add_Shop").WindowStack;
        Leave("SwitchButton");
        Assert.Equal((2, 4), (stack.Count, Driver.FindAll<ProductBannerBase>().First().Product.StoreId));
        Leave("SwitchButton");
        Assert.Equal((2, 3), (stack.Count, Driver.FindAll<ProductBannerBase>().First().Product.StoreId));
        Leave("BackButton");
        Assert.Single(stack);
        Assert.False(LoadingOverlay.IsRaised);
    }

    [Fact]
    public void WhoeverKeepsTheShopGreetsInPerson()
    {
        Open("Add_Shop");
        var view = Shown<ShopKeeperView>();
        // The keeper isn't fixed, so the character is recognized by the figure on display. Exactly
        // one resource name must occur in its pattern.
        var keeper = ShopMaster.Instance!.Characters.Single(one => view.Figure.Pattern.Contains(one.ResourceName));
        Assert.Equal(GameText.Get(keeper.GetViewData(isFirst: true)!.SerifTextKey), view.Line.Value);
    }

    /// <summary>
    /// Store 4 opens its window. There is no window for 99, but the loading overlay must be gone in
    /// that case too.
    /// </summary>
    [Theory]
    [InlineData(4, 1)]
    [InlineData(99, 0)]
    public void AJumpButtonOpensTheWindowThatItsStoreNames(int storeId, int windows)
    {
        Open("Add_Shop");
        // The button is put together by hand inside the open scene, so that it can be given any
        // store number.
        var button = new SceneObject("Jump", Driver.WaitFor("BaseObject"));
        button.Place.PutTopLeft(0, 90, 60, 60);
        button.Add<TouchArea>();
        button.Add<Button>();
        button.Add(new StoreJumpButtonPresenter { StoreId = storeId });
        Driver.Frames(2);
        Leave("Jump");
        Assert.Equal(windows, Driver.FindAll<RecordCubeExchangeWindow>().Count());
        Assert.False(LoadingOverlay.IsRaised);
    }

    private ShopBanner BannerOf(int storeId) => Driver.FindAll<ShopBanner>().Single(banner => banner.ShopId == storeId);

    /// <summary>
    /// Finds rows that the list currently has, so a product further down needs scrolling first. A
    /// missing or doubled row fails here.
    /// </summary>
    private ProductBannerBase RowOf(int productId) => Driver.FindAll<ProductBannerBase>().Single(row => row.Product.ProductId == productId);

    private void EnterStore(int storeId) => TapAndSettle(BannerOf(storeId).Object);

    private void Choose(int productId) => TapAndSettle(RowOf(productId).Object);

    private void Raise(int times)
    {
        for (var i = 0; i < times; i++)
        {
            // One tap adds one exchange, and the popup starts at zero, so the number of taps is
            // the quantity.
            Driver.Tap(Confirmation.PlusButton.Object);
        }
    }

    private void Leave(string button) => TapAndSettle(button);
}
