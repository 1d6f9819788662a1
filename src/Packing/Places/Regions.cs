using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Landscapes of the sales regions, laid out in 288 x 176.</summary>
public static class Regions
{
    public static readonly (string Id, string Name, Action<Brush> Draw)[] All =
    [
        ("festival-stalls", "大漁まつりの屋台", FestivalStalls.Draw),
        ("bell-hill", "鐘の丘", b =>
        {
            Ground(b, "#a9c878", "#c4d88c");
            b.Haze("#f4ead0", .25f, () => Village(b, 66, 122));
            b.Haze("#f4ead0", .25f, () => Village(b, 236, 118));
            Greenery.Bush(b, 18, 160, 46, 28, "#7fae5c");
            Greenery.Bush(b, 276, 164, 46, 28, "#8fb864");
            b.At(146, 152, 2, () => BellTower(b));
        }),
        ("quarry", "石切り場", b =>
        {
            Ground(b, "#d8b890", "#e4c8a4");
            Terrace(b, 96, 44, 220, "#d8c8b4");
            Terrace(b, 30, 78, 290, "#ccb8a2");
            Terrace(b, -20, 112, 330, "#d8c4ac");
            b.At(72, 146, 1.6f, () =>
            {
                b.Ink = 1;
                b.Form(Brush.Poly(-3, 0, 3, 0, 3, -62, -3, -62), "#8a5a44");
                b.Form(Brush.Poly(-8, -52, -5, -56, 62, -78, 62, -73), "#a8694a");
                b.Line(Brush.Poly(58, -75, 58, -42), "#5a3b3a", 1.2f, brush: false);
                b.Form(Brush.Rect(44, -42, 28, 17, 1), "#f0e4d0");
            });
            b.At(238, 168, .9f, () => Furniture.Crate(b, 0, 0, 44, 36));
        }),
        ("tea-field", "茶畑", b =>
        {
            Ground(b, "#a8c870", "#bcd884");
            b.Haze("#dfe8c0", .3f, () => b.At(222, 92, 1.3f, () =>
            {
                b.Form(Brush.Rect(-14, -20, 28, 22), Town.Cream);
                b.Form(Brush.Soft("-20,-18 -20,-18 0,-38 0,-38 20,-18 20,-18"), "#c4694e");
            }));
            for (int r = 0; r < 6; r++)
            {
                float y = 96 + r * 16, k = 1 + r * .2f;
                b.Form(
                    Brush.Soft([
                        new(-30, y + 8), new(60, y - 3 * k), new(150, y - 7 * k), new(240, y - 1 * k), new(320, y + 6),
                        new(320, y + 16 * k), new(150, y + 5 * k), new(-30, y + 18 * k)
                    ]),
                    r % 2 == 0 ? "#7aa850" : "#8ab85c",
                    Enumerable.Range(0, 26)
                        .Select(i =>
                            Brush.On(Greenery.Leaf(i * 12 - 10, y + b.Any(-6, 8), 4, b.Any(0, 360)), "#b8d880", .7f)));
            }
        }),
        ("shrine", "森の社", b => Crop(b, new Stages(null!).Shrine().Layers[0], 320, 150, .72f)),
        (
            "main-street", "大通り",
            b => Crop(b, Streets.Home(Hour.Day).Layers[0], 320, 380, .56f, Streets.Home(Hour.Day).Layers[1])),
        ("hot-spring", "湯けむり谷", b =>
        {
            Ground(b, "#c8c08c", "#dcd09c");
            b.At(214, 108, 1.9f, () =>
            {
                b.Ink = .9f;
                b.Form(
                    Brush.Rect(-26, -22, 52, 26), "#f0d0a4",
                    Enumerable.Range(0, 3).Select(i => Brush.On(Brush.Rect(-20 + i * 15, -15, 9, 12), "#7a4e48")));
                b.Form(Brush.Soft("-34,-20 -34,-20 -14,-40 14,-40 34,-20 34,-20"), "#6f7f92");
                b.Form(Brush.Rect(-12, -10, 24, 12, 1), "#3f5f8c");
                b.Flat(Lettering.Word("湯", 0, -1, 10), Town.Cream);
            });
            b.Form(
                Brush.Soft("16,136 60,116 150,114 206,132 196,160 120,172 44,164"), "#9ad8d8",
                [Brush.On(Brush.Soft("30,138 70,124 140,122 120,134 60,142"), "#e0f8f4", .7f)]);
            foreach (var (x, y) in new[]
            {
                (14f, 140f), (34f, 162f), (70f, 172f), (122f, 174f), (176f, 168f), (206f, 148f), (200f, 126f),
                (30f, 122f)
            }) { b.Form(Brush.Oval(x, y, 15, 10), b.One("#b8aca0", "#a89c94")); }

            foreach (float x in new[] { 70f, 108f, 146f }) { b.Line(
                    Brush.Soft([new(x, 116), new(x - 12, 92), new(x + 10, 66), new(x - 5, 38)], false), "#ffffff", 13,
                    .75f); }
        }),
        ("old-theatre", "古い劇場", b =>
        {
            b.Wash(null, 0, 176, "#7a6aa4", "#d89a98", "#f0c8a0");
            b.Haze("#e0b0a4", .4f, () =>
            {
                foreach (float x in new[] { 30f, 254f }) { Greenery.Bush(b, x, 120, 56, 40, "#7a8a5c"); }
            });
            b.Form(Brush.Soft("-20,180 -20,180 -20,140 150,126 310,140 310,180 310,180"), "#b89478");
            b.At(144, 148, 2.15f, () => OldTheatre(b));
            foreach (float x in new[] { 40f, 250f }) { b.At(x, 172, .5f, () =>
            {
                b.Ink = 2.4f;
                Town.Lamp(b, 0, 0, 46);
            }); }
        }),
        ("harbour", "港", b => Crop(b, new Stages(null!).Harbour().Layers[0], 340, 184, .86f)),
        ("lighthouse", "灯台岬", b =>
        {
            b.Wash(null, 0, 110, "#7cc4dc", "#c8e8e4", "#fdf0d4");
            Greenery.Cloud(b, 62, 62, 46);
            Greenery.Cloud(b, 240, 44, 34);
            b.Wash(Brush.Rect(-10, 100, 310, 90), 100, 176, "#6fb8c4", "#3f8ea4");
            for (int i = 0; i < 22; i++) { b.Flat(Brush.Oval(b.Any(0, 288), b.Any(106, 174), b.Any(6, 18), 1.1f), "#f2fff6", .6f); }

            Stages.Boat(b, 62, 132, .5f, "#d9604c");
            b.Form(
                Brush.Soft("130,180 130,180 146,140 186,124 240,120 300,130 300,130 300,180 300,180"), "#a9bc78",
                [Brush.On(Brush.Soft("120,184 150,158 200,160 250,152 310,158 310,190"), "#b89a80")]);
            b.At(214, 126, 1.55f, () =>
            {
                b.Ink = 1;
                b.Form(
                    Brush.Poly(-12, 0, -7, -58, 7, -58, 12, 0), Town.Cream,
                    [
                        Brush.On(Brush.Rect(-20, -22, 40, 11), Town.Cherry),
                        Brush.On(Brush.Rect(-20, -46, 40, 11), Town.Cherry)
                    ]);
                b.Glow(0, -66, 30, 30, "#fff0a0", .9f);
                b.Form(Brush.Rect(-6, -71, 12, 14, 1), "#ffe9a8");
                b.Form(Brush.Soft("-10,-69 -10,-69 0,-82 0,-82 10,-69 10,-69"), Town.Cherry);
            });
        }),
    ];

