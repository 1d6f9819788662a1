/*
 * Paints the theatre seen from its stage, for both the full house and the deserted one. DrawHouse
 * and DrawFloor serve both, and the crowd argument decides between people and empty seats.
 * DrawEmptyStalls and DrawDustyDrapes belong to the deserted scene, the latter adding dust to the
 * ordinary drapes. Stages sets the order of these methods as layers.
 */
using Quillfen.Packing.Drawing;
using static Quillfen.Packing.Places.StageFloor;

namespace Quillfen.Packing.Places;

/// <summary>A battle stage in the theatre, which looks from the stage into the house.</summary>
internal static class TheatreStage
{
    /// <summary>Without a crowd all seats are empty.</summary>
    public static void DrawHouse(Brush brush, Crowd? crowd)
    {
        brush.Wash(null, 0, 280, "#3f1f34", "#7a3444", "#a85448");
        // Runs from the upper balcony to the lower. In each, people or seats come before the
        // balcony front, which hides their lower parts, and the lamps come last because they sit
        // on that front.
        foreach (var (y, height) in new[] { (118f, 30f), (196f, 36f) })
        {
            brush.Haze("#8a3c48", .35f, () =>
            {
                if (crowd is null)
                {
                    DrawEmptySeats(brush, y - 22, 28, "#a05c68");
                }
                else
                {
                    crowd.DrawRow(brush, -30, 690, y + 50, 104, 36, (int)y);
                }
            });
            DrawBalcony(brush, y, height);
            DrawBalconyLamps(brush, y + height * .62f);
        }

        Sky.DrawBeams(brush, 40, 60, 900, "#fff0c0", .34f, 20, 42);
        Sky.DrawBeams(brush, 600, 60, 900, "#fff0c0", .34f, -20, -42);
    }

    /// <summary>
    /// The front sags 20 pixels from its ends to the middle. The velvet follows the same curve a
    /// few pixels below the upper edge, so a change to one needs the same change in the other.
    /// </summary>
    private static void DrawBalcony(Brush brush, float y, float height)
    {
        float top = y - 8, bottom = y + height - 8;
        var front = Outline.Smooth([
            .. Corner.At(-50, top), new(150, y + 8), new(320, y + 12), new(490, y + 8), .. Corner.At(690, top),
            .. Corner.At(690, bottom), new(490, y + height + 8), new(320, y + height + 12), new(150, y + height + 8),
            .. Corner.At(-50, bottom),
        ]);
        var velvet = Outline.Smooth([
            new(-50, y - 6), new(150, y + 10), new(320, y + 14), new(490, y + 10), new(690, y - 6),
            new(690, y + 2), new(490, y + 16), new(320, y + 20), new(150, y + 16), new(-50, y + 2),
        ]);
        brush.Form(front, "#f0d09c", [Shape.On(velvet, Town.Cherry)]);
    }

    private static void DrawBalconyLamps(Brush brush, float y)
    {
        for (float x = -20; x < 680; x += 44)
        {
            // Bends the row of lamps along the sagging front: 10 below y in the middle at x 320,
            // and 6 above it at x 0.
            float lampY = y - MathF.Pow((x - 320) / 320, 2) * 16 + 10;
            var lamp = Outline.Oval(x, lampY, 6);
            brush.Form(lamp, "#fff0b8", depth: 1, cast: 1, line: .6f);
            brush.Shine(() =>
            {
                brush.Glow(x, lampY, 30, 30, "#ffb858", .7f);
                brush.Flat(lamp, "#fff6d8");
            });
        }
    }

    /// <summary>
    /// The farther row goes first: its seats end at y 252, and the nearer row starts at 234 and
    /// covers their lower halves.
    /// </summary>
    public static void DrawEmptyStalls(Brush brush)
    {
        DrawEmptySeats(brush, 216, 30, "#8a5060");
        DrawEmptySeats(brush, 234, 36, "#a05c68");
    }

    private static void DrawEmptySeats(Brush brush, float y, float width, string cloth)
    {
        // The remainder shifts each row by its height so that seats do not line up: the stalls
        // start at x -36 for y 216 and at -48 for y 234.
        for (float x = -30 - y % width; x < 690; x += width)
        {
            brush.Form(Outline.Rectangle(x, y, width * .86f, width * 1.2f, width * .28f), cloth, depth: 1.5f, cast: 2, line: .6f);
        }
    }

    public static void DrawFloor(Brush brush)
    {
        DrawGround(brush, "#d89a68", "#b8744c");
        for (float x = -4.6f; x < 4.6f; x += .46f)
        {
            DrawBoards(brush, x, .46f);
        }

        DrawEmblem(brush, "#9c4a3c", "#fff0cc", .5f);
        DarkenEnds(brush, "#5a2038", "#fff0c8");
        foreach (float x in new[] { 190f, 450f })
        {
            brush.Shine(() => brush.Glow(x, 560, 260, 200, "#ffe0a0", .4f));
        }

        DrawBulbs(brush, "#6a2038");
    }

    // One behind another, up to the far end.
    private static void DrawBoards(Brush brush, float x, float width)
    {
        // The first board gets a random length of .5 to 2.5 m, so the joints of neighbouring
        // columns fall at different depths.
        float end = 8.4f + brush.Between(0, 2);
        // The next start takes the old end before end grows, so boards meet without a gap: 7.9 to
        // 9.4, then perhaps 9.4 to 12.4. The last is cut off at Far.
        for (float start = 7.9f; start < Far; start = end, end += brush.Between(2.4f, 4))
        {
            var board = Board(x, x + width, start, MathF.Min(end, Far));
            brush.Form(board, brush.AnyOf("#e2a878", "#da9e6e", "#e8b284", "#d69868"), depth: 1.2f, cast: 0, line: .5f);
        }
    }

    /// <summary>
    /// The two sides mirror each other round x 320 and leave 26 to 614 open.
    /// </summary>
    public static void DrawDrapes(Brush brush)
    {
        Curtains.DrawStraight(brush, -40, 26, 70, 1140, 3, "#a82a48");
        Curtains.DrawStraight(brush, 614, 680, 70, 1140, 3, "#a82a48");
    }

    /// <summary>
    /// The specks follow the drapes and share their front layer, so the dust floats before the
    /// stage as well as the cloth.
    /// </summary>
    public static void DrawDustyDrapes(Brush brush)
    {
        DrawDrapes(brush);
        brush.Shine(() =>
        {
            for (int i = 0; i < 90; i++)
            {
                var speck = Outline.Oval(brush.Between(20, 620), brush.Between(60, 900), brush.Between(1, 2.6f));
                brush.Flat(speck, "#fff6e0", brush.Between(.4f, 1));
            }
        });
    }
}
