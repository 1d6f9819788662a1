/*
 * Checks how a GameDriver plays the game from outside: tapping buttons, waiting for things and
 * letting time pass. The constructor sets up a canvas object, _sheet, and a driver with a patience
 * of five seconds; xUnit builds both anew for each test. Make reads markup into _sheet and has the
 * first button found in it write the name of the made root into _taps, which tells like-named
 * buttons apart. Game time passes as frames are run, by Frame or by the driver while it waits, so
 * work that is to end during a wait must be begun before it.
 */
using System.Numerics;
using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using R3;
using Xunit;

namespace Quillfen.Tests;

public sealed class GameDriverTests : EngineTest
{
    private readonly SceneObject _sheet;
    private readonly GameDriver _driver;
    private readonly List<string> _taps = [];

    public GameDriverTests()
    {
        _sheet = new SceneObject("sheet");
        _sheet.Add<Canvas>();
        _driver = new GameDriver(Host) { Patience = 5 };
    }

    [Fact]
    public void OfTwoButtonsOfOneNameTheUncoveredOneIsTapped()
    {
        Make("""<touch id="Below"><panel id="Close" class="Button" at="0 0" size="80"/></touch>""");
        Make("""<touch id="Above"><panel id="Close" class="Button" at="300 300" size="80"/></touch>""");
        // The touch element made later lies over the first one together with its button, though
        // the two buttons are far apart. The name fits both, so being covered is what has to
        // decide.
        _driver.Tap("Close");
        Assert.Equal(["Above"], _taps);
    }

    [Fact]
    public void AButtonIsFoundWithinItsRow()
    {
        foreach (var (name, top) in new[] { ("one", 0), ("two", 100) })
        {
            Make($"""
                <group id="Row-{name}" class="CanvasGroup" at="0 {top}" size="600 80">
                  <text>{name}</text><panel id="Go" class="Button" size="80"/>
                </group>
                """);
        }

        // RowOf finds the CanvasGroup around the text "two"; the name Go alone would fit both
        // rows.
        _driver.Tap("Go", within: _driver.RowOf<CanvasGroup>("two"));
        Assert.Equal(["Row-two"], _taps);
    }

    [Fact]
    public void ATapWaitsForItsTargetToStopAndForTouchesToBeLetThrough()
    {
        var popup = Make("""<group id="Popup"><panel id="Ok" class="Button" at="0 0" size="8"/></group>""");
        popup.Place.Scale = new Vector2(0.5f);
        popup.Place.ScaleTo(Vector2.One, 0.4f);
        _driver.Tap("Ok");
        // Has to be started before the tap, because the tap runs the frames in which the block's
        // one second passes. That second is well within the driver's patience of five.
        EndAfter(1, Host.Touches.Block()).Forget();
        _driver.Tap("Ok");
        Assert.Equal(["Popup", "Popup"], _taps);
    }

    [Fact]
    public void TimeStandsStillWhileAnotherThreadWorks()
    {
        var job = Workers.Run(() => Thread.Sleep(100));
        _driver.Await(job, "the job");
        // The worker sleeps for 100 ms, about six frames at 60 a second, yet the count stands at
        // one.
        Assert.Equal(1, Host.Time.FrameCount);

        Assert.Throws<GameDriverException>(() => _driver.WaitFor("nothing"));
        // Patience is counted in game time: the vain search gives up once about five seconds of it
        // have gone by.
        Assert.Equal(5, Host.Time.Now, 0.1);
    }

    [Fact]
    public void TimeGoesOnBesideAHeldJob()
    {
        var held = new TaskCompletionSource();
        var job = Workers.Run(() => held.Task);
        // Tells the driver of one job it must not stand still for. Seconds would otherwise wait
        // for a job that is released only after it returns.
        _driver.HeldJobs = () => held.Task.IsCompleted ? 0 : 1;
        _driver.Seconds(1);
        held.SetResult();
        _driver.Frames();
        Assert.True(job.IsCompleted);
    }

