/*
 * Tests scrolling by finger, by wheel and by call. The area is 600 high over a content of 2000, so
 * its offset runs from 0 to 1400. A button 300 below the top of the content counts clicks and
 * releases, which shows who owns a press. Area and Child build the objects, also for the strip
 * that one test lays inside the list.
 */
using System.Numerics;
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

public sealed class ScrollAreaTests : EngineTest
{
    private readonly SceneObject _sheet;
    private readonly Finger _finger;
    private readonly ScrollArea _area;
    private readonly ClickCounter _button;

    public ScrollAreaTests()
    {
        _sheet = new SceneObject("sheet");
        _sheet.Add<Canvas>();
        _finger = new Finger(Host);
        _area = Area(_sheet, new ScrollArea(), new Vector2(400, 2000));
        _button = Child(_area.Content.Object, 0, 300, 400, 100).Add<ClickCounter>();
        Frame();
    }

    [Fact]
    public void FollowsTheFingerGlidesOnAndStaysInRange()
    {
        _finger.Drag(100, 500, 0, -300);
        var released = _area.Offset.Y;
        // The finger went 300; the release may already have carried the content a little further.
        Assert.InRange(released, 300, 340);
        Frame(10);
        Assert.True(_area.Offset.Y > released + 50);
        Frame(300);
        Assert.False(_area.IsMoving);
        Assert.InRange(_area.Offset.Y, released, 1400);
        Assert.Equal(_area.Offset.Y / 1400, _area.Position.Y, 0.001f);
    }

    [Fact]
    public void AFingerThatRestsBeforeItLetsGoThrowsNothing()
    {
        _finger.Down(100, 500);
        _finger.Move(0, -300, 10);
        // The finger rests for twelve frames, so the speed of its drag must be forgotten at the
        // release.
        Frame(12);
        _finger.Up();
        Frame(60);
        Assert.Equal(300, _area.Offset.Y, 1f);
    }

    [Fact]
    public void GivesWayPastItsEndAndComesBack()
    {
        _finger.Down(100, 100);
        _finger.Move(0, 400, 20);
        // Past its end the content gives way by less than the 400 the finger goes, but it does
        // give way.
        Assert.InRange(_area.Offset.Y, -300, -50);
        _finger.Up();
        Frame(60);
        Assert.Equal(0, _area.Offset.Y);
        // The way back is done, and no motion may stay behind in the host.
        Assert.Equal(0, Host.Motions.Count);
    }

    [Fact]
    public void TakesThePressOnceItScrolls()
    {
        _finger.Tap(100, 350);
        Assert.Equal(1, _button.Clicks);
        _finger.Down(100, 350);
        _finger.Move(0, -30, 3);
        // The button hears its release while the finger is still down, for the area has taken the
        // press. Coming back to the starting point gives neither a click nor another release.
        Assert.Equal(2, _button.Ups);
        _finger.Move(0, 30, 3);
        _finger.Up();
        Assert.Equal((1, 2), (_button.Clicks, _button.Ups));
    }

    [Fact]
    public void AStripInsideAListTakesOnlyDragsAlongItself()
    {
        var strip = Area(
            _area.Content.Object, new ScrollArea { Horizontal = true, Vertical = false }, new Vector2(900, 100), 100);
        // Both drags begin on the strip and lean a little to the other side; the longer direction
        // decides who scrolls.
        _finger.Drag(100, 50, -200, 20);
        Frame(200);
        Assert.True(strip.Offset.X > 150);
        Assert.Equal(0, _area.Offset.Y);
        var before = strip.Offset.X;
        _finger.Drag(100, 50, -20, -200);
        Assert.Equal(before, strip.Offset.X);
        Assert.True(_area.Offset.Y > 150);
    }

    [Fact]
    public void ScrollsToAnElementByAsLittleAsItTakes()
    {
        var element = Child(_area.Content.Object, 0, 1500, 400, 100).Place;
        _area.Show(element);
        // The element ends at 1600, so 1600 - 600 = 1000 just brings it in at the lower edge.
        // Shown again, it is in view and nothing moves.
        Assert.Equal(1000, _area.Offset.Y, 0.5f);
        _area.Show(element);
        Assert.Equal(1000, _area.Offset.Y, 0.5f);
        _area.Show(element, inMiddle: true, seconds: 0.2f);
        Frame(15);
        // Its middle at 1550 comes to 300 in the window, which gives 1250. The 0.2 seconds are 12
        // frames, so 15 suffice.
        Assert.Equal(1250, _area.Offset.Y, 0.5f);
    }

    [Fact]
    public void AContentThatShrinksBringsItBackIntoRange()
    {
        _area.Position = Vector2.One;
        Assert.Equal(1400, _area.Offset.Y);
        _area.Content.Size = new Vector2(0, 900);
        Frame();
        // Now 900 - 600 = 300 is the furthest offset, and a frame is enough to go back to it.
        Assert.Equal(300, _area.Offset.Y);
    }

    [Fact]
    public void TheWheelScrollsTheListBelowItsRows()
    {
        _finger.Wheel(100, 350, -2);
        // The wheel turns over the button, yet the area behind it scrolls, 90 for a notch. With
        // the zoom flag it must stay where it is.
        Assert.Equal(180, _area.Offset.Y);
        _finger.Wheel(100, 350, -2, isZoom: true);
        Assert.Equal(180, _area.Offset.Y);
    }

    private static ScrollArea Area(SceneObject parent, ScrollArea area, Vector2 content, float height = 600)
    {
        var made = Child(parent, 0, 0, 400, height);
        // The content is made before the scroll area is added, which finds it as its child;
        // nothing else names it.
        Child(made, 0, 0, content.X, content.Y);
        made.Add<TouchArea>();
        return (ScrollArea)made.Add(area);
    }

    private static SceneObject Child(SceneObject parent, float left, float top, float width, float height)
    {
        var made = new SceneObject("child", parent);
        made.Place.PutTopLeft(left, top, width, height);
        made.Add<TouchArea>();
        return made;
    }

    private sealed class ClickCounter : Component, IDownHandler, IUpHandler, IClickHandler
    {
        public int Clicks { get; private set; }

        public int Ups { get; private set; }

        public void OnPointerDown(TouchEvent e) { }

        public void OnPointerUp(TouchEvent e) => Ups++;

        public void OnClick(TouchEvent e) => Clicks++;
    }
}
