using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>Outlines: soft curves through points, simple forms, and how they are bent.</summary>
public static class Outline
{
    /// <summary>Where the one light comes from, for everything that is drawn.</summary>
    public static readonly SKPoint Light = new(-0.60f, -0.80f);

    public static SKPath Polygon(params float[] coordinates) =>
        Polygon(coordinates.Chunk(2).Select(pair => new SKPoint(pair[0], pair[1])));

    public static SKPath Polygon(IEnumerable<SKPoint> points)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. points], true);
        return builder.Detach();
    }

    /// <summary>The inner corners lie at a part of the radius.</summary>
    public static SKPath Star(int tips, float radius, float inner, float turn = 0) =>
        Polygon(Enumerable.Range(0, tips * 2).Select(i => new SKPoint(
            MathF.Sin(i * MathF.PI / tips + turn) * (i % 2 == 0 ? radius : radius * inner),
            -MathF.Cos(i * MathF.PI / tips + turn) * (i % 2 == 0 ? radius : radius * inner))));

    /// <summary>From the data of an SVG path.</summary>
    public static SKPath Parse(string data) => SKPath.ParseSvgPathData(data)!;

    /// <summary>The points are written as "x,y x,y".</summary>
    public static SKPath Smooth(string points, bool closed = true) => Smooth(SvgShapes.Points(points), closed);

    /// <summary>A smooth curve through the points; a point written twice is a corner.</summary>
    public static SKPath Smooth(IReadOnlyList<SKPoint> raw, bool closed = true)
    {
        var pts = new List<SKPoint>();
        var corner = new List<bool>();
        foreach (var p in raw)
        {
            if (pts.Count > 0 && SKPoint.Distance(pts[^1], p) < 0.01f)
            {
                corner[^1] = true;
            }
            else
            {
                pts.Add(p);
                corner.Add(false);
            }
        }

        int n = pts.Count;
        if (closed && n > 1 && SKPoint.Distance(pts[^1], pts[0]) < 0.01f)
        {
            corner[0] = true;
            pts.RemoveAt(n - 1);
            corner.RemoveAt(n - 1);
            n--;
        }

        if (!closed)
        {
            corner[0] = corner[n - 1] = true;
        }

        using var builder = new SKPathBuilder();
        builder.MoveTo(pts[0]);
        for (int i = 0; i < (closed ? n : n - 1); i++)
        {
            int j = (i + 1) % n;
            SKPoint p1 = pts[i], p2 = pts[j];
            bool c1 = corner[i], c2 = corner[j];
            if (c1 && c2)
            {
                builder.LineTo(p2);
                continue;
            }

            var a = c1 ? default : Handle(pts[(i + n - 1) % n], p1, p2);
            var z = c2 ? default : Handle(pts[(j + 1) % n], p2, p1);
            if (c1)
            {
                a = Bow(p1, p2, z);
            }

            if (c2)
            {
                z = Bow(p2, p1, a);
            }

            builder.CubicTo(a, z, p2);
        }

        if (closed)
        {
            builder.Close();
        }

        return builder.Detach();
    }

    // Handle of p towards next on a centripetal spline that comes from prev.
    private static SKPoint Handle(SKPoint prev, SKPoint p, SKPoint next)
    {
        float d1 = MathF.Sqrt(SKPoint.Distance(prev, p)), d2 = MathF.Sqrt(SKPoint.Distance(p, next));
        float k = 3 * d1 * (d1 + d2), w = 2 * d1 * d1 + 3 * d1 * d2 + d2 * d2;
        return new(
            (d1 * d1 * next.X - d2 * d2 * prev.X + w * p.X) / k, (d1 * d1 * next.Y - d2 * d2 * prev.Y + w * p.Y) / k);
    }

    // Handle at a corner: makes the stretch a simple bow that ends in the handle of the other side.
    private static SKPoint Bow(SKPoint p, SKPoint other, SKPoint otherHandle)
    {
        SKPoint q = new(other.X + 1.5f * (otherHandle.X - other.X), other.Y + 1.5f * (otherHandle.Y - other.Y));
        return new(p.X + 2f / 3 * (q.X - p.X), p.Y + 2f / 3 * (q.Y - p.Y));
    }

    /// <summary>A circle without the second radius.</summary>
    public static SKPath Oval(float x, float y, float rx, float ry = 0)
    {
        ry = ry > 0 ? ry : rx;
        using var builder = new SKPathBuilder();
        builder.AddOval(new(x - rx, y - ry, x + rx, y + ry));
        return builder.Detach();
    }

    public static SKPath Rectangle(float x, float y, float width, float height, float round = 0)
    {
        using var builder = new SKPathBuilder();
        var rect = SKRect.Create(x, y, width, height);
        if (round > 0)
        {
            builder.AddRoundRect(new SKRoundRect(rect, round));
        }
        else
        {
            builder.AddRect(rect);
        }

        return builder.Detach();
    }

    public static SKPath Bend(SKPath path, Func<SKPoint, SKPoint> map)
    {
        using var builder = new SKPathBuilder { FillType = path.FillType };
        using var it = path.CreateRawIterator();
        Span<SKPoint> p = stackalloc SKPoint[4];
        SKPathVerb verb;
        while ((verb = it.Next(p)) != SKPathVerb.Done)
        {
            int degree = verb switch
            {
                SKPathVerb.Line => 1,
                SKPathVerb.Quad or SKPathVerb.Conic => 2,
                SKPathVerb.Cubic => 3,
                _ => 0
            };
            if (verb == SKPathVerb.Move)
            {
                builder.MoveTo(map(p[0]));
            }

            if (verb == SKPathVerb.Close)
            {
                builder.Close();
            }

            if (degree == 0)
            {
                continue;
            }

            float weight = verb == SKPathVerb.Conic ? it.ConicWeight() : 1;
            int n = Math.Clamp((int)(SKPoint.Distance(p[0], p[degree]) / 4) + 4, 4, 80);
            for (int i = 1; i <= n; i++)
            {
                builder.LineTo(map(At(p, degree, weight, (float)i / n)));
            }
        }

        return builder.Detach();
    }

    private static SKPoint At(ReadOnlySpan<SKPoint> p, int degree, float weight, float t)
    {
        float u = 1 - t;
        if (degree == 1)
        {
            return new(u * p[0].X + t * p[1].X, u * p[0].Y + t * p[1].Y);
        }

        if (degree == 2)
        {
            float a = u * u, m = 2 * u * t * weight, z = t * t, sum = a + m + z;
            return new((a * p[0].X + m * p[1].X + z * p[2].X) / sum, (a * p[0].Y + m * p[1].Y + z * p[2].Y) / sum);
        }

        float c0 = u * u * u, c1 = 3 * u * u * t, c2 = 3 * u * t * t, c3 = t * t * t;
        return new(
            c0 * p[0].X + c1 * p[1].X + c2 * p[2].X + c3 * p[3].X,
            c0 * p[0].Y + c1 * p[1].Y + c2 * p[2].Y + c3 * p[3].Y);
    }
}
