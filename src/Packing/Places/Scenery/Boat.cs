using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>A small sailing boat on the water.</summary>
internal static class Boat
{
    /// <summary>The waterline of the boat is at (x, y); without scaling it is 120 pixels long.</summary>
    public static void Draw(Brush brush, float x, float y, float scale, string hull) => brush.At(x, y, scale, () =>
    {
        brush.Ink = 1.3f / MathF.Sqrt(scale);
        brush.Form(Outline.Polygon(0, -6, 2, -92, 5, -92, 6, -6), Town.Wood);
        brush.Form(
            Outline.Smooth("8,-90 8,-90 44,-52 54,-18 54,-18 8,-14 8,-14 16,-52"), Town.Cream,
            [Shape.On(Outline.Rectangle(0, -50, 80, 9), hull)]);
        brush.Form(Outline.Polygon(-2, -84, -34, -18, -2, -16), "#f7dfb8");
        brush.Form(
            Outline.Smooth("-58,-14 -58,-14 0,-8 62,-16 62,-16 50,8 40,12 -40,12 -48,8"), hull,
            [Shape.On(Outline.Rectangle(-70, -20, 150, 12), Town.Cream), Shape.On(Outline.Oval(0, 16, 80, 8), "#1f5a70", .4f)]);
        brush.Flat(Outline.Oval(0, 14, 60, 3), "#e8fff6", .6f);
    });
}
