using R3;

namespace Quillfen.Engine;

/// <summary>
/// Base class of interactive widgets. It accepts input while it and all canvas groups above it are interactable. Its
/// background is a panel styled by the theme for its kind and state.
/// </summary>
public abstract class Control : Component, IDownHandler, IUpHandler, IEnterHandler, IExitHandler
{
    private readonly Subject<Unit> _clicked = new();
    private int _listeners;

    /// <summary>The callback that plays a sound by address; the game sets it.</summary>
    public static Action<string> PlaySound { get; set; } = _ => { };

    /// <summary>The control's style in the theme: "primary", "plain", "segment".</summary>
    [StyleName("control")]
    public string Kind { get; set => Set(ref field, value); } = "plain";

    /// <summary>A sound role of the theme in place of the kind's own; "none" keeps it silent.</summary>
    public string Sound { get; set; } = "";

    /// <summary>Whether it closes or cancels, which sounds alike everywhere.</summary>
    public bool LeadsBack => Sound == "cancel";

    /// <summary>Whether a tap hurries on what plays, which the next one of its kind does for what follows.</summary>
    public bool Hurries { get; set; }

    public bool Interactable
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                if (IsCreated)
                {
                    ShowState();
                }
            }
        }
    } = true;

    /// <summary>Whether it and every canvas group above it are interactable.</summary>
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

    /// <summary>Whether anybody waits for its clicks.</summary>
    protected bool IsListenedTo => _listeners > 0;

    protected ControlStyle Style => Theme.Current.Control(Kind);

    /// <summary>Screens use <see cref="Taps"/>, which lies on this.</summary>
    public Observable<Unit> OnClickAsObservable() => _clicked.Do(onSubscribe: () => _listeners++, onDispose: () => _listeners--);

    public virtual void OnPointerDown(TouchEvent e) => IsPressed = IsUsable;

    public virtual void OnPointerUp(TouchEvent e) => IsPressed = false;

    public virtual void OnPointerEnter(TouchEvent e) => IsPressed = e.Pressed == Object && IsUsable;

    public virtual void OnPointerExit(TouchEvent e) => IsPressed = false;

    protected override void OnCreated()
    {
        _clicked.AddTo(this);
        ShowState();
    }

    /// <summary>A hidden object gets no release event.</summary>
    protected override void OnDisabled() => IsPressed = false;

    /// <summary>The one place where the look follows from the state.</summary>
    protected abstract void ShowState();

    /// <summary>Applies a state's style to the panel; the children move down with a pressed panel.</summary>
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

    protected void RaiseClick() => _clicked.OnNext(Unit.Default);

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
