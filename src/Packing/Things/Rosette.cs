using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Things;

/// <summary>A rosette with ribbons for what a performance earned: its word, its colour and the deeper one of ribbons and rim.</summary>
internal sealed record Rosette(string Id, string Word, string Colour, string Deep)
{
    private const int Size = 128;

    /// <summary>The middle of the rosette, above its ribbons.</summary>
    private const float X = 64, Y = 54;

    /// <summary>The grades from best to plain, then those for a first time and for everything.</summary>
    public static readonly Rosette[] All =
    [
        new("estimation_S", "極", "#f2b544", "#d8405c") { IsBest = true }, new("estimation_A", "秀", "#d8405c", "#a8283f"),
        new("estimation_B", "優", "#2f9a90", "#14686a"), new("estimation_C", "良", "#4a8fd0", "#2c5f9c"),
        new("estimation_D", "可", "#a89484", "#7a665c"), new("estimation_EX", "未", "#c9c4b8", "#a09a8c"),
        new("first", "初", "#ee8a4c", "#c4602c"), new("complete", "全", "#8560bc", "#5a3c8c"),
    ];

    /// <summary>The best one has more pleats, and pearls round its word.</summary>
    private bool IsBest { get; init; }

    public SKImage Draw()
    {
        using var big = Images.Draw(3 * Size, 3 * Size, canvas =>
        {
            canvas.Scale(3);
            var brush = new Brush(canvas) { Ink = 2.6f };
            DrawRibbon(brush, -1);
            DrawRibbon(brush, 1);
            DrawPleats(brush, IsBest ? 16 : 13);
            brush.Form(Outline.Oval(X, Y, 41), Deep, depth: 2);
            if (IsBest)
            {
                DrawPearls(brush);
            }

            brush.Form(Outline.Oval(X, Y, 34), "#fff6e2", depth: 3, cast: 2);
            DrawWord(brush);
        });
        return Images.Shrink(big, Size, Size);
    }

    private void DrawRibbon(Brush brush, int side) => brush.Form(
        Outline.Polygon(X + side * 8, 76, X + side * 34, 70, X + side * 46, 118, X + side * 31, 112, X + side * 22, 125), Deep);

    // Round outside, with a sharp fold between two pleats.
    private void DrawPleats(Brush brush, int count)
    {
        var points = new List<SKPoint>();
        for (int i = 0; i < count * 2; i++)
        {
            bool isFold = i % 2 == 1;
            float radius = isFold ? 47 : 55, angle = i * MathF.PI / count;
            var point = new SKPoint(X + MathF.Cos(angle) * radius, Y + MathF.Sin(angle) * radius);
            points.AddRange(isFold ? [point, point] : [point]);
        }

        brush.Form(Outline.Smooth(points), Colour);
    }

    private static void DrawPearls(Brush brush)
    {
        for (int i = 0; i < 16; i++)
        {
            float angle = i * MathF.Tau / 16;
            var pearl = Outline.Oval(X + MathF.Cos(angle) * 37.5f, Y + MathF.Sin(angle) * 37.5f, 2.6f);
            brush.Form(pearl, "#fff0b8", depth: 0, cast: 0, line: .4f);
        }
    }

    private void DrawWord(Brush brush)
    {
        var letters = Lettering.Word(Word, X, 73, 52);
        brush.Line(letters, "#ffffff", 4, brush: false);
        brush.Wash(letters, 30, 78, Colour, Deep);
        using var edge = Stroke.Ink(letters, 1.6f);
        brush.Flat(edge, "#4a1c34");
    }
}
