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
        var (medalId, before) = (medal.ItemId, medal.Value);
        Press("SalesButton");
        Press(GameText.Get("UI_SALES_SLOT_EMPTY"));
        Press("BannerButton");
        Press("RecommendButton");
        Press("ConfirmButton");
        Press("OKButton");

        PassTime(TimeSpan.FromHours(4));
        Driver.Seconds(1);
        Press("受けとる", Driver.RowOf<ReceivedSalesBannerView>("いか焼きの呼びこみ"));
        Press("CloseButton", Shown<SalesResultPopup>().Object);
        GoBack();

        var now = UserItem.Find(medalId)!.Value;
        Assert.True(now > before);
        Assert.True(Driver.Sees($"{now}", WaitForScreen<EventPortalPresenter>().UserItemView.Object));
    }
}
