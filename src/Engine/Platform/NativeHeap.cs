using System.Runtime.InteropServices;

namespace Quillfen.Engine;

/// <summary>The memory outside the garbage collector's, where decoded pictures and sounds lie.</summary>
public static partial class NativeHeap
{
    /// <summary>Only the GNU C library has the call. Others give memory back by themselves.</summary>
    private static bool _keepsFreed = OperatingSystem.IsLinux();

    /// <summary>
    /// Gives freed memory back to the system, which the C library would keep. It takes some 20 ms, in which other threads may have to
    /// wait for memory, so it belongs on a worker thread.
    /// </summary>
    public static void GiveBackFreed()
    {
        try
        {
            _ = _keepsFreed && Trim(0) != 0;
        }
        catch (EntryPointNotFoundException)
        {
            _keepsFreed = false;
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint keptBytes);
}
