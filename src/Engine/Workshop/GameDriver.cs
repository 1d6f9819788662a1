using System.Diagnostics;
using SkiaSharp;

namespace Quillfen.Engine.Workshop;

/// <summary>
/// Drives the game for tests and tools: finds objects by name or displayed text, taps, drags, holds, types and waits.
/// Everything goes through real input, so covered, hidden or disabled objects cannot be used.
/// <code>
/// driver.Tap("Receive", within: driver.WaitFor("Row"));
/// driver.Settle();
/// </code>
/// Game time stands still while other threads work, so a run takes the same frames on a fast and on a busy machine.
/// </summary>
public sealed partial class GameDriver(GameHost host)
{
    public const double FrameSeconds = 1 / 60.0;

    /// <summary>A quarter of a second, which outlasts a window's open animation.</summary>
    private const int QuietFrames = 15;

    private static readonly TimeSpan LongestJob = TimeSpan.FromSeconds(90);

    /// <summary>The timeout for waits, in seconds of game time.</summary>
    public double Patience { get; set; } = 30;

    /// <summary>How many jobs on other threads the test keeps from ending, such as held requests. Time does not wait for those.</summary>
    public Func<int> HeldJobs { get; set; } = () => 0;

    /// <summary>Called after each frame, for tools that draw or measure it.</summary>
    public event Action? FrameEnded;

    public void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            WaitForWorkers(() => false);
            Step();
        }
    }

    public void Seconds(double seconds) => Frames((int)Math.Ceiling(seconds / FrameSeconds));

    /// <summary>Runs frames until a condition is true.</summary>
    public void WaitUntil(Func<bool> holds, string what)
    {
        for (var end = host.Time.Now + Patience; !holds() && !WaitForWorkers(holds); Step())
        {
            if (host.Time.Now >= end)
            {
                throw GiveUp(what);
            }
        }
    }

    /// <summary>Runs frames until the work is done, and passes its failure on.</summary>
    public void Await(Task work, string what)
    {
        WaitUntil(() => work.IsCompleted, what);
        work.GetAwaiter().GetResult();
    }

    /// <summary>Runs frames until loads, requests, opening windows and scene changes have ended and no new one follows.</summary>
    public void Settle()
    {
        var end = host.Time.Now + Patience;
        for (var quiet = 0; quiet < QuietFrames; quiet = IsBusy ? 0 : quiet + 1)
        {
            if (host.Time.Now >= end)
            {
                throw GiveUp("the game to settle");
            }

            Frames();
        }
    }

    public SKBitmap Picture(int width = 640, int height = 1136)
    {
        var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        host.Picture.Changed();
        host.Draw(canvas, width, height);
        return bitmap;
    }

    public void Save(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var picture = Picture();
        using var stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    private bool IsBusy => host.Thread.HasJobs || host.Assets.IsLoading || host.Touches.IsBlocked || host.Pending.Names.Count > 0;

    private void Step()
    {
        host.Step(FrameSeconds);
        FrameEnded?.Invoke();
    }

    /// <summary>Blocks until the jobs on other threads have ended. True when the condition ended the wait.</summary>
    private bool WaitForWorkers(Func<bool> holds)
    {
        for (var start = Stopwatch.GetTimestamp(); host.Thread.RunningJobs > HeldJobs();)
        {
            if (Stopwatch.GetElapsedTime(start) > LongestJob)
            {
                throw GiveUp("another thread");
            }

            Thread.Sleep(1);
            if (holds())
            {
                return true;
            }
        }

        return false;
    }

    private GameDriverException GiveUp(string what)
    {
        var pending = host.Pending.Names.Count > 0 ? $" Under way: {string.Join(", ", host.Pending.Names)}." : "";
        return new GameDriverException($"Waited in vain for {what}.{pending}\n{TreeText.Of(host)}");
    }
}

public sealed class GameDriverException(string message) : Exception(message);
