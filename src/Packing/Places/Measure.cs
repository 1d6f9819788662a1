using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>
/// A thing's own measure: its zero lies at a place of the picture, its unit is so many pixels long. Ink, shade and round corners stay as
/// they are, which Brush.At would scale, too.
/// </summary>
public readonly record struct Measure(float X, float Y, float Unit)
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
