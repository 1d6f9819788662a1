using R3;

namespace Quillfen.Engine;

/// <summary>
/// An object's pointer events as observable streams, independent of its other handlers. They end when the object is
/// destroyed.
/// </summary>
public static class PressStreams
{
    public static Observable<TouchEvent> OnPointerDownAsObservable(this Component at) => Watch(at).Down;

    public static Observable<TouchEvent> OnPointerUpAsObservable(this Component at) => Watch(at).Up;

    public static Observable<TouchEvent> OnPointerExitAsObservable(this Component at) => Watch(at).Exit;

    /// <summary>
    /// Every unconsumed click, even on a disabled control. A component that only watches doesn't take it: on a button that somebody
    /// listens to, the click is that button's.
    /// </summary>
    public static Observable<TouchEvent> OnPointerClickAsObservable(this Component at) =>
        at.Object.GetOrAdd<ClickWatch>().Click;

    private static PressWatch Watch(Component at) => at.Object.GetOrAdd<PressWatch>();

    /// <summary>A component that has acted on the press, such as a button that counts, takes the click that ends it.</summary>
    private sealed class PressWatch : Component, IDownHandler, IUpHandler, IExitHandler, IClickHandler
    {
        public Subject<TouchEvent> Down { get; } = new();

        public Subject<TouchEvent> Up { get; } = new();

        public Subject<TouchEvent> Exit { get; } = new();

        public void OnPointerDown(TouchEvent e) => Down.OnNext(e);

        public void OnPointerUp(TouchEvent e) => Up.OnNext(e);

        public void OnPointerExit(TouchEvent e) => Exit.OnNext(e);

        public void OnClick(TouchEvent e) { }

        protected override void OnCreated()
        {
            Down.AddTo(this);
            Up.AddTo(this);
            Exit.AddTo(this);
        }
    }

    private sealed class ClickWatch : Component, IClickHandler
    {
        public Subject<TouchEvent> Click { get; } = new();

        public bool TakesClicks => false;

        public void OnClick(TouchEvent e) => Click.OnNext(e);

        protected override void OnCreated() => Click.AddTo(this);
    }
}
