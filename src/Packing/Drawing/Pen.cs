/*
 * Builds outlines and turns them into brush-like ink, without keeping state between calls. Smooth
 * lays cubic curves through points with the help of Handle and Bow, while Bend cuts a path into
 * short lines and maps their ends. Ink samples each contour at even steps and gives each sample a
 * half width; Corners then thins these near sharp bends, and Lay turns samples and widths into
 * filled strips. Corners has to run before Lay, which reads the final widths.
 */
using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>Curves and ink: soft curves through points, and lines whose weight swells and thins like a brush.</summary>
public static class Pen
{
    /// <summary>Where the one light comes from, for everything that is drawn.</summary>
    public static readonly SKPoint Light = new(-0.60f, -0.80f);

    /// <summary>A smooth curve through the points; a point written twice is a corner.</summary>
    public static SKPath Smooth(IReadOnlyList<SKPoint> raw, bool closed)
    {
        // Both lists run in parallel, one flag for each kept point. At least one point is needed,
        // as the code below reads index 0.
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
            // The last point only repeats the first, so it goes, and its flag with it; the closing
            // stretch then leads straight back to index 0.
            corner[0] = true;
            pts.RemoveAt(n - 1);
            corner.RemoveAt(n - 1);
            n--;
        }

        if (!closed)
        {
            // Ends count as corners, so no handle is computed there and the modulo below never
            // takes a neighbour from the other end of an open curve.
            corner[0] = corner[n - 1] = true;
        }

        using var b = new SKPathBuilder();
        b.MoveTo(pts[0]);
        for (int i = 0; i < (closed ? n : n - 1); i++)
        {
            int j = (i + 1) % n;
            SKPoint p1 = pts[i], p2 = pts[j];
            bool c1 = corner[i], c2 = corner[j];
            if (c1 && c2)
            {
                b.LineTo(p2);
                continue;
            }

            // At most one side is a corner here. Its handle stays a placeholder until Bow derives
            // it from the other side's handle, which must be known first.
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

            b.CubicTo(a, z, p2);
        }

        if (closed)
        {
            b.Close();
        }

