namespace Quillfen.Engine;

/// <summary>A way through a clip's samples, one for every time that it plays.</summary>
internal interface ISamples
{
    /// <summary>Reads on, the channels' values by turns; answers how many values there were, 0 at the end.</summary>
    int Read(Span<float> values);

    /// <summary>Goes on from a sample.</summary>
    void Seek(long sample);
}
