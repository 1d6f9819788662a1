/*
 * Paints the street of shops: DrawPlace sets sky, houses and bunting, and DrawFloor lays the
 * paving, emblem and bulbs. The houses are seen through a camera of their own at eye level, while
 * the floor uses the high one of StageFloor, so the two meet only at the floor's far edge.
 */
using System.Numerics;
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.RoofKind;
using static Quillfen.Packing.Places.ShopCover;
using static Quillfen.Packing.Places.StageFloor;

namespace Quillfen.Packing.Places;

/// <summary>A battle stage before the shops of the town.</summary>
internal static class StreetStage
{
    private static readonly Front[] Houses =
    [
        new(3.6f, 2, "#f3c49a", Town.Wood, Flat, Awning, Town.Velvet),
        new(4f, 3, "#f6dfae", "#6f7f5a", Gable, Awning, Town.Cherry),
        new(4.2f, 2, "#eab2a0", Town.DarkWood, Eave, Noren, "#3f5f8c"),
        new(4.4f, 3, "#cfd7bc", Town.Wood, Gable, Awning, "#e08a3c"),
    ];

    public static void DrawPlace(Brush brush, Hour hour)
    {
        Sky.Draw(brush, hour, 260);
        brush.Haze("#fbe6c4", .16f, () => DrawHouses(brush));
        Town.DrawBunting(brush, new(-40, 92), new(330, 100), 34, 22);
        Town.DrawBunting(brush, new(310, 100), new(690, 88), 38, 22);
    }

    private static void DrawHouses(Brush brush)
    {
        // The wall runs to the right from x -8 at 11 m, which is 145 pixels left of the picture.
        // Its foot falls near y 417, far below the floor's edge at 265, so the floor hides the
        // mismatch of the cameras. Ink is state of the brush and has to be set before DrawRow.
        var wall = new Wall(brush, new(320, 330, 640, 1.5f), new(-8, 0, 11), Vector3.UnitX, -Vector3.UnitZ);
        brush.Ink = 1.2f;
        House.DrawRow(wall, Houses);
    }

    public static void DrawFloor(Brush brush)
    {
        DrawGround(brush, "#f0cfa4", "#e4b88c");
        DrawPavement(brush);
        DrawEmblem(brush, "#b9664a", "#fff3d8", .42f);
        DarkenEnds(brush, "#a8604c", "#fff6dc");
        DrawBulbs(brush, "#0f4f50");
    }

    private static void DrawPavement(Brush brush)
    {
        int row = 0;
        for (float z = 8.1f; z < Far; z += .5f, row++)
        {
            // Odd rows move by half a stone, .42 of .84 m, as in brickwork.
            for (float x = -4.6f + row % 2 * .42f; x < 4.6f; x += .84f)
            {
                var stone = PavingStone(x, z);
                brush.Flat(stone, "#a8705c", .5f);
                // Transform changes the path in place, so the dark copy has to be painted first.
                // The light one then lies up and to the left, and a dark sliver remains at the
                // lower right.
                stone.Transform(SKMatrix.CreateTranslation(-.9f, -1.7f));
                brush.Flat(stone, brush.AnyOf("#f2d2aa", "#ecc8a0", "#f5dab6", "#e9c3a0"), .98f);
            }
        }
    }

    /// <summary>
    /// Corners are listed twice and the middles of the sides once, .01 to .02 m further out, for
    /// slightly bulging sides. The outline stays within .84 by .5 m, which leaves a narrow joint.
    /// </summary>
    private static SKPath PavingStone(float x, float z)
    {
        SKPoint farLeft = OnFloor(x + .03f, z + .47f), farRight = OnFloor(x + .81f, z + .47f);
        SKPoint nearLeft = OnFloor(x + .03f, z + .04f), nearRight = OnFloor(x + .81f, z + .04f);
        return Outline.Smooth([
            nearLeft, nearLeft, OnFloor(x + .42f, z + .02f), nearRight, nearRight, OnFloor(x + .82f, z + .25f),
            farRight, farRight, OnFloor(x + .42f, z + .49f), farLeft, farLeft, OnFloor(x + .02f, z + .25f),
        ]);
    }
}
