/*
 * Tests the mixer sample by sample and without real time. Each frame of 1/60 second mixes 735
 * samples at a rate of 44100, and the handler set in the constructor appends the left channel to
 * _left. An index in that list is therefore a position on the audio clock, so tests can say
 * exactly where a sound begins, ends or changes. Most clips hold one constant level, which makes
 * the expected sum plain arithmetic.
 */
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

/// <summary>Without a device the frames move the audio clock, and everything mixed can be heard here.</summary>
public sealed class SoundTests : EngineTest
{
    private readonly List<float> _left = [];
    private readonly SceneObject _speaker;

    public SoundTests()
    {
        _speaker = new SceneObject("speaker");
        Host.Sound.Heard += block =>
        {
            // Blocks hold left and right samples in turn, so every second value belongs to the
            // left.
            for (var i = 0; i < block.Length; i += 2)
            {
                _left.Add(block[i]);
            }
        };
    }

    [Fact]
    public void ALoopFollowsItsIntroOnTheSample()
    {
        var intro = Source(0.25f, SoundMixer.Rate);
        var loop = Source(0.5f, 1000);
        loop.IsLoop = true;
        Frame(7);
        var begin = intro.Play();
        // The loop is booked a whole second ahead, at sample 5145 + 44100 = 49245, so its start
        // does not depend on where frames begin. The 1000 samples then repeat without a gap up to
        // the end.
        loop.PlayAt(begin + intro.Clip!.Samples);
        Frame(90);
        Assert.Equal(7 * 735, begin);
        Assert.Equal(begin, _left.IndexOf(0.25f));
        Assert.Equal(begin + 44100, _left.IndexOf(0.5f));
        Assert.All(_left.Skip((int)begin + 44100), value => Assert.Equal(0.5f, value));
        Assert.False(intro.IsPlaying);
        Assert.True(loop.IsPlaying);
    }

    [Fact]
    public void AddsUpSourcesAtTheirVolumes()
    {
        var music = Source(0.5f, 44100);
        var effect = Source(0.4f, 735);
        music.Volume = 0.5f;
        music.Play();
        Frame();
        effect.Play();
        Frame(2);
        // The effect covers exactly the second frame, samples 735 to 1469: 0.5 * 0.5 gives 0.25
        // alone and 0.65 with the effect's 0.4.
        Assert.Equal(0.25f, _left[734], 0.0001f);
        Assert.Equal(0.65f, _left[735], 0.0001f);
        Assert.Equal(0.25f, _left[1470], 0.0001f);
    }

    [Fact]
    public void TurnsDownWhatWouldExceedFullScaleAndNothingElse()
    {
        Source(0.7f, 44100).Play();
        Frame();
        Source(0.8f, 735).Play();
        Frame(2);
        Assert.Equal(0.7f, _left[734]);
        // 0.7 + 0.8 is 1.5, so the mix is turned down to two thirds. When the effect ends the gain
        // recovers only slowly: the next sample is about 0.7 * 0.67 = 0.47, and 0.7 is back some
        // frames later.
        Assert.InRange(_left.Skip(735).Take(735).Min(), 0.999f, 1);
        Assert.InRange(_left[1470], 0.4f, 0.5f);
        Frame(20);
        Assert.Equal(0.7f, _left[^1]);
        Assert.InRange(_left.Max(), 0, 1.00001f);
    }

    [Fact]
    public void OneShotsSoundOverEachOtherUntilTheLastHasEnded()
    {
        var source = Source(0.1f, 2 * 735);
        // Looping does not apply to one-shots; otherwise the source would still be playing at the
        // end.
        source.IsLoop = true;
        source.PlayOneShot(source.Clip!);
        source.PlayOneShot(source.Clip!);
        Frame();
        source.PlayOneShot(source.Clip!);
        Frame();
        Assert.True(source.IsPlaying);
        Frame();
        Assert.False(source.IsPlaying);
        // Takes the first sample of each frame. Each shot lasts two frames, so two sound in the
        // first, three in the second and only the last one in the third.
        Assert.Equal([0.2f, 0.3f, 0.1f], _left.Where((_, index) => index % 735 == 0).Select(value => MathF.Round(value, 3)));
    }

    [Fact]
    public void ANewClipReplacesTheOldOneAndStoppingLeavesSilence()
    {
        var source = Source(0.5f, 44100);
        source.Play();
        Frame();
        source.Clip = new SoundClip("short", new float[100]);
        source.Play();
        Frame();
        Assert.False(source.IsPlaying);
        // The old clip may still fade out within this frame, hence the tolerance; from the next
        // frame on the silence is exact.
        Assert.Equal(0, _left[^1], 0.01f);
        Frame();
        Assert.Equal(0, _left[^735]);
    }

    [Fact]
    public void APausedSourceGoesOnWhereItWas()
    {
        var values = new float[44100];
        Array.Fill(values, 0.5f, 22050, 22050);
        var source = Source(0, 1);
        source.Clip = new SoundClip("half", values);
        source.Play();
        // Fifteen frames reach sample 11025, and the level starts at 22050. The 30 frames of the
        // pause would pass it if the position moved on; after it, 16 more reach 22785.
        Frame(15);
        source.IsPaused = true;
        Frame(30);
        Assert.True(source.IsPlaying);
        Assert.DoesNotContain(0.5f, _left);
        source.IsPaused = false;
        Frame(16);
        Assert.Equal(0.5f, _left[^1], 0.001f);
    }

