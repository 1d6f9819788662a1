namespace Quillfen.Packing.Sounds;

/// <summary>
/// A seeded random generator, so that every run gives the same output. It is a value: a method that gets one draws from its own
/// copy and leaves the caller's where it was.
/// </summary>
internal struct SeededRandom(int seed)
{
    private uint _state = (uint)seed * 2654435761u ^ 0x9E3779B9u | 1u;

    /// <summary>From 0 up to 1.</summary>
    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (_state >> 8) / 16777216f;
    }

    /// <summary>From -1 up to 1; sample after sample this is white noise.</summary>
    public float Bipolar() => Next() * 2 - 1;

    /// <summary>About normally distributed: around 0, rarely beyond 1.</summary>
    public float Normal() => (Next() + Next() + Next() - 1.5f) * 0.9f;

    /// <summary>A seed made of a name; another factor gives the same name another one.</summary>
    public static int SeedOf(string name, int factor) => name.Sum(letter => letter * factor);

    public static int CombineSeeds(int a, int b) => unchecked((a * 73856093) ^ (b * 19349663) ^ (a >> 7) + 374761393);
}
