using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Curtains and furniture, drawn in centimetres with the foot at the origin.</summary>
public static class Furniture
{
    /// <summary>Whoever looks stands in the same room.</summary>
    public static readonly Camera Level = new(320, 500, 640, 1.36f);

    /// <summary>Velvet in folds between x0 and x1, a golden hem below.</summary>
    public static void Curtain(
        Brush b, float x0, float x1, float y0, float y1, int folds, string colour, bool hem = true)
    {
        float w = (x1 - x0) / folds;
        for (int i = 0; i < folds; i++)
        {
            float x = x0 + i * w;
            var p = Brush.Soft([
                new(x, y0), new(x, y0), new(x + w, y0), new(x + w, y0), new(x + w, y1 - 6), new(x + w, y1 - 6),
                new(x + w / 2, y1 + 7), new(x, y1 - 6), new(x, y1 - 6)
            ]);
            b.Form(
                p, colour,
                [
                    Brush.On(Brush.Rect(x + w * .12f, y0, w * .2f, y1 - y0 + 20), "#ffffff", .16f, w * .08f),
                    Brush.On(Brush.Rect(x + w * .68f, y0, w * .4f, y1 - y0 + 20), "#1a0820", .30f, w * .1f),
                    .. hem
                        ? new[]
                        {
                            Brush.On(Brush.Rect(x, y1 - 26, w, 9), Town.Gold),
                            Brush.On(Brush.Rect(x, y1 - 12, w, 20), Town.Gold, .85f)
                        }
                        : []
                ],
                0, i == 0 ? 6 : 0, .8f);
        }
    }

    /// <summary>A curtain gathered to one side by a cord.</summary>
    public static void Drape(Brush b, float x, float side, float y0, float y1, float wide, float slim, string colour)
    {
        // side: 1 hangs at the left edge, -1 at the right one.
        float tie = y0 + (y1 - y0) * .62f;
        for (int i = 4; i >= 0; i--)
        {
            float a = wide * (i + 1) / 5, s = slim * (i + 1) / 5, c = slim * 1.35f * (i + 1) / 5;
            var p = Brush.Soft([
                new(x, y0), new(x, y0), new(x + side * a, y0), new(x + side * a, y0),
                new(x + side * (a * .9f + s * .1f), y0 + (tie - y0) * .4f), new(x + side * s, tie),
                new(x + side * s * 1.02f, tie + 12), new(x + side * c, y1), new(x + side * c, y1), new(x, y1),
                new(x, y1)
            ]);
            b.Form(
                p, colour, [Brush.On(Brush.Rect(MathF.Min(x, x + side * c), y1 - 22, c + 20, 10), Town.Gold)], 9, 4,
                .8f);
        }

        b.Form(
            Brush.Soft([
                new(x - side * 4, tie - 13), new(x - side * 4, tie - 13), new(x + side * slim * 1.08f, tie - 5),
                new(x + side * slim * 1.1f, tie + 8), new(x - side * 4, tie + 10), new(x - side * 4, tie + 10)
            ]),
            Town.Gold);
        b.Form(Brush.Oval(x + side * slim, tie + 16, 9, 11), Town.Gold);
        b.Form(
            Brush.Soft([
                new(x + side * slim - 7, tie + 24), new(x + side * slim - 7, tie + 24),
                new(x + side * slim + 7, tie + 24), new(x + side * slim + 7, tie + 24),
                new(x + side * slim + 11, tie + 58), new(x + side * slim + 11, tie + 58),
                new(x + side * slim - 11, tie + 58), new(x + side * slim - 11, tie + 58)
            ]),
            "#ffcf6a");
    }

    public static void Put(Brush b, Camera cam, float x, float z, Action draw)
    {
        var p = cam.At(new(x, 0, z));
        float s = cam.F / z / 100, ink = b.Ink;
        b.Ink = 1.5f / s;
        b.At(p.X, p.Y, s, draw);
        b.Ink = ink;
    }

    public static SKPath R(float x, float y, float w, float h, float r = 2) => Brush.Rect(x, y, w, h, r);
    public static void Shadow(Brush b, float w) => b.Flat(Brush.Oval(0, 2, w, w * .13f), "#5a2c3c", .28f, 5);

