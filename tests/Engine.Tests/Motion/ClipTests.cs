/*
 * Checks the ClipPlayer, which moves an object and its children by keyed clips read from JSON. The
 * constructor gives a window with a child named Badge the clips in Clips and runs a frame. The
 * tests then play clips by name and either set Time themselves or let frames pass. Clips may also
 * come from an asset bundle, which ClipBundle serves from memory.
 */
using System.Numerics;
using Newtonsoft.Json;
using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using Xunit;

namespace Quillfen.Tests;

public sealed class ClipTests : EngineTest
{
    /// <summary>
    /// A key holds a time in seconds, the parts of the value and, if wanted, the easing that leads
    /// up to it. The object "." is the player's own, and Badge is found by its name. Where no
    /// length is given, as in Open, the last key sets it, here 0.2.
    /// </summary>
    private const string Clips = """
        {
          "Open": { "objects": {
            ".": { "scale": [[0, 0.5], [0.2, 1]], "alpha": [[0, 0], [0.1, 1]] },
            "Badge": { "place": [[0, 0, -40], [0.2, 0, 0, "outQuad"]], "visible": [[0, false], [0.1, true]] } } },
          "Blink": { "length": 0.5, "loop": true, "objects": { ".": { "turn": [[0, 0], [0.5, 90]] } } },
          "Close": { "objects": { ".": { "alpha": [[0, 1], [0.2, 0]] } } }
        }
        """;

    private readonly SceneObject _window;
    private readonly SceneObject _badge;
    private readonly ClipPlayer _player;

    public ClipTests()
    {
        _window = new SceneObject("window");
        _badge = new SceneObject("Badge", _window);
        _player = _window.Add<ClipPlayer>();
        _player.Clips = JsonConvert.DeserializeObject<ClipSet>(Clips)!;
        Frame();
    }

    [Fact]
    public void ShowsAnyMomentThatIsSet()
    {
        _player.Play("Open");
        Assert.False(_badge.ActiveSelf);
        _player.Time = 0.1f;
        // Setting Time shows the moment without a frame. Half way, the scale is 0.5 + 0.5 * 0.5 =
        // 0.75. With outQuad the badge has covered 1 - 0.5 * 0.5 = 0.75 of its 40 units, which
        // leaves -10.
        Assert.Equal(new Vector2(0.75f), _window.Place.Scale);
        Assert.Equal(-10, _badge.Place.Position.Y, 0.01f);
        Assert.Equal(1, _window.Get<CanvasGroup>()!.Opacity);
        Assert.True(_badge.ActiveSelf);
        Assert.Equal(0.2f, _player.LengthOf("Open"));
    }

    [Fact]
    public void LetsWhoWaitsPlayTheNextClip()
    {
        var steps = new List<string>();
        Sequence().Forget();
        // The two clips of 0.2 s take 24 frames together; the other six leave room for the
        // hand-over.
        Frame(30);
        Assert.Equal(["open", "closed"], steps);
        Assert.Equal(0, _window.Get<CanvasGroup>()!.Opacity);
        Assert.Equal(0, Host.Motions.Count);

        async Task Sequence()
        {
            await _player.PlayToEnd("Open");
            steps.Add("open");
            await _player.PlayToEnd("Close");
            steps.Add("closed");
        }
    }

    [Fact]
    public void AClipThatIsAskedForBeforeItIsThereIsPlayedThen()
    {
        using var bundle = new ClipBundle { Name = "clips" };
        Host.Assets.Mount(bundle);
        var player = new ClipPlayer { Source = new AssetReference("lamp") };
        new SceneObject("lamp").Add(player);
        var end = player.PlayToEnd("Open");
        // Waits for a condition and not for a number of frames, because the clip has to be loaded
        // before it can play.
        new GameDriver(Host).WaitUntil(() => end.IsCompleted, "the end of the clip");
        Assert.True(end.IsCompletedSuccessfully);
        Assert.Equal(0.2f, player.Time);
    }

    [Fact]
    public void ALoopGoesOnWithoutAllocating()
    {
        _player.Play("Blink");
        Frame(45);
        // 45 frames are 0.75 s, which is 0.25 s into the second round of 0.5 s, and so half of the
        // 90 degrees.
        Assert.Equal(45, _window.Place.Rotation, 0.1f);
        Assert.Equal(0, Host.Report.AllocatedBytes);
    }

    [Fact]
    public void AMissingClipIsLoggedAndHoldsNobodyUp()
    {
        // The task is complete at once, so a sequence that awaits a missing clip goes on.
        Assert.True(_player.PlayToEnd("Dance").IsCompleted);
        ExpectError("'Dance'");
    }

    /// <summary>
    /// In turn: no keys, a key without a value, times that run backwards, and two numbers where
    /// alpha takes one.
    /// </summary>
    [Theory]
    [InlineData("[]")]
    [InlineData("[[0]]")]
    [InlineData("[[1, 0], [0, 1]]")]
    [InlineData("[[0, 0], [1, 2, 3]]")]
    public void FaultyKeysAreRefusedWithTheirPlace(string keys)
    {
        var text = $$"""{ "Open": { "objects": { ".": { "alpha": {{keys}} } } } }""";
        var failure = Assert.ThrowsAny<JsonException>(() => JsonConvert.DeserializeObject<ClipSet>(text));
        // ToString takes in the inner exceptions too, so the name may stand in any of them.
        Assert.Contains("alpha", failure.ToString());
    }

    private sealed class ClipBundle : AssetBundle
    {
        public ClipBundle() => Index.Assets.Add(new AssetEntry { Address = "lamp", Kind = "data", File = "lamp.json" });

        public override byte[] Read(string file) => System.Text.Encoding.UTF8.GetBytes("""{ "Open": { "length": 0.2, "objects": {} } }""");
    }
}
