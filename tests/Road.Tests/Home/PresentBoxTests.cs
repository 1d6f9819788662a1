/*
 * Plays the present box through the screen: taps rows and buttons, then compares what is shown
 * with the user's records and with the requests that reached the test server. Tests enter by Open,
 * which shows the window at once, or by the home screen, which CloseBox and AssertHomeIsUsable
 * need because they act on the home scene. A held or refused request is set up on the server
 * before the tap that sends it, and Settle or WaitFor lets frames pass before results are read.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

public sealed class PresentBoxTests : PlayerTest
{
    private const string ReceiveOne = "/api/message/receive/", ReceiveAll = "/api/message/receive/all";
    private const string Coins = "商店会からのご祝儀", Hero = "新しい仲間が来ました";
    private const int Coin = 20;

    [Fact]
    public void APresentMovesFromTheBoxToTheLog()
    {
        OpenFromHome();
        // Read before the tap, because the same record is looked up afterwards and must have grown
        // by exactly the present's 120,000.
        var coins = UserItem.Find(Coin).Value;
        Driver.Tap("GetButton", Driver.RowOf<MessageBanner>(Coins));
        Driver.WaitFor("×120,000");
        Assert.Equal(coins + 120000, UserItem.Find(Coin).Value);

        Tap(GameText.Get("UI_ITEM_GET_DONE"));
        Driver.Settle();
        Assert.False(Driver.Sees(Coins));

        Tap("Received");
        var row = Driver.RowOf<MessageBanner>(Coins).Get<MessageBanner>()!;
        Assert.True(row.ReceivedMask.IsActive);
        // Aims at the button's place on the screen although the row is masked. The single request
        // body afterwards is the one from the first receipt, so this tap sent nothing.
        Driver.TapAt(GameDriver.ScreenPoint(row.GetButton.Object));
        Driver.Settle();
        Assert.Single(Server.BodiesOf(ReceiveOne));
    }

    [Fact]
    public void ReceivingAllFromTheLogReturnsToAnEmptyBox()
    {
        Open("MessageWindow");
        // Taken before receiving, since received presents drop out of this list. The order counts
        // too: the request must carry the ids in the same sequence.
        var waiting = UserMessage.GetNotReceivedMessages().ConvertAll(message => message.MessageId);
        Tap("Received");
        Tap("AllGetButton");
        Driver.Settle();
        Assert.Equal(waiting, Assert.Single(Server.BodiesOf(ReceiveAll))["messageIds"]!.Values<int>());
        // Two of the presents hold the same item and share one row with the sum, so five presents,
        // for instance, would show four rows.
        Assert.Equal(waiting.Count - 1, Driver.FindAll<RewardBanner>().Count());
        Assert.Equal("×150", Driver.FindAll<RewardBanner>().Single(row => row.Title.Value == "きらめき").Num.Value); // From two presents.

        Tap(GameText.Get("UI_ITEM_GET_DONE"));
        Driver.WaitFor(GameText.Get("UI_NO_PRESENT_TO_RECEIVE"));
        // The receipt began on the log's tab, so this shows that closing the popup has switched
        // back to the box's own tab.
        Assert.True(Board.Message.IsOn);
        Assert.False(Board.AllGetButton.Interactable);
    }

    [Fact]
    public void RowsKeepTheTablesOrderAndShowADeadlineAsItWasSent()
    {
        Open("MessageWindow");
        // Screen height grows upwards, so descending Y gives the rows from top to bottom, whatever
        // order FindAll has.
        var rows = Driver.FindAll<MessageBanner>().OrderByDescending(row => GameDriver.ScreenPoint(row.Object).Y).Take(3).ToList();
        Assert.Equal(["ログインボーナス", Coins, Hero], rows.Select(row => row.Title.Value));
        // Index 1 is the second present in the records and the second row on the screen, so this
        // also ties the two orders together.
        Assert.Equal($"受けとり期限:{UserMessage.GetNotReceivedMessages()[1].ReceiveLimitAt}", rows[1].Limit.Value);
        Assert.Equal("", rows[2].Limit.Value);
    }

    [Fact]
    public void EachEmptyTabSaysSo()
    {
        Open("MessageWindow", "empty");
        Assert.True(Driver.Sees(GameText.Get("UI_NO_PRESENT_TO_RECEIVE")));
        Assert.False(Board.AllGetButton.Interactable);
        Tap("Received");
        Driver.WaitFor(GameText.Get("UI_NO_PRESENT_TO_DISPLAY"));
    }

    /// <summary>The first time the game knows how late it is, the second time only the server does.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APresentWhoseTimeIsOverLeavesTheBoxAndTheBadge(bool isKnown)
    {
        StartHome();
        if (isKnown)
        {
            PassTime(TimeSpan.FromDays(15));
            TapAndSettle("PresentButton");
        }
        else
        {
            TapAndSettle("PresentButton");
            // Only the server's clock moves on, so the row is still there to be tapped and the
            // receipt ends in a request that has to be given up.
            Server.Clock.Advance(TimeSpan.FromDays(15));
            Driver.Tap("GetButton", Driver.RowOf<MessageBanner>(Coins));
            GiveUpRequest();
        }

        Assert.False(Driver.Sees(Coins));
        CloseBox();
        Driver.Settle();
        Assert.Equal(UserMessage.GetNotReceivedMessages().Count, Badge);
    }

    [Theory]
    [InlineData("GetButton", ReceiveOne)]
    [InlineData("AllGetButton", ReceiveAll)]
    public void ASecondTapSendsNothing(string button, string path)
    {
        Open("MessageWindow");
        var held = Server.HoldNext(path);
        // The object is kept so that the second click reaches the very same button while its
        // request is still held.
        var tapped = Driver.WaitFor(button);
        Driver.Tap(tapped);
        WaitFor(held);

        // Past the connecting indicator, which would catch a finger.
        tapped.Get<Button>()!.Click();
        held.Release();
        Driver.Settle();
        Assert.Single(Server.BodiesOf(path));
        Assert.Single(Driver.FindAll<ItemGetResultWindow>());
    }

    [Theory]
    [InlineData("GetButton", ReceiveOne)]
    [InlineData("AllGetButton", ReceiveAll)]
    public void ARefusedReceiptOpensNoPopupAndCanBeTriedAgain(string button, string path)
    {
        Open("MessageWindow");
        // Refuses one request only, so the same button can succeed at the second tap below.
        Server.RefuseNext(path);
        Tap(button);
        Tap("CancelButton");
        Driver.Settle();
        Assert.Empty(Driver.FindAll<ItemGetResultWindow>());

        Tap(button);
        Driver.Settle();
        Assert.Single(Driver.FindAll<ItemGetResultWindow>());
    }

    [Fact]
    public void TwoQuickTapsOnTheHomesButtonOpenOneBox()
    {
        StartHome();
        var point = GameDriver.ScreenPoint(Driver.WaitFor("PresentButton"));
        // All four touches are queued before a frame runs, so the second tap cannot wait for the
        // window that the first one opens.
        foreach (var kind in new[] { TouchKind.Down, TouchKind.Up, TouchKind.Down, TouchKind.Up })
        {
            Host.Touches.Add(new TouchInput(kind, point));
        }

        Driver.Settle();
        Assert.Single(Driver.FindAll<MessageWindow>());
        CloseBox();
        AssertHomeIsUsable();
    }

    [Fact]
    public void ABoxThatIsClosedDuringItsRequestKeepsThePresentAndOpensNoPopup()
    {
        OpenFromHome();
        var coins = UserItem.Find(Coin).Value;
        var held = Server.HoldNext(ReceiveOne);
        Driver.Tap("GetButton", Driver.RowOf<MessageBanner>(Coins));
        WaitFor(held);
        CloseBox();
        held.Release();
        Driver.Settle();
        // The server finishes the receipt after the box is gone, and its coins must still arrive
        // in the records.
        Assert.Equal(coins + 120000, UserItem.Find(Coin).Value);
        AssertHomeIsUsable();
    }

    [Fact]
    public void AWindowThatFailsLeavesAUsableHome()
    {
        StartHome();
        WindowMessage.CreateOpenFrontWindow(HomeScene, "BattleLoseWindow").PublishWithOverlay();
        Driver.Settle();
        ExpectError("canNotContinue");
        AssertHomeIsUsable();
    }

    /// <summary>
    /// Parsing throws on a text without a number, so this can be read only while the badge shows a
    /// count.
    /// </summary>
    private int Badge => int.Parse(Shown<PresentChecker>().CheckerValueText.ShownText);

    private MessageBoardPresenter Board => Driver.FindAll<MessageBoardPresenter>().Single();

    private void OpenFromHome()
    {
        StartHome();
        Tap("PresentButton");
        Driver.Settle();
    }

    /// <summary>
    /// Passes two frames instead of settling, because it is also called while a request is held.
    /// </summary>
    private void CloseBox()
    {
        WindowMessage.CreateDestroyWindowMessage(HomeScene).Publish();
        Driver.Frames(2);
    }

    /// <summary>
    /// Expects the home's own window alone on the stack and no loading overlay, then opens the box
    /// as proof. It leaves that box open, so call it last.
    /// </summary>
    private void AssertHomeIsUsable()
    {
        Assert.Single(Stage.WindowsOf(HomeScene).WindowStack);
        Assert.False(LoadingOverlay.IsRaised);
        Tap("PresentButton");
        Driver.WaitFor("AllGetButton");
    }
}
