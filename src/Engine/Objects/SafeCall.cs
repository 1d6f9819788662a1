namespace Quillfen.Engine;

internal static class SafeCall
{
    /// <summary>One failing component never stops the frame of the others.</summary>
    public static void Run(Action step, Component owner)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            Log.Error(failure, "{0} on '{1}' failed", owner.GetType().Name, owner.Object?.Name);
        }
    }
}
