/*
 * Checks who hears a touch, in which order, and when a tap is held back because the user could
 * hardly have seen what lies under it. The tests lay areas on a canvas, send inputs through Send,
 * which runs one frame for each, and look at the log that the listeners share. Where
 * DoubleTapSeconds is 0.25 the gaps are counted in frames: sixty make a second, so 15 make that
 * quarter.
 */
using System.Numerics;
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

public sealed class TouchTests : EngineTest
{
    private readonly List<string> _log = [];
    private readonly SceneObject _sheet;

    public TouchTests()
    {
        _sheet = new SceneObject("sheet");
        _sheet.Add<Canvas>();
    }

    [Fact]
    public void TheReleaseGoesToThePressedOneWhileOthersSeeThePointerPass()
    {
        Area("left", 0, _sheet);
        Area("right", 300, _sheet);
        Send(TouchKind.Down, 50);
        Send(TouchKind.Move, 350);
        Send(TouchKind.Up, 350);
        // The release goes to left, which was pressed, although the pointer is over right by then;
        // neither gets a click.
        Assert.Equal(["left in", "left down", "left out", "right in", "left up"], _log);
    }

    [Fact]
    public void AClickNeedsPressAndReleaseOnTheSameObjectAndReachesTheHandlerAbove()
    {
        var button = Area("button", 0, _sheet);
        var face = new SceneObject("face", button);
        face.Place.Fill();
        // The face lies in front and has no handlers, so the events have to climb to the button
        // above it in the tree.
        face.Add<TouchArea>();
        Send(TouchKind.Down, 50);
        Send(TouchKind.Up, 60);
        Assert.Equal(["button in", "button down", "button up", "button click"], _log);
    }

    /// <summary>
    /// The button covers 60 to 160 and the row 0 to 100, so 80 hits the button and 30 only the row.
    /// The row is the button's parent and must not count as the common target of press and release.
    /// </summary>
    [Theory]
    [InlineData(80, 30)]
    [InlineData(30, 80)]
    public void AFingerThatSlidesBetweenARowAndAButtonOnItClicksNeither(float from, float to)
    {
        Area("button", 60, Area("row", 0, _sheet));
        Send(TouchKind.Down, from);
        Send(TouchKind.Move, to);
        Send(TouchKind.Up, to);
        Assert.DoesNotContain(_log, line => line.EndsWith("click", StringComparison.Ordinal));
    }

    [Fact]
    public void WhatLiesInFrontTakesTheTouchUnlessItLetsThemThrough()
    {
        Area("behind", 0, _sheet);
        var front = new SceneObject("front");
        front.Add<Canvas>().Order = 5;
        var group = front.Add<CanvasGroup>();
        Area("before", 0, front);
        Send(TouchKind.Down, 50);
        Send(TouchKind.Up, 50);
        // The front canvas stays in place and merely stops blocking, so the next press falls
        // through to the area behind it.
        group.BlocksTouches = false;
        Send(TouchKind.Down, 50);
        // Pointer 0 stays over "before" after its release and leaves only with the next input.
        Assert.Equal(["before in", "before down", "before up", "before click", "before out", "behind in", "behind down"], _log);
    }

    [Fact]
    public void WhatIsScaledToNothingTakesNoTouch()
    {
        Area("behind", 0, _sheet);
        Area("unseen", 0, _sheet).Place.Scale = Vector2.Zero;
        Send(TouchKind.Down, 50);
        Assert.Equal(["behind in", "behind down"], _log);
    }

