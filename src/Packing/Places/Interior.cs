/*
 * Draws the parts of a room in two kinds of coordinates. Put, Boards and Sunlight take floor
 * positions and project them through a Camera, so one room needs the same camera for all three.
 * View and Pendant take picture positions directly. Sunlight blends with what is already painted,
 * so the floor has to come first.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.Furniture;

namespace Quillfen.Packing.Places;

/// <summary>What makes a room: where whoever looks stands, floor, window, lamp and the light that falls in.</summary>
public static class Interior
{
    /// <summary>Whoever looks stands in the same room.</summary>
    public static readonly Camera Level = new(320, 500, 640, 1.36f);

    /// <summary>
    /// Draws something upright at a floor position, in units of a hundredth of a metre with its
    /// origin on the floor. z must be above zero, as the scale divides by it: F 640 and z 3.2 give
    /// a scale of 2.
    /// </summary>
    public static void Put(Brush brush, Camera cam, float x, float z, Action draw)
    {
        var p = cam.At(new(x, 0, z));
        float s = cam.F / z / 100, ink = brush.Ink;
        // Undoes the scale for the line width, so near and distant things get equally strong
        // outlines: at scale 2 the ink is 0.75. The former ink is put back after drawing.
        brush.Ink = 1.5f / s;
        brush.At(p.X, p.Y, s, draw);
        brush.Ink = ink;
    }

    /// <summary>Boards running away from the eye.</summary>
    public static void Boards(Brush brush, Camera cam, float back, string[] colours, float w = .34f)
    {
        SKPoint G(float x, float z) => cam.At(new(x, 0, z));
        // Solves the projection for the distance at which the floor meets y 1150, just below the
        // picture. F 640, Eye 1.36 and Y 500 give about 1.34.
        float near = cam.F * cam.Eye / (1150 - cam.Y);
        for (float x = -w * 14; x < w * 14; x += w)
        {
            // Each row starts up to .6 nearer, so joints do not line up across the floor. near has
            // to exceed .6 to keep the boards in front of the eye.
            float a = near + brush.Between(-.6f, 0);
            while (a < back)
            {
                // The last board is cut at back, which also ends the loop.
                float e = MathF.Min(back, a + brush.Between(1.2f, 2.6f));
                brush.Form(
                    Outline.Polygon([G(x, a), G(x + w, a), G(x + w, e), G(x, e)]), brush.AnyOf(colours), depth: 1, cast: 0,
                    line: .55f);
                a = e;
            }
        }
    }

    /// <summary>
    /// Lays three strips of light from z towards the eye, drifting right by .45 of their length d.
    /// Each fills .86 of its third, and the gaps read as the shadows of window bars. z - d must
    /// stay above zero.
    /// </summary>
    public static void Sunlight(
        Brush brush, Camera cam, float x, float z, float w, float d, string colour = "#fff4cc", float strength = .5f)
    {
        for (int i = 0; i < 3; i++)
        {
            brush.Flat(
                Outline.Polygon([
                    cam.At(new(x + i * w / 3, 0, z)), cam.At(new(x + (i + .86f) * w / 3, 0, z)),
                    cam.At(new(x + (i + .86f) * w / 3 + d * .45f, 0, z - d)),
                    cam.At(new(x + i * w / 3 + d * .45f, 0, z - d))
                ]),
                colour, strength, 4, SKBlendMode.SoftLight);
        }
    }

    /// <summary>A window in the back wall with what lies behind it.</summary>
    public static void View(
        Brush brush, float x, float y, float w, float h, Hour hour, string wood = Town.Cream, bool curtains = true,
        string cloth = "#f0b8a0")
    {
        brush.Form(Outline.Rectangle(x - 7, y - 7, w + 14, h + 14, 3), wood);
        var glass = Outline.Rectangle(x, y, w, h, 1);
        brush.Wash(glass, y, y + h, hour.Sky);
        brush.Inside(glass, () =>
        {
            // Night, with Lit at 1, gets no cloud; evening, at .75, does.
            if (hour.Lit < 1)
            {
                Greenery.Cloud(brush, x + w * .7f, y + h * .34f, w * .2f, hour.Cloud, hour.Under);
            }

            // Houses start left of the glass and run past its bottom; Inside keeps what shows
            // within the pane. The step of .24 against a width of .22 leaves narrow gaps.
            for (float i = x - 10; i < x + w; i += w * .24f)
            {
                float t = y + h * brush.Between(.45f, .62f);
                brush.Form(Outline.Rectangle(i, t, w * .22f, h, 0), brush.AnyOf("#f3c49a", "#eab2a0", "#f6dfae", "#c4d0bc"), cast: 0, line: .6f);
                brush.Form(
                    Outline.Polygon(i - 4, t + 1, i + w * .11f, t - h * .12f, i + w * .22f + 4, t + 1),
                    brush.AnyOf("#c4694e", "#6f7f92", "#2f8a84"), cast: 0, line: .6f);
                for (int k = 0; k < 2; k++)
                {
                    brush.Flat(Outline.Rectangle(i + 6 + k * w * .1f, t + 9, w * .05f, h * .09f, 1), hour.Lit > 0 ? "#ffd98a" : "#a9d3d6");
                }
            }

            brush.Wash(glass, y, y + h, "#44fffaf0", "#22fff0d8");
            brush.Flat(
                Outline.Polygon(x + w * .1f, y + h, x + w * .42f, y, x + w * .56f, y, x + w * .24f, y + h), "#ffffff", .22f);
        });
        brush.Edge(glass, wood);
        for (int i = 1; i < 3; i++)
        {
            brush.Form(Outline.Rectangle(x + w * i / 3 - 2, y, 4, h, 0), wood, depth: 1, cast: 1, line: .6f);
        }

        brush.Form(Outline.Rectangle(x, y + h * .32f, w, 4, 0), wood, depth: 1, cast: 1, line: .6f);
        brush.Form(Outline.Rectangle(x - 12, y + h + 5, w + 24, 8, 2), wood);
        if (!curtains)
        {
            return;
        }

        // s mirrors the curtain: 1 hangs it on the left and 1 becomes -1 on the right, where
        // offsets from the outer edge e run inwards too.
        foreach (int s in new[] { 1, -1 })
        {
            float e = s > 0 ? x - 16 : x + w + 16;
            var path = Outline.Smooth([
                new(e, y - 12), new(e, y - 12), new(e + s * w * .3f, y - 12), new(e + s * w * .3f, y - 12),
                new(e + s * w * .2f, y + h * .4f), new(e + s * w * .08f, y + h * .66f),
                new(e + s * w * .13f, y + h + 12), new(e + s * w * .13f, y + h + 12), new(e, y + h + 12),
                new(e, y + h + 12)
            ]);
            brush.Form(
                path, cloth,
                Enumerable.Range(1, 3)
                    .Select(i => Shape.On(Outline.Rectangle(e + s * w * .07f * i - 2, y - 12, 5, h * .8f, 2), "#8a3a40", .14f, 2)));
            // A rectangle starts at its left side, so the right-hand band begins w * .1 before e.
            // Both bands reach 2 units beyond the outer edge.
            brush.Form(Outline.Rectangle(s > 0 ? e - 2 : e - w * .1f, y + h * .64f, w * .1f + 2, 7, 3), Town.Gold);
        }

        brush.Form(Outline.Rectangle(x - 26, y - 18, w + 52, 6, 3), "#a8694a");
    }

    /// <summary>
    /// y is the shade's lower rim and y0 the top of the cord. The bulb comes before the shade,
    /// which hides its upper part: with r 50 it spans y - 12 to y + 22, and only the part below the
    /// rim shows.
    /// </summary>
    public static void Pendant(Brush brush, float x, float y0, float y, float r, string shade)
    {
        brush.Line(Outline.Polygon(x, y0, x, y - r * .8f), "#4a3038", 2, brush: false);
        brush.Form(Outline.Oval(x, y + r * .1f, r * .34f), "#fff3c0", depth: 1, cast: 0);
        brush.Form(
            Outline.Smooth([
                new(x - r, y), new(x - r, y), new(x - r * .7f, y - r * .5f), new(x - r * .2f, y - r * .8f),
                new(x + r * .2f, y - r * .8f), new(x + r * .7f, y - r * .5f), new(x + r, y), new(x + r, y)
            ]),
            shade);
        brush.Glow(x, y + r * .4f, r * 3.4f, r * 3, "#ffd890", .5f);
    }
}
