using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Landscapes of the sales regions, laid out in 288 x 176.</summary>
public static class Regions
{
    public static readonly (string Id, string Name, Action<Brush> Draw)[] All =
    [
        ("bell-hill", "鐘の丘", b =>
        {
            Ground(b, "#a9c878", "#c4d88c");
            b.At(152, 132, 1.75f, () =>
            {
                b.Ink = 1;
                foreach (float x in new[] { -20f, 15f }) { b.Form(Brush.Rect(x, -40, 5, 44), "#8a5a44"); }

                b.Form(Brush.Soft("-34,-38 -34,-38 0,-60 0,-60 34,-38 34,-38"), "#6f7f92");
                b.Form(Brush.Soft("-10,-10 -10,-10 -8,-30 0,-37 8,-30 10,-10 10,-10"), Town.Gold);
            });
            Greenery.Bush(b, 42, 138, 40, 24, "#7fae5c");
            Greenery.Bush(b, 262, 142, 46, 26, "#8fb864");
        }),
        ("quarry", "石切り山", b =>
        {
            Ground(b, "#d8b890", "#e4c8a4");
            foreach (var (x, s) in new[] { (60f, 1.5f), (236f, 1.7f), (150f, 2.1f) }) { b.At(x, 126, s, () =>
            {
                b.Ink = 1;
                b.Form(
                    Brush.Soft("-46,0 -46,0 -20,-38 -6,-58 -6,-58 6,-60 6,-60 22,-40 50,0 50,0"), "#b8a08c",
                    [Brush.On(Brush.Soft("-30,-28 -10,-36 -4,-30 6,-38 14,-30 30,-32 6,-80 -10,-74"), "#fff8ec")]);
            }); }

            for (int i = 0; i < 4; i++) { b.Form(Brush.Rect(64 + i * 22, 152 - i * 17, 176 - i * 44, 18, 1), i % 2 == 0 ? "#e0d0b8" : "#d4c2aa"); }

            b.At(252, 160, .8f, () => Furniture.Crate(b, 0, 0, 44, 36));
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
            b.At(144, 146, 2.15f, () =>
            {
                b.Ink = .9f;
                b.Form(
                    Brush.Rect(-34, -38, 68, 40), "#e8c498",
                    [
                        .. Enumerable.Range(0, 4)
                            .Select(i => Brush.On(Brush.Rect(-29 + i * 16, -28, 8, 30), Town.Cream)),
                        Brush.On(Brush.Rect(-7, -20, 14, 22), "#5a2c40")
                    ]);
                b.Form(Brush.Soft("-41,-36 -41,-36 -28,-52 0,-64 28,-52 41,-36 41,-36"), "#a8343f");
                b.Form(Brush.Oval(0, -46, 7), Town.Cream);
                foreach (var (x, y, q) in new[] { (-21f, -20f, 24f), (11f, -20f, -18f) }) { b.At(
                        x, y, 1,
                        () => b.Form(Brush.Rect(-7, -1.6f, 14, 3.2f, 1), "#a8784f", depth: 0, cast: 1, line: .6f), q); }
            });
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
