/*
 * Buys extensions and rewards in the office's store, including purchases that are refused, lost or
 * too dear. OpenStore goes through the room and its menu; the slider's test opens the confirm
 * window directly with a reward of its own. An extension is confirmed as a whole and stamped,
 * whereas a reward is bought in a quantity set by the slider. Later checks read the list, the
 * items held and the requests, so they show what a purchase left behind.
 */
using Quillfen.Game.Office;
using Quillfen.Game.Office.OfficeStore;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

public sealed class OfficeStoreTests : OfficeScreenTest
{
    private const int Candy = 11, Key = 331;
    private const string Upstairs = "二階の増築", MarchRecord = "レコード「ちんどん行進」";

    /// <summary>
    /// Sorted by DataIndex, so that the ids come in the order of the list whatever order the rows
    /// are found in.
    /// </summary>
    private List<int> Listed =>
        [.. Driver.FindAll<OfficeProductCellView>().OrderBy(row => row.DataIndex).Select(row => row.NowProduct!.ProductId)];

    [Fact]
    public void LockedAndSoldOutProductsComeLastAndTakeNoTaps()
    {
        OpenStore();
        // Product 2 can be bought, 3 is locked and 1 is sold out. Once 2 is bought it moves behind
        // 1.
        Assert.Equal([2, 3, 1], Listed);
        Driver.Tap(Driver.RowOf<OfficeProductCellView>("屋根の物見台"));
        TapAndSettle(Driver.RowOf<OfficeProductCellView>("縁側の拡張"));
        Assert.Empty(Driver.FindAll<OfficeExtensionConfirmWindow>());
    }

    [Fact]
    public void AnExtensionIsStampedAfterARefusalWasGivenUp()
    {
        OpenStore();
        TapAndSettle(Upstairs);
        Server.RefuseNext(Buy);
        TapAndSettle("OKButton");
        // The form and the error window over it both have a "CancelButton". Only the one on top
        // can be reached, and that one gives up the request.
        TapAndSettle(Driver.FindAll("CancelButton").Single(Driver.CanReach));
        Assert.Equal((true, false), (Shown<OfficeExtensionConfirmPresenter>().CancelButton.Interactable, Driver.Sees("Stamp")));

        // Does not settle, because the form has to be seen while the stamp is on it: from then on
        // the purchase can't be cancelled.
        Tap("OKButton");
        Driver.WaitFor("Stamp");
        Assert.False(Shown<OfficeExtensionConfirmPresenter>().CancelButton.Interactable);
        Driver.WaitFor(Upstairs + "が通りました。");
        TapAndSettle("AfterCanvasCloseButton");
        Assert.Equal([3, 1, 2], Listed);
        Assert.Equal((2, 2), (UserItem.Find(Key).Value, UserOffice.Instance.NowSidekickSlot()));
    }

    [Fact]
    public void AnExtensionWithOneItemShortCanOnlyBeCancelled()
    {
        OpenStore("""{ "items": { "331": 2 } }""");
        TapAndSettle(Upstairs);
        var form = Shown<OfficeExtensionConfirmPresenter>();
        Assert.False(form.OKButton.Interactable);
        // The first price is covered and keeps its plain colour; the second, the keys, is short
        // and turns cherry. One short price is enough to disable OK.
        Assert.Equal([null, Theme.Current.Color("cherry")], form.PriceBars.Select(bar => bar.ValueText.Color));
        TapAndSettle("CancelButton");
        Assert.Empty(Driver.FindAll<OfficeExtensionConfirmWindow>());
    }

    /// <summary>
    /// The smallest bound wins. 10 coins at 3 allow 3 and 5 keys at 1 allow 5, so 3; a limit of 2
    /// makes it 2; keys at 4 allow only 1. A remaining count of -1 sets no limit.
    /// </summary>
    [Theory]
    [InlineData(-1, 1, 3)]
    [InlineData(2, 1, 2)]
    [InlineData(-1, 4, 1)]
    public void TheSliderEndsAtWhatTheLimitAndEveryPriceAllow(int remaining, int keys, int largest)
    {
        Start(changes: """{ "items": { "20": 10, "331": 5 } }""");
        Open(WindowMessage.CreateOfficeRewardConfirmWindow(Scene, new OfficeReward
        {
            RemainExchangeCount = remaining,
            Rewards = [new Reward(ResourceObjectType.Item, Candy, 5)],
            Currency = [new Currency { ObjectId = Coin, Value = 3 }, new Currency { ObjectId = Key, Value = keys }],
        }));
        Assert.Equal((largest, false),
            ((int)Shown<OfficeRewardConfirmPresenter>().Slider.Max, Shown<OfficeRewardConfirmPresenter>().OKButton.Interactable));
    }

    /// <summary>Two of three have arrived, although the answer was lost, so three more are refused.</summary>
    [Fact]
    public void AfterALostAnswerTheStoreOffersOnlyWhatIsLeft()
    {
        OpenStore();
        TapInTurn("RewardButton", "けいこ飴の大袋");
        Shown<OfficeRewardConfirmPresenter>().Slider.Value = 2;
        TapAndLoseAnswer("OKButton", Buy);
        // The game has not heard of the two that arrived, so its slider still goes up to 3. The
        // server refuses, and the window opened afterwards has the true rest, 3 - 2 = 1.
        Shown<OfficeRewardConfirmPresenter>().Slider.Value = 3;
        TapAndSettle("OKButton");
        GiveUpRequest();
        TapAndSettle("けいこ飴の大袋");
        Assert.Equal(1, Shown<OfficeRewardConfirmPresenter>().Slider.Max);
    }

    [Fact]
    public void ATuneIsTriedBoughtAndChosenAtOnce()
    {
        OpenStore();
        TapAndSettle("RewardButton");
        TapAndSettle("ためす", Driver.RowOf<OfficeRewardCellView>(MarchRecord));
        Assert.Equal("ちんどん行進", Shown<BGMPreviewWindow>().Title.Value);
        // The slider starts at nothing, so "PlusButton" is needed before OK can be tapped; one tap
        // makes the quantity 1.
        TapInTurn("CloseButton", MarchRecord, "PlusButton", "OKButton", "DoneButton");
        Assert.Equal("""{"productId":22,"quantity":1}""", Assert.Single(Server.BodiesOf(Buy)).ToString(Newtonsoft.Json.Formatting.None));
        Assert.Equal([21, 22, 31], Shown<OfficeProductPresenter>().StoreModel.GetDisplayableProduct()[^3..].Select(one => one.ProductId));

        // Closes the store but leaves the menu open, so "BGMButton" can be tapped directly. The
        // tune must be on offer without a new login.
        WindowMessage.CreateDestroyWindowMessage(HomeScene).Publish();
        Driver.Settle();
        TapInTurn("BGMButton", "ちんどん行進", "CloseButton");
        Assert.Equal("bgm_story_merry", Room.BgmAddress);
    }

    [Fact]
    public void AnIconWithoutAPreviewIsAPartOfItsRow()
    {
        OpenStore();
        TapAndSettle("RewardButton");
        TapAndSettle("PreviewIcon", Driver.RowOf<OfficeRewardCellView>("けいこ飴の大袋"));
        Assert.Single(Driver.FindAll<OfficeRewardConfirmWindow>());
    }

    private void OpenStore(string? changes = null)
    {
        Enter(changes);
        OpenEntry("OfficeProductStoreButton");
    }
}
