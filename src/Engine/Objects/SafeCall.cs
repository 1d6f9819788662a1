namespace Quillfen.Engine;

internal static class SafeCall
{
    /// <summary>
    /// Logs an exception instead of throwing it, so that one failing component cannot break the frame.
    /// </summary>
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
