using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Embraces the drawing of its object and all below it.</summary>
public abstract class Bracket : Component
{
    /// <summary>Prepares the canvas; false leaves everything inside undrawn. The matrix is that of this object.</summary>
    protected internal abstract bool Open(SKCanvas canvas, Vector2 extent);

    protected internal abstract void Close(SKCanvas canvas);

    /// <summary>Whether a touch at a point of the object's own coordinates reaches what lies inside.</summary>
    protected internal virtual bool LetsTouch(Vector2 local) => true;
}

/// <summary>Shows a whole tree with one opacity and decides whether it can be used.</summary>
public sealed class CanvasGroup : Bracket
{
    private readonly SKPaint _paint = new();
    private bool _hasLayer;

    public float Opacity
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                GameHost.Current.Picture.Changed();
            }
        }
    } = 1;

    /// <summary>Buttons and other controls inside react.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Touches stop inside; otherwise they pass through to what lies behind.</summary>
    public bool BlocksTouches { get; set; } = true;

    protected internal override bool Open(SKCanvas canvas, Vector2 extent)
    {
        _hasLayer = Opacity < 1;
        if (Opacity <= 0)
        {
            return false;
        }

        if (_hasLayer)
        {
            _paint.Color = SKColors.White.WithAlpha((byte)(Opacity * 255));
            canvas.SaveLayer(_paint);
        }

        return true;
    }

    protected internal override void Close(SKCanvas canvas)
    {
        if (_hasLayer)
        {
            canvas.Restore();
        }
    }

    protected internal override bool LetsTouch(Vector2 local) => BlocksTouches;
}

/// <summary>Shows its content only inside its own rounded rectangle, or only outside it.</summary>
[Element("mask")]
public sealed class Mask : Bracket
{
    private readonly SKRoundRect _rounded = new();

    /// <summary>Corner radius.</summary>
    public float Radius { get; set => Set(ref field, value); }

    /// <summary>Cuts a hole instead.</summary>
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

    private static void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            GameHost.Current.Picture.Changed();
        }
    }
}
