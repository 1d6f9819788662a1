/*
 * Builds two scenes that serve as backgrounds: a sunlit wooden wall with notes for Quest, and a
 * curtained stage for Gacha. Both hand their drawing methods to a Scene as layers, a back one and
 * one marked IsInFront. Within a layer the order of calls decides what covers what. Coordinates
 * are those of the picture, with its middle at x = 320; only the stage's floorboards are
 * projected, through SeatView.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Grounds on which lists and buttons lie, so the quest's is quiet and the scout's shows a stage.</summary>
internal static class Lobbies
{
    private static readonly Hour ShowTime =
        new("show", ["#0f4f50", "#0f4f50"], ["#c8dcd8", "#ffffff"], "#2c6b6a", "#ffffff", "#ffffff", .7f);

    /// <summary>
    /// With this horizon and eye height, boards from 1.7 m to 3.75 m reach from about 1162 up to
    /// 833 in the picture. Changing it moves the floor away from the washes and the plate, whose
    /// places are fixed numbers.
    /// </summary>
    private static readonly Camera SeatView = new(320, 560, 640, 1.6f);

    public static Scene Quest() => new("quest", Hour.Day, new("wall", DrawWoodenWall), new("near", DrawNotes, IsInFront: true));

    /// <summary>
    /// The light layer sets IsGraded to false, unlike the curtain.
    /// </summary>
    public static Scene Gacha() => new(
        "scout", ShowTime, new("curtain", DrawStage), new("light", DrawStageLights, IsGraded: false, IsInFront: true));

    private static void DrawWoodenWall(Brush brush)
    {
        brush.Wash(null, 0, 1136, "#ffe2b0", "#ffefd2");
        DrawBoards(brush);
        DrawNails(brush);
        brush.Soften(5, () => DrawLeafShadows(brush));
        Sky.DrawBeams(brush, 120, -120, 1300, "#fffdf0", .7f, 8, 26);
    }

    private static void DrawBoards(Brush brush)
    {
        // Eleven boards, the last from 624 to 689. DrawNails repeats this start and step, so the
        // two loops must change together.
        for (float x = -36; x < 690; x += 66)
        {
            string colour = brush.AnyOf("#ffe4b6", "#ffe0ae", "#ffe8c0", "#ffe6ba");
            brush.Form(Outline.Rectangle(x, -10, 65, 1160), colour, [Crack(brush, x), Crack(brush, x)], depth: 1, cast: 0, line: .45f);
        }
    }

    /// <summary>
    /// The ranges keep a crack on its board: it starts 8 to 50 across a width of 65 and ends at
    /// 1140 at the lowest, above the board's end at 1150.
    /// </summary>
    private static Shape Crack(Brush brush, float board) => Shape.On(
        Outline.Rectangle(board + brush.Between(8, 50), brush.Between(0, 900), 1.6f, brush.Between(60, 240)), "#d89a60", .25f);

    private static void DrawNails(Brush brush)
    {
        for (float x = -36; x < 690; x += 66)
        {
            foreach (float y in new[] { 170f, 1012f })
            {
                // Each pair sits 12 from either edge of the board, at 12 and 53 of 65.
                brush.Flat(Outline.Oval(x + 12, y, 2.4f), "#c98a5c", .6f);
                brush.Flat(Outline.Oval(x + 53, y, 2.4f), "#c98a5c", .6f);
            }
        }
    }

    // A branch above at the right, a bush below at the left.
    private static void DrawLeafShadows(Brush brush)
    {
        for (int i = 0; i < 90; i++)
        {
            // One `way` steers both coordinates, so the leaves follow a branch. At 0 they gather
            // round x 690 between y 60 and 460; at 1 round x 270 between 36 and 276, higher and
            // closer together.
            float way = brush.Between(0, 1);
            float x = 690 - way * 420 + brush.Between(-80, 80), y = brush.Between(60, 460) * (1 - way * .4f);
            brush.Flat(Outline.Leaf(x, y, brush.Between(16, 30), brush.Between(0, 360)), "#d89a68", .20f);
        }

        for (int i = 0; i < 46; i++)
        {
            float x = brush.Between(-40, 170), y = brush.Between(780, 1130);
            brush.Flat(Outline.Leaf(x, y, brush.Between(16, 30), brush.Between(0, 360)), "#d89a68", .18f);
        }
    }

    // Pinned at the very edge, where no list lies.
    private static void DrawNotes(Brush brush)
    {
        // Stays set for whatever this brush draws next.
        brush.Ink = 1.3f;
        DrawNote(brush, -4, 214, -7, "#fff8e8");
        DrawNote(brush, 642, 470, 6, "#ffe9b0");
        DrawNote(brush, -2, 720, 5, "#ffd8c0");
        DrawNote(brush, 640, 930, -5, "#fff8e8");
    }

    private static void DrawNote(Brush brush, float x, float y, float turn, string paper) => brush.At(x, y, 1, () =>
    {
        // Four lines of writing, each 7 shorter than the one above: 44, 37, 30 and 23. They share
        // their left end at -22.
        var lines = Enumerable.Range(0, 4).Select(i => Shape.On(Outline.Rectangle(-22, 18 + i * 12, 44 - i * 7, 3), "#a8705c", .45f));
        brush.Form(Outline.Rectangle(-30, 0, 60, 78, 2), paper, lines, depth: 2, cast: 5);
        brush.Form(Outline.Oval(0, 7, 5), Town.Cherry);
    }, turn);

    private static void DrawStage(Brush brush)
    {
        Curtains.DrawStraight(brush, -40, 680, -20, 842, 12, "#17706e");
        // A shade at the top of the curtain that is gone by 500, as only the alpha changes, from
        // 88 to 00.
        brush.Wash(Outline.Rectangle(-40, 0, 720, 842), 84, 500, "#88062a2c", "#00062a2c");
        DrawStageFloor(brush);
        DrawStarPlate(brush, 320, 946);
    }

    private static void DrawStageFloor(Brush brush)
    {
        const float width = .28f, near = 1.7f, far = 3.75f;
        // Starts at 820 and so covers the curtain's hem, which hangs to 842. It also gives the
        // floor a ground colour under the boards.
        brush.Wash(Outline.Rectangle(-40, 820, 720, 320), 820, 1136, "#e2a878", "#b8744c");
        for (float x = -3.6f; x < 3.6f; x += width)
        {
            var board = SeatView.RectangleOnGround(x, x + width, near, far);
            brush.Form(board, brush.AnyOf("#e2a878", "#da9e6e", "#e8b284", "#d69868"), depth: 1, cast: 0, line: .55f);
        }

        brush.Wash(Outline.Rectangle(-40, 830, 720, 50), 830, 884, "#aa3a1830", "#003a1830");
    }

    // The hero who has been scouted stands on it.
    private static void DrawStarPlate(Brush brush, float x, float y)
    {
        brush.Form(
            Outline.Oval(x, y, 176, 40), "#f6d79a",
            [Shape.On(Outline.Oval(x, y, 158, 34), "#e0a05c"), Shape.On(Outline.Oval(x, y, 150, 31), "#f2c684")], depth: 2, cast: 4);
        // Ten points alternate between an outer and an inner radius, which makes five tips, the
        // first pointing away from the viewer. Heights are far smaller than widths, 18 against 84,
        // so that the star lies flat on the plate.
        var star = Enumerable.Range(0, 10).Select(i => new SKPoint(
            x + MathF.Sin(i * MathF.Tau / 10) * (i % 2 == 0 ? 84 : 34), y - MathF.Cos(i * MathF.Tau / 10) * (i % 2 == 0 ? 18 : 7.4f)));
        brush.Flat(Outline.Polygon(star), "#fff3cc", .8f);
    }

    private static void DrawStageLights(Brush brush)
    {
        foreach (int side in new[] { -1, 1 })
        {
            // Mirrored about the middle: the source at x 60 gets an angle of 14, the one at 580
            // gets -14.
            Sky.DrawBeams(brush, 320 + side * 260, -60, 1250, "#fffbe6", .46f, -side * 14);
            Sky.DrawBeams(brush, 320 + side * 260, -60, 1150, "#fff6d0", .26f, -side * 14);
        }

        // Centred on the star plate, so it must move along with the position that DrawStage
        // passes.
        brush.Glow(320, 946, 260, 78, "#fff0b8", .8f);
        DrawDust(brush);
        DrawFootlights(brush);
    }

    private static void DrawDust(Brush brush)
    {
        for (int i = 0; i < 70; i++)
        {
            // Specks keep to the space between the two light sources, x 60 to 580, and above the
            // plate's middle.
            var speck = Outline.Oval(brush.Between(60, 580), brush.Between(120, 940), brush.Between(.8f, 2.6f));
            brush.Flat(speck, "#fff6d0", brush.Between(.25f, .8f));
        }
    }

    private static void DrawFootlights(Brush brush)
    {
        brush.Ink = 1.6f;
        // Twelve lamps from -10 to 650, so the row runs past both sides of the picture. Each is 38
        // wide, which leaves 22 between neighbours.
        for (float x = -10; x < 680; x += 60)
        {
            var lamp = Outline.Smooth([
                .. Corner.At(x - 19, 1050), new(x - 15, 1030), new(x, 1022), new(x + 15, 1030), .. Corner.At(x + 19, 1050),
            ]);
            brush.Form(lamp, "#c98a4c");
            // Centred on the lamp's crown at 1022 and drawn after it, so the light lies over the
            // metal.
            brush.Glow(x, 1022, 44, 34, Town.LampLight, .8f);
        }
    }
}
