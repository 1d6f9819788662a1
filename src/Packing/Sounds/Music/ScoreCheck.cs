namespace Quillfen.Packing.Sounds;

/// <summary>Lists the passages of a score that are worth another look, and what each part plays.</summary>
public sealed class ScoreCheck
{
    private readonly Arrangement _arrangement;
    private readonly Score _score;
    private readonly List<WrittenNote> _written;

    /// <summary>Places that have been told of; once is enough.</summary>
    private readonly HashSet<string> _told = [];

    private ScoreCheck(Arrangement arrangement) =>
        (_arrangement, _score, _written) =
            (arrangement, arrangement.Score, [.. arrangement.Performers.SelectMany(performer => performer.Written)]);

    public static IEnumerable<string> Run(Arrangement arrangement)
    {
        var check = new ScoreCheck(arrangement);
        return
        [
            .. check.FindUnevenLines(), .. check.FindStrangeNotes(), .. check.FindNotesOutOfRange(), .. check.FindFrictions(),
            .. check.FindLeaps(), .. check.Summarize(),
        ];
    }

    private IEnumerable<string> FindUnevenLines()
    {
        foreach (var section in _score.Sections.Values)
        {
            foreach (var (part, line) in section.Lines)
            {
                int bars = BarReader.Bars(line.Text).Length;
                if (section.Chords.Count % bars != 0)
                {
                    yield return $"{section.Name} {part}: {bars} bars do not fit into {section.Chords.Count}";
                }

                var words = BarReader.Read(line, section.Chords.Count, _score.BeatsPerBar);
                int uneven = words.FindIndex(word => Math.Abs(word.Beat * 12 - Math.Round(word.Beat * 12)) > .01);
                if (uneven >= 0)
                {
                    yield return $"{section.Name} {part} bar {words[uneven].Bar + 1}: the shares of this bar do not fall on the beat";
                }
            }
        }
    }

    /// <summary>Long notes that the chord doesn't have.</summary>
    private IEnumerable<string> FindStrangeNotes()
    {
        foreach (var note in _written.Where(note => !IsFree(note)))
        {
            var chord = _score.ChordAt(note.Section, note.Bar, note.Start);
            bool isLong = note.Start % 1 < .01 && note.Length >= .99 || note.Length >= 1.49;
            if (isLong && !chord.Has(note.Pitch) && note.Pitch % 12 != chord.Bass && IsNew(note))
            {
                yield return $"{Bar(note)} beat {note.Start + 1:0.##}: {note.Part.Name} rests on {NoteName.Of(note.Pitch)} in {chord.Name}";
            }
        }
    }

    private IEnumerable<string> FindNotesOutOfRange()
    {
        foreach (var performer in _arrangement.Performers)
        {
            foreach (var note in performer.Written.Where(note => !performer.Instrument.Reaches(note.Pitch)))
            {
                if (_told.Add($"{note.Part.Name}{note.Section.Name}{note.Bar}range"))
                {
                    yield return $"{Bar(note)}: {note.Part.Name}: {NoteName.Of(note.Pitch)} lies outside the {note.Part.Instrument}";
                }
            }
        }
    }

    /// <summary>Long notes of two parts that sound together a semitone apart.</summary>
    private IEnumerable<string> FindFrictions()
    {
        var pairs =
            from bar in _written.GroupBy(note => (note.Section, note.Bar))
            from low in bar
            from high in bar
            where Rub(low, high)
            select (low, high);
        foreach (var (low, high) in pairs)
        {
            if (_told.Add($"{low.Part.Name}{high.Part.Name}{low.Section.Name}{low.Bar}"))
            {
                yield return $"{Bar(low)}: {low.Part.Name} {NoteName.Of(low.Pitch)} rubs against {high.Part.Name} {NoteName.Of(high.Pitch)}";
            }
        }
    }

    private static bool Rub(WrittenNote low, WrittenNote high) =>
        low.Part != high.Part && !IsFree(low) && !IsFree(high) && high.Pitch - low.Pitch is 1 or 13
            && low.Start < high.End - .01 && high.Start < low.End - .01 && Math.Min(low.Length, high.Length) >= .99;

    private IEnumerable<string> FindLeaps()
    {
        foreach (var performer in _arrangement.Performers)
        {
            foreach (var (from, to) in performer.Written.Zip(performer.Written.Skip(1)))
            {
                if (from.Section == to.Section && from.Start != to.Start && Math.Abs(from.Pitch - to.Pitch) > 12 && IsNew(from))
                {
                    yield return $"{Bar(to)}: {to.Part.Name} leaps from {NoteName.Of(from.Pitch)} to {NoteName.Of(to.Pitch)}";
                }
            }
        }
    }

    private IEnumerable<string> Summarize()
    {
        foreach (var performer in _arrangement.Performers.Where(performer => performer.Written.Count > 0))
        {
            string lowest = NoteName.Of(performer.Written.Min(note => note.Pitch)), highest = NoteName.Of(performer.Written.Max(note => note.Pitch));
            yield return $"  {performer.Part.Name,-8} {performer.Part.Instrument,-13} {lowest,4} to {highest,-4} {performer.Notes.Count} notes";
        }

        double intro = _arrangement.LoopStart / (double)Sound.Rate, loop = (_arrangement.LoopEnd - _arrangement.LoopStart) / (double)Sound.Rate;
        yield return $"  intro {intro:0.0} s, loop {loop:0.0} s";
    }

    /// <summary>A part may be free of what the harmony asks for.</summary>
    private static bool IsFree(WrittenNote note) => note.Part.Settings["free", 0] != 0;

    private bool IsNew(WrittenNote note) => _told.Add($"{note.Part.Name}{note.Section.Name}{note.Bar}{note.Start}");

    private static string Bar(WrittenNote note) => $"{note.Section.Name} bar {note.Bar + 1}";
}
