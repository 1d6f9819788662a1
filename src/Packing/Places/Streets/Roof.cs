using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>The edge of a house's roof, as one sees it from the street, and the front up to it.</summary>
internal sealed class Roof(Wall wall, float x, Front front)
{
    private readonly Brush _brush = wall.Brush;

    // In centimetres, as the outlines are that run softly on a wall.
    private readonly float _left = x * 100, _middle = (x + front.Width / 2) * 100, _right = (x + front.Width) * 100;
    private readonly float _height = front.Height * 100, _ridge = (front.Height + front.Width * 0.42f) * 100;

    /// <summary>The outline of what is plastered.</summary>
    public SKPath FrontBelow() => front.Roof switch
    {
        RoofKind.Gable => wall.Smooth([
            .. Corner.At(_left, 0), .. Corner.At(_left, _height), .. Corner.At(_middle, _ridge), .. Corner.At(_right, _height),
            .. Corner.At(_right, 0),
        ]),
        RoofKind.Curve => wall.Smooth([
            .. Corner.At(_left, 0), .. Corner.At(_left, _height),
            Above(.2f, .2f), Above(.3f, 1.1f), Above(.5f, 1.6f), Above(.7f, 1.1f), Above(.8f, .2f),
            .. Corner.At(_right, _height), .. Corner.At(_right, 0),
        ]),
        _ => wall.Rectangle(x, 0, front.Width, front.Height),
    };

    public void Draw()
    {
        switch (front.Roof)
        {
            case RoofKind.Eave:
                DrawEave();
                break;
            case RoofKind.Flat:
                wall.DrawBox(x - 0.1f, front.Height - 0.1f, front.Width + 0.2f, 0.3f, 0.3f, front.Wood);
                wall.DrawBox(x - 0.02f, front.Height + 0.2f, front.Width + 0.04f, 0.16f, 0.18f, Town.Cream);
                break;
            case RoofKind.Gable:
                DrawGable();
                break;
            case RoofKind.Curve:
                DrawCurve();
                break;
        }
    }

    // Tiles seen from below: a board, and rows of tiles that end in round ones.
    private void DrawEave()
    {
        wall.DrawBox(x - 0.25f, front.Height - 0.12f, front.Width + 0.5f, 0.2f, 0.8f, Town.Wood);
        _brush.Form(Slope(x - 0.25f, front.Width + 0.5f), "#56667a", depth: 1, cast: 0);
        for (float row = x - 0.2f; row < x + front.Width + 0.2f; row += 0.34f)
        {
            _brush.Form(Slope(row + 0.05f, 0.22f), Town.Slate, depth: 0.5f, cast: 0, line: 0.5f);
            _brush.Form(wall.Circle(row + 0.16f, front.Height + 0.16f, 0.16f, 0.84f), Town.Slate, depth: 1, cast: 1);
        }
    }

    // A strip of the roof from its eave, which stands out of the wall, to the ridge above the wall.
    private SKPath Slope(float left, float width) => Outline.Polygon(
    [
        wall.At(left, front.Height + 0.16f, 0.84f), wall.At(left + width, front.Height + 0.16f, 0.84f),
        wall.At(left + width, front.Height + 1.5f), wall.At(left, front.Height + 1.5f),
    ]);

    private void DrawGable() => _brush.Form(
        wall.Smooth(
            [
                .. Corner.At(_left - 30, _height - 34), .. Corner.At(_middle, _ridge - 16), .. Corner.At(_right + 30, _height - 34),
                .. Corner.At(_right + 34, _height + 20), .. Corner.At(_middle, _ridge + 60), .. Corner.At(_left - 34, _height + 20),
            ],
            0.05f),
        Town.Terracotta);

    private void DrawCurve() => _brush.Form(
        wall.Smooth(
            [
                .. Corner.At(_left - 14, _height - 10),
                Above(.2f, .1f), Above(.3f, 1), Above(.5f, 1.5f), Above(.7f, 1), Above(.8f, .1f),
                .. Corner.At(_right + 14, _height - 10), new(_right + 14, _height + 16),
                Above(.82f, .4f), Above(.72f, 1.3f), Above(.5f, 1.8f), Above(.28f, 1.3f), Above(.18f, .4f),
                new(_left - 14, _height + 16),
            ],
            0.05f),
        front.Wood);

    // So many metres above the highest floor, at a share of the width.
    private SKPoint Above(float share, float metres) => new((x + front.Width * share) * 100, (front.Height + metres) * 100);
}
