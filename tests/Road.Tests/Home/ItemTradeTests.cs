using Quillfen.Game.Option;
using Xunit;

namespace Quillfen.Tests;

public sealed class ItemTradeTests : PlayerTest
{
    private const int Cloth = 211, Held = 58;

    private ItemTradePopupPresenter Popup => Shown<ItemTradePopupPresenter>();

    /// <summary>The first exchange has been made, although its answer was lost, so the second is refused and the true count comes with that.</summary>
    [Fact]
    public void AfterALostAnswerThePopupOffersOnlyWhatIsLeft()
    {
        Open(() => WindowMessage.CreateItemTradeWindow(Scene, Cloth));
        Popup.Slider.Value = Held - 3;
        TapAndLoseAnswer("OKButton", "/api/shop/exchange/gc");
        Popup.Slider.Value = Held;
        TapAndSettle("OKButton");
        GiveUpRequest();
        Assert.Equal((3, 3f, "3"), ((int)Popup.Slider.Max, Popup.Slider.Value, Popup.UserHaveValue.Value));

        TapAndSettle("OKButton");
        Assert.Equal(0, UserItem.Find(Cloth).Value);
        Assert.True(Driver.Sees("DoneButton"));
    }
}
