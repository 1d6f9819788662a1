namespace Quillfen.Game.Framework;

public static class MultiTap
{
    /// <summary>False for the mouse and for a finger that came down alone.</summary>
    public static bool IsMultiTap(TouchEvent touch) => touch.IsFurtherFinger;
}
