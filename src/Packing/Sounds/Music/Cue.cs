namespace Quillfen.Packing.Sounds;

/// <summary>
/// A word of the score as it is about to be played: what all of its notes share. The text has lost its marks; start and end are in
/// samples.
/// </summary>
internal readonly record struct Cue(Section Section, ScoreWord Word, string Text, string Marks)
{
    public required Chord Chord { get; init; }

    /// <summary>The chord behind this word.</summary>
    public required Chord NextChord { get; init; }

    public required int Start { get; init; }

    public required int End { get; init; }

    public required float Velocity { get; init; }

    public required int Seed { get; init; }

    public int Length => End - Start;

    public bool Has(Articulation articulation) => Marks.Contains((char)articulation);
}
