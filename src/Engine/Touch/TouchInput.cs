using System.Numerics;

namespace Quillfen.Engine;

public enum TouchKind
{
    Down, Move, Up, Wheel,

    /// <summary>The system has taken the pointer away. What it held is let go without any effect.</summary>
    Cancel,
}

/// <summary>
/// A raw finger or mouse event from the window or a test. Positions are screen points. <paramref name="IsZoom"/> says
/// that the wheel was turned with the modifier key held.
/// </summary>
public readonly record struct TouchInput(
    TouchKind Kind, Vector2 Position, int Pointer = 0, float Wheel = 0, bool IsZoom = false);
