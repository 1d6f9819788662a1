/*
 * Copies decoded values from a position that wraps at the array's end, where each read stops
 * short.
 */
namespace Quillfen.Engine;

internal sealed class DecodedSamples(float[] all, int channels) : ISamples
{
    public int Read(long at, Span<float> values)
    {
        var first = (int)(at * channels % all.Length);
        var count = Math.Min(values.Length, all.Length - first);
        all.AsSpan(first, count).CopyTo(values);
        return count;
    }
}
