using SkiaSharp;

namespace Quillfen.Engine.Skeletons;

/// <summary>Effects on the rendered model: tint, opacity, outline and dissolve.</summary>
internal sealed class SkeletonMaterial
{
    /// <summary>Width of the outline in units of the model.</summary>
    private const float OutlineWidth = 25;

    /// <summary>The side of a fragment of a dissolving model, in units of the model.</summary>
    private const float ShredSize = 70;

    /// <summary>The pattern of fragments repeats after this many, each of so many pixels.</summary>
    private const int ShredsAcross = 8, ShredPixels = 14;

    private readonly SKPaint _layer = new();
    private readonly SKPaint _shreds = new() { BlendMode = SKBlendMode.DstIn };
    private SKColorF _tint = new(1, 1, 1, 1);
    private (SKColorF Color, int Pixels) _line;
    private float _shown;

    public float Dissolve { get; set; }

    public SKColorF Outline { get; set; }

    /// <summary>Another model, which has no tint yet.</summary>
    public void ForgetTint() => _tint = new SKColorF(1, 1, 1, 1);

    public void Draw(SKCanvas canvas, Puppet puppet, SKColorF tint)
    {
        SetTint(puppet, tint);
        if (tint.Alpha >= 1 && Dissolve <= 0 && Outline.Alpha <= 0)
        {
            puppet.Draw(canvas);
            return;
        }

        // Each effect costs by the layer's area, so the layer is no larger than the pose.
        var bounds = SKRect.Inflate(puppet.GetBounds(), OutlineWidth, OutlineWidth);
        var saved = canvas.Save();
        BeginLayer(canvas, bounds, tint.Alpha);
        puppet.Draw(canvas);
        if (Dissolve > 0)
        {
            TakeAway(canvas, bounds);
        }

        canvas.RestoreToCount(saved);
    }

    /// <summary>Opens the layer in the canvas's own pixels, where the outline's copies are shifted without being resampled.</summary>
    private void BeginLayer(SKCanvas canvas, SKRect bounds, float alpha)
    {
        var matrix = canvas.TotalMatrix;
        SetLine(Math.Max(1, (int)MathF.Ceiling(matrix.MapRadius(OutlineWidth) - 0.25f)));
        _layer.Color = SKColors.White.WithAlpha((byte)(Math.Clamp(alpha, 0, 1) * 255));
        canvas.ResetMatrix();
        canvas.SaveLayer(SKRect.Inflate(matrix.MapRect(bounds), 1, 1), _layer);
        canvas.SetMatrix(matrix);
    }

    private void SetLine(int pixels)
    {
        if (_line != (Outline, pixels))
        {
            _line = (Outline, pixels);
            _layer.ImageFilter = Outline.Alpha > 0 ? Line((SKColor)Outline, pixels) : null;
        }
    }

    private void SetTint(Puppet puppet, SKColorF tint)
    {
        tint = tint.WithAlpha(1);
        if (tint != _tint)
        {
            _tint = tint;
            puppet.Colors = Tinting.Filter(tint);
        }
    }

    private void TakeAway(SKCanvas canvas, SKRect bounds)
    {
        if (_shown != Dissolve)
        {
            _shown = Dissolve;
            _shreds.Shader?.Dispose();
            _shreds.Shader = Shreds(Dissolve);
        }

        canvas.DrawRect(bounds, _shreds);
    }

    /// <summary>
    /// Each fragment shrinks to nothing, with a random delay. A tile, because the processor runs a custom shader far too slowly.
    /// </summary>
    private static SKShader Shreds(float way)
    {
        using var tile = SKSurface.Create(new SKImageInfo(ShredsAcross * ShredPixels, ShredsAcross * ShredPixels));
        using var paint = new SKPaint { IsAntialias = true };
        var delays = new Random(1);
        for (var i = 0; i < ShredsAcross * ShredsAcross; i++)
        {
            var radius = 0.75f * (1 - Math.Clamp((way * 1.6f) - (delays.NextSingle() * 0.6f), 0, 1));
            tile.Canvas.DrawCircle(((i % ShredsAcross) + 0.5f) * ShredPixels, ((i / ShredsAcross) + 0.5f) * ShredPixels,
                radius * ShredPixels, paint);
        }

        using var image = tile.Snapshot();
        var scale = SKMatrix.CreateScale(ShredSize / ShredPixels, ShredSize / ShredPixels);
        return image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Nearest), scale);
    }

    private static SKImageFilter Line(SKColor color, int pixels)
    {
        // Shifted copies widen it as a dilation would, which the processor computes far more slowly.
        SKImageFilter Shifted(int x, int y) => SKImageFilter.CreateOffset(x * pixels, y * pixels);
        var wide = SKImageFilter.CreateMerge([Shifted(-1, -1), Shifted(1, -1), Shifted(-1, 1), Shifted(1, 1)]);

        // Colouring costs more than all the copies together, so it is done once, after them.
        var line = SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn), wide);
        return SKImageFilter.CreateMerge([line, null!]);
    }
}
