using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>
/// Outlines in a thing's own measure: their origin lies at (X, Y) of the picture, and a unit is so many pixels long. Ink, shade and round
/// corners keep their size, which <see cref="Brush.At"/> would scale, too.
/// </summary>
internal readonly record struct ScaledOutline(float X, float Y, float Unit)
{
    public SKPoint At(float x, float y) => new(X + x * Unit, Y + y * Unit);

    public SKPath Smooth(string points) => Outline.Smooth(Points(points));

    public SKPath Polygon(string points) => Outline.Polygon(Points(points));

    public SKPath Rectangle(float x, float y, float width, float height, float round = 0) =>
        Outline.Rectangle(X + x * Unit, Y + y * Unit, width * Unit, height * Unit, round);

    public SKPath Oval(float x, float y, float rx, float ry = 0) => Outline.Oval(X + x * Unit, Y + y * Unit, rx * Unit, ry * Unit);

    private SKPoint[] Points(string points) => Array.ConvertAll(SvgShapes.Points(points), Place);

    private SKPoint Place(SKPoint point) => At(point.X, point.Y);
}
