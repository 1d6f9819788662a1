namespace Quillfen.Packing.Sounds;

/// <summary>How somebody sounds: a throat, a mouth and a temper.</summary>
/// <remarks>
///   pitch   the note at which they speak      age    years: children are bright, the old are slower and a little shaky
///   breath  0 clear to 1 whispering           temper 0 calm to 1 fiery: quicker, wider leaps, a harder tone
///   size    of the mouth, 1 as the pitch suggests, smaller is brighter
///   smile   -1 rounded and dark to 1 broad and bright
///   purr    a rattle, times a second          chirp  semitones by which every syllable starts higher or lower
///   pot     ms: the voice comes out of a pot, a cup or a hat
/// </remarks>
internal sealed record Speaker(string Name, Settings Settings)
{
    /// <summary>Opponents speak only in a battle.</summary>
    public bool IsOpponent { get; init; }
}
