/*
 * Paints the forest shrine: DrawPlace layers trees, light and gate in picture coordinates, and
 * DrawFloor lays grass, stones and leaves in metres through StageFloor. Each goes from back to
 * front, and later steps count on covering the edges of earlier ones. Grass, stones, bushes and
 * leaves on the floor are scattered with the random choices of the brush, while trees and gate
 * stand at fixed places.
 */
using Quillfen.Packing.Drawing;
using static Quillfen.Packing.Places.StageFloor;

namespace Quillfen.Packing.Places;

/// <summary>A battle stage before the gate of the shrine in the forest.</summary>
internal static class ShrineStage
{
    /// <summary>
    /// Town has a Slate too, which RooftopStage uses; within this class the bare name means this
    /// one.
    /// </summary>
    private const string Vermilion = "#d9573f", Slate = "#43333f";

    /// <summary>
    /// The beams come after the distant forest and before the cedars, so the near trunks stand in
    /// front of the light. Haze drops from .6 to .3 for the nearer trees.
    /// </summary>
    public static void DrawPlace(Brush brush)
    {
        brush.Wash(null, 0, 270, "#8fc4a4", "#cfe4b0", "#f8f2c8");
        brush.Haze("#e4efc0", .6f, () => DrawDistantForest(brush));
        Sky.DrawBeams(brush, 90, -60, 420, "#fffbe0", .5f, 10, 34, 54);
        brush.Haze("#dcebb4", .3f, () => DrawCedars(brush));
        DrawGate(brush);
        DrawSacredRope(brush);
        Town.DrawLantern(brush, 160, 110, 36, Town.Cream, "祭");
        Town.DrawLantern(brush, 480, 110, 36, Town.Cream, "祭");
    }

    private static void DrawDistantForest(Brush brush)
    {
        for (int i = 0; i < 12; i++)
        {
            float x = -30 + i * 64;
            brush.Form(Outline.Polygon(x - 7, 280, x - 4, 0, x + 5, 0, x + 9, 280), "#7a6a58", line: .6f);
            // The product is taken before the remainder, so the heights are fixed but uneven: 70,
            // 107, 94 and 81 for the first four, and never more than 119.
            Greenery.DrawBush(brush, x + 20, 70 + i * 37 % 50, 58, 40, "#6fa05c", .5f);
        }
    }

    private static void DrawCedars(Brush brush)
    {
        // The trunks leave the gate free: the second ends at x 146 and the third starts at 496,
        // while the upper beam spans 158 to 482.
        foreach (float x in new[] { 14f, 118f, 520f, 640f })
        {
            var trunk = Outline.Smooth([
                .. Corner.At(x - 24, 290), new(x - 13, 200), .. Corner.At(x - 11, -10),
                .. Corner.At(x + 12, -10), new(x + 14, 200), .. Corner.At(x + 28, 290),
            ]);
            var moss = Shape.On(Outline.Oval(x - 10, 210, 12, 60), "#7fa850", .6f);
            brush.Form(trunk, "#7a5a48", [moss]);
            Greenery.DrawBush(brush, x - 10, 54, 74, 50, "#5f9650");
        }
    }

    /// <summary>
    /// The pillars come first so that the upper beam covers their heads at y 96. The tablet comes
    /// last because it overlaps both beams, from y 106 to 136.
    /// </summary>
    private static void DrawGate(Brush brush)
    {
        foreach (float x in new[] { 214f, 426f })
        {
            var plinth = Shape.On(Outline.Rectangle(x - 20, 250, 40, 50), "#3a2c34");
            brush.Form(Outline.Polygon(x - 13, 290, x - 10, 96, x + 10, 96, x + 13, 290), Vermilion, [plinth]);
        }

        brush.Form(Outline.Rectangle(196, 130, 248, 15), Vermilion);
        brush.Form(
            Outline.Smooth("166,74 166,74 240,86 320,88 400,86 474,74 474,74 482,96 482,96 400,106 320,108 240,106 158,96 158,96"),
            Vermilion, [Shape.On(Outline.Rectangle(150, 68, 340, 15), Slate)]);
        brush.Form(
            Outline.Rectangle(302, 106, 36, 30, 3), Slate, [Shape.Band(Outline.Rectangle(306, 110, 28, 22, 2), Town.Gold, 1.6f)]);
    }

