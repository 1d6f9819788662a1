using R3;

namespace Quillfen.Engine;

/// <summary>
/// What the player can use: it reacts while it is interactable and all groups around it are. Its face is a panel that looks
/// as the theme says for its kind and state.
/// </summary>
public abstract class Control : Component, IDownHandler, IUpHandler, IEnterHandler, IExitHandler
{
    private readonly ReactiveProperty<bool> _interactable = new(true);

    /// <summary>Plays the sound of an address; the program puts its own player in place.</summary>
    public static Action<string> PlaySound { get; set; } = _ => { };

    /// <summary>The control's style in the theme: "primary", "plain", "segment".</summary>
    [StyleName("control")]
    public string Kind { get; set => Set(ref field, value); } = "plain";

    /// <summary>A sound role of the theme in place of the kind's own; "none" keeps it silent.</summary>
    public string Sound { get; set; } = "";

    public bool Interactable
    {
        get => _interactable.Value;
        set
        {
            if (_interactable.Value != value)
            {
                _interactable.Value = value;
                if (IsCreated)
                {
                    ShowState();
                }
            }
        }
    }

    /// <summary>The flag now and at each change.</summary>
    public Observable<bool> OnInteractableChanged => _interactable;

    /// <summary>Whether it can be used now: it and every group around it say so.</summary>
    public bool IsUsable
    {
        get
        {
            for (var at = Object; at is not null; at = at.Parent)
            {
                if (at.Get<CanvasGroup>() is { Interactable: false })
                {
                    return false;
                }
            }

            return Interactable;
        }
    }

    /// <summary>Held down now.</summary>
    public bool IsPressed { get; set => Set(ref field, value); }

    protected ControlStyle Style => Theme.Current.Control(Kind);

    public virtual void OnPointerDown(TouchEvent e) => IsPressed = IsUsable;

    public virtual void OnPointerUp(TouchEvent e) => IsPressed = false;

    public virtual void OnPointerEnter(TouchEvent e) => IsPressed = e.Pressed == Object && IsUsable;

    public virtual void OnPointerExit(TouchEvent e) => IsPressed = false;

    protected override void OnCreated()
    {
        _interactable.AddTo(this);
        ShowState();
    }

    /// <summary>What is hidden hears nothing of the release.</summary>
    protected override void OnDisabled() => IsPressed = false;

    /// <summary>The one place where the look follows from the state.</summary>
    protected abstract void ShowState();

    /// <summary>Puts the face of a state on the own panel; what lies on a sunk face moves with it.</summary>
    protected void Wear(PanelStyle face)
    {
        if (Object.Get<Panel>() is not { } panel)
        {
            return;
        }

        var deeper = face.Sink - panel.Style.Sink;
        panel.Style = face;
        if (deeper != 0)
        {
            foreach (var child in Object.Children)
            {
                child.Place.Position -= new System.Numerics.Vector2(0, deeper);
            }
        }
    }

    protected void PlayOwnSound()
    {
        if (Sound != "none" && Theme.Current.Sound(Sound.Length > 0 ? Sound : Style.Sound) is { Length: > 0 } address)
        {
            PlaySound(address);
        }
    }

    protected void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            if (IsCreated)
            {
                ShowState();
            }
        }
    }
}
