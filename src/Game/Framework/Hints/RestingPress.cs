namespace Quillfen.Game.Framework;

/// <summary>Tells when a finger has come to rest on its object, and when it leaves. A swipe over it tells nothing of the first.</summary>
public sealed class RestingPress : HeldPress
{
    private const double RestSeconds = 0.2;

    public event Action? Rested;
    public event Action? Left;

    protected override (double First, double Next) Times => (RestSeconds, 0);

    protected override void OnHeld(TouchEvent press) => Rested?.Invoke();

    protected override void OnReleased() => Left?.Invoke();
}
