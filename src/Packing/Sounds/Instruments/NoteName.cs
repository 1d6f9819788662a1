namespace Quillfen.Packing.Sounds;

/// <summary>Notes as they are written: "c4", "f#5", "bb3".</summary>
internal static class NoteName
{
    private static readonly string[] Names = ["c", "c#", "d", "eb", "e", "f", "f#", "g", "ab", "a", "bb", "b"];

    /// <summary>The pitch in semitones (60 for c4), or null if the octave is missing.</summary>
    public static int? Pitch(string text)
    {
        int digit = text.IndexOfAny("0123456789".ToCharArray());
        return digit < 0 ? null : PitchClass(text[..digit]) + 12 * (text[digit] - '0' + 1);
    }

    /// <summary>The pitch within its octave: 0 for c up to 11 for b.</summary>
    public static int PitchClass(string name)
    {
        int natural = "c d ef g a b".IndexOf(char.ToLowerInvariant(name[0]));
        return natural < 0 ? throw NoNote() : (natural + name[1..].Sum(Accidental) + 12) % 12;

        int Accidental(char sign) => sign switch { '#' => 1, 'b' => -1, _ => throw NoNote() };
        FormatException NoNote() => new($"'{name}' is no note");
    }

    public static string Of(int pitch) => Names[pitch % 12] + (pitch / 12 - 1);
}