    private static void Village(Brush b, float x, float y)
    {
        for (int i = -2; i < 3; i++)
        {
            float left = x + (i * 17), top = y - b.Any(10, 18);
            b.Form(Brush.Rect(left, top, 14, y - top), b.One("#f6dfae", "#f3c49a", "#fff1d8"), cast: 0, line: .6f);
            b.Form(Brush.Poly(left - 3, top + 1, left + 7, top - 9, left + 17, top + 1), b.One("#c4694e", "#6f7f92", "#2f8a84"),
                cast: 0, line: .6f);
        }
    }

    private static void BellTower(Brush b)
    {
        b.Ink = 1;
        b.Form(Brush.Rect(-46, -6, 92, 11, 2), "#c8bca8");
        foreach (float x in new[] { -35f, 30f })
        {
            b.Form(Brush.Rect(x, -50, 5, 45), "#8a5a44");
        }

        b.Form(Brush.Rect(-38, -51, 76, 5, 1), "#a8694a");
        b.Form(
            Brush.Soft("-12,-9 -12,-9 -10,-24 -9.5,-34 -6,-40 0,-42 6,-40 9.5,-34 10,-24 12,-9 12,-9"), "#c4913f",
            [
                Brush.On(Brush.Rect(-14, -33, 28, 1.6f), "#8a5a2c", .8f), Brush.On(Brush.Rect(-14, -19, 28, 1.6f), "#8a5a2c", .8f),
                Brush.On(Brush.Rect(-1, -33, 2, 15), "#8a5a2c", .8f), Brush.On(Brush.Oval(0, -15, 2.6f), "#ffe08a"),
                .. Enumerable.Range(0, 4).Select(i => Brush.On(Brush.Oval(-7.5f + (i * 5), -37, 1), "#ffe08a")),
            ]);
        b.Form(Brush.Rect(-13.5f, -11, 27, 4, 1.5f), "#e0a848");
        b.Line(Brush.Poly(18, -48, 18, -16), "#f0dcb8", .9f, brush: false);
        b.Line(Brush.Poly(28, -48, 28, -16), "#f0dcb8", .9f, brush: false);
        b.Form(Brush.Rect(14, -18, 24, 5.5f, 2.5f), "#b87a58");
        b.Form(
            Brush.Soft("-52,-47 -52,-47 -34,-56 -16,-71 -16,-71 16,-71 16,-71 34,-56 52,-47 52,-47 30,-50 0,-51 -30,-50"), "#6f7f92",
            Enumerable.Range(-4, 9).Select(i => Brush.Band(Brush.Poly(i * 3.6f, -71, i * 11, -46), "#5a6a7e", .9f, .7f)));
        b.Form(Brush.Rect(-19, -74, 38, 5, 2), "#5a6a7e");
    }

