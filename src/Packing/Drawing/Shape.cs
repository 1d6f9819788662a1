using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>A form gets ink and shade, what is "on" it is painted inside, flat is bare colour, a line is ink.</summary>
public enum Role { Form, On, Flat, Line }

/// <summary>One drawn shape: its outline, what it is for, and its colour (a slot of the palette or "#...").</summary>
internal sealed record Shape(SKPath Path, Role Role, string Colour)
{
    /// <summary>Width of the ink, or of a band that is painted on; below 0 as is usual for the role.</summary>
    public float Width { get; init; } = -1;

    public float Opacity { get; init; } = 1;
    public float Blur { get; init; }

    /// <summary>
    /// How deep the shade reaches and how far the shadow falls; below 0 as the size of the shape suggests.
    /// </summary>
    public float Depth { get; init; } = -1;

    public float Cast { get; init; } = -1;

    /// <summary>A line that starts full instead of thin.</summary>
    public bool Full { get; init; }

    /// <summary>Places (x, y, radius) where the outline fades.</summary>
    public SKPoint3[] Gaps { get; init; } = [];

    /// <summary>Paint on the form before it.</summary>
    public static Shape On(SKPath path, string colour, float opacity = 1, float blur = 0) =>
        new(path, Role.On, colour) { Width = 0, Opacity = opacity, Blur = blur };

    /// <summary>A band of an even width on the form before it.</summary>
    public static Shape Band(SKPath path, string colour, float width, float opacity = 1) =>
        new(path, Role.On, colour) { Width = width, Opacity = opacity };

    public Shape Map(SKMatrix matrix)
    {
        var path = new SKPath(Path);
        path.Transform(matrix);
        float scale = ScaleOf(matrix);
        return this with { Path = path, Gaps = [.. Gaps.Select(gap => Moved(gap, matrix.MapPoint(gap.X, gap.Y), scale))] };
    }

    /// <summary>Bends the shape: every stretch of the outline is cut into short pieces and laid anew.</summary>
    public Shape Map(Func<SKPoint, SKPoint> map) => this with
    {
        Path = Outline.Bend(Path, map),
        Gaps = [.. Gaps.Select(gap => Moved(gap, map(new(gap.X, gap.Y)), 1))],
    };

    /// <summary>How much a matrix enlarges, on average of both directions.</summary>
    public static float ScaleOf(SKMatrix matrix) => MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));

    private static SKPoint3 Moved(SKPoint3 gap, SKPoint to, float scale) => new(to.X, to.Y, gap.Z * scale);
}

/// <summary>Moves whole drawings as single shapes are moved.</summary>
internal static class Shapes
{
    public static IEnumerable<Shape> Map(this IEnumerable<Shape> shapes, SKMatrix matrix) => shapes.Select(shape => shape.Map(matrix));

    public static IEnumerable<Shape> Map(this IEnumerable<Shape> shapes, Func<SKPoint, SKPoint> map) =>
        shapes.Select(shape => shape.Map(map));
}
