namespace Quillfen.Packing.Sounds;

/// <summary>Maps beats to sample positions, with tempo, swing and a closing ritardando.</summary>
public sealed class Clock(Score score)
{
    private readonly List<(Section Section, int Start, double Beat)> _sections = [];

    /// <summary>A breath before the first note, which may come a little early.</summary>
    public int End { get; private set; } = Sound.Samples(.06);

    public void Add(Section s)
    {
        _sections.Add((s, End, Sound.Rate * 60 / s.Settings["tempo", score.Tempo]));
        End = At(_sections.Count - 1, s.Chords.Count, 0);
    }

    public int At(int section, int bar, double beat)
    {
        var (s, start, length) = _sections[section];
        double whole = Math.Floor(beat + 1e-9), part = beat - whole;
        part = part < .5 ? part * 2 * score.Swing : score.Swing + (part - .5) * 2 * (1 - score.Swing);
        double place = bar * score.Beats + whole + part, last = Math.Max(0, place - (s.Chords.Count * score.Beats - 4));
        return start + (int)Math.Round((place + s.Settings["slower", 0] / 100 * last * last / 8) * length);
    }
}
