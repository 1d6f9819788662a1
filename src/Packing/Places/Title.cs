using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>The opening: a stage that stands in the street. Heroes go between "boards" and "front".</summary>
public static class Title
{
    private static readonly Hour Opening = Hour.Evening with { Name = "title", Lit = .85f };

    public static Scene Scene()
    {
        var street = Streets.Home(Opening);
        return new("title", Opening,
            new("far", brush => brush.At(0, 20, 1, () => street.Layers[0].Draw(brush)), false),
            new("boards", brush =>
            {
                brush.At(0, 20, 1, () => street.Layers[1].Draw(brush));
                brush.Ink = 1.6f;
                Town.Bunting(brush, new(40, 300), new(330, 330), 40, 21, true);
                Town.Bunting(brush, new(310, 330), new(600, 296), 40, 21, true);
                // Boards from y 760 to 930, their front edge with a row of bulbs.
                SKPoint G(float x, float z) => new Camera(320, 430, 640, 1.5f).At(new(x, 0, z));
                brush.Flat(Outline.Rectangle(-40, 752, 720, 20), "#6a3040", .4f, 6);
                for (float x = -3.4f; x < 3.4f; x += .24f)
                {
                    brush.Form(
                        Outline.Polygon([G(x, 1.92f), G(x + .24f, 1.92f), G(x + .24f, 2.9f), G(x, 2.9f)]),
                        brush.AnyOf("#f0b888", "#e8ae7c", "#f4c092", "#e4a876"), depth: 1, cast: 0, line: .55f);
                }

                brush.Glow(320, 850, 330, 80, "#fff0c0", .5f);
                brush.Shine(() => brush.Glow(320, 850, 360, 110, "#ffd490", .5f));
            }),
            new("front", brush =>
            {
                brush.Ink = 1.8f;
                Curtains.Drape(brush, -40, 1, 40, 960, 150, 76, "#17706e");
                Curtains.Drape(brush, 680, -1, 40, 960, 150, 76, "#17706e");
                // Swags above, each with a tassel between.
                brush.Form(Outline.Rectangle(-40, -20, 720, 60), "#125c5c", cast: 0);
                for (int i = 0; i < 5; i++)
                {
                    float x = -48 + i * 147.2f, w = 147.2f;
                    for (int k = 3; k >= 0; k--)
                    {
                        float d = 44 + k * 17;
                        brush.Form(
                            Outline.Smooth([
                                new(x, -10), new(x, -10), new(x + w, -10), new(x + w, -10), new(x + w - k * 1.5f, 20),
                                new(x + w * .75f, d * .86f), new(x + w * .5f, d), new(x + w * .25f, d * .86f),
                                new(x + k * 1.5f, 20)
                            ]),
                            k == 3 ? Town.Gold : "#17706e", depth: 7, cast: k == 3 ? 9 : 2, line: .9f);
                    }
                }

                for (int i = 0; i < 6; i++)
                {
                    float x = -48 + i * 147.2f;
                    brush.Form(Outline.Oval(x, 16, 13), Town.Gold);
                    brush.Form(
                        Outline.Smooth([
                            new(x - 7, 30), new(x - 7, 30), new(x + 7, 30), new(x + 7, 30), new(x + 12, 74),
                            new(x + 12, 74), new(x - 12, 74), new(x - 12, 74)
                        ]),
                        "#ffcf6a",
                        Enumerable.Range(-1, 3)
                            .Select(q => Shape.On(Outline.Rectangle(x + q * 6 - 1, 34, 2, 44), "#a8642c", .5f)));
                    brush.Form(Outline.Rectangle(x - 8, 28, 16, 7, 3), "#e09a34");
                }

                brush.Form(Outline.Rectangle(-40, 926, 720, 30), "#125c5c", cast: 0);
                brush.Form(Outline.Rectangle(-40, 920, 720, 9), Town.Gold, depth: 2, cast: 0);
                for (float x = -26; x < 680; x += 26)
                {
                    float at = x;
                    brush.Form(Outline.Oval(x, 942, 5.5f), "#fff0b8", depth: 1, cast: 0, line: .6f);
                    brush.Shine(() =>
                    {
                        brush.Glow(at, 942, 26, 26, "#ffc860", .8f);
                        brush.Flat(Outline.Oval(at, 942, 5.5f), "#fff8dc");
                    });
                }

                brush.Flat(Outline.Rectangle(-40, 956, 720, 200), "#0c3f44");
                brush.Wash(Outline.Rectangle(-40, 956, 720, 120), 956, 1076, "#66ffc070", "#00ffc070");
            }),
            new("audience", brush =>
            {
                Audience.Backs(brush, -30, 690, 1000, 78, "#123f48", "#f0b070");
                Audience.Backs(brush, -40, 700, 1048, 92, "#0e343e", "#c88a68");
                Audience.Backs(brush, -30, 700, 1106, 108, "#0a2a34", "#8a6a64");
            }, false));
    }

