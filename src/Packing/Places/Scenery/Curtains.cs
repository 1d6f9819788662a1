/*
 * Paints stage curtains fold by fold, with golden trimming. DrawStraight sets equal folds side by
 * side, while DrawDrape lays ever narrower folds over each other from one edge and finishes with
 * the cord and tassel of DrawCord. In a drape, side is a factor of 1 or -1 on each horizontal
 * distance, so the same points serve both edges of a stage.
 */
using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>Velvet, straight or gathered.</summary>
internal static class Curtains
{
    /// <summary>Hangs straight down in folds, with a golden hem.</summary>
    public static void DrawStraight(Brush brush, float left, float right, float top, float bottom, int folds, string colour)
    {
        // A curtain 300 wide with 5 folds gets folds of 60. The folds must be above zero for
        // anything to appear.
        float width = (right - left) / folds;
        for (int i = 0; i < folds; i++)
        {
            float x = left + i * width;
            // The middle of the lower edge hangs 13 pixels below its corners, which gives each
            // fold a rounded end.
            var fold = Outline.Smooth([
                .. Corner.At(x, top), .. Corner.At(x + width, top),
                .. Corner.At(x + width, bottom - 6), new(x + width / 2, bottom + 7), .. Corner.At(x, bottom - 6),
            ]);
            brush.Form(
                fold, colour,
                [
                    Shape.On(Outline.Rectangle(x + width * .12f, top, width * .2f, bottom - top + 20), "#ffffff", .16f, blur: width * .08f),
                    Shape.On(Outline.Rectangle(x + width * .68f, top, width * .4f, bottom - top + 20), "#1a0820", .30f, blur: width * .1f),
                    Shape.On(Outline.Rectangle(x, bottom - 26, width, 9), Town.Gold),
                    Shape.On(Outline.Rectangle(x, bottom - 12, width, 20), Town.Gold, .85f),
                ],
                depth: 0, cast: i == 0 ? 6 : 0, line: .8f);
        }
    }

    /// <summary>Gathered by a cord; hangs at the left edge when side is 1, at the right one when it is -1.</summary>
    public static void DrawDrape(Brush brush, float x, float side, float top, float bottom, float width, float tiedWidth, string colour)
    {
        const int folds = 5;
        // A curtain from 0 to 500 is tied at 310.
        float knot = top + (bottom - top) * .62f;
        // Runs from the widest fold to the narrowest. All start at x, so each one leaves only the
        // outer strip of the last visible; counting upwards, the widest would hide the rest. At a
        // width of 200 they measure 200, 160, 120, 80 and 40.
        for (int i = folds; i > 0; i--)
        {
            float above = width * i / folds, tied = tiedWidth * i / folds, below = tiedWidth * 1.35f * i / folds;
            var fold = Outline.Smooth([
                .. Corner.At(x, top), .. Corner.At(x + side * above, top),
                new(x + side * (above * .9f + tied * .1f), top + (knot - top) * .4f),
                new(x + side * tied, knot), new(x + side * tied * 1.02f, knot + 12),
                .. Corner.At(x + side * below, bottom), .. Corner.At(x, bottom),
            ]);
            // A rectangle starts at its left edge, which for side -1 is the far end of the fold:
            // with x 600 and below 50, it starts at 550.
            var hem = Outline.Rectangle(MathF.Min(x, x + side * below), bottom - 22, below + 20, 10);
            brush.Form(fold, colour, [Shape.On(hem, Town.Gold)], depth: 9, cast: 4, line: .8f);
        }

        // Must come last, since the cord lies across all folds at the knot.
        DrawCord(brush, x, side, knot, tiedWidth);
    }

    private static void DrawCord(Brush brush, float x, float side, float y, float width)
    {
        brush.Form(
            Outline.Smooth([
                .. Corner.At(x - side * 4, y - 13), new(x + side * width * 1.08f, y - 5),
                new(x + side * width * 1.1f, y + 8), .. Corner.At(x - side * 4, y + 10),
            ]),
            Town.Gold);
        float tassel = x + side * width;
        brush.Form(Outline.Oval(tassel, y + 16, 9, 11), Town.Gold);
        brush.Form(Outline.Polygon(tassel - 7, y + 24, tassel + 7, y + 24, tassel + 11, y + 58, tassel - 11, y + 58), "#ffcf6a");
    }
}
