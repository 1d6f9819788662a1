/*
 * Parses chord names and answers which notes fit them. Read splits a name into root, kind and
 * bass, using Pitch for the notes and Kinds for the intervals. Has, Degree and Voices then work
 * from Root and Tones: a membership test, a melody note for a number, and a full hand of notes.
 * Roots are 0 to 11, and Tones are semitones above the root.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>A chord as it is written: "Bbm7/F".</summary>
public sealed record Chord(string Name, int Root, int[] Tones, int Bass)
{
    /// <summary>
    /// Order matters: Degree and Voices take index 1 as the third, 2 as the fifth and 3 as the
    /// sixth or seventh if it is below 12. Chords share these arrays, so nobody may change them.
    /// </summary>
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

    public static Chord Read(string s)
    {
        var half = s.Split('/');
        // "Bbm7/F" has an accidental, so the root takes two letters: 11 - 1 = 10, the kind is "m7"
        // and the bass 5.
        int n = half[0].Length > 1 && half[0][1] is '#' or 'b' ? 2 : 1, root = Pitch(half[0][..n]);
        if (!Kinds.TryGetValue(half[0][n..], out var tones))
        {
            throw new FormatException($"there is no chord '{s}'");
        }

        return new(s, root, tones, half.Length > 1 ? Pitch(half[1]) : root);
    }

    /// <summary>0 for c up to 11 for b.</summary>
    public static int Pitch(string name)
    {
        // The position in the string is the pitch; the spaces stand for the black keys. "cb" gives
        // 0 - 1 + 12 = 11.
        int p = "c d ef g a b".IndexOf(char.ToLowerInvariant(name[0]));
        if (p < 0)
        {
            throw new FormatException($"'{name}' is no note");
        }

        return (p + name[1..].Sum(c => c == '#' ? 1 : c == 'b' ? -1 : throw new FormatException($"'{name}' is no note"))
            + 12)
            % 12;
    }

    public bool Has(int pitch) => Tones.Any(t => (Root + t - pitch) % 12 == 0);

    /// <summary>
    /// The note that a number means: 1 3 5 7 are the chord's own, the others lie between them in the scale.
    /// </summary>
    public int Degree(int d, int[] scale)
    {
        int up = (d - 1) / 7 * 12, i = (d - 1) % 7;
        if (i is 0 or 2 or 4 && i / 2 < Tones.Length)
        {
            return Root + Tones[i / 2] + up;
        }

        // In a "6" chord the 7 therefore means the sixth. An added ninth (14) is no seventh, so
        // "add9" goes on to the scale.
        if (i == 6 && Tones.Length > 3 && Tones[3] < 12)
        {
            return Root + Tones[3] + up;
        }

        // Counts seven-note scale steps from the root. In c major, the 7 of "Dm" wraps round to c:
        // (0 - 2 + 12) % 12 = 10 above d. A root outside the scale gets fixed steps instead.
        int at = Array.IndexOf(scale, Root % 12);
        return Root + up + (at < 0 ? new[] { 0, 2, 4, 5, 7, 9, 10 }[i] : (scale[(at + i) % 7] - scale[at] + 12) % 12);
    }

    /// <summary>The notes for a hand near a centre, moving as little as it can from those before.</summary>
    public int[] Voices(int count, double centre, int[]? before)
    {
        var tones = Tones.Select(t => (Root + t) % 12).ToList();
        // Drops the fifth from five tones, then the root: "C9" in three voices keeps e, bb and d.
        while (tones.Count > count)
        {
            tones.Remove(tones.Count > 4 || tones.Count == 4 && Tones[3] < 12 && count > 2
                ? (Root + (tones.Count > 4 ? Tones[2] : Tones[0])) % 12
                : tones[0]);
        }

        int[] best = [];
        double least = double.MaxValue;
        for (int low = (int)centre - 13; low <= centre + 4; low++)
        {
            if (!tones.Contains((low + 120) % 12))
            {
                continue;
            }

            var v = new List<int> { low };
            while (v.Count < count)
            {
                int p = v[^1] + 1;
                // Neighbours are at least two semitones apart: above b in "Cmaj7" the c is skipped
                // and e follows.
                while (!tones.Contains(p % 12) || (p - v[^1] == 1))
                {
                    p++;
                }

                v.Add(p);
            }

            // Each missing tone costs as much as six semitones of movement. Without a previous
            // hand the distance from the centre weighs more, since nothing else holds the
            // position.
            double cost =
                Math.Abs(v.Average() - centre) * (before == null ? 3 : .9)
                    + (tones.Except(v.Select(p => p % 12)).Count() * 6);
            if (before != null)
            {
                for (int i = 0; i < Math.Min(count, before.Length); i++)
                {
                    cost += Math.Abs(v[i] - before[i]);
                }
            }

            if (cost < least)
            {
                (least, best) = (cost, v.ToArray());
            }
        }

        return best;
    }
}
