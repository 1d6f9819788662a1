using System.Numerics;

namespace Quillfen.Engine;

public enum TouchKind { Down, Move, Up, Wheel }

/// <summary>
/// What a window or a test tells of a finger or the mouse. Places are screen points. <paramref name="IsZoom"/> says that
/// the wheel was turned with the modifier key held.
/// </summary>
public readonly record struct TouchInput(
    TouchKind Kind, Vector2 Position, int Pointer = 0, float Wheel = 0, bool IsZoom = false);
