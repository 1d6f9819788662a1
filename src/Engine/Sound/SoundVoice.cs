namespace Quillfen.Engine;

/// <summary>
/// One playback of a clip. The frame thread says how it should sound; the mixer carries that out, and may go back to any of the
/// latest blocks to mix them anew.
/// </summary>
internal sealed class SoundVoice
{
    /// <summary>Samples in which it begins in its middle, pauses and stops. Anything sudden would click.</summary>
    private const int Fade = 512;

    /// <summary>Samples in which its volume changes. Shorter ones would make steps of a volume that changes with each frame.</summary>
    private const int VolumeFade = SoundDevice.TakenAtOnce;

    private readonly SoundMixer _mixer;
    private readonly SoundClip _clip;
    private readonly ISamples _samples;
    private readonly State[] _past = new State[SoundMixer.KeptBlocks];
    private State _now;
    private long _broken = long.MaxValue;

    /// <summary>Samples in which it fades away for good; 0 while it plays.</summary>
    private volatile int _leaving;

    /// <param name="first">The clip's sample with which it begins.</param>
    public SoundVoice(SoundMixer mixer, SoundClip clip, long first)
    {
        (_mixer, _clip, _samples) = (mixer, clip, clip.Open());
        _now = new State { Position = first, End = long.MaxValue, IsResting = true };
        Array.Fill(_past, _now);
    }

    public string Name => _clip.Name;

    public float Volume
    {
        get;
        set
        {
            field = value;
            _mixer.NoteChange();
        }
    }

    public bool IsLoop
    {
        get;
        set
        {
            field = value;
            _mixer.NoteChange();
        }
    }

    public bool IsPaused
    {
        get;
        set
        {
            field = value;
            _mixer.NoteChange();
        }
    }

    /// <summary>The mixer's sample with which it begins: as asked for, or the first that could still be mixed.</summary>
    public long Begin { get; set; }

    /// <summary>True until its last sample has been heard.</summary>
    public bool IsPlaying => _leaving == 0 && !HasEnded;

    public bool HasEnded => _now.End <= _mixer.Clock;

    /// <summary>Fades away, as quickly as it can without a click or within some seconds.</summary>
    public void Leave(float seconds = 0)
    {
        _leaving = Math.Max(Fade, (int)(seconds * SoundMixer.Rate));
        _mixer.NoteChange();
    }

    /// <summary>Remembers how it stands at the beginning of a block.</summary>
    public void Keep(int block) => _past[block] = _now;

    public void Return(int block) => _now = _past[block];

    /// <summary>Adds itself to a stereo block that starts at a sample of the mixer's clock.</summary>
    public void Mix(Span<float> block, long clock, float[] buffer)
    {
        // Read once: the frame thread may change them meanwhile.
        var (leaving, isPaused, volume) = (_leaving, IsPaused, Volume);
        var isResting = leaving > 0 || isPaused;
        if (!_now.HasBegun && !isResting)
        {
            Begin = Math.Max(Begin, clock);
            if (Begin - clock >= block.Length / 2)
            {
                return;
            }

            block = block[((int)(Begin - clock) * 2)..];
            clock = Begin;
            _now.Start(volume);
        }

        _now.End = Math.Min(_now.End, _broken);
        var isSudden = (isResting || _now.IsResting) && volume > 0; // What a fade has turned down to nothing ends with that.
        _now.FadeTo(isResting ? 0 : volume, isSudden ? Math.Max(Fade, leaving) : VolumeFade);
        _now.IsResting = isResting;
        while (block.Length > 0 && _now.End > clock && !(isResting && _now.Gain == 0))
        {
            var count = Add(block, buffer);
            block = block[(count * 2)..];
            clock += count;
            if (IsAtEnd(count))
            {
                _now.End = clock;
            }
        }

        if (leaving > 0 && _now.Gain == 0)
        {
            _now.End = Math.Min(_now.End, clock);
        }
    }

    /// <summary>It cannot be played on from this sample of the mixer's clock.</summary>
    public void Break(long clock) => _now.End = _broken = clock;

    /// <summary>Gives back what it held, when it can be heard no more.</summary>
    public void Release() => _clip.GiveBack(_samples);

    private int Add(Span<float> block, float[] buffer)
    {
        var channels = _clip.Channels;
        var left = _clip.Samples - (_now.Position % _clip.Samples);
        var wanted = (int)Math.Min(Math.Min(block.Length / 2, buffer.Length / channels), Math.Min(left, _now.SteadySamples));
        var count = _samples.Read(_now.Position, buffer.AsSpan(0, wanted * channels)) / channels;
        var (gain, step, right) = (_now.Gain, _now.Step, Math.Min(channels - 1, 1));
        for (var i = 0; i < count; i++)
        {
            block[2 * i] += buffer[i * channels] * gain;
            block[(2 * i) + 1] += buffer[(i * channels) + right] * gain;
            gain += step;
        }

        _now.Advance(count);
        return count;
    }

    /// <summary>A damaged file ends early, and its repetition then begins early.</summary>
    private bool IsAtEnd(int lastCount)
    {
        var played = _now.Position % _clip.Samples;
        if (lastCount == 0 && played > 0)
        {
            _now.Position += _clip.Samples - played;
            return !IsLoop;
        }

        return lastCount == 0 || (played == 0 && !IsLoop);
    }

    /// <summary>How it stands at one moment.</summary>
    private struct State
    {
        /// <summary>The clip's next sample, counted on from one repetition to the next.</summary>
        public long Position;

        /// <summary>The mixer's sample after its last one.</summary>
        public long End;

        public bool HasBegun;

        /// <summary>It has yet to begin, pauses or leaves.</summary>
        public bool IsResting;
        public float Gain;
        private float _goal;
        private int _fading;

        public readonly float Step => _fading > 0 ? (_goal - Gain) / _fading : 0;

        /// <summary>For so many samples the step stays the same.</summary>
        public readonly int SteadySamples => _fading > 0 ? _fading : int.MaxValue;

        /// <summary>Its first sample is heard in full, but what begins in its middle fades in.</summary>
        public void Start(float volume)
        {
            HasBegun = true;
            Gain = _goal = Position == 0 ? volume : 0;
        }

        /// <summary>A fade on its way there goes on, unless it would take longer.</summary>
        public void FadeTo(float volume, int samples)
        {
            if (volume != _goal || _fading > samples)
            {
                (_goal, _fading) = (volume, samples);
            }
        }

        public void Advance(int count)
        {
            Position += count;
            Gain += Step * count;
            if (_fading > 0 && (_fading -= count) == 0)
            {
                Gain = _goal;
            }
        }
    }
}
