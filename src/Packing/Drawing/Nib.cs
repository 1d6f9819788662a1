using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>Draws strokes of varying width, like a brush.</summary>
public static class Nib
{
    /// <summary>
    /// The outline of a path as one filled shape. Closed contours grow heavy on the side away from the light, open ones
    /// taper at both ends. A gap (x, y, radius) lets the line fade out there.
    /// </summary>
    public static SKPath Ink(SKPath path, float width, IReadOnlyList<SKPoint3>? gaps = null, bool full = false)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.Winding };
        using var contour = new SKPathMeasure(path, false, 4);
        do
        {
            if (contour.Length < 0.5f)
            {
                continue;
            }

            var (pos, tan, side) = Walk(contour);
            float[] w = contour.IsClosed ? Swelling(tan, side) : Tapering(pos.Length, full);
            for (int i = 0; i < w.Length; i++)
            {
                w[i] *= width / 2 * Hand(pos[i]) * Fade(pos[i], gaps ?? []);
            }

            Corners(tan, w, side, contour.IsClosed, contour.Length / (pos.Length - 1));
            Lay(builder, pos, tan, w);
        } while (contour.NextContour());
        return builder.Detach();
    }

    // Points along the line with their directions, and on which side of it the shape lies.
    private static (SKPoint[] Pos, SKPoint[] Tan, float Side) Walk(SKPathMeasure contour)
    {
        float length = contour.Length, area = 0;
        int n = Math.Max(4, (int)(length / 2.5f));
        var pos = new SKPoint[n + 1];
        var tan = new SKPoint[n + 1];
        for (int i = 0; i <= n; i++)
        {
            contour.GetPositionAndTangent(Math.Min(length * i / n, length - 0.001f), out pos[i], out tan[i]);
            if (i > 0)
            {
                area += pos[i - 1].X * pos[i].Y - pos[i].X * pos[i - 1].Y;
            }
        }

        return (pos, tan, area > 0 ? 1 : -1);
    }

    private static float[] Swelling(SKPoint[] tan, float side) =>
        [.. tan.Select(t => 1 - 0.32f * side * (t.Y * Outline.Light.X - t.X * Outline.Light.Y))];

    private static float[] Tapering(int count, bool full) => [.. Enumerable.Range(0, count).Select(i =>
    {
        float t = i / (count - 1f), end = (full ? 1 - t : MathF.Min(t, 1 - t)) / (full ? 0.8f : 0.38f);
        return 0.15f + 0.85f * MathF.Sin(MathF.Min(1, end) * MathF.PI / 2);
    })];

    // No hand is quite steady.
    private static float Hand(SKPoint p) => 1 + 0.07f * MathF.Sin(p.X * 0.045f + p.Y * 0.031f);

    private static float Fade(SKPoint p, IReadOnlyList<SKPoint3> gaps)
    {
        float k = 1;
        foreach (var g in gaps)
        {
            k *= Math.Clamp((SKPoint.Distance(p, new(g.X, g.Y)) - g.Z) / (g.Z * 0.9f + 4), 0, 1);
        }

        return k;
    }

    // A stretch without a sharp bend is one shape; where it ends, a round joint fills the bend.
    private static void Lay(SKPathBuilder builder, SKPoint[] pos, SKPoint[] tan, float[] w)
    {
        const float straight = 0.985f;
        int n = pos.Length - 1, at = 0;
        bool Seen(int i) => w[i] + w[i + 1] >= 0.08f;
        bool Runs(int i) => tan[i].X * tan[i + 1].X + tan[i].Y * tan[i + 1].Y > straight;
        SKPoint Edge(int i, float half) => new(pos[i].X - tan[i].Y * half, pos[i].Y + tan[i].X * half);
        while (at < n)
        {
            int from = at++;
            if (!Seen(from))
            {
                continue;
            }

            while (at < n && Runs(at - 1) && Runs(at) && Seen(at))
            {
                at++;
            }

            builder.MoveTo(Edge(from, w[from]));
            for (int i = from; i <= at; i++)
            {
                builder.LineTo(Edge(i, -w[i]));
            }

            for (int i = at; i > from; i--)
            {
                builder.LineTo(Edge(i, w[i]));
            }

            builder.Close();
            if (w[from] > 0.05f)
            {
                builder.AddCircle(pos[from].X, pos[from].Y, w[from], SKPathDirection.Clockwise);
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

                float k = 1 - MathF.Abs(d) / (reach + 1f);
                w[j] *= 1 - (turn > 0 ? 0.4f : 0.35f) * k;
            }
        }

        if (closed)
        {
            w[n] = w[0];
        }
    }
}
