using System.Diagnostics;
using Quillfen.Desktop;
using Quillfen.Engine.Workshop;
using Quillfen.Packing;
using SkiaSharp;

namespace Quillfen.Bench;

/// <summary>
/// The game as the grown player, drawn by the processor. Its frames are measured against one half-transparent picture that is drawn
/// scaled over the whole screen.
/// </summary>
internal sealed class DrawnGame : IDisposable
{
    private const int Width = 640, Height = 1136, Tries = 8;

    private readonly SKSurface _surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Opaque));
    private readonly GameSandbox _sandbox;

    /// <param name="seed">For what is chosen by chance only for the looks.</param>
    public DrawnGame(int seed)
    {
        Log.ToConsole = false;
        var sources = Sources.Find(AppContext.BaseDirectory);
        PackCommand.Run(sources);
        var content = Path.Combine(sources.Made, "content");
        ComponentClasses.Register(typeof(Messenger).Assembly);
        Host = new GameHost { Looks = new Random(seed) };
        Host.Assets.Mount(AssetBundle.Open(Path.Combine(content, "builtin")));
        Theme.Current = new Theme(JObject.Parse(System.IO.File.ReadAllText(Path.Combine(content, "builtin", "theme.json"))));
        _sandbox = new GameSandbox(Host, content, sources.Content);
        Driver = new GameDriver(Host);
        Driver.Await(_sandbox.Start(), "the login");
    }

    public GameHost Host { get; }

    public GameDriver Driver { get; }

    public SandboxStage Stage => _sandbox.Stage;

    /// <summary>The clock also counts other programs, and the processor time other threads: the smaller of the two is nearer.</summary>
    public static double Milliseconds(Action work)
    {
        var (processor, clock) = (Environment.CpuUsage.TotalTime, Stopwatch.GetTimestamp());
        work();
        return Math.Min(Stopwatch.GetElapsedTime(clock).TotalMilliseconds, (Environment.CpuUsage.TotalTime - processor).TotalMilliseconds);
    }

    /// <summary>Runs one frame when no other thread is at work, and returns its milliseconds without the drawing.</summary>
    public double Step(Action? before = null)
    {
        SpinWait.SpinUntil(() => Host.Thread.RunningJobs == 0);
        return Milliseconds(() =>
        {
            before?.Invoke();
            Host.Step(GameDriver.FrameSeconds);
        });
    }

    /// <summary>Draws the whole picture anew and returns the milliseconds.</summary>
    public double Draw()
    {
        Host.Picture.Changed();
        return Milliseconds(() => Host.Draw(_surface.Canvas, Width, Height));
    }

    /// <summary>Other programs lengthen a drawing, so one that would be a record is repeated. Returns its best milliseconds.</summary>
    public double Confirm(double drawing, double record)
    {
        for (var i = 0; i < Tries && drawing > record; i++)
        {
            drawing = Math.Min(drawing, Draw());
        }

        return drawing;
    }

    /// <summary>Draws every frame while the driver plays, and returns the milliseconds of the slowest, drawing included.</summary>
    public double MeasureSlowest(Action play)
    {
        var slowest = 0.0;
        Driver.FrameEnded += Note;
        try
        {
            play();
            return slowest;
        }
        finally
        {
            Driver.FrameEnded -= Note;
        }

        void Note()
        {
            var drawing = Draw();
            var step = Host.Report.Total - Host.Report[FramePhase.Drawing];
            slowest = Math.Max(slowest, step + Confirm(drawing, slowest - step));
        }
    }

    /// <summary>The milliseconds of the picture that the frames are measured against.</summary>
    public double MeasureYardstick()
    {
        using var source = SKSurface.Create(new SKImageInfo(Width / 2, Height / 2));
        source.Canvas.Clear(SKColors.Gold);
        using var picture = source.Snapshot();
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha(128) };
        return Enumerable.Range(0, 200).Min(_ =>
        {
            var start = Stopwatch.GetTimestamp();
            _surface.Canvas.DrawImage(picture, SKRect.Create(Width, Height), new SKSamplingOptions(SKFilterMode.Linear), paint);
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        });
    }

    public void Dispose()
    {
        _sandbox.Dispose();
        Host.Dispose();
        _surface.Dispose();
    }
}
