namespace Quillfen.Game.Framework;

public static class MultiTap
{
    /// <summary>Whether this is not the first finger.</summary>
    public static bool IsMultiTap(TouchEvent touch) => touch.Pointer != 0;
}
