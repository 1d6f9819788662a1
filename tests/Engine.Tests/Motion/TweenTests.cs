/*
 * Checks tweens, which carry a value to its goal over a span of time, and what they do for those
 * who wait for them. The constructor makes a CanvasGroup whose opacity or place is moved. Frame(n)
 * goes n sixtieths of a second ahead, so expected values follow from frame counts. Wait notes when
 * a tween's Task lets its waiter go on, which tells completing, cancelling and the end of the
 * owner apart.
 */
using System.Numerics;
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

public sealed class TweenTests : EngineTest
{
    private readonly CanvasGroup _group;

    public TweenTests()
    {
        _group = new SceneObject("group").Add<CanvasGroup>();
        Frame();
    }

    [Fact]
    public void AJumpIsHighestHalfwayAndLandsOnItsGoal()
    {
        _group.Place.JumpTo(new Vector2(10, 4), height: 30, 0.5f);
        Frame(15);
        Assert.Equal(5, _group.Place.Position.X, 0.01f);
        // Half of the way up to 4 plus the full height of the jump: 2 + 30.
        Assert.Equal(32, _group.Place.Position.Y, 0.01f);
        Frame(15);
        Assert.Equal(new Vector2(10, 4), _group.Place.Position);
    }

    [Fact]
    public void SlowsDownTowardsItsGoalAndReachesItOnTime()
    {
        _group.Opacity = 0;
        var tween = _group.FadeTo(1, 0.2f);
        Frame(6);
        // Six of twelve frames with the default easing give 1 - 0.5 * 0.5 = 0.75. After the
        // eleventh the tween still runs, and the twelfth ends it.
        Assert.Equal(0.75f, _group.Opacity, 0.001f);
        Frame(5);
        Assert.True(tween.IsRunning);
        Frame();
        Assert.False(tween.IsRunning);
        Assert.Equal(1, _group.Opacity);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void FollowsTheGamesSpeedUnlessItRunsInRealTime(bool real, float reached)
    {
        Host.Time.Scale = 2;
        var tween = _group.Place.MoveTo(new Vector2(10, 0), 10).With(Ease.Linear);
        if (real)
        {
            tween.InRealTime();
        }

        Frame(60);
        // 10 units in 10 s make 1 after 60 frames. The doubled game speed makes that 2, while real
        // time takes no notice of it.
        Assert.Equal(reached, _group.Place.Position.X, 0.01f);
    }

    [Fact]
    public void StartsFromWhatTheValueIsWhenItsDelayIsOver()
    {
        _group.Place.MoveToX(100, 1).With(Ease.Linear).After(1);
        Frame(30);
        _group.Place.Position = new Vector2(50, 7);
        Frame(60);
        // 1.5 s have passed, so after the delay of 1 s the move is half done: from 50 to 100 that
        // is 75. A start read at creation, 0, would give 50.
        Assert.Equal(75, _group.Place.Position.X, 0.01f);
        Assert.Equal(7, _group.Place.Position.Y);
    }

    [Fact]
    public void CompletesOnceAndLetsItsWaiterGoOn()
    {
        var steps = new List<string>();
        var tween = _group.FadeTo(0, 0.1f).Then(() => steps.Add("completed"));
        Wait(tween, steps).Forget();
        tween.Complete();
        // Goes beyond the tween's own 0.1 s, so that a second completion would show in the steps.
        Frame(20);
        Assert.Equal(["completed", "waited"], steps);
        Assert.Equal(0, _group.Opacity);
    }

    [Fact]
    public void CancelledItLeavesTheValueAndDoesNotComplete()
    {
        var steps = new List<string>();
        var tween = _group.FadeTo(0, 0.2f).Then(() => steps.Add("completed"));
        Wait(tween, steps).Forget();
        Frame(3);
        var reached = _group.Opacity;
        tween.Cancel();
        Frame(20);
        Assert.InRange(reached, 0.1f, 0.9f);
        Assert.Equal(reached, _group.Opacity);
        // Cancelling lets the waiter go on without an exception but leaves out the action given to
        // Then.
        Assert.Equal(["waited"], steps);
    }

    [Fact]
    public void EndsWithItsOwnerTogetherWithWhatWaits()
    {
        var steps = new List<string>();
        Wait(_group.Place.ScaleTo(2, 0.1f).Then(() => steps.Add("completed")), steps).Forget();
        Frame();
        _group.Object.Destroy();
        Frame(20);
        // With the owner gone, neither the action given to Then nor the code after the await may
        // run.
        Assert.Empty(steps);
        Assert.Equal(0, Host.Motions.Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AShakenCameraMovesOnAndComesToRest(bool isCancelled)
    {
        var camera = new SceneObject("camera").Add<Camera>();
        // A fixed seed gives the same shaking in each run.
        Host.Looks = new Random(1);
        var shake = camera.Shake(new Vector2(0.5f, 0.5f), 0.5f);
        camera.Place.MoveTo(new Vector2(3, 0), 0.4f);
        var farthest = 0f;
        for (var i = 0; i < 20; i++)
        {
            Frame();
            // The camera moves along X, so whatever shows on Y comes from the shake alone.
            farthest = Math.Max(farthest, Math.Abs(camera.ScreenToWorld(Screen.Size / 2).Y));
        }

        if (isCancelled)
        {
            shake.Cancel();
        }

        // Makes 40 frames or 0.67 s in all, past the move of 0.4 s and the shake of 0.5 s. The
        // view must then rest on the goal with no offset left, even after a cancelled shake.
        Frame(20);
        Assert.InRange(farthest, 0.1f, 0.5f);
        Assert.Equal(0, Vector2.Distance(new Vector2(3, 0), camera.ScreenToWorld(Screen.Size / 2)), 0.001f);
    }

    [Fact]
    public void AFailingStepReachesWhoWaitsOrElseTheLog()
    {
        Tween.To(_group, () => 0f, _ => throw new InvalidOperationException("alone"), 1, 1);
        // Taking the Task makes this failure the waiter's. The tween above, whose Task nobody
        // takes, reports to the log.
        var awaited = Tween.To(_group, () => 0f, _ => throw new InvalidOperationException("awaited"), 1, 1).Task;
        Frame();
        ExpectError("alone");
        Assert.Equal("awaited", awaited.Exception?.InnerException?.Message);
    }

    [Fact]
    public void MovesWithoutAllocating()
    {
        _group.FadeTo(0, 10);
        _group.Place.MoveTo(new Vector2(5, 5), 10);
        // Gets both motions well under way before the frame whose allocation is looked at.
        Frame(5);
        Frame();
        Assert.Equal(0, Host.Report.AllocatedBytes);
    }

    private static async Task Wait(Tween tween, List<string> steps)
    {
        await tween.Task;
        steps.Add("waited");
    }
}
