using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Things;

/// <summary>What rains down when the day is won: sixteen pieces of 48 pixels, each four times turned.</summary>
public static class Confetti
{
    // ---- what rains down when the day is won: sixteen pieces of 48 pixels, each four times turned
    public static readonly string[] Paper = ["#e8506c", "#ffc23c", "#2f9a90", "#fff3dc", "#ff8f3c", "#8a6ad0"];

    public static void Confetto(Brush brush, int kind, int turn)
    {
        string c = Paper[kind % Paper.Length];
        float flat = new[] { 1f, .62f, .2f, .62f }[turn];
        brush.Canvas.Save();
        brush.Canvas.RotateDegrees(turn * 31 + kind * 47);
        brush.Canvas.Scale(1, flat);
        switch (kind % 4)
        {
            case 0:
                brush.Form(Outline.Rectangle(-11, -7, 22, 14, 2), c, [Shape.On(Outline.Rectangle(-11, -7, 22, 5), "#ffffff", .3f)], 1.5f, 0, .8f);
                break;
            case 1:
                var ribbon = Outline.Smooth("-16,-4 -6,-9 4,-2 15,-7 15,-7 16,2 16,2 5,7 -5,0 -15,5 -15,5");
                brush.Form(ribbon, c, depth: 1.5f, cast: 0, line: .8f);
                break;
            case 2: brush.Form(Outline.Star(5, 15, .48f), c, depth: 2, cast: 0, line: .8f); break;
            case 3:
                var petal = Outline.Smooth("0,-15 9,-8 10,3 0,14 0,14 -10,3 -9,-8");
                brush.Form(petal, kind == 7 ? "#ffb4c8" : c, depth: 2, cast: 0, line: .8f);
                break;
        }

        brush.Canvas.Restore();
    }

    public static SKImage Sheet() => Images.Draw(16 * 48, 4 * 48, canvas =>
    {
        for (int k = 0; k < 16; k++)
        {
            for (int t = 0; t < 4; t++)
            {
                canvas.Save();
                canvas.Translate(k * 48 + 24, t * 48 + 24);
                Confetto(new Brush(canvas) { Ink = 1.4f }, k, t);
                canvas.Restore();
            }
        }
    });
}
