namespace Quillfen.Engine;

/// <summary>One playback of a clip.</summary>
internal sealed class SoundVoice(SoundClip clip, long begin, long first)
{
    private readonly ISamples _samples = Open(clip, first);
    private long _position = first;

    /// <summary>Null until it begins. What begins in its middle fades in, or it would click.</summary>
    private float? _gain = first > 0 ? 0f : null;

    /// <summary>Set by the frame thread, also while a block is being mixed.</summary>
    private volatile bool _isLeaving;

    public string Name => clip.Name;

    public float Volume { get; set; } = 1;

    public bool IsLoop { get; set; }

    public bool IsPaused { get; set; }

    /// <summary>The mixer's sample with which it begins.</summary>
    public long Begin => begin;

    /// <summary>True until its last sample has been mixed.</summary>
    public bool IsPlaying { get; private set; } = true;

    /// <summary>Fades out within the next block, which avoids a click.</summary>
    public void Leave()
    {
        _isLeaving = true;
        IsPlaying = false;
    }

    /// <summary>
    /// Mixes into a stereo block that starts at a sample of the mixer's clock; returns false when finished.
    /// </summary>
    public bool Mix(Span<float> block, long clock, float[] buffer)
    {
        var isLeaving = _isLeaving;
        var isResting = isLeaving || IsPaused;
        var wait = Math.Max(0, begin - clock);
        if ((isResting && _gain == 0) || wait * 2 >= block.Length)
        {
            return !isLeaving;
        }

        block = block[(int)(wait * 2)..];
        var goal = isResting ? 0 : Volume;
        var from = _gain ?? goal;
        _gain = goal;
        return Fill(block, from, (goal - from) / (block.Length / 2), buffer) && !isLeaving;
    }

    public void End()
    {
        IsPlaying = false;
        clip.GiveBack(_samples);
    }

    private static ISamples Open(SoundClip clip, long first)
    {
        var samples = clip.Open();
        samples.Seek(first);
        return samples;
    }

    private bool Fill(Span<float> block, float gain, float step, float[] buffer)
    {
        while (block.Length > 0)
        {
            var wanted = (int)Math.Min(Math.Min(block.Length / 2, buffer.Length / clip.Channels), clip.Samples - _position);
            var count = _samples.Read(buffer.AsSpan(0, wanted * clip.Channels)) / clip.Channels;
            Add(block, buffer, count, gain, step);
            gain += step * count;
            block = block[(count * 2)..];
            _position += count;
            if ((_position >= clip.Samples || count == 0) && !Restart(count))
            {
                return false;
            }
        }

        return true;
    }

    private bool Restart(int lastCount)
    {
        if (!IsLoop || (lastCount == 0 && _position == 0))
        {
            return false;
        }

        _position = 0;
        _samples.Seek(0);
        return true;
    }

    private void Add(Span<float> block, float[] values, int count, float gain, float step)
    {
        var second = clip.Channels - 1;
        for (var i = 0; i < count; i++)
        {
            block[2 * i] += values[i * clip.Channels] * gain;
            block[(2 * i) + 1] += values[(i * clip.Channels) + Math.Min(second, 1)] * gain;
            gain += step;
        }
    }
}
