using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.Trinkets;

namespace Quillfen.Packing.Places;

/// <summary>Furniture, drawn in centimetres with the foot at the origin.</summary>
public static class Furniture
{
    public static SKPath R(float x, float y, float w, float h, float r = 2) => Brush.Rect(x, y, w, h, r);
    public static void Shadow(Brush b, float w) => b.Flat(Brush.Oval(0, 2, w, w * .13f), "#5a2c3c", .28f, 5);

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
}
