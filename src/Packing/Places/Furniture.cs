using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.Trinkets;

namespace Quillfen.Packing.Places;

/// <summary>Furniture, drawn in centimetres with the foot at the origin.</summary>
public static class Furniture
{
    public static void Shadow(Brush brush, float w) => brush.Flat(Outline.Oval(0, 2, w, w * .13f), "#5a2c3c", .28f, 5);

    public static void Plant(Brush brush, float s = 1, string pot = "#c4694e")
    {
        Shadow(brush, 26 * s);
        for (int i = 0; i < 9; i++)
        {
            float a = -1.25f + i * .31f, l = (70 + i * 37 % 30) * s;
            var path = Outline.Parse("M0,0 C-12,-30 -10,-70 0,-100 C10,-70 12,-30 0,0 Z");
            path.Transform(
                SKMatrix.CreateScale(l / 62, l / 100)
                    .PostConcat(SKMatrix.CreateRotation(a))
                    .PostConcat(SKMatrix.CreateTranslation(0, -40 * s)));
            brush.Form(
                path, i % 2 == 0 ? "#6f9f5c" : "#5a8a54",
                [
                    Shape.Band(
                        Outline.Polygon(0, -40 * s, MathF.Sin(a) * l * .8f, -40 * s - MathF.Cos(a) * l * .8f), "#8fbc74",
                        1.4f, .7f)
                ]);
        }

        brush.Form(
            Outline.Smooth(
                $"{-22 * s},{-46 * s} {-22 * s},{-46 * s} {22 * s},{-46 * s} {22 * s},{-46 * s} {16 * s},0 {16 * s},0 {-16 * s},0 {-16 * s},0"),
            pot);
        brush.Form(Outline.Rectangle(-25 * s, -50 * s, 50 * s, 11 * s, 2), pot);
    }

    public static void Sofa(Brush brush, string c, float w = 170)
    {
        Shadow(brush, w * .55f);
        foreach (float x in new[] { -w * .42f, w * .36f })
        {
            brush.Form(Outline.Rectangle(x, -12, 10, 12, 2), Town.Timber);
        }

        brush.Form(
            Outline.Rectangle(-w / 2 + 8, -88, w - 16, 60, 22), c,
            [
                Shape.Band(Outline.Polygon(0, -88, 0, -40), c, 1, .8f),
                Shape.On(Outline.Rectangle(-w / 2 + 14, -84, w - 28, 10, 5), "#ffffff", .2f, 3)
            ]);
        brush.Form(Outline.Rectangle(-w / 2 + 12, -46, w / 2 - 13, 26, 9), c);
        brush.Form(Outline.Rectangle(1, -46, w / 2 - 13, 26, 9), c);
        foreach (float x in new[] { -w / 2 - 4, w / 2 - 20 })
        {
            brush.Form(Outline.Rectangle(x, -62, 24, 52, 11), c);
        }

        brush.Form(
            Outline.Smooth(
                $"{w * .16f},-80 {w * .16f},-80 {w * .38f},-74 {w * .38f},-74 {w * .34f},-40 {w * .34f},-40 {w * .12f},-46 {w * .12f},-46"),
            Town.Gold, [Shape.Band(Outline.Oval(w * .25f, -60, 9), Town.Cream, 2)]);
    }

    public static void Desk(Brush brush, float w = 150, string c = "#a8694a")
    {
        Shadow(brush, w * .55f);
        brush.Form(Outline.Rectangle(-w / 2, -70, w, 66, 3), c, [Shape.On(Outline.Rectangle(-w / 2, -70, w, 10, 2), "#5a2c30", .25f)]);
        foreach (float x in new[] { -w / 2 + 6, w / 2 - 46 })
        {
            for (int i = 0; i < 3; i++)
            {
                brush.Form(Outline.Rectangle(x, -60 + i * 19, 40, 16, 2), c, line: .7f);
                brush.Form(Outline.Oval(x + 20, -52 + i * 19, 2.6f), Town.Gold, cast: 1, line: .6f);
            }
        }

        brush.Form(Outline.Polygon(-w / 2 - 5, -70, w / 2 + 5, -70, w / 2 - 3, -90, -w / 2 + 3, -90), "#c48660");
        brush.Form(Outline.Rectangle(-w / 2 - 5, -72, w + 10, 6, 2), "#b87850");
    }

