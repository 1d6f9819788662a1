using System.Numerics;
using R3;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Chooses a number between two by moving a knob along a track.</summary>
[Element("slider", On = [typeof(SliderFace)])]
public sealed class Slider : Control, IDragHandler
{
    private readonly Subject<float> _changed = new();
    private float _value;

    public float Min { get; set => Set(ref field, value); }

    public float Max { get; set => Set(ref field, value); } = 1;

    /// <summary>Stops at whole numbers only.</summary>
    public bool IsWhole { get; set; }

    public float Value
    {
        get => _value;
        set
        {
            if (SetSilently(value))
            {
                _changed.OnNext(_value);
            }
        }
    }

    bool IDragHandler.DragsAtOnce => true;

    /// <summary>The value now and at each change.</summary>
    public Observable<float> OnValueChangedAsObservable() => _changed.Prepend(() => _value);

    /// <summary>Changes without telling anybody; answers whether there was a change.</summary>
    public bool SetSilently(float value)
    {
        value = Math.Clamp(IsWhole ? MathF.Round(value) : value, Min, Math.Max(Min, Max));
        if (_value == value)
        {
            return false;
        }

        _value = value;
        ShowState();
        return true;
    }

    public override void OnPointerDown(TouchEvent e)
    {
        base.OnPointerDown(e);
        MoveTo(e);
    }

    void IDragHandler.OnDragBegin(TouchEvent e) { }

    void IDragHandler.OnDrag(TouchEvent e) => MoveTo(e);

    void IDragHandler.OnDragEnd(TouchEvent e) { }

    protected override void OnCreated()
    {
        base.OnCreated();
        _changed.AddTo(this);
    }

    protected override void ShowState()
    {
        if (Object.Get<SliderFace>() is { } face)
        {
            face.Way = Max > Min ? (Value - Min) / (Max - Min) : 0;
            face.Alpha = Interactable ? 1 : 0.5f;
        }
    }

    private void MoveTo(TouchEvent e)
    {
        if (IsUsable)
        {
            var local = Place.ToLocal(Screen.ToCanvas(e.Position));
            Value = Min + ((Max - Min) * ((local.X / Place.Extent.X) + Place.Pivot.X));
        }
    }
}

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
    public float Way
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }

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
