namespace Quillfen.Packing.Sounds;

/// <summary>A chord as it is written: "Bbm7/F". Tones are semitones above the root; root and bass are pitch classes.</summary>
internal sealed record Chord(string Name, int Root, int[] Tones, int Bass)
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["m7"] = [0, 3, 7, 10],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["dim"] = [0, 3, 6, 9],
        ["m7b5"] = [0, 3, 6, 10],
        ["sus"] = [0, 5, 7],
        ["7sus"] = [0, 5, 7, 10],
        ["add9"] = [0, 4, 7, 14],
        ["madd9"] = [0, 3, 7, 14],
        ["9"] = [0, 4, 7, 10, 14],
        ["m9"] = [0, 3, 7, 10, 14],
        ["maj9"] = [0, 4, 7, 11, 14],
        ["7b9"] = [0, 4, 7, 10, 13],
        ["aug"] = [0, 4, 8],
        ["5"] = [0, 7],
        ["mmaj7"] = [0, 3, 7, 11],
    };

    /// <summary>A scale over a root that the key doesn't have.</summary>
    private static readonly int[] Mixolydian = [0, 2, 4, 5, 7, 9, 10];

    public static Chord Read(string text)
    {
        string[] halves = text.Split('/');
        int rootLength = halves[0].Length > 1 && halves[0][1] is '#' or 'b' ? 2 : 1;
        int root = NoteName.PitchClass(halves[0][..rootLength]);
        return Kinds.TryGetValue(halves[0][rootLength..], out int[]? tones)
            ? new Chord(text, root, tones, halves.Length > 1 ? NoteName.PitchClass(halves[1]) : root)
            : throw new FormatException($"there is no chord '{text}'");
    }

    public bool Has(int pitch) => Tones.Any(tone => (Root + tone - pitch) % 12 == 0);

    /// <summary>The note that a number means: 1 3 5 7 are the chord's own, the others lie between them in the scale.</summary>
    public int Degree(int number, int[] scale)
    {
        int octave = (number - 1) / 7 * 12, step = (number - 1) % 7;
        if (step is 0 or 2 or 4 && step / 2 < Tones.Length)
        {
            return Root + Tones[step / 2] + octave;
        }

        if (step == 6 && Tones.Length > 3 && Tones[3] < 12)
        {
            return Root + Tones[3] + octave;
        }

        int start = Array.IndexOf(scale, Root % 12);
        return Root + octave + (start < 0 ? Mixolydian[step] : (scale[(start + step) % 7] - scale[start] + 12) % 12);
    }
}
