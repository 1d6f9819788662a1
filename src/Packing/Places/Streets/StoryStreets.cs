/*
 * Builds two street scenes, one sunny and one rainy, each from three layers: the sky, the street,
 * and what is nearest to the viewer. Both streets share DrawShops and DrawPavement, which place
 * things in metres through the camera Level. Puddles, rain and the glow of the shops are set in
 * picture units instead and do not follow the camera. Within a layer, later calls paint over
 * earlier ones.
 */
using System.Numerics;
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.Interior;
using static Quillfen.Packing.Places.RoofKind;
using static Quillfen.Packing.Places.ShopCover;

namespace Quillfen.Packing.Places;

/// <summary>Quiet streets of stories, in sun and rain: three shops across the street.</summary>
internal static class StoryStreets
{
    /// <summary>
    /// The distance of the house fronts. The pavement ends here too, so both have to use the same
    /// value.
    /// </summary>
    private const float ShopsAt = 7.2f;

    public static Scene Sunny() => new("story-street", Hour.Day,
        new("far", brush => Sky.Draw(brush, Hour.Day, 420), IsGraded: false),
        new("street", brush =>
        {
            // Only the shops are drawn within the haze; pavement, tree and bench come after it and
            // stay clear. The row starts left of the middle, at -5.3 m, and its three widths bring
            // it to 6 m.
            brush.Haze("#fbe6c4", .2f, () => DrawShops(
                brush, -5.3f,
                new(3.6f, 2, "#f6dfae", Town.DarkWood, Gable, Awning, Town.Velvet),
                new(3.9f, 2, "#f0b8a0", Town.Wood, Eave, Noren, "#3f5f8c"),
                new(3.8f, 2, "#cfd9c0", "#6a5a4e", Gable, Awning, Town.Cherry)));
            DrawPavement(brush, "#f0cfa6", "#ebc69e", "#f3d8b2", "#e8c09c");
            brush.Wash(Outline.Rectangle(-40, 610, 720, 60, 0), 610, 690, "#558a4a44", "#008a4a44");
            brush.Ink = 1.4f;
            Put(brush, Level, 1.9f, 5.4f, () => Greenery.DrawTree(brush, 1.25f, "#7fae5c"));
            Put(brush, Level, -1.3f, 5.6f, () => Furniture.DrawBench(brush));
        }),
        new("near", brush =>
        {
            Town.DrawLamp(brush, 40, 880, 132);
            Town.DrawBunting(brush, new(-40, 150), new(690, 190), 60, 22);
        }, IsInFront: true));

    public static Scene Rainy() => new("story-rain", Hour.Rain,
        new("far", brush => Sky.Draw(brush, Hour.Rain, 420), IsGraded: false),
        new("street", brush =>
        {
            brush.Haze("#d8dcd8", .2f, () => DrawShops(
                brush, -5.7f,
                new(3.9f, 2, "#e8c8a8", Town.DarkWood, Eave, Noren, Town.Velvet),
                new(3.6f, 2, "#d8d4c0", Town.Wood, Gable, Awning, "#3f6f9c"),
                new(4.1f, 2, "#e8b8a0", "#6a5a4e", Eave, Awning, Town.Cherry)));
            DrawPavement(brush, "#d4c4b4", "#cabaac", "#dccebe", "#c4b6aa");
            DrawPuddles(brush);
            brush.Shine(() => DrawLightsOfShops(brush));
            Town.DrawLamp(brush, 586, 800, 112);
        }),
        new("rain", brush =>
        {
            DrawDrops(brush);
            DrawSplashes(brush);
        }, IsGraded: false, IsInFront: true));

    private static void DrawShops(Brush brush, float from, params Front[] fronts)
    {
        brush.Ink = 1.4f;
        House.DrawRow(new Wall(brush, Level, new(from, 0, ShopsAt), Vector3.UnitX, -Vector3.UnitZ), fronts);
    }

    // Rows of stones, each next one shifted by half a stone and longer the farther it is away.
    private static void DrawPavement(Brush brush, params string[] colours)
    {
        // The height in the picture at which the walls meet the ground; the wash below it shows
        // through as the joints between the stones.
        float edge = Level.OnGround(0, ShopsAt).Y;
        int row = 0;
        brush.Wash(Outline.Rectangle(-40, edge, 720, 700, 0), edge, 1136, "#e0b48c", "#d4a482");
        // The step grows slightly faster with z than the stone's depth does, so joints widen with
        // distance. The first row starts at 1.3 m with stones 0.284 m deep, and the next one 0.306
        // m farther on.
        for (float z = 1.3f; z < ShopsAt; z += .26f + z * .035f, row++)
        {
            for (float x = -4.2f + row % 2 * .24f; x < 4.2f; x += .5f)
            {
                brush.Form(Stone(x, z, .24f + z * .034f), brush.AnyOf(colours), depth: 1.6f, cast: 0, line: .5f);
            }
        }
    }

