using System.Numerics;

namespace Quillfen.Engine;

/// <summary>How a released scroll area goes on: it loses speed, and whatever is past an end comes back.</summary>
internal sealed class ScrollInertia(ScrollArea area) : IMotion
{
    /// <summary>Share of the speed that is left after a second.</summary>
    private const float Kept = 0.12f;

    /// <summary>How fast an end pulls back: the way left shrinks to 1/e in one over this many seconds.</summary>
    private const float Pull = 14;

    /// <summary>Pixels a second below which nobody sees it move.</summary>
    private const float Slowest = 12;

    /// <summary>Seconds that a finger may rest before letting go throws no more.</summary>
    private const double LongestRest = 0.1;

    private Vector2 _speed;
    private double _felt;
    private bool _isRunning;
    private bool _isListed;

    public MotionKind Kind => MotionKind.Tween;

    /// <summary>The further past the end, the less the content follows.</summary>
    public static Vector2 Soften(Vector2 offset, Vector2 step, Vector2 range, Vector2 view) => new(
        Soften(offset.X, step.X, range.X, view.X),
        Soften(offset.Y, step.Y, range.Y, view.Y));

    /// <summary>Takes the finger's speed from its last movements.</summary>
    public void Feel(Vector2 step)
    {
        var now = GameHost.Current.Time.Now;
        var passed = (float)(now - _felt);
        _felt = now;
        _speed = passed > LongestRest ? Vector2.Zero
            : passed > 0 ? Vector2.Lerp(_speed, step / passed, 0.6f)
            : _speed + (step / Math.Max(GameHost.Current.Time.Delta, 0.001f));
    }

    public void Start(bool glides)
    {
        if (!glides || GameHost.Current.Time.Now - _felt > LongestRest)
        {
            _speed = Vector2.Zero;
        }

        if (!_isRunning)
        {
            _isRunning = true;
            GameHost.Current.Touches.Seen += StopUnderFinger;
        }

        if (!_isListed)
        {
            _isListed = true;
            GameHost.Current.Motions.Add(this);
        }
    }

    public void Stop()
    {
        _speed = Vector2.Zero;
        if (_isRunning)
        {
            _isRunning = false;
            GameHost.Current.Touches.Seen -= StopUnderFinger;
        }
    }

    public bool Move(FrameTime time)
    {
        if (_isRunning)
        {
            Move(time.Delta);
        }

        return _isListed = _isRunning;
    }

    private void Move(float seconds)
    {
        var offset = area.Offset + (_speed * seconds);
        var inside = area.Clamp(offset);
        var past = offset - inside;
        _speed *= MathF.Pow(Kept, seconds);
        if (past != Vector2.Zero)
        {
            _speed *= MathF.Exp(-Pull * seconds);
            past *= MathF.Exp(-Pull * seconds);
            offset = past.Length() < 0.5f ? inside : inside + past;
        }

        area.Put(offset);
        if (_speed.Length() < Slowest && offset == inside)
        {
            Stop();
            area.Rest();
        }
    }

    private void StopUnderFinger(TouchInput input)
    {
        if (input.Kind == TouchKind.Down && area.Place.Contains(area.Place.ToLocal(Screen.ToCanvas(input.Position)))
            && area.Clamp(area.Offset) == area.Offset)
        {
            Stop();
            area.Rest();
        }
    }

    private static float Soften(float offset, float step, float range, float view)
    {
        var past = offset < 0 ? -offset : Math.Max(0, offset - range);
        var isOutwards = (offset < 0 && step < 0) || (offset > range && step > 0);
        return offset + (isOutwards ? step * Math.Max(0, 1 - (past / view * 2.5f)) * 0.5f : step);
    }
}
