namespace Quillfen.Engine;

/// <summary>A reader of a clip's samples; each playback has its own.</summary>
internal interface ISamples
{
    /// <summary>Reads interleaved values; returns how many were read, 0 at the end.</summary>
    int Read(Span<float> values);

    /// <summary>Seeks to a sample.</summary>
    void Seek(long sample);
}
