/*
 * Spends time-saving items on the running job of slot 2, in the window that OpenShortening brings
 * up over the slots. Add chooses items by tapping, AutoCalculationButton chooses them by itself,
 * and Counts reads the choice back in banner order, tickets before hourglasses. OKButton sends the
 * choice to Shorten; when that uses up the remaining time, the result is fetched with a second
 * request. The tests let either request be refused or lose its answer.
 */
using Quillfen.Game.Data.Item;
using Quillfen.Game.Sales;
using Quillfen.Game.Tutorial;
using Xunit;

namespace Quillfen.Tests;

public sealed class ShorteningTests : SlotTest
{
    private const string Shorten = "/api/sales/ticket";
    private const int Ticket = 260, Hourglass = 261;

    private SalesItemPresenter Window => Shown<SalesItemPresenter>();

    private List<int> Counts => [.. Driver.FindAll<SalesItemBanner>().Select(banner => banner.ConsumeNum.CurrentValue)];

    [Fact]
    public void AShortenedJobGoesOnWithANewNotification()
    {
        OpenShortening("""{ "items": { "260": 3 } }""");
        Assert.Equal((false, ""), (Window.OKButton.Interactable, Window.TotalConsumeText.Value));
        Add(Ticket, 3);
        // Three tickets of half an hour each. They are also all the player holds, which is why the
        // plus button stops here.
        Assert.Equal("あわせて1時間30分早くなります", Window.TotalConsumeText.Value);
        Assert.False(BannerOf(Ticket).Counter.PlusButton.Interactable);

        TapRefused("OKButton", Shorten);
        Assert.Equal([3, 0], Counts);
        Assert.Empty(Notifications);

        TapAndSettle("OKButton");
        Assert.Equal("""[{"itemId":260,"value":3}]""", Server.BodiesOf(Shorten)[^1]["items"]!.ToString(Newtonsoft.Json.Formatting.None));
        Assert.Equal([(102, true), (102, false)], Notifications.Select(message => (message.Id, message.CancelMessage)));
        // Five and a half hours less one and a half leave four, with two minutes of slack for the
        // time the test itself takes. The old notification is cancelled before the new one is set,
        // as both carry the id 102.
        Assert.InRange(Notifications[1].FireSeconds, (4 * 3600) - 120, 4 * 3600);
        Assert.False(IsShown<SalesItemWindow>());
        Assert.Matches("^0(3:5|4:00)", Driver.RowOf<ReceivedSalesBannerView>(Running).Get<ReceivedSalesBannerView>()!.EndTime.Value);
    }

    /// <summary>
    /// In the second case three minutes of an eight-hour job are left, so it ends while the window
    /// is open.
    /// </summary>
    [Theory]
    [InlineData("""{ "items": { "260": 0, "261": 0 } }""", 0, "時短券がありません。ショップで交換できます。")]
    [InlineData("""{ "sales": { "2": { "hoursAgo": 7.95 } } }""", 5, "営業が終わりました")]
    public void WhereNoTicketCanBeChosenTheWindowSaysWhy(string changes, int minutes, string reason)
    {
        OpenShortening(changes);
        PassTime(TimeSpan.FromMinutes(minutes));
        Driver.Seconds(1.1);
        Assert.True(Driver.Sees(reason));
        Assert.False(Window.OKButton.Interactable || Window.AutoCalculationButton.Interactable);
    }

    [Fact]
    public void TheAutomaticChoiceEndsTheJobAndOpensItsResult()
    {
        OpenShortening();
        Tap("AutoCalculationButton");
        // Five tickets cover two and a half hours, which leaves about three to the single
        // hourglass.
        Assert.Equal([5, 1], Counts);

        TapAndSettle("OKButton");
        Assert.Equal((11, 3), (UserItem.Find(Ticket).Value, UserItem.Find(Hourglass).Value));
        Assert.Equal((false, "SalesResultWindow"), (IsShown<SalesItemWindow>(), LastOpened));
        Assert.True(Notifications.Single().CancelMessage);
    }

    [Fact]
    public void TwoKindsOfTheSameLengthKeepTheirOwnCounts()
    {
        Start(changes: """{ "items": { "260": 2, "261": 20 } }""");
        ((SalesShortenItemEffect)ItemMaster.Find(Hourglass)!.Effects[0]).ShortenValue = 1800;
        // The window opens only after the hourglass was set to half an hour, the same as a ticket.
        // The job then takes eleven of them: both tickets and up to nine hourglasses.
        OpenShortening();
        Tap("AutoCalculationButton");
        Assert.Equal(2, Counts[0]);
        Assert.InRange(Counts[1], 8, 9);
    }

