using System.Numerics;

namespace Quillfen.Engine.Workshop;

public sealed partial class GameDriver
{
    /// <summary>A little more than a long press needs: the touch arrives only with the next frame.</summary>
    private const double LongPressSeconds = 1.1;
    private const int FramesAtRest = 3;

    /// <summary>What moves for longer than this, like a pulsing button, is touched while it moves.</summary>
    private const int MostFramesInMotion = 60;

    /// <summary>Waits until the object is there, can be reached and has stopped moving, and taps it.</summary>
    public void Tap(string nameOrText, SceneObject? within = null) => TapAt(Aim(nameOrText, within));

    public void Tap(SceneObject wanted) => TapAt(Aim(wanted));

    /// <summary>Taps at once, whatever is there.</summary>
    public void TapAt(Vector2 point) => Press(point, 2);

    public void LongPress(string nameOrText, SceneObject? within = null) => Press(Aim(nameOrText, within), FramesOf(LongPressSeconds));

    public void LongPress(SceneObject wanted) => Press(Aim(wanted), FramesOf(LongPressSeconds));

    /// <summary>Presses at once, for exactly that long.</summary>
    public void Hold(SceneObject wanted, double seconds) => Press(ScreenPoint(wanted), FramesOf(seconds));

    /// <summary>Writes into the field that has been opened by a tap.</summary>
    public void Type(string text)
    {
        if (!TextInput.Current.IsActive)
        {
            throw new GameDriverException($"No field is open to write '{text}'.\n{TreeText.Of(host)}");
        }

        TextInput.Current.Insert(text);
        Frames(2);
    }

    /// <summary>Drags one object onto another; <paramref name="holdSeconds"/> is for what must be picked up by a long press.</summary>
    public void DragOnto(SceneObject from, SceneObject to, double seconds = 0.25, double holdSeconds = 0) =>
        Drag(Aim(from), ScreenPoint(to), seconds, holdSeconds);

    public void Drag(Vector2 from, Vector2 to, double seconds = 0.25, double holdSeconds = 0)
    {
        var steps = Math.Max(2, (int)(seconds / FrameSeconds));
        Send(TouchKind.Down, from);
        Seconds(holdSeconds);
        for (var i = 1; i <= steps; i++)
        {
            Frames();
            Send(TouchKind.Move, Vector2.Lerp(from, to, i / (float)steps));
        }

        Frames();
        Send(TouchKind.Up, to);
        Frames(2);
    }

    private Vector2 Aim(string nameOrText, SceneObject? within) => Aim(() => Find(nameOrText, within), nameOrText);

    private Vector2 Aim(SceneObject wanted) => Aim(() => wanted, wanted.Name);

    /// <summary>Searches again in every frame: the object that is meant may lie in a window that is still opening.</summary>
    private Vector2 Aim(Func<SceneObject?> find, string name)
    {
        var (atRest, reachable) = (0, 0);
        (Vector2 Middle, Vector2 Corner) last = default;
        for (var end = host.Time.Now + Patience; host.Time.Now < end; Frames())
        {
            if (host.Touches.IsBlocked || find() is not { } wanted || !CanReach(wanted))
            {
                (atRest, reachable) = (0, 0);
                continue;
            }

            var now = (Middle: ScreenPoint(wanted), Corner: ScreenPoint(wanted, Vector2.Zero));
            (atRest, last) = (now == last ? atRest + 1 : 0, now);
            if ((atRest >= FramesAtRest || ++reachable >= MostFramesInMotion) && !host.Touches.IsStrayTap(now.Middle))
            {
                return now.Middle;
            }
        }

        throw GiveUp(find() is null ? $"'{name}'" : $"a free way to '{name}'");
    }

    private void Press(Vector2 point, int frames)
    {
        Send(TouchKind.Down, point);
        Frames(frames);
        Send(TouchKind.Up, point);
        Frames(2);
    }

    private void Send(TouchKind kind, Vector2 point) => host.Touches.Add(new TouchInput(kind, point));

    private static int FramesOf(double seconds) => (int)Math.Ceiling(seconds / FrameSeconds);
}
