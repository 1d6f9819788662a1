/*
 * Checks dragging with one or more fingers: how far a thing moves, where it stops, and when the
 * buttons that a drag disables come back. MakeThing builds the touch area with one such button and
 * gives its handler a thing to move, so it has to run before a test touches _handler. Send then
 * plays one touch of one finger and runs a frame.
 */
using System.Numerics;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.UI;

public class DragTests : WidgetTest
{
    private DragHandler _handler = null!;

    /// <summary>
    /// A UI object moves by the distance of the touch itself. A thing of the world moves in its own
    /// units, 113.6 of the touch to one: 227.2 / 113.6 = 2.
    /// </summary>
    [Theory]
    [InlineData(true, 227.2f)]
    [InlineData(false, 2)]
    public void OneFingerMovesAThingAndTwoHoldIt(bool isUIObject, float moved)
    {
        var thing = MakeThing(isUIObject);
        var button = _handler.OnPinchInDisableSelectables[0];
        Send(TouchKind.Down, 0, 0);
        Send(TouchKind.Move, 0, 227.2f);
        Assert.Equal(moved, thing.Place.Position.X, 0.01f);
        Assert.False(button.Enabled);
        // From the second finger on, neither finger moves the thing. The button stays off until
        // the last finger is up, not merely until one is left.
        Send(TouchKind.Down, 1, 0);
        Send(TouchKind.Move, 1, 100);
        Send(TouchKind.Move, 0, 300);
        Assert.Equal(moved, thing.Place.Position.X, 0.01f);
        Send(TouchKind.Up, 1, 100);
        Assert.False(button.Enabled);
        Send(TouchKind.Up, 0, 300);
        Assert.True(button.Enabled);
    }

    [Fact]
    public void AThingOfTheWorldStaysInItsArea()
    {
        var thing = MakeThing(isUIObject: false);
        thing.HasLimitArea = true;
        var restricter = thing.Object.Add<DragPositionRestricter>();
        (restricter.DragObject, restricter.PreferRight, restricter.PreferUp) = (thing, 1.5f, 1);
        restricter.SetDragPositionOnlyVertical(new(-9, -9), new(9, 9));
        // The wide bounds of -9 and 9 give way to the preferred values on the right and upper
        // side, and to 0 on the left and lower side.
        Assert.Equal((new Vector2(0, 0), new Vector2(1.5f, 1)), (thing.LimitLeftUnder, thing.LimitRightOver));
        Send(TouchKind.Down, 0, 0);
        Send(TouchKind.Move, 0, 227.2f);
        // The same drag would move it 2 units, so it stops at the limit.
        Assert.Equal(1.5f, thing.Place.Position.X);
    }

    [Fact]
    public void ADragThatBeganWhileItWasOffChangesNothing()
    {
        MakeThing(isUIObject: true);
        var button = _handler.OnPinchInDisableSelectables[0];
        // The test switches the button off itself, so the release of a drag that was not followed
        // must not switch it on.
        button.Enabled = false;
        _handler.SetEnable(false);
        Send(TouchKind.Down, 0, 0);
        Send(TouchKind.Move, 0, 100);
        Send(TouchKind.Up, 0, 100);
        Assert.False(button.Enabled);
    }

    [Fact]
    public void ADragEndsWhenItsAreaIsHidden()
    {
        var thing = MakeThing(isUIObject: true);
        Send(TouchKind.Down, 1, 0);
        Send(TouchKind.Move, 1, 100);
        _handler.Object.ActiveSelf = false;
        // The hidden area does not get this release, so hiding has to end the drag by itself.
        Send(TouchKind.Up, 1, 100);
        _handler.Object.ActiveSelf = true;
        Frame();
        Assert.True(_handler.OnPinchInDisableSelectables[0].Enabled);
        Send(TouchKind.Down, 2, 0);
        Send(TouchKind.Move, 2, 50);
        // 100 from the first drag and 50 from the second. Were finger 1 still counted as down, the
        // new finger would be a second one and move nothing.
        Assert.Equal(150, thing.Place.Position.X, 0.01f);
    }

    [Fact]
    public void OnlyAFingerThatJoinsAnotherIsAMultiTap()
    {
        MakeThing(isUIObject: true);
        var presses = new Presses();
        _handler.Object.Add(presses);
        Send(TouchKind.Down, 1, 0);
        Send(TouchKind.Down, 2, 0);
        Send(TouchKind.Down, 0, 0);
        Send(TouchKind.Up, 0, 0);
        Send(TouchKind.Up, 1, 0);
        Send(TouchKind.Up, 2, 0);
        Send(TouchKind.Down, 2, 0);
        // Finger 2 counts when it joins finger 1, but not when it comes down alone at the end.
        // Finger 0 does not count even while two others are down.
        Assert.Equal([false, true, false, false], presses.AreMultiTaps);
    }

    private DragObject MakeThing(bool isUIObject)
    {
        _handler = Make<DragHandler>("""
            <group class="TouchArea DragHandler" size="600 600" onPinchInDisableSelectables="Resting">
              <button id="Resting" size="50"/>
            </group>
            """);
        var thing = (DragObject)new SceneObject("thing").Add(new DragObject { IsUIObject = isUIObject });
        _handler.SetDragObject(thing);
        return thing;
    }

    private void Send(TouchKind kind, int finger, float x)
    {
        // x is the distance from the starting place, not from the last touch. Each finger has its
        // own height, 100 apart.
        Host.Touches.Add(new TouchInput(kind, new Vector2(100 + x, 900 - (finger * 100)), finger));
        Frame();
    }

    private sealed class Presses : Component, IDownHandler
    {
        public List<bool> AreMultiTaps { get; } = [];

        public void OnPointerDown(TouchEvent e) => AreMultiTaps.Add(MultiTap.IsMultiTap(e));
    }
}
