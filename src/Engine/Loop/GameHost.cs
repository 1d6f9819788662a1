using R3;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// One run of the game: the loop that a window drives in real time and a test drives frame by frame. Every frame, in this
/// order: input; continuations and timers that are due; per-frame hooks, then tweens, timelines, skeletons and particles;
/// first-frame hooks of all that is new; destruction; layout of what changed; drawing.
/// </summary>
public sealed class GameHost : IDisposable
{
    private static GameHost? _current;

    private readonly List<Component> _running = [];
    private readonly Queue<Component> _starting = new();
    private readonly List<Action> _afterStart = [];
    private readonly List<object> _destroyed = [];
    private readonly FrameStreams _streams;
    private readonly SynchronizationContext? _contextBefore = SynchronizationContext.Current;

    /// <summary>
    /// Lets the drawing library use the widest vector instructions of this processor, which halves the time for rotated and bent
    /// pictures. It swaps the library's routines, so it has to happen before any thread draws.
    /// </summary>
    static GameHost() => SKGraphics.Init();

    public GameHost(DateTimeOffset? start = null)
    {
        _current = this;
        Time = new FrameTime(start ?? DateTimeOffset.UtcNow);
        Picture = new Picture(this);
        PictureEffects = new PictureEffects(this);
        Layout = new Layout();
        Scenes = new Scenes();
        Touches = new Touches(this);
        _streams = new FrameStreams(Time);
        SynchronizationContext.SetSynchronizationContext(Thread);
        ObservableSystem.DefaultTimeProvider = Time;
        ObservableSystem.DefaultFrameProvider = _streams;
        ObservableSystem.RegisterUnhandledExceptionHandler(failure => Log.Error(failure, "A subscriber failed"));
    }

    public static GameHost Current => _current ?? throw new InvalidOperationException("No game is running");

    public static bool IsRunning => _current is not null;

    public FrameTime Time { get; }

    public FrameThread Thread { get; } = new();

    public PendingWork Pending { get; } = new();

    public Scenes Scenes { get; }

    public Picture Picture { get; }

    public PictureEffects PictureEffects { get; }

    public Layout Layout { get; }

    public Touches Touches { get; }

    public Motions Motions { get; } = new();

    public SoundMixer Sound { get; } = new();

    public Assets Assets { get; } = new();

    /// <summary>Random numbers for visual effects only. Game rules use their own generator.</summary>
    public Random Looks { get; set; } = new();

    public FrameReport Report { get; } = new();

    internal List<FrameWaiter> Waiters { get; } = [];

    /// <summary>One frame, without drawing.</summary>
    public void Step(double seconds)
    {
        Time.Advance(seconds);
        Thread.BeginFrame();
        Report.Begin();
        Touches.Dispatch();
        Report.End(FramePhase.Input);
        Thread.Run();
        UpdateList.Run(Waiters, Time, static (waiter, _) => !waiter.TryEnd());
        Time.FireTimers();
        Report.End(FramePhase.Continuations);
        RunFrameHooks();
        _streams.Run();
        Motions.Run(Time);
        Sound.Advance(seconds);
        Report.End(FramePhase.Hooks);
        RunStartHooks();
        RunDestroyHooks();
        Report.End(FramePhase.Starts);
        Layout.Run();
        Report.End(FramePhase.Layout);
    }

    /// <summary>Draws if anything has changed since the last draw; returns whether it did.</summary>
    public bool Draw(SKCanvas canvas, int width, int height)
    {
        if (!Picture.NeedsDrawing)
        {
            return false;
        }

        Report.Mark();
        Picture.Draw(canvas, width, height);
        Report.End(FramePhase.Drawing);
        return true;
    }

    public void Dispose()
    {
        foreach (var root in Scenes.AllRoots().ToArray())
        {
            root.Destroy();
        }

        RunDestroyHooks();
        SynchronizationContext.SetSynchronizationContext(_contextBefore);
        if (_current == this)
        {
            _current = null;
        }
    }

    internal void Activated(Component component)
    {
        if (!component.IsStarted)
        {
            _starting.Enqueue(component);
        }
        else
        {
            RunEachFrame(component);
        }
    }

    internal void AfterStart(Action step) => _afterStart.Add(step);

    internal void Destroyed(object thing) => _destroyed.Add(thing);

    private void RunFrameHooks()
    {
        var count = _running.Count;
        var kept = 0;
        for (var i = 0; i < _running.Count; i++)
        {
            var component = _running[i];
            if (i < count && component.IsRunning)
            {
                RunFrameHook(component);
            }

            if (component.IsRunning)
            {
                _running[kept++] = component;
            }
            else
            {
                component.HasFrameTurn = false;
            }
        }

        _running.RemoveRange(kept, _running.Count - kept);
    }

    private void RunEachFrame(Component component)
    {
        if (component.IsRunning && !component.HasFrameTurn && FrameHooks.Has(component))
        {
            component.HasFrameTurn = true;
            _running.Add(component);
        }
    }

    private static void RunFrameHook(Component component)
    {
        try
        {
            component.RunFrame();
        }
        catch (Exception failure)
        {
            Log.Error(failure, "{0} on '{1}' failed", component.GetType().Name, component.Object.Name);
        }
    }

    private void RunStartHooks()
    {
        while (_starting.TryDequeue(out var component))
        {
            if (!component.IsRunning || component.IsStarted)
            {
                continue;
            }

            component.RunStarted();
            RunEachFrame(component);
        }

        if (_afterStart.Count > 0)
        {
            var steps = _afterStart.ToArray();
            _afterStart.Clear();
            Array.ForEach(steps, step => step());
        }
    }

    private void RunDestroyHooks()
    {
        for (var i = 0; i < _destroyed.Count; i++)
        {
            if (_destroyed[i] is SceneObject gone)
            {
                gone.RunDestroyed();
            }
            else
            {
                ((Component)_destroyed[i]).RunDestroyed();
            }
        }

        _destroyed.Clear();
    }
}
