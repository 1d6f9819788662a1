/*
 * Opens the sales slots in different states and checks what the banners show and what a tap on
 * them does, from receiving and cancelling to buying another slot. The tests alter SlotTest's
 * player through the JSON given to OpenSlots or Start. Where time matters they move it with
 * PassTime and then run the driver for a second, so that the screen catches up. Results are read
 * from the request bodies kept by the server, from the messages SlotTest listens to and from the
 * objects on the screen.
 */
using Quillfen.Game.Menu;
using Quillfen.Game.Sales;
using Quillfen.Game.Sales.Slot;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

public sealed class SalesStatusTests : SlotTest
{
    private const string Cancel = "/api/sales/cancel", Buy = "/api/sales/slot/buy";

    [Fact]
    public void ANewPlayerIsGreetedByTheTutorialAndHasTwoEmptySlots()
    {
        Start("new");
        OpenSlots();
        TapAndSettle("SkipButton");

        Assert.Equal(2, EmptySlots);
        Assert.Equal(SalesSlotBuyConditionMaster.GetAllData().Count, Driver.FindAll<SalesLockBannerPresenter>().Count());
        Assert.Equal((false, false, false),
            (Slots.AllReceiveButton.Interactable, Slots.AllRetryButton.Interactable, Driver.Sees("BackButton")));
    }

    [Fact]
    public void AJobCountsDownAndCanBeReceivedWhenNoTimeIsLeft()
    {
        // Slot 1 is emptied, so the only job banner is that of slot 2, with five and a half hours
        // to go.
        OpenSlots("""{ "sales": { "1": null } }""");
        var banner = Shown<ReceivedSalesBannerView>();
        PassTime(TimeSpan.FromHours(5));
        Driver.Seconds(1);
        // After five hours a little under 30 minutes remain; the seconds stay open because opening
        // and settling take time too.
        Assert.StartsWith("00:29:", banner.EndTime.Value);
        Assert.Equal((false, false), (Driver.Sees("AchieveButton"), Slots.AllReceiveButton.Interactable));

        PassTime(TimeSpan.FromMinutes(30));
        Driver.Seconds(1);
        Assert.Equal((true, false, false),
            (Slots.AllReceiveButton.Interactable, Driver.Sees("ClearButton"), banner.CloseButton!.Object.IsActive));

        TapAndSettle("AchieveButton");
        Assert.Equal(2, (int)Assert.Single(Server.BodiesOf("/api/sales/end"))["slotId"]!);
        Assert.Equal("SalesResultWindow", LastOpened);
    }

    [Fact]
    public void ThatSomebodyIsBackIsNoNewsToWhomeverHasReceivedTheJobMeanwhile()
    {
        StartHome();
        var notices = Shown<MenuNotificationPresenter>();
        // The job has to be received while the notice of the empty slot is still up, before the
        // one about the finished job gets its turn. The opacity check after the taps proves that
        // this was in time.
        Driver.WaitUntil(() => notices.SalesEmptyObject.Opacity == 1, "the notice before it");
        TapAndSettle("Sales");
        TapAndSettle("AchieveButton");
        Assert.True(notices.SalesEmptyObject.Opacity > 0);

        Driver.WaitUntil(() => notices.SalesEmptyObject.Opacity == 0, "its end");
        Driver.Seconds(2);
        Assert.Equal(0, notices.SalesAchievedObject.Opacity);
    }

    [Fact]
    public void CancellingEmptiesTheSlotAndTakesItsNotificationBack()
    {
        OpenSlots();
        TapAndSettle("CloseButton");
        Assert.Contains(Running, Shown<ConfirmSalesCloseWindow>().Question.Value);
        TapRefused("OKButton", Cancel);
        // The refusal closes the question but leaves the job on its slot, and its notification
        // must not be withdrawn either.
        Assert.Equal((false, true), (IsShown<ConfirmSalesCloseWindow>(), Driver.Sees(Running)));
        Assert.Empty(Notifications);

        TapAndSettle("CloseButton");
        TapAndSettle("OKButton");
        Assert.Equal((2, false), (EmptySlots, Driver.Sees(Running)));
        Assert.Equal((true, 102), (Notifications.Single().CancelMessage, Notifications.Single().Id));
    }

    [Fact]
    public void ABoughtSlotTakesThePlaceOfItsLockedBanner()
    {
        OpenSlots();
        TapAndSettle("BannerButton", Driver.FindAll<SalesLockBannerPresenter>().First().Object);
        Assert.Contains(QuestMaster.Find(102006)!.Name, Shown<SalesSlotBuyWindow>().ConditionText.Value);
        TapAndSettle("OKButton");

        Assert.Equal(4, (int)Assert.Single(Server.BodiesOf(Buy))["salesSlotBuyId"]!);
        // One of three locked banners is gone, and the new slot joins the third as the second
        // empty one.
        Assert.Equal((2, 2), (EmptySlots, Driver.FindAll<SalesLockBannerPresenter>().Count()));
    }

