using NVorbis;

namespace Quillfen.Engine;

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
