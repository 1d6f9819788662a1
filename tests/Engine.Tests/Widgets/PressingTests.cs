/*
 * Tests what can be made of a press on one button of 600 by 600: long press, repeat and pinch.
 * Each test adds the component it needs to the shared button. Clicks writes into the same log as
 * the long press, so the log shows the order of both. Times are counted in frames, and a finger's
 * own calls take frames too.
 */
using System.Numerics;
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

public sealed class PressingTests : EngineTest
{
    private readonly SceneObject _button;
    private readonly Finger _finger;
    private readonly List<string> _log = [];

    public PressingTests()
    {
        var sheet = new SceneObject("sheet");
        sheet.Add<Canvas>();
        _button = new SceneObject("button", sheet);
        _button.Place.PutTopLeft(0, 0, 600, 600);
        _button.Add<TouchArea>();
        _button.Add(new Clicks(_log));
        _finger = new Finger(Host);
    }

    [Fact]
    public void ALongPressActsWhileTheFingerIsDownAndIsNoClickAnyMore()
    {
        _button.Add<LongPress>().Held += () => _log.Add("held");
        _finger.Down(50, 50);
        // Down and Up take a frame each, so this press ends just before the hold is due. The next
        // one lasts past it, must tell "held" only once and must not click at its end.
        Frame(58);
        _finger.Up();
        Assert.Equal(["click"], _log);
        _finger.Down(50, 50);
        Frame(61);
        Assert.Equal(["click", "held"], _log);
        Frame(90);
        _finger.Up();
        _finger.Tap(50, 50);
        Assert.Equal(["click", "held", "click"], _log);
    }

    [Fact]
    public void HidingEndsThePress()
    {
        _button.Add<LongPress>().Held += () => _log.Add("held");
        _finger.Down(50, 50);
        _button.ActiveSelf = false;
        Frame(10);
        _button.ActiveSelf = true;
        Frame(90);
        Assert.Empty(_log);
    }

    [Fact]
    public void AHeldButtonRepeatsAsOftenAsItIsDueAlsoWithinOneFrame()
    {
        var repeat = _button.Add<RepeatPress>();
        var count = 0;
        repeat.Repeated += () => count++;
        _finger.Down(50, 50);
        Frame(1, 0.2);
        Assert.Equal(0, count);
        Frame(1, 0.1);
        // One long frame has to make up for the repeats that fell due within it, here five.
        Assert.Equal(5, count);
        _finger.Up();
        Frame(1, 1);
        Assert.Equal(5, count);
    }

    [Fact]
    public void TwoFingersOrTheWheelZoom()
    {
        var scale = 1f;
        _button.Add<Pinch>().Pinched += factor => scale *= factor;
        var second = new Finger(Host, 1);
        _finger.Down(200, 300);
        _finger.Move(0, 30, 3);
        _finger.Move(0, -30, 3);
        Assert.Equal(1, scale);
        second.Down(300, 300);
        second.Move(100, 0, 5);
        // The distance grows from 100 to 200, which doubles the scale. The first finger then
        // follows by 100 and halves it again.
        Assert.Equal(2, scale, 0.001f);
        _finger.Move(100, 0, 5);
        Assert.Equal(1, scale, 0.001f);
        second.Up();
        _finger.Move(50, 0, 5);
        _finger.Wheel(200, 300, 1);
        // A notch multiplies by 1.1, with the zoom flag or without: 1.1, then 1.21.
        Assert.Equal(1.1f, scale, 0.001f);
        _finger.Wheel(200, 300, 1, isZoom: true);
        Assert.Equal(1.21f, scale, 0.001f);
    }

    private sealed class Clicks(List<string> log) : Component, IClickHandler
    {
        public void OnClick(TouchEvent e) => log.Add("click");
    }
}