        return b.Detach();
    }

    // Handle of p towards next on a centripetal spline that comes from prev.
    private static SKPoint Handle(SKPoint prev, SKPoint p, SKPoint next)
    {
        // Square roots of the distances are the knot steps. For evenly spaced points at x = 0, 9
        // and 18, d1 = d2 = 3 and k = w = 54, so the handle lies at (162 + 486) / 54 = 12, a third
        // of the way on. Coinciding prev and p would make k zero; merging near duplicates keeps
        // successive points apart.
        float d1 = MathF.Sqrt(SKPoint.Distance(prev, p)), d2 = MathF.Sqrt(SKPoint.Distance(p, next));
        float k = 3 * d1 * (d1 + d2), w = 2 * d1 * d1 + 3 * d1 * d2 + d2 * d2;
        return new(
            (d1 * d1 * next.X - d2 * d2 * prev.X + w * p.X) / k, (d1 * d1 * next.Y - d2 * d2 * prev.Y + w * p.Y) / k);
    }

    // Handle at a corner: makes the stretch a simple bow that ends in the handle of the other side.
    private static SKPoint Bow(SKPoint p, SKPoint other, SKPoint otherHandle)
    {
        // Here q is the control point of the quadratic curve that has otherHandle as its cubic
        // handle. From p (0, 0) to other (9, 0) with otherHandle (6, 2), q is (4.5, 3) and the
        // result (3, 2).
        SKPoint q = new(other.X + 1.5f * (otherHandle.X - other.X), other.Y + 1.5f * (otherHandle.Y - other.Y));
        return new(p.X + 2f / 3 * (q.X - p.X), p.Y + 2f / 3 * (q.Y - p.Y));
    }

    public static SKPath Oval(float x, float y, float rx, float ry)
    {
        using var b = new SKPathBuilder();
        b.AddOval(new(x - rx, y - ry, x + rx, y + ry));
        return b.Detach();
    }

    public static SKPath Rect(float x, float y, float width, float height, float round = 0)
    {
        using var b = new SKPathBuilder();
        var rect = SKRect.Create(x, y, width, height);
        if (round > 0)
        {
            b.AddRoundRect(new SKRoundRect(rect, round));
        }
        else
        {
            b.AddRect(rect);
        }

        return b.Detach();
    }

    public static SKPath Bend(SKPath path, Func<SKPoint, SKPoint> map)
    {
        using var b = new SKPathBuilder { FillType = path.FillType };
        using var it = path.CreateRawIterator();
        Span<SKPoint> p = stackalloc SKPoint[4];
        SKPathVerb verb;
        while ((verb = it.Next(p)) != SKPathVerb.Done)
        {
            // The degree is also the index of the stretch's end in p, since p[0] holds its start.
            // Move and Close get 0 and skip the sampling.
            int degree = verb switch
            {
                SKPathVerb.Line => 1,
                SKPathVerb.Quad or SKPathVerb.Conic => 2,
                SKPathVerb.Cubic => 3,
                _ => 0
            };
            if (verb == SKPathVerb.Move)
            {
                b.MoveTo(map(p[0]));
            }

            if (verb == SKPathVerb.Close)
            {
                b.Close();
            }

            if (degree == 0)
            {
                continue;
            }

            float weight = verb == SKPathVerb.Conic ? it.ConicWeight() : 1;
            int n = Math.Clamp((int)(SKPoint.Distance(p[0], p[degree]) / 4) + 4, 4, 80);
            for (int i = 1; i <= n; i++)
            {
                b.LineTo(map(At(p, degree, weight, (float)i / n)));
            }
        }

        return b.Detach();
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

    /// <summary>
    /// The outline of a path as one filled shape. Closed contours grow heavy on the side away from the light, open ones
    /// taper at both ends. A gap (x, y, radius) lets the line fade out there.
    /// </summary>
    public static SKPath Ink(SKPath path, float width, IReadOnlyList<SKPoint3>? gaps = null, bool full = false)
    {
        // The strips and joints overlap; with this fill type and one common direction they unite
        // instead of cutting holes.
        using var b = new SKPathBuilder { FillType = SKPathFillType.Winding };
        using var it = new SKPathMeasure(path, false, 4);
        do
        {
            float len = it.Length;
            if (len < 0.5f)
            {
                // In a do loop this jumps to the condition, so the next contour is still fetched.
                continue;
            }

            bool closed = it.IsClosed;
            int n = Math.Max(4, (int)(len / 2.5f));
            var pos = new SKPoint[n + 1];
            var tan = new SKPoint[n + 1];
            float area = 0;
            for (int i = 0; i <= n; i++)
            {
                it.GetPositionAndTangent(Math.Min(len * i / n, len - 0.001f), out pos[i], out tan[i]);
                if (i > 0)
                {
                    // Sums up twice the signed area. With y pointing down, a closed contour that
                    // runs clockwise comes out positive.
                    area += pos[i - 1].X * pos[i].Y - pos[i].X * pos[i - 1].Y;
                }
            }

            float side = area > 0 ? 1 : -1;
            var w = new float[n + 1];
            for (int i = 0; i <= n; i++)
            {
                float t = (float)i / n, k;
                if (closed)
                {
                    // The tangent turned by side is the outward normal. On a top edge it is (0,
                    // -1), so away is -0.8 and the weight 0.744; a bottom edge gets 1.256.
                    float away = -(tan[i].Y * side * Light.X - tan[i].X * side * Light.Y);
                    k = 1 + 0.32f * away;
                }
                else
                {
                    // Full weight is reached 38% in from either end. With full, it holds for the
                    // first 20% and then thins to the end. The sine eases between 0.15 and 1.
                    float e = MathF.Min(1, (full ? 1 - t : MathF.Min(t, 1 - t)) / (full ? 0.8f : 0.38f));
                    k = 0.15f + 0.85f * MathF.Sin(e * MathF.PI / 2);
                }

                k *= 1 + 0.07f * MathF.Sin(pos[i].X * 0.045f + pos[i].Y * 0.031f);
                foreach (var g in gaps ?? [])
                {
                    // Nothing is left inside the radius, and full weight returns over a further
                    // 0.9 radius + 4: with radius 10, the factor is 0 at 10, 0.5 at 16.5 and 1 at
                    // 23.
                    k *= Math.Clamp((SKPoint.Distance(pos[i], new(g.X, g.Y)) - g.Z) / (g.Z * 0.9f + 4), 0, 1);
                }

                w[i] = width * k / 2;
            }

            Corners(tan, w, side, closed, len / n);
            Lay(b, pos, tan, w);
        } while (it.NextContour());
        return b.Detach();
    }

    // A stretch without a sharp bend is one shape; where it ends, a round joint fills the bend.
    private static void Lay(SKPathBuilder b, SKPoint[] pos, SKPoint[] tan, float[] w)
    {
        const float straight = 0.985f;
        int n = pos.Length - 1, at = 0;
        bool Seen(int i) => w[i] + w[i + 1] >= 0.08f;
        // The limit of 0.985 is the cosine of about 10 degrees between neighbouring tangents.
        bool Runs(int i) => tan[i].X * tan[i + 1].X + tan[i].Y * tan[i + 1].Y > straight;
        SKPoint Edge(int i, float half) => new(pos[i].X - tan[i].Y * half, pos[i].Y + tan[i].X * half);
        while (at < n)
        {
            int from = at++;
            if (!Seen(from))
            {
                continue;
            }

            // A stretch joins only if neither it nor the one before bends, so a bent stretch stays
            // a strip of its own. Testing at < n first keeps at + 1 inside the arrays.
            while (at < n && Runs(at - 1) && Runs(at) && Seen(at))
            {
                at++;
            }

            // Goes out along one edge and back along the other, which is clockwise with y down,
            // like the circle below.
            b.MoveTo(Edge(from, w[from]));
            for (int i = from; i <= at; i++)
            {
                b.LineTo(Edge(i, -w[i]));
            }

            for (int i = at; i > from; i--)
            {
                b.LineTo(Edge(i, w[i]));
            }

            b.Close();
            if (w[from] > 0.05f)
            {
                b.AddCircle(pos[from].X, pos[from].Y, w[from], SKPathDirection.Clockwise);
            }
        }
    }

    // Lines thin out towards the tip of a lock and gather a little ink where two locks meet.
    private static void Corners(SKPoint[] tan, float[] w, float side, bool closed, float step)
    {
        int n = tan.Length - 1, reach = (int)(22 / step);
        for (int i = closed ? 0 : 2; i < (closed ? n : n - 2); i++)
        {
            SKPoint a = tan[(i + n - 1) % n], b = tan[(i + 1) % n];
            // Positive where a closed contour bends outwards, negative where it bends inwards.
            // Bends under 0.9 radians, about 52 degrees, are left alone.
            float turn = MathF.Atan2(a.X * b.Y - a.Y * b.X, a.X * b.X + a.Y * b.Y) * side;
            if (MathF.Abs(turn) < 0.9f)
            {
                continue;
            }

            for (int d = -reach; d <= reach; d++)
            {
                int j = closed ? (i + d + n) % n : i + d;
                if (j < 0 || j > n)
                {
                    continue;
                }

                // Falls from 1 at the bend to 1 / (reach + 1) at the edge of the reach. Both
                // factors thin the line, to 0.6 or 0.65 at the bend itself, and they multiply
                // where several samples see the same bend.
                float k = 1 - MathF.Abs(d) / (reach + 1f);
                w[j] *= 1 - (turn > 0 ? 0.4f : 0.35f) * k;
            }
        }

        if (closed)
        {
            // Sample n is the start again, but the wrapped index above never reaches it; equal
            // widths let the ends meet.
            w[n] = w[0];
        }
    }
}
