using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>A beam of light across its place, from a stretch of the upper edge to one of the lower edge.</summary>
[Element("beam")]
public sealed class Beam : Graphic
{
    private readonly SKPaint _paint = new() { IsAntialias = true };
    private SKPath? _path;
    private (Vector2 Top, Vector2 Bottom, float Height) _shape;

    public Beam() => IsTouchable = false;

    /// <summary>Where it begins: from and to, along the upper edge.</summary>
    public Vector2 Top { get; set => SetLook(ref field, value); }

    /// <summary>Where it ends, along the lower edge.</summary>
    public Vector2 Bottom { get; set => SetLook(ref field, value); }

    public SKColor Color { get; set => SetLook(ref field, value); } = SKColors.White.WithAlpha(76);

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        if (_path is null || _shape != (Top, Bottom, extent.Y))
        {
            _shape = (Top, Bottom, extent.Y);
            _path = Outline();
        }

        _paint.ColorF = Tinting.Multiply(Color, Tint);
        canvas.DrawPath(_path, _paint);
    }

    private SKPath Outline()
    {
        using var path = new SKPathBuilder();
        path.AddPoly([new(Top.X, 0), new(Top.Y, 0), new(Bottom.Y, _shape.Height), new(Bottom.X, _shape.Height)], close: true);
        return path.Detach();
    }
}
