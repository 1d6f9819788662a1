using System.Numerics;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>
/// A wall in perspective, on which one draws in metres: x along it from its corner, y up from the ground, and reach as far as
/// something stands out of it.
/// </summary>
/// <param name="corner">Where it begins on the ground.</param>
/// <param name="along">One metre along the wall.</param>
/// <param name="outwards">One metre out of it, towards the street.</param>
internal sealed class Wall(Brush brush, Camera camera, Vector3 corner, Vector3 along, Vector3 outwards)
{
    public Brush Brush => brush;

    public SKPoint At(float x, float y, float reach = 0) =>
        camera.At(corner + along * x + new Vector3(0, y, 0) + outwards * reach);

    /// <summary>How many pixels a metre has at this place.</summary>
    public float MetreAt(float x, float y) => SKPoint.Distance(At(x, y), At(x, y + 1));

    public SKPath Rectangle(float x, float y, float width, float height, float reach = 0) => Outline.Polygon([
        At(x, y, reach), At(x + width, y, reach), At(x + width, y + height, reach), At(x, y + height, reach)
    ]);

    public SKPath Circle(float x, float y, float radius, float reach = 0) => Lay(Outline.Oval(0, 0, radius), x, y, 1, reach);

    /// <summary>A soft outline. Its points are centimetres, since it is bent in steps of a few units.</summary>
    public SKPath Smooth(IReadOnlyList<SKPoint> centimetres, float reach = 0) =>
        Outline.Bend(Outline.Smooth(centimetres), point => At(point.X / 100, point.Y / 100, reach));

    public SKPath Smooth(string centimetres, float reach = 0) => Smooth(SvgShapes.Points(centimetres), reach);

    /// <summary>Lays a drawing on the wall, its zero at (x, y).</summary>
    public SKPath Lay(SKPath path, float x, float y, float scale, float reach = 0) =>
        Outline.Bend(path, point => At(x + point.X * scale, y - point.Y * scale, reach));

    /// <summary>
    /// A board or box that stands out of the wall: its side, what is seen from below or above, and its front.
    /// </summary>
    public void DrawBox(float x, float y, float width, float height, float reach, string colour)
    {
        bool leftIsSeen = At(x, y).X < At(x, y, reach).X, topIsSeen = At(x, y).Y < At(x, y, reach).Y;
        float side = leftIsSeen ? x : x + width, level = topIsSeen ? y + height : y;
        brush.Form(
            Outline.Polygon([At(side, y), At(side, y, reach), At(side, y + height, reach), At(side, y + height)]), colour, depth: 0,
            cast: 0);
        var lid = Outline.Polygon([At(x, level), At(x + width, level), At(x + width, level, reach), At(x, level, reach)]);
        brush.Form(lid, colour, [topIsSeen ? Shape.On(lid, "#ffffff", 0.3f) : Shape.On(lid, "#5a3038", 0.35f)], depth: 0, cast: 0);
        brush.Form(Rectangle(x, y, width, height, reach), colour);
    }
}
