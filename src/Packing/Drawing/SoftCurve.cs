/*
 * Turns a list of points into a path of lines and cubic curves. The constructor merges repeated
 * points into corner flags and settles the ends; Draw then goes from point to point and lets
 * DrawStretch choose a line or a curve by the flags at both ends. Draw only reads the two lists,
 * so it can be called repeatedly.
 */
using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>A smooth curve through points, a centripetal spline; a point written twice is a corner.</summary>
internal sealed class SoftCurve
{
    private readonly List<SKPoint> _points = [];
    /// <summary>
    /// Runs parallel to _points: whatever adds or removes a point has to do the same here.
    /// </summary>
    private readonly List<bool> _isCorner = [];
    private readonly bool _closed;

    public SoftCurve(IReadOnlyList<SKPoint> points, bool closed)
    {
        _closed = closed;
        foreach (var point in points)
        {
            Add(point);
        }

        if (closed)
        {
            JoinEnds();
        }
        else
        {
            // With corners at both ends, an open curve never asks Before or After for a neighbour
            // beyond its ends. This needs at least one point.
            _isCorner[0] = _isCorner[^1] = true;
        }
    }

    public SKPath Draw()
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(_points[0]);
        // A closed curve has one stretch more, from the last point back to the first.
        int stretches = _closed ? _points.Count : _points.Count - 1;
        for (int i = 0; i < stretches; i++)
        {
            DrawStretch(builder, i, (i + 1) % _points.Count);
        }

        if (_closed)
        {
            builder.Close();
        }

        return builder.Detach();
    }

    private void Add(SKPoint point)
    {
        // Only a direct repeat makes a corner; the same place visited later stays a point of its
        // own.
        if (_points.Count > 0 && IsSame(_points[^1], point))
        {
            _isCorner[^1] = true;
            return;
        }

        _points.Add(point);
        _isCorner.Add(false);
    }

    // A closed curve that comes back to its first point has a corner there.
    private void JoinEnds()
    {
        if (_points.Count > 1 && IsSame(_points[^1], _points[0]))
        {
            _isCorner[0] = true;
            _points.RemoveAt(_points.Count - 1);
            _isCorner.RemoveAt(_isCorner.Count - 1);
        }
    }

    private static bool IsSame(SKPoint one, SKPoint other) => SKPoint.Distance(one, other) < 0.01f;

    private void DrawStretch(SKPathBuilder builder, int from, int to)
    {
        SKPoint start = _points[from], end = _points[to];
        SKPoint leaving, arriving;
        // Where one end is a corner, the handle of the smooth end comes first, because Bow builds
        // on it.
        switch (_isCorner[from], _isCorner[to])
        {
            case (true, true):
                builder.LineTo(end);
                return;
            case (true, false):
                arriving = Handle(After(to), end, start);
                leaving = Bow(start, end, arriving);
                break;
            case (false, true):
                leaving = Handle(Before(from), start, end);
                arriving = Bow(end, start, leaving);
                break;
            default:
                leaving = Handle(Before(from), start, end);
                arriving = Handle(After(to), end, start);
                break;
        }

        builder.CubicTo(leaving, arriving, end);
    }

    private SKPoint Before(int index) => _points[(index + _points.Count - 1) % _points.Count];
    private SKPoint After(int index) => _points[(index + 1) % _points.Count];

    // The handle of a point towards the next one, on a curve that comes from the previous one.
    private static SKPoint Handle(SKPoint previous, SKPoint point, SKPoint next)
    {
        // Roots of the distances keep the curve calm where short and long stretches meet. Points
        // at x = 0, 6 and 12 put the handle at 8, a third of the way to the next.
        float before = MathF.Sqrt(SKPoint.Distance(previous, point)), after = MathF.Sqrt(SKPoint.Distance(point, next));
        float whole = 3 * before * (before + after), own = 2 * before * before + 3 * before * after + after * after;
        return new(
            (before * before * next.X - after * after * previous.X + own * point.X) / whole,
            (before * before * next.Y - after * after * previous.Y + own * point.Y) / whole);
    }

    // The handle of a corner: makes the stretch a simple bow that ends in the handle of the other side.
    private static SKPoint Bow(SKPoint corner, SKPoint other, SKPoint otherHandle)
    {
        // The peak is the single control point of a quadratic curve, which the two handles express
        // as a cubic. Corner (0, 0), other (6, 0) and otherHandle (4, 3) give the peak (3, 4.5)
        // and the handle (2, 3).
        SKPoint peak = new(other.X + 1.5f * (otherHandle.X - other.X), other.Y + 1.5f * (otherHandle.Y - other.Y));
        return new(corner.X + 2f / 3 * (peak.X - corner.X), corner.Y + 2f / 3 * (peak.Y - corner.Y));
    }
}
