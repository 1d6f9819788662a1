/*
 * Checks how the sidekick status view writes signs, blanks and colours, by wiring it to the texts
 * of an existing column and drawing pairs of before and after values.
 */
using Quillfen.Game.Powerup;
using Xunit;

namespace Quillfen.Tests.Growth;

public sealed class StatusViewTests : GrowthScreenTest
{
    [Fact]
    public void ASidekicksValuesAreSignedAndOnlyChangedOnesAreColoured()
    {
        Open("LvupWindow");
        var column = Shown<PowerUpStatusView>();
        var view = column.Object.Add<SidekickStatusView>();
        Text[] texts = [view.HpValue = column.HpValue, view.AtkValue = column.AtkValue, view.SpdValue = column.SpdValue,
            view.ViewValue = column.ViewValue];

        // Texts show the second set of values, and colour marks a difference from the first: 100
        // to 120 and 3 to 0 are coloured. Zero is blank until the view's Zero text is set.
        view.Draw(new CardParameter(100, -5, 3, 1200, 1), new CardParameter(120, -5, 0, 1200, 1));
        Assert.Equal(["+120", "-5", "", "+1,200"], texts.Select(text => text.Value));
        Assert.Equal([true, false, true, false], texts.Select(text => text.Color is not null));

        // A new pair in the relation window.
        view.Zero = "0";
        view.Draw(new CardParameter(0, 0, 0, 0, 0), new CardParameter(0, 0, 12, 0, 0));
        Assert.Equal(["0", "0", "+12", "0"], texts.Select(text => text.Value));
    }
}
