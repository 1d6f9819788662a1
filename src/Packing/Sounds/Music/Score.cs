namespace Quillfen.Packing.Sounds;

/// <summary>A piece of music as written in music/*.txt.</summary>
internal sealed class Score(string file)
{
    private static readonly int[] Major = [0, 2, 4, 5, 7, 9, 11], Minor = [0, 2, 3, 5, 7, 8, 10];

    public string File { get; } = file;

    /// <summary>The key's note, and "m" if it is minor.</summary>
    public string Key { get; set; } = "C";

    /// <summary>Beats a minute.</summary>
    public double Tempo { get; set; } = 100;

    /// <summary>How much of a beat its first half takes.</summary>
    public double Swing { get; set; } = .5;

    public int BeatsPerBar { get; set; } = 4;

    public List<Part> Parts { get; } = [];

    public Dictionary<string, Section> Sections { get; } = [];

    /// <summary>The sections in the order in which they are played, and the place in it where the loop begins.</summary>
    public List<Section> Sequence { get; } = [];

    public int LoopIndex { get; set; }

    /// <summary>The seven pitch classes of the key, from its first note on.</summary>
    public int[] Scale
    {
        get
        {
            int root = NoteName.PitchClass(Key.TrimEnd('m'));
            return [.. (Key.EndsWith('m') ? Minor : Major).Select(step => (step + root) % 12)];
        }
    }

    /// <summary>Beats may lie beyond the bar; the last chord goes on after the section's end.</summary>
    public Chord ChordAt(Section section, int bar, double beat)
    {
        while (beat >= BeatsPerBar)
        {
            beat -= BeatsPerBar;
            bar++;
        }

        var chords = section.Chords[Math.Min(bar, section.Chords.Count - 1)];
        return chords[Math.Min(chords.Length - 1, (int)(beat / BeatsPerBar * chords.Length + 1e-6))];
    }
}

/// <summary>A part: who plays it and where it stands on the stage. The line is its place in the file.</summary>
internal sealed record Part(int Line, string Name, string Instrument, Settings Settings);

/// <summary>A stretch of music: chords, bar by bar, and one line for each part that plays in it.</summary>
internal sealed class Section(string name)
{
    public string Name { get; } = name;

    public Settings Settings { get; set; } = new([]);

    public Dictionary<string, PartLine> Lines { get; set; } = [];

    public List<Chord[]> Chords { get; set; } = [];
}

/// <summary>What a part plays in a section, as text. A second voice plays below what is written.</summary>
internal sealed record PartLine(int Line, string Text, bool IsSecondVoice = false);

/// <summary>A word of a part's line with its place: beats from the start of the bar.</summary>
internal readonly record struct ScoreWord(int Bar, double Beat, double Length, string Text)
{
    public double End => Beat + Length;

    /// <summary>"@p..f" says how loud it goes on, and takes no time.</summary>
    public bool IsDynamics => Text[0] == '@';

    public bool IsRest => Text == ".";
}
