/*
 * Draws the additions to the office as separate pictures, each listed in All with its id, its size
 * and the method that paints it. Picture sets up the canvas for such a method: zero is on the
 * floor in the middle, negative y goes up, and units are screen pixels although the image has
 * twice as many. A method paints its shadow first and then its parts from back to front, and has
 * to stay within the size listed for it.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.Furniture;
using static Quillfen.Packing.Places.Trinkets;

namespace Quillfen.Packing.Places;

/// <summary>
/// What each extension adds to the office, by its id. It stands on the floor by itself, because it has to fit every wallpaper.
/// </summary>
public static class OfficeExtensions
{
    private const int Scale = 2;

    /// <summary>Pixels of the screen between the foot and the lower edge, for the shadow.</summary>
    private const int RoomForShadow = 28;

    /// <summary>Sizes in the pixels of the screen.</summary>
    public static readonly (int Id, int Width, int Height, Action<Brush> Draw)[] All =
    [
        (1, 240, 148, Porch), (2, 180, 348, Upstairs), (3, 130, 208, Lookout),
    ];

    public static SKImage Picture(int width, int height, Action<Brush> draw) => Images.Draw(width * Scale, height * Scale, c =>
    {
        c.Scale(Scale);
        // Comes after Scale, so the shift is doubled as well: for 240 x 148 zero lies at 120,120,
        // which is pixel 240,240 of the image.
        c.Translate(width / 2f, height - RoomForShadow);
        // A new brush with a fixed seed for each picture, so that one picture's random choices do
        // not depend on another's.
        draw(new Brush(c, seed: 5));
    });

    /// <summary>A bench in the sun with three cushions.</summary>
    private static void Porch(Brush b)
    {
        Shadow(b, 112);
        foreach (float x in new[] { -98f, -6f, 86f })
        {
            b.Form(R(x, -22, 12, 22), Town.Timber);
        }

        b.Form(Brush.Poly(-112, -34, 112, -34, 96, -70, -96, -70), "#dca67a");
        for (int board = 1; board < 4; board++)
        {
            // The seat narrows from 112 at the front to 96 at the back, while it rises by 36. Each
            // joint moves in and up by the same share: the first is at y = -43 and runs from -108
            // to 108, ending exactly on the slanting sides.
            float k = board / 4f;
            b.Line(Brush.Poly(-112 + (16 * k), -34 - (36 * k), 112 - (16 * k), -34 - (36 * k)), "#a8694a", 1, .6f, false);
        }

        // The front edge overlaps the seat and the tops of the legs, so it follows both.
        b.Form(R(-114, -36, 228, 15, 3), "#b87a58");
        Cushion(b, -66, Town.Cherry);
        Cushion(b, 0, Town.Gold);
        Cushion(b, 66, "#2f8a84");
        Jar(b, 34, -58, "#a9c878", .8f);
        Cup(b, -32, -58, Town.Cream);
    }

    private static void Cushion(Brush b, float x, string colour)
    {
        b.Form(
            Brush.Soft([
                new(x - 27, -44), new(x - 22, -60), new(x, -63), new(x + 22, -60), new(x + 27, -44), new(x + 18, -37), new(x, -39),
                new(x - 18, -37),
            ]),
            colour, [Brush.On(Brush.Oval(x, -57, 16, 3.4f), "#ffffff", .3f, 2)]);
        b.Form(Brush.Oval(x, -51, 2.6f), Town.Cream, depth: 1, cast: 0, line: .6f);
    }

    /// <summary>Steps made of drawers, as old houses have them, up to a lit doorway.</summary>
    private static void Upstairs(Brush b)
    {
        const int steps = 5;
        const float step = 30, rise = 38, left = -78;
        Shadow(b, 84);
        // Comes before the stairs, which then stand in front of it. Its foot is at -4 * 38 = -152,
        // the height of the fourth step; the fifth hides part of its right half.
        Doorway(b, left + ((steps - 2) * step) + 2, -(steps - 1) * rise, 62, 150);
        for (int i = 0; i < steps; i++)
        {
            // Each step is a column that goes down to the floor, so its height is -top. The third
            // starts at x = -18 and is 114 high.
            float x = left + (i * step), top = -(i + 1) * rise;
            b.Form(R(x, top, step + 2, -top, 1), i % 2 == 0 ? "#b87a58" : "#a8694a");
            // Fills the column with drawers from the top down, one more for each step: the third
            // has them at -105, -67 and -29. The limit of -14 stops the loop before one would
            // start below the floor.
            for (float y = top + 9; y < -14; y += rise)
            {
                b.Form(R(x + 4, y, step - 6, rise - 12, 2), "#c48660", depth: 1, cast: 0, line: .7f);
                b.Form(Brush.Oval(x + (step / 2) + 1, y + 12, 2.8f), Town.Gold, depth: 1, cast: 1, line: .6f);
            }

            // The tread sticks out beyond the column. The next column is drawn later and covers
            // its right end.
            b.Form(R(x - 4, top - 4, step + 9, 8, 2), "#e2b086");
        }
    }

    private static void Doorway(Brush b, float x, float foot, float width, float height)
    {
        b.Form(R(x - 7, foot - height, width + 14, height + 4, 3), "#8a5a44");
        b.Wash(R(x, foot - height + 7, width, height, 1), foot - height, foot, "#ffe9a8", "#ffc86a");
        // Three strips of curtain share the width, each 2 narrower than its third, so that light
        // shows between them. The sign goes on top of them.
        for (int i = 0; i < 3; i++)
        {
            b.Form(R(x + (i * width / 3) + 1, foot - height + 7, (width / 3) - 2, 40, 2), Town.Velvet, depth: 1, cast: 2, line: .7f);
        }

        b.Flat(Lettering.Word("二階", x + (width / 2), foot - height + 34, 19), Town.Cream);
    }

    /// <summary>A telescope with its stool.</summary>
    private static void Lookout(Brush b)
    {
        Shadow(b, 50);
        // The middle leg is last in the list and so stands in front of the other two.
        foreach (float x in new[] { -34f, 34f, 4f })
        {
            b.Form(Brush.Poly(-4, -92, 4, -92, x + 4, 0, x - 4, 0), Town.Timber);
        }

        b.Form(R(-10, -104, 20, 16, 4), Town.Gold);
        // The tube is drawn lying flat and turned as a whole about 0,-112; -38 degrees lifts the
        // end with the lens. Its sections overlap by 4, so no gap opens between them.
        b.At(0, -112, 1, () =>
        {
            b.Form(R(-54, -10, 34, 20, 4), "#8a5a44");
            b.Form(R(-24, -14, 46, 28, 4), Town.Velvet, [Brush.On(R(-24, -10, 46, 6), "#ffffff", .25f, 2)]);
            b.Form(R(18, -18, 38, 36, 5), Town.Gold, [Brush.On(R(18, -13, 38, 7), "#ffffff", .4f, 2)]);
            b.Form(Brush.Oval(56, 0, 6, 18), "#b5ddf5");
        }, -38);
        // Outside the turned block, so its place is given in the picture's own coordinates.
        b.At(46, -166, 1, () => b.Flat(Brush.Star(4, 11, .35f), "#ffe08a"));
    }
}
