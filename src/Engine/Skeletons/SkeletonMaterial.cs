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
    private SKRect _bounds;
    private SKColorF _tint = new(1, 1, 1, 1);
    private float _shown;

    public float Dissolve { get; set; }

    public SKColorF Outline
    {
        get;
        set
        {
            field = value;
            _layer.ImageFilter = value.Alpha > 0 ? Line((SKColor)value) : null;
        }
    }

    /// <summary>Another model, which has no tint yet. Leaves room around it for raised tools and jumps.</summary>
    public void Fit(float size)
    {
        _tint = new SKColorF(1, 1, 1, 1);
        _bounds = new SKRect(-1600 * size, -2600 * size, 1600 * size, 300 * size);
    }

    public void Draw(SKCanvas canvas, Puppet puppet, SKColorF tint)
    {
        SetTint(puppet, tint);
        if (tint.Alpha >= 1 && Dissolve <= 0 && Outline.Alpha <= 0)
        {
            puppet.Draw(canvas);
            return;
        }

        _layer.Color = SKColors.White.WithAlpha((byte)(Math.Clamp(tint.Alpha, 0, 1) * 255));
        canvas.SaveLayer(_bounds, _layer);
        puppet.Draw(canvas);
        if (Dissolve > 0)
        {
            TakeAway(canvas);
        }

        canvas.Restore();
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

    private void TakeAway(SKCanvas canvas)
    {
        if (_shown != Dissolve)
        {
            _shown = Dissolve;
            _shreds.Shader?.Dispose();
            _shreds.Shader = Shreds(Dissolve);
        }

        canvas.DrawRect(_bounds, _shreds);
    }

    /// <summary>Each fragment shrinks to nothing, with a random delay. A tile, because the processor runs a custom shader far too slowly.</summary>
    private static SKShader Shreds(float way)
    {
        using var tile = SKSurface.Create(new SKImageInfo(ShredsAcross * ShredPixels, ShredsAcross * ShredPixels));
        using var paint = new SKPaint { IsAntialias = true };
        var delays = new Random(1);
        for (var i = 0; i < ShredsAcross * ShredsAcross; i++)
        {
            var radius = 0.75f * (1 - Math.Clamp((way * 1.6f) - (delays.NextSingle() * 0.6f), 0, 1));
            tile.Canvas.DrawCircle(((i % ShredsAcross) + 0.5f) * ShredPixels, ((i / ShredsAcross) + 0.5f) * ShredPixels, radius * ShredPixels, paint);
        }

        using var image = tile.Snapshot();
        var scale = SKMatrix.CreateScale(ShredSize / ShredPixels, ShredSize / ShredPixels);
        return image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Nearest), scale);
    }

    private static SKImageFilter Line(SKColor color)
    {
        // Shifted copies widen it as a dilation would, which the processor computes far more slowly.
        var broad = SKImageFilter.CreateMerge([SKImageFilter.CreateOffset(-OutlineWidth, 0), SKImageFilter.CreateOffset(OutlineWidth, 0)]);
        var wide = SKImageFilter.CreateMerge(
            [SKImageFilter.CreateOffset(0, -OutlineWidth, broad), SKImageFilter.CreateOffset(0, OutlineWidth, broad)]);
        var line = SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn), wide);
        return SKImageFilter.CreateMerge([line, null!]);
    }
}
