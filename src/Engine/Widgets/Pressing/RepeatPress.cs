namespace Quillfen.Engine;

/// <summary>Fires repeatedly while its object is held.</summary>
public sealed class RepeatPress : HeldPress
{
    /// <summary>Seconds from the press to the first repetition.</summary>
    public float First { get; set; } = 0.22f;

    public float Interval { get; set; } = 0.02f;

    public event Action? Repeated;

    public event Action? Released;

    protected override (double First, double Next) Times => (First, Interval);

    protected override void OnHeld(TouchEvent press) => Repeated?.Invoke();

    protected override void OnReleased() => Released?.Invoke();
}
