/*
 * Checks buttons, toggles and sliders by touching them as a player would, mostly through a
 * GameDriver that taps by object name or drags between screen points. Add and AddSlider put a
 * control with its face on the canvas made by the constructor. The tests then compare values,
 * looks or the events that reached their subscribers.
 */
using System.Numerics;
using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using R3;
using Xunit;

namespace Quillfen.Tests;

public sealed class ControlTests : EngineTest
{
    private readonly SceneObject _sheet;
    private readonly GameDriver _driver;

    public ControlTests()
    {
        _sheet = new SceneObject("sheet");
        _sheet.Add<Canvas>();
        _driver = new GameDriver(Host);
    }

    [Fact]
    public void AButtonIsClickedWhileItAndItsGroupsAreInteractable()
    {
        var group = _sheet.Add<CanvasGroup>();
        var button = Add<Button>("go");
        var clicks = 0;
        button.OnClickAsObservable().Subscribe(_ => clicks++);
        _driver.Tap("go");
        button.Interactable = false;
        _driver.Tap("go");
        button.Interactable = true;
        group.Interactable = false;
        _driver.Tap("go");
        // Only the first of three taps counts: the second met a button that was off, the third a
        // group that was off.
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData("is only seen", true, "row")]
    [InlineData("is only seen", false, "seen")]
    [InlineData("is heard", true, "icon seen")]
    [InlineData("is off", true, "seen")]
    [InlineData("acts when pressed", true, "pressed seen")]
    public void AButtonThatNobodyListensToLeavesTheTapToTheOneOnWhichItLies(string what, bool isRowHeard, string expected)
    {
        var heard = new List<string>();
        var row = Add<Button>("row");
        var face = new SceneObject("icon", row.Object);
        face.Place.Fill();
        face.Add<TouchArea>();
        var icon = face.Add<Button>();
        icon.Interactable = what != "is off";
        icon.OnPointerClickAsObservable().Subscribe(_ => heard.Add("seen"));
        var listening = icon.OnTap(icon, () => heard.Add("icon"));
        // Dropping the subscription leaves a button that once had a listener and now has none,
        // which must behave like one that never had any.
        if (what != "is heard")
        {
            listening.Dispose();
        }

        if (what == "acts when pressed")
        {
            // A subscriber to the press counts as a use of the button, so the tap is not passed on
            // to the row.
            icon.OnPointerDownAsObservable().Subscribe(_ => heard.Add("pressed"));
        }

        if (isRowHeard)
        {
            row.OnTap(row, () => heard.Add("row"));
        }

        _driver.Tap("icon");
        // Watching clicks alone does not make the icon a listener, so a heard row takes the tap
        // and "seen" is missing. A button that is off keeps the tap from the row nonetheless.
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void APressedFaceSinksWithWhatLiesOnItAndComesBackWhenTheFingerLeaves()
    {
        var button = Add<Button>("go");
        var label = new SceneObject("label", button.Object).Add<Text>();
        var panel = button.Object.Get<Panel>()!;
        var (rest, look) = (label.Place.WorldPosition.Y, panel.Style);
        var middle = GameDriver.ScreenPoint(button.Object);
        Host.Touches.Add(new TouchInput(TouchKind.Down, middle));
        Frame();
        // The label is a child of the button and sinks by 4 with it, as the lip under the face
        // goes flat.
        Assert.Equal(rest - 4, label.Place.WorldPosition.Y);
        Assert.Equal(0, panel.Style.LipHeight);
        // 300 to the side is well outside the button's width of 100, with the finger still down.
        Host.Touches.Add(new TouchInput(TouchKind.Move, middle + new Vector2(300, 0)));
        Frame();
        Assert.Equal(rest, label.Place.WorldPosition.Y);
        Assert.Equal(look, panel.Style);
    }

    [Fact]
    public void AButtonPlaysTheSoundOfItsKindOrItsOwn()
    {
        var played = new List<string>();
        var before = Control.PlaySound;
        Control.PlaySound = played.Add;
        var button = Add<Button>("go");
        button.Click();
        button.Kind = "primary";
        // The kind "primary" changes the sound; below, the button's own Sound of "none" overrides
        // the kind and plays nothing.
        button.Click();
        button.Sound = "none";
        button.Click();
        // PlaySound is static and shared by all controls, so it is put back before the comparison,
        // which may throw.
        Control.PlaySound = before;
        Assert.Equal(["se_click", "se_decide"], played);
    }

    [Fact]
    public void OneToggleOfAGroupIsOn()
    {
        var group = _sheet.Add<ToggleGroup>();
        var (left, right) = (Add<Toggle>("left", 0), Add<Toggle>("right", 120));
        var heard = new List<string>();
        left.OnValueChangedAsObservable().Subscribe(isOn => heard.Add("left " + isOn));
        right.OnValueChangedAsObservable().Subscribe(isOn => heard.Add("right " + isOn));
        _driver.Tap("left");
        _driver.Tap("right");
        _driver.Tap("right");
        Assert.Same(right, group.On);
        left.SetSilently(true);
        Assert.Same(left, group.On);
        // The first two entries are the current values, given on subscribing. The old toggle goes
        // off before the new one goes on, a second tap on right changes nothing, and SetSilently
        // hides left's change but not right's.
        Assert.Equal(["left False", "right False", "left True", "left False", "right True", "right False"], heard);
    }

    [Fact]
    public void ASliderFollowsTheFingerAndKeepsToItsNumbers()
    {
        var slider = AddSlider();
        var corner = GameDriver.ScreenPoint(slider.Object) - new Vector2(100, 0);
        // The corner is the slider's left end, and 200 units stand for 0 to 10: 131 / 200 * 10 =
        // 6.55, rounded to 7.
        _driver.Drag(corner + new Vector2(20, 0), corner + new Vector2(131, 0));
        Assert.Equal(7, slider.Value);
        _driver.Drag(corner + new Vector2(131, 0), corner + new Vector2(500, 0));
        Assert.Equal(10, slider.Value);
        // Lowering Max pulls the present value down with it, and later values are held to it too.
        slider.Max = 5;
        Assert.Equal(5, slider.Value);
        slider.Value = 8;
        Assert.Equal(5, slider.Value);
    }

    /// <summary>
    /// The slider reaches 100 to either side of its middle, so 120 touches only the part of the
    /// knob that sticks out. The value follows the finger itself: keeping the 20 of offset would
    /// end at 6 or 4 instead of 5.
    /// </summary>
    [Theory]
    [InlineData(0, -120)]
    [InlineData(10, 120)]
    public void ASlidersKnobCanBeTakenByItsOuterHalf(int value, float fromMiddle)
    {
        var slider = AddSlider();
        slider.Value = value;
        var middle = GameDriver.ScreenPoint(slider.Object);
        _driver.Drag(middle + new Vector2(fromMiddle, 0), middle);
        Assert.Equal(5, slider.Value);
    }

    private Slider AddSlider()
    {
        var at = new SceneObject("slider", _sheet);
        at.Place.PutTopLeft(100, 300, 200, 64);
        at.Add<SliderFace>();
        var slider = at.Add<Slider>();
        (slider.Max, slider.IsWhole) = (10, true);
        return slider;
    }

    /// <summary>
    /// Each control is 100 wide, so toggles at 0 and 120 do not overlap and a tap by name meets
    /// just one.
    /// </summary>
    private T Add<T>(string name, float left = 0)
        where T : Control, new()
    {
        var at = new SceneObject(name, _sheet);
        at.Place.PutTopLeft(left, 100, 100, 64);
        at.Add<Panel>();
        return at.Add<T>();
    }
}
