/*
 * Draws the rosettes for grades and the bulbs for goals. Draw and Bulb share no state: each paints
 * from back to front on a canvas of 384 pixels, scaled so that its shapes use units of 128 or 64
 * to a side, and shrinks the result to the wanted size. The scale is fixed, so a different size
 * changes only the last step.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Things;

/// <summary>What a performance earned: rosettes from best to plain, and bulbs for single goals.</summary>
public static class Scores
{
    /// <summary>
    /// Colour fills the pleats and the top of the word; Deep fills the ribbons, the rim and the
    /// foot of the word.
    /// </summary>
    public sealed record Score(string Id, string Word, string Colour, string Deep);

    public static readonly Score[] All =
    [
        new("estimation_S", "極", "#f2b544", "#d8405c"), new("estimation_A", "秀", "#d8405c", "#a8283f"),
        new("estimation_B", "優", "#2f9a90", "#14686a"), new("estimation_C", "良", "#4a8fd0", "#2c5f9c"),
        new("estimation_D", "可", "#a89484", "#7a665c"), new("estimation_EX", "未", "#c9c4b8", "#a09a8c"),
        new("first", "初", "#ee8a4c", "#c4602c"), new("complete", "全", "#8560bc", "#5a3c8c"),
    ];

    public static SKImage Draw(Score score, int size = 128)
    {
        var (_, word, colour, deep) = score;
        using var big = Images.Draw(384, 384, canvas =>
        {
            canvas.Scale(3);
            var brush = new Brush(canvas) { Ink = 2.6f };
            foreach (int s in new[] { -1, 1 })
            {
                // s mirrors the ribbon about x = 64: its first corner lies at 56 or 72. Each
                // corner is given twice, which makes the smooth outline turn sharply there.
                brush.Form(
                    Outline.Smooth([
                        new(64 + s * 8, 76), new(64 + s * 8, 76), new(64 + s * 34, 70), new(64 + s * 34, 70),
                        new(64 + s * 46, 118), new(64 + s * 46, 118), new(64 + s * 31, 112), new(64 + s * 31, 112),
                        new(64 + s * 22, 125), new(64 + s * 22, 125)
                    ]),
                    deep);
            }

            // The word itself marks the best grade here and at the pearls, so changing it in All
            // means changing both tests.
            int n = word == "極" ? 16 : 13;
            brush.Form(Outline.Smooth([.. Enumerable.Range(0, n * 2).SelectMany(i =>
            {
                // Even points lie outside at 55 and odd ones at 47, doubled for a sharp fold; n =
                // 16 gives 32 angles and 48 points.
                float r = i % 2 == 0 ? 55 : 47, a = i * MathF.PI / n;
                var p = new SKPoint(64 + MathF.Cos(a) * r, 54 + MathF.Sin(a) * r);
                return i % 2 == 0 ? new[] { p } : [p, p];
            })]), colour);
            brush.Form(Outline.Oval(64, 54, 41), deep, depth: 2);
            if (word == "極")
            {
                // At 37.5 the pearls sit in the rim, which stays visible between the discs of 41
                // and 34.
                for (int i = 0; i < 16; i++)
                {
                    brush.Form(
                        Outline.Oval(
                            64 + MathF.Cos(i * MathF.Tau / 16) * 37.5f, 54 + MathF.Sin(i * MathF.Tau / 16) * 37.5f,
                            2.6f),
                        "#fff0b8", depth: 0, cast: 0, line: .4f);
                }
            }

            brush.Form(Outline.Oval(64, 54, 34), "#fff6e2", depth: 3, cast: 2);
            var letters = Lettering.Word(word, 64, 73, 52);
            brush.Line(letters, "#ffffff", 4, 1, false);
            brush.Wash(letters, 30, 78, colour, deep);
            using var edge = Nib.Ink(letters, 1.6f);
            brush.Flat(edge, "#4a1c34");
        });
        return Images.Shrink(big, size, size);
    }

    /// <summary>A bulb that is off, on, or on for the first time.</summary>
    public static SKImage Bulb(int state, int size = 64)
    {
        using var big = Images.Draw(384, 384, canvas =>
        {
            canvas.Scale(6);
            var brush = new Brush(canvas) { Ink = 1.7f };
            if (state > 0)
            {
                brush.Glow(32, 28, 31, 31, state > 1 ? "#ff9ab0" : "#ffd25a", .95f, SKBlendMode.SrcOver);
            }

            brush.Form(
                Outline.Smooth("32,8 46,14 50,27 44,39 39,47 39,47 25,47 25,47 20,39 14,27 18,14"),
                state switch { 0 => "#b8c4c0", 1 => "#ffdf7a", _ => "#ffb0c0" },
                [
                    Shape.On(Outline.Oval(26, 22, 5, 8), "#ffffff", .85f),
                    Shape.On(
                        Outline.Smooth("28,46 27,32 32,36 37,32 36,46 35,46 35,36 32,39 29,36 30,46"),
                        state > 0 ? "#d8602c" : "#7a8a88", .9f)
                ]);
            // The cap comes last because it overlaps the bulb, whose outline ends at 47 while the
            // cap starts at 46.
            brush.Form(Outline.Rectangle(24, 46, 16, 11, 3), "#c98a4c", [Shape.On(Outline.Rectangle(22, 50, 20, 1.6f), "#5a3038", .5f)]);
        });
        return Images.Shrink(big, size, size);
    }
}
