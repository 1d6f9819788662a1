/*
 * Draws the patterns that lie between a skill picture's colour wash and its emblem. ByKind maps
 * the name of a kind to the method that paints it, and SkillPictures looks the method up, calls it
 * with its brush and takes its own list of kinds from the keys. A new kind therefore needs a
 * method and an entry here. The methods keep no state and use no chance, so a pattern comes out
 * the same each time.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Things;

/// <summary>The pattern behind a skill's drawing tells what kind of skill it is. The ground is 128 x 128 units large.</summary>
internal static class SkillPatterns
{
    private const string White = "#ffffff";

    /// <summary>
    /// A name that is not here throws at the lookup; there is no pattern to fall back on.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<Brush>> ByKind = new Dictionary<string, Action<Brush>>
    {
        ["blow"] = DrawSpeedLines,
        ["magic"] = DrawMagicCircle,
        ["heal"] = DrawBubbles,
        ["guard"] = DrawHoneycomb,
        ["speed"] = DrawStreaks,
        ["cheer"] = DrawRays,
        ["curse"] = DrawWaves,
        ["support"] = DrawDots,
    };

    // They run from the upper left corner.
    private static void DrawSpeedLines(Brush brush)
    {
        const float corner = -10, length = 220;
        for (int i = 0; i < 9; i++)
        {
            float angle = (8 + i * 9.5f) * MathF.PI / 180, spread = .035f + i % 3 * .018f;
            var line = Outline.Polygon(
                corner, corner,
                MathF.Cos(angle - spread) * length + corner, MathF.Sin(angle - spread) * length + corner,
                MathF.Cos(angle + spread) * length + corner, MathF.Sin(angle + spread) * length + corner);
            brush.Flat(line, White, .20f);
        }
    }

    private static void DrawMagicCircle(Brush brush)
    {
        brush.Line(Outline.Oval(64, 64, 56), White, 3, .34f, brush: false);
        brush.Line(Outline.Oval(64, 64, 48), White, 1.4f, .34f, brush: false);
        for (int i = 0; i < 12; i++)
        {
            float angle = i * MathF.Tau / 12;
            // The radius of 52 puts the dots midway between the two rings.
            brush.Flat(Outline.Oval(64 + MathF.Cos(angle) * 52, 64 + MathF.Sin(angle) * 52, 2.6f), White, .5f);
        }
    }

    private static void DrawBubbles(Brush brush)
    {
        foreach (var (x, y, radius) in new[] { (20f, 24f, 15f), (108f, 34f, 11f), (104f, 104f, 18f), (22f, 104f, 10f), (64f, 8f, 8f) })
        {
            brush.Flat(Outline.Oval(x, y, radius), White, .22f);
        }
    }

    private static void DrawHoneycomb(Brush brush)
    {
        const float radius = 22;
        for (int column = 0; column < 4; column++)
        {
            for (int row = 0; row < 4; row++)
            {
                float x = column * 42 + row % 2 * 21, y = row * 37;
                // The half step puts the first corner at 30 degrees, so the cells stand on a point
                // and have upright sides facing their neighbours in the row.
                var cell = Outline.Polygon(Enumerable.Range(0, 6).Select(corner => (corner + .5f) * MathF.Tau / 6)
                    .Select(angle => new SKPoint(x + MathF.Cos(angle) * radius, y + MathF.Sin(angle) * radius)));
                brush.Line(cell, White, 2.4f, .24f, brush: false);
            }
        }
    }

    private static void DrawStreaks(Brush brush)
    {
        for (int i = 0; i < 8; i++)
        {
            // The remainders only look like chance: i = 2 gives 106 % 90 - 20 = -4 on the left and
            // 60 + 34 = 94 for the length.
            brush.Flat(Outline.Rectangle(i * 53 % 90 - 20, 8 + i * 15, 60 + i * 17 % 40, 3 + i % 3 * 2, 3), White, .26f);
        }
    }

    private static void DrawRays(Brush brush)
    {
        const float x = 64, y = 70, length = 130, width = .31f;
        for (int i = 0; i < 10; i++)
        {
            // Rays start .63 radians apart and are .31 wide, so light and gap are about equal.
            float angle = i * MathF.Tau / 10;
            var ray = Outline.Polygon(
                x, y, x + MathF.Cos(angle) * length, y + MathF.Sin(angle) * length,
                x + MathF.Cos(angle + width) * length, y + MathF.Sin(angle + width) * length);
            brush.Flat(ray, White, .18f);
        }
    }

    private static void DrawWaves(Brush brush)
    {
        // Five waves, at 12, 39, 66, 93 and 120; each runs from -8 to 136, so its ends lie outside
        // the ground.
        for (float y = 12; y < 128; y += 27)
        {
            brush.Line(
                Outline.Smooth([new(-8, y), new(24, y - 9), new(56, y + 9), new(88, y - 9), new(136, y + 6)], closed: false),
                "#20103a", 7, .18f, brush: false);
        }
    }

    private static void DrawDots(Brush brush)
    {
        for (int column = 0; column < 7; column++)
        {
            for (int row = 0; row < 7; row++)
            {
                brush.Flat(Outline.Oval(column * 21 + row % 2 * 10, row * 21, 3.2f), White, .24f);
            }
        }
    }
}