    private static SKPath Stone(float x, float z, float depth)
    {
        // Points are set on the ground in metres and only then projected, so that stones narrow
        // with distance. They span 0.45 m of each 0.5 m step.
        SKPoint nearLeft = Level.OnGround(x + .02f, z + .02f), nearRight = Level.OnGround(x + .47f, z + .02f);
        SKPoint farLeft = Level.OnGround(x + .02f, z + depth), farRight = Level.OnGround(x + .47f, z + depth);
        // Corners are given twice and the middles of the sides once, 1 cm farther out, which makes
        // the sides swell a little.
        return Outline.Smooth([
            nearLeft, nearLeft, Level.OnGround(x + .24f, z + .01f), nearRight, nearRight, Level.OnGround(x + .48f, z + depth * .5f),
            farRight, farRight, Level.OnGround(x + .24f, z + depth + .01f), farLeft, farLeft, Level.OnGround(x + .01f, z + depth * .5f)
        ]);
    }

    private static void DrawPuddles(Brush brush)
    {
        foreach (var (x, y, size) in new[]
        {
            (170f, 760f, 150f), (470f, 700f, 110f), (420f, 860f, 190f), (90f, 940f, 160f), (560f, 1010f, 150f)
        })
        {
            // The outline is in shares of size: a puddle of 150 at (170, 760) runs from x = 20 to
            // 320, and its wash from y = 739 to 781.
            var water = new ScaledOutline(x, y, size).Smooth("-1,0 -.5,-.13 .2,-.1 .8,-.14 1,.02 .4,.13 -.4,.12");
            brush.Wash(water, y - size * .14f, y + size * .14f, "#c4ccd0", "#a4b0bc");
            brush.Line(water, "#f4f8fa", 1.6f, .55f, brush: false);
            // Inside keeps the glow within the water's edge. Each round has its own water, x, y
            // and size, so this action holds on to its own puddle.
            brush.Shine(() => brush.Inside(water, () => DrawReflections(brush, x, y, size)));
            for (int i = 0; i < 3; i++)
            {
                float middle = x + brush.Between(-.6f, .6f) * size, height = y + brush.Between(-.04f, .05f) * size;
                brush.Line(Outline.Oval(middle, height, brush.Between(7, 15), brush.Between(2, 4)), "#f0f8ff", 1.3f, .8f, brush: false);
            }
        }
    }

    // Puddles hold the light of the shops.
    private static void DrawReflections(Brush brush, float x, float y, float size)
    {
        for (int i = 0; i < 4; i++)
        {
            // Four lights at -0.66, -0.24, 0.18 and 0.6 of size from the middle, hence spread
            // alike in small and large puddles.
            brush.Glow(x - size * .66f + i * size * .42f, y - size * .04f, size * .17f, size * .12f, "#ffc070", .55f);
        }
    }

    private static void DrawLightsOfShops(Brush brush)
    {
        for (int i = 0; i < 4; i++)
        {
            // Fixed places in the picture, at x = 70, 240, 410 and 580: if the shops or the camera
            // move, these have to be moved by hand.
            brush.Glow(70 + i * 170, 640, 130, 40, "#ffb868", .5f);
        }
    }

    private static void DrawDrops(Brush brush)
    {
        for (int i = 0; i < 240; i++)
        {
            float x = brush.Between(-60, 720), y = brush.Between(-40, 1136), length = brush.Between(16, 54);
            // Each drop leans left by a fifth of its length, so all fall at the same slant.
            brush.Line(
                Outline.Polygon(x, y, x - length * .2f, y + length), "#f4faff", brush.Between(.7f, 1.9f), brush.Between(.2f, .6f),
                brush: false);
        }
    }

    private static void DrawSplashes(Brush brush)
    {
        for (int i = 0; i < 60; i++)
        {
            // Rings lower in the picture are nearer and larger: the scale is 0.43 at 690 and 1.89
            // at 1126. The range of y must stay below the line at 560, where it reaches zero.
            float y = brush.Between(690, 1126), scale = (y - 560) / 300;
            brush.Line(
                Outline.Oval(brush.Between(-30, 670), y, brush.Between(5, 10) * scale, brush.Between(1.4f, 2.4f) * scale), "#f4faff", 1.1f,
                brush.Between(.3f, .7f), brush: false);
        }
    }
}
