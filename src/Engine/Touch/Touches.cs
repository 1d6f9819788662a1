using System.Numerics;
using R3;

namespace Quillfen.Engine;

/// <summary>
/// Dispatches pointer input to the objects under it. While one object has captured the press, others still get enter
/// and exit events; the release goes to the pressed one.
/// </summary>
public sealed class Touches
{
    /// <summary>Reference pixels that a finger must move before a press becomes a drag.</summary>
    public const float DragThreshold = 10;

    /// <summary>The mouse's pointer id: the only pointer that hovers. All others are fingers.</summary>
    private const int Mouse = 0;

    private readonly GameHost _host;
    private readonly Action<TouchInput> _handle;
    private readonly Queue<TouchInput> _inputs = new();
    private readonly Dictionary<int, Press> _presses = [];
    private readonly TapRow _row = new();
    private int _blocks;

    internal Touches(GameHost host) => (_host, _handle) = (host, Handle);

    /// <summary>Off lets only one finger at a time reach the game.</summary>
    public bool AllowsMany { get; set; } = true;

    /// <summary>
    /// For how long after a tap <see cref="IsStrayTap"/> holds, or longer after a slower row of them; 0 lets every press through.
    /// </summary>
    public double DoubleTapSeconds { get; set; }

    /// <summary>Where the last pointer was.</summary>
    public Vector2 Position { get; private set; }

    public int PressedCount
    {
        get
        {
            var count = 0;
            foreach (var press in _presses.Values)
            {
                count += press.IsDown ? 1 : 0;
            }

            return count;
        }
    }

    /// <summary>Every raw input, whatever it hits.</summary>
    public event Action<TouchInput>? Seen;

    public bool IsBlocked => _blocks > 0;

    public void Add(TouchInput input) => _inputs.Enqueue(input);

    /// <summary>Until it is disposed, no press begins and none ends in a click. Presses under way are still released.</summary>
    public IDisposable Block()
    {
        _blocks++;
        return Disposable.Create(this, static touches =>
        {
            touches._blocks--;
            touches.NoteNewSight();
        });
    }

    /// <summary>
    /// Whether a press here would go on a double tap, or an impatient <see cref="TapRow"/>, whose first one has put something else
    /// under the finger. It is ignored.
    /// </summary>
    public bool IsStrayTap(Vector2 point)
    {
        var now = _host.Time.Now;
        return _row.GoesOn(point, now) && !_row.IsMeantFor(ClickHandler(_host.Picture.HitTest(_row.Position)?.Object), now);
    }

    /// <summary>Where pointers are down now, by pointer id.</summary>
    public IEnumerable<(int Pointer, Vector2 Position)> Down =>
        _presses.Where(press => press.Value.IsDown).Select(press => (press.Key, press.Value.Event.Position));

    /// <summary>
    /// Cancels the press without a click, as when a list starts to scroll under the finger.
    /// </summary>
    public static void TakePress(TouchEvent e)
    {
        var pressed = e.Pressed;
        e.Pressed = null;
        e.IsClickUsed = true;
        Tell<IUpHandler>(pressed, (handler, x) => handler.OnPointerUp(x), e);
    }

    /// <summary>What has covered the screen is gone. Only from now on can a tap be meant for what lies there.</summary>
    internal void NoteNewSight() => _row.NoteNewSight(_host.Time.Now);

    internal void Dispatch()
    {
        while (_inputs.TryDequeue(out var input))
        {
            if (!IsKeptOut(input))
            {
                Position = input.Position;
                Tell(Seen, input);
                Tell(_handle, input);
            }
        }
    }

    /// <summary>A second finger is ignored while multi-touch is off, until it is pressed again.</summary>
    private bool IsKeptOut(TouchInput input)
    {
        if (_presses.TryGetValue(input.Pointer, out var press) && press.IsDown)
        {
            return false;
        }

        var isLeftOver = input.Kind == TouchKind.Cancel
            || (input.Pointer != Mouse && input.Kind is TouchKind.Move or TouchKind.Up);
        var isStray = input.Kind == TouchKind.Down && IsStrayTap(input.Position);
        if (isStray)
        {
            _row.NoteStrayTap(_host.Time.Now);
        }

        var isRefused = isStray || (input.Kind == TouchKind.Down && IsBlocked);
        return isLeftOver || isRefused || (!AllowsMany && PressedCount > 0);
    }

    private static void Tell(Action<TouchInput>? step, TouchInput input)
    {
        try
        {
            step?.Invoke(input);
        }
        catch (Exception failure)
        {
            Log.Error(failure, "A touch at {0} failed", input.Position);
        }
    }

    private void Handle(TouchInput input)
    {
        if (!_presses.TryGetValue(input.Pointer, out var press))
        {
            _presses[input.Pointer] = press = new Press(new TouchEvent(input.Pointer));
        }

        if (input.Kind == TouchKind.Cancel)
        {
            Cancel(press);
            return;
        }

        press.Event.MoveTo(input.Position);
        Hover(press, _host.Picture.HitTest(input.Position)?.Object);
        switch (input.Kind)
        {
            case TouchKind.Down:
                press.Event.IsFurtherFinger = input.Pointer != Mouse && PressedCount > (press.IsDown ? 1 : 0);
                Start(press);
                break;
            case TouchKind.Move when press.IsDown:
                Drag(press);
                break;
            case TouchKind.Up when press.IsDown:
                press.Event.IsClickUsed |= IsBlocked;
                End(press);
                if (input.Pointer != Mouse)
                {
                    Hover(press, null);
                }

                break;
            case TouchKind.Wheel:
                press.Event.Wheel = input.Wheel;
                press.Event.IsZoom = input.IsZoom;
                Tell<IWheelHandler>(Handler<IWheelHandler>(press.Over), (handler, e) => handler.OnWheel(e), press.Event);
                break;
        }
    }

