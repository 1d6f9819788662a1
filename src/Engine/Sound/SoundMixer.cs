namespace Quillfen.Engine;

/// <summary>
/// Mixes all playing voices. Its clock counts samples. Without a device the frame time moves it, and tests can inspect the output.
/// A device has blocks mixed ahead; when something changes, those that nobody has heard yet are mixed anew.
/// </summary>
public sealed class SoundMixer
{
    /// <summary>The sample rate.</summary>
    public const int Rate = 44100;

    /// <summary>What is mixed ahead is kept in blocks of so many samples; a change is heard from the next block on.</summary>
    internal const int BlockSamples = 256;

    /// <summary>To the beginning of this many blocks it can return.</summary>
    internal const int KeptBlocks = 128;

    private const int LongestBlock = 1024;

    private readonly List<SoundVoice> _voices = [];
    private readonly float[] _gains = new float[KeptBlocks];
    private readonly float[] _buffer = new float[LongestBlock * 2];
    private readonly float[] _block = new float[LongestBlock * 2];
    private SoundDevice? _device;
    private bool _hasChanged;
    private float _gain = 1;
    private double _due;

    /// <summary>Receives every mixed block (interleaved stereo) while there is no device.</summary>
    public event Action<ReadOnlySpan<float>>? Heard;

    /// <summary>Samples heard since the start.</summary>
    public long Clock => _device?.Clock ?? MixedClock;

    /// <summary>Held by whoever mixes.</summary>
    internal Lock Gate { get; } = new();

    /// <summary>The next sample to be mixed.</summary>
    internal long MixedClock { get; private set; }

    /// <summary>The device that plays what is mixed, if there is one.</summary>
    internal SoundDevice? Device
    {
        get => _device;
        set
        {
            lock (Gate)
            {
                _device = value;
            }
        }
    }

    /// <summary>Called once a frame: lets changed volumes, stops and pauses be heard, or moves the clock when no device does.</summary>
    internal void Advance(double seconds)
    {
        if (_device is { } device)
        {
            if (_hasChanged)
            {
                device.MixAnew();
            }

            return;
        }

        _due += seconds * Rate;
        for (var samples = (int)Math.Round(_due); samples > 0; samples -= LongestBlock)
        {
            var block = _block.AsSpan(0, Math.Min(samples, LongestBlock) * 2);
            _due -= block.Length / 2;
            lock (Gate)
            {
                Mix(block);
            }

            Heard?.Invoke(block);
        }
    }

    /// <summary>Starts at a sample of the clock, or as soon as possible if that has passed.</summary>
    internal SoundVoice Start(SoundClip clip, long begin, long first, float volume, bool isLoop)
    {
        var voice = new SoundVoice(this, clip, first) { Volume = volume, IsLoop = isLoop };
        lock (Gate)
        {
            voice.Begin = Math.Max(begin, Clock);
            _voices.Add(voice);
            _device?.MixAnew();
        }

        return voice;
    }

    internal void StopAll()
    {
        lock (Gate)
        {
            _voices.ForEach(static voice => voice.Leave());
        }
    }

    /// <summary>What is mixed ahead no longer holds.</summary>
    internal void NoteChange() => _hasChanged = true;

    /// <summary>Mixes a stereo block and moves the clock by it. The caller holds the gate.</summary>
    internal void Mix(Span<float> block)
    {
        block.Clear();
        Forget();
        var number = (int)(MixedClock / BlockSamples % KeptBlocks);
        _gains[number] = _gain;
        foreach (var voice in _voices)
        {
            voice.Keep(number);
            Mix(voice, block);
        }

        _gain = SoundLimiter.Limit(block, _gain);
        MixedClock += block.Length / 2;
    }

    /// <summary>Goes back to the beginning of a block, to mix it and what follows anew. The caller holds the gate.</summary>
    internal void Return(long clock)
    {
        _hasChanged = false;
        if (clock >= MixedClock)
        {
            return;
        }

        MixedClock = clock;
        var number = (int)(clock / BlockSamples % KeptBlocks);
        _gain = _gains[number];
        foreach (var voice in _voices)
        {
            voice.Return(number);
        }
    }

    /// <summary>Lets go of voices that have been heard to their end.</summary>
    private void Forget()
    {
        for (var i = _voices.Count - 1; i >= 0; i--)
        {
            if (_voices[i].HasEnded)
            {
                _voices[i].Release();
                _voices.RemoveAt(i);
            }
        }
    }

    /// <summary>An exception on the device's thread would crash the program.</summary>
    private void Mix(SoundVoice voice, Span<float> block)
    {
        try
        {
            voice.Mix(block, MixedClock, _buffer);
        }
        catch (Exception failure)
        {
            Log.Error(failure, "The sound '{0}' cannot be played on", voice.Name);
            voice.Break(MixedClock);
        }
    }
}
