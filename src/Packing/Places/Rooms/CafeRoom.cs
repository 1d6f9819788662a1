/*
 * Paints a café in two passes: Draw lays down wall, floor, counter and daylight, and DrawLamps
 * adds three hanging lamps. Draw works from back to front, since later shapes cover earlier ones.
 * DrawWall and its helpers use coordinates on the back wall with y = 0 at its foot, while
 * DrawCounter and its helpers use centimetres from the counter's foot; in both, negative y is up.
 * DrawLamps takes no camera and works in fixed picture coordinates.
 */
using Quillfen.Packing.Drawing;
using static Quillfen.Packing.Places.Furniture;
using static Quillfen.Packing.Places.Interior;
using static Quillfen.Packing.Places.StoryRooms;
using static Quillfen.Packing.Places.Trinkets;

namespace Quillfen.Packing.Places;

/// <summary>The café on the corner, with its counter before a green panelled wall.</summary>
internal static class CafeRoom
{
    public static void Draw(Brush brush, Camera camera)
    {
        // The wall is laid out for Level, so it is moved by the difference between the two
        // horizons: a camera with Y 540 against Level's 500 pushes it down by 40. The floor and
        // the counter need no such shift, because they are projected through the camera.
        brush.At(0, camera.Y - Level.Y, 1, () =>
        {
            brush.Wash(null, 0, FloorEdge, "#7f8f78", "#a8b090");
            OnBackWall(brush, () => DrawWall(brush));
        });
        DrawFloorboards(brush, camera, Back, "#a8705a", "#a06850", "#b07a62", "#a46c54");
        Put(brush, camera, .5f, 3.9f, () => DrawCounter(brush));
        DrawSunlight(brush, camera, -1.7f, 3.8f, .9f, 1.5f, "#ffdca0", .7f);
        Sky.DrawBeams(brush, 40, 300, 640, "#ffe0a8", .3f, 40, 58);
    }

    public static void DrawLamps(Brush brush)
    {
        foreach (var (x, y) in new[] { (96f, 150f), (262f, 190f), (606f, 150f) })
        {
            DrawPendantLamp(brush, x, 0, y, 38, "#c9604f");
            brush.Shine(() =>
            {
                brush.Glow(x, y + 16, 150, 130, "#ffc870", .8f);
                // Lies over the bulb, which DrawPendantLamp has put at y + 3.8 with a radius of
                // 12.9.
                brush.Flat(Outline.Oval(x, y + 5, 12), "#fff6d4");
            });
        }
    }

    private static void DrawWall(Brush brush)
    {
        for (float x = -260; x < 260; x += 30)
        {
            brush.Form(
                Outline.Rectangle(x, -480, 29, 480), brush.AnyOf("#8f9c82", "#879478", "#97a48a"), depth: 1, cast: 0, line: .45f);
        }

        new RoomWindow(brush, -232, -322, 118, 196) { Hour = Hour.Evening, Wood = "#f3dcb8" }.Draw();
        // Gives boards at -300, -242 and -184, below the menu, which ends at -344.
        for (float y = -300; y < -180; y += 58)
        {
            DrawShelf(brush, y);
        }

        DrawMenu(brush);
    }

    /// <summary>
    /// Inside this class the name DrawShelf means this method and hides the one imported from
    /// Furniture.
    /// </summary>
    private static void DrawShelf(Brush brush, float y)
    {
        brush.Form(Outline.Rectangle(-86, y, 320, 8, 1), Town.LightWood);
        // The step is picked anew each round, so a board holds between 13 and 18 pieces. Stopping
        // at 226 keeps the last one on the board, which ends at 234.
        for (float x = -78; x < 226; x += brush.Between(17, 24))
        {
            if (brush.Dice.Next(3) == 0)
            {
                DrawJar(brush, x + 4, y, brush.AnyOf("#7a4a3a", "#e0a048", "#8a9a5c", "#c9604f"));
            }
            else
            {
                DrawCup(brush, x + 4, y, brush.AnyOf(Town.Cream, "#c9604f", "#5f86a0", "#e8c070"), 1.15f);
            }
        }
    }

    private static void DrawMenu(Brush brush)
    {
        brush.Form(Outline.Rectangle(8, -430, 150, 86, 3), Town.LightWood);
        brush.Form(Outline.Rectangle(14, -424, 138, 74, 1), "#33463f", depth: 1, cast: 0);
        brush.Flat(Lettering.Word("本日の珈琲", 83, -400, 17), Town.Cream);
        brush.Flat(Lettering.Word("街角ブレンド", 83, -378, 13), "#ffd98a");
        brush.Flat(Lettering.Word("プリンもあります", 83, -360, 11), "#f0c8b0");
    }

    private static void DrawCounter(Brush brush)
    {
        DrawShadow(brush, 180);
        brush.Form(Outline.Rectangle(-130, -104, 300, 104, 2), "#8f5a48");
        for (float x = -126; x < 166; x += 42)
        {
            brush.Form(Outline.Rectangle(x + 3, -92, 36, 82, 2), "#9c6650", depth: 2, cast: 0, line: .6f);
        }

        // The pot, the pudding's plate and the cups are placed by this top edge at -114, so their
        // numbers must move with it.
        brush.Form(Outline.Rectangle(-138, -114, 316, 13, 3), "#d29a6c");
        DrawCoffeePot(brush);
        DrawPudding(brush);
        DrawCup(brush, 112, -114, Town.Cream, 1.5f);
        DrawCup(brush, 136, -114, Town.Cherry, 1.5f);
    }

    private static void DrawCoffeePot(Brush brush)
    {
        brush.Form(Outline.Rectangle(-100, -150, 34, 36, 3), "#c8b090", [Shape.On(Outline.Rectangle(-100, -136, 34, 6, 2), Town.Cherry)]);
        brush.Form(Outline.Oval(-83, -154, 17, 6), "#d8c4a4");
        brush.Form(Outline.Rectangle(-62, -140, 6, 26, 2), "#b89a78");
    }

    // On a plate below a dome of glass.
    private static void DrawPudding(Brush brush)
    {
        brush.Form(Outline.Rectangle(30, -120, 52, 7, 3), Town.Cream);
        brush.Form(
            Outline.Polygon(36, -120, 76, -120, 70, -134, 42, -134), "#f2c26c",
            [Shape.On(Outline.Rectangle(36, -134, 40, 5, 2), "#8a4a34")]);
        brush.Line(Outline.Parse("M30,-120 C30,-152 82,-152 82,-120"), "#ffffff", 2, .8f, brush: false);
        // The dome's curve peaks at -144, short of its control points at -152, so a knob at -147
        // with radius 4 touches the glass.
        brush.Form(Outline.Oval(56, -147, 4), Town.Gold);
    }
}
