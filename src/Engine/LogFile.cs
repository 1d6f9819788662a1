using System.Globalization;

namespace Quillfen.Engine;

/// <summary>Writes every line of the log to "game.log" in a folder. That of the start before is kept beside it.</summary>
public sealed class LogFile : IDisposable
{
    private readonly StreamWriter _file;

    private LogFile(StreamWriter file)
    {
        _file = file;
        Log.Written += Write;
    }

    /// <summary>Null when the file cannot be written: the game is played without it.</summary>
    public static LogFile? Open(string folder)
    {
        var path = Path.Combine(folder, "game.log");
        try
        {
            if (File.Exists(path))
            {
                File.Move(path, Path.Combine(folder, "game.previous.log"), overwrite: true);
            }

            // Without a buffer, the last lines before a crash are in the file, and a full disk leaves nothing pending.
            var stream = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
            return new LogFile(new StreamWriter(stream) { AutoFlush = true });
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning("There will be no log file: {0}", failure.Message);
            return null;
        }
    }

    public void Dispose()
    {
        Log.Written -= Write;
        _file.Dispose();
    }

    private void Write(LogLine line)
    {
        try
        {
            _file.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:HH:mm:ss.fff} {line}"));
        }
        catch (IOException)
        {
            // A full disk must not fail whoever logs.
        }
    }
}