    [Theory]
    [InlineData("begins in its middle")]
    [InlineData("stops")]
    [InlineData("is replaced")]
    [InlineData("pauses and goes on")]
    [InlineData("changes its volume")]
    public void NothingClicksWhenASound(string change)
    {
        // The steepest step of a sine of 100 hertz and amplitude 0.5, about 0.0071 a sample. The
        // clip below is built to have just this slope, so any jump larger than its own movement
        // stands out.
        const float steepest = 0.5f * 100 * MathF.Tau / SoundMixer.Rate;
        var source = _speaker.Add<SoundSource>();
        source.Clip = new SoundClip("tone", [.. Enumerable.Range(0, 44100).Select(i => steepest * 70 * MathF.Sin(i / 70f))]);
        Frame();
        // 0.0123 seconds is sample 542, near the crest of the wave: an abrupt start would jump by
        // almost 0.5.
        source.Play(change == "begins in its middle" ? 0.0123f : 0);
        Frame(4);
        switch (change)
        {
            case "stops":
                source.Stop();
                break;
            case "is replaced":
                source.Play();
                break;
            case "pauses and goes on":
                source.IsPaused = true;
                Frame(3);
                source.IsPaused = false;
                break;
            case "changes its volume":
                source.Volume = 0.1f;
                break;
        }

        Frame(4);
        // Makes sure the tone was heard at all, since silence would pass the check for steps.
        Assert.InRange(_left.Max(), 0.3f, 0.6f);
        Assert.InRange(_left.Zip(_left.Skip(1), (one, next) => Math.Abs(next - one)).Max(), 0, steepest * 1.2f);
    }

    [Fact]
    public void AFadeThatEndsWithAStopIsNotCutShort()
    {
        var source = Source(0.5f, 44100);
        source.Play();
        for (var volume = 20; volume >= 0; volume--)
        {
            source.Volume = volume / 20f;
            Frame();
        }

        source.Stop();
        Frame(6);
        Assert.Equal(0, _left[^1]);
        // Each step of the volume lowers the level by 0.025, which must be spread over at least
        // 250 samples to stay within 0.0001. Stop comes right after the last step and must not
        // hurry what is left of it.
        Assert.InRange(_left.Zip(_left.Skip(1), (one, next) => one - next).Max(), 0, 0.0001f);
    }

    [Fact]
    public void FallsSilentWithItsObject()
    {
        Source(0.5f, 44100).Play();
        Frame();
        _speaker.Destroy();
        Frame(3);
        Assert.Equal(0, _left[^1]);
    }

    [Theory]
    [InlineData(2, 44100)]
    [InlineData(16, 44100)]
    [InlineData(2, 22050)]
    public void ADecodedOrStreamedFileLoopsWithoutAGap(int seconds, int rate)
    {
        var values = new float[seconds * rate];
        for (var i = 0; i < values.Length; i++)
        {
            values[i] = 0.5f * MathF.Sin(i * 440 * MathF.Tau / rate);
        }

        var source = _speaker.Add<SoundSource>();
        source.Clip = SoundClip.Read("tone", VorbisFile.Encode(values, rate));
        source.IsLoop = true;
        source.Play();
        // Runs for twice the nominal length, and the clip is slightly shorter, so at least one
        // whole repetition is compared.
        Frame(seconds * 2 * 60);
        var length = (int)source.Clip.Samples;
        Assert.InRange(source.Clip.Length, seconds - 0.1, seconds);
        Assert.InRange(_left.Take(length).Max(), 0.45f, 0.55f);
        // Shifted by one length, the output must equal itself exactly. Samples therefore counts at
        // the mixer's rate, also for the file of 22050 hertz.
        Assert.Equal(_left.Take(_left.Count - length), _left.Skip(length));
    }

    [Fact]
    public void AStreamedFileRepeatsItsBeginningWhole()
    {
        var source = _speaker.Add<SoundSource>();
        source.Clip = SoundClip.Read("blows", VorbisFile.Encode([.. Enumerable.Range(0, 16 * 44100).Select(Blows)]));
        source.IsLoop = true;
        source.Play();
        Frame(17 * 60);
        Assert.Equal(_left.Take(10000), _left.Skip((int)source.Clip.Samples).Take(10000));

        // A quiet tone with a loud blow every half second. The first starts at 3500, less the
        // samples lost in encoding, so its sudden onset lies within the 10000 samples compared.
        static float Blows(int i)
        {
            var since = (i % 22050) - 3500;
            return (0.1f * MathF.Sin(i / 70f)) + (since < 0 ? 0 : 0.6f * MathF.Sin(i / 7f) * MathF.Exp(since / -2000f));
        }
    }

    [Fact]
    public void ADamagedPieceOfMusicEndsAndLeavesTheOthersPlaying()
    {
        var file = VorbisFile.Encode([.. Enumerable.Range(0, 16 * 44100).Select(i => 0.5f * MathF.Sin(i / 16f))]);
        // Only the middle third is overwritten, so the headers at the front stay readable and the
        // clip starts. The fixed seed gives the same damage on each run.
        new Random(5).NextBytes(file.AsSpan(file.Length / 3, file.Length / 3));
        var damaged = _speaker.Add<SoundSource>();
        damaged.Clip = SoundClip.Read("damaged", file);
        damaged.Play();
        Source(0.25f, 20 * 44100).Play();
        Frame(17 * 60);
        Assert.False(damaged.IsPlaying);
        Assert.Equal(0.25f, _left[^1]);
    }

    private SoundSource Source(float value, int samples)
    {
        var source = _speaker.Add<SoundSource>();
        source.Clip = new SoundClip("level", [.. Enumerable.Repeat(value, samples)]);
        return source;
    }
}
