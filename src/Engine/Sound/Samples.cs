using NVorbis;

namespace Quillfen.Engine;

/// <summary>A way through a clip's samples, one for every time that it plays.</summary>
internal interface ISamples
{
    /// <summary>Reads on, the channels' values by turns; answers how many values there were, 0 at the end.</summary>
    int Read(Span<float> values);

    /// <summary>Goes on from a sample.</summary>
    void Seek(long sample);
}

internal sealed class DecodedSamples(float[] all, int channels) : ISamples
{
    private int _next;

    public int Read(Span<float> values)
    {
        var count = Math.Min(values.Length, all.Length - _next);
        all.AsSpan(_next, count).CopyTo(values);
        _next += count;
        return count;
    }

    public void Seek(long sample) => _next = (int)Math.Min(sample * channels, all.Length);
}

internal sealed class VorbisSamples(byte[] ogg) : ISamples, IDisposable
{
    private readonly VorbisReader _reader = new(new MemoryStream(ogg), closeOnDispose: true) { ClipSamples = false };

    public int Channels => _reader.Channels;

    public int Rate => _reader.SampleRate;

    public long Count => _reader.TotalSamples;

    public int Read(Span<float> values) => _reader.ReadSamples(values);

    public void Seek(long sample)
    {
        if (_reader.SamplePosition != sample)
        {
            _reader.SeekTo(sample);
        }
    }

    public float[] ReadAll()
    {
        var values = new float[Count * Channels];
        var count = 0;
        while (count < values.Length && Read(values.AsSpan(count)) is > 0 and var more)
        {
            count += more;
        }

        return values;
    }

    public void Dispose() => _reader.Dispose();
}
