/*
 * Draws small props for the rooms, such as the office's desk, shelf and wall. The methods keep no
 * state and draw straight with the brush they get, back parts first, so the order of the calls
 * inside them matters. Where there is a scale, it multiplies the offsets from (x, y), and the foot
 * stays in its place.
 */
using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>Small things on shelves, tables and walls, drawn in centimetres. They stand on (x, y).</summary>
internal static class Trinkets
{
    /// <summary>A row of books with a few gaps, from x on.</summary>
    public static void DrawBooks(Brush brush, float x, float y, float width)
    {
        // Width is a rough limit: a book may start until 4 before the end and be up to 8 thick, so
        // a row of 40 can reach almost 44. A width of 4 or less gives no books.
        for (float at = 0; at < width - 4;)
        {
            float thickness = brush.Between(4, 8), height = brush.Between(17, 27);
            brush.Form(
                Outline.Rectangle(x + at, y - height, thickness, height, 1),
                brush.AnyOf("#c9604f", "#4f7f8a", "#e0a048", "#7f9a5c", "#8a6a9c", "#f0dcb8", "#3f5f7c"),
                [Shape.On(Outline.Rectangle(x + at, y - height * .7f, thickness, 3, 2), Town.Gold, .8f)], depth: 1, cast: 1, line: .6f);
            at += thickness + .4f;
            // About one book in seven is followed by a gap.
            if (brush.Dice.Next(7) == 0)
            {
                at += 7;
            }
        }
    }

    public static void DrawCup(Brush brush, float x, float y, string colour, float scale = 1)
    {
        float rim = 7 * scale, foot = 4.5f * scale, top = y - 11 * scale;
        // The handle is a ring around the rim's right end; the body drawn next covers its inner
        // part.
        brush.Line(Outline.Oval(x + 7 * scale, y - 5 * scale, 3.4f * scale), colour, 2 * scale, brush: false);
        brush.Form(
            Outline.Polygon(x - rim, top, x + rim, top, x + foot, y, x - foot, y), colour, depth: 2, cast: 1, line: .7f);
    }

    public static void DrawJar(Brush brush, float x, float y, string content, float scale = 1)
    {
        // The content starts 13 above the foot in a glass of 20, so the jar is about two thirds
        // full. The lid comes after, as it overlaps the glass by 1.
        brush.Form(
            Outline.Rectangle(x - 8 * scale, y - 20 * scale, 16 * scale, 20 * scale, 4 * scale), "#e8f0e4",
            [Shape.On(Outline.Rectangle(x - 8 * scale, y - 13 * scale, 16 * scale, 14 * scale, 2), content)], depth: 2, cast: 1, line: .7f);
        brush.Form(
            Outline.Rectangle(x - 7 * scale, y - 25 * scale, 14 * scale, 6 * scale, 2), Town.LightWood, depth: 1, cast: 1, line: .7f);
    }

    public static void DrawTrophy(Brush brush, float x, float y, float scale = 1)
    {
        // One wide oval makes both handles: it reaches 12 to either side and the cup drawn over it
        // only 8. Stem and base then overlap the part above by 1, so no gap opens between them.
        brush.Line(Outline.Oval(x, y - 20 * scale, 12 * scale, 7 * scale), "#d89a34", 2.4f * scale, brush: false);
        var cup = Outline.Smooth([
            .. Corner.At(x - 8 * scale, y - 30 * scale), .. Corner.At(x + 8 * scale, y - 30 * scale),
            new(x + 6 * scale, y - 16 * scale), new(x, y - 11 * scale), new(x - 6 * scale, y - 16 * scale),
        ]);
        brush.Form(cup, Town.Gold, depth: 2, cast: 1, line: .7f);
        brush.Form(
            Outline.Rectangle(x - 1.5f * scale, y - 12 * scale, 3 * scale, 7 * scale, 1), Town.Gold, depth: 1, cast: 0, line: .5f);
        brush.Form(
            Outline.Rectangle(x - 7 * scale, y - 6 * scale, 14 * scale, 6 * scale, 1), Town.Timber, depth: 1, cast: 1, line: .6f);
    }

    public static void DrawPottedPlant(Brush brush, float x, float y)
    {
        Greenery.DrawBush(brush, x, y - 18, 13, 10, "#7fa85c", .7f);
        brush.Form(Outline.Rectangle(x - 7, y - 11, 14, 11, 2), Town.Terracotta, depth: 1, cast: 1, line: .7f);
    }

    /// <summary>A framed picture of a hill below a sun, with its upper left corner at (x, y), or a playbill when it has a word.</summary>
    public static void DrawFrame(
        Brush brush, float x, float y, float width, float height, string paper, string wood = Town.LightWood, string? word = null,
        string ink = "#7a3040")
    {
        // The paper lies 4 inside the wood on every side, so width and height have to be above 8.
        brush.Form(Outline.Rectangle(x, y, width, height, 2), wood);
        brush.Form(
            Outline.Rectangle(x + 4, y + 4, width - 8, height - 8, 1), paper,
            [
                Shape.On(Outline.Oval(x + width * .5f, y + height * .42f, width * .24f), Town.Gold, .8f),
                Shape.On(Outline.Polygon(x, y + height, x + width * .4f, y + height * .5f, x + width, y + height), ink, .55f),
            ],
            depth: 1, cast: 0, line: .6f);
        // The strip covers the lower part of the hill and ends 4 above the edge of the paper. On a
        // playbill of 52 x 74 it is about 13.5 high and the letters have size 10.4. Ink colours
        // both hill and word.
        if (word != null)
        {
            brush.Flat(Outline.Rectangle(x + 4, y + height - 8 - width * .26f, width - 8, width * .26f), Town.Cream);
            brush.Flat(Lettering.Word(word, x + width / 2, y + height - 8 - width * .05f, width * .2f), ink);
        }
    }
}