    /// <summary>The name of the game: a lit sign board, 560 x 270.</summary>
    public static SKImage Logo(int width = 560) => Images.Draw(width, width * 270 / 560, canvas =>
    {
        canvas.Scale(width / 560f);
        var brush = new Brush(canvas) { Ink = 3.4f };
        // Rays behind the board.
        for (int i = 0; i < 3; i++)
        {
            float d = i * 5f;
            var board = Outline.Smooth(
                $"{22 + d},{66 + d} {22 + d},{66 + d} 60,{46 + d} 280,{26 + d} 500,{46 + d} {538 - d},{66 + d} {538 - d},{66 + d} {528 - d},{130} {538 - d},{196 - d} {538 - d},{196 - d} 500,{206 - d} 280,{218 - d} 60,{206 - d} {22 + d},{196 - d} {22 + d},{196 - d} {32 + d},130");
            if (i == 0)
            {
                brush.Form(board, "#e09a2c", depth: 8, cast: 10);
            }

            if (i == 1)
            {
                brush.Form(board, "#a8343f", depth: 0, cast: 0, line: .7f);
            }
        }

        var face = Outline.Smooth(
            "52,84 52,84 90,70 280,54 470,70 508,84 508,84 500,130 508,178 508,178 470,186 280,196 90,186 52,178 52,178 60,130");
        brush.Form(face, "#14686a", [Shape.On(Outline.Oval(280, 100, 220, 70), "#2f9a90", .5f, 20)], 6, 0, .7f);
        for (int i = 0; i < 44; i++)
        {
            // Bulbs along the frame.
            using var ring = Outline.Smooth(
                "40,76 74,59 280,41 486,59 520,76 515,130 520,186 486,195 280,206 74,195 40,186 45,130");
            using var m = new SKPathMeasure(ring, true);
            m.GetPosition(m.Length * i / 44, out var p);
            brush.Glow(p.X, p.Y, 13, 13, "#ffd46a", .8f);
            brush.Form(Outline.Oval(p.X, p.Y, 4.6f), "#fff3c4", depth: 1, cast: 1, line: .4f);
        }

        // Letters stand up like the cut-out letters of a theatre, each with its own step.
        string name = "喝采通り";
        float[] size = [112, 108, 110, 104], turn = [-4, 2, -2, 4], up = [4, -5, -3, 5];
        for (int pass = 0; pass < 2; pass++)
        {
            for (int i = 0; i < 4; i++)
            {
                float x = 118 + i * 108, y = 164 + up[i];
                var path = Lettering.Word(name[i].ToString(), 0, 0, size[i]);
                var box = path.TightBounds;
                path.Transform(
                    SKMatrix.CreateTranslation(-box.MidX, -box.MidY)
                        .PostConcat(SKMatrix.CreateRotationDegrees(turn[i]))
                        .PostConcat(SKMatrix.CreateTranslation(x, y - 36)));
                if (pass == 0)
                {
                    using var fat = new SKPaint
                    {
                        IsAntialias = true,
                        IsStroke = true,
                        StrokeWidth = 17,
                        StrokeJoin = SKStrokeJoin.Round,
                        Color = SKColor.Parse("#4a1c34")
                    };
                    canvas.DrawPath(path, fat);
                    for (int k = 8; k > 0; k--)
                    {
                        var moved = new SKPath(path);
                        moved.Transform(SKMatrix.CreateTranslation(k * .5f, k));
                        fat.StrokeWidth = 9;
                        fat.Color = SKColor.Parse(k > 4 ? "#a82a48" : "#d64560");
                        canvas.DrawPath(moved, fat);
                    }
                }
                else
                {
                    brush.Line(path, "#fff6e0", 8, 1, false);
                    brush.Wash(path, box.Top + y, y + 16, "#fffdf4", "#fff0cc", "#ffc95a", "#ffb02e");
                    brush.Inside(
                        path, () => brush.Wash(Outline.Rectangle(x - 70, y - 96, 140, 46), y - 96, y - 50, "#ccffffff", "#22ffffff"));
                    using var edge = Nib.Ink(path, 2.2f);
                    brush.Flat(edge, "#7a3030");
                }
            }
        }

        // The ribbon.
        foreach (int s in new[] { -1, 1 })
        {
            brush.Form(
                Outline.Smooth([
                    new(280 + s * 150, 212), new(280 + s * 150, 212), new(280 + s * 214, 204), new(280 + s * 214, 204),
                    new(280 + s * 196, 226), new(280 + s * 196, 226), new(280 + s * 212, 244), new(280 + s * 212, 244),
                    new(280 + s * 150, 250), new(280 + s * 150, 250)
                ]),
                "#a8283f", line: .7f);
        }

        brush.Form(
            Outline.Smooth("106,206 106,206 280,196 454,206 454,206 452,246 452,246 280,238 108,246 108,246"), "#d8405c",
            [
                Shape.Band(Outline.Smooth("90,212 280,202 470,212", false), "#f2b544", 1.6f),
                Shape.Band(Outline.Smooth("90,240 280,232 470,240", false), "#f2b544", 1.6f)
            ],
            3, 5, .7f);
        string sub = "ヒーローたちの街角活劇";
        for (int i = 0; i < sub.Length; i++)
        {
            float x = 280 + (i - (sub.Length - 1) / 2f) * 25.4f, t = (x - 280) / 174;
            brush.At(
                x, 229 + t * t * 8.5f - .5f, 1, () => brush.Flat(Lettering.Word(sub[i].ToString(), 0, 0, 23), "#fff8e4"),
                t * 5);
        }
    });
}
