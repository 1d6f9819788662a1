using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Things;

/// <summary>What rains down when the day is won: sixteen pieces, each in four turns.</summary>
internal static class Confetti
{
    public const int Pieces = 16, Turns = 4, Size = 48;

    private static readonly string[] Colours = ["#e8506c", "#ffc23c", "#2f9a90", "#fff3dc", "#ff8f3c", "#8a6ad0"];

    /// <summary>How high a piece looks in each turn, as a part of its height from the front.</summary>
    private static readonly float[] Foreshortening = [1, .62f, .2f, .62f];

    /// <summary>A column for each piece, a row for each turn.</summary>
    public static SKImage DrawSheet() => Images.Draw(Pieces * Size, Turns * Size, canvas =>
    {
        for (int piece = 0; piece < Pieces; piece++)
        {
            for (int turn = 0; turn < Turns; turn++)
            {
                canvas.Save();
                canvas.Translate(piece * Size + Size / 2, turn * Size + Size / 2);
                canvas.RotateDegrees(turn * 31 + piece * 47);
                canvas.Scale(1, Foreshortening[turn]);
                DrawPiece(new Brush(canvas) { Ink = 1.4f }, piece);
                canvas.Restore();
            }
        }
    });

    private static void DrawPiece(Brush brush, int piece)
    {
        string colour = Colours[piece % Colours.Length];
        switch (piece % 4)
        {
            case 0:
                var fold = Shape.On(Outline.Rectangle(-11, -7, 22, 5), "#ffffff", .3f);
                brush.Form(Outline.Rectangle(-11, -7, 22, 14, 2), colour, [fold], depth: 1.5f, cast: 0, line: .8f);
                break;
            case 1:
                var ribbon = Outline.Smooth("-16,-4 -6,-9 4,-2 15,-7 15,-7 16,2 16,2 5,7 -5,0 -15,5 -15,5");
                brush.Form(ribbon, colour, depth: 1.5f, cast: 0, line: .8f);
                break;
            case 2:
                brush.Form(Outline.Star(5, 15, .48f), colour, depth: 2, cast: 0, line: .8f);
                break;
            case 3:
                var petal = Outline.Smooth("0,-15 9,-8 10,3 0,14 0,14 -10,3 -9,-8");
                brush.Form(petal, piece == 7 ? "#ffb4c8" : colour, depth: 2, cast: 0, line: .8f);
                break;
        }
    }
}
