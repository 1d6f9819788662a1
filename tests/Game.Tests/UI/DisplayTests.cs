/*
 * Checks small display parts that turn a time, a date, a gain in experience or a screen size into
 * what is seen. Widgets are made from inline markup, where one class attribute can put several
 * components on the same object. Tests that depend on the date set WallClock before they make the
 * widget, because the result is read without another call. The tree line is checked both by its
 * corner data and by the pixels that it draws.
 */
using System.Numerics;
using Quillfen.Game.UI;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests.UI;

public class DisplayTests : WidgetTest
{
    /// <summary>
    /// Only the largest unit is shown and the rest is dropped: 1 day 23 hours reads as 1 day.
    /// Exactly one minute still counts as a minute, and zero is already over.
    /// </summary>
    [Theory]
    [InlineData("1.23:00:00", "のこり1日", true)]
    [InlineData("00:59:59", "のこり59分", true)]
    [InlineData("00:01:00", "のこり1分", true)]
    [InlineData("00:00:30", "のこり30秒", true)]
    [InlineData("00:00:00", "終了しました", false)]
    [InlineData("-2.00:00:00", "終了しました", false)]
    public void RemainingTimesShowTheirLargestUnitAndEndTheButton(string left, string text, bool isOpen)
    {
        var button = Make<LimitButton>("""
            <panel class="Button LimitDrawer LimitButton" size="200 80"><text id="LimitText"/><panel id="BlackOut"/></panel>
            """);
        button.DrawLimit(TimeSpan.Parse(left));
        Assert.Equal((text, isOpen, !isOpen),
            (button.LimitDrawer.LimitText.Value, button.Button.Interactable, button.BlackOut.ActiveSelf));
    }

    /// <summary>
    /// The start counts as inside the term. The last second of 31 August is still inside, and
    /// midnight after it is not.
    /// </summary>
    [Theory]
    [InlineData("2025-12-31T23:59:59+09:00", false)]
    [InlineData("2026-01-01T00:00:00+09:00", true)]
    [InlineData("2035-08-31T23:59:59+09:00", true)]
    [InlineData("2035-09-01T00:00:00+09:00", false)]
    public void AnObjectIsShownBetweenTheDatesOfTwoTexts(string now, bool isShown)
    {
        WallClock.Instance.UpdateServerTime(now);
        var term = Make<TermObject>("""
            <group class="TermObject" startTextKey="TERM_EVENT_EVE_START" endTextKey="TERM_EVENT_EVE_END"><group id="Target"/></group>
            """);
        Assert.Equal(isShown, term.Target.ActiveSelf);
    }

    /// <summary>
    /// The date in the markup has no zone and is taken as Japanese time. From 30 December 23:00
    /// there are 25 hours left, which show as 1 day; at the date itself the button is closed.
    /// </summary>
    [Theory]
    [InlineData("2029-12-30T23:00:00+09:00", true)]
    [InlineData("2030-01-01T00:00:00+09:00", false)]
    public void AButtonWithAFixedDateIsOpenUntilThenInJapan(string now, bool isOpen)
    {
        WallClock.Instance.UpdateServerTime(now);
        var button = Make<LimitButton>("""
            <panel class="Button LimitDrawer LimitButton LimitButtonDateSetter" date="2030-01-01 00:00:00" size="200 80"><text id="LimitText"/><panel id="BlackOut"/></panel>
            """);
        // Comparing digits alone is enough: the remaining time has its number, the text for the
        // end has none.
        Assert.Equal((isOpen, isOpen ? "1" : ""),
            (button.Button.Interactable, string.Concat(button.LimitDrawer.LimitText.Value.Where(char.IsDigit))));
    }

    [Fact]
    public void AToggleChangesItsLabelWithItsState()
    {
        var toggle = Make<TextChangeToggle>("""
            <panel class="TextChangeToggle" beforeText="off" afterText="on" beforeColor="ink" afterColor="cherry" size="200 80"><text id="Text"/></panel>
            """);
        Assert.Equal(("off", toggle.BeforeColor), (toggle.Text.Value, toggle.Text.Color));
        toggle.IsOn = true;
        Assert.Equal(("on", toggle.AfterColor), (toggle.Text.Value, toggle.Text.Color));
    }

    /// <summary>
    /// Each level here needs 100. 30 + 150 fills level 5 and leaves 80 in level 6; 30 + 70 fills it
    /// exactly and leaves 0. 30 + 900 passes 6 and 7 and reaches 8, where the bar stays full and
    /// the remaining 630 are dropped.
    /// </summary>
    [Theory]
    [InlineData(30, 150, 5, 80, 6)]
    [InlineData(30, 70, 5, 0, 6)]
    [InlineData(30, 20, 5, 50, 5)]
    [InlineData(30, 900, 5, 100, 8)]
    public void ALevelBarCarriesOverWhatIsLeftAndStopsFullAtTheCap(int held, int gained, int level, float value, int reached)
    {
        var bar = Make<LevelBar>("""<group class="LevelBar" size="400 80"><slider id="Slider" max="100"/></group>""");
        bar.Slider.Value = held;
        bar.StartAnimation(100, gained, level);
        Pass(3);
        Assert.True(bar.IsEndAnimation.Value);
        // Reached stays 0 when no level is gained, as in the third row, so the starting level
        // stands in for it.
        Assert.Equal((value, reached), (bar.Slider.Value, Math.Max(level, bar.Reached)));
    }

