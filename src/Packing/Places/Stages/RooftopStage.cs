/*
 * Paints the festival terrace and the roofs behind it. The sky has a method of its own because
 * Stages adds it as a separate, ungraded layer, so DrawPlace must not paint one. DrawPlace sets
 * three rows of houses from far to near, and DrawFloor covers tiles with the terrace and then adds
 * emblem and lights. Walls, roofs, tiles and windows vary through the random choices of the brush.
 */
using Quillfen.Packing.Drawing;
using static Quillfen.Packing.Places.StageFloor;

namespace Quillfen.Packing.Places;

/// <summary>A battle stage on a terrace above the roofs, on the night of the festival.</summary>
internal static class RooftopStage
{
    public static void DrawSky(Brush brush)
    {
        Sky.Draw(brush, Hour.Night, 300, 226, 122);
        brush.Glow(320, 300, 480, 120, "#f0a878", .4f);
    }

    public static void DrawPlace(Brush brush)
    {
        for (int row = 0; row < 3; row++)
        {
            // Haze falls from .5 through .3 to .1 as the rows come nearer. The lambda captures the
            // loop variable itself, so it has to run before row changes.
            brush.Haze("#8a90c8", .5f - row * .2f, () => DrawHouses(brush, row));
        }

        Town.DrawBunting(brush, new(-40, 96), new(350, 120), 30, 20, bulbs: true);
        Town.DrawBunting(brush, new(340, 120), new(690, 92), 30, 20, bulbs: true);
    }

    // Row 0 is the farthest.
    private static void DrawHouses(Brush brush, int row)
    {
        // The step stands in the body because it depends on the random width; 4 pixels less than
        // the width makes neighbours overlap.
        for (float x = -50 - row * 20; x < 690;)
        {
            float width = brush.Between(60, 110), height = brush.Between(50, 120) - row * 12;
            // Farther rows are raised by 26 pixels each so that they look over the nearer ones:
            // eaves lie at y 128 to 198 in row 0 and 204 to 274 in row 2.
            DrawHouse(brush, x, 300 - height - (2 - row) * 26, width);
            x += width - 4;
        }
    }

    private static void DrawHouse(Brush brush, float x, float eaves, float width)
    {
        brush.Form(
            Outline.Rectangle(x, eaves, width, 320 - eaves), brush.AnyOf("#e8b898", "#d8c8a8", "#c8a8a0", "#b8c0a8"), cast: 0);
        brush.Form(
            Outline.Polygon(x - 7, eaves + 2, x + width * .5f, eaves - width * .34f, x + width + 7, eaves + 2),
            brush.AnyOf("#b8604c", Town.Slate, "#8a5a50"));
        // One house in three gets a chimney. It follows the roof because its foot stands on the
        // slope, just above the eaves.
        if (brush.Dice.Next(3) == 0)
        {
            brush.Form(Outline.Rectangle(x + width * .68f, eaves - width * .36f, 11, width * .3f), "#9a6a58");
        }

        // The limit keeps the last pane inside the wall: a width of 60 gives columns at 0 and 22,
        // and the second pane ends at 43. A third of the places stay bare wall.
        for (float column = 0; column < width - 22; column += 22)
        {
            for (int floor = 0; floor < 2; floor++)
            {
                if (brush.Dice.Next(3) > 0)
                {
                    DrawLitWindow(brush, x + 10 + column, eaves + 14 + floor * 26);
                }
            }
        }
    }

    private static void DrawLitWindow(Brush brush, float x, float y)
    {
        var pane = Outline.Rectangle(x, y, 11, 16, 2);
        brush.Form(pane, "#7f98b0", depth: 0, cast: 0, line: .5f);
        brush.Shine(() => brush.Wash(pane, pane.TightBounds.Top, pane.TightBounds.Bottom, "#ffdf98", "#ffb858"));
    }

    /// <summary>
    /// The terrace has to follow the tiles, whose inner ends run under it. The lanterns follow
    /// DarkenEnds so that their colours are not dimmed.
    /// </summary>
    public static void DrawFloor(Brush brush)
    {
        DrawGround(brush, "#8f8aa0", "#7a7590");
        DrawRoofTiles(brush);
        DrawTerrace(brush);
        DrawEmblem(brush, "#8f5a58", "#fff0d0", .42f);
        DarkenEnds(brush, "#3a3a60", "#ffe8c0");
        DrawLanterns(brush, -1);
        DrawLanterns(brush, 1);
        brush.Shine(() =>
        {
            brush.Glow(320, 560, 360, 270, "#ffc890", .34f);
            brush.Glow(320, 225, 420, 80, "#ffb878", .26f);
        });
        DrawBulbs(brush, "#5a4058");
    }

    // On both sides of the terrace.
    private static void DrawRoofTiles(Brush brush)
    {
        for (float z = 8.2f; z < Far; z += .36f)
        {
            for (float x = -4.6f; x < 4.6f; x += .44f)
            {
                // Skips tiles that the terrace would hide. The .2 allows for x being a tile's left
                // edge: the tile at -2.84 stays and ends at -2.4, the one at 2.44 stays too, and
                // both slip under the edges at 2.62.
                if (MathF.Abs(x + .2f) < 2.5f)
                {
                    continue;
                }

                var tile = Outline.Smooth([
                    OnFloor(x, z + .42f), OnFloor(x, z + .42f), OnFloor(x + .44f, z + .42f), OnFloor(x + .44f, z + .42f),
                    OnFloor(x + .42f, z + .1f), OnFloor(x + .22f, z), OnFloor(x + .02f, z + .1f),
                ]);
                brush.Form(tile, brush.AnyOf("#8f9ab0", "#8791a8", "#98a2b8"), depth: 3, cast: 3, line: .7f);
            }
        }
    }

    private static void DrawTerrace(Brush brush)
    {
        // Without the .1 another row would start at z 17.42 and end near y 249, above the bar of
        // DrawBulbs, whose top is at 257.
        for (float z = 7.82f; z < Far - .1f; z += .48f)
        {
            string colour = brush.AnyOf("#d8b494", "#d0aa8a", "#e0be9e");
            brush.Form(Board(-2.62f, 2.62f, z, z + .46f), colour, Grain(brush, -2.6f, 2.6f, z), depth: 1.5f, cast: 2, line: .6f);
        }
    }

    // On posts along one side of the terrace.
    private static void DrawLanterns(Brush brush, int side)
    {
        for (float z = 9.2f; z < Far; z += 2.7f)
        {
            var foot = OnFloor(side * 2.66f, z);
            float metre = MetreAt(z);
            brush.Form(Outline.Rectangle(foot.X - .04f * metre, foot.Y - .62f * metre, .08f * metre, .64f * metre, 2), "#7a5048");
            Town.DrawLantern(brush, foot.X, foot.Y - .6f * metre, .3f * metre, brush.AnyOf("#e2553f", Town.Cream));
            // The side is -1 or 1, so the glow moves 20 pixels from the post towards the middle of
            // the terrace.
            brush.Shine(() => brush.Glow(foot.X - side * 20, foot.Y, metre * .9f, metre * .5f, "#ffa850", .5f));
        }
    }
}
