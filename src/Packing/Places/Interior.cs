using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.Furniture;

namespace Quillfen.Packing.Places;

/// <summary>What makes a room: where whoever looks stands, floor, window, lamp and the light that falls in.</summary>
public static class Interior
{
    /// <summary>Whoever looks stands in the same room.</summary>
    public static readonly Camera Level = new(320, 500, 640, 1.36f);

    public static void Put(Brush b, Camera cam, float x, float z, Action draw)
    {
        var p = cam.At(new(x, 0, z));
        float s = cam.F / z / 100, ink = b.Ink;
        b.Ink = 1.5f / s;
        b.At(p.X, p.Y, s, draw);
        b.Ink = ink;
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
}