    [Fact]
    public void ALevelBarAtTheCapStaysFullAndRaisesNothing()
    {
        var bar = Make<LevelBar>("""<group class="LevelBar" size="400 80"><slider id="Slider" max="100"/></group>""");
        // A need of 0 marks the cap, so the bar fills without CalcNextExp being asked.
        bar.StartAnimation(0, 50, 8);
        Pass(1);
        Assert.Equal((100, 0, true), (bar.Slider.Value, bar.Reached, bar.IsEndAnimation.Value));
    }

    /// <summary>
    /// The width of 4 gives 2 to each side. A horizontal line has slanted ends, its upper edge
    /// moved right by 2 and its lower edge left by 2; a vertical one has straight ends.
    /// </summary>
    [Theory]
    [InlineData(false, 10, 0, "2 2 12 2 8 -2 -2 -2")]
    [InlineData(true, 0, -100, "-2 0 2 0 2 -100 -2 -100")]
    public void ATreeLineIsABandFromItsUpperToItsLowerEnd(bool isVertical, float x, float y, string corners)
    {
        var line = new SceneObject("line").Add<TreeLineView>();
        (line.StartArrivalColor, line.MiddleArrivalColor, line.EndArrivalColor) = (SKColors.Red, SKColors.Lime, SKColors.Blue);
        line.SetVertices(Vector2.Zero, new Vector2(x, y), isVertical, 4, 0, true, true, null!);
        Assert.Equal(corners, string.Join(" ", line.Corners.Select(corner => $"{corner.X} {corner.Y}")));
        Assert.Equal([SKColors.Lime, isVertical ? SKColors.Blue : SKColors.Lime], line.Colors.Skip(1).Take(2));
        line.ReDraw((LineState)7);
        Assert.Equal(SKColors.Lime, line.Colors[0]);
    }

    /// <summary>
    /// A straight line gives just two colours, the ground and red. Smooth edges blend the two and
    /// add more, which is what the count of distinct pixels finds.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(70, true)]
    public void OnlyASlantingTreeLineHasSmoothEdges(float across, bool isSmooth)
    {
        var sheet = new SceneObject("sheet");
        // The line hangs below a canvas so that Host.Draw reaches it.
        sheet.Add<Canvas>();
        var line = new SceneObject("line", sheet).Add<TreeLineView>();
        (line.StartArrivalColor, line.EndArrivalColor) = (SKColors.Red, SKColors.Red);
        line.SetVertices(Vector2.Zero, new Vector2(across, 100), 10.5f, 0, LineState.Reached, null!);
        using var bitmap = new SKBitmap(640, 1136);
        using var canvas = new SKCanvas(bitmap);
        Pass(0.1);
        Host.Draw(canvas, 640, 1136);
        Assert.Contains(SKColors.Red, bitmap.Pixels);
        Assert.Equal(isSmooth, bitmap.Pixels.Distinct().Count() > 2);
    }

    /// <summary>
    /// The reference is 640 by 1136, a ratio of 1.775. The aspect value is the larger ratio divided
    /// by the smaller: 1.775 / 1.3333 = 1.3313 for 1536 by 2048. A broader screen is scaled by its
    /// height, a taller one by its width.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 1.0016f, 640 / 1080f, false)]
    [InlineData(1536, 2048, 1.3313f, 1136 / 2048f, true)]
    [InlineData(640, 1136, 1, 1, false)]
    public void OtherScreensDepartFromTheReference(float width, float height, float aspect, float scale, bool isBroad)
    {
        Assert.Equal(aspect, ModifyDisplayAspect.GetModifyAspectValue(width, height), 0.0002f);
        Assert.Equal(scale, ModifyDisplayAspect.GetModifyScreenScale(width, height), 0.0001f);
        Assert.Equal(isBroad, ModifyDisplayAspect.IsModifyHorizontal(width, height));
    }

    /// <summary>Levels 6 and 7 need 100 each; 8 is the last.</summary>
    public sealed class LevelBar : LvSliderViewBase
    {
        public int Reached { get; private set; }

        /// <summary>
        /// A need of 0 tells the base class that there is no further level.
        /// </summary>
        public override int CalcNextExp(int nextLevel)
        {
            Reached = nextLevel;
            return nextLevel < 8 ? 100 : 0;
        }
    }
}
