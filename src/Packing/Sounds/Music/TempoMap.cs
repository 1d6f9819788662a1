namespace Quillfen.Packing.Sounds;

/// <summary>Maps beats to sample positions, with tempo, swing and a closing ritardando.</summary>
internal sealed class TempoMap
{
    private readonly Score _score;
    private readonly List<(Section Section, int Start, double BeatLength)> _sections = [];

    public TempoMap(Score score)
    {
        _score = score;
        // A little silence before the first note, which may come early.
        End = LoopStart = Sound.Samples(.06);
        foreach (var (index, section) in score.Sequence.Index())
        {
            if (index == score.LoopIndex)
            {
                LoopStart = End;
            }

            _sections.Add((section, End, Sound.Rate * 60 / section.Settings["tempo", score.Tempo]));
            End = At(index, section.Chords.Count, 0);
        }
    }

    public int LoopStart { get; }

    public int End { get; }

    public int At(int sectionIndex, int bar, double beat)
    {
        var (section, start, beatLength) = _sections[sectionIndex];
        double whole = Math.Floor(beat + 1e-9), place = bar * _score.BeatsPerBar + whole + Swing(beat - whole);
        // A section may slow down over its last four beats.
        double closing = Math.Max(0, place - (section.Chords.Count * _score.BeatsPerBar - 4));
        double delay = section.Settings["slower", 0] / 100 * closing * closing / 8;
        return start + (int)Math.Round((place + delay) * beatLength);
    }

    private double Swing(double part) =>
        part < .5 ? part * 2 * _score.Swing : _score.Swing + (part - .5) * 2 * (1 - _score.Swing);
}
