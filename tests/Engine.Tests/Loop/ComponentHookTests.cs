/*
 * Checks when the engine calls a component's hooks, and what becomes of its subscriptions, awaited
 * work and loads when it ends. The nested Probe writes a line from each hook into the _log it is
 * given, and the tests compare that log after a set number of frames. Frame counts matter here: a
 * visible component is started in the first frame after it is added and gets its first OnFrame in
 * the second.
 */
using Quillfen.Engine;
using R3;
using Xunit;

namespace Quillfen.Tests;

public sealed class ComponentHookTests : EngineTest
{
    private readonly List<string> _log = [];

    [Fact]
    public void HooksRunInOrderAndFollowVisibility()
    {
        // Hidden before the child is added, so that creation shows up alone and enabling has to
        // wait for the root.
        var root = new SceneObject("root") { ActiveSelf = false };
        var probe = (Probe)new SceneObject("child", root).Add(new Probe(_log));
        Frame();
        Assert.Equal(["created"], _log);

        root.ActiveSelf = true;
        // The first frame starts the probe, the second brings its first frame hook. At the next
        // showing one frame is enough, since starting is not repeated.
        Frame(2);
        root.ActiveSelf = false;
        Frame();
        root.ActiveSelf = true;
        Frame();
        root.Destroy();
        Assert.False(probe.IsAlive);
        Frame();
        Assert.Equal(
            ["created", "enabled", "started", "frame", "disabled", "enabled", "frame", "disabled", "destroyed"],
            _log);
    }

    [Fact]
    public void HiddenObjectsGoOnListeningAndDestroyedOnesStopAtOnce()
    {
        var subject = new Subject<int>();
        var at = new SceneObject("listener") { ActiveSelf = false };
        var probe = (Probe)at.Add(new Probe(_log));
        var heard = new List<int>();
        subject.Subscribe(heard.Add).AddTo(probe);

        subject.OnNext(1);
        // Destroy has to end the subscription by itself, as no frame runs before the next value is
        // sent.
        at.Destroy();
        subject.OnNext(2);
        Assert.Equal([1], heard);
    }

    [Fact]
    public void OneFailingComponentDoesNotStopTheOthers()
    {
        new SceneObject("broken").Add(new Probe(_log) { FailsEachFrame = true });
        new SceneObject("sound").Add(new Probe(_log));
        Frame(2);
        // One line from each probe: the first of the two frames goes to starting, and the broken
        // one logs before it throws.
        Assert.Equal(2, _log.Count(line => line == "frame"));
        ExpectError("Probe on 'broken' failed");
    }

    [Fact]
    public void AwaitedWorkEndsWithItsComponent()
    {
        var at = new SceneObject("worker");
        var probe = (Probe)at.Add(new Probe(_log));
        probe.Work(1).Forget();
        probe.Work(3).Forget();
        // 90 frames are 1.5 s, so the first work is done and the second is half way. The 300
        // frames that follow would be ample for the rest of it.
        Frame(90);
        at.Destroy();
        Frame(300);
        Assert.Equal(1, _log.Count(line => line.StartsWith("worked")));
        Assert.Contains("worked 1", _log);
    }

    [Fact]
    public void FailuresOfForgottenWorkAreLogged()
    {
        Fail().Forget();
        Frame(2);
        ExpectError("nobody waits");

        static async Task Fail()
        {
            await Frames.Next();
            throw new InvalidOperationException("nobody waits");
        }
    }

    [Fact]
    public void TimersShorterThanAFrameFireAsOftenAsTheyAreDue()
    {
        var count = 0;
        using var timer = Observable.Interval(TimeSpan.FromMilliseconds(20)).Subscribe(_ => count++);
        // One single frame of 0.1 s holds five intervals of 20 ms.
        Frame(1, 0.1);
        Assert.Equal(5, count);
    }

    [Fact]
    public void ALoadContinuesAtOnceOnlyForComponentsThatHaveStarted()
    {
        var at = new SceneObject("icon");
        var probe = (Probe)at.Add(new Probe(_log));
        // The task handed in is complete already, so what holds this up is that the probe has not
        // started yet.
        var early = probe.Show(Task.FromResult("picture"));
        Assert.False(early.IsCompleted);
        Frame(2);
        Assert.True(early.IsCompleted);
        Assert.True(probe.Show(Task.FromResult("picture")).IsCompleted);
    }

    [Fact]
    public void ASceneHandsOverBeforeTheFirstFrameAndTheCallerContinuesAfterIt()
    {
        var loading = Host.Scenes.Load("Add_Home", additive: true,
            _ => new SceneObject("root").Add(new Probe(_log)),
            scene => _log.Add("handed over " + scene.Roots.Count));
        Assert.False(loading.IsCompleted);
        Frame();
        Assert.True(loading.IsCompleted);
        // The hand-over falls between enabling and starting, when the root is there but no frame
        // hook has run.
        Assert.Equal(["created", "enabled", "handed over 1", "started"], _log);
    }

    private sealed class Probe(List<string> log) : Component
    {
        public Probe()
            : this([]) { }

        public bool FailsEachFrame { get; init; }

        public async Task Work(double seconds)
        {
            // Uses the component's own Delay, which is cancelled with it, so the line below is not
            // reached after its end.
            await Delay(seconds);
            log.Add($"worked {seconds}");
        }

        public async Task Show(Task<string> load) => await load.For(this);

        protected override void OnCreated() => log.Add("created");

        protected override void OnEnabled() => log.Add("enabled");

        protected override void OnStarted() => log.Add("started");

        protected override void OnFrame()
        {
            log.Add("frame");
            if (FailsEachFrame)
            {
                throw new InvalidOperationException();
            }
        }

        protected override void OnDisabled() => log.Add("disabled");

        protected override void OnDestroyed() => log.Add("destroyed");
    }
}
