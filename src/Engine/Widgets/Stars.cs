using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>A row of stars, some of them lit. They are as high as their place, and in a row as wide as they need.</summary>
[Element("stars")]
public sealed class Stars : Graphic, IMeasured
{
    /// <summary>Stars overlap slightly, because the sprite has a margin.</summary>
    private const float Pitch = 0.94f;
    private const float Field = 48;

    private static readonly SKPath Star = SKPath.ParseSvgPathData(
        "M24 4.5c.9 0 1.7.5 2.1 1.3l4.9 10 11 1.6c2 .3 2.8 2.7 1.3 4.1l-7.9 7.7 1.9 10.9c.3 1.9-1.700 3.400-3.400 2.500L24 37.400"
        + "l-9.900 5.200c-1.700.9-3.700-.6-3.400-2.500l1.900-10.900-7.900-7.700c-1.500-1.400-.7-3.800 1.300-4.100l11-1.600 4.900-10c.4-.8 1.200-1.300 2.100-1.300Z");

    private readonly SKPaint _paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    private readonly SKColor _lit = Theme.Current.Color("star.lit");
    private readonly SKColor _litEdge = Theme.Current.Color("star.edge");
    private readonly SKColor _unlit = Theme.Current.Color("star.unlit");
    private readonly SKColor _unlitEdge = Theme.Current.Color("star.unlitEdge");

    public Stars() => IsTouchable = false;

    /// <summary>The number of lit stars.</summary>
    public int Count { get; set => Set(ref field, value); }

    /// <summary>The total number of stars; 0 shows only the lit ones.</summary>
    public int Of { get; set => Set(ref field, value); }

    /// <summary>Size of a star where the place follows the content.</summary>
    public float Side { get; set => Set(ref field, value); } = 28;

    public Vector2 Measure(float width) => new(Side * ((Pitch * Math.Max(Count, Of)) + 1 - Pitch), Side);

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        canvas.Scale(extent.Y / Field);
        for (var i = 0; i < Math.Max(Count, Of); i++)
        {
            var isLit = i < Count;
            Draw(canvas, isLit ? _lit : _unlit, SKPaintStyle.Fill, 0);
            Draw(canvas, isLit ? _litEdge : _unlitEdge, SKPaintStyle.Stroke, isLit ? 4 : 3);
            canvas.Translate(Field * Pitch, 0);
        }
    }

    private void Draw(SKCanvas canvas, SKColor color, SKPaintStyle style, float width)
    {
        _paint.ColorF = Tinting.Multiply(color, Tint);
        _paint.Style = style;
        _paint.StrokeWidth = width;
        canvas.DrawPath(Star, _paint);
    }

    private void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Changed();
            if (IsCreated)
            {
                Place.ContentChanged();
            }
        }
    }
}
