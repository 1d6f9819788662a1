/*
 * Paints the square background of an icon in layers: an opaque gradient, a blurred beam of light
 * and, on request, a ring of white rays. The gradient must come first, as it fills the whole
 * canvas and would hide anything drawn earlier. Lengths are fractions of the given size, so
 * proportions hold at any size.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>What lies behind the bust on an icon: the colours of the element and the beam of a stage lamp.</summary>
internal static class IconBackdrop
{
    private const int RayCount = 14;

    /// <summary>
    /// An element without an entry throws in DrawSky; "none" is an ordinary key, not a fallback.
    /// </summary>
    private static readonly Dictionary<string, (string Top, string Bottom)> Colours = new()
    {
        ["fire"] = ("#ffcf8f", "#e8694a"),
        ["water"] = ("#bfeaf2", "#4f9fc4"),
        ["earth"] = ("#dcebaa", "#7fa85a"),
        ["light"] = ("#fff2c0", "#eebb55"),
        ["shadow"] = ("#cdb8e8", "#7a5ea6"),
        ["none"] = ("#f3e2cf", "#c9a384"),
    };

    public static void Draw(SKCanvas canvas, string element, int size, bool rays)
    {
        DrawSky(canvas, element, size);
        DrawBeam(canvas, size);
        if (rays)
        {
            DrawRays(canvas, size);
        }
    }

    private static void DrawSky(SKCanvas canvas, string element, int size)
    {
        var (top, bottom) = Colours[element];
        using var sky = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(
                new(0, 0), new(0, size), [SKColor.Parse(top), SKColor.Parse(bottom)], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(sky);
    }

    private static void DrawBeam(SKCanvas canvas, int size)
    {
        using var light = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.White.WithAlpha(70),
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, size * 0.03f),
        };
        // Corners are in units of the icon's side and reach beyond it, so that the blurred ends
        // stay out of sight: at size 200 the first lies at -20, the blur's sigma being 6.
        using var beam = Outline.Polygon(-0.1f, -0.1f, 0.18f, -0.1f, 1.1f, 0.62f, 0.72f, 1.1f);
        beam.Transform(SKMatrix.CreateScale(size, size));
        canvas.DrawPath(beam, light);
    }

    private static void DrawRays(SKCanvas canvas, int size)
    {
        using var white = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(105) };
        SKPoint middle = new(size * 0.5f, size * 0.58f);
        for (int i = 0; i < RayCount; i++)
        {
            // Rays start about 0.45 radians apart (a full turn by 14) and span 0.2, which leaves
            // gaps of about 0.25.
            float turn = i * MathF.Tau / RayCount;
            using var ray = Outline.Polygon([middle, Edge(turn), Edge(turn + 0.2f)]);
            canvas.DrawPath(ray, white);
        }

        // A radius of one full side carries the rays past the farthest corner, about 0.77 of a
        // side from the middle.
        SKPoint Edge(float turn) => new(middle.X + MathF.Cos(turn) * size, middle.Y + MathF.Sin(turn) * size);
    }
}
