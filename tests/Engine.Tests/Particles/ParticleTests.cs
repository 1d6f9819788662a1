/*
 * Checks a ParticleEmitter by counting its living particles after a known number of frames and by
 * looking at drawn pixels. Set reads an effect from JSON, gives it a plain picture and hands it to
 * the emitter, so it has to come before Play or EmitAt. The random source is seeded to make runs
 * alike.
 */
using System.Numerics;
using Newtonsoft.Json;
using Quillfen.Engine;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

public sealed class ParticleTests : EngineTest
{
    private readonly ParticleEmitter _emitter;

    public ParticleTests()
    {
        Host.Looks = new Random(7);
        var canvas = new SceneObject("canvas");
        canvas.Add<Canvas>();
        _emitter = new SceneObject("emitter", canvas).Add<ParticleEmitter>();
        Frame();
    }

    [Fact]
    public void ParticlesComeInBurstsAndStreamsAndGoWithTheirLife()
    {
        Set("""{ "duration": 0.5, "bursts": [[0, 10], [0.25, 5]], "rate": 20, "life": 1 }""");
        _emitter.Play();
        Frame();
        Assert.Equal(10, _emitter.Count);
        Frame(28);
        // 29 frames are 0.48 s: both bursts are out, and of the stream 0.48 * 20 = 9.7, which
        // makes nine whole particles.
        Assert.Equal(10 + 5 + 9, _emitter.Count);

        // After 1.05 s the first burst and the first of the ten that came one by one have gone.
        Frame(34);
        Assert.False(_emitter.IsPlaying);
        Assert.Equal(5 + 9, _emitter.Count);
        Frame(60);
        Assert.Equal(0, _emitter.Count);
        // With nothing left to move, the emitter must no longer be among the engine's motions.
        Assert.Equal(0, Host.Motions.Count);
    }

    [Fact]
    public void ALoopGoesOnUntilItIsStoppedWithoutAllocating()
    {
        Set("""{ "duration": 0.1, "loop": true, "bursts": [[0, 1]], "life": 0.3 }""");
        _emitter.Play();
        Frame(61);
        // One particle per round of 0.1 s, each living for 0.3 s, makes three at a time.
        Assert.Equal(3, _emitter.Count);
        Assert.Equal(0, Host.Report.AllocatedBytes);
        _emitter.Stop();
        // 20 frames are 0.33 s, longer than the last particle lives.
        Frame(20);
        Assert.Equal(0, _emitter.Count);
    }

    [Fact]
    public void DrawsItsPictureTintedWhereTheParticleHasFlown()
    {
        Set("""{ "life": 2, "speed": 100, "direction": 90, "gravity": [100, 0] }""");
        _emitter.Tint = new SKColorF(0, 1, 0, 1);
        _emitter.EmitAt(new Vector2(-50, 0));
        Frame(60);
        using var picture = Picture();
        // After 1 s at speed 100 the particle is 100 up, and gravity has carried it 0.5 * 100 = 50
        // to the right, from -50 to the middle. Pixel rows count downwards, hence the minus.
        Assert.Equal(SKColors.Lime, picture.GetPixel(320, 568 - 100));
        Assert.Equal(SKColors.Black, picture.GetPixel(320 - 50, 568));
    }

    [Fact]
    public void HiddenParticlesWaitAndTheObjectGoesWithTheLastOne()
    {
        Set("""{ "duration": 0.1, "bursts": [[0, 1]], "life": 0.2, "playOnStart": true, "destroyAtEnd": true }""");
        _emitter.Object.ActiveSelf = false;
        // Far longer than the whole effect lasts, yet while hidden it neither plays nor destroys
        // its object.
        Frame(60);
        Assert.True(_emitter.Object.IsAlive);
        _emitter.Object.ActiveSelf = true;
        Frame();
        Assert.Equal(1, _emitter.Count);
        Frame(20);
        Assert.False(_emitter.Object.IsAlive);
    }

    private void Set(string effect)
    {
        using var surface = SKSurface.Create(new SKImageInfo(20, 20));
        // White, so that the tint comes out as its own pure colour.
        surface.Canvas.Clear(SKColors.White);
        var read = JsonConvert.DeserializeObject<ParticleEffect>(effect)!;
        read.Pictures = new ParticlePictures(surface.Snapshot(), [[SKRect.Create(20, 20)]], 1);
        _emitter.Effect = read;
    }
}
