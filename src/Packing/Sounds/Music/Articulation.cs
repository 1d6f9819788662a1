namespace Quillfen.Packing.Sounds;

/// <summary>How a word of the score is played; the marks stand behind it.</summary>
[Flags]
public enum Articulation
{
    None = 0,
    Staccato = 1,
    Accent = 2,
    Soft = 4,

    /// <summary>A trill, on strings and drums a roll.</summary>
    Trill = 8,

    /// <summary>From a little below.</summary>
    Scoop = 16,

    /// <summary>Bound to the note before.</summary>
    Slur = 32,
}

internal static class ArticulationMarks
{
    private static readonly Dictionary<char, Articulation> Marks = new()
    {
        ['\''] = Articulation.Staccato,
        ['!'] = Articulation.Accent,
        ['?'] = Articulation.Soft,
        ['~'] = Articulation.Trill,
        ['<'] = Articulation.Scoop,
        ['_'] = Articulation.Slur,
    };

    /// <summary>The word without its marks, and what they mean.</summary>
    public static (string Word, Articulation Articulation) Split(string word)
    {
        var articulation = Articulation.None;
        while (word.Length > 1 && Marks.TryGetValue(word[^1], out var mark))
        {
            articulation |= mark;
            word = word[..^1];
        }

        return (word, articulation);
    }
}