    // ---- furniture
    public static void Plant(Brush b, float s = 1, string pot = "#c4694e")
    {
        Shadow(b, 26 * s);
        for (int i = 0; i < 9; i++)
        {
            float a = -1.25f + i * .31f, l = (70 + i * 37 % 30) * s;
            var q = Brush.Data("M0,0 C-12,-30 -10,-70 0,-100 C10,-70 12,-30 0,0 Z");
            q.Transform(
                SKMatrix.CreateScale(l / 62, l / 100)
                    .PostConcat(SKMatrix.CreateRotation(a))
                    .PostConcat(SKMatrix.CreateTranslation(0, -40 * s)));
            b.Form(
                q, i % 2 == 0 ? "#6f9f5c" : "#5a8a54",
                [
                    Brush.Band(
                        Brush.Poly(0, -40 * s, MathF.Sin(a) * l * .8f, -40 * s - MathF.Cos(a) * l * .8f), "#8fbc74",
                        1.4f, .7f)
                ]);
        }

        b.Form(
            Brush.Soft(
                $"{-22 * s},{-46 * s} {-22 * s},{-46 * s} {22 * s},{-46 * s} {22 * s},{-46 * s} {16 * s},0 {16 * s},0 {-16 * s},0 {-16 * s},0"),
            pot);
        b.Form(R(-25 * s, -50 * s, 50 * s, 11 * s), pot);
    }

    public static void Sofa(Brush b, string c, float w = 170)
    {
        Shadow(b, w * .55f);
        foreach (float x in new[] { -w * .42f, w * .36f })
        {
            b.Form(R(x, -12, 10, 12), Town.Timber);
        }

        b.Form(
            R(-w / 2 + 8, -88, w - 16, 60, 22), c,
            [
                Brush.Band(Brush.Poly(0, -88, 0, -40), c, 1, .8f),
                Brush.On(R(-w / 2 + 14, -84, w - 28, 10, 5), "#ffffff", .2f, 3)
            ]);
        b.Form(R(-w / 2 + 12, -46, w / 2 - 13, 26, 9), c);
        b.Form(R(1, -46, w / 2 - 13, 26, 9), c);
        foreach (float x in new[] { -w / 2 - 4, w / 2 - 20 })
        {
            b.Form(R(x, -62, 24, 52, 11), c);
        }

        b.Form(
            Brush.Soft(
                $"{w * .16f},-80 {w * .16f},-80 {w * .38f},-74 {w * .38f},-74 {w * .34f},-40 {w * .34f},-40 {w * .12f},-46 {w * .12f},-46"),
            Town.Gold, [Brush.Band(Brush.Oval(w * .25f, -60, 9), Town.Cream, 2)]);
    }

    public static void Desk(Brush b, float w = 150, string c = "#a8694a")
    {
        Shadow(b, w * .55f);
        b.Form(R(-w / 2, -70, w, 66, 3), c, [Brush.On(R(-w / 2, -70, w, 10), "#5a2c30", .25f)]);
        foreach (float x in new[] { -w / 2 + 6, w / 2 - 46 })
        {
            for (int i = 0; i < 3; i++)
            {
                b.Form(R(x, -60 + i * 19, 40, 16, 2), c, line: .7f);
                b.Form(Brush.Oval(x + 20, -52 + i * 19, 2.6f), Town.Gold, cast: 1, line: .6f);
            }
        }

        b.Form(Brush.Poly(-w / 2 - 5, -70, w / 2 + 5, -70, w / 2 - 3, -90, -w / 2 + 3, -90), "#c48660");
        b.Form(R(-w / 2 - 5, -72, w + 10, 6, 2), "#b87850");
    }

    public static void Books(Brush b, float x, float y, float w)
    {
        for (float i = 0; i < w - 4;)
        {
            float t = b.Any(4, 8), h = b.Any(17, 27);
            b.Form(
                R(x + i, y - h, t, h, 1),
                b.One("#c9604f", "#4f7f8a", "#e0a048", "#7f9a5c", "#8a6a9c", "#f0dcb8", "#3f5f7c"),
                [Brush.On(R(x + i, y - h * .7f, t, 3), Town.Gold, .8f)], 1, 1, .6f);
            i += t + .4f;
            if (b.Dice.Next(7) == 0)
            {
                i += 7;
            }
        }
    }

