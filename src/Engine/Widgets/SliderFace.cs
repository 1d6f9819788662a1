using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>The track, its filled part and the knob.</summary>
public sealed class SliderFace : Graphic
{
    private const float KnobSize = 48;
    private const float Height = 14;

    private readonly Box _track = new();
    private readonly Box _fill = new();
    private readonly Box _knob = new();
    private readonly PanelStyle _trackStyle = Theme.Current.Panel("slider.track");
    private readonly PanelStyle _fillStyle = Theme.Current.Panel("slider.fill");
    private readonly PanelStyle _knobStyle = Theme.Current.Panel("slider.knob");

    /// <summary>Where the knob is, from 0 to 1.</summary>
    public float Way { get; set => SetLook(ref field, value); }

    /// <summary>At either end of the track, half of the knob lies outside the rectangle.</summary>
    protected internal override bool IsHit(Vector2 local) =>
        Place.Contains(local with { X = local.X + (KnobSize / 2) }) || Place.Contains(local with { X = local.X - (KnobSize / 2) });

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        var track = SKRect.Create(0, (extent.Y - Height) / 2, extent.X, Height);
        var knob = extent.X * Way;
        _track.Draw(canvas, _trackStyle, track, Tint);
        _fill.Draw(canvas, _fillStyle, track with { Right = knob }, Tint);
        _knob.Draw(
            canvas,
            _knobStyle,
            SKRect.Create(knob - (KnobSize / 2), (extent.Y - KnobSize) / 2, KnobSize, KnobSize),
            Tint);
    }
}
