using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>One line of ink: points along the way, and how wide it is at each of them.</summary>
internal sealed class Stroke
{
    /// <summary>How far the points lie from each other.</summary>
    private const float Step = 2.5f;

    /// <summary>A turn, in radians, from which on a bend is a corner, and how far from it the line begins to thin.</summary>
    private const float SharpTurn = 0.9f, CornerReach = 22;

    private readonly SKPoint[] _points, _directions;

    /// <summary>From the middle of the line to its edge.</summary>
    private readonly float[] _widths;

    private readonly int _last;
    private readonly bool _closed;

    /// <summary>1 if the outline runs clockwise round its shape, else -1.</summary>
    private readonly int _side;

    private Stroke(SKPathMeasure contour, float width, IReadOnlyList<SKPoint3> gaps, bool full)
    {
        _closed = contour.IsClosed;
        _last = Math.Max(4, (int)(contour.Length / Step));
        (_points, _directions) = (new SKPoint[_last + 1], new SKPoint[_last + 1]);
        Walk(contour);
        _side = Area() > 0 ? 1 : -1;
        _widths = _closed ? Swelling() : Tapering(full);
        for (int i = 0; i <= _last; i++)
        {
            _widths[i] *= width / 2 * Unsteadiness(_points[i]) * Fade(_points[i], gaps);
        }

        ThinCorners((int)(CornerReach / (contour.Length / _last)));
    }

    /// <summary>
    /// The outline of a path as one filled shape, as a brush would draw it. Closed contours grow heavy on the side away from the light,
    /// open ones taper at both ends.
    /// </summary>
    /// <param name="gaps">Places (x, y, radius) where the line fades out.</param>
    /// <param name="full">Whether an open line starts full and tapers at its end only.</param>
    public static SKPath Ink(SKPath path, float width, IReadOnlyList<SKPoint3>? gaps = null, bool full = false)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.Winding };
        using var contour = new SKPathMeasure(path, false, 4);
        do
        {
            if (contour.Length >= 0.5f)
            {
                new Stroke(contour, width, gaps ?? [], full).AddTo(builder);
            }
        } while (contour.NextContour());
        return builder.Detach();
    }

    /// <summary>A stretch without a sharp bend is one shape; where it ends, a round joint fills the bend.</summary>
    private void AddTo(SKPathBuilder builder)
    {
        int at = 0;
        while (at < _last)
        {
            int from = at++;
            if (!IsSeen(from))
            {
                continue;
            }

            while (at < _last && RunsOn(at - 1) && RunsOn(at) && IsSeen(at))
            {
                at++;
            }

            AddStretch(builder, from, at);
            if (_widths[from] > 0.05f)
            {
                builder.AddCircle(_points[from].X, _points[from].Y, _widths[from], SKPathDirection.Clockwise);
            }
        }
    }

    private void Walk(SKPathMeasure contour)
    {
        float length = contour.Length;
        for (int i = 0; i <= _last; i++)
        {
            contour.GetPositionAndTangent(Math.Min(length * i / _last, length - 0.001f), out _points[i], out _directions[i]);
        }
    }

    /// <summary>Twice the area inside; below 0 if the outline runs anticlockwise.</summary>
    private float Area()
    {
        float area = 0;
        for (int i = 1; i <= _last; i++)
        {
            area += _points[i - 1].X * _points[i].Y - _points[i].X * _points[i - 1].Y;
        }

        return area;
    }

    // Heavier where the outline turns away from the light.
    private float[] Swelling() =>
        [.. _directions.Select(way => 1 - 0.32f * _side * (way.Y * Painter.Light.X - way.X * Painter.Light.Y))];

    private float[] Tapering(bool full) => [.. Enumerable.Range(0, _last + 1).Select(i =>
    {
        float t = i / (float)_last, end = (full ? 1 - t : MathF.Min(t, 1 - t)) / (full ? 0.8f : 0.38f);
        return 0.15f + 0.85f * MathF.Sin(MathF.Min(1, end) * MathF.PI / 2);
    })];

    // No hand is quite steady.
    private static float Unsteadiness(SKPoint point) => 1 + 0.07f * MathF.Sin(point.X * 0.045f + point.Y * 0.031f);

    private static float Fade(SKPoint point, IReadOnlyList<SKPoint3> gaps)
    {
        float kept = 1;
        foreach (var gap in gaps)
        {
            kept *= Math.Clamp((SKPoint.Distance(point, new(gap.X, gap.Y)) - gap.Z) / (gap.Z * 0.9f + 4), 0, 1);
        }

        return kept;
    }

    // Lines thin out towards the tip of a lock, and a little less where two locks meet. The reach is counted in points.
    private void ThinCorners(int reach)
    {
        for (int i = _closed ? 0 : 2; i < (_closed ? _last : _last - 2); i++)
        {
            float turn = TurnAt(i);
            if (MathF.Abs(turn) >= SharpTurn)
            {
                ThinAround(i, reach, turn > 0 ? 0.4f : 0.35f);
            }
        }

        if (_closed)
        {
            _widths[_last] = _widths[0];
        }
    }

    /// <summary>Radians; above 0 where the shape has a tip.</summary>
    private float TurnAt(int index)
    {
        SKPoint before = _directions[(index + _last - 1) % _last], after = _directions[(index + 1) % _last];
        return MathF.Atan2(before.X * after.Y - before.Y * after.X, before.X * after.X + before.Y * after.Y) * _side;
    }

    private void ThinAround(int corner, int reach, float most)
    {
        for (int away = -reach; away <= reach; away++)
        {
            int i = _closed ? (corner + away + _last) % _last : corner + away;
            if (i >= 0 && i <= _last)
            {
                _widths[i] *= 1 - most * (1 - MathF.Abs(away) / (reach + 1f));
            }
        }
    }

    private bool IsSeen(int index) => _widths[index] + _widths[index + 1] >= 0.08f;

    // Without a sharp bend before the next point.
    private bool RunsOn(int index)
    {
        SKPoint way = _directions[index], next = _directions[index + 1];
        return way.X * next.X + way.Y * next.Y > 0.985f;
    }

    // Along one edge and back along the other.
    private void AddStretch(SKPathBuilder builder, int from, int to)
    {
        builder.MoveTo(Edge(from, _widths[from]));
        for (int i = from; i <= to; i++)
        {
            builder.LineTo(Edge(i, -_widths[i]));
        }

        for (int i = to; i > from; i--)
        {
            builder.LineTo(Edge(i, _widths[i]));
        }

        builder.Close();
    }

    private SKPoint Edge(int index, float aside) =>
        new(_points[index].X - _directions[index].Y * aside, _points[index].Y + _directions[index].X * aside);
}
