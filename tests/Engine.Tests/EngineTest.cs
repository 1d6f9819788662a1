/*
 * Gives each test a game host without a window, with a fixed start time and a clock that moves
 * only when Frame steps it. The constructor listens to the log and gathers errors; ExpectError
 * removes those a test has foreseen, and Dispose fails the test if others remain. Theme and log
 * are static and shared by all tests, which is why the assembly runs them one after another.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Engine;
using SkiaSharp;
using Xunit;
using Xunit.Sdk;
using Xunit.v3;

[assembly: Parallelization(Mode = ParallelMode.None)]

namespace Quillfen.Tests;

/// <summary>A game without a window whose clock the test moves. An unexpected error in the log fails the test.</summary>
public abstract class EngineTest : IDisposable
{
    private static readonly Lazy<Theme> Look = new(() => new Theme(JObject.Parse(File.ReadAllText(Content("theme.json")))));

    private readonly List<LogLine> _errors = [];

    protected EngineTest()
    {
        Theme.Current = Look.Value;
        Log.ToConsole = false;
        Log.Written += Remember;
        Host = new GameHost(new DateTimeOffset(2021, 3, 1, 0, 0, 0, TimeSpan.Zero));
    }

    protected GameHost Host { get; }

    public void Dispose()
    {
        Host.Dispose();
        // Comes after the host has ended, so that errors from its shutdown count as well.
        Log.Written -= Remember;
        GC.SuppressFinalize(this);
        // Stands last because it may throw, and the host and the log have to be released before
        // that.
        Assert.True(_errors.Count == 0, "Unexpected errors:\n" + string.Join("\n", _errors));
    }

    /// <summary>A file or folder of the project's content.</summary>
    protected static string Content(string path)
    {
        var folder = AppContext.BaseDirectory;
        // Goes up from the folder of the test program until the solution file is found. Above the
        // root there is no parent, and the search ends with an exception.
        while (!File.Exists(Path.Combine(folder, "Starvale.slnx")))
        {
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("This is not the project's folder");
        }

        return Path.Combine(folder, "content", path);
    }

    protected void Frame(int count = 1, double seconds = 1 / 60.0)
    {
        for (var i = 0; i < count; i++)
        {
            Host.Step(seconds);
        }
    }

    protected void ExpectError(string part)
    {
        var index = _errors.FindIndex(line => line.ToString().Contains(part, StringComparison.Ordinal));
        Assert.True(index >= 0, $"No error with '{part}' in:\n" + string.Join("\n", _errors));
        // Takes out a single line, so an error that was logged twice needs two calls.
        _errors.RemoveAt(index);
    }

    protected SKBitmap Picture(int width = 640, int height = 1136)
    {
        var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        // The bitmap is new and empty; without this, a scene that hasn't changed since the last
        // drawing could leave it so. The caller disposes the bitmap.
        Host.Picture.Changed();
        Host.Draw(canvas, width, height);
        return bitmap;
    }

    private void Remember(LogLine line)
    {
        // A machine without the font is no fault of the code.
        if (line.Level == LogLevel.Error && !line.Text.StartsWith("The font ", StringComparison.Ordinal))
        {
            _errors.Add(line);
        }
    }
}
