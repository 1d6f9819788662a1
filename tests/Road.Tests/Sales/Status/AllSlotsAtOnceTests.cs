/*
 * Receives or restarts the jobs of several slots with one request, starting from SlotTest's
 * player. Two of the tests have the first request refused and the second let through, which shows
 * that voices, notifications and window changes wait for the server's consent.
 */
using Quillfen.Game.Sales;
using Xunit;

namespace Quillfen.Tests;

public sealed class AllSlotsAtOnceTests : SlotTest
{
    private const string ReceiveAll = "/api/sales/end/all", StartAll = "/api/sales/start/all";

    [Fact]
    public void OnlyTheJobsThatAreOverAreReceived()
    {
        // Slot 3 gets a job of 20 hours that began 30 hours ago, so slots 1 and 3 are over while
        // slot 2 still runs and must stay out of the request.
        OpenSlots("""{ "sales": { "3": { "id": 92, "heroes": [101], "hoursAgo": 30 } } }""");
        var heroes = UserSales.Find(1)!.NowHeroes.Concat(UserSales.Find(3)!.NowHeroes).ToList();
        TapAndSettle("AllReceiveButton");
        var banners = Driver.FindAll<SalesSimpleConfirmBanner>().ToList();
        Assert.Equal(["所要時間：2時間00分", "所要時間：20時間00分"], banners.Select(banner => banner.SalesTime.Value));
        // 90060 seconds are 25 hours and one minute: the hours run on past 24 instead of turning
        // into a day.
        banners[0].DrawTime(90060);
        Assert.Equal("所要時間：25時間01分", banners[0].SalesTime.Value);

        TapRefused("OKButton", ReceiveAll);
        Assert.Empty(Speakers(VoiceKind.salesEnd, heroes));

        TapAndSettle("OKButton");
        Assert.Equal([1, 3], Server.BodiesOf(ReceiveAll)[^1]["slotIds"]!.Values<int>());
        Assert.Single(Speakers(VoiceKind.salesEnd, heroes));
        Assert.Equal("SalesAllResultWindow", LastOpened);
    }

    [Fact]
    public void ARestartSpeaksAndClosesOnlyOnceTheJobsHaveStarted()
    {
        OpenSlots("""{ "sales": { "1": { "isReceived": true }, "2": { "hoursAgo": 9, "isReceived": true } } }""");
        TapAndSettle("AllRetryButton");
        TapRefused("OKButton", StartAll);
        Assert.Equal((true, false), (IsShown<SalesAllRetryWindow>(), LoadingOverlay.IsRaised));
        Assert.Empty(Speakers(VoiceKind.salesStart, UserHeroCard.GetAllValues()));
        Assert.Empty(Notifications);

        TapAndSettle("OKButton");
        Assert.Equal([1, 2], Server.BodiesOf(StartAll)[^1]["slotIds"]!.Values<int>());
        // The ids are 100 plus the slot's number, and the delays are the full lengths of the two
        // jobs.
        Assert.Equal([(101, 2 * 3600), (102, 8 * 3600)], Notifications.Select(message => (message.Id, message.FireSeconds)));
        Assert.Single(Speakers(VoiceKind.salesStart, UserSales.GetAllValues().SelectMany(sales => sales.NowHeroes)));
        Assert.Equal((false, 1, false), (IsShown<SalesAllRetryWindow>(), EmptySlots, Slots.AllRetryButton.Interactable));
    }

    [Fact]
    public void ASlotWhoseTeamIsBusyIsNotRestarted()
    {
        OpenSlots("""{ "sales": { "1": { "isReceived": true }, "2": { "heroes": [103] } } }""");
        Assert.False(Slots.AllRetryButton.Interactable);

        // Cancelling the job in slot 2 frees hero 103, after which the team of slot 1 can be sent
        // out again.
        TapAndSettle("CloseButton");
        TapAndSettle("OKButton");
        TapAndSettle("AllRetryButton");
        Assert.Equal(Finished, Shown<SalesSimpleConfirmBanner>().SalesTitle.Value);
    }
}
