/*
 * Checks that a timeline emitter prepares the timelines queued in a model, plays them one after
 * another in its area, and copes with late, missing or self-prepared ones. A test adds processors
 * to the model, runs Initialization, then calls StartCutin and lets frames pass. Play notes which
 * timeline is current, and the model's state tells when the series is over. The last test covers
 * skipping within a single timeline.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class TimelineEmitterTests : GameTest
{
    private readonly TimelineModelBase _model = new();
    private readonly TimelineEmitter _emitter;
    private readonly List<string> _played = [];

    public TimelineEmitterTests()
    {
        MountAs("timeline", ("A", "{\"length\":0.5}"), ("B", "{\"length\":0.5}"), ("C", "{\"length\":0.5}"));
        var area = new SceneObject("area");
        _emitter = (TimelineEmitter)new SceneObject("emitter").Add(new TimelineEmitter { InstantiateArea = area });
    }

    private IEnumerable<string> Visible => _emitter.InstantiateArea.Children.Where(made => made.IsActive).Select(made => made.Name);

    /// <summary>
    /// Looks at the current director before each frame and notes its name when it differs from the
    /// last one noted. Two plays of the same timeline in a row would therefore appear once.
    /// </summary>
    private void Play(double seconds)
    {
        for (var end = Host.Time.Now + seconds; Host.Time.Now < end; Frame())
        {
            if (_emitter.NowPlayDirector?.Object.Name is { } name && _played.LastOrDefault() != name)
            {
                _played.Add(name);
            }
        }
    }

    [Fact]
    public void ASeriesPlaysInOrderAndWaitsForWhatIsAddedLate()
    {
        _model.AddTimeline(new PlayableProcessor("A"));
        _model.AddTimeline(new PlayableProcessor("B"));
        Run(() => _emitter.Initialization(_model));
        Assert.Empty(Visible);

        _model.StartCutin();
        Play(0.3);
        Assert.Equal(["A"], Visible);
        // A is still playing here, at 0.3 of its 0.5 seconds. The missing timeline is logged and
        // left out, and C still follows B.
        _model.AddTimeline(new PlayableProcessor("Missing"));
        _model.AddTimeline(new PlayableProcessor("C"));
        RunUntil(() => !_emitter.Loading);
        Play(2);

        Assert.Equal(["A", "B", "C"], _played);
        Assert.Equal(TimelineModelBase.PlayState.Played, _model.CutinPlayState);
        Assert.False(_model.PlayNow.Value);
        Assert.Empty(Visible);
        ExpectError("A timeline is left out. address = Missing");
        ExpectError("Resource load failed. resource = Missing");
    }

    [Fact]
    public void TheSeriesWaitsForASubclassThatPreparesItsOwnTimelines()
    {
        var emitter = new OwnPreparation { InstantiateArea = _emitter.InstantiateArea };
        new SceneObject("own").Add(emitter);
        // The model is still empty when this returns, so A reaches the emitter through
        // PrePlayProcess and not through the first setup.
        Run(() => emitter.Initialization(_model));
        _model.AddTimeline(new PlayableProcessor("A"));

        _model.StartCutin();
        RunUntil(() => _model.CutinPlayState == TimelineModelBase.PlayState.Played);

        Assert.Equal("A", emitter.NowPlayDirector?.Object.Name);
    }

    [Fact]
    public void AFirstSetupThatFailsTellsItsCaller()
    {
        _model.AddTimeline(new PlayableProcessor("A"));
        _model.AddTimeline(new PlayableProcessor("Missing"));

        // During the first setup a missing timeline is thrown to the caller, unlike one added
        // later, which is logged and skipped. Even A, which could be loaded, does not play
        // afterwards.
        Assert.ThrowsAny<Exception>(() => Run(() => _emitter.Initialization(_model)));

        _model.StartCutin();
        Play(0.3);
        Assert.Empty(_played);
        ExpectError("Resource load failed. resource = Missing");
    }

    /// <summary>
    /// With a length of 10, a tap at 1 goes to 3, the end of the opening. A tap at 5 goes to 9.9,
    /// just short of the end, and at 10 the time must not move back.
    /// </summary>
    [Theory]
    [InlineData(1, 3)]
    [InlineData(5, 9.9)]
    [InlineData(10, 10)]
    public void ATapSkipsTheOpeningAndThenTheRest(float from, float to)
    {
        MountAs("timeline", ("Long", "{\"length\":10}"));
        var player = Run(() => ResourceLoader.Load<Template>("Long", "Main_Title")).Create<TimelinePlayer>();
        var observer = player.Object.Add<TimelineOnClickObserver>();
        Frame();
        player.Time = from;

        observer.Skip();

        Assert.Equal(to, player.Time, 0.001f);
    }

    private sealed class OwnPreparation : TimelineEmitter
    {
        public override Task Initialization(TimelineModelBase model)
        {
            Follow(Model = model);
            return Task.CompletedTask;
        }

        protected override async Task PrePlayProcess(Queue<PlayableProcessor> queue)
        {
            Loading = true;
            // Single throws unless the queue holds exactly one processor, which is what the test
            // adds.
            TimelineEnqueue(await CreatePlayableInstance(TakeAll(queue).Single()));
            Loading = false;
        }
    }
}
