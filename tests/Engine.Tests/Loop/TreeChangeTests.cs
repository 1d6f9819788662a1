/*
 * Checks that a tree of objects holds together when hooks, cancelled work or queued calls destroy
 * parts of it while it is being enabled, built or destroyed. Probe runs the action given to it
 * when it is enabled, while LeavesAtOnce and Stays are component classes that markup names. What
 * did and did not happen is read from _log and IsAlive.
 */
using Quillfen.Engine;
using R3;
using Xunit;

namespace Quillfen.Tests;

/// <summary>Hooks and ends that change the very tree in which they run.</summary>
public sealed class TreeChangeTests : EngineTest
{
    private readonly List<string> _log = [];

    [Fact]
    public void WhatRemovesItselfInItsHookKeepsNobodyElseFromTheirs()
    {
        var root = Template.Read("t", "<group hidden='true'><group id='a'/><group id='b'/></group>", "t.xml", _ => null).Create();
        // Destroys a while the root is still enabling its children, which must not make that walk
        // miss b.
        root.FindChild("a")!.Add(new Probe { Enabling = probe => probe.Object.Destroy() });
        root.FindChild("b")!.Add(new Probe { Enabling = _ => _log.Add("b enabled") });
        root.ActiveSelf = true;
        Assert.Equal(["b enabled"], _log);
        Assert.True(root.FindChild("b")!.IsActive);
    }

    [Fact]
    public void AComponentThatGoesInItsCreationLeavesTheNextOneItsOwn()
    {
        // Has to come before the template is used, since the markup refers to the two classes by
        // name.
        ComponentClasses.Register(typeof(TreeChangeTests).Assembly);
        var made = Template.Read("t", "<group class='LeavesAtOnce Stays'/>", "t.xml", _ => null).Create();
        Assert.Null(made.Get<LeavesAtOnce>());
        Assert.True(made.Get<Stays>()!.HasCome);
    }

    [Fact]
    public void WorkThatIsCancelledMayClearUpInsideWhatIsDestroyed()
    {
        var root = new SceneObject("root");
        var first = new SceneObject("first", root);
        var second = new SceneObject("second", root);
        var worker = first.Add<Stays>();
        var last = second.Add<Stays>();
        // Begun before the destruction, so that its wait hangs on worker. The clean-up then
        // destroys second, which the destruction of root has to deal with as well.
        ClearUp(worker, second).Forget();
        root.Destroy();
        Frame();
        Assert.True(_log.Count == 1 && !last.IsAlive && !second.IsAlive);
    }

    [Fact]
    public void WhatIsAddedToADestroyedObjectIsDeadFromTheStart()
    {
        var subject = new Subject<int>();
        var gone = new SceneObject("gone");
        gone.Destroy();
        var late = gone.Add(new Probe { Enabling = _ => _log.Add("enabled") });
        var below = new SceneObject("below", gone).Add(new Probe { Enabling = _ => _log.Add("enabled") });
        // Tying a subscription to a dead component must end it at once, or the next value would be
        // heard.
        subject.Subscribe(_ => _log.Add("heard")).AddTo(below);
        subject.OnNext(1);
        Frame(2);
        Assert.Empty(_log);
        Assert.False(late.IsAlive || below.IsAlive || below.Object.IsAlive);
    }

    [Fact]
    public void ALoadThatComesInTheFrameOfItsRequestersEndIsNotTakenUp()
    {
        var requester = new SceneObject("requester").Add<Stays>();
        // Lets the requester start, as a load for a component that has not started is held back
        // for that reason alone.
        Frame();
        var load = new TaskCompletionSource<string>();
        Use(load.Task, requester).Forget();
        // Queued before the load ends, so that the requester goes in the same frame in which the
        // picture arrives.
        Host.Thread.Post(_ => requester.Object.Destroy(), null);
        var worker = new Thread(() => load.SetResult("picture"));
        worker.Start();
        worker.Join();
        Frame(3);
        Assert.Empty(_log);
    }

    private async Task Use(Task<string> load, Component requester) => _log.Add(await load.For(requester));

    private async Task ClearUp(Component worker, SceneObject other)
    {
        try
        {
            // Nothing completes this source, so the wait can end only with the worker, by
            // cancellation, and the finally block runs then.
            await new TaskCompletionSource().Task.EndWith(worker);
        }
        finally
        {
            other.Destroy();
            _log.Add("cleared up");
        }
    }

    private sealed class Probe : Component
    {
        public required Action<Probe> Enabling { get; init; }

        protected override void OnEnabled() => Enabling(this);
    }
}

public sealed class LeavesAtOnce : Component
{
    /// <summary>
    /// Takes away the component and not its object, on which the next class is still created.
    /// </summary>
    protected override void OnCreated() => Destroy();
}

public sealed class Stays : Component
{
    public bool HasCome { get; private set; }

    protected override void OnCreated() => HasCome = true;
}
