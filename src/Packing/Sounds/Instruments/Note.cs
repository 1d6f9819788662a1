namespace Quillfen.Packing.Sounds;

/// <summary>
/// One note as it is played. Times are in samples, pitch in semitones (69 is the a of 440 Hz), velocity from 0 to 1.
/// </summary>
internal record struct Note(int Start, int Length, float Pitch, float Velocity)
{
    /// <summary>Bound to the note before it, without a new attack.</summary>
    public bool IsSlurred;

    /// <summary>Taken from a little below.</summary>
    public bool IsScooped;

    /// <summary>Evens out instruments and registers; unlike velocity it leaves the timbre alone.</summary>
    public float Gain = 1;

    /// <summary>What a drum plays instead of a pitch.</summary>
    public char Stroke;

    public int Seed;

    public readonly int End => Start + Length;
}
