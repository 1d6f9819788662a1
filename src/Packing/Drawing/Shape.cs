using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>A form gets ink and shade, what is "on" it is painted inside, flat is bare colour, a line is ink.</summary>
public enum Role { Form, On, Flat, Line }

/// <summary>One drawn shape: its outline, what it is for, and its colour (a slot of the palette or "#...").</summary>
public sealed record Shape(SKPath Path, Role Role, string Colour)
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

    public Shape Map(SKMatrix m)
    {
        var path = new SKPath(Path);
        path.Transform(m);
        float scale = ScaleOf(m);
        return this with { Path = path, Gaps = [.. Gaps.Select(g => Moved(g, m.MapPoint(g.X, g.Y), scale))] };
    }

    /// <summary>Bends the shape: every stretch of the outline is cut into short pieces and laid anew.</summary>
    public Shape Map(Func<SKPoint, SKPoint> map) => this with
    {
        Path = Pen.Bend(Path, map),
        Gaps = [.. Gaps.Select(g => Moved(g, map(new(g.X, g.Y)), 1))],
    };

    public static float ScaleOf(SKMatrix m) => MathF.Sqrt(MathF.Abs(m.ScaleX * m.ScaleY - m.SkewX * m.SkewY));

    private static SKPoint3 Moved(SKPoint3 g, SKPoint to, float scale) => new(to.X, to.Y, g.Z * scale);
}