    private static void Hover(Press press, SceneObject? over)
    {
        if (over == press.Over)
        {
            return;
        }

        var before = Line(press.Over);
        var now = Line(over);
        press.Over = press.Event.Over = over;
        TellAll<IExitHandler>(before.Except(now), (handler, e) => handler.OnPointerExit(e), press.Event);
        TellAll<IEnterHandler>(now.Except(before), (handler, e) => handler.OnPointerEnter(e), press.Event);
    }

    private static void Start(Press press)
    {
        press.IsDown = true;
        press.Event.Begin();
        press.Event.Pressed = Handler<IDownHandler>(press.Over) ?? Handler<IClickHandler>(press.Over);
        press.Dragged = Handler<IDragHandler>(press.Over);
        press.Clicked = ClickHandler(press.Over);
        Tell<IDownHandler>(press.Event.Pressed, (handler, e) => handler.OnPointerDown(e), press.Event);
    }

    private static void Drag(Press press)
    {
        var e = press.Event;
        if (!e.IsDragging)
        {
            var nearest = press.Dragged?.Get<IDragHandler>();
            var movement = e.Position - e.PressPosition;
            if (nearest is null || movement.Length() < (nearest.DragsAtOnce ? 0 : DragThreshold)
                || TakerOf(movement, press.Dragged) is not { } taker)
            {
                return;
            }

            press.Dragged = taker;
            e.IsDragging = true;
            Tell<IDragHandler>(press.Dragged, (handler, x) => handler.OnDragBegin(x), e);
        }

        Tell<IDragHandler>(press.Dragged, (handler, x) => handler.OnDrag(x), e);
    }

    private void End(Press press)
    {
        var e = press.Event;
        press.IsDown = false;
        Tell<IUpHandler>(e.Pressed, (handler, x) => handler.OnPointerUp(x), e);
        if (e.IsDragging)
        {
            Tell<IDragHandler>(press.Dragged, (handler, x) => handler.OnDragEnd(x), e);
        }

        // A finger that has left a button to call its press off doesn't tap the row below it either.
        var clicked = ClickHandler(press.Over);
        if (clicked is not null && clicked == press.Clicked && !e.IsClickUsed && !IsTakenByDrag(press))
        {
            _row.NoteClick(clicked, e.Position, _host.Time.Now, DoubleTapSeconds);
            Tell<IClickHandler>(clicked, (handler, x) => handler.OnClick(x), e);
        }

        e.IsDragging = false;
        e.Pressed = null;
        press.Dragged = press.Clicked = null;
    }

    /// <summary>For its handlers the pointer leaves all that it is over, and ends where it began.</summary>
    private void Cancel(Press press)
    {
        press.Event.MoveTo(press.Event.PressPosition);
        press.Event.IsClickUsed = true;
        Hover(press, null);
        End(press);
    }

    /// <summary>
    /// Scrolling a list cancels the click on its content; dragging the pressed object itself does not.
    /// </summary>
    private static bool IsTakenByDrag(Press press) =>
        press.Event.IsDragging && press.Dragged is not null && press.Dragged != press.Event.Pressed;

    /// <summary>The nearest object at or above the pressed one that accepts this drag.</summary>
    private static SceneObject? TakerOf(Vector2 movement, SceneObject? from)
    {
        for (var at = from; at is { IsAlive: true }; at = at.Parent)
        {
            foreach (var component in at.Components)
            {
                if (component is IDragHandler handler && component.IsActive && handler.TakesDrag(movement))
                {
                    return at;
                }
            }
        }

        return null;
    }

    /// <summary>An icon on a row is a button too, but unless somebody listens to it a tap on it is one on the row.</summary>
    private static SceneObject? ClickHandler(SceneObject? from) =>
        Handler<IClickHandler>(from, static handler => handler.TakesClicks) ?? Handler<IClickHandler>(from);

    private static SceneObject? Handler<T>(SceneObject? from, Predicate<T>? accepts = null)
        where T : class
    {
        for (var at = from; at is { IsAlive: true }; at = at.Parent)
        {
            foreach (var component in at.Components)
            {
                if (component is T handler && component.IsActive && accepts?.Invoke(handler) != false)
                {
                    return at;
                }
            }
        }

        return null;
    }

    private static List<SceneObject> Line(SceneObject? from)
    {
        var line = new List<SceneObject>();
        for (var at = from; at is { IsAlive: true }; at = at.Parent)
        {
            line.Add(at);
        }

        return line;
    }

    private static void TellAll<T>(IEnumerable<SceneObject> objects, Action<T, TouchEvent> tell, TouchEvent e)
        where T : class
    {
        foreach (var at in objects.ToArray())
        {
            Tell(at, tell, e);
        }
    }

    private static void Tell<T>(SceneObject? at, Action<T, TouchEvent> tell, TouchEvent e)
        where T : class
    {
        for (var i = 0; i < at?.Components.Count; i++)
        {
            var component = at.Components[i];
            if (component is not T handler || !component.IsActive)
            {
                continue;
            }

            try
            {
                tell(handler, e);
            }
            catch (Exception failure)
            {
                Log.Error(failure, "{0} on '{1}' failed", component.GetType().Name, at.Name);
            }

            // The handler may have removed itself from the object.
            i -= i < at.Components.Count && at.Components[i] != component ? 1 : 0;
        }
    }

    private sealed class Press(TouchEvent e)
    {
        public TouchEvent Event { get; } = e;

        public bool IsDown { get; set; }

        public SceneObject? Over { get; set; }

        public SceneObject? Dragged { get; set; }

        /// <summary>What a release on it would click.</summary>
        public SceneObject? Clicked { get; set; }
    }
}