    public static void Shelf(
        Brush b, float w, float h, int rows, string c = "#9c6448", Action<int, float, float>? extra = null)
    {
        b.Form(R(-w / 2, -h, w, h, 2), c);
        float step = (h - 8) / rows;
        for (int i = 0; i < rows; i++)
        {
            float y = -h + 5 + i * step;
            b.Form(R(-w / 2 + 5, y, w - 10, step - 5, 1), "#6a4040", depth: 1, cast: 0, line: .6f);
            float floor = y + step - 5;
            if (extra != null && i % 2 == 0)
            {
                extra(i, -w / 2 + 8, floor);
            }
            else
            {
                Books(b, -w / 2 + 8, floor, w - 18);
            }
        }
    }

    public static void Cup(Brush b, float x, float y, string c, float s = 1)
    {
        b.Line(Brush.Oval(x + 7 * s, y - 5 * s, 3.4f * s, 3.4f * s), c, 2 * s, brush: false);
        b.Form(
            Brush.Soft([
                new(x - 7 * s, y - 11 * s), new(x - 7 * s, y - 11 * s), new(x + 7 * s, y - 11 * s),
                new(x + 7 * s, y - 11 * s), new(x + 4.5f * s, y), new(x + 4.5f * s, y), new(x - 4.5f * s, y),
                new(x - 4.5f * s, y)
            ]),
            c, depth: 2, cast: 1, line: .7f);
    }

    public static void Jar(Brush b, float x, float y, string c, float s = 1)
    {
        b.Form(
            R(x - 8 * s, y - 20 * s, 16 * s, 20 * s, 4 * s), "#e8f0e4",
            [Brush.On(R(x - 8 * s, y - 13 * s, 16 * s, 14 * s), c)], 2, 1, .7f);
        b.Form(R(x - 7 * s, y - 25 * s, 14 * s, 6 * s, 2), "#a8694a", depth: 1, cast: 1, line: .7f);
    }

    public static void Trophy(Brush b, float x, float y, float s = 1)
    {
        b.Line(Brush.Oval(x, y - 20 * s, 12 * s, 7 * s), "#d89a34", 2.4f * s, brush: false);
        b.Form(
            Brush.Soft([
                new(x - 8 * s, y - 30 * s), new(x - 8 * s, y - 30 * s), new(x + 8 * s, y - 30 * s),
                new(x + 8 * s, y - 30 * s), new(x + 6 * s, y - 16 * s), new(x, y - 11 * s), new(x - 6 * s, y - 16 * s)
            ]),
            Town.Gold, depth: 2, cast: 1, line: .7f);
        b.Form(R(x - 1.5f * s, y - 12 * s, 3 * s, 7 * s, 1), Town.Gold, depth: 1, cast: 0, line: .5f);
        b.Form(R(x - 7 * s, y - 6 * s, 14 * s, 6 * s, 1), Town.Timber, depth: 1, cast: 1, line: .6f);
    }

    public static void Frame(
        Brush b, float x, float y, float w, float h, string paper, string wood = "#a8694a", string? word = null,
        string ink = "#7a3040")
    {
        b.Form(R(x, y, w, h, 2), wood);
        b.Form(
            R(x + 4, y + 4, w - 8, h - 8, 1), paper,
            [
                Brush.On(Brush.Oval(x + w * .5f, y + h * .42f, w * .24f), Town.Gold, .8f),
                Brush.On(Brush.Poly(x, y + h, x + w * .4f, y + h * .5f, x + w, y + h), ink, .55f)
            ],
            1, 0, .6f);
        if (word != null)
        {
            b.Flat(R(x + 4, y + h - 8 - w * .26f, w - 8, w * .26f, 0), Town.Cream);
            b.Flat(Lettering.Word(word, x + w / 2, y + h - 8 - w * .05f, w * .2f), ink);
        }
    }

