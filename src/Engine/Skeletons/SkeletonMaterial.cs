using SkiaSharp;

namespace Quillfen.Engine.Skeletons;

/// <summary>Effects on the rendered model: tint, opacity, outline and dissolve.</summary>
internal sealed class SkeletonMaterial
{
    /// <summary>Width of the outline in units of the model.</summary>
    private const float OutlineWidth = 25;

    /// <summary>Each fragment shrinks to nothing, with a random delay.</summary>
    private static readonly Lazy<SKRuntimeEffect> Shreds = new(() => SKRuntimeEffect.CreateShader("""
        uniform float way;
        half4 main(float2 p) {
            float2 cell = p / 70;
            float chance = fract(sin(dot(floor(cell), float2(12.9898, 78.233))) * 43758.5453);
            float size = 0.75 * (1 - clamp(way * 1.6 - chance * 0.6, 0, 1));
            return half4(size > 0 && distance(fract(cell), float2(0.5)) <= size ? 1 : 0);
        }
        """, out var fault) ?? throw new InvalidOperationException(fault));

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
            using var values = new SKRuntimeEffectUniforms(Shreds.Value) { ["way"] = Dissolve };
            _shreds.Shader?.Dispose();
            _shreds.Shader = Shreds.Value.ToShader(values);
        }

        canvas.DrawRect(_bounds, _shreds);
    }

    private static SKImageFilter Line(SKColor color)
    {
        var wide = SKImageFilter.CreateDilate(OutlineWidth, OutlineWidth);
        var line = SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn), wide);
        return SKImageFilter.CreateMerge([line, null!]);
    }
}
