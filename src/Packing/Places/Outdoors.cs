/*
 * Builds two street scenes as lists of named layers whose drawing runs later, when a layer is
 * given a brush. Both share Shops for the row of houses and Pavement for the ground, and both use
 * depth 7.2 for the foot of the houses, so the stones end where the walls begin. Within the street
 * layer the order is houses, paving, then what stands or lies on it, since later strokes cover
 * earlier ones.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.Furniture;
using static Quillfen.Packing.Places.Interior;

namespace Quillfen.Packing.Places;

/// <summary>Quiet streets in sun and rain.</summary>
public static class Outdoors
{
    /// <summary>
    /// Lines the fronts up from left to right along a wall at depth z. x is the sum of the widths
    /// so far: 3.6, 3.9 and 3.8 put the houses at 0, 3.6 and 7.5, and with from at -5.3 the row
    /// ends at 6.
    /// </summary>
    private static void Shops(Brush brush, Front[] fronts, float z, float from)
    {
        var wall = new Wall(brush, Level, new(from, 0, z), new(1, 0, 0), new(0, 0, -1));
        brush.Ink = 1.4f;
        float x = 0;
        foreach (var f in fronts)
        {
            House.Draw(wall, x, f);
            x += f.Width;
        }
    }

    private static void Pavement(Brush brush, float back, string[] stones)
    {
        SKPoint G(float x, float z) => Level.At(new(x, 0, z));
        int row = 0;
        brush.Wash(Outline.Rectangle(-40, G(0, back).Y, 720, 700, 0), G(0, back).Y, 1136, "#e0b48c", "#d4a482");
        // Rows deepen with distance: at z 1.3 the step is .3055 and a stone .2842 deep, so a joint
        // of about .02 stays open and shows the wash below.
        for (float z = 1.3f; z < back; z += .26f + z * .035f, row++)
        {
            // Odd rows start .24 further right, about half a stone, so the joints of neighbouring
            // rows don't line up.
            for (float x = -4.2f + row % 2 * .24f; x < 4.2f; x += .5f)
            {
                float d = .24f + z * .034f;
                brush.Form(
                    Outline.Smooth([
                        G(x + .02f, z + .02f), G(x + .02f, z + .02f), G(x + .24f, z + .01f), G(x + .47f, z + .02f),
                    G(x + .47f, z + .02f), G(x + .48f, z + d * .5f), G(x + .47f, z + d), G(x + .47f, z + d),
                    G(x + .24f, z + d + .01f), G(x + .02f, z + d), G(x + .02f, z + d), G(x + .01f, z + d * .5f)
                    ]),
                    brush.AnyOf(stones), depth: 1.6f, cast: 0, line: .5f);
            }
        }
    }

    public static Scene Street() => new("story-street", Hour.Day,
        new("far", brush => Streets.Sky(brush, Hour.Day, 420), false),
        new("street", brush =>
        {
            brush.Haze(
                "#fbe6c4", .2f,
                () =>
                    Shops(
                        brush,
                        [
                            new(3.6f, 2, "#f6dfae", "#7a4e48", "gable", "awning", Town.Velvet, ""),
                            new(3.9f, 2, "#f0b8a0", "#8a5a44", "eave", "noren", "#3f5f8c", ""),
                            new(3.8f, 2, "#cfd9c0", "#6a5a4e", "gable", "awning", Town.Cherry, "")
                        ],
                        7.2f, -5.3f));
            Pavement(brush, 7.2f, ["#f0cfa6", "#ebc69e", "#f3d8b2", "#e8c09c"]);
            // The two colours differ in their leading alpha pair, 55 against 00, so the shadow
            // fades out downwards without changing hue.
            brush.Wash(Outline.Rectangle(-40, 610, 720, 60, 0), 610, 690, "#558a4a44", "#008a4a44");
            brush.Ink = 1.4f;
            Put(brush, Level, 1.9f, 5.4f, () => Greenery.Tree(brush, 1.25f, "#7fae5c"));
            Put(brush, Level, -1.3f, 5.6f, () => Bench(brush));
        }),
        new("near", brush =>
        {
            Town.Lamp(brush, 40, 880, 132);
            Town.Bunting(brush, new(-40, 150), new(690, 190), 60, 22);
        }));

    /// <summary>
    /// PlaceJobs writes a scene's Tint into its place data; the other colours do not go there.
    /// </summary>
    public static readonly Hour Wet = new(
        "rain", ["#7f93ac", "#a8b8c4", "#cfd6d4"], ["#8c9cbc", "#a4b0c4"], "#b4c0c8", "#a8b4c4", "#8494a8", .7f)
    { Tint = "#dde4f2" };

    public static Scene Rain() => new("story-rain", Wet,
        new("far", brush => Streets.Sky(brush, Wet, 420), false),
        new("street", brush =>
        {
            brush.Haze(
                "#d8dcd8", .2f,
                () =>
                    Shops(
                        brush,
                        [
                            new(3.9f, 2, "#e8c8a8", "#7a4e48", "eave", "noren", Town.Velvet, ""),
                            new(3.6f, 2, "#d8d4c0", "#8a5a44", "gable", "awning", "#3f6f9c", ""),
                            new(4.1f, 2, "#e8b8a0", "#6a5a4e", "eave", "awning", Town.Cherry, "")
                        ],
                        7.2f, -5.7f));
            Pavement(brush, 7.2f, ["#d4c4b4", "#cabaac", "#dccebe", "#c4b6aa"]);
            // Puddles that hold the light of the shops.
            foreach (var (x, y, w) in new[]
            {
                (170f, 760f, 150f), (470f, 700f, 110f), (420f, 860f, 190f), (90f, 940f, 160f), (560f, 1010f, 150f)
            })
            {
                // x and y are the middle and w is half the width: the first puddle runs from 20 to
                // 320 and is .27 w high, about 40.
                var path = Outline.Smooth([
                    new(x - w, y), new(x - w * .5f, y - w * .13f), new(x + w * .2f, y - w * .1f),
                    new(x + w * .8f, y - w * .14f), new(x + w, y + w * .02f), new(x + w * .4f, y + w * .13f),
                    new(x - w * .4f, y + w * .12f)
                ]);
                brush.Wash(path, y - w * .14f, y + w * .14f, "#c4ccd0", "#a4b0bc");
                brush.Line(path, "#f4f8fa", 1.6f, .55f, false);
                // The glows are kept inside the puddle's outline; at w 150 they sit 63 apart, from
                // x 71 to 260.
                brush.Shine(() => brush.Inside(path, () =>
                {
                    for (int i = 0; i < 4; i++)
                    {
                        brush.Glow(x - w * .66f + i * w * .42f, y - w * .04f, w * .17f, w * .12f, "#ffc070", .55f);
                    }
                }));
                for (int i = 0; i < 3; i++)
                {
                    brush.Line(
                        Outline.Oval(x + brush.Between(-.6f, .6f) * w, y + brush.Between(-.04f, .05f) * w, brush.Between(7, 15), brush.Between(2, 4)),
                        "#f0f8ff", 1.3f, .8f, false);
                }
            }

            brush.Shine(() => { for (int i = 0; i < 4; i++) { brush.Glow(70 + i * 170, 640, 130, 40, "#ffb868", .5f); } });
            Town.Lamp(brush, 586, 800, 112);
        }),
        new("rain", brush =>
        {
            // A drop leans left by a fifth of its length, so 50 down means 10 across.
            for (int i = 0; i < 240; i++)
            {
                float x = brush.Between(-60, 720), y = brush.Between(-40, 1136), l = brush.Between(16, 54);
                brush.Line(Outline.Polygon(x, y, x - l * .2f, y + l), "#f4faff", brush.Between(.7f, 1.9f), brush.Between(.2f, .6f), false);
            }

            for (int i = 0; i < 60; i++)
            {
                // k grows down the picture, from about .43 at 690 to 1.89 at 1126, so rings nearer
                // to the viewer are larger.
                float y = brush.Between(690, 1126), k = (y - 560) / 300;
                brush.Line(
                    Outline.Oval(brush.Between(-30, 670), y, brush.Between(5, 10) * k, brush.Between(1.4f, 2.4f) * k), "#f4faff", 1.1f,
                    brush.Between(.3f, .7f), false);
            }
        }, false));
}
