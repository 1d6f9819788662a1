namespace Quillfen.Engine;

/// <summary>
/// An audio clip. Short clips are decoded on load; long ones, such as music, stay compressed and are decoded while they
/// play.
/// </summary>
public sealed class SoundClip
{
    private const double LongestDecoded = 15;

    private readonly DecodedSamples? _decoded;
    private readonly byte[] _compressed = [];
    private VorbisSamples? _spare;

    /// <summary>Decoded values from -1 to 1, with the channels interleaved.</summary>
    public SoundClip(string name, float[] values, int channels = 1)
    {
        Name = name;
        Channels = channels;
        Samples = values.Length / channels;
        _decoded = new DecodedSamples(values, channels);
    }

    private SoundClip(string name, byte[] compressed, VorbisSamples reader)
    {
        Name = name;
        Channels = reader.Channels;
        Samples = reader.Count;
        _compressed = compressed;
        _spare = reader;
    }

    /// <summary>The asset's address.</summary>
    public string Name { get; }

    public int Channels { get; }

    /// <summary>Samples of one channel.</summary>
    public long Samples { get; }

    /// <summary>Sample rate; files of other rates are resampled on load.</summary>
    public int Rate => SoundMixer.Rate;

    /// <summary>Seconds.</summary>
    public double Length => Samples / (double)Rate;

    /// <summary>Reads an Ogg Vorbis file. Slow: call it on a worker thread.</summary>
    public static SoundClip Read(string name, byte[] ogg)
    {
        var reader = new VorbisSamples(ogg);
        if (reader.Rate == SoundMixer.Rate && reader.Count > LongestDecoded * reader.Rate)
        {
            return new SoundClip(name, ogg, reader);
        }

        using (reader)
        {
            var values = reader.ReadAll();
            return new SoundClip(name, Convert(values, reader.Channels, reader.Rate), reader.Channels);
        }
    }

    internal ISamples Open() =>
        _decoded ?? (ISamples)(Interlocked.Exchange(ref _spare, null) ?? new VorbisSamples(_compressed));

    /// <summary>Keeps a decoder for reuse, because opening one is slow.</summary>
    internal void GiveBack(ISamples reader)
    {
        if (reader is VorbisSamples decoder)
        {
            Interlocked.Exchange(ref _spare, decoder)?.Dispose();
        }
    }

    private static float[] Convert(float[] values, int channels, int rate)
    {
        if (rate == SoundMixer.Rate)
        {
            return values;
        }

        var count = values.Length / channels;
        var step = rate / (double)SoundMixer.Rate;
        var converted = new float[(int)(count / step) * channels];
        for (var i = 0; i < converted.Length; i++)
        {
            var at = i / channels * step;
            var (near, channel) = ((int)at, i % channels);
            var next = Math.Min(near + 1, count - 1);
            var value = values[(near * channels) + channel];
            converted[i] = value + ((values[(next * channels) + channel] - value) * (float)(at - near));
        }

        return converted;
    }
}