    public static void Shelf(
        Brush brush, float w, float h, int rows, string c = "#9c6448", Action<int, float, float>? extra = null)
    {
        brush.Form(Outline.Rectangle(-w / 2, -h, w, h, 2), c);
        float step = (h - 8) / rows;
        for (int i = 0; i < rows; i++)
        {
            float y = -h + 5 + i * step;
            brush.Form(Outline.Rectangle(-w / 2 + 5, y, w - 10, step - 5, 1), "#6a4040", depth: 1, cast: 0, line: .6f);
            float floor = y + step - 5;
            if (extra != null && i % 2 == 0)
            {
                extra(i, -w / 2 + 8, floor);
            }
            else
            {
                Books(brush, -w / 2 + 8, floor, w - 18);
            }
        }
    }

    public static void Crate(Brush brush, float x, float y, float w, float h, string c = "#c99a6c")
    {
        brush.Form(Outline.Rectangle(x - w / 2, y - h, w, h, 2), c);
        for (int i = 0; i < 3; i++)
        {
            brush.Form(
                Outline.Rectangle(x - w / 2 + 3, y - h + 3 + i * (h - 6) / 3, w - 6, (h - 6) / 3 - 1, 1), c, depth: 1, cast: 0,
                line: .6f);
        }

        foreach (float e in new[] { x - w / 2, x + w / 2 - 7 })
        {
            brush.Form(Outline.Rectangle(e, y - h, 7, h, 1), "#b8845a", depth: 1, cast: 1, line: .7f);
        }
    }

    public static void Bench(Brush brush)
    {
        Shadow(brush, 70);
        foreach (float x in new[] { -60f, 52f })
        {
            brush.Form(Outline.Rectangle(x, -44, 8, 44, 2), "#2f6a66");
        }

        for (int i = 0; i < 3; i++)
        {
            brush.Form(Outline.Rectangle(-72, -88 + i * 13, 144, 10, 3), "#c48a60");
        }

        brush.Form(Outline.Rectangle(-74, -48, 148, 9, 3), "#d29a6c");
    }

    // Congratulations in flowers, as they stand before a theatre.
    public static void FlowerStand(Brush brush, string name, string c)
    {
        Shadow(brush, 40);
        foreach (int s in new[] { -1, 1 })
        {
            brush.Form(Outline.Polygon(s * 5, -120, s * 10, -120, s * 30, 0, s * 24, 0), "#e8d4b0");
        }

        for (int ring = 2; ring >= 0; ring--)
        {
            for (int i = 0; i < 7 + ring * 5; i++)
            {
                float a = i * MathF.Tau / (7 + ring * 5) + ring, r = ring * 15 + 4;
                brush.Form(
                    Outline.Oval(MathF.Cos(a) * r, -158 + MathF.Sin(a) * r, ring == 2 ? 9 : 8),
                    ring == 2 ? brush.AnyOf("#6f9a54", "#84ac60") : brush.AnyOf(c, "#fff0dc", "#ffc86a"),
                    [Shape.On(Outline.Oval(MathF.Cos(a) * r, -158 + MathF.Sin(a) * r, 2.4f), "#e89a3c")], 2, 2, .6f);
            }
        }

        brush.Form(Outline.Rectangle(-17, -118, 34, 74, 2), "#fffaf0", [Shape.Band(Outline.Rectangle(-14, -115, 28, 68, 1), Town.Cherry, 1.6f)], 1, 3);
        for (int i = 0; i < name.Length; i++)
        {
            brush.Flat(Lettering.Word(name[i].ToString(), 0, -96 + i * 21, 19), "#4a3038");
        }
    }
}
