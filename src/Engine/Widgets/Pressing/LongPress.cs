namespace Quillfen.Engine;

/// <summary>Fires once when its object has been held for a while. The release is then not a click.</summary>
public sealed class LongPress : HeldPress
{
    public float Seconds { get; set; } = 1;

    public event Action? Held;

    protected override (double First, double Next) Times => (Seconds, 0);

    protected override void OnHeld(TouchEvent press)
    {
        press.IsClickUsed = true;
        Held?.Invoke();
    }
}