    [Fact]
    public void AFingerLeavesWithItsReleaseAndASecondOneStaysOutWhereOneIsAllowed()
    {
        Area("left", 0, _sheet);
        Area("right", 300, _sheet);
        // With one finger allowed, the second is ignored from its press to its release, even after
        // the first has gone.
        Host.Touches.AllowsMany = false;
        Send(TouchKind.Down, 50, pointer: 1);
        Send(TouchKind.Down, 350, pointer: 2);
        Send(TouchKind.Move, 360, pointer: 2);
        Send(TouchKind.Up, 50, pointer: 1);
        Send(TouchKind.Move, 350, pointer: 2);
        Send(TouchKind.Up, 350, pointer: 2);
        // Unlike pointer 0, this finger leaves with its release, so "left out" follows directly.
        Assert.Equal(["left in", "left down", "left up", "left click", "left out"], _log);
        // Only a new press makes pointer 2 count; the slice skips the five entries of the first
        // finger.
        Send(TouchKind.Down, 350, pointer: 2);
        Assert.Equal(["right in", "right down"], _log[5..]);
    }

    /// <summary>Taps five times a second on what a button has opened, at the button's place or elsewhere.</summary>
    /// <param name="pause">Frames before the last one.</param>
    [Theory]
    [InlineData(50, 4, 10, false)]
    [InlineData(50, 4, 15, true)]
    [InlineData(50, 6, 10, true)]
    [InlineData(95, 1, 10, true)]
    public void ImpatientTapsAreHeardAfterAPauseOrASecondAndElsewhereAtOnce(float x, int taps, int pause, bool isHeard)
    {
        Host.Touches.DoubleTapSeconds = 0.25;
        Area("button", 0, _sheet);
        Tap();
        // Made later at the same place, so it lies in front of the button and would take the
        // following taps.
        Area("opened", 0, _sheet);
        // Sends all taps but the last. Ten frames and the two of Tap make 12, or 0.2 s, so with 6
        // taps five fall within the first second and the last at about 1.2 s.
        for (; taps > 1; taps--)
        {
            Frame(10);
            Tap(x);
        }

        Assert.DoesNotContain("opened down", _log);
        Frame(pause);
        // After three quick taps a gap of 10 frames is too short and one of 15 is enough. At 95
        // the tap is 45 away from the first and still inside the area, so it is heard without a
        // wait.
        Tap(x);
        Assert.Equal(isHeard, _log.Contains("opened click"));
        Assert.Equal(isHeard, _log.Contains("opened down"));
    }

    [Fact]
    public void AScreenThatComesLateTakesNoTapBeforeItCouldBeSeen()
    {
        Host.Touches.DoubleTapSeconds = 0.25;
        Area("button", 0, _sheet);
        Tap();
        Area("opened", 0, _sheet);
        var still = new SceneObject("Still").Add<StillPicture>();
        // The picture stands for 1.5 s, longer than any wait, so the first tap after it can be
        // refused only if the wait begins when the picture goes.
        Frame(90);
        still.Object.ActiveSelf = false;
        Frame(10);
        Tap();
        Assert.DoesNotContain("opened down", _log);
        Frame(15);
        Tap();
        Assert.Contains("opened click", _log);
    }

    /// <summary>Frames between the taps on a story's page, and from its last one to that on the next screen.</summary>
    [Theory]
    [InlineData(24, 30, false)]
    [InlineData(24, 50, true)]
    [InlineData(60, 30, true)]
    public void ARowOfTapsGoesOnInItsRhythm(int rhythm, int last, bool isTaken)
    {
        // All the gaps here are longer than 15 frames, so the refusal after 30 comes from the
        // rhythm: it resembles the 24 before it, while 50 breaks the row. Taps 60 frames apart are
        // too slow to form one.
        Host.Touches.DoubleTapSeconds = 0.25;
        Area("page", 0, _sheet);
        Tap();
        Frame(rhythm);
        Tap();
        Area("next", 0, _sheet);
        Frame(last);
        Tap();
        Assert.Equal(isTaken, _log.Contains("next click"));
    }

