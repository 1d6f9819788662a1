namespace Quillfen.Packing.Sounds;

/// <summary>A word of the score as it is about to be played: what all of its notes share. Start and end are in samples.</summary>
internal readonly record struct Cue(Section Section, ScoreWord Place, string Word, Articulation Articulation)
{
    public required Chord Chord { get; init; }

    /// <summary>The chord behind this word.</summary>
    public required Chord NextChord { get; init; }

    public int Start { get; init; }

    public int End { get; init; }

    public float Velocity { get; init; }

    public int Seed { get; init; }

    public int Length => End - Start;

    public bool Has(Articulation articulation) => Articulation.HasFlag(articulation);
}
