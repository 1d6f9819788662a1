/*
 * Plays timelines written as JSON on a small stage and checks what they do to objects, sounds and
 * signals, and that their end is announced. The constructor puts a Recorder and a TimelinePlayer
 * on one object: signals call the Recorder's methods by name, and the Stopped handler writes to
 * the same Steps list, which therefore shows signals and end in their order. A test calls Set,
 * then Play, and advances time with Frame. Sixty frames make a second, so the frame counts stand
 * for definite times.
 */
using System.Numerics;
using Newtonsoft.Json;
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

public sealed class TimelineTests : EngineTest
{
    private readonly SceneObject _stage;
    private readonly TimelinePlayer _player;
    private readonly Recorder _recorder;

    public TimelineTests()
    {
        _stage = new SceneObject("stage");
        _recorder = _stage.Add<Recorder>();
        _player = _stage.Add<TimelinePlayer>();
        // Subscribed before any handler that a test adds, so "stopped" stands ahead of their
        // entries.
        _player.Stopped += _ => _recorder.Steps.Add("stopped");
        Frame();
    }

    [Fact]
    public void MovesShowsAndSignalsInOrderAndStopsOnce()
    {
        var title = new SceneObject("Title", _stage);
        Set("""
            { "tracks": { "Title": { "visible": [[0, false], [0.1, true]], "place": [[0.1, 0, 0], [0.3, 100, 0]] } },
              "signals": [[0.3, "Say", "late"], [0, "Say", "first"], [0.2, "Count", 2, 0.5]] }
            """);
        _player.Play();
        Frame();
        Assert.False(title.ActiveSelf);
        Frame(11);
        Assert.True(title.ActiveSelf);
        // Twelve frames are 0.2 s, halfway between the keys at 0.1 and 0.3, hence 50 of 100.
        Assert.Equal(50, title.Place.Position.X, 0.1f);
        Frame(30);
        // The signals are written in the order 0.3, 0, 0.2 but run by time, and the end comes
        // after the signal on the last moment.
        Assert.Equal(["first", "2 0.5", "late", "stopped"], _recorder.Steps);
        Assert.Equal(100, title.Place.Position.X);
        Assert.Equal(0, Host.Motions.Count);
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{ "length": 0.1, "tracks": { "Nobody": { "alpha": [[0, 0]] } }, "signals": [] }""")]
    [InlineData("""{ "length": 0, "wrap": "loop" }""")]
    public void AlwaysComesToItsEnd(string timeline)
    {
        Set(timeline);
        _player.Play();
        // The object is switched off right after Play, and the end must come all the same: for an
        // empty timeline, for a track without a target and for a loop of no length, which could
        // otherwise go round forever.
        _stage.ActiveSelf = false;
        Frame(10);
        Assert.Equal(["stopped"], _recorder.Steps);
        // Stopping what has already ended adds no entry; the second "stopped" belongs to the new
        // Play.
        _player.Stop();
        _player.Play();
        Frame(10);
        Assert.Equal(["stopped", "stopped"], _recorder.Steps);
    }

    [Fact]
    public void FailingSignalsTracksAndHandlersDoNotKeepItFromItsEnd()
    {
        // Four different failures: a zoom without a Camera, a method that throws, a name without a
        // method, and a text where Count takes an int. The signal at 0.1 s must still run.
        Set("""
            { "tracks": { ".": { "zoom": [[0, 5]] } },
              "signals": [[0, "Fail"], [0, "Vanish"], [0, "Count", "two", 1], [0.1, "Say", "later"]] }
            """);
        // Throws between two other handlers, so the entry "next handler" proves that later
        // subscribers are still called.
        _player.Stopped += _ => throw new InvalidOperationException("handler");
        _player.Stopped += _ => _recorder.Steps.Add("next handler");
        _player.Play();
        Frame(10);
        ExpectError("no Camera");
        ExpectError("'Vanish'");
        ExpectError("'Count'");
        ExpectError("at 0 s");
        ExpectError("handler");
        Assert.Equal(["later", "stopped", "next handler"], _recorder.Steps);
    }

    [Fact]
    public void EndsAlsoWhenItIsPlayedAfterItsObjectHasGone()
    {
        Set("""{ "length": 5 }""");
        _stage.Destroy();
        Frame();
        // One frame is enough here in spite of the length of 5 s, because the object is already
        // gone.
        _player.Play();
        Frame();
        Assert.Equal(["stopped"], _recorder.Steps);
    }

    [Fact]
    public void ASignalThatPausesHoldsEverythingBehindItBack()
    {
        // Both signals share the moment 0.1, so the second is due in the very step in which the
        // first one pauses.
        Set("""{ "length": 0.2, "signals": [[0.1, "PauseStage"], [0.1, "Say", "after the pause"]] }""");
        _player.Play();
        Frame(30);
        Assert.Equal(["pause"], _recorder.Steps);
        Assert.True(_player.IsPaused);
        // Thirty frames would lead to 0.5 s, beyond the length. The time stays at the pausing
        // signal, and Play goes on from there with the one still due.
        Assert.Equal(0.1f, _player.Time, 0.001f);
        _player.Play();
        Frame(30);
        Assert.Equal(["pause", "after the pause", "stopped"], _recorder.Steps);
    }

    [Fact]
    public void OutputsActOnWhatIsBoundToThemAlsoWhileItPlays()
    {
        var own = new SceneObject("Goal", _stage);
        own.Place.Position = new Vector2(0, 8);
        var (camera, other) = (new SceneObject("camera"), new SceneObject("other"));
        camera.Place.Position = new Vector2(4, 0);
        Set("""{ "tracks": { "CAMERA": { "way": [[0, "start"], [1, "Goal", "linear"], [2, "start"]] } } }""");
        _player.Bind("CAMERA", camera);
        // No track has this name, and the binding must not disturb the others.
        _player.Bind("NOBODY", camera);
        _player.Play();
        Frame(30);
        // Half of the way from (4, 0) to (0, 8).
        Assert.Equal(new Vector2(2, 4), Rounded(camera));
        // The rest of the way passes to the new target: at 1 s it stands on Goal, while the camera
        // stays where it was.
        _player.Bind("CAMERA", other.Place);
        Frame(30);
        Assert.Equal(new Vector2(2, 4), Rounded(camera));
        Assert.Equal(new Vector2(0, 8), Rounded(other));
        Assert.Same(other.Place, _player.BoundTo("CAMERA"));
    }

    [Fact]
    public void AJumpSkipsSignalsAndFindsSoundsAndClipsInTheMiddle()
    {
        Set("""
            { "length": 4, "tracks": { "SE": { "sound": [[0.5, "se_long"]] }, "Lamp": { "play": [[0, "Swing"]] } },
              "signals": [[0.6, "Say", "skipped"], [3, "Say", "heard"]] }
            """);
        // Three seconds at 44100 samples each, so the sound lasts from 0.5 s to 3.5 s of the
        // timeline.
        _player.Timeline.Sounds["se_long"] = new SoundClip("se_long", new float[3 * 44100]);
        var speaker = new SceneObject("speaker").Add<SoundSource>();
        var lamp = new SceneObject("Lamp", _stage).Add<ClipPlayer>();
        lamp.Clips = JsonConvert.DeserializeObject<ClipSet>(
            """{ "Swing": { "objects": { ".": { "turn": [[0, 0], [4, 80]] } } } }""")!;
        _player.Bind("SE", speaker);
        _player.Play();
        Frame();
        Assert.False(speaker.IsPlaying);
        // The lamp follows at once, without a frame: 80 * 3 / 4 = 60. The signal at 0.6 is passed
        // over, but the one exactly at 3 still runs.
        _player.Time = 3;
        Assert.Equal(60, lamp.Place.Rotation, 0.1f);
        Frame(20);
        Assert.True(speaker.IsPlaying);
        // The first 20 frames led to about 3.33 s, within the sound; 12 more lead to 3.53 s, just
        // past its end.
        Frame(12);
        Assert.False(speaker.IsPlaying);
        Assert.Equal(["heard"], _recorder.Steps);
    }

    [Fact]
    public void ASoundWhoseMomentLiesBetweenTwoFramesBeginsWithItsFirstSample()
    {
        var heard = new List<float>();
        Host.Sound.Heard += block => heard.AddRange(block);
        // 0.11 s lies between the sixth frame at 0.1 s and the seventh at about 0.117 s.
        Set("""{ "length": 1, "tracks": { "SE": { "sound": [[0.11, "se_hit"]] } } }""");
        _player.Timeline.Sounds["se_hit"] = new SoundClip("se_hit", [0.9f, 0.8f, .. Enumerable.Repeat(0.5f, 4410)]);
        _player.Bind("SE", new SceneObject("speaker").Add<SoundSource>());
        _player.Play();
        Frame(10);
        // Silence comes first and is skipped. Each sample then appears twice, as for two channels,
        // and 0.9 must not be missing.
        Assert.Equal([0.9f, 0.9f, 0.8f, 0.8f, 0.5f], heard.SkipWhile(value => value == 0).Take(5));
    }

    [Fact]
    public void PlaysWithoutAllocating()
    {
        Set("""{ "length": 9, "tracks": { ".": { "place": [[0, 0, 0], [9, 90, 0]], "way": [[0, "start"]] } } }""");
        _player.Play();
        Frame(5);
        Assert.Equal(0, Host.Report.AllocatedBytes);
    }

    /// <summary>
    /// Rounds to hundredths, so that small errors from adding up frame times do not upset an exact
    /// comparison.
    /// </summary>
    private static Vector2 Rounded(SceneObject thing) =>
        new(MathF.Round(thing.Place.WorldPosition.X, 2), MathF.Round(thing.Place.WorldPosition.Y, 2));

    private void Set(string timeline) => _player.Timeline = JsonConvert.DeserializeObject<Timeline>(timeline)!;

    /// <summary>
    /// Timelines call these methods by name with the values that follow it, so a new name or
    /// parameter type also needs a change in the JSON texts.
    /// </summary>
    private sealed class Recorder : Component
    {
        public List<string> Steps { get; } = [];

        public void Say(string what) => Steps.Add(what);

        /// <summary>
        /// The invariant culture keeps "0.5" from becoming "0,5" on some machines.
        /// </summary>
        public void Count(int number, float share) => Steps.Add(FormattableString.Invariant($"{number} {share}"));

        public void Fail() => throw new InvalidOperationException();

        public void PauseStage()
        {
            Steps.Add("pause");
            Object.Get<TimelinePlayer>()!.Pause();
        }
    }
}
