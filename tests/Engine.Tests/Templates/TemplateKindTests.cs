/*
 * Tests that templates of different kinds load by address and create working objects through the
 * same two calls, Load and Create. The constructor writes a small asset folder with pictures, a
 * sound, markup, timelines and emitters, lists them in an index and mounts it. Each test then
 * loads from Host.Assets, creates a component and steps frames to see it play. The folder has a
 * fixed place, so each test writes the same files over those of the one before.
 */
using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

/// <summary>Effects, timelines and markup are all made in one way, whatever they are.</summary>
public sealed class TemplateKindTests : EngineTest
{
    private readonly string _folder = Path.Combine(AppContext.BaseDirectory, "kinds");

    public TemplateKindTests()
    {
        Directory.CreateDirectory(_folder);
        using (var surface = SKSurface.Create(new SKImageInfo(40, 20)))
        {
            surface.Canvas.Clear(SKColors.White);
            using var picture = surface.Snapshot().Encode();
            File.WriteAllBytes(Path.Combine(_folder, "dots.png"), picture.ToArray());
        }

        File.WriteAllBytes(Path.Combine(_folder, "bell.ogg"), VorbisFile.Encode(new float[44100]));
        Write("stage.xml", """<group size="10 10"><group id="Title"/></group>""");
        // The sound se_gone is missing from the index on purpose; the test expects an error for it
        // while the rest of the timeline still works.
        Write("cutin.json", """
            { "template": "Stage", "playOnStart": true, "destroyAtEnd": true, "length": 0.5,
              "tracks": { "Title": { "place": [[0, 7, 0]] }, "SE": { "sound": [[0, "se_bell"], [0.2, "se_gone"]] } } }
            """);
        // Names in braces are filled from "with", which holds the default values. The entry under
        // "inner" gives Title a timeline player of its own.
        Write("slide.json", """
            { "template": "Stage", "with": { "far": 1, "sound": "se_bell" }, "length": 2,
              "tracks": { "Title": { "place": [[0, "{far}", 0]] }, "SE": { "sound": [[0, "{sound}"]] } },
              "inner": { "Title": { "length": 3 } } }
            """);
        // Takes over everything from slide and replaces only far, so its sound is still se_bell.
        Write("slide_far.json", """{ "like": "slide", "with": { "far": 9 } }""");
        // The pattern finds dot_0 and dot_1, the two halves of the same picture in the index.
        Write("rain.json", """{ "rate": 60, "pictures": ["dot_*"], "frame": 0.1 }""");
        Write("flash.json", """{ "picture": "dots.png", "size": [20, 20], "columns": 2, "frames": 2, "milliseconds": 200 }""");
        Write("index.json", """
            { "assets": [
              { "address": "Stage", "kind": "screen", "file": "stage.xml" },
              { "address": "cutin", "kind": "timeline", "file": "cutin.json" },
              { "address": "slide", "kind": "timeline", "file": "slide.json" },
              { "address": "slide_far", "kind": "timeline", "file": "slide_far.json" },
              { "address": "se_bell", "kind": "sound", "file": "bell.ogg" },
              { "address": "dot_0", "kind": "sprite", "file": "dots.png", "rect": [0, 0, 20, 20] },
              { "address": "dot_1", "kind": "sprite", "file": "dots.png", "rect": [20, 0, 20, 20] },
              { "address": "rain", "kind": "particles", "file": "rain.json" },
              { "address": "flash", "kind": "sequence", "file": "flash.json" } ] }
            """);
        Host.Assets.Mount(AssetBundle.Open(_folder));
    }

    [Fact]
    public void ATimelineBringsItsObjectsAndSoundsAndPlaysItself()
    {
        var parent = new SceneObject("parent");
        var speaker = new SceneObject("speaker").Add<SoundSource>();
        var player = Load("cutin").Create<TimelinePlayer>(parent);
        ExpectError("'se_gone'");
        // Binding comes before the first frame, since the sound at time 0 needs its speaker by
        // then.
        player.Bind("SE", speaker);
        Frame(3);
        Assert.Equal(7, player.Object.FindChild("Title")!.Place.Position.X);
        Assert.Equal("se_bell", speaker.Clip?.Name);
        Assert.True(speaker.IsPlaying);
        // With the three frames before, 43 have passed, more than the 30 that a length of 0.5
        // seconds takes, so the timeline has destroyed its object.
        Frame(40);
        Assert.Empty(parent.Children);
    }

    [Fact]
    public void ACopyOfATimelineHasItsOwnParametersAndSharesTheSounds()
    {
        var (original, copy) = (Load("slide").Create<TimelinePlayer>(), Load("slide_far").Create<TimelinePlayer>());
        original.Play();
        copy.Play();
        Frame();
        Assert.Equal(1, original.Object.FindChild("Title")!.Place.Position.X);
        Assert.Equal(9, copy.Object.FindChild("Title")!.Place.Position.X);
        Assert.Equal(3, copy.Object.FindChild("Title")!.Get<TimelinePlayer>()!.Duration);
        // Both timelines must hold the very same clip, not two that were decoded separately.
        Assert.Same(original.Timeline.Sounds["se_bell"], copy.Timeline.Sounds["se_bell"]);
    }

    [Theory]
    [InlineData("rain", 11)]
    [InlineData("flash", 1)]
    public void ParticlesAndSequencesPlayWhenTheyAreTold(string address, int living)
    {
        var emitter = Load(address).Create<ParticleEmitter>();
        Frame(10);
        Assert.Equal(0, emitter.Count);
        emitter.Play();
        Frame(11);
        Assert.Equal(living, emitter.Count);
    }

    private Template Load(string address)
    {
        var load = Host.Assets.Load<Template>(address).Task;
        // Loading runs asynchronously, so the driver keeps the game going until it is done; only
        // then is the result read, which no longer blocks.
        new GameDriver(Host).WaitUntil(() => load.IsCompleted, address);
        return load.Result;
    }

    private void Write(string file, string text) => File.WriteAllText(Path.Combine(_folder, file), text);
}
