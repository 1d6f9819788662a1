/*
 * Draws the bench, the stairs and the telescope that can be added to the office, each as a picture
 * of its own. All lists them with an id, a size and a drawing method, and these sizes and methods
 * fit the parameters of DrawPicture. DrawPicture sets up the canvas and puts the origin in the
 * middle of the foot, so the drawing methods work in screen pixels with negative y for up. Their
 * shadow comes first, and later parts cover earlier ones.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.Furniture;
using static Quillfen.Packing.Places.Trinkets;

namespace Quillfen.Packing.Places;

/// <summary>
/// What each extension adds to the office, by its id. It stands on the floor by itself, because it has to fit every wallpaper.
/// </summary>
internal static class OfficeExtensions
{
    private const int Scale = 2;

    /// <summary>Pixels of the screen between the foot and the lower edge, for the shadow.</summary>
    private const int RoomForShadow = 28;

    /// <summary>Sizes in the pixels of the screen.</summary>
    public static readonly (int Id, int Width, int Height, Action<Brush> Draw)[] All =
    [
        (1, 240, 148, DrawPorch), (2, 180, 348, DrawUpstairs), (3, 130, 208, DrawLookout),
    ];

    /// <summary>
    /// Scale comes before Translate, so the shift counts in screen pixels as well. For the bench of
    /// 240 x 148 the picture has 480 x 296 pixels and the origin is at (120, 120), which is (240,
    /// 240) in the picture. A drawing therefore has height - 28 pixels above its foot and half the
    /// width to either side. The fixed seed starts the brush's dice the same way for each picture.
    /// </summary>
    public static SKImage DrawPicture(int width, int height, Action<Brush> draw) => Images.Draw(width * Scale, height * Scale, canvas =>
    {
        canvas.Scale(Scale);
        canvas.Translate(width / 2f, height - RoomForShadow);
        draw(new Brush(canvas, seed: 5));
    });

    /// <summary>A bench in the sun with three cushions.</summary>
    private static void DrawPorch(Brush brush)
    {
        DrawShadow(brush, 112);
        foreach (float x in new[] { -98f, -6f, 86f })
        {
            brush.Form(Outline.Rectangle(x, -22, 12, 22, 2), Town.Timber);
        }

        brush.Form(Outline.Polygon(-112, -34, 112, -34, 96, -70, -96, -70), "#dca67a");
        for (int board = 1; board < 4; board++)
        {
            // The seams follow the slanted sides of the seat: the second has way = .5, so it runs
            // from -104 to 104 at y = -52.
            float way = board / 4f, right = 112 - 16 * way, y = -34 - 36 * way;
            brush.Line(Outline.Polygon(-right, y, right, y), Town.LightWood, 1, .6f, brush: false);
        }

        // Drawn after legs and seat, since it covers the tops of the legs at -22 and the front
        // edge of the seat at -34.
        brush.Form(Outline.Rectangle(-114, -36, 228, 15, 3), "#b87a58");
        DrawCushion(brush, -66, Town.Cherry);
        DrawCushion(brush, 0, Town.Gold);
        DrawCushion(brush, 66, Town.Teal);
        // Jar and cup stand in the gaps between the cushions, which reach 27 to either side of
        // their middle.
        DrawJar(brush, 34, -58, "#a9c878", .8f);
        DrawCup(brush, -32, -58, Town.Cream);
    }

    private static void DrawCushion(Brush brush, float x, string colour)
    {
        brush.Form(
            Outline.Smooth([
                new(x - 27, -44), new(x - 22, -60), new(x, -63), new(x + 22, -60), new(x + 27, -44), new(x + 18, -37), new(x, -39),
                new(x - 18, -37),
            ]),
            colour, [Shape.On(Outline.Oval(x, -57, 16, 3.4f), "#ffffff", .3f, blur: 2)]);
        brush.Form(Outline.Oval(x, -51, 2.6f), Town.Cream, depth: 1, cast: 0, line: .6f);
    }

    /// <summary>Steps made of drawers, as old houses have them, up to a lit doorway.</summary>
    private static void DrawUpstairs(Brush brush)
    {
        const int steps = 5;
        const float step = 30, rise = 38, left = -78;
        DrawShadow(brush, 84);
        // The foot of the doorway is level with the top of the fourth step, at -152. It has to be
        // drawn before the steps, because the fifth one rises to -190 and stands in front of its
        // lower part.
        DrawDoorway(brush, left + (steps - 2) * step + 2, -(steps - 1) * rise, 62, 150);
        for (int i = 0; i < steps; i++)
        {
            float x = left + i * step, top = -(i + 1) * rise;
            brush.Form(Outline.Rectangle(x, top, step + 2, -top, 1), i % 2 == 0 ? "#b87a58" : Town.LightWood);
            // A column gets one drawer more than the one before it. The first has top = -38 and a
            // drawer at -29; the fifth has top = -190 and drawers at -181, -143, -105, -67 and
            // -29.
            for (float y = top + 9; y < -14; y += rise)
            {
                brush.Form(Outline.Rectangle(x + 4, y, step - 6, rise - 12, 2), "#c48660", depth: 1, cast: 0, line: .7f);
                brush.Form(Outline.Oval(x + step / 2 + 1, y + 12, 2.8f), Town.Gold, depth: 1, cast: 1, line: .6f);
            }

            brush.Form(Outline.Rectangle(x - 4, top - 4, step + 9, 8, 2), "#e2b086");
        }
    }

    private static void DrawDoorway(Brush brush, float x, float foot, float width, float height)
    {
        brush.Form(Outline.Rectangle(x - 7, foot - height, width + 14, height + 4, 3), Town.Wood);
        brush.Wash(Outline.Rectangle(x, foot - height + 7, width, height, 1), foot - height, foot, Town.LampLight, "#ffc86a");
        // Each cloth is 2 narrower than a third of the opening, so the light shows between them;
        // the word goes across all three afterwards.
        for (int i = 0; i < 3; i++)
        {
            var curtain = Outline.Rectangle(x + i * width / 3 + 1, foot - height + 7, width / 3 - 2, 40, 2);
            brush.Form(curtain, Town.Velvet, depth: 1, cast: 2, line: .7f);
        }

        brush.Flat(Lettering.Word("二階", x + width / 2, foot - height + 34, 19), Town.Cream);
    }

    /// <summary>A telescope on three legs.</summary>
    private static void DrawLookout(Brush brush)
    {
        DrawShadow(brush, 50);
        foreach (float x in new[] { -34f, 34f, 4f })
        {
            brush.Form(Outline.Polygon(-4, -92, 4, -92, x + 4, 0, x - 4, 0), Town.Timber);
        }

        // Covers the place where the three legs meet at -92.
        brush.Form(Outline.Rectangle(-10, -104, 20, 16, 4), Town.Gold);
        brush.At(0, -112, 1, () => DrawTube(brush), -38);
        brush.At(46, -166, 1, () => brush.Flat(Outline.Star(4, 11, .35f), "#ffe08a"));
    }

    private static void DrawTube(Brush brush)
    {
        // The three parts overlap by 4 and grow from 20 to 28 to 36 in height, so each wider one
        // hides the end of the part before.
        brush.Form(Outline.Rectangle(-54, -10, 34, 20, 4), Town.Wood);
        var gleam = Shape.On(Outline.Rectangle(-24, -10, 46, 6, 2), "#ffffff", .25f, blur: 2);
        brush.Form(Outline.Rectangle(-24, -14, 46, 28, 4), Town.Velvet, [gleam]);
        var rimGleam = Shape.On(Outline.Rectangle(18, -13, 38, 7, 2), "#ffffff", .4f, blur: 2);
        brush.Form(Outline.Rectangle(18, -18, 38, 36, 5), Town.Gold, [rimGleam]);
        brush.Form(Outline.Oval(56, 0, 6, 18), "#b5ddf5");
    }
}