    [Theory]
    [InlineData("cancel", "cancel", false, 10, true)]
    [InlineData("cancel", "cancel", false, 5, false)]
    [InlineData("cancel", "", false, 10, false)]
    [InlineData("", "", false, 10, false)]
    [InlineData("", "", true, 10, true)]
    public void WhatDoesTheSameTakesTheNextTapUnlessThatIsADoubleClick(string sound, string next, bool hurries, int frames, bool isTaken)
    {
        // Ten frames are less than the quarter second, so the second button would normally have to
        // wait. The same "cancel" sound or Hurries lifts that, but five frames still count as a
        // double click.
        Host.Touches.DoubleTapSeconds = 0.25;
        var first = Area("first", 0, _sheet).Add<Button>();
        (first.Sound, first.Hurries) = (sound, hurries);
        Tap();
        first.Object.Destroy();
        var second = Area("second", 0, _sheet).Add<Button>();
        (second.Sound, second.Hurries) = (next, hurries);
        Frame(frames);
        Tap();
        Assert.Equal(isTaken, _log.Contains("second click"));
    }

    [Fact]
    public void WhoeverFailsAtATouchLeavesItToTheOthers()
    {
        // Two listeners share one object, and both must hear each event although the onlooker
        // throws.
        Area("button", 0, _sheet).Add(new Listener("second", _log));
        Host.Touches.Seen += _ => throw new InvalidOperationException("onlooker");
        Send(TouchKind.Down, 50);
        ExpectError("onlooker");
        Assert.Equal(["button in", "second in", "button down", "second down"], _log);
    }

    [Fact]
    public void ACancelledTouchLeavesWhatItIsOverAndDropsWhatItHoldsWhereItWas()
    {
        Area("card", 0, _sheet).Add(new Dragged(_log));
        Area("target", 300, _sheet);
        Send(TouchKind.Down, 50);
        Send(TouchKind.Move, 350);
        _log.Clear();
        Send(TouchKind.Cancel, 350);
        // The drop reports 50, where the drag began, and not 350, where the touch was cancelled.
        Assert.Equal(["target out", "card up", "dropped at 50"], _log);
        Send(TouchKind.Up, 350);
        // The card is no longer held, so this release brings it nothing; the pointer merely enters
        // what it is over.
        Assert.Equal("target in", _log[^1]);
        Send(TouchKind.Down, 50);
        Send(TouchKind.Cancel, 50);
        // Press and cancel happen at the same place, which with a release would have been a click.
        Assert.DoesNotContain("card click", _log);
    }

    /// <summary>
    /// Makes an area 100 wide and high at the parent's top, with left counted from the parent's
    /// edge. Later siblings lie in front of earlier ones.
    /// </summary>
    private SceneObject Area(string name, float left, SceneObject parent)
    {
        var area = new SceneObject(name, parent);
        area.Place.PutTopLeft(left, 0, 100, 100);
        area.Add<TouchArea>();
        area.Add(new Listener(name, _log));
        return area;
    }

    private void Tap(float x = 50)
    {
        Send(TouchKind.Down, x);
        Send(TouchKind.Up, x);
    }

    /// <summary>
    /// Heights count from the bottom of the screen, so this one runs through the middle of the
    /// areas at the top. The frame delivers the input before the next is sent.
    /// </summary>
    private void Send(TouchKind kind, float x, int pointer = 0)
    {
        Host.Touches.Add(new TouchInput(kind, new Vector2(x, Screen.Height - 50), pointer));
        Frame();
    }

    private sealed class Dragged(List<string> log) : Component, IDragHandler
    {
        /// <summary>
        /// A component must have all three methods to be a drag handler, but only the end is of
        /// interest here.
        /// </summary>
        public void OnDragBegin(TouchEvent e) { }

        public void OnDrag(TouchEvent e) { }

        public void OnDragEnd(TouchEvent e) => log.Add("dropped at " + e.Position.X);
    }

    private sealed class Listener(string name, List<string> log)
        : Component, IDownHandler, IUpHandler, IClickHandler, IEnterHandler, IExitHandler
    {
        public void OnPointerDown(TouchEvent e) => log.Add(name + " down");

        public void OnPointerUp(TouchEvent e) => log.Add(name + " up");

        public void OnClick(TouchEvent e) => log.Add(name + " click");

        public void OnPointerEnter(TouchEvent e) => log.Add(name + " in");

        public void OnPointerExit(TouchEvent e) => log.Add(name + " out");
    }
}
