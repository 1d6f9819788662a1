/*
 * Plays gestures into a game host as touch inputs. The public methods work out a point and hand it
 * to Send, which adds one input and then steps the host by a sixtieth of a second, so a gesture
 * also takes time. The last point is kept, and Up and Cancel act there.
 */
using System.Numerics;
using Quillfen.Engine;

namespace Quillfen.Tests;

/// <summary>A finger that moves one step a frame. Points are measured from the screen's upper left corner.</summary>
internal sealed class Finger(GameHost host, int pointer = 0)
{
    private Vector2 _at;

    public void Down(float x, float y) => Send(TouchKind.Down, _at = new Vector2(x, y));

    public void Move(float right, float down, int steps = 1)
    {
        for (var i = 0; i < steps; i++)
        {
            Send(TouchKind.Move, _at += new Vector2(right, down) / steps);
        }
    }

    public void Up() => Send(TouchKind.Up, _at);

    public void Cancel() => Send(TouchKind.Cancel, _at);

    public void Tap(float x, float y)
    {
        Down(x, y);
        Up();
    }

    public void Drag(float x, float y, float right, float down, int steps = 10)
    {
        Down(x, y);
        Move(right, down, steps);
        Up();
    }

    public void Wheel(float x, float y, float notches, bool isZoom = false) =>
        Send(new TouchInput(TouchKind.Wheel, Screened(new Vector2(x, y)), pointer, notches, isZoom));

    private void Send(TouchKind kind, Vector2 at) => Send(new TouchInput(kind, Screened(at), pointer));

    private void Send(TouchInput input)
    {
        host.Touches.Add(input);
        host.Step(1 / 60.0);
    }

    /// <summary>
    /// Turns y over, for inputs count it from the bottom: on a screen 600 high, 50 from the top
    /// becomes 550.
    /// </summary>
    private static Vector2 Screened(Vector2 at) => new(at.X, Screen.Height - at.Y);
}
