using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>Velvet, straight or gathered.</summary>
public static class Curtains
{
    /// <summary>Velvet in folds between x0 and x1, a golden hem below.</summary>
    public static void Curtain(
        Brush brush, float x0, float x1, float y0, float y1, int folds, string colour, bool hem = true)
    {
        float w = (x1 - x0) / folds;
        for (int i = 0; i < folds; i++)
        {
            float x = x0 + i * w;
            var path = Outline.Smooth([
                new(x, y0), new(x, y0), new(x + w, y0), new(x + w, y0), new(x + w, y1 - 6), new(x + w, y1 - 6),
                new(x + w / 2, y1 + 7), new(x, y1 - 6), new(x, y1 - 6)
            ]);
            brush.Form(
                path, colour,
                [
                    Shape.On(Outline.Rectangle(x + w * .12f, y0, w * .2f, y1 - y0 + 20), "#ffffff", .16f, w * .08f),
                    Shape.On(Outline.Rectangle(x + w * .68f, y0, w * .4f, y1 - y0 + 20), "#1a0820", .30f, w * .1f),
                    .. hem
                        ? new[]
                        {
                            Shape.On(Outline.Rectangle(x, y1 - 26, w, 9), Town.Gold),
                            Shape.On(Outline.Rectangle(x, y1 - 12, w, 20), Town.Gold, .85f)
                        }
                        : []
                ],
                0, i == 0 ? 6 : 0, .8f);
        }
    }

    /// <summary>A curtain gathered to one side by a cord.</summary>
    public static void Drape(Brush brush, float x, float side, float y0, float y1, float wide, float slim, string colour)
    {
        // side: 1 hangs at the left edge, -1 at the right one.
        float tie = y0 + (y1 - y0) * .62f;
        for (int i = 4; i >= 0; i--)
        {
            float a = wide * (i + 1) / 5, s = slim * (i + 1) / 5, c = slim * 1.35f * (i + 1) / 5;
            var path = Outline.Smooth([
                new(x, y0), new(x, y0), new(x + side * a, y0), new(x + side * a, y0),
                new(x + side * (a * .9f + s * .1f), y0 + (tie - y0) * .4f), new(x + side * s, tie),
                new(x + side * s * 1.02f, tie + 12), new(x + side * c, y1), new(x + side * c, y1), new(x, y1),
                new(x, y1)
            ]);
            brush.Form(
                path, colour, [Shape.On(Outline.Rectangle(MathF.Min(x, x + side * c), y1 - 22, c + 20, 10), Town.Gold)], 9, 4,
                .8f);
        }

        brush.Form(
            Outline.Smooth([
                new(x - side * 4, tie - 13), new(x - side * 4, tie - 13), new(x + side * slim * 1.08f, tie - 5),
                new(x + side * slim * 1.1f, tie + 8), new(x - side * 4, tie + 10), new(x - side * 4, tie + 10)
            ]),
            Town.Gold);
        brush.Form(Outline.Oval(x + side * slim, tie + 16, 9, 11), Town.Gold);
        brush.Form(
            Outline.Smooth([
                new(x + side * slim - 7, tie + 24), new(x + side * slim - 7, tie + 24),
                new(x + side * slim + 7, tie + 24), new(x + side * slim + 7, tie + 24),
                new(x + side * slim + 11, tie + 58), new(x + side * slim + 11, tie + 58),
                new(x + side * slim - 11, tie + 58), new(x + side * slim - 11, tie + 58)
            ]),
            "#ffcf6a");
    }
}
