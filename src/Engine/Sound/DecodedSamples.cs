namespace Quillfen.Engine;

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
