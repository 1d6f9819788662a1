namespace Quillfen.Engine;

/// <summary>
/// Mixes all playing voices. Its clock counts the mixed samples. A sound device drives it from its own thread; without
/// one the frame time does, and tests can inspect the output.
/// </summary>
public sealed class SoundMixer
{
    /// <summary>The sample rate.</summary>
    public const int Rate = 44100;

    private const int BlockSamples = 1024;

    private readonly Lock _gate = new();
    private readonly List<SoundVoice> _voices = [];
    private readonly float[] _buffer = new float[BlockSamples * 2];
    private readonly float[] _block = new float[BlockSamples * 2];
    private long _clock;
    private double _due;

    /// <summary>Receives every mixed block (interleaved stereo) while there is no device.</summary>
    public event Action<ReadOnlySpan<float>>? Heard;

    /// <summary>Samples mixed since the start.</summary>
    public long Clock
    {
        get
        {
            lock (_gate)
            {
                return _clock;
            }
        }
    }

    /// <summary>Whether a device drives the clock.</summary>
    internal bool HasDevice { get; set; }

    /// <summary>Fills a whole stereo block of any length and moves the clock by it.</summary>
    internal void Mix(Span<float> target)
    {
        target.Clear();
        lock (_gate)
        {
            for (; target.Length > 0; target = target[Math.Min(target.Length, _block.Length)..])
            {
                MixBlock(target[..Math.Min(target.Length, _block.Length)]);
            }
        }
    }

    /// <summary>Moves the clock by the frame's time when no device does.</summary>
    internal void Advance(double seconds)
    {
        if (HasDevice)
        {
            return;
        }

        _due += seconds * Rate;
        for (var samples = (int)Math.Round(_due); samples > 0; samples -= BlockSamples)
        {
            var count = Math.Min(samples, BlockSamples);
            _due -= count;
            Mix(_block.AsSpan(0, count * 2));
            Heard?.Invoke(_block.AsSpan(0, count * 2));
        }
    }

    /// <summary>Starts at a sample of the clock, or as soon as possible if that has passed.</summary>
    internal SoundVoice Start(SoundClip clip, long begin, long first, float volume, bool isLoop)
    {
        lock (_gate)
        {
            var voice = new SoundVoice(clip, Math.Max(begin, _clock), first) { Volume = volume, IsLoop = isLoop };
            _voices.Add(voice);
            return voice;
        }
    }

    private void MixBlock(Span<float> block)
    {
        var kept = 0;
        for (var i = 0; i < _voices.Count; i++)
        {
            var voice = _voices[i];
            if (Mix(voice, block))
            {
                _voices[kept++] = voice;
            }
            else
            {
                voice.End();
            }
        }

        _voices.RemoveRange(kept, _voices.Count - kept);
        _clock += block.Length / 2;
    }

    /// <summary>An exception on the device's thread would crash the program.</summary>
    private bool Mix(SoundVoice voice, Span<float> block)
    {
        try
        {
            return voice.Mix(block, _clock, _buffer);
        }
        catch (Exception failure)
        {
            Log.Error(failure, "The sound '{0}' cannot be played on", voice.Name);
            return false;
        }
    }
}
