/*
 * Paints small landscapes, each a table entry whose action gets a brush in layout units, and turns
 * one into an image through Picture. Some entries start with Ground for sky and hills, some paint
 * their own sky, and some use Crop to show a cut from a layer of a larger scene. Things are
 * painted from far to near, because later shapes cover earlier ones. BellTower and OldTheatre are
 * drawn around a foot at the origin and need At to place and enlarge them.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Landscapes of the sales regions, laid out in 288 x 176.</summary>
public static class Regions
{
    public static readonly (string Id, string Name, Action<Brush> Draw)[] All =
    [
        ("festival-stalls", "大漁まつりの屋台", FestivalStalls.Draw),
        ("bell-hill", "鐘の丘", brush =>
        {
            Ground(brush, "#a9c878", "#c4d88c");
            // Both villages go inside Haze, the bushes and the tower come after it, so near things
            // keep their full colours.
            brush.Haze("#f4ead0", .25f, () => Village(brush, 66, 122));
            brush.Haze("#f4ead0", .25f, () => Village(brush, 236, 118));
            Greenery.Bush(brush, 18, 160, 46, 28, "#7fae5c");
            Greenery.Bush(brush, 276, 164, 46, 28, "#8fb864");
            brush.At(146, 152, 2, () => BellTower(brush));
        }),
        ("quarry", "石切り場", brush =>
        {
            Ground(brush, "#d8b890", "#e4c8a4");
            // A slab is 70 high, but the next starts 34 below it and covers the rest, so about 34
            // of the upper ones stay visible as a step.
            Terrace(brush, 96, 44, 220, "#d8c8b4");
            Terrace(brush, 30, 78, 290, "#ccb8a2");
            Terrace(brush, -20, 112, 330, "#d8c4ac");
            brush.At(72, 146, 1.6f, () =>
            {
                brush.Ink = 1;
                brush.Form(Outline.Polygon(-3, 0, 3, 0, 3, -62, -3, -62), "#8a5a44");
                brush.Form(Outline.Polygon(-8, -52, -5, -56, 62, -78, 62, -73), "#a8694a");
                brush.Line(Outline.Polygon(58, -75, 58, -42), "#5a3b3a", 1.2f, brush: false);
                brush.Form(Outline.Rectangle(44, -42, 28, 17, 1), "#f0e4d0");
            });
            brush.At(238, 168, .9f, () => Furniture.Crate(brush, 0, 0, 44, 36));
        }),
        ("tea-field", "茶畑", brush =>
        {
            Ground(brush, "#a8c870", "#bcd884");
            brush.Haze("#dfe8c0", .3f, () => brush.At(222, 92, 1.3f, () =>
            {
                brush.Form(Outline.Rectangle(-14, -20, 28, 22), Town.Cream);
                brush.Form(Outline.Smooth("-20,-18 -20,-18 0,-38 0,-38 20,-18 20,-18"), "#c4694e");
            }));
            // Rows run from the far one at y 96 to the near one at 176, with k growing from 1 to
            // 2; a nearer row covers the foot of the one behind it.
            for (int r = 0; r < 6; r++)
            {
                float y = 96 + r * 16, k = 1 + r * .2f;
                brush.Form(
                    Outline.Smooth([
                        new(-30, y + 8), new(60, y - 3 * k), new(150, y - 7 * k), new(240, y - 1 * k), new(320, y + 6),
                        new(320, y + 16 * k), new(150, y + 5 * k), new(-30, y + 18 * k)
                    ]),
                    r % 2 == 0 ? "#7aa850" : "#8ab85c",
                    Enumerable.Range(0, 26)
                        .Select(i =>
                            Shape.On(Greenery.Leaf(i * 12 - 10, y + brush.Between(-6, 8), 4, brush.Between(0, 360)), "#b8d880", .7f)));
            }
        }),
        ("shrine", "森の社", brush => Crop(brush, new Stages(null!).Shrine().Layers[0], 320, 150, .72f)),
        (
            "main-street", "大通り",
            brush => Crop(brush, Streets.Home(Hour.Day).Layers[0], 320, 380, .56f, Streets.Home(Hour.Day).Layers[1])),
        ("hot-spring", "湯けむり谷", brush =>
        {
            Ground(brush, "#c8c08c", "#dcd09c");
            brush.At(214, 108, 1.9f, () =>
            {
                brush.Ink = .9f;
                brush.Form(
                    Outline.Rectangle(-26, -22, 52, 26), "#f0d0a4",
                    Enumerable.Range(0, 3).Select(i => Shape.On(Outline.Rectangle(-20 + i * 15, -15, 9, 12), "#7a4e48")));
                brush.Form(Outline.Smooth("-34,-20 -34,-20 -14,-40 14,-40 34,-20 34,-20"), "#6f7f92");
                brush.Form(Outline.Rectangle(-12, -10, 24, 12, 1), "#3f5f8c");
                brush.Flat(Lettering.Word("湯", 0, -1, 10), Town.Cream);
            });
            brush.Form(
                Outline.Smooth("16,136 60,116 150,114 206,132 196,160 120,172 44,164"), "#9ad8d8",
                [Shape.On(Outline.Smooth("30,138 70,124 140,122 120,134 60,142"), "#e0f8f4", .7f)]);
            // Stones come after the water to hide its rim; the list goes around the pool.
            foreach (var (x, y) in new[]
            {
                (14f, 140f), (34f, 162f), (70f, 172f), (122f, 174f), (176f, 168f), (206f, 148f), (200f, 126f),
                (30f, 122f)
            }) { brush.Form(Outline.Oval(x, y, 15, 10), brush.AnyOf("#b8aca0", "#a89c94")); }

            // Three plumes rise from y 116, near the far edge of the water, and are drawn last so
            // that nothing cuts into them.
            foreach (float x in new[] { 70f, 108f, 146f }) { brush.Line(
                    Outline.Smooth([new(x, 116), new(x - 12, 92), new(x + 10, 66), new(x - 5, 38)], false), "#ffffff", 13,
                    .75f); }
        }),
        ("old-theatre", "古い劇場", brush =>
        {
            brush.Wash(null, 0, 176, "#7a6aa4", "#d89a98", "#f0c8a0");
            brush.Haze("#e0b0a4", .4f, () =>
            {
                foreach (float x in new[] { 30f, 254f }) { Greenery.Bush(brush, x, 120, 56, 40, "#7a8a5c"); }
            });
            brush.Form(Outline.Smooth("-20,180 -20,180 -20,140 150,126 310,140 310,180 310,180"), "#b89478");
            brush.At(144, 148, 2.15f, () => OldTheatre(brush));
            // The lamps are shrunk to half, so Ink is raised to 2.4 to keep their lines from going
            // thin.
            foreach (float x in new[] { 40f, 250f }) { brush.At(x, 172, .5f, () =>
            {
                brush.Ink = 2.4f;
                Town.Lamp(brush, 0, 0, 46);
            }); }
        }),
        ("harbour", "港", brush => Crop(brush, new Stages(null!).Harbour().Layers[0], 340, 184, .86f)),
        ("lighthouse", "灯台岬", brush =>
        {
            brush.Wash(null, 0, 110, "#7cc4dc", "#c8e8e4", "#fdf0d4");
            Greenery.Cloud(brush, 62, 62, 46);
            Greenery.Cloud(brush, 240, 44, 34);
            // The sea begins at 100 while the sky runs to 110, so no gap can open at the horizon.
            brush.Wash(Outline.Rectangle(-10, 100, 310, 90), 100, 176, "#6fb8c4", "#3f8ea4");
            for (int i = 0; i < 22; i++) { brush.Flat(Outline.Oval(brush.Between(0, 288), brush.Between(106, 174), brush.Between(6, 18), 1.1f), "#f2fff6", .6f); }

            Stages.Boat(brush, 62, 132, .5f, "#d9604c");
            brush.Form(
                Outline.Smooth("130,180 130,180 146,140 186,124 240,120 300,130 300,130 300,180 300,180"), "#a9bc78",
                [Shape.On(Outline.Smooth("120,184 150,158 200,160 250,152 310,158 310,190"), "#b89a80")]);
            brush.At(214, 126, 1.55f, () =>
            {
                brush.Ink = 1;
                // The stripes are 40 wide and the tower at most 24, so they rely on Form to cut
                // them at its outline; the taper can change without touching them.
                brush.Form(
                    Outline.Polygon(-12, 0, -7, -58, 7, -58, 12, 0), Town.Cream,
                    [
                        Shape.On(Outline.Rectangle(-20, -22, 40, 11), Town.Cherry),
                        Shape.On(Outline.Rectangle(-20, -46, 40, 11), Town.Cherry)
                    ]);
                brush.Glow(0, -66, 30, 30, "#fff0a0", .9f);
                brush.Form(Outline.Rectangle(-6, -71, 12, 14, 1), "#ffe9a8");
                brush.Form(Outline.Smooth("-10,-69 -10,-69 0,-82 0,-82 10,-69 10,-69"), Town.Cherry);
            });
        }),
    ];

    /// <summary>
    /// Sets five houses in a row on the ground line y, from x - 34 to x + 48, with walls 10 to 18
    /// high. A roof sticks out by 3 on both sides, so with a step of 17 and a width of 14
    /// neighbouring roofs overlap by 3.
    /// </summary>
    private static void Village(Brush brush, float x, float y)
    {
        for (int i = -2; i < 3; i++)
        {
            float left = x + (i * 17), top = y - brush.Between(10, 18);
            brush.Form(Outline.Rectangle(left, top, 14, y - top), brush.AnyOf("#f6dfae", "#f3c49a", "#fff1d8"), cast: 0, line: .6f);
            brush.Form(Outline.Polygon(left - 3, top + 1, left + 7, top - 9, left + 17, top + 1), brush.AnyOf("#c4694e", "#6f7f92", "#2f8a84"),
                cast: 0, line: .6f);
        }
    }

    /// <summary>
    /// The foot is at the origin and upwards is negative. The two ropes start on the beam and carry
    /// the striker, which lies between 14 and 38, just beside the bell, whose rim ends at 13.5.
    /// </summary>
    private static void BellTower(Brush brush)
    {
        brush.Ink = 1;
        brush.Form(Outline.Rectangle(-46, -6, 92, 11, 2), "#c8bca8");
        foreach (float x in new[] { -35f, 30f })
        {
            brush.Form(Outline.Rectangle(x, -50, 5, 45), "#8a5a44");
        }

        brush.Form(Outline.Rectangle(-38, -51, 76, 5, 1), "#a8694a");
        brush.Form(
            Outline.Smooth("-12,-9 -12,-9 -10,-24 -9.5,-34 -6,-40 0,-42 6,-40 9.5,-34 10,-24 12,-9 12,-9"), "#c4913f",
            [
                Shape.On(Outline.Rectangle(-14, -33, 28, 1.6f), "#8a5a2c", .8f), Shape.On(Outline.Rectangle(-14, -19, 28, 1.6f), "#8a5a2c", .8f),
                Shape.On(Outline.Rectangle(-1, -33, 2, 15), "#8a5a2c", .8f), Shape.On(Outline.Oval(0, -15, 2.6f), "#ffe08a"),
                .. Enumerable.Range(0, 4).Select(i => Shape.On(Outline.Oval(-7.5f + (i * 5), -37, 1), "#ffe08a")),
            ]);
        brush.Form(Outline.Rectangle(-13.5f, -11, 27, 4, 1.5f), "#e0a848");
        brush.Line(Outline.Polygon(18, -48, 18, -16), "#f0dcb8", .9f, brush: false);
        brush.Line(Outline.Polygon(28, -48, 28, -16), "#f0dcb8", .9f, brush: false);
        brush.Form(Outline.Rectangle(14, -18, 24, 5.5f, 2.5f), "#b87a58");
        // Nine ribs, for i from -4 to 4, fan out from the ridge to the eaves: the last goes from x
        // 14.4 at the top to 44 below.
        brush.Form(
            Outline.Smooth("-52,-47 -52,-47 -34,-56 -16,-71 -16,-71 16,-71 16,-71 34,-56 52,-47 52,-47 30,-50 0,-51 -30,-50"), "#6f7f92",
            Enumerable.Range(-4, 9).Select(i => Shape.Band(Outline.Polygon(i * 3.6f, -71, i * 11, -46), "#5a6a7e", .9f, .7f)));
        brush.Form(Outline.Rectangle(-19, -74, 38, 5, 2), "#5a6a7e");
    }

    /// <summary>A step of cut stone, from its upper left corner.</summary>
    private static void Terrace(Brush brush, float x, float y, float width, string colour)
    {
        // Twelve joints 29 apart span 348, enough for the widest call with 330; a wider terrace
        // needs more of them. The random shifts keep the cuts uneven.
        brush.Form(
            Outline.Rectangle(x, y, width, 70, 1), colour,
            Enumerable.Range(0, 12).SelectMany(i => new[]
            {
                Shape.On(Outline.Rectangle(x + (i * 29) + brush.Between(-4, 4), y + 9, 1.4f, 26), "#8a7468", .5f),
                Shape.On(Outline.Rectangle(x + (i * 29) + 6, y + brush.Between(14, 26), brush.Between(8, 16), 1.2f), "#8a7468", .35f),
            }));
        brush.Form(Outline.Rectangle(x - 3, y - 5, width + 6, 10, 1), "#f0e4d0");
    }

    private static void OldTheatre(Brush brush)
    {
        brush.Ink = .9f;
        brush.Form(Outline.Rectangle(-44, -36, 88, 38), "#e8c498");
        foreach (float x in new[] { -36f, 22f })
        {
            brush.Form(Outline.Rectangle(x, -27, 14, 19, 6), "#ffd98a", [Shape.On(Outline.Rectangle(x + 6.4f, -28, 1.2f, 21), "#8a5a44")]);
        }

        brush.Form(Outline.Rectangle(-15, -29, 30, 31, 2), "#4a2438");
        // Left half of the curtain; the next shape repeats it with the signs of x turned, so both
        // must be changed together.
        brush.Form(Outline.Smooth("-15,-29 -15,-29 0,-29 0,-29 -3,-14 -11,-4 -13,2 -13,2 -15,2 -15,2"), Town.Cherry);
        brush.Form(Outline.Smooth("15,-29 15,-29 0,-29 0,-29 3,-14 11,-4 13,2 13,2 15,2 15,2"), Town.Cherry,
            [Shape.On(Outline.Rectangle(7, -19, 5, 5), Town.Gold)]);
        brush.Form(Outline.Smooth("-51,-34 -51,-34 -36,-50 0,-62 36,-50 51,-34 51,-34"), "#a8343f",
            Enumerable.Range(-3, 7).Select(i => Shape.Band(Outline.Polygon(i * 4, -62, i * 16, -33), "#7a2434", 1, .5f)));
        brush.Form(Outline.Rectangle(-26, -46, 52, 14, 2), "#5a3b3a");
        brush.Flat(Lettering.Word("喝采座", 0, -35.4f, 10), "#ffe9a8");
        brush.Form(Outline.Rectangle(-48, 0, 96, 5, 1), "#c8b4a0");
    }

    /// <summary>
    /// Fills the picture from sky to foreground and so has to be the first call of an entry. Both
    /// hill outlines run past the picture at the sides and below, to -20, 310 and at least 180, so
    /// their border lines stay out of sight.
    /// </summary>
    private static void Ground(Brush brush, string near, string far)
    {
        brush.Wash(null, 0, 120, "#7cc4dc", "#bfe4e4", "#fdf0d4");
        brush.Glow(50, 20, 130, 130, "#fff6d0", .7f);
        Greenery.Cloud(brush, 70, 56, 40);
        Greenery.Cloud(brush, 226, 40, 52);
        brush.Haze(
            "#f4ead0", .4f,
            () =>
                brush.Form(
                    Outline.Smooth("-20,180 -20,180 -20,100 60,82 150,98 230,78 310,96 310,180 310,180"), far, line: .6f));
        brush.Form(Outline.Smooth("-20,190 -20,190 -20,128 80,116 180,124 310,112 310,190 310,190"), near);
    }

    /// <summary>
    /// Puts point x, y of the layer in the middle of the picture: At moves the origin to 144, 88,
    /// and the shift after it counts in the layer's own units. With x 320, y 150 and zoom .72 one
    /// sees 400 by about 244 of the layer, x from 120 to 520. The shrine and the harbour come from
    /// Stages built with null, so their layers must not need that argument.
    /// </summary>
    private static void Crop(Brush brush, Layer layer, float x, float y, float zoom, Layer? more = null) =>
        brush.At(144, 88, zoom, () =>
    {
        brush.Canvas.Translate(-x, -y);
        brush.Ink *= 1.2f;
        layer.Draw(brush);
        more?.Draw(brush);
    });

    /// <summary>At twice the size of the layout, which is the size of a region's page.</summary>
    public static SKImage Picture(Action<Brush> draw) => Images.Draw(576, 352, canvas =>
    {
        // Everything after this counts in the 288 x 176 layout.
        canvas.Scale(2);
        // A new brush with the same seed for each picture, so its random choices don't depend on
        // which pictures were made before.
        draw(new Brush(canvas, seed: 3) { Ink = 1.4f });
    });
}
