/*
 * Draws a themed track over the whole place and, on top of it, an inset fill whose width follows
 * the value.
 */
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>A track that is filled from the left.</summary>
[Element("gauge")]
public sealed class Gauge : Graphic
{
    private readonly Box _track = new();
    private readonly Box _fill = new();
    private GaugeStyle _style = Theme.Current.Gauge("plain");

    public Gauge() => IsTouchable = false;

    /// <summary>From 0 to 1.</summary>
    public float Value { get; set => SetLook(ref field, Math.Clamp(value, 0, 1)); }

    /// <summary>The gauge's style in the theme: "plain", "bond".</summary>
    [StyleName("gauge")]
    public string Kind
    {
        // The name is looked up here, so Draw works with the stored style.
        set => SetLook(ref _style, Theme.Current.Gauge(value));
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        var track = new SKRect(0, 0, extent.X, extent.Y);
        _track.Draw(canvas, _style.Track, track, Tint);
        var inside = SKRect.Inflate(track, -_style.Inset, -_style.Inset);
        if (Value > 0)
        {
            // With a width of 100, an inset of 2 and a value of 0.5, the inside runs from 2 to 98
            // and the fill ends at 2 + 96 * 0.5 = 50.
            _fill.Draw(canvas, _style.Fill, inside with { Right = inside.Left + (inside.Width * Value) }, Tint);
        }
    }
}
