using System.Globalization;

namespace Quillfen.Engine;

public enum LogLevel { Info, Warning, Error }

public readonly record struct LogLine(LogLevel Level, string Text, Exception? Failure)
{
    public override string ToString() => Failure is null ? $"[{Level}] {Text}" : $"[{Level}] {Text}\n{Failure}";
}

/// <summary>
/// The log. Warnings and errors go to the console; every line goes to the listeners, which is how it reaches the
/// <see cref="LogFile"/> and how tests fail on unexpected errors.
/// </summary>
public static class Log
{
    private static readonly Lock Gate = new();

    public static event Action<LogLine>? Written;

    /// <summary>While false, no line reaches the console or a listener.</summary>
    public static bool IsEnabled { get; set; } = true;

    public static bool ToConsole { get; set; } = true;

    public static void Info(string format, params object?[] values) => Write(LogLevel.Info, format, values, null);

    public static void Warning(string format, params object?[] values) => Write(LogLevel.Warning, format, values, null);

    public static void Error(string format, params object?[] values) => Write(LogLevel.Error, format, values, null);

    public static void Error(Exception failure, string format, params object?[] values) =>
        Write(LogLevel.Error, format, values, failure);

    private static void Write(LogLevel level, string format, object?[] values, Exception? failure)
    {
        if (!IsEnabled)
        {
            return;
        }

        var text = values.Length == 0 ? format : string.Format(CultureInfo.InvariantCulture, format, values);
        var line = new LogLine(level, text, failure);
        lock (Gate)
        {
            if (ToConsole && level != LogLevel.Info)
            {
                Console.Error.WriteLine(line);
            }

            Written?.Invoke(line);
        }
    }
}
