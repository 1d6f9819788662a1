/*
 * Tests the sound output against real SDL audio devices, so these tests run in real time. SDL's
 * disk driver writes the mixed samples to _file, which is either a plain file read after the
 * output is closed or a named pipe read while the game runs. Hints choose the driver and the file,
 * and must be set before a SoundOutput is made. PlayUntil is the game loop that the other helpers
 * build on: it pumps events, lets a test change something, and runs a frame about every ten
 * milliseconds.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Quillfen.Engine;
using SDL;
using Xunit;
using static SDL.SDL3;

namespace Quillfen.Tests;

/// <summary>
/// Devices that play in real time into a file. Where that is a pipe, whoever reads it is the sound server: it may fall asleep, or
/// end and start again.
/// </summary>
public sealed class SoundOutputTests : EngineTest, IDisposable
{
    private readonly string _file = Path.GetTempFileName();
    private readonly SceneObject _speaker;
    private SoundOutput? _output;

    public SoundOutputTests()
    {
        _speaker = new SceneObject("speaker");
        UseDriver("disk");
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, _file);
    }

    /// <summary>
    /// Implements the interface explicitly, so the call to Dispose at the end reaches the method of
    /// the base class and not this one again. The output goes first, since it still writes to the
    /// file, and the driver hint is reset because it holds for the whole process.
    /// </summary>
    void IDisposable.Dispose()
    {
        _output?.Dispose();
        SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
        File.Delete(_file);
        Dispose();
    }

    [Theory]
    [InlineData("dummy", true)]
    [InlineData("none of them", false)]
    public void ADeviceMovesTheClockAndWithoutOneTheFramesDo(string driver, bool isDevice)
    {
        UseDriver(driver);
        var source = Source(0.5f, 2205);
        var heard = 0;
        Host.Sound.Heard += block => heard += block.Length / 2;
        using (new SoundOutput(Host.Sound))
        {
            source.Play();
            // The clip lasts 2205 samples, or 0.05 seconds. No frame runs during this wait, so the
            // source can end only if a device moves the clock; without one the wait must time out.
            Assert.Equal(isDevice, SpinWait.SpinUntil(() => !source.IsPlaying, TimeSpan.FromSeconds(isDevice ? 5 : 0.2)));
            Frame(4);
            Assert.False(source.IsPlaying);
            // Frames mix only when no device does: four frames of 735 samples, or none.
            Assert.Equal(isDevice ? 0 : 4 * 735, heard);
        }

        heard = 0;
        Frame();
        Assert.Equal(735, heard);
    }

    [Fact]
    public void WhatIsMixedAheadTakesInEveryChangeAtOnceAndWithoutASeam()
    {
        var music = _speaker.Add<SoundSource>();
        // Starting before zero by the number of samples the encoding loses makes the first sample
        // heard sin(0), so the music itself begins without a jump.
        var wave = Enumerable.Range(-VorbisFile.Dropped, 16 * 44100).Select(i => 0.5f * MathF.Sin(i / 70f));
        music.Clip = SoundClip.Read("music", VorbisFile.Encode([.. wave]));
        var silence = Source(0, 1000);
        using (new SoundOutput(Host.Sound))
        {
            music.Play();
            PlayFor(0.4, passed =>
            {
                // A silent source that starts and changes its volume on each pass forces the mix
                // to be renewed without adding anything to hear.
                silence.Play();
                silence.Volume = (float)passed;
            });
        }

        var played = Left(File.ReadAllBytes(_file));
        Assert.InRange(played.Max(), 0.45f, 0.55f);
        // The wave climbs by at most 0.5 / 70 a sample, about 0.007. A repeated or missing stretch
        // at a seam would show as a larger step, and a fifth is left for the loss in encoding.
        Assert.InRange(Steepest(played), 0, 0.5f / 70 * 1.2f);
        Assert.All(played.TakeLast(2000), value => Assert.Equal(0, value));
    }

    [Fact]
    public void AFadeGoesWithoutSteps()
    {
        var music = Source(0.5f, 10 * 44100);
        using (new SoundOutput(Host.Sound))
        {
            music.Play();
            PlayFor(1, passed => music.Volume = 1 - (float)passed);
        }

        // The limits cut off the steady level before the fade and the silence after it. If the
        // volume moved only once a pass, hundreds of samples in a row would be equal and far more
        // than a quarter of the pairs would match.
        var fade = Left(File.ReadAllBytes(_file)).Where(value => value is > 0.05f and < 0.45f).ToArray();
        var level = fade.Zip(fade.Skip(1)).Count(pair => pair.First == pair.Second);
        Assert.InRange(level, 0, fade.Length / 4);
    }

    [Fact]
    public void AServerThatRestartsIsHeardAgain()
    {
        MakePipe();
        var music = Source(0.5f, 44100);
        music.IsLoop = true;
        // The reader has to exist before the output opens the pipe, as opening a pipe for writing
        // waits for one.
        var server = StartServer();
        _output = new SoundOutput(Host.Sound);
        music.Play();
        Assert.Contains(0.5f, Listen(server));
        server.Dispose();
        PlayFor(0.5);
        using var restarted = StartServer();
        Assert.Contains(0.5f, Listen(restarted));
    }

    [Fact]
    public void AServerThatStartsLaterThanTheGameIsHeard()
    {
        UseDriver("none of them");
        _output = new SoundOutput(Host.Sound);
        var music = Source(0.5f, 44100);
        music.IsLoop = true;
        music.Play();
        MakePipe();
        UseDriver("disk");
        using var server = StartServer();
        // Eleven seconds of game time pass, within which the output has to look for a device
        // again.
        Frame(11 * 60);
        Assert.Contains(0.5f, Listen(server));
    }

    [Fact]
    public void TheGameStartsWithoutAServerThatHangsAndIsHeardOnceItAnswers()
    {
        MakePipe();
        FileStream? late = null;
        // If the constructor hung on the pipe, the test would never end. After 20 seconds this
        // reader frees it, and the check for null then fails instead.
        using var rescue = new Timer(_ => late = StartServer(), null, 20_000, Timeout.Infinite);
        _output = new SoundOutput(Host.Sound);
        Assert.Null(late);

        var music = Source(0.5f, 44100);
        music.IsLoop = true;
        music.Play();
        using var server = StartServer();
        Assert.Contains(0.5f, Listen(server));
    }

    [Fact]
    public void WhatIsPlayedWhileAnOutputIsSuspendedGoesByUnheard()
    {
        MakePipe();
        var effects = Source(0.02f, 4410);
        using var server = StartServer();
        _output = new SoundOutput(Host.Sound);
        Hear(server, 0.2);
        // Nobody reads now, so the pipe fills up. A shot lasts 0.1 seconds and one starts about
        // every 10 milliseconds, so some ten overlap at 0.02 each, near 0.2. If they were kept
        // until the pipe is read, up to a hundred would sound together and exceed 0.4.
        PlayFor(1, _ => effects.PlayOneShot(effects.Clip!));
        PlayFor(0.6);
        Assert.False(effects.IsPlaying);
        Assert.InRange(Hear(server, 1).Max(), 0, 0.4f);
    }

    /// <summary>
    /// The override priority wins over a driver named in the environment, which a plain hint would
    /// not.
    /// </summary>
    private static void UseDriver(string name) =>
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, name, SDL_HintPriority.SDL_HINT_OVERRIDE);

    /// <summary>What the left speaker plays.</summary>
    private static float[] Left(byte[] played) => [.. MemoryMarshal.Cast<byte, float>(played).ToArray().Where((_, i) => i % 2 == 0)];

    private static float Steepest(float[] played) => played.Zip(played.Skip(1), (one, next) => Math.Abs(next - one)).Max();

    private void MakePipe()
    {
        // mkfifo refuses a path that exists, and the temporary file is already there.
        File.Delete(_file);
        Process.Start("mkfifo", _file).WaitForExit();
    }

    /// <summary>Opened for reading and writing, the pipe doesn't wait for somebody who plays to it.</summary>
    private FileStream StartServer() => new(_file, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite, bufferSize: 0);

    /// <summary>Ten seconds. A device plays silence until the next frame plays on it, which comes late on a busy machine.</summary>
    private IEnumerable<float> Listen(FileStream server) => Enumerable.Range(0, 50).SelectMany(_ => Hear(server, 0.2));

    private float[] Hear(FileStream server, double seconds)
    {
        var played = new byte[(int)(seconds * SoundMixer.Rate) * 2 * sizeof(float)];
        // Reading blocks until the array is full, so it runs on another thread while the frames
        // that produce the sound go on here.
        var hearing = Task.Run(() => server.ReadExactly(played));
        PlayUntil(() => hearing.IsCompleted);
        return Left(played);
    }

    private void PlayFor(double seconds, Action<double>? each = null)
    {
        var begin = Stopwatch.GetTimestamp();
        PlayUntil(() => Stopwatch.GetElapsedTime(begin).TotalSeconds >= seconds, each);
    }

    private void PlayUntil(Func<bool> isOver, Action<double>? each = null)
    {
        var begin = Stopwatch.GetTimestamp();
        while (!isOver())
        {
            var passed = Stopwatch.GetElapsedTime(begin).TotalSeconds;
            // Fails a test whose condition never comes true, instead of letting it loop for ever.
            Assert.InRange(passed, 0, 20);
            SDL_PumpEvents();
            each?.Invoke(passed);
            Frame();
            Thread.Sleep(10);
        }
    }

    private SoundSource Source(float value, int samples)
    {
        var source = _speaker.Add<SoundSource>();
        source.Clip = new SoundClip("level", [.. Enumerable.Repeat(value, samples)]);
        return source;
    }
}
