using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>
/// Post-processing for a whole picture: a coloured rim light from the back right, and paper grain.
/// </summary>
internal static class StageLight
{
    private static readonly Dictionary<string, string> Lights = new()
    {
        ["fire"] = "#ffb347",
        ["water"] = "#7fe3ff",
        ["earth"] = "#c9ec6a",
        ["light"] = "#fff0a0",
        ["shadow"] = "#c9a2ff",
        ["none"] = "#ffe9d6",
    };

    /// <param name="unit">Pixels for one unit of the drawing; the light's edge is as wide as its lines.</param>
    /// <param name="corner">Where a part of a larger picture lies in it, so that it gets the same grain.</param>
    public static SKImage Finish(SKImage raw, string element, float unit, SKPointI corner = default) =>
        Images.Draw(raw.Width, raw.Height, canvas =>
        {
            canvas.DrawImage(raw, 0, 0, SKSamplingOptions.Default);
            // Light and grain lie only on what is drawn.
            canvas.ClipRect(Images.Bounds(raw, 0));
            AddRim(canvas, raw, SKColor.Parse(Lights[element]), unit);
            AddGrain(canvas, raw, unit, corner);
        });

    // The drawing in the colour of the light, less a soft copy of it further to the left: a band along the right edge remains.
    private static void AddRim(SKCanvas canvas, SKImage raw, SKColor light, float unit)
    {
        using var layer = new SKPaint { BlendMode = SKBlendMode.Screen, Color = SKColors.White.WithAlpha(215) };
        using var solid = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(light, SKBlendMode.SrcIn) };
        using var cut = new SKPaint
        {
            BlendMode = SKBlendMode.DstOut,
            ImageFilter = SKImageFilter.CreateBlur(1.2f * unit, 1.2f * unit),
        };
        canvas.SaveLayer(layer);
        canvas.DrawImage(raw, -3.6f * unit, -1.2f * unit, SKSamplingOptions.Default, solid);
        canvas.DrawImage(raw, -11 * unit, -3 * unit, SKSamplingOptions.Default, cut);
        CutOut(canvas, raw);
        canvas.Restore();
    }

    private static void AddGrain(SKCanvas canvas, SKImage raw, float unit, SKPointI corner)
    {
        using var layer = new SKPaint { BlendMode = SKBlendMode.SoftLight, Color = SKColors.White.WithAlpha(34) };
        using var noise = new SKPaint
        {
            Shader = SKShader.CreatePerlinNoiseFractalNoise(0.5f / unit, 0.5f / unit, 2, 7),
            ColorFilter = SKColorFilter.CreateColorMatrix(
                [1.6f, 0, 0, 0, -0.3f, 1.6f, 0, 0, 0, -0.3f, 1.6f, 0, 0, 0, -0.3f, 0, 0, 0, 0, 1]),
        };
        canvas.SaveLayer(layer);
        canvas.Save();
        canvas.Translate(-corner.X, -corner.Y);
        canvas.DrawPaint(noise);
        canvas.Restore();
        CutOut(canvas, raw);
        canvas.Restore();
    }

    // Of the layer, only what lies on the drawing stays.
    private static void CutOut(SKCanvas canvas, SKImage raw)
    {
        using var keep = new SKPaint { BlendMode = SKBlendMode.DstIn };
        canvas.DrawImage(raw, 0, 0, SKSamplingOptions.Default, keep);
    }
}
