namespace Quillfen.Packing.Sounds;

/// <summary>How a word of the score is played, as the marks behind it say.</summary>
internal enum Articulation
{
    Staccato = '\'',
    Accent = '!',
    Soft = '?',

    /// <summary>A trill, on strings and drums a roll.</summary>
    Trill = '~',

    /// <summary>From a little below.</summary>
    Scoop = '<',
    Slur = '_',
}
