/*
 * Paints a living room seen through the fixed camera Level. Draw builds it from the back: wall,
 * floor, shelf, sofa and then the light that falls over them. DrawForeground adds a lamp and a
 * palm that belong in front, so it has to run after Draw. What hangs on the wall is placed in wall
 * coordinates with y = 0 at the foot, while furniture goes through Put in metres on the floor.
 */
using Quillfen.Packing.Drawing;
using static Quillfen.Packing.Places.Furniture;
using static Quillfen.Packing.Places.Interior;
using static Quillfen.Packing.Places.StoryRooms;
using static Quillfen.Packing.Places.Trinkets;

namespace Quillfen.Packing.Places;

/// <summary>A room at somebody's home, with sofa and shelf.</summary>
internal static class LivingRoom
{
    public static void Draw(Brush brush)
    {
        brush.Wash(null, 0, FloorEdge, "#eec7a4", "#f8e0bf");
        OnBackWall(brush, () => DrawWall(brush));
        DrawFloorboards(brush, Level, Back, "#c98f68", "#c1865f", "#d09a72", "#c68b63");
        // Darkens the floor where it meets the wall. Both colours are the same but for their
        // alpha, which falls from 77 to 00, so the shade fades out over 50 units. It precedes the
        // furniture, which therefore stays unshaded.
        brush.Wash(Outline.Rectangle(-40, FloorEdge, 720, 50), FloorEdge, FloorEdge + 50, "#777a3a38", "#007a3a38");
        // The farther piece comes first: the shelf at 4.25 m, then the sofa at 4.0 m.
        Put(brush, Level, 1.42f, 4.25f, () => DrawShelf(brush, 96, 190, 5, (row, x, y) => FillShelf(brush, row, x, y)));
        Put(brush, Level, -1.15f, 4.0f, () => DrawSofa(brush, "#c9695c", 150));
        DrawSunlight(brush, Level, -1.7f, 3.9f, 1.1f, 1.4f);
        Sky.DrawBeams(brush, 60, 260, 640, "#fff4cc", .34f, 38, 55);
    }

    public static void DrawForeground(Brush brush)
    {
        DrawPendantLamp(brush, 360, 0, 206, 44, "#f0c890");
        Put(brush, Level, 1.15f, 2.6f, () => DrawPlant(brush, .9f, "#5f86a0"));
    }

    private static void DrawWall(Brush brush)
    {
        DrawWallpaper(brush);
        foreach (float post in new[] { -250f, -60f, 130f, 246f })
        {
            brush.Form(Outline.Rectangle(post, -480, 15, 480), "#8f6048");
        }

        brush.Form(Outline.Rectangle(-260, -372, 520, 15), "#9a6a50");
        new RoomWindow(brush, -218, -318, 132, 178) { Wood = "#f6e4c8", Curtains = "#f7cfa8" }.Draw();
        // Covers the lower ends of the posts, which run down to the floor.
        DrawWainscot(brush);
        DrawFrame(brush, -28, -286, 58, 74, "#cfe0d0");
        DrawFrame(brush, 44, -268, 44, 52, "#ffd9a0", ink: "#5f86a0");
        DrawFrame(brush, -20, -200, 40, 34, "#f7dfc0", ink: "#7f9a5c");
    }

    private static void DrawWallpaper(Brush brush)
    {
        for (float x = -260; x < 260; x += 26)
        {
            // The last row lies at -110, just above the wainscot's rail at -90.
            for (float y = -470; y < -100; y += 40)
            {
                brush.Flat(Outline.Leaf(x, y, 5, -60), "#d99a7c", .3f);
            }
        }
    }

    private static void DrawWainscot(Brush brush)
    {
        brush.Form(Outline.Rectangle(-260, -84, 520, 84), "#a87456", cast: 0);
        // Ten panels of 52 fill the 520 exactly; each leaves 5 free on either side.
        for (float x = -260; x < 260; x += 52)
        {
            brush.Form(Outline.Rectangle(x + 5, -74, 42, 64, 2), "#b88262", depth: 2, cast: 0, line: .6f);
        }

        brush.Form(Outline.Rectangle(-260, -90, 520, 9), "#c4906c");
    }

    /// <summary>
    /// Furniture.DrawShelf calls this for rows 0, 2 and 4 only, so the lower two share one
    /// arrangement. With x at -40 the books span 8 to 36, inside the niche that ends at 43.
    /// </summary>
    private static void FillShelf(Brush brush, int row, float x, float y)
    {
        if (row == 0)
        {
            DrawJar(brush, x + 12, y, "#e0a048");
            DrawJar(brush, x + 34, y, "#c9604f");
            DrawPottedPlant(brush, x + 60, y);
        }
        else
        {
            DrawCup(brush, x + 10, y, Town.Cream, 1.2f);
            DrawCup(brush, x + 34, y, "#5f86a0", 1.2f);
            DrawBooks(brush, x + 48, y, 28);
        }
    }
}
