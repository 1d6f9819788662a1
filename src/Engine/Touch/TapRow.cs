using System.Numerics;

namespace Quillfen.Engine;

/// <summary>
/// Taps that follow each other at one place. All are meant for what the first has hit: when that has opened something else, the
/// player has not seen it yet. The row ends with a pause.
/// </summary>
internal sealed class TapRow
{
    /// <summary>For how long at most a row goes on after the player could see what it hits now.</summary>
    private const double LongestSeconds = 1;

    /// <summary>Nobody taps twice on purpose faster than this.</summary>
    private const double DoubleClickSeconds = 0.15;

    /// <summary>A player who taps slower than this sees what is tapped.</summary>
    private const double LongestPauseSeconds = 0.75;

    /// <summary>How far the taps of a row get out of their rhythm.</summary>
    private const double PauseInRhythm = 1.5;

    /// <summary>Reference pixels within which the taps of a row land.</summary>
    private const float Reach = 40;

    private SceneObject? _target;
    private double _clicked;
    private double _lastTap;
    private double _pause;
    private double _inSight;

    public Vector2 Position { get; private set; }

    /// <param name="shortestPause">In seconds; 0 lets no tap belong to a row.</param>
    public void NoteClick(SceneObject target, Vector2 position, double now, double shortestPause)
    {
        var rhythm = target == _target ? (now - _clicked) * PauseInRhythm : 0;
        _pause = shortestPause > 0 && rhythm <= LongestPauseSeconds ? Math.Max(shortestPause, rhythm) : shortestPause;
        (_target, Position) = (target, position);
        _clicked = _lastTap = _inSight = now;
    }

    public void NoteStrayTap(double now) => _lastTap = now;

    /// <summary>Only from now on can a tap be meant for what lies there.</summary>
    public void NoteNewSight(double now) => _lastTap = _inSight = now;

    public bool GoesOn(Vector2 point, double now) => _target is not null && now - _lastTap < _pause && now - _inSight < LongestSeconds
        && Vector2.Distance(point, Position) < Reach;

    /// <summary>Whether a tap that goes on the row may click what lies there now: that itself, or one that does the same.</summary>
    public bool IsMeantFor(SceneObject? found, double now) =>
        found == _target || (now - _clicked >= DoubleClickSeconds && DoTheSame(_target?.Get<Control>(), found?.Get<Control>()));

    private static bool DoTheSame(Control? one, Control? other) =>
        one is not null && other is not null && ((one.LeadsBack && other.LeadsBack) || (one.Hurries && other.Hurries));
}