    [Fact]
    public void WhenTheResultCannotBeFetchedNoFurtherTicketsAreTaken()
    {
        OpenShortening();
        Tap("AutoCalculationButton");
        TapRefused("OKButton", "/api/sales/end");
        // The shortening itself went through, so the five tickets are spent and the choice is
        // cleared. The job is over, and a further ticket must not enable the button again.
        Assert.Equal([0, 0], Counts);
        Assert.Equal("手持ち 11", BannerOf(Ticket).HaveNumText.Value);
        Add(Ticket, 1);
        Assert.False(Window.OKButton.Interactable);

        TapAndSettle("Leave");
        Assert.Equal(2, Driver.FindAll("AchieveButton").Count);
    }

    [Fact]
    public void AfterALostAnswerTheWindowOffersOnlyTheTicketsThatAreNeeded()
    {
        OpenShortening();
        Add(Hourglass, 1);
        TapAndLoseAnswer("OKButton", Shorten);
        Add(Hourglass, 1);
        // CancelButton closes the message that the second attempt brings. The held count then
        // shows that the lost request did take an hourglass, 4 becoming 3, and one more covers the
        // rest.
        TapInTurn("OKButton", "CancelButton");
        Assert.Equal(("手持ち 3", 1), (BannerOf(Hourglass).HaveNumText.Value, Counts[1]));
        TapAndSettle("OKButton");
        Assert.Equal(("SalesResultWindow", 2), (LastOpened, UserItem.Find(Hourglass).Value));
    }

    [Fact]
    public void AResultThatWasLostIsShownOnTheWayBackToTheSlots()
    {
        OpenShortening();
        Tap("AutoCalculationButton");
        TapAndLoseAnswer("OKButton", "/api/sales/end");
        TapAndSettle("Leave");
        Assert.Equal("SalesResultWindow", LastOpened);
        TapAndSettle("CloseButton", Shown<SalesResultPopup>().Object);
        Assert.Single(Driver.FindAll("AchieveButton"));
    }

    [Theory]
    [InlineData("OKButton")]
    [InlineData("Leave")]
    public void OnlyTheFirstVisitAsksForTwoHours(string wayOut)
    {
        // Three tickets make an hour and a half and are too few for the tutorial; the fourth
        // completes the two hours. Leaving without spending any ends this demand as well.
        OpenShortening("""{ "tutorialsLeft": ["SalesItem"] }""");
        Assert.True(IsShown<TutorialWindow>());
        Add(Ticket, 3);
        Assert.False(Window.OKButton.Interactable);
        Add(Ticket, 1);
        Assert.True(Window.OKButton.Interactable);

        TapAndSettle(wayOut);
        TapAndSettle("ClearButton");
        Add(Ticket, 1);
        Assert.Equal((true, false), (Window.OKButton.Interactable, IsShown<TutorialWindow>()));
    }

    [Fact]
    public void NoMoreTicketsGoThanTheRestNeeds()
    {
        // Half an hour and a little is left.
        OpenShortening("""{ "sales": { "2": { "hoursAgo": 7.45 } }, "tutorialsLeft": ["SalesItem"] }""");
        Add(Ticket, 4);
        // Of 33 minutes one ticket would leave three, so the choice stops at two, although four
        // were tapped and the tutorial asks for two hours.
        Assert.Equal([2, 0], Counts);
        Assert.True(Window.OKButton.Interactable);

        PassTime(TimeSpan.FromMinutes(10));
        Driver.Seconds(1.1);
        // With 23 minutes left one ticket is enough, and the open window takes the second back.
        Assert.Equal([1, 0], Counts);
        Assert.True(Window.OKButton.Interactable);
    }

    private void OpenShortening(string? changes = null)
    {
        OpenSlots(changes);
        TapAndSettle("ClearButton");
    }

    private SalesItemBanner BannerOf(int itemId) => Driver.FindAll<SalesItemBanner>().Single(banner => banner.Item.ItemId == itemId);

    private void Add(int itemId, int count)
    {
        for (var tap = 0; tap < count; tap++)
        {
            Driver.Tap("PlusButton", BannerOf(itemId).Object);
        }
    }
}
