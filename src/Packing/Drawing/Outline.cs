using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>Outlines of whatever is drawn: simple forms, soft curves through points, and how they are bent.</summary>
internal static class Outline
{
    public static SKPath Polygon(params float[] coordinates) =>
        Polygon(coordinates.Chunk(2).Select(pair => new SKPoint(pair[0], pair[1])));

    public static SKPath Polygon(IEnumerable<SKPoint> points)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. points], true);
        return builder.Detach();
    }

    /// <summary>The inner corners lie at a part of the radius.</summary>
    /// <param name="turn">Radians, clockwise; without it a tip points up.</param>
    public static SKPath Star(int tips, float radius, float inner, float turn = 0) =>
        Polygon(Enumerable.Range(0, tips * 2).Select(i => new SKPoint(
            MathF.Sin(i * MathF.PI / tips + turn) * (i % 2 == 0 ? radius : radius * inner),
            -MathF.Cos(i * MathF.PI / tips + turn) * (i % 2 == 0 ? radius : radius * inner))));

    /// <summary>A circle without the second radius.</summary>
    public static SKPath Oval(float x, float y, float rx, float ry = 0)
    {
        ry = ry > 0 ? ry : rx;
        using var builder = new SKPathBuilder();
        builder.AddOval(new(x - rx, y - ry, x + rx, y + ry));
        return builder.Detach();
    }

    /// <param name="round">Radius of the corners.</param>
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

    /// <summary>Twice as long as its size.</summary>
    /// <param name="turn">Degrees, clockwise; without it the tip points to the right.</param>
    public static SKPath Leaf(float x, float y, float size, float turn)
    {
        var leaf = Parse("M-1,0 Q0,-0.8 1.2,0 Q0,0.8 -1,0 Z");
        leaf.Transform(
            SKMatrix.CreateScale(size, size)
                .PostConcat(SKMatrix.CreateRotationDegrees(turn))
                .PostConcat(SKMatrix.CreateTranslation(x, y)));
        return leaf;
    }

    /// <summary>From the data of an SVG path.</summary>
    public static SKPath Parse(string data) => SKPath.ParseSvgPathData(data)!;

    /// <summary>The points are written as "x,y x,y".</summary>
    public static SKPath Smooth(string points, bool closed = true) => Smooth(SvgShapes.Points(points), closed);

    /// <summary>A smooth curve through the points; a point written twice is a corner.</summary>
    public static SKPath Smooth(IReadOnlyList<SKPoint> points, bool closed = true) => new SoftCurve(points, closed).Draw();

    /// <summary>Lays every point of a path anew.</summary>
    public static SKPath Bend(SKPath path, Func<SKPoint, SKPoint> map) => new PathBender(path, map).Bend();
}
