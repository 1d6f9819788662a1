using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Grounds on which lists and buttons lie.</summary>
public static class Lobbies
{
    public static Scene Quest() => new("quest", Hour.Day,
        new("wall", b =>
        {
            // A bright wooden wall with the shadows of leaves; quiet, because lists lie on it.
            b.Wash(null, 0, 1136, "#ffe2b0", "#ffefd2");
            for (float x = -36; x < 690; x += 66)
            {
                b.Form(
                    Brush.Rect(x, -10, 65, 1160), b.One("#ffe4b6", "#ffe0ae", "#ffe8c0", "#ffe6ba"),
                    [
                        Brush.On(Brush.Rect(x + b.Any(8, 50), b.Any(0, 900), 1.6f, b.Any(60, 240)), "#d89a60", .25f),
                        Brush.On(Brush.Rect(x + b.Any(8, 50), b.Any(0, 900), 1.6f, b.Any(60, 240)), "#d89a60", .25f)
                    ],
                    1, 0, .45f);
            }

            for (float x = -36; x < 690; x += 66)
            {
                foreach (float y in new[] { 170f, 1012f })
                {
                    foreach (float d in new[] { 12f, 53f })
                    {
                        b.Flat(Brush.Oval(x + d, y, 2.4f), "#c98a5c", .6f);
                    }
                }
            }

            b.Soften(5, () =>
            {
                for (int i = 0; i < 90; i++)
                {
                    float a = b.Any(0, 1), x = 690 - a * 420 + b.Any(-80, 80), y = b.Any(60, 460) * (1 - a * .4f);
                    b.Flat(Greenery.Leaf(x, y, b.Any(16, 30), b.Any(0, 360)), "#d89a68", .20f);
                }

                for (int i = 0; i < 46; i++)
                {
                    b.Flat(
                        Greenery.Leaf(b.Any(-40, 170), b.Any(780, 1130), b.Any(16, 30), b.Any(0, 360)), "#d89a68",
                        .18f);
                }
            });
            Greenery.Beams(b, 120, -120, 1300, "#fffdf0", .7f, 8, 26);
        }),
        new("near", b =>
        {
            // Cord, notes and a stamp card at the very edge.
            b.Ink = 1.3f;
            foreach (var (x, y, t, c) in new[]
            {
                (-4f, 214f, -7f, "#fff8e8"), (642f, 470f, 6f, "#ffe9b0"), (-2f, 720f, 5f, "#ffd8c0"),
                (640f, 930f, -5f, "#fff8e8")
            })
            {
                b.At(x, y, 1, () =>
                {
                    b.Form(
                        Brush.Rect(-30, 0, 60, 78, 2), c,
                        Enumerable.Range(0, 4)
                            .Select(i => Brush.On(Brush.Rect(-22, 18 + i * 12, 44 - i * 7, 3), "#a8705c", .45f)),
                        2, 5);
                    b.Form(Brush.Oval(0, 7, 5), Town.Cherry);
                }, t);
            }
        }));

    public static Scene Gacha() =>
        new("scout", new("show", ["#0f4f50", "#0f4f50"], ["#c8dcd8", "#ffffff"], "#2c6b6a", "#ffffff", "#ffffff", .7f),
        new("curtain", b =>
        {
            Curtains.Curtain(b, -40, 680, -20, 842, 12, "#17706e");
            b.Wash(Brush.Rect(-40, 0, 720, 842), 84, 500, "#88062a2c", "#00062a2c");
            b.Wash(Brush.Rect(-40, 820, 720, 320), 820, 1136, "#e2a878", "#b8744c");
            SKPoint G(float x, float z) => new Camera(320, 560, 640, 1.6f).At(new(x, 0, z));
            for (float x = -3.6f; x < 3.6f; x += .28f)
            {
                b.Form(
                    Brush.Poly([G(x, 1.7f), G(x + .28f, 1.7f), G(x + .28f, 3.75f), G(x, 3.75f)]),
                    b.One("#e2a878", "#da9e6e", "#e8b284", "#d69868"), depth: 1, cast: 0, line: .55f);
            }

            b.Wash(Brush.Rect(-40, 830, 720, 50), 830, 884, "#aa3a1830", "#003a1830");
            // Where the newcomer will stand.
            b.Form(
                Brush.Oval(320, 946, 176, 40), "#f6d79a",
                [
                    Brush.On(Brush.Oval(320, 946, 158, 34), "#e0a05c"),
                    Brush.On(Brush.Oval(320, 946, 150, 31), "#f2c684")
                ],
                2, 4);
            b.Flat(
                Brush.Poly(
                    Enumerable.Range(0, 10)
                        .Select(i =>
                            new SKPoint(
                                320 + MathF.Sin(i * MathF.Tau / 10) * (i % 2 == 0 ? 84 : 34),
                                946 - MathF.Cos(i * MathF.Tau / 10) * (i % 2 == 0 ? 18 : 7.4f)))),
                "#fff3cc", .8f);
        }),
        new("light", b =>
        {
            foreach (int s in new[] { -1, 1 })
            {
                Greenery.Beams(b, 320 + s * 260, -60, 1250, "#fffbe6", .46f, -s * 14);
                Greenery.Beams(b, 320 + s * 260, -60, 1150, "#fff6d0", .26f, -s * 14);
            }

            b.Glow(320, 946, 260, 78, "#fff0b8", .8f);
            for (int i = 0; i < 70; i++)
            {
                b.Flat(Brush.Oval(b.Any(60, 580), b.Any(120, 940), b.Any(.8f, 2.6f)), "#fff6d0", b.Any(.25f, .8f));
            }

            b.Ink = 1.6f;
            for (float x = -10; x < 680; x += 60)
            {
                b.Form(
                    Brush.Soft(
                        $"{x - 19},1050 {x - 19},1050 {x - 15},1030 {x},1022 {x + 15},1030 {x + 19},1050 {x + 19},1050"),
                    "#c98a4c");
                b.Glow(x, 1022, 44, 34, "#ffe9a8", .8f);
            }
        }, false));
}