    /// <summary>A step of cut stone, from its upper left corner.</summary>
    private static void Terrace(Brush b, float x, float y, float width, string colour)
    {
        b.Form(
            Brush.Rect(x, y, width, 70, 1), colour,
            Enumerable.Range(0, 12).SelectMany(i => new[]
            {
                Brush.On(Brush.Rect(x + (i * 29) + b.Any(-4, 4), y + 9, 1.4f, 26), "#8a7468", .5f),
                Brush.On(Brush.Rect(x + (i * 29) + 6, y + b.Any(14, 26), b.Any(8, 16), 1.2f), "#8a7468", .35f),
            }));
        b.Form(Brush.Rect(x - 3, y - 5, width + 6, 10, 1), "#f0e4d0");
    }

    private static void OldTheatre(Brush b)
    {
        b.Ink = .9f;
        b.Form(Brush.Rect(-44, -36, 88, 38), "#e8c498");
        foreach (float x in new[] { -36f, 22f })
        {
            b.Form(Brush.Rect(x, -27, 14, 19, 6), "#ffd98a", [Brush.On(Brush.Rect(x + 6.4f, -28, 1.2f, 21), "#8a5a44")]);
        }

        b.Form(Brush.Rect(-15, -29, 30, 31, 2), "#4a2438");
        b.Form(Brush.Soft("-15,-29 -15,-29 0,-29 0,-29 -3,-14 -11,-4 -13,2 -13,2 -15,2 -15,2"), Town.Cherry);
        b.Form(Brush.Soft("15,-29 15,-29 0,-29 0,-29 3,-14 11,-4 13,2 13,2 15,2 15,2"), Town.Cherry,
            [Brush.On(Brush.Rect(7, -19, 5, 5), Town.Gold)]);
        b.Form(Brush.Soft("-51,-34 -51,-34 -36,-50 0,-62 36,-50 51,-34 51,-34"), "#a8343f",
            Enumerable.Range(-3, 7).Select(i => Brush.Band(Brush.Poly(i * 4, -62, i * 16, -33), "#7a2434", 1, .5f)));
        b.Form(Brush.Rect(-26, -46, 52, 14, 2), "#5a3b3a");
        b.Flat(Lettering.Word("喝采座", 0, -35.4f, 10), "#ffe9a8");
        b.Form(Brush.Rect(-48, 0, 96, 5, 1), "#c8b4a0");
    }

    private static void Ground(Brush b, string near, string far)
    {
        b.Wash(null, 0, 120, "#7cc4dc", "#bfe4e4", "#fdf0d4");
        b.Glow(50, 20, 130, 130, "#fff6d0", .7f);
        Greenery.Cloud(b, 70, 56, 40);
        Greenery.Cloud(b, 226, 40, 52);
        b.Haze(
            "#f4ead0", .4f,
            () =>
                b.Form(
                    Brush.Soft("-20,180 -20,180 -20,100 60,82 150,98 230,78 310,96 310,180 310,180"), far, line: .6f));
        b.Form(Brush.Soft("-20,190 -20,190 -20,128 80,116 180,124 310,112 310,190 310,190"), near);
    }

    private static void Crop(Brush b, Layer layer, float x, float y, float zoom, Layer? more = null) =>
        b.At(144, 88, zoom, () =>
    {
        b.C.Translate(-x, -y);
        b.Ink *= 1.2f;
        layer.Draw(b);
        more?.Draw(b);
    });

    /// <summary>At twice the size of the layout, which is the size of a region's page.</summary>
    public static SKImage Picture(Action<Brush> draw) => Images.Draw(576, 352, c =>
    {
        c.Scale(2);
        draw(new Brush(c, seed: 3) { Ink = 1.4f });
    });
}
