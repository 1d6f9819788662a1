using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

public readonly record struct V3(float X, float Y, float Z)
{
    public static V3 operator +(V3 a, V3 b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static V3 operator *(V3 a, float k) => new(a.X * k, a.Y * k, a.Z * k);
}

/// <summary>Looks along z; one metre at distance z is F / z pixels.</summary>
public sealed record Camera(float X, float Y, float F, float Eye)
{
    public SKPoint At(V3 p)
    {
        float z = MathF.Max(p.Z, 0.4f);
        return new(X + F * p.X / z, Y - F * (p.Y - Eye) / z);
    }
}

/// <summary>
/// A wall that stands in the room: from a corner on the ground along U, with N pointing to whoever looks at it.
/// </summary>
public sealed class Wall(Brush brush, Camera cam, V3 corner, V3 u, V3 n)
{
    public Brush B => brush;
    public SKPoint At(float x, float y, float o = 0) => cam.At(corner + u * x + new V3(0, y, 0) + n * o);
    public float Scale(float x, float y = 2) => SKPoint.Distance(At(x, y), At(x, y + 1));

    public SKPath Quad(float x, float y, float w, float h, float o = 0) =>
        Outline.Polygon([At(x, y, o), At(x + w, y, o), At(x + w, y + h, o), At(x, y + h, o)]);

    public SKPath Face(string points, float o = 0) => Outline.Bend(Outline.Smooth(points), p => At(p.X / 100, p.Y / 100, o));

    public SKPath Map(SKPath path, float x, float y, float k, float o = 0) =>
        Outline.Bend(path, q => At(x + q.X * k, y - q.Y * k, o));

    public void Form(
        SKPath path, string colour, IEnumerable<Shape>? on = null, float depth = -1, float cast = -1, float line = 1) =>
        brush.Form(path, colour, on, depth, cast, line);

    /// <summary>
    /// A board or box that stands out of the wall: its side, what is seen from below or above, and its front.
    /// </summary>
    public void Box(float x, float y, float w, float h, float o, string colour)
    {
        bool left = At(x, y).X < At(x, y, o).X, below = At(x, y).Y < At(x, y, o).Y;
        float side = left ? x : x + w, face = below ? y + h : y;
        brush.Form(
            Outline.Polygon([At(side, y), At(side, y, o), At(side, y + h, o), At(side, y + h)]), colour, depth: 0, cast: 0);
        var level = Outline.Polygon([At(x, face), At(x + w, face), At(x + w, face, o), At(x, face, o)]);
        brush.Form(level, colour, [below ? Shape.On(level, "#ffffff", 0.3f) : Shape.On(level, "#5a3038", 0.35f)], 0, 0);
        brush.Form(Quad(x, y, w, h, o), colour);
    }
}
