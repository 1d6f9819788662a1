/*
 * Checks the option menu and the windows behind it: settings, player profile, transfer code,
 * account deletion, the item list and its trade popup. Tests either walk from home through the
 * menu, when the stack of windows matters, or open a window directly. They compare what is shown
 * with the state kept beneath it, such as preferences, the profile and item counts. Lost and
 * delayed answers are played through for deletion and exchange, where a repeated request would do
 * harm.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.AccountTransfer;
using Quillfen.Game.Option;
using Quillfen.Game.Startup;
using Xunit;

namespace Quillfen.Tests;

public sealed class OptionTests : PlayerTest
{
    private const string Exchange = "/api/shop/exchange/gc";
    private const int Coin = 20, FireCloth = 211, ClothPrice = 50;

    [Theory]
    [InlineData("ItemListButton", "UI_ETHER")]
    [InlineData("ConfigButton", "UI_CONFIG_VOLUME")]
    [InlineData("PlayerSettingButton", "UI_BODY")]
    [InlineData("AccountTransferButton", "UI_TRANSFER")]
    [InlineData("AccountDeleteButton", "UI_ACCOUNT_DELETE")]
    public void TheMenuLeadsFromTheHomeToItsWindows(string button, string textKey)
    {
        StartHome();
        Tap("OptionButton");
        Tap(button);
        Driver.Settle();
        var windows = Stage.WindowsOf(HomeScene);
        // Home, the menu and the window just opened. The text is then sought in the top window
        // alone, so that a label in the menu beneath cannot satisfy the check.
        Assert.Equal(3, windows.WindowStack.Count);
        Assert.True(Driver.Sees(GameText.Get(textKey), windows.Top));
    }

    [Fact]
    public void TheTitleButtonLeavesWithoutAQuestion()
    {
        StartHome();
        Tap("OptionButton");
        Tap("TitleButton");
        Driver.WaitUntil(() => Driver.FindAll<TitlePresenter>().Any(), "the title");
    }

    [Fact]
    public void AVolumeIsAppliedAtOnceAndKept()
    {
        Open("ConfigWindow");
        Assert.Equal([0.8f, 0.8f, 0.8f], Volumes());
        // The fallback of -1 comes back, so nothing has been stored yet and the 0.8 shown above is
        // a default.
        Assert.Equal(-1, Preferences.GetFloat("BGM_VOLUME_KEY", -1));

        Tap("BGMVolume");
        Tap("SalesNotificationToggle");
        // A tap hits the middle of the slider, hence about 0.5, with some tolerance for the exact
        // point.
        Assert.Equal(0.5f, SoundManager.Instance.BGMSource.Volume, 0.05f);

        // Opened a second time so that the values come from what was kept, not from controls still
        // on screen. The other two volumes and the other toggle must be untouched.
        Open("ConfigWindow");
        Assert.Equal([SoundManager.Instance.BGMSource.Volume, 0.8f, 0.8f], Volumes());
        Assert.False(Driver.WaitFor("SalesNotificationToggle").Get<Toggle>()!.IsOn);
        Assert.True(Driver.WaitFor("InformationNotification").Get<Toggle>()!.IsOn);

        float[] Volumes() => [.. new[] { "BGMVolume", "SEVolume",
            "VoiceVolume" }.Select(name => Driver.WaitFor(name).Get<Slider>()!.Value)];
    }

    [Fact]
    public void ANewNameReachesTheProfileAndTheFormSaysSoUntilTheNextChange()
    {
        Open("PlayerInfoWindow");
        Write("NameArea", "こはる");
        Assert.False(Driver.Sees("Saved"));
        TapAndSettle("RegistButton");
        Assert.Equal("こはる", UserProfile.Instance!.UserName);
        Assert.True(Driver.Sees("Saved"));

        // Any later change makes the form differ from what was saved, so the note has to go.
        Tap("G2");
        Assert.False(Driver.Sees("Saved"));
        // An ideographic space is not empty but shows nothing. The name is refused, and both the
        // note and the profile must stay as they were.
        Write("NameArea", "\u3000");
        Tap("RegistButton");
        Driver.WaitFor("名前には、見える文字を入れてください。");
        GiveUpRequest();
        Assert.False(Driver.Sees("Saved"));
        Assert.Equal("こはる", UserProfile.Instance!.UserName);
    }

    [Fact]
    public void TheFormOfATransferCodeClosesWithTheCode()
    {
        StartHome();
        TapInTurn("OptionButton", "AccountTransferButton");
        Assert.Equal(Device.DataFolder, Shown<AccountTransferRegistPresenter>().Folder.ShownText);
        Write("FirstPassword", "ひみつ");
        Write("ConfirmPassword", "ひみつ");
        TapAndSettle("OKButton");
        // Sought within the confirmation, so that no button of the same name in another window is
        // tapped. Closing it must take the form beneath along and leave the menu.
        TapAndSettle("CloseButton", Shown<AccountTransferRegistConfirmPresenter>().Object);
        Assert.False(IsShown<AccountTransferRegistPresenter>());
        Assert.True(Driver.Sees("AccountTransferButton"));
    }

    [Fact]
    public void AfterTheAccountsDeletionOnlyTheEndIsLeft()
    {
        StartHome();
        // Goes into the deletion window and leaves it once before the real pass, so the way
        // through must also work the second time.
        TapInTurn("OptionButton", "AccountDeleteButton", "LeaveButton");
        ConfirmDeletion();
        TapAndSettle("LastConfirmButton");
        // Buttons of the windows underneath still exist, so only those that a tap can reach are
        // compared.
        var reachable = Driver.FindAll<Button>().Select(button => button.Object).Where(Driver.CanReach);
        Assert.Equal(["DoneButton"], reachable.Select(button => button.Name));
    }

    [Fact]
    public void AfterADeletionWhoseAnswerWasLostAnyRequestLeadsToTheTitle()
    {
        StartHome();
        Tap("OptionButton");
        ConfirmDeletion();
        // The server has deleted the account, but the client does not know and lets the player go
        // on. The next request, here a new name, is the one that fails.
        TapAndLoseAnswer("LastConfirmButton", "/api/user/delete");
        Tap("LeaveButton");
        Tap("PlayerSettingButton");
        Write("NameArea", "こはる");
        TapAndSettle("RegistButton");
        // The menu has a TitleButton too, so the search is limited to the error window.
        Driver.Tap("TitleButton", Driver.WaitFor("ErrorWindow"));
        Driver.WaitFor("TapArea");
    }

    /// <summary>
    /// Items 2 and 250 are listed even at a count of 0, while 313 needs at least one. Item 300
    /// stays out although one is held.
    /// </summary>
    [Theory]
    [InlineData(2, 0, "UI_ETHER")]
    [InlineData(250, 0, "UI_STAMINA_RECOVERY_ITEM")]
    [InlineData(313, 0, null)]
    [InlineData(313, 1, "UI_HERO_PIECE")]
    [InlineData(300, 1, null)]
    public void AnItemIsListedInAtMostOneCategory(int itemId, int count, string? category)
    {
        Start();
        var listed = ItemCategories.Separate([new UserItem(itemId) { Value = count }]).Where(one => one.Items.Any());
        // SingleOrDefault throws if two categories hold the item, which is the actual check. With
        // none it gives an empty tuple, whose TitleKey is null.
        Assert.Equal(category, listed.SingleOrDefault().TitleKey);
    }

    [Fact]
    public void TheListHasOnlyWhatThePlayerHasEverHad()
    {
        const int march = 503;
        Start();
        // The result is dropped on purpose: merely looking an item up must not make it count as
        // once owned.
        UserItem.Find(march);
        Open("UserItemWindow");
        var listed = Shown<UserItemPresenter>().Views.SelectMany(view => view.DescriptionBanners).Select(row => row.Itemid).ToList();
        Assert.Contains(Coin, listed);
        Assert.DoesNotContain(march, listed);
    }

    [Fact]
    public void HoldingPlusStopsAtTheHeldCountAndTheListShowsWhatIsLeft()
    {
        var row = OpenTrade();
        var coins = UserItem.Find(Coin).Value;
        // Two seconds are enough to run up to the 12 held, where the count must stop. One step
        // back leaves 11, worth 11 × 50 = 550 coins, and one cloth remains for the slider's new
        // maximum.
        Driver.Hold(Driver.WaitFor("PlusButton"), 2);
        Tap("MinusButton");
        Tap("OKButton");
        Driver.WaitFor(GameText.Get("UI_TRADE_DONE", "火の反物", 11 * ClothPrice));
        Assert.Equal(coins + (11 * ClothPrice), UserItem.Find(Coin).Value);
        Assert.Equal((0, 1), (Slider.Value, Slider.Max));

        Tap("DoneButton");
        // Looks in the row found before the trade, so the list underneath has to update without
        // being reopened.
        Driver.WaitFor("×1", row);
    }

    [Fact]
    public void ASecondTapExchangesNothingMore()
    {
        OpenTrade();
        var held = Server.HoldNext(Exchange);
        Tap("PlusButton");
        Tap("OKButton");
        WaitFor(held);
        // Calls the button directly while the first answer is held back. One piece is chosen, so a
        // single exchange leaves 11 of 12; a second would leave 10.
        Driver.WaitFor("OKButton").Get<Button>()!.Click();
        held.Release();
        Driver.Settle();
        Assert.Equal(11, UserItem.Find(FireCloth).Value);
    }

    private Slider Slider => Driver.WaitFor("Slider").Get<Slider>()!;

    /// <summary>From the menu to the button that deletes the account.</summary>
    private void ConfirmDeletion()
    {
        TapInTurn("AccountDeleteButton", "FirstConfirmToggle", "FirstConfirmButton");
        Write("LastConfirmTextBox", GameText.Get("UI_ACCOUNT_DELETE_PHRASE"));
    }

    /// <summary>From the item list, which has few rows; returns the item's row.</summary>
    private SceneObject OpenTrade()
    {
        Start("new", """{ "items": { "211": 12 } }""");
        Open("UserItemWindow");
        var row = Driver.RowOf<TradableItemBanner>("火の反物");
        Driver.Tap("TradeButton", row);
        Driver.Settle();
        // No amount is chosen when the popup opens, so a caller has to raise the count before OK
        // does anything.
        Assert.False(Driver.WaitFor("OKButton").Get<Button>()!.Interactable);
        return row;
    }
}
