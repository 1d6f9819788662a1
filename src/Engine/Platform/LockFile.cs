using System.Diagnostics;

namespace Quillfen.Engine;

/// <summary>A file that one process holds open at a time. The system frees it when the process ends.</summary>
public static class LockFile
{
    private const int MillisecondsBetweenTries = 20;

    /// <exception cref="IOException">Another has it (<see cref="IsHeld"/>), or it cannot be written.</exception>
    public static IDisposable Take(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
    }

    /// <summary>Waits until nobody else has it.</summary>
    /// <param name="onLongWait">Called once, when the patience has ended. It can throw to wait no longer.</param>
    public static IDisposable Wait(string path, TimeSpan patience, Action onLongWait)
    {
        for (var waiting = Stopwatch.StartNew(); ;)
        {
            try
            {
                return Take(path);
            }
            catch (IOException failure) when (IsHeld(failure))
            {
                if (waiting.IsRunning && waiting.Elapsed >= patience)
                {
                    waiting.Stop();
                    onLongWait();
                }

                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
    }

    /// <summary>Another process has locked the file: EWOULDBLOCK on Linux and on macOS, a sharing violation on Windows.</summary>
    public static bool IsHeld(IOException failure) => failure.HResult is 11 or 35 or unchecked((int)0x80070020);
}
