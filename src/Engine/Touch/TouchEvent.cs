using System.Numerics;

namespace Quillfen.Engine;

/// <summary>The state of one pointer from press to release, as handlers see it. Positions are screen points.</summary>
public sealed class TouchEvent(int pointer)
{
    public int Pointer { get; } = pointer;

    /// <summary>A finger that came down while another pointer was down. Never the mouse.</summary>
    public bool IsFurtherFinger { get; internal set; }

    public Vector2 Position { get; private set; }

    /// <summary>Movement since the event before.</summary>
    public Vector2 Delta { get; private set; }

    public Vector2 PressPosition { get; private set; }

    /// <summary>The object under the pointer.</summary>
    public SceneObject? Over { get; internal set; }

    /// <summary>The object that has captured the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    public bool IsDragging { get; internal set; }

    public float Wheel { get; internal set; }

    /// <summary>The wheel was turned with the modifier key held: it zooms instead of scrolling.</summary>
    public bool IsZoom { get; internal set; }

    /// <summary>Set by a handler that consumes the press, so that its release is not a click.</summary>
    public bool IsClickUsed { get; set; }

    internal void Begin()
    {
        PressPosition = Position;
        IsDragging = false;
        IsClickUsed = false;
    }

    internal void MoveTo(Vector2 position)
    {
        Delta = position - Position;
        Position = position;
    }
}

public interface IDownHandler { void OnPointerDown(TouchEvent e); }

public interface IUpHandler { void OnPointerUp(TouchEvent e); }

public interface IClickHandler
{
    /// <summary>False leaves the click to the nearest handler above that takes it, if there is one.</summary>
    bool TakesClicks => true;

    void OnClick(TouchEvent e);
}

public interface IEnterHandler { void OnPointerEnter(TouchEvent e); }

public interface IExitHandler { void OnPointerExit(TouchEvent e); }

public interface IWheelHandler { void OnWheel(TouchEvent e); }

public interface IDragHandler
{
    /// <summary>Starts dragging with the first movement, without the drag threshold.</summary>
    bool DragsAtOnce => false;

    /// <summary>Whether it accepts a drag that starts like this; otherwise its ancestors are asked.</summary>
    bool TakesDrag(Vector2 movement) => true;

    void OnDragBegin(TouchEvent e);

    void OnDrag(TouchEvent e);

    void OnDragEnd(TouchEvent e);
}