    [Fact]
    public void TheHeaderHasAPipForEachSlotOwned()
    {
        OpenSlots();
        Assert.Equal([ProgressStatus.Complete, ProgressStatus.Progress, ProgressStatus.Initialize], Pips());

        TapAndSettle("BannerButton", Driver.FindAll<SalesLockBannerPresenter>().First().Object);
        TapAndSettle("OKButton");
        PassTime(TimeSpan.FromHours(6));
        Driver.Seconds(1);
        // The purchase added a fourth pip, and six hours are more than the five and a half that
        // slot 2 still needed.
        Assert.Equal([ProgressStatus.Complete, ProgressStatus.Complete, ProgressStatus.Initialize, ProgressStatus.Initialize], Pips());

        IEnumerable<ProgressStatus> Pips() =>
            Shown<OverMenuPresenter>().SalesAllocations.Where(pip => pip.Object.IsActive).Select(pip => pip.Status);
    }

    [Fact]
    public void TheLastBannerIsReachedByScrollingAndARedrawKeepsThePosition()
    {
        OpenSlots("""{ "items": { "260": 30 } }""");
        // Dragging the first locked banner onto the finished job scrolls the list, which brings
        // the last banner within reach.
        Driver.DragOnto(Driver.FindAll<SalesLockBannerPresenter>().First().BannerButton.Object, Driver.WaitFor(Finished));
        Driver.Settle();
        TapAndSettle("BannerButton", Driver.FindAll<SalesLockBannerPresenter>().Last().Object);
        TapAndSettle("OKButton");

        Assert.Equal(6, (int)Assert.Single(Server.BodiesOf(Buy))["salesSlotBuyId"]!);
        Assert.InRange(Slots.Object.Find<ScrollArea>()!.Position.Y, 0.5f, 1);
    }

    /// <summary>
    /// The second locked banner costs ten tickets, so the two cases lie on either side of its
    /// price. A player who is one short can still open the window but not confirm.
    /// </summary>
    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    public void ASlotIsSoldOnlyToWhoOwnsItsPrice(int tickets, bool isSold)
    {
        OpenSlots($$"""{ "items": { "260": {{tickets}} } }""");
        var banner = Driver.FindAll<SalesLockBannerPresenter>().ElementAt(1);
        Assert.Equal((isSold, !isSold), (banner.OpenObject.IsActive, banner.CloseObject.IsActive));

        TapAndSettle("BannerButton", banner.Object);
        var window = Shown<SalesSlotBuyWindow>();
        Assert.Equal((isSold, $"{tickets}"), (window.OKButton.Interactable, window.Held.Num.ShownText));
    }

    [Theory]
    [InlineData("[]", true, 201)]
    [InlineData("[\"SalesEnd\", \"SalesReport\"]", false, 1)]
    public void MembersAndFirstRegionsWaitForTheEndOfTheTutorial(string tutorialsLeft, bool showsMembers, int firstRegion)
    {
        Start(changes: $$"""{ "tutorialsLeft": {{tutorialsLeft}} }""");
        // Asks for region 201, which the job list follows only once the tutorial is over; until
        // then it shows region 1.
        Open(() => WindowMessage.CreateSalesStatusWindow(Scene, [201]));
        Driver.Settle();
        Assert.True(Driver.Sees("BackButton"));

        TapAndSettle(GameText.Get("UI_SALES_SLOT_EMPTY"));
        Assert.All(Driver.FindAll<SelectableSalesBannerView>(), job => Assert.Equal(firstRegion, job.Master!.RegionId));
        // The job list lies over the slots and has to go before the member button beneath it can
        // be tapped.
        WindowMessage.CreateDestroyWindowMessage(Scene).Publish();
        Driver.Settle();

        TapAndSettle("OpenMemberButton", Driver.RowOf<ReceivedSalesBannerView>(Running));
        Assert.Equal(showsMembers, LastOpened == "SalesMemberConfirmWindow");
    }

    [Fact]
    public void TheSlotsAppearWhenTheRestartMembersCannotBeFetched()
    {
        Start(changes: """{ "sales": { "1": { "isReceived": true } } }""");
        Server.RefuseNext("/api/sales/start/all/team");
        // The opening is not waited for, so that the test can dismiss the message about the
        // refused team request with CancelButton.
        Stage.Open(nameof(SceneCategory.Add_Sales), []).Forget();
        TapAndSettle("CancelButton");

        Assert.Equal((false, false), (Slots.AllRetryButton.Interactable, LoadingOverlay.IsRaised));
        Assert.Equal(1, Shown<SalesStatusWindow>().WindowUiAnimation.CanvasGroups[0].Opacity);
    }
}
