/*
 * Draws small props from a few overlapping forms, back to front. For most of them y is the surface
 * they stand on, and they rise from it to smaller y; Frame instead takes its upper left corner.
 * Books run to the right from x, while cup, jar, trophy and plantlet are centred on it. Where
 * there is an s, it scales the thing about its foot, so it keeps standing on y.
 */
using Quillfen.Packing.Drawing;
using static Quillfen.Packing.Places.Furniture;

namespace Quillfen.Packing.Places;

/// <summary>Small things on shelves, tables and walls, drawn in centimetres.</summary>
public static class Trinkets
{
    public static void Books(Brush brush, float x, float y, float w)
    {
        // The step is the width of the book just drawn, so it is taken in the body. A book may
        // start until 4 before the end and can reach a little past w; a w of 4 or less gives none.
        for (float i = 0; i < w - 4;)
        {
            float t = brush.Between(4, 8), h = brush.Between(17, 27);
            brush.Form(
                Outline.Rectangle(x + i, y - h, t, h, 1),
                brush.AnyOf("#c9604f", "#4f7f8a", "#e0a048", "#7f9a5c", "#8a6a9c", "#f0dcb8", "#3f5f7c"),
                [Shape.On(Outline.Rectangle(x + i, y - h * .7f, t, 3, 2), Town.Gold, .8f)], 1, 1, .6f);
            i += t + .4f;
            // One time in seven, a gap is left between the books.
            if (brush.Dice.Next(7) == 0)
            {
                i += 7;
            }
        }
    }

    public static void Cup(Brush brush, float x, float y, string c, float s = 1)
    {
        // The handle is a whole ring, drawn first so that the cup hides its inner part.
        brush.Line(Outline.Oval(x + 7 * s, y - 5 * s, 3.4f * s, 3.4f * s), c, 2 * s, brush: false);
        brush.Form(
            Outline.Smooth([
                new(x - 7 * s, y - 11 * s), new(x - 7 * s, y - 11 * s), new(x + 7 * s, y - 11 * s),
                new(x + 7 * s, y - 11 * s), new(x + 4.5f * s, y), new(x + 4.5f * s, y), new(x - 4.5f * s, y),
                new(x - 4.5f * s, y)
            ]),
            c, depth: 2, cast: 1, line: .7f);
    }

    public static void Jar(Brush brush, float x, float y, string c, float s = 1)
    {
        brush.Form(
            Outline.Rectangle(x - 8 * s, y - 20 * s, 16 * s, 20 * s, 4 * s), "#e8f0e4",
            [Shape.On(Outline.Rectangle(x - 8 * s, y - 13 * s, 16 * s, 14 * s, 2), c)], 2, 1, .7f);
        // The lid reaches from 25 to 19 above the foot and so overlaps the glass, which ends at
        // 20.
        brush.Form(Outline.Rectangle(x - 7 * s, y - 25 * s, 14 * s, 6 * s, 2), "#a8694a", depth: 1, cast: 1, line: .7f);
    }

    public static void Trophy(Brush brush, float x, float y, float s = 1)
    {
        // One wide oval behind the bowl makes both handles: it is 24 across and the bowl at most
        // 16.
        brush.Line(Outline.Oval(x, y - 20 * s, 12 * s, 7 * s), "#d89a34", 2.4f * s, brush: false);
        brush.Form(
            Outline.Smooth([
                new(x - 8 * s, y - 30 * s), new(x - 8 * s, y - 30 * s), new(x + 8 * s, y - 30 * s),
                new(x + 8 * s, y - 30 * s), new(x + 6 * s, y - 16 * s), new(x, y - 11 * s), new(x - 6 * s, y - 16 * s)
            ]),
            Town.Gold, depth: 2, cast: 1, line: .7f);
        brush.Form(Outline.Rectangle(x - 1.5f * s, y - 12 * s, 3 * s, 7 * s, 1), Town.Gold, depth: 1, cast: 0, line: .5f);
        brush.Form(Outline.Rectangle(x - 7 * s, y - 6 * s, 14 * s, 6 * s, 1), Town.Timber, depth: 1, cast: 1, line: .6f);
    }

    public static void Plantlet(Brush brush, float x, float y)
    {
        Greenery.Bush(brush, x, y - 18, 13, 10, "#7fa85c", .7f);
        brush.Form(Outline.Rectangle(x - 7, y - 11, 14, 11, 2), "#c4694e", depth: 1, cast: 1, line: .7f);
    }

    public static void Frame(
        Brush brush, float x, float y, float w, float h, string paper, string wood = "#a8694a", string? word = null,
        string ink = "#7a3040")
    {
        brush.Form(Outline.Rectangle(x, y, w, h, 2), wood);
        // The paper lies 4 inside the wood on each side, so w and h have to be more than 8.
        brush.Form(
            Outline.Rectangle(x + 4, y + 4, w - 8, h - 8, 1), paper,
            [
                Shape.On(Outline.Oval(x + w * .5f, y + h * .42f, w * .24f), Town.Gold, .8f),
                Shape.On(Outline.Polygon(x, y + h, x + w * .4f, y + h * .5f, x + w, y + h), ink, .55f)
            ],
            1, 0, .6f);
        if (word != null)
        {
            // With w = 40 and h = 50, the strip is 10.4 high and ends at y + 42, which is 4 above
            // the end of the paper.
            brush.Flat(Outline.Rectangle(x + 4, y + h - 8 - w * .26f, w - 8, w * .26f, 0), Town.Cream);
            brush.Flat(Lettering.Word(word, x + w / 2, y + h - 8 - w * .05f, w * .2f), ink);
        }
    }
}
