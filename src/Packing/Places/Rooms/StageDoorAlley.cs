/*
 * Paints the alley for the stage door scene in StoryRooms, which uses Draw for the layer behind
 * the figures and DrawForeground for the one in front. The wall is drawn in centimetres through
 * OnBackWall, the cobbles and the things on them in metres through the camera Level. FloorEdge and
 * Back come from StoryRooms, so wall and ground meet at the same line. Lamp light, door panes and
 * sign have an extra drawing inside Shine, on top of their plain one.
 */
using Quillfen.Packing.Drawing;
using static Quillfen.Packing.Places.Furniture;
using static Quillfen.Packing.Places.Interior;
using static Quillfen.Packing.Places.StoryRooms;
using static Quillfen.Packing.Places.Trinkets;

namespace Quillfen.Packing.Places;

/// <summary>The alley behind the theatre, with the door for the actors.</summary>
internal static class StageDoorAlley
{
    /// <summary>
    /// Lettered twice in DrawSign, plain and shining, at the same place and size; the two have to
    /// move together.
    /// </summary>
    private const string Sign = "楽屋口";

    public static void Draw(Brush brush)
    {
        brush.Wash(null, 0, FloorEdge, "#b4705c", "#c07c64");
        OnBackWall(brush, () => DrawWall(brush));
        DrawCobbles(brush);
        brush.Shine(() => brush.Glow(320, FloorEdge + 40, 260, 90, "#ffb860", .6f));
        // From here things go from far to near, 4.2 to 3.9 metres, all before the wall at 4.4.
        Put(brush, Level, -1.32f, 4.2f, () => DrawFlowerStand(brush, "祝初日", "#e8607a"));
        Put(brush, Level, 1.24f, 4.15f, () => DrawFlowerStand(brush, "大入り", "#b58ad8"));
        Put(brush, Level, 1.78f, 3.9f, () =>
        {
            DrawShadow(brush, 40);
            DrawCrate(brush, 0, 0, 56, 44);
            // Stands on the first crate: -44 is that crate's height.
            DrawCrate(brush, -6, -44, 44, 36);
        });
    }

    /// <summary>
    /// Both ends lie outside the layer, which reaches from -32 to 672, so the string seems to go
    /// on.
    /// </summary>
    public static void DrawForeground(Brush brush) => Town.DrawBunting(brush, new(-40, 70), new(690, 96), 50, 20, bulbs: true);

    private static void DrawWall(Brush brush)
    {
        DrawBricks(brush);
        brush.Form(Outline.Rectangle(-270, -350, 540, 12), "#e0b890");
        DrawDoor(brush);
        DrawSign(brush);
        DrawPendantLamp(brush, 0, -330, -310, 15, Town.Velvet);
        brush.Shine(() => brush.Glow(0, -270, 210, 200, "#ffb858", .7f));
        // The playbills are 52 wide and keep clear of the door frame, which takes -62 to 62: the
        // second ends at -82 and the third begins at 96.
        DrawPlaybill(brush, -196, -219, "喝采", "#ffd9a0");
        DrawPlaybill(brush, -134, -218, "初日", "#b8dcd8");
        DrawPlaybill(brush, 96, -220, "千秋楽", "#f5c0c0");
        DrawPlaybill(brush, 166, -222, "満員", "#ffe8a0");
        brush.Form(Outline.Rectangle(-60, -10, 120, 10, 1), "#d8c0a0");
    }

    private static void DrawBricks(Brush brush)
    {
        for (int row = 0; row < 34; row++)
        {
            // Odd rows are shifted by 14, half a step. A brick is 26 in a step of 28, so the wash
            // behind shows as mortar. The last row ends at 4.5, just below the foot of the wall,
            // where the ground is painted later.
            for (float x = -270 + row % 2 * 14; x < 270; x += 28)
            {
                brush.Flat(
                    Outline.Rectangle(x, -480 + row * 14.3f, 26, 12.6f, 2), brush.AnyOf("#c8846a", "#c07a62", "#d08e74", "#b8725c"), .85f);
            }
        }
    }

    private static void DrawDoor(Brush brush)
    {
        brush.Form(Outline.Rectangle(-62, -232, 124, 232, 2), "#d8b088");
        brush.Form(Outline.Rectangle(-50, -220, 100, 220, 1), "#14686a");
        foreach (float x in new[] { -42f, 4f })
        {
            brush.Form(Outline.Rectangle(x, -112, 38, 96, 2), "#1c7876", depth: 3, cast: 0, line: .7f);
            var pane = Outline.Rectangle(x, -206, 38, 80, 2);
            brush.Form(pane, "#b8d0c8", depth: 0, cast: 0);
            // The same outline as the unlit pane, so the glow stays within the glass.
            brush.Shine(() => brush.Wash(pane, -206, -126, "#ffdc90", "#ffb65a"));
        }

        brush.Form(Outline.Oval(40, -104, 4.5f), Town.Gold);
    }

    private static void DrawSign(Brush brush)
    {
        var board = Outline.Rectangle(-58, -290, 116, 42, 5);
        brush.Form(board, Town.Cream, [Shape.Band(Outline.Rectangle(-53, -285, 106, 32, 3), Town.Cherry, 2)]);
        brush.Flat(Lettering.Word(Sign, 0, -260, 29), Town.Ink);
        brush.Shine(() =>
        {
            brush.Wash(board, -290, -248, "#fff6d8", "#ffe0a0");
            brush.Flat(Lettering.Word(Sign, 0, -260, 29), "#7a3a3c");
        });
    }

    private static void DrawPlaybill(Brush brush, float x, float y, string word, string paper) =>
        DrawFrame(brush, x, y, 52, 74, paper, "#c08a68", word, Town.Cherry);

    private static void DrawCobbles(Brush brush)
    {
        brush.Wash(Outline.Rectangle(-40, FloorEdge, 720, 500), FloorEdge, 1136, "#c8a088", "#b08a7c");
        int row = 0;
        // Rows move apart with distance, by .239 metres after the first and about .32 at 4 metres,
        // while a stone stays .18 deep. The wash below shows in the joints.
        for (float z = 1.3f; z < Back; z += .2f + z * .03f, row++)
        {
            for (float x = -2.8f + row % 2 * .14f; x < 2.8f; x += .3f)
            {
                // The corners are projected one by one, so stones further away come out smaller
                // and flatter.
                var stone = Outline.Smooth([
                    Level.OnGround(x + .02f, z + .02f), Level.OnGround(x + .14f, z + .01f), Level.OnGround(x + .27f, z + .02f),
                    Level.OnGround(x + .28f, z + .1f),
                    Level.OnGround(x + .27f, z + .18f), Level.OnGround(x + .14f, z + .19f), Level.OnGround(x + .02f, z + .18f),
                    Level.OnGround(x + .01f, z + .1f),
                ]);
                brush.Form(stone, brush.AnyOf("#cda890", "#c49e88", "#d4b098"), depth: 2, cast: 0, line: .5f);
            }
        }
    }
}
