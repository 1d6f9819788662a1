using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Fades its object and children as one, and switches their input on or off.</summary>
public sealed class CanvasGroup : DrawScope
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
                Changed();
            }
        }
    } = 1;

    /// <summary>Whether the controls inside accept input.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Touches stop inside; otherwise they pass through to what lies behind.</summary>
    public bool BlocksTouches { get; set; } = true;

    private protected override bool IsBlended => Opacity is > 0 and < 1;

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
