using Quillfen.Packing.Drawing;
using static Quillfen.Packing.Places.Furniture;

namespace Quillfen.Packing.Places;

/// <summary>Small things on shelves, tables and walls, drawn in centimetres.</summary>
public static class Trinkets
{
    public static void Books(Brush b, float x, float y, float w)
    {
        for (float i = 0; i < w - 4;)
        {
            float t = b.Any(4, 8), h = b.Any(17, 27);
            b.Form(
                R(x + i, y - h, t, h, 1),
                b.One("#c9604f", "#4f7f8a", "#e0a048", "#7f9a5c", "#8a6a9c", "#f0dcb8", "#3f5f7c"),
                [Brush.On(R(x + i, y - h * .7f, t, 3), Town.Gold, .8f)], 1, 1, .6f);
            i += t + .4f;
            if (b.Dice.Next(7) == 0)
            {
                i += 7;
            }
        }
    }

    public static void Cup(Brush b, float x, float y, string c, float s = 1)
    {
        b.Line(Brush.Oval(x + 7 * s, y - 5 * s, 3.4f * s, 3.4f * s), c, 2 * s, brush: false);
        b.Form(
            Brush.Soft([
                new(x - 7 * s, y - 11 * s), new(x - 7 * s, y - 11 * s), new(x + 7 * s, y - 11 * s),
                new(x + 7 * s, y - 11 * s), new(x + 4.5f * s, y), new(x + 4.5f * s, y), new(x - 4.5f * s, y),
                new(x - 4.5f * s, y)
            ]),
            c, depth: 2, cast: 1, line: .7f);
    }

    public static void Jar(Brush b, float x, float y, string c, float s = 1)
    {
        b.Form(
            R(x - 8 * s, y - 20 * s, 16 * s, 20 * s, 4 * s), "#e8f0e4",
            [Brush.On(R(x - 8 * s, y - 13 * s, 16 * s, 14 * s), c)], 2, 1, .7f);
        b.Form(R(x - 7 * s, y - 25 * s, 14 * s, 6 * s, 2), "#a8694a", depth: 1, cast: 1, line: .7f);
    }

    public static void Trophy(Brush b, float x, float y, float s = 1)
    {
        b.Line(Brush.Oval(x, y - 20 * s, 12 * s, 7 * s), "#d89a34", 2.4f * s, brush: false);
        b.Form(
            Brush.Soft([
                new(x - 8 * s, y - 30 * s), new(x - 8 * s, y - 30 * s), new(x + 8 * s, y - 30 * s),
                new(x + 8 * s, y - 30 * s), new(x + 6 * s, y - 16 * s), new(x, y - 11 * s), new(x - 6 * s, y - 16 * s)
            ]),
            Town.Gold, depth: 2, cast: 1, line: .7f);
        b.Form(R(x - 1.5f * s, y - 12 * s, 3 * s, 7 * s, 1), Town.Gold, depth: 1, cast: 0, line: .5f);
        b.Form(R(x - 7 * s, y - 6 * s, 14 * s, 6 * s, 1), Town.Timber, depth: 1, cast: 1, line: .6f);
    }

    public static void Plantlet(Brush b, float x, float y)
    {
        Greenery.Bush(b, x, y - 18, 13, 10, "#7fa85c", .7f);
        b.Form(R(x - 7, y - 11, 14, 11, 2), "#c4694e", depth: 1, cast: 1, line: .7f);
    }

    public static void Frame(
        Brush b, float x, float y, float w, float h, string paper, string wood = "#a8694a", string? word = null,
        string ink = "#7a3040")
    {
        b.Form(R(x, y, w, h, 2), wood);
        b.Form(
            R(x + 4, y + 4, w - 8, h - 8, 1), paper,
            [
                Brush.On(Brush.Oval(x + w * .5f, y + h * .42f, w * .24f), Town.Gold, .8f),
                Brush.On(Brush.Poly(x, y + h, x + w * .4f, y + h * .5f, x + w, y + h), ink, .55f)
            ],
            1, 0, .6f);
        if (word != null)
        {
            b.Flat(R(x + 4, y + h - 8 - w * .26f, w - 8, w * .26f, 0), Town.Cream);
            b.Flat(Lettering.Word(word, x + w / 2, y + h - 8 - w * .05f, w * .2f), ink);
        }
    }
}