    [Fact]
    public void JobsContinueInTheOrderInWhichTheyBeganWhicheverEndsFirst()
    {
        var (slow, order) = (new TaskCompletionSource(), new List<string>());
        NoteEnd(Workers.Run(() => slow.Task), "slow").Forget();
        NoteEnd(Workers.Run(() => { }), "quick").Forget();
        // One job left running means that quick has ended while slow, which began first, has not.
        SpinWait.SpinUntil(() => Host.Thread.RunningJobs == 1);
        slow.SetResult();
        _driver.Frames();
        Assert.Equal(["slow", "quick"], order);

        async Task NoteEnd(Task job, string name)
        {
            await job;
            order.Add(name);
        }
    }

    /// <summary>Otherwise a busy machine would decide on which frame the game goes on.</summary>
    [Fact]
    public void WhatATapBeginsContinuesInTheNextFrameHoweverSoonItEnds()
    {
        var (begin, end) = (0L, 0L);
        Make("""<touch><panel id="Go" class="Button" size="80"/></touch>""").Find<Button>()!.OnClickAsObservable().Subscribe(_ =>
        {
            begin = Host.Time.FrameCount;
            NoteEnd(Workers.Run(() => { })).Forget();
            // Holds up the click handler, and the frame with it, until the job is over. Even so,
            // its continuation has to come one frame after begin and not in the same one.
            SpinWait.SpinUntil(() => Host.Thread.RunningJobs == 0);
        });
        _driver.Tap("Go");
        _driver.Frames();
        Assert.Equal(begin + 1, end);

        async Task NoteEnd(Task job)
        {
            await job;
            end = Host.Time.FrameCount;
        }
    }

    [Fact]
    public void SettlingWaitsForPendingWorkAndNamesWhatNeverEnds()
    {
        EndAfter(2, PendingWork.Begin("a window")).Forget();
        _driver.Settle();
        Assert.InRange(Host.Time.Now, 2, 2.5);

        // Stays open until the test ends, so Settle runs out of patience and has to name it in its
        // message.
        using var stuck = PendingWork.Begin("a request");
        Assert.Contains("a request", Assert.Throws<GameDriverException>(_driver.Settle).Message);
    }

    [Fact]
    public void TheTimeOfTheLastDrawingOutlastsTheNextStep()
    {
        Picture().Dispose();
        // A further step without drawing must not set the measured drawing time back to zero.
        Frame();
        Assert.True(Host.Report[FramePhase.Drawing] > 0);
    }

    /// <summary>
    /// Ten characters need more than one line at a width of 100, so height and line limit decide.
    /// Text that may be cut counts as fitting. Shrinking saves five characters at 100 by 30 but not
    /// fifteen, so it has a lower limit.
    /// </summary>
    [Theory]
    [InlineData("""size="200 30" """, "あいう", true)]
    [InlineData("""size="100 30" """, "あいうえおかきくけこ", false)]
    [InlineData("""size="100 200" """, "あいうえおかきくけこ", true)]
    [InlineData("""size="100 200" lines="1" """, "あいうえおかきくけこ", false)]
    [InlineData("""size="100 30" overflow="cut" """, "あいうえおかきくけこ", true)]
    [InlineData("""size="100 30" overflow="shrink" """, "あいうえお", true)]
    [InlineData("""size="100 30" overflow="shrink" """, "あいうえおかきくけこさしすせそ", false)]
    [InlineData("""size="100 70" overflow="shrink" """, "あいうえおかきくけこさしすせそたちつて", true)]
    public void ATextKnowsWhetherItFits(string attributes, string words, bool fits) =>
        Assert.Equal(fits, Make($"<text {attributes}>{words}</text>").Get<Text>()!.Fits());

    private static async Task EndAfter(double seconds, IDisposable scope)
    {
        await Frames.Delay(seconds);
        scope.Dispose();
    }

    private SceneObject Make(string markup)
    {
        var made = Template.Read("test", markup, "test.xml", _ => null).Create(_sheet);
        // Markup without a button is accepted too. The name noted is that of the root, not of the
        // button.
        made.Find<Button>()?.OnClickAsObservable().Subscribe(_ => _taps.Add(made.Name));
        // Gives the new objects a frame to find their places before anything is tapped or
        // measured.
        Frame();
        return made;
    }
}
