/*
 * Paints the sign from back to front: the board, the bulbs on its rim, the four letters, the
 * ribbon and the words on it. Draw scales the canvas once, so the steps after it can use fixed
 * coordinates whatever width is asked for. Those steps share the canvas and the brush and paint
 * over one another, so their order in Draw decides what stays visible. Letter turns a sign into a
 * placed path, which DrawSides and DrawFace then paint.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>The name of the game: a lit sign board, laid out in 560 x 270.</summary>
internal sealed class Logo
{
    private const int Width = 560, Height = 270;

    private readonly SKCanvas _canvas;
    private readonly Brush _brush;

    private Logo(SKCanvas canvas) => (_canvas, _brush) = (canvas, new Brush(canvas) { Ink = 3.4f });

    /// <summary>
    /// The height is whole-number arithmetic that multiplies before it divides: a width of 100
    /// gives 27000 / 560 = 48. Dividing first would give 0 for a width below 560.
    /// </summary>
    public static SKImage Draw(int width = Width) => Images.Draw(width, width * Height / Width, canvas =>
    {
        canvas.Scale(width / (float)Width);
        var logo = new Logo(canvas);
        logo.DrawBoard();
        logo.DrawBulbs();
        logo.DrawName();
        logo.DrawRibbon();
        logo.DrawSubtitle();
    });

    private void DrawBoard()
    {
        _brush.Form(
            Outline.Smooth(
                "22,66 22,66 60,46 280,26 500,46 538,66 538,66 528,130 538,196 538,196 500,206 280,218 60,206 22,196 22,196 32,130"),
            "#e09a2c", depth: 8, cast: 10);
        // The same outline as the golden plate, 5 further in (22,66 becomes 27,71), which leaves a
        // golden rim around the red.
        _brush.Form(
            Outline.Smooth(
                "27,71 27,71 60,51 280,31 500,51 533,71 533,71 523,130 533,191 533,191 500,201 280,213 60,201 27,191 27,191 37,130"),
            "#a8343f", depth: 0, cast: 0, line: .7f);
        _brush.Form(
            Outline.Smooth(
                "52,84 52,84 90,70 280,54 470,70 508,84 508,84 500,130 508,178 508,178 470,186 280,196 90,186 52,178 52,178 60,130"),
            "#14686a", [Shape.On(Outline.Oval(280, 100, 220, 70), "#2f9a90", .5f, blur: 20)], depth: 6, cast: 0, line: .7f);
    }

    // Along the frame.
    private void DrawBulbs()
    {
        const int count = 44;
        using var frame = Outline.Smooth("40,76 74,59 280,41 486,59 520,76 515,130 520,186 486,195 280,206 74,195 40,186 45,130");
        // Measured as a closed line, so that the stretch from the last point back to the first
        // gets bulbs, too.
        using var measure = new SKPathMeasure(frame, true);
        for (int i = 0; i < count; i++)
        {
            // Bulbs are spaced by length along the line, not by its points. The share ends at 43 /
            // 44, because 44 / 44 would be the start again and put two bulbs there.
            measure.GetPosition(measure.Length * i / count, out var bulb);
            _brush.Glow(bulb.X, bulb.Y, 13, 13, "#ffd46a", .8f);
            _brush.Form(Outline.Oval(bulb.X, bulb.Y, 4.6f), "#fff3c4", depth: 1, cast: 1, line: .4f);
        }
    }

    // Letters stand up like the cut-out letters of a theatre, each with its own step; none lies on its neighbour's face.
    private void DrawName()
    {
        Letter[] letters =
        [
            new("喝", 118, 168, 112, -4), new("采", 226, 159, 108, 2), new("通", 334, 161, 110, -2), new("り", 442, 169, 104, 4)
        ];
        // The sides of all letters come before the first face: they reach beyond the faces and
        // would run over a neighbour that was already finished.
        foreach (var letter in letters)
        {
            DrawSides(letter.Path());
        }

        foreach (var letter in letters)
        {
            DrawFace(letter);
        }
    }

    private void DrawSides(SKPath letter)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = 17,
            StrokeJoin = SKStrokeJoin.Round,
            Color = SKColor.Parse("#4a1c34")
        };
        _canvas.DrawPath(letter, paint);
        paint.StrokeWidth = 9;
        // From the deepest slice to the nearest, so that nearer ones cover deeper ones. The shift
        // goes from 4 right and 8 down to .5 right and 1 down; slices 8 to 5 are dark, 4 to 1
        // brighter.
        for (int depth = 8; depth > 0; depth--)
        {
            // A copy for each slice, because Transform changes the path itself and the shifts
            // would add up.
            using var slice = new SKPath(letter);
            slice.Transform(SKMatrix.CreateTranslation(depth * .5f, depth));
            paint.Color = SKColor.Parse(depth > 4 ? "#a82a48" : "#d64560");
            _canvas.DrawPath(slice, paint);
        }
    }

    private void DrawFace(Letter letter)
    {
        var (x, y) = (letter.X, letter.Y);
        var face = letter.Path();
        _brush.Line(face, "#fff6e0", 8, brush: false);
        _brush.Wash(face, letter.Top, y + 16, "#fffdf4", "#fff0cc", "#ffc95a", "#ffb02e");
        // The sheen is a plain rectangle, held to the letter's shape by Inside. It has to follow
        // the wash, which would otherwise cover it.
        _brush.Inside(face, () => _brush.Wash(Outline.Rectangle(x - 70, y - 96, 140, 46), y - 96, y - 50, "#ccffffff", "#22ffffff"));
        using var edge = Stroke.Ink(face, 2.2f);
        _brush.Flat(edge, "#7a3030");
    }

    private void DrawRibbon()
    {
        // The two tails mirror each other about x = 280. The right one has its tips at 494 and 492
        // and its notch at 476. They come before the band, which then covers their inner ends at
        // 130 and 430.
        foreach (int side in new[] { -1, 1 })
        {
            _brush.Form(
                Outline.Smooth([
                    .. Corner.At(280 + side * 150, 212), .. Corner.At(280 + side * 214, 204), .. Corner.At(280 + side * 196, 226),
                    .. Corner.At(280 + side * 212, 244), .. Corner.At(280 + side * 150, 250)
                ]),
                "#a8283f", line: .7f);
        }

        _brush.Form(
            Outline.Smooth("106,206 106,206 280,196 454,206 454,206 452,246 452,246 280,238 108,246 108,246"), "#d8405c",
            [
                Shape.Band(Outline.Smooth("90,212 280,202 470,212", closed: false), "#f2b544", 1.6f),
                Shape.Band(Outline.Smooth("90,240 280,232 470,240", closed: false), "#f2b544", 1.6f)
            ],
            depth: 3, cast: 5, line: .7f);
    }

    // It follows the bow of the ribbon.
    private void DrawSubtitle()
    {
        const string words = "ヒーローたちの街角活劇";
        for (int i = 0; i < words.Length; i++)
        {
            // Takes one char at a time, which suits these words; a sign stored as a surrogate pair
            // would be torn in two.
            string letter = words[i].ToString();
            // Counted from the middle letter, so the line stays centred if the words change. The
            // first of the 11 stands at 280 - 5 * 25.4 = 153. Its bow is -127 / 174 = -.73, which
            // lowers it by about 4.5 and turns it by about -3.65 degrees. 174 is half the ribbon's
            // width.
            float x = 280 + (i - (words.Length - 1) / 2f) * 25.4f, bow = (x - 280) / 174;
            _brush.At(x, 229 + bow * bow * 8.5f - .5f, 1, () => _brush.Flat(Lettering.Word(letter, 0, 0, 23), "#fff8e4"), bow * 5);
        }
    }

    /// <summary>A letter of the name, turned by so many degrees round its middle.</summary>
    private sealed record Letter(string Sign, float X, float Y, float Size, float Turn)
    {
        /// <summary>
        /// Taken from the unturned letter moved down by Y, whereas Path centres the letter at Y -
        /// 36. It only sets where the face's gradient begins.
        /// </summary>
        public float Top => Upright().TightBounds.Top + Y;

        public SKPath Path()
        {
            var letter = Upright();
            var box = letter.TightBounds;
            // The order matters: the middle goes to zero first, so that the letter turns on the
            // spot, and only then to its place. The first letter ends up with its middle at
            // 118,132.
            letter.Transform(
                SKMatrix.CreateTranslation(-box.MidX, -box.MidY)
                    .PostConcat(SKMatrix.CreateRotationDegrees(Turn))
                    .PostConcat(SKMatrix.CreateTranslation(X, Y - 36)));
            return letter;
        }

        private SKPath Upright() => Lettering.Word(Sign, 0, 0, Size);
    }
}
