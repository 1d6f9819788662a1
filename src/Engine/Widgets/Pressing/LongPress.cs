namespace Quillfen.Engine;

/// <summary>Tells when its object has been held for a while. The release of such a press is no click.</summary>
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
