/*
 * Decodes an Ogg Vorbis clip piece by piece into a ring of its latest samples, from which a voice
 * that was set back reads them again. Read seeks when the position lies outside the ring, decodes
 * when it stands at the ring's end, and then copies. Positions count on through repetitions:
 * modulo Count they give the place in the clip, modulo Kept that in the ring.
 */
using NVorbis;

namespace Quillfen.Engine;

/// <summary>Decodes while it plays. It keeps what it has decoded lately, because that may be mixed anew.</summary>
internal sealed class VorbisSamples(byte[] ogg) : ISamples, IDisposable
{
    private const int Kept = SoundMixer.KeptBlocks * SoundMixer.BlockSamples;

    private VorbisReader _reader = Open(ogg);
    private float[] _recent = [];
    private long _oldest;
    private long _next;

    public int Channels => _reader.Channels;

    public int Rate => _reader.SampleRate;

    public long Count => _reader.TotalSamples;

    /// <summary>
    /// Returns floats, not samples per channel; fewer than asked for at the ring's edge, 0 when
    /// nothing more can be decoded.
    /// </summary>
    public int Read(long at, Span<float> values)
    {
        if (at < _oldest || at > _next)
        {
            _oldest = _next = at;
            Seek(at % Count);
        }

        if (at == _next)
        {
            Decode(values.Length / Channels);
        }

        // With 32768 kept, position 40000 lies at 7232, and one call copies at most the 25536
        // samples up to the edge.
        var first = (int)(at % Kept);
        var count = (int)Math.Min(Math.Min(values.Length / Channels, Kept - first), _next - at) * Channels;
        _recent.AsSpan(first * Channels, count).CopyTo(values);
        return count;
    }

    public float[] ReadAll()
    {
        var values = new float[Count * Channels];
        var count = 0;
        while (count < values.Length && _reader.ReadSamples(values.AsSpan(count)) is > 0 and var more)
        {
            count += more;
        }

        return values;
    }

    public void Dispose() => _reader.Dispose();

    private static VorbisReader Open(byte[] ogg) => new(new MemoryStream(ogg), closeOnDispose: true) { ClipSamples = false };

    private void Decode(int samples)
    {
        // A repetition begins here, while the reader still stands at the clip's end.
        if (_next % Count == 0)
        {
            Seek(0);
        }

        if (_recent.Length == 0)
        {
            _recent = new float[Kept * Channels];
        }

        var first = (int)(_next % Kept);
        _next += _reader.ReadSamples(_recent.AsSpan(first * Channels, Math.Min(samples, Kept - first) * Channels)) / Channels;
        // Anything older has just been overwritten.
        _oldest = Math.Max(_oldest, _next - Kept);
    }

    private void Seek(long sample)
    {
        if (_reader.SamplePosition == sample)
        {
            return;
        }

        if (sample > 0)
        {
            _reader.SeekTo(sample);
            return;
        }

        // Sought there, the reader leaves out the first milliseconds of some files.
        _reader.Dispose();
        _reader = Open(ogg);
    }
}
