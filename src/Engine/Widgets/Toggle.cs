using R3;

namespace Quillfen.Engine;

/// <summary>An on/off control: a switch, a tab or a menu item. In a group, only one is on.</summary>
public class Toggle : Control, IClickHandler
{
    private readonly Subject<bool> _changed = new();
    private bool _isOn;
    private float _offX;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn != value)
            {
                Turn(value);
                _changed.OnNext(value);
            }
        }
    }

    /// <summary>The group that it belongs to; without one, the nearest above.</summary>
    [Fill(Optional = true)] public ToggleGroup? Group { get; set; }

    /// <summary>Shown while it is on.</summary>
    [Fill(Optional = true)] public SceneObject? Mark { get; set; }

    /// <summary>Moves to the other side while it is on.</summary>
    [Fill(Optional = true)] public Place? Knob { get; set; }

    /// <summary>Emits the current state and every change.</summary>
    public Observable<bool> OnValueChangedAsObservable() => _changed.Prepend(() => _isOn);

    /// <summary>Sets the state without notifying.</summary>
    public void SetSilently(bool isOn)
    {
        if (_isOn != isOn)
        {
            Turn(isOn);
        }
    }

    public void OnClick(TouchEvent e)
    {
        if (IsUsable && (Group is null || Group.CanTurn(this)))
        {
            PlayOwnSound();
            IsOn = !IsOn;
            RaiseClick();
        }
    }

    protected override void OnCreated()
    {
        _changed.AddTo(this);
        _offX = Knob?.Position.X ?? 0;
        Group ??= Object.Parent?.FindAbove<ToggleGroup>();
        Group?.Add(this);
        base.OnCreated();
    }

    protected override void OnDestroyed() => Group?.Remove(this);

    protected override void ShowState()
    {
        Wear(IsOn ? Style.On : IsPressed ? Style.Pressed : Style.Normal);
        if (Mark is not null)
        {
            Mark.ActiveSelf = IsOn;
        }

        if (!Interactable || Object.Get<CanvasGroup>() is not null)
        {
            Object.GetOrAdd<CanvasGroup>().Opacity = Interactable ? 1 : 0.5f;
        }

        MoveKnob();
    }

    private void Turn(bool isOn)
    {
        _isOn = isOn;
        if (isOn)
        {
            Group?.TurnOthersOff(this);
        }

        if (IsCreated)
        {
            ShowState();
        }
    }

    private void MoveKnob()
    {
        if (Knob is null)
        {
            return;
        }

        // The knob keeps the same distance from either end.
        var margin = _offX - (Knob.Pivot.X * Knob.Extent.X);
        var goal = IsOn ? _offX + Place.Extent.X - Knob.Extent.X - (2 * margin) : _offX;
        if (IsStarted)
        {
            var motion = Theme.Current.Motion("switch");
            Knob.MoveToX(goal, motion.Seconds).With(motion.Ease);
        }
        else
        {
            Knob.Position = Knob.Position with { X = goal };
        }
    }
}
