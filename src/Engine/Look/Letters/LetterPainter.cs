/*
 * Paints finished lines onto a canvas whose origin is the top of the text and, horizontally, the
 * point to which the lines are aligned. Draw renews the cached paint only if the parameters or the
 * text's role have changed, then draws every outline layer across all lines and the letters last,
 * so that no outline covers a neighbouring letter.
 */
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>What letters are painted with.</summary>
/// <param name="Fill">A top-to-bottom gradient that replaces the solid colour.</param>
internal readonly record struct LetterPaint(SKColor Color, SKColor[]? Fill, TextOutline Outline, SKColorF Tint);

/// <summary>Draws laid-out text: outlines and shadows first, then the glyphs.</summary>
internal sealed class LetterPainter
{
    /// <summary>
    /// Shared by all painters; Draw sets its style, width and colour anew for each layer.
    /// </summary>
    private static readonly SKPaint Behind = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    private readonly SKPaint _paint = new() { IsAntialias = true };
    private LetterPaint _prepared;
    private TextRole? _preparedFor;

    /// <param name="share">Horizontal alignment of the lines: 0 is left, 1 is right.</param>
    public void Draw(SKCanvas canvas, LetterLines lines, float share, in LetterPaint paint)
    {
        // Fill is compared by reference, so new colours need a new array.
        if (paint != _prepared || lines.Role != _preparedFor)
        {
            Prepare(lines, paint);
        }

        foreach (var layer in paint.Outline.Layers)
        {
            Behind.Style = layer.Width > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            // A stroke is centred on the contour, so only half of it shows outside: a layer of 3
            // needs a stroke of 6.
            Behind.StrokeWidth = layer.Width * 2;
            Behind.ColorF = Tinting.Multiply(layer.Color, paint.Tint);
            Draw(canvas, lines, share, layer.Drop, Behind);
        }

        DrawLetters(canvas, lines, share, paint);
    }

    private static void Draw(SKCanvas canvas, LetterLines lines, float share, float drop, SKPaint paint)
    {
        foreach (var line in lines.Lines)
        {
            foreach (var run in line.Runs)
            {
                canvas.DrawText(run.Letters, -line.Width * share, line.Baseline + drop, paint);
            }
        }
    }

    private void DrawLetters(SKCanvas canvas, LetterLines lines, float share, in LetterPaint paint)
    {
        // Put back at the end, because the next Draw may skip Prepare and rely on it.
        var own = _paint.ColorF;
        foreach (var line in lines.Lines)
        {
            foreach (var run in line.Runs)
            {
                _paint.ColorF = run.Color is { } color ? Tinting.Multiply(color, paint.Tint) : own;
                if (_paint.Shader is null)
                {
                    canvas.DrawText(run.Letters, -line.Width * share, line.Baseline, _paint);
                    continue;
                }

                // The gradient is relative to the baseline, so that every line gets all of it.
                canvas.Translate(0, line.Baseline);
                canvas.DrawText(run.Letters, -line.Width * share, 0, _paint);
                canvas.Translate(0, -line.Baseline);
            }
        }

        _paint.ColorF = own;
    }

    private void Prepare(LetterLines lines, in LetterPaint paint)
    {
        // Gives the new tint the old alpha and compares: if both are equal then, nothing but the
        // alpha has changed. This must happen before _prepared is overwritten.
        var isOnlyFading = lines.Role == _preparedFor && paint with { Tint = paint.Tint.WithAlpha(_prepared.Tint.Alpha) } == _prepared;
        (_prepared, _preparedFor) = (paint, lines.Role);
        if (isOnlyFading && _paint.Shader is not null)
        {
            // The gradient is built with an opaque tint, and with a shader only the alpha of the
            // paint's colour counts, so fading needs no new shader.
            _paint.ColorF = new SKColorF(1, 1, 1, paint.Tint.Alpha);
            return;
        }

        _paint.Shader?.Dispose();
        _paint.Shader = null;
        _paint.ColorF = Tinting.Multiply(paint.Color, paint.Tint);
        if (paint.Fill is { Length: > 0 } fill)
        {
            var face = Fonts.Main(lines.Role.Weight);
            var top = -face.Ascent * lines.Role.Size;
            var height = (face.Ascent + face.Descent) * lines.Role.Size;
            // Relative to the baseline at 0: with an ascent of 80 and a descent of 20, the
            // gradient runs from -60 to 5.
            var area = new SKRect(0, top + (height * 0.2f), 1, top + (height * 0.85f));
            _paint.Shader = Gradients.Smooth(fill, null, 180, area, paint.Tint.WithAlpha(1));
            _paint.ColorF = new SKColorF(1, 1, 1, paint.Tint.Alpha);
        }
    }
}
