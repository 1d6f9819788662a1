/*
 * Takes an event's job from the harbour portal through its start, four hours of waiting and its
 * collection, with the slots opened on top of the portal. Going back then has to uncover a portal
 * that already shows the new medal count.
 */
using Quillfen.Game.Questselect;
using Quillfen.Game.Sales;
using Xunit;

namespace Quillfen.Tests;

public sealed class SalesFromPortalTests : PortalTest
{
    [Fact]
    public void AnEventsJobIsStartedAndCollectedAboveThePortalWhichThenShowsItsMedals()
    {
        Visit(Harbour);
        var medal = UserItem.Find(HarbourPortal.EventItemIds[0])!;
        // Copied out now, because the count is compared with a fresh lookup once the job has paid.
        var (medalId, before) = (medal.ItemId, medal.Value);
        TapAndSettle("SalesButton");
        TapAndSettle(GameText.Get("UI_SALES_SLOT_EMPTY"));
        TapAndSettle("BannerButton");
        TapAndSettle("RecommendButton");
        TapAndSettle("ConfirmButton");
        TapAndSettle("OKButton");

        PassTime(TimeSpan.FromHours(4));
        Driver.Seconds(1);
        TapAndSettle("受けとる", Driver.RowOf<ReceivedSalesBannerView>("いか焼きの呼びこみ"));
        TapAndSettle("CloseButton", Shown<SalesResultPopup>().Object);
        GoBack();

        var now = UserItem.Find(medalId)!.Value;
        Assert.True(now > before);
        Assert.True(Driver.Sees($"{now:N0}", WaitForScreen<EventPortalPresenter>().UserItemView.Object));
    }
}
