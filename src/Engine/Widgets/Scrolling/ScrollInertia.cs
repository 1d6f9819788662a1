using System.Numerics;

namespace Quillfen.Engine;

/// <summary>A scroll area's motion after release: it decelerates, and overscroll springs back.</summary>
internal sealed class ScrollInertia(ScrollArea area) : IMotion
{
    /// <summary>Share of the speed that is left after a second.</summary>
    private const float Kept = 0.12f;

    /// <summary>Spring-back rate per second: the overscroll decays exponentially.</summary>
    private const float Pull = 14;

    /// <summary>The speed in pixels per second below which it stops.</summary>
    private const float Slowest = 12;

    /// <summary>A finger that rests longer than this many seconds before release causes no fling.</summary>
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

    /// <summary>Estimates the finger's velocity from its last movements.</summary>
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
        if (_isRunning && area.IsAlive)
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
