namespace Quillfen.Engine;

/// <summary>Reads a clip's samples for one playback.</summary>
internal interface ISamples
{
    /// <summary>
    /// Reads interleaved values from a sample on, which counts on from one repetition to the next. Returns how many were read:
    /// never beyond a repetition's end, and 0 only where the file is damaged. What was read lately can be read again at no cost.
    /// </summary>
    int Read(long at, Span<float> values);
}