    // With folded paper.
    private static void DrawSacredRope(Brush brush)
    {
        // The ends reach a few pixels into the pillars, so the rope looks tied to them; closed:
        // false keeps the curve from returning to its start.
        brush.Line(Outline.Smooth("222,150 270,170 320,176 370,170 418,150", closed: false), "#e8cf98", 7);
        foreach (float x in new[] { 256f, 298f, 342f, 384f })
        {
            // Two strips make the fold: the upper is 9 pixels wide, the lower sits 6 further
            // right, and they join where they overlap.
            var paper = Outline.Polygon(
                x, 168, x + 9, 168, x + 9, 180, x + 15, 180, x + 15, 194, x + 6, 194, x + 6, 182, x, 182);
            brush.Form(paper, "#fffaf0", cast: 1, line: .6f);
        }
    }

    /// <summary>
    /// Grass is sown over the whole width, and the stones then cover it except in their gaps. The
    /// last bar, from y 257 to 269, hides the ragged far edge in place of the bulbs of other
    /// stages.
    /// </summary>
    public static void DrawFloor(Brush brush)
    {
        DrawGround(brush, "#b4c488", "#93ac70");
        DrawGrass(brush);
        DrawFlagstones(brush);
        DrawEmblem(brush, "#6f7f58", "#fffbe4", .5f);
        DarkenEnds(brush, "#3f5a44", "#fffbe0");
        DrawBushes(brush);
        DrawFallenLeaves(brush);
        brush.Form(Outline.Rectangle(-40, FarY - 8, 720, 12), "#b9b294", depth: 1, cast: 6);
    }

    private static void DrawGrass(Brush brush)
    {
        for (int i = 0; i < 420; i++)
        {
            float z = brush.Between(8.6f, Far), x = brush.Between(-4.4f, 4.4f);
            var foot = OnFloor(x, z);
            // Blades shrink with distance, from about 11 pixels at z 8.6 to 5 at Far, and lean up
            // to 20 degrees from upright.
            var blade = Outline.Leaf(foot.X, foot.Y, MetreAt(z) * .06f, brush.Between(-110, -70));
            brush.Flat(blade, brush.AnyOf("#8fb060", "#c0d488", "#7c9c54"), .7f);
        }
    }

    private static void DrawFlagstones(Brush brush)
    {
        int row = 0;
        for (float z = 7.72f; z < Far - .2f; z += .78f, row++)
        {
            // Odd rows start .35 m further right so that the joints do not line up.
            for (float x = -2.9f + row % 2 * .35f; x < 2.6f; x += .96f)
            {
                DrawFlagstone(brush, x, z);
            }
        }
    }

    private static void DrawFlagstone(Brush brush, float x, float z)
    {
        // The skew moves one near corner in depth and one far corner sideways. At .04 m at most it
        // keeps the stone inside its cell of .96 by .78 m, so neighbours never touch.
        float skew = brush.Between(-.04f, .04f);
        var stone = Outline.Smooth([
            OnFloor(x + .07f, z + .08f + skew), OnFloor(x + .5f, z + .03f), OnFloor(x + .9f, z + .08f), OnFloor(x + .93f, z + .4f),
            OnFloor(x + .88f + skew, z + .7f), OnFloor(x + .48f, z + .75f), OnFloor(x + .08f, z + .7f), OnFloor(x + .03f, z + .4f),
        ]);
        string colour = brush.AnyOf("#d6d2b0", "#cfcdac", "#dbd6b6", "#cbcaa8");
        float mossX = OnFloor(x + brush.Between(0, 1), z + brush.Between(0, .7f)).X, mossY = OnFloor(x, z + .1f).Y;
        brush.Form(stone, colour, [Shape.On(Outline.Oval(mossX, mossY, 26, 9), "#9db870", .5f, blur: 3)], depth: 3, cast: 2, line: .5f);
    }

    // On both sides of the stones.
    private static void DrawBushes(Brush brush)
    {
        for (int i = 0; i < 26; i++)
        {
            // Turns 0 or 1 into -1 or 1, the left or right side.
            float side = brush.Dice.Next(2) * 2 - 1, z = brush.Between(9, Far);
            var foot = OnFloor(side * brush.Between(2.7f, 3.5f), z);
            // Size falls with distance as MetreAt does: about 35 by 23 at z 9 and 18 by 12 at Far.
            Greenery.DrawBush(brush, foot.X, foot.Y, 2600 / z * .12f, 2600 / z * .08f, brush.AnyOf("#86ad58", "#74a050"), .6f);
        }
    }

    private static void DrawFallenLeaves(Brush brush)
    {
        for (int i = 0; i < 16; i++)
        {
            var place = OnFloor(brush.Between(-2.6f, 2.6f), brush.Between(9, 17));
            brush.Flat(Outline.Leaf(place.X, place.Y, 7, brush.Between(0, 360)), brush.AnyOf("#e8a24c", "#d9694c", "#f2cf70"), .8f);
        }
    }
}
