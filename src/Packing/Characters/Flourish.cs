using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>
/// What surrounds a hero in the great picture: light, a ribbon that winds behind the back and before the legs, and
/// things of the element in the air. Drawn for a picture of 640 x 960.
/// </summary>
internal static class Flourish
{
    private const float Width = 640, Height = 960;

    /// <summary>Above this height the ribbon runs behind the figure, below it before the legs.</summary>
    private const float RibbonTurn = 560;

    private const string RibbonWay = "10,330 70,170 230,90 430,150 580,310 618,500 560,680 400,770 220,770 90,700 40,610";

    private static readonly Dictionary<string, (string Deep, string Bright, string Pale)> Colours = new()
    {
        ["fire"] = ("#ee5a2c", "#ffa03c", "#ffe08a"),
        ["water"] = ("#2f86d4", "#6fc0f0", "#dcf4ff"),
        ["earth"] = ("#5f9a38", "#a4d068", "#eef8cc"),
        ["light"] = ("#e8a020", "#ffcf4a", "#fff6c8"),
        ["shadow"] = ("#6a46b0", "#a884ec", "#ecdcff"),
        ["none"] = ("#c8603c", "#f0a070", "#fff0dc"),
    };

    /// <summary>Flames, drops, leaves, stars and moons, 20 units high.</summary>
    private static readonly Dictionary<string, string> Motifs = new()
    {
        ["fire"] = "0,-11 0,-11 6,-3 7,4 0,10 -7,4 -5,-2 -2,-4",
        ["water"] = "0,-11 0,-11 6,1 5,8 0,10 -5,8 -6,1",
        ["earth"] = "0,-11 0,-11 7,-3 6,5 0,11 0,11 -6,5 -7,-3",
        ["light"] = "0,-11 0,-11 2.5,-2.5 11,0 11,0 2.5,2.5 0,11 0,11 -2.5,2.5 -11,0 -11,0 -2.5,-2.5",
        ["shadow"] = "4,-10 4,-10 -5,-6 -7,2 -2,9 6,9 6,9 0,4 -1,-3",
    };

    private const string PaperStrip = "-9,-5 -9,-5 9,-5 9,-5 9,5 9,5 -9,5 -9,5";
    private const string PaperStreamer = "-10,-2 -4,-6 3,-1 10,-5 10,-5 10,1 10,1 3,5 -4,0 -10,4 -10,4";

    public static void DrawBehind(SKCanvas canvas, string element)
    {
        var (_, bright, pale) = Colours[element];
        var brush = new Brush(canvas, seed: 11);
        brush.Glow(320, 450, 318, 450, pale, 0.95f, SKBlendMode.SrcOver);
        brush.Glow(320, 420, 230, 300, bright, 0.55f, SKBlendMode.SrcOver);
        for (int i = 0; i < 16; i++)
        {
            DrawRay(brush, i * MathF.Tau / 16 + 0.13f, i % 2 == 0 ? 1 : 0.72f);
        }

        brush.Inside(Outline.Rectangle(0, 0, Width, RibbonTurn), () => DrawRibbon(brush, element));
        DrawMotifs(brush, element, [(62, 250, 20), (150, 60, 15), (500, 64, 19), (596, 210, 14), (34, 470, 13)]);
    }

    public static void DrawBefore(SKCanvas canvas, string element)
    {
        var brush = new Brush(canvas, seed: 5);
        brush.Inside(Outline.Rectangle(0, RibbonTurn, Width, Height - RibbonTurn), () => DrawRibbon(brush, element));
        DrawMotifs(brush, element, [(70, 800, 30), (140, 872, 18), (574, 790, 24), (508, 880, 32), (612, 640, 16)]);
    }

    // Bright near the figure, gone at the edge.
    private static void DrawRay(Brush brush, float turn, float length)
    {
        using var ray = Outline.Polygon([At(turn, 40), At(turn - 0.08f, 310 * length), At(turn + 0.08f, 310 * length)]);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(
                new(320, 440), 320, [new SKColor(255, 255, 255, 190), new SKColor(255, 255, 255, 0)], [0.3f, 1],
                SKShaderTileMode.Clamp),
        };
        brush.Canvas.DrawPath(ray, paint);
        SKPoint At(float angle, float away) => new(320 + MathF.Cos(angle) * away, 440 + MathF.Sin(angle) * away * 1.3f);
    }

    // A brush stroke with a lighter heart and a line of light in it.
    private static void DrawRibbon(Brush brush, string element)
    {
        const float width = 44;
        var (deep, bright, _) = Colours[element];
        using var way = Outline.Smooth(RibbonWay, false);
        brush.Line(way, deep, width);
        brush.Line(way, bright, width * 0.66f);
        brush.Line(way, "#ffffff", width * 0.2f, 0.85f);
    }

    private static void DrawMotifs(Brush brush, string element, (float X, float Y, float Size)[] places)
    {
        foreach (var (x, y, size) in places)
        {
            brush.At(x, y, size / 10, () => DrawMotif(brush, element, (int)x), brush.Between(-35, 35));
        }
    }

    /// <param name="number">Chooses among the colours, and between the papers of those without an element.</param>
    private static void DrawMotif(Brush brush, string element, int number)
    {
        var (deep, bright, pale) = Colours[element];
        string colour = (number % 3) switch { 0 => deep, 1 => bright, _ => pale };
        string shape = Motifs.GetValueOrDefault(element) ?? (number % 2 == 0 ? PaperStrip : PaperStreamer);
        brush.Ink = 1;
        brush.Form(Outline.Smooth(shape), colour, depth: 1.2f, cast: 0, line: 0.9f);
    }
}
