/*
 * Turns a list of colours into a shader placed over an area. ForArea sends right angles to Strip,
 * which has Smooth paint a small bitmap once, and leaves the rest to Smooth itself. The tint's
 * alpha is left out of the colours, so the caller's paint must supply it; the caller also disposes
 * of the shader.
 */
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Creates gradient shaders.</summary>
internal static class Gradients
{
    /// <summary>
    /// For filling areas. Vertical and horizontal gradients are baked into a one-pixel strip, which fills twenty times
    /// as fast as evaluating every pixel.
    /// </summary>
    public static SKShader ForArea(SKColor[] colors, float[]? stops, float angle, SKRect area, SKColorF tint) =>
        (int)angle % 90 == 0 && area is { Width: >= 1, Height: >= 1 }
            ? Strip(colors, stops, (int)angle, area, tint)
            : Smooth(colors, stops, angle, area, tint);

    /// <summary>Exact at any size, for letters and slanted gradients. An angle of 180 runs down.</summary>
    public static SKShader Smooth(SKColor[] colors, float[]? stops, float angle, SKRect area, SKColorF tint)
    {
        var turn = angle * MathF.PI / 180;
        // With y downwards, 0 runs up, 90 to the right and 180 down.
        var direction = new Vector2(MathF.Sin(turn), -MathF.Cos(turn));
        // The area's extent along the direction, so that the end colours just reach its edges or
        // corners: 100 by 50 gives 100 at 90 degrees and about 106 at 45.
        var length = (Math.Abs(direction.X) * area.Width) + (Math.Abs(direction.Y) * area.Height);
        var half = direction * length / 2;
        return SKShader.CreateLinearGradient(
            new SKPoint(area.MidX - half.X, area.MidY - half.Y),
            new SKPoint(area.MidX + half.X, area.MidY + half.Y),
            Tinted(colors, tint),
            stops,
            SKShaderTileMode.Clamp);
    }

    private static SKShader Strip(SKColor[] colors, float[]? stops, int angle, SKRect area, SKColorF tint)
    {
        var isUpright = angle % 180 == 0;
        // Rounded up to cover a fractional last pixel: a height of 40.3 takes 41.
        var length = (int)MathF.Ceiling(isUpright ? area.Height : area.Width);
        using var strip = new SKBitmap(isUpright ? 1 : length, isUpright ? length : 1);
        using var canvas = new SKCanvas(strip);
        using var paint = new SKPaint { BlendMode = SKBlendMode.Src, IsDither = true };
        paint.Shader = Smooth(colors, stops, angle, new SKRect(0, 0, strip.Width, strip.Height), tint);
        canvas.DrawPaint(paint);
        paint.Shader.Dispose();
        strip.SetImmutable();
        using var image = SKImage.FromBitmap(strip);
        // Clamping stretches the single pixel across the area, and the translation puts the
        // strip's start at the area's corner.
        return image.ToShader(
            SKShaderTileMode.Clamp,
            SKShaderTileMode.Clamp,
            new SKSamplingOptions(SKFilterMode.Nearest),
            SKMatrix.CreateTranslation(area.Left, area.Top));
    }

    private static SKColor[] Tinted(SKColor[] colors, SKColorF tint)
    {
        var opaque = tint.WithAlpha(1);
        return Array.ConvertAll(colors, color => (SKColor)Tinting.Multiply(color, opaque));
    }
}