    /// <summary>A window in the back wall with what lies behind it.</summary>
    public static void View(
        Brush b, float x, float y, float w, float h, Hour hour, string wood = Town.Cream, bool curtains = true,
        string cloth = "#f0b8a0")
    {
        b.Form(R(x - 7, y - 7, w + 14, h + 14, 3), wood);
        var glass = R(x, y, w, h, 1);
        b.Wash(glass, y, y + h, hour.Sky);
        b.Inside(glass, () =>
        {
            if (hour.Lit < 1)
            {
                Greenery.Cloud(b, x + w * .7f, y + h * .34f, w * .2f, hour.Cloud, hour.Under);
            }

            for (float i = x - 10; i < x + w; i += w * .24f)
            {
                float t = y + h * b.Any(.45f, .62f);
                b.Form(R(i, t, w * .22f, h, 0), b.One("#f3c49a", "#eab2a0", "#f6dfae", "#c4d0bc"), cast: 0, line: .6f);
                b.Form(
                    Brush.Poly(i - 4, t + 1, i + w * .11f, t - h * .12f, i + w * .22f + 4, t + 1),
                    b.One("#c4694e", "#6f7f92", "#2f8a84"), cast: 0, line: .6f);
                for (int k = 0; k < 2; k++)
                {
                    b.Flat(R(i + 6 + k * w * .1f, t + 9, w * .05f, h * .09f, 1), hour.Lit > 0 ? "#ffd98a" : "#a9d3d6");
                }
            }

            b.Wash(glass, y, y + h, "#44fffaf0", "#22fff0d8");
            b.Flat(
                Brush.Poly(x + w * .1f, y + h, x + w * .42f, y, x + w * .56f, y, x + w * .24f, y + h), "#ffffff", .22f);
        });
        b.Edge(glass, wood);
        for (int i = 1; i < 3; i++)
        {
            b.Form(R(x + w * i / 3 - 2, y, 4, h, 0), wood, depth: 1, cast: 1, line: .6f);
        }

        b.Form(R(x, y + h * .32f, w, 4, 0), wood, depth: 1, cast: 1, line: .6f);
        b.Form(R(x - 12, y + h + 5, w + 24, 8, 2), wood);
        if (!curtains)
        {
            return;
        }

        foreach (int s in new[] { 1, -1 })
        {
            float e = s > 0 ? x - 16 : x + w + 16;
            var p = Brush.Soft([
                new(e, y - 12), new(e, y - 12), new(e + s * w * .3f, y - 12), new(e + s * w * .3f, y - 12),
                new(e + s * w * .2f, y + h * .4f), new(e + s * w * .08f, y + h * .66f),
                new(e + s * w * .13f, y + h + 12), new(e + s * w * .13f, y + h + 12), new(e, y + h + 12),
                new(e, y + h + 12)
            ]);
            b.Form(
                p, cloth,
                Enumerable.Range(1, 3)
                    .Select(i => Brush.On(R(e + s * w * .07f * i - 2, y - 12, 5, h * .8f), "#8a3a40", .14f, 2)));
            b.Form(R(s > 0 ? e - 2 : e - w * .1f, y + h * .64f, w * .1f + 2, 7, 3), Town.Gold);
        }

        b.Form(R(x - 26, y - 18, w + 52, 6, 3), "#a8694a");
    }

    public static void Pendant(Brush b, float x, float y0, float y, float r, string shade)
    {
        b.Line(Brush.Poly(x, y0, x, y - r * .8f), "#4a3038", 2, brush: false);
        b.Form(Brush.Oval(x, y + r * .1f, r * .34f), "#fff3c0", depth: 1, cast: 0);
        b.Form(
            Brush.Soft([
                new(x - r, y), new(x - r, y), new(x - r * .7f, y - r * .5f), new(x - r * .2f, y - r * .8f),
                new(x + r * .2f, y - r * .8f), new(x + r * .7f, y - r * .5f), new(x + r, y), new(x + r, y)
            ]),
            shade);
        b.Glow(x, y + r * .4f, r * 3.4f, r * 3, "#ffd890", .5f);
    }

    /// <summary>Boards running away from the eye.</summary>
    public static void Boards(Brush b, Camera cam, float back, string[] colours, float w = .34f)
    {
        SKPoint G(float x, float z) => cam.At(new(x, 0, z));
        float near = cam.F * cam.Eye / (1150 - cam.Y);
        for (float x = -w * 14; x < w * 14; x += w)
        {
            float a = near + b.Any(-.6f, 0);
            while (a < back)
            {
                float e = MathF.Min(back, a + b.Any(1.2f, 2.6f));
                b.Form(
                    Brush.Poly([G(x, a), G(x + w, a), G(x + w, e), G(x, e)]), b.One(colours), depth: 1, cast: 0,
                    line: .55f);
                a = e;
            }
        }
    }

