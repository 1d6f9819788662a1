using R3;

namespace Quillfen.Engine;

/// <summary>Chooses a number between two by moving a knob along a track.</summary>
[Element("slider", On = [typeof(SliderFace)])]
public sealed class Slider : Control, IDragHandler
{
    private readonly Subject<float> _changed = new();
    private readonly Subject<Slider> _moved = new();
    private float _value;

    public float Min { get; set => SetBound(ref field, value); }

    public float Max { get; set => SetBound(ref field, value); } = 1;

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

    /// <summary>Emits the current value and every change.</summary>
    public Observable<float> OnValueChangedAsObservable() => _changed.Prepend(() => _value);

    /// <summary>Emits at once, and whenever the knob has another place between the ends.</summary>
    public Observable<Slider> OnMovedAsObservable() => _moved.Prepend(() => this);

    /// <summary>Sets the value without notifying; returns whether it changed.</summary>
    public bool SetSilently(float value)
    {
        value = Math.Clamp(IsWhole ? MathF.Round(value) : value, Min, Math.Max(Min, Max));
        if (_value == value)
        {
            return false;
        }

        _value = value;
        if (IsCreated)
        {
            ShowState();
        }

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
        _moved.AddTo(this);
    }

    protected override void ShowState()
    {
        var way = Max > Min ? (Value - Min) / (Max - Min) : 0;

        // On a gauge it only shows its value: a gauge has no knob and takes no touches.
        Object.Get<Gauge>()?.Value = way;
        if (Object.Get<SliderFace>() is { } face)
        {
            face.Way = way;
            face.Alpha = Interactable ? 1 : 0.5f;
        }

        _moved.OnNext(this);
    }

    private void SetBound(ref float bound, float value)
    {
        Set(ref bound, value);
        Value = _value;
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
