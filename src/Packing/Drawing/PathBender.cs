/*
 * Rebuilds a path out of short straight lines whose ends have passed through the given map, so
 * that lines and curves alike can follow a distortion that no matrix expresses. Bend walks the
 * verbs of the path; AddPieces samples each line or curve with PointAt and maps the samples. The
 * contours and the fill type carry over.
 */
using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>Bends a path: every stretch is cut into short straight pieces, and their ends are laid anew.</summary>
internal sealed class PathBender(SKPath path, Func<SKPoint, SKPoint> map)
{
    private const float PieceLength = 4;

    public SKPath Bend()
    {
        using var builder = new SKPathBuilder { FillType = path.FillType };
        using var stretches = path.CreateRawIterator();
        Span<SKPoint> points = stackalloc SKPoint[4];
        SKPathVerb verb;
        while ((verb = stretches.Next(points)) != SKPathVerb.Done)
        {
            switch (verb)
            {
                case SKPathVerb.Move:
                    builder.MoveTo(map(points[0]));
                    break;
                case SKPathVerb.Line:
                    AddPieces(builder, points[..2]);
                    break;
                case SKPathVerb.Quad:
                    AddPieces(builder, points[..3]);
                    break;
                case SKPathVerb.Conic:
                    // The iterator gives the weight of the conic it has just returned, so it is
                    // read before Next is called again.
                    AddPieces(builder, points[..3], stretches.ConicWeight());
                    break;
                case SKPathVerb.Cubic:
                    AddPieces(builder, points);
                    break;
                case SKPathVerb.Close:
                    builder.Close();
                    break;
            }
        }

        return builder.Detach();
    }

    private void AddPieces(SKPathBuilder builder, ReadOnlySpan<SKPoint> stretch, float weight = 1)
    {
        // At least four pieces, even where start and end coincide, and 80 at most: a chord of 100
        // gives 25 + 4 = 29. Counting starts at 1 because the builder already stands at the mapped
        // start.
        int count = Math.Clamp((int)(SKPoint.Distance(stretch[0], stretch[^1]) / PieceLength) + 4, 4, 80);
        for (int i = 1; i <= count; i++)
        {
            builder.LineTo(map(PointAt(stretch, weight, (float)i / count)));
        }
    }

    // Bézier curves of one, two and three degrees; a weight other than 1 makes the second kind part of an ellipse.
    private static SKPoint PointAt(ReadOnlySpan<SKPoint> p, float weight, float t)
    {
        float u = 1 - t;
        if (p.Length == 2)
        {
            return new(u * p[0].X + t * p[1].X, u * p[0].Y + t * p[1].Y);
        }

        if (p.Length == 3)
        {
            // With weight 1 the sum is (u + t)² = 1, and this is a plain quadratic curve.
            float start = u * u, middle = 2 * u * t * weight, end = t * t, sum = start + middle + end;
            return new(
                (start * p[0].X + middle * p[1].X + end * p[2].X) / sum,
                (start * p[0].Y + middle * p[1].Y + end * p[2].Y) / sum);
        }

        float c0 = u * u * u, c1 = 3 * u * u * t, c2 = 3 * u * t * t, c3 = t * t * t;
        return new(
            c0 * p[0].X + c1 * p[1].X + c2 * p[2].X + c3 * p[3].X,
            c0 * p[0].Y + c1 * p[1].Y + c2 * p[2].Y + c3 * p[3].Y);
    }
}
