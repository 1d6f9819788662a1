using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>
/// What surrounds a hero in the great picture: light, a ribbon that winds behind the back and before the legs, and
/// things of the element in the air. Drawn for a picture of 640 x 960.
/// </summary>
public static class Flourish
{
    private static readonly Dictionary<string, (string Deep, string Bright, string Pale)> Colours = new()
    {
        ["fire"] = ("#ee5a2c", "#ffa03c", "#ffe08a"),
        ["water"] = ("#2f86d4", "#6fc0f0", "#dcf4ff"),
        ["earth"] = ("#5f9a38", "#a4d068", "#eef8cc"),
        ["light"] = ("#e8a020", "#ffcf4a", "#fff6c8"),
        ["shadow"] = ("#6a46b0", "#a884ec", "#ecdcff"),
        ["none"] = ("#c8603c", "#f0a070", "#fff0dc"),
    };

    /// <summary>Above this height the ribbon runs behind the figure, below it before the legs.</summary>
    private const float Turn = 560;

    private const string Way = "10,330 70,170 230,90 430,150 580,310 618,500 560,680 400,770 220,770 90,700 40,610";

    public static void Behind(SKCanvas canvas, string element)
    {
        var (deep, bright, pale) = Colours[element];
        var brush = new Brush(canvas, seed: 11);
        brush.Glow(320, 450, 318, 450, pale, 0.95f, SKBlendMode.SrcOver);
        brush.Glow(320, 420, 230, 300, bright, 0.55f, SKBlendMode.SrcOver);
        for (int i = 0; i < 16; i++)
        {
            Ray(brush, i * MathF.Tau / 16 + 0.13f, i % 2 == 0 ? 1 : 0.72f);
        }

        brush.Inside(Outline.Rectangle(0, 0, 640, Turn), () => Ribbon(brush, deep, bright));
        foreach (var (x, y, size) in new[]
        {
            (62f, 250f, 20f), (150f, 60f, 15f), (500f, 64f, 19f), (596f, 210f, 14f), (34f, 470f, 13f)
        })
        {
            brush.At(x, y, size / 10, () => Motif(brush, element, (int)x), brush.Between(-35, 35));
        }
    }

    public static void Before(SKCanvas canvas, string element)
    {
        var (deep, bright, _) = Colours[element];
        var brush = new Brush(canvas, seed: 5);
        brush.Inside(Outline.Rectangle(0, Turn, 640, 960 - Turn), () => Ribbon(brush, deep, bright));
        foreach (var (x, y, size) in new[]
        {
            (70f, 800f, 30f), (140f, 872f, 18f), (574f, 790f, 24f), (508f, 880f, 32f), (612f, 640f, 16f)
        })
        {
            brush.At(x, y, size / 10, () => Motif(brush, element, (int)x), brush.Between(-35, 35));
        }
    }

    // Bright near the figure, gone at the edge.
    private static void Ray(Brush brush, float turn, float length)
    {
        SKPoint At(float a, float far) => new(320 + MathF.Cos(a) * far, 440 + MathF.Sin(a) * far * 1.3f);
        using var shape = Outline.Polygon([At(turn, 40), At(turn - 0.08f, 310 * length), At(turn + 0.08f, 310 * length)]);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(
                new(320, 440), 320, [
                    new SKColor(255, 255, 255, 190), new SKColor(255, 255, 255, 0)
                ], [0.3f, 1], SKShaderTileMode.Clamp),
        };
        brush.Canvas.DrawPath(shape, paint);
    }

    // A brush stroke with a lighter heart and a line round it.
    private static void Ribbon(Brush brush, string deep, string bright)
    {
        const float width = 44;
        using var way = Outline.Smooth(Way, false);
        using var body = Nib.Ink(way, width);
        brush.Ink = 2;
        brush.Flat(body, deep);
        brush.Line(way, bright, width * 0.66f);
        brush.Line(way, "#ffffff", width * 0.2f, 0.85f);
    }

    /// <summary>Something of the element, 20 high.</summary>
    private static void Motif(Brush brush, string element, int i)
    {
        var (deep, bright, pale) = Colours[element];
        string colour = (i % 3) switch { 0 => deep, 1 => bright, _ => pale };
        brush.Ink = 1;
        var shape = element switch
        {
            "fire" => "0,-11 0,-11 6,-3 7,4 0,10 -7,4 -5,-2 -2,-4",
            "water" => "0,-11 0,-11 6,1 5,8 0,10 -5,8 -6,1",
            "earth" => "0,-11 0,-11 7,-3 6,5 0,11 0,11 -6,5 -7,-3",
            "light" => "0,-11 0,-11 2.5,-2.5 11,0 11,0 2.5,2.5 0,11 0,11 -2.5,2.5 -11,0 -11,0 -2.5,-2.5",
            "shadow" => "4,-10 4,-10 -5,-6 -7,2 -2,9 6,9 6,9 0,4 -1,-3",
            _ => (i % 2) == 0
                ? "-9,-5 -9,-5 9,-5 9,-5 9,5 9,5 -9,5 -9,5"
                : "-10,-2 -4,-6 3,-1 10,-5 10,-5 10,1 10,1 3,5 -4,0 -10,4 -10,4",
        };
        brush.Form(Outline.Smooth(shape), colour, depth: 1.2f, cast: 0, line: 0.9f);
    }
}
