using System.Numerics;

namespace Quillfen.Engine;

/// <summary>
/// A scroll view with inertia and elastic ends. The content is the first child unless a template names another one.
/// <see cref="Offset"/> is the scroll position from the upper left corner, in reference pixels, to the right and down.
/// </summary>
[Element("scroll", With = [typeof(Mask), typeof(TouchArea)])]
public sealed class ScrollArea : Component, IDragHandler, IWheelHandler
{
    /// <summary>Reference pixels for one notch of the wheel.</summary>
    private const float WheelStep = 90;

    private ScrollInertia _glide = null!;
    private Tween? _moving;
    private Vector2 _offset;
    private bool _isMoving;

    [Fill(Optional = true)] public Place Content { get; set; } = null!;

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>When off, scrolling stops hard at the ends.</summary>
    public bool HasSoftEnds { get; set; } = true;

    public bool Glides { get; set; } = true;

    public Vector2 Offset
    {
        get => _offset;
        set
        {
            Stop();
            Put(Clamp(value));
        }
    }

    /// <summary>The furthest offset.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, Content.Extent - Place.Extent);

    /// <summary>The offset as a share of its range: 0 at the beginning, 1 at the end.</summary>
    public Vector2 Position
    {
        get => new(Share(_offset.X, Range.X), Share(_offset.Y, Range.Y));
        set => Offset = value * Range;
    }

    /// <summary>Being dragged, coasting or animating.</summary>
    public bool IsMoving
    {
        get => _isMoving;
        private set
        {
            if (_isMoving != value)
            {
                _isMoving = value;
                MovingChanged?.Invoke(value);
            }
        }
    }

    public bool IsDragged { get; private set; }

    public event Action<Vector2>? Scrolled;

    public event Action<bool>? MovingChanged;

    /// <summary>Raised on release; calling <see cref="MoveTo"/> from a handler replaces the inertia.</summary>
    public event Action? Released;

    /// <summary>Moves to an offset in a given time.</summary>
    public void MoveTo(Vector2 offset, float seconds)
    {
        Stop();
        IsMoving = true;
        _moving = Tween.To(this, () => _offset, Put, Clamp(offset), seconds).Then(() => IsMoving = false);
    }

    /// <summary>
    /// Moves as little as it takes to show an element of the content whole, or puts it in the middle.
    /// </summary>
    public void Show(Place element, bool inMiddle = false, float seconds = 0)
    {
        var corner = element.ToWorld(new Vector2(-element.Pivot.X, 1 - element.Pivot.Y) * element.Extent);
        var start = Content.ToLocal(corner) * new Vector2(1, -1);
        var room = Place.Extent - element.Extent;
        var offset = inMiddle ? start - (room / 2) : Vector2.Min(start, Vector2.Max(_offset, start - room));
        if (seconds > 0)
        {
            MoveTo(offset, seconds);
        }
        else
        {
            Offset = offset;
        }
    }

    public void Stop()
    {
        _moving?.Cancel();
        _moving = null;
        _glide.Stop();
        IsMoving = IsDragged;
    }

    public bool TakesDrag(Vector2 movement) =>
        MathF.Abs(movement.Y) >= MathF.Abs(movement.X) ? Vertical && Range.Y > 0 : Horizontal && Range.X > 0;

    public void OnDragBegin(TouchEvent e)
    {
        Touches.TakePress(e);
        Stop();
        IsDragged = IsMoving = true;
    }

    public void OnDrag(TouchEvent e)
    {
        var step = new Vector2(Horizontal ? -e.Delta.X : 0, Vertical ? e.Delta.Y : 0);
        _glide.Feel(step);
        Put(HasSoftEnds ? ScrollInertia.Soften(_offset, step, Range, Place.Extent) : Clamp(_offset + step));
    }

    public void OnDragEnd(TouchEvent e)
    {
        IsDragged = false;
        Released?.Invoke();
        if (_moving is not { IsRunning: true })
        {
            _glide.Start(Glides);
        }
    }

    public void OnWheel(TouchEvent e)
    {
        if (e.IsZoom || Range == Vector2.Zero)
        {
            Object.Parent?.FindAbove<IWheelHandler>()?.OnWheel(e);
            return;
        }

        var step = -e.Wheel * WheelStep;
        Offset = _offset + (Vertical ? new Vector2(0, step) : new Vector2(step, 0));
    }

    protected override void OnCreated()
    {
        _glide = new ScrollInertia(this);
        Content ??= (Object.Children.FirstOrDefault() ?? new SceneObject("Content", Object)).Place;
        Content.Pivot = new Vector2(0, 1);
        Content.AnchorMin = new Vector2(0, Vertical ? 1 : 0);
        Content.AnchorMax = new Vector2(Horizontal ? 0 : 1, 1);
        Content.Size = new Vector2(Horizontal ? Content.Size.X : 0, Vertical ? Content.Size.Y : 0);
        Put(_offset);
        Own(Content.OnResized(_ => KeepInRange()));
        Own(Place.OnResized(_ => KeepInRange()));
    }

    protected override void OnDisabled()
    {
        IsDragged = false;
        Stop();
        if (IsAlive)
        {
            Put(Clamp(_offset));
        }
    }

    internal Vector2 Clamp(Vector2 offset) => Vector2.Clamp(offset, Vector2.Zero, Range);

    internal void Put(Vector2 offset)
    {
        Content.Position = new Vector2(-offset.X, offset.Y);
        if (_offset != offset)
        {
            _offset = offset;
            Scrolled?.Invoke(offset);
        }
    }

    internal void Rest() => IsMoving = IsDragged;

    internal void KeepInRange()
    {
        if (!IsMoving && Clamp(_offset) != _offset)
        {
            Put(Clamp(_offset));
        }
    }

    private static float Share(float offset, float range) => range > 0 ? offset / range : 0;
}
