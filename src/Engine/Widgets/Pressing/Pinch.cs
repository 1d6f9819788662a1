using System.Numerics;

namespace Quillfen.Engine;

/// <summary>
/// Reports the zoom factor of a two-finger pinch, or of the wheel. Over something that scrolls the wheel needs its modifier key.
/// </summary>
public sealed class Pinch : Component, IDragHandler, IWheelHandler
{
    private const float WheelStep = 1.1f;

    public bool DragsAtOnce => true;

    public event Action<float>? Pinched;

    public void OnDragBegin(TouchEvent e) { }

    public void OnDrag(TouchEvent e)
    {
        if (OtherFinger(e.Pointer) is not { } other)
        {
            return;
        }

        var before = Vector2.Distance(other, e.Position - e.Delta);
        if (before > 0)
        {
            Pinched?.Invoke(Vector2.Distance(other, e.Position) / before);
        }
    }

    public void OnDragEnd(TouchEvent e) { }

    public void OnWheel(TouchEvent e) => Pinched?.Invoke(MathF.Pow(WheelStep, e.Wheel));

    /// <summary>The second finger, when there are exactly two; it may rest.</summary>
    private static Vector2? OtherFinger(int pointer)
    {
        var down = GameHost.Current.Touches.Down.ToArray();
        return down.Length == 2 ? down[down[0].Pointer == pointer ? 1 : 0].Position : null;
    }
}
