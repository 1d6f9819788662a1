using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Clips its object and children to its rounded rectangle, or to the area outside it.</summary>
[Element("mask")]
public sealed class Mask : DrawScope
{
    private readonly SKRoundRect _rounded = new();

    /// <summary>Corner radius.</summary>
    public float Radius { get; set => Set(ref field, value); }

    /// <summary>Inverts the mask: only what is outside the rectangle is shown.</summary>
    public bool IsCutOut { get; set => Set(ref field, value); }

    protected internal override bool Open(SKCanvas canvas, Vector2 extent)
    {
        canvas.Save();
        var operation = IsCutOut ? SKClipOperation.Difference : SKClipOperation.Intersect;
        var area = new SKRect(0, 0, extent.X, extent.Y);
        if (Radius > 0)
        {
            _rounded.SetRect(area, Radius, Radius);
            canvas.ClipRoundRect(_rounded, operation, antialias: true);
        }
        else
        {
            canvas.ClipRect(area, operation);
        }

        return true;
    }

    protected internal override void Close(SKCanvas canvas) => canvas.Restore();

    protected internal override bool LetsTouch(Vector2 local) => Place.Contains(local) != IsCutOut;

    private void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Changed();
        }
    }
}