    public static void Sunlight(
        Brush b, Camera cam, float x, float z, float w, float d, string colour = "#fff4cc", float strength = .5f)
    {
        for (int i = 0; i < 3; i++)
        {
            b.Flat(
                Brush.Poly([
                    cam.At(new(x + i * w / 3, 0, z)), cam.At(new(x + (i + .86f) * w / 3, 0, z)),
                    cam.At(new(x + (i + .86f) * w / 3 + d * .45f, 0, z - d)),
                    cam.At(new(x + i * w / 3 + d * .45f, 0, z - d))
                ]),
                colour, strength, 4, SKBlendMode.SoftLight);
        }
    }

    public static void Plantlet(Brush b, float x, float y)
    {
        Greenery.Bush(b, x, y - 18, 13, 10, "#7fa85c", .7f);
        b.Form(R(x - 7, y - 11, 14, 11, 2), "#c4694e", depth: 1, cast: 1, line: .7f);
    }

    // Congratulations in flowers, as they stand before a theatre.
    public static void FlowerStand(Brush b, string name, string c)
    {
        Shadow(b, 40);
        foreach (int s in new[] { -1, 1 })
        {
            b.Form(Brush.Poly(s * 5, -120, s * 10, -120, s * 30, 0, s * 24, 0), "#e8d4b0");
        }

        for (int ring = 2; ring >= 0; ring--)
        {
            for (int i = 0; i < 7 + ring * 5; i++)
            {
                float a = i * MathF.Tau / (7 + ring * 5) + ring, r = ring * 15 + 4;
                b.Form(
                    Brush.Oval(MathF.Cos(a) * r, -158 + MathF.Sin(a) * r, ring == 2 ? 9 : 8),
                    ring == 2 ? b.One("#6f9a54", "#84ac60") : b.One(c, "#fff0dc", "#ffc86a"),
                    [Brush.On(Brush.Oval(MathF.Cos(a) * r, -158 + MathF.Sin(a) * r, 2.4f), "#e89a3c")], 2, 2, .6f);
            }
        }

        b.Form(R(-17, -118, 34, 74, 2), "#fffaf0", [Brush.Band(R(-14, -115, 28, 68, 1), Town.Cherry, 1.6f)], 1, 3);
        for (int i = 0; i < name.Length; i++)
        {
            b.Flat(Lettering.Word(name[i].ToString(), 0, -96 + i * 21, 19), "#4a3038");
        }
    }

    public static void Crate(Brush b, float x, float y, float w, float h, string c = "#c99a6c")
    {
        b.Form(R(x - w / 2, y - h, w, h, 2), c);
        for (int i = 0; i < 3; i++)
        {
            b.Form(
                R(x - w / 2 + 3, y - h + 3 + i * (h - 6) / 3, w - 6, (h - 6) / 3 - 1, 1), c, depth: 1, cast: 0,
                line: .6f);
        }

        foreach (float e in new[] { x - w / 2, x + w / 2 - 7 })
        {
            b.Form(R(e, y - h, 7, h, 1), "#b8845a", depth: 1, cast: 1, line: .7f);
        }
    }

    public static void Bench(Brush b)
    {
        Shadow(b, 70);
        foreach (float x in new[] { -60f, 52f })
        {
            b.Form(R(x, -44, 8, 44), "#2f6a66");
        }

        for (int i = 0; i < 3; i++)
        {
            b.Form(R(-72, -88 + i * 13, 144, 10, 3), "#c48a60");
        }

        b.Form(R(-74, -48, 148, 9, 3), "#d29a6c");
    }

    public static void Tree(Brush b, float s, string leaf)
    {
        Shadow(b, 40 * s);
        b.Form(
            Brush.Soft(
                $"{-13 * s},0 {-13 * s},0 {-8 * s},{-40 * s} {-7 * s},{-150 * s} {-7 * s},{-150 * s} {8 * s},{-150 * s} {8 * s},{-150 * s} {9 * s},{-40 * s} {15 * s},0 {15 * s},0"),
            "#8a6048");
        Greenery.Bush(b, 44 * s, -176 * s, 62 * s, 48 * s, leaf);
        Greenery.Bush(b, -50 * s, -190 * s, 66 * s, 52 * s, leaf);
        Greenery.Bush(b, 2 * s, -232 * s, 80 * s, 62 * s, leaf);
    }
}
