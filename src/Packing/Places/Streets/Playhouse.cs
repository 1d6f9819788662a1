/*
 * Paints a theatre front on a Wall that is centred on x = 0 at the given distance and faces the
 * viewer. Draw goes from the gable over columns and windows to the canopy and doors, so that
 * nearer parts cover the front behind them. Lamplight goes to brush.Shine, apart from the painted
 * surfaces.
 */
using System.Numerics;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>The theatre at the end of the home street, 11 m wide.</summary>
internal static class Playhouse
{
    public static void Draw(Brush brush, Camera camera, float distance)
    {
        var wall = new Wall(brush, camera, new(-5.5f, 0, distance), Vector3.UnitX, -Vector3.UnitZ);
        brush.Ink = 0.9f;
        DrawGable(wall);
        DrawColumns(wall);
        for (int i = 0; i < 3; i++)
        {
            // The path's y runs down and Lay turns it up: 2.4 m of straight side and an arch of
            // 0.7 m, from 4.8 to 7.9 m, between canopy and beam. A chance of 1 lights each window.
            Windows.DrawPane(brush, wall.Lay(Outline.Parse("M0,0 V-2.4 A0.7,0.7 0 0 1 1.4,-2.4 V0 Z"), 1.5f + i * 3.3f, 4.8f, 1), 1);
        }

        DrawCanopy(wall);
        for (int i = 0; i < 3; i++)
        {
            brush.Form(wall.Rectangle(1.5f + i * 3.3f, 0, 1.5f, 2.7f, .05f), "#7a3040", depth: 1);
        }
    }

    // With a round roof and a clock.
    private static void DrawGable(Wall wall)
    {
        const float reach = .3f;
        // Centimetres: 1100 is the full 11 m. The doubled points are the four corners of the
        // front.
        wall.Brush.Form(
            wall.Smooth("0,0 0,0 0,1050 0,1050 200,1080 260,1240 550,1400 840,1240 900,1080 1100,1050 1100,1050 1100,0 1100,0"), "#f4cf96");
        wall.Brush.Form(
            wall.Smooth("170,1050 170,1050 180,1290 550,1480 920,1290 930,1050 930,1050 840,1110 550,1340 260,1110", reach), Town.Teal);
        // The long hand points up and the short one right: three o'clock.
        wall.Brush.Form(
            wall.Circle(5.5f, 10.9f, 1.05f, reach), Town.Cream,
            [
                Shape.On(wall.Rectangle(5.46f, 10.9f, .09f, .8f, reach), Town.Ink),
                Shape.On(wall.Rectangle(5.46f, 10.86f, .55f, .09f, reach), Town.Ink)
            ]);
    }

    private static void DrawColumns(Wall wall)
    {
        foreach (float x in new[] { .5f, 2.9f, 7.3f, 9.7f })
        {
            wall.DrawBox(x, 0, .8f, 8.6f, .35f, Town.Cream);
        }

        // Painted last, since it covers the column tops, which end 0.1 m above its lower edge.
        wall.DrawBox(-.2f, 8.5f, 11.4f, .6f, .6f, "#d9895a");
    }

    // With a row of bulbs.
    private static void DrawCanopy(Wall wall)
    {
        var brush = wall.Brush;
        brush.Form(wall.Rectangle(1.2f, 3.2f, 8.6f, 1.1f, .7f), Town.Cherry, depth: 1);
        foreach (var bulb in Bulbs(wall, .16f))
        {
            brush.Form(bulb, "#fff0b8", depth: 0, cast: 0, line: .4f);
        }

        brush.Shine(() =>
        {
            var middle = wall.At(5.5f, 4);
            brush.Glow(middle.X, middle.Y, 130, 90, "#ffb050", .6f);
            // Slightly larger than the painted bulbs, so that the light covers their rims.
            foreach (var bulb in Bulbs(wall, .17f))
            {
                brush.Flat(bulb, "#fff6d0");
            }
        });
    }

    private static IEnumerable<SKPath> Bulbs(Wall wall, float radius)
    {
        for (float x = 1.5f; x < 9.8f; x += .6f)
        {
            yield return wall.Circle(x, 3.75f, radius, .72f);
        }
    }
}
