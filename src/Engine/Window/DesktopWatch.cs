using System.Runtime.InteropServices;

namespace Quillfen.Engine;

/// <summary>
/// Opening and closing a window waits without a limit for a desktop that hangs: its window manager, its input method or its session
/// bus. So the player is told of it at the start, and the program ends without its answer.
/// </summary>
internal static partial class DesktopWatch
{
    private static readonly TimeSpan LongestStart = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan LongestEnd = TimeSpan.FromSeconds(5);

    /// <summary>Dispose it when the window is open.</summary>
    public static IDisposable Start() => After(LongestStart, static () => Log.Warning(
        "The desktop doesn't answer, so there is no window yet. Its window manager, input method or session bus may hang"));

    /// <summary>Begin it when all that is to be kept is stored, and dispose it when the window is closed.</summary>
    public static IDisposable End() => After(LongestEnd, static () =>
    {
        Log.Warning("The desktop doesn't answer, and the game ends without it");
        if (OperatingSystem.IsLinux())
        {
            // The graphics library's own end would wait for the desktop, too. What is registered last comes first.
            AtExit(NativeLibrary.GetExport(NativeLibrary.GetMainProgramHandle(), "_exit"), 0);
        }

        Environment.Exit(0);
    });

    private static Timer After(TimeSpan limit, Action step) => new(_ => step(), null, limit, Timeout.InfiniteTimeSpan);

    /// <summary>The function receives the program's status and the argument.</summary>
    [LibraryImport("libc", EntryPoint = "on_exit")]
    private static partial int AtExit(nint function, nint argument);
}
