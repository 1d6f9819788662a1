/*
 * Looks through a finished arrangement and returns what it finds as lines of text. Run makes one
 * check object and gathers five searches and a summary in a fixed order. Four of the searches
 * share _told, a set of keys made of part, place and sometimes beat: whoever adds a key first
 * reports it, and later finds with the same key stay silent. So the order of the searches decides
 * which message wins, and a section that is played twice is not reported twice.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>Lists the passages of a score that are worth another look, and what each part plays.</summary>
internal sealed class ScoreCheck
{
    private readonly Arrangement _arrangement;
    /// <summary>
    /// Copied from the performers when the check is made, so they must have played by then; notes
    /// written later would be missed.
    /// </summary>
    private readonly List<WrittenNote> _written;

    /// <summary>Places that have been told of; once is enough.</summary>
    private readonly HashSet<string> _told = [];

    private ScoreCheck(Arrangement arrangement) =>
        (_arrangement, _written) = (arrangement, [.. arrangement.Performers.SelectMany(performer => performer.Written)]);

    private Score Score => _arrangement.Score;

    public static IEnumerable<string> Run(Arrangement arrangement)
    {
        var check = new ScoreCheck(arrangement);
        // The spreads run each iterator to its end before the next begins, so _told is filled in
        // the order written here.
        return
        [
            .. check.FindUnevenLines(), .. check.FindStrangeNotes(), .. check.FindNotesOutOfRange(), .. check.FindFrictions(),
            .. check.FindLeaps(), .. check.Summarize(),
        ];
    }

    /// <summary>
    /// Goes over the sections as written, not as played, so it also covers those that are never
    /// played. A section copied from another is reported under its own name.
    /// </summary>
    private IEnumerable<string> FindUnevenLines()
    {
        foreach (var section in Score.Sections.Values)
        {
            foreach (var (part, line) in section.Lines)
            {
                int bars = BarReader.Bars(line.Text).Length;
                // A line shorter than its section is accepted if it fits in a whole number of
                // times: 2 bars go into 8, but 3 leave a rest of 2. A line longer than the section
                // fails too, as 4 % 8 is 4.
                if (section.Chords.Count % bars != 0)
                {
                    yield return $"{section.Name} {part}: {bars} bars do not fit into {section.Chords.Count}";
                }

                var words = BarReader.Read(line, section.Chords.Count, Score.BeatsPerBar);
                // Twelfths of a beat hold both halves, quarters and thirds: 1/4 gives 3 and 1/3
                // gives 4, but 1/5 gives 2.4 and is reported. Only the first such word of a line
                // is named.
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
            var chord = Score.ChordAt(note.Section, note.Word.Bar, note.Word.Beat);
            // On the beat a whole beat counts as long, elsewhere it takes a beat and a half; the
            // odd limits leave room for rounding.
            bool isLong = note.Word.Beat % 1 < .01 && note.Word.Length >= .99 || note.Word.Length >= 1.49;
            // IsNew must stand last, because asking it also marks the place as told.
            if (isLong && !chord.Has(note.Pitch) && note.Pitch % 12 != chord.Bass && IsNew(note))
            {
                string beat = $"{Bar(note)} beat {note.Word.Beat + 1:0.##}";
                yield return $"{beat}: {note.Part.Name} rests on {NoteName.Of(note.Pitch)} in {chord.Name}";
            }
        }
    }

    private IEnumerable<string> FindNotesOutOfRange()
    {
        foreach (var performer in _arrangement.Performers)
        {
            foreach (var note in performer.Written.Where(note => !performer.Instrument.Reaches(note.Pitch)))
            {
                if (_told.Add($"{note.Part.Name} {Bar(note)} range"))
                {
                    yield return $"{Bar(note)}: {note.Part.Name}: {NoteName.Of(note.Pitch)} lies outside the {note.Part.Instrument}";
                }
            }
        }
    }

    /// <summary>Long notes of two parts that sound together a semitone apart.</summary>
    private IEnumerable<string> FindFrictions()
    {
        // Pairs are sought within one bar of one section. Both orders of a pair come up, but Rub
        // accepts just the one whose second note is higher.
        var pairs =
            from bar in _written.GroupBy(note => (note.Section, note.Word.Bar))
            from low in bar
            from high in bar
            where Rub(low, high)
            select (low, high);
        foreach (var (low, high) in pairs)
        {
            if (_told.Add($"{low.Part.Name} {high.Part.Name} {Bar(low)}"))
            {
                string lower = $"{low.Part.Name} {NoteName.Of(low.Pitch)}", higher = $"{high.Part.Name} {NoteName.Of(high.Pitch)}";
                yield return $"{Bar(low)}: {lower} rubs against {higher}";
            }
        }
    }

    /// <summary>
    /// Pitches 60 and 61 rub, as do 60 and 73; 60 and 71 don't. Notes that only touch, such as
    /// beats 0 to 1 and 1 to 2, don't sound together, which is what the .01 sees to.
    /// </summary>
    private static bool Rub(WrittenNote low, WrittenNote high) =>
        low.Part != high.Part && !IsFree(low) && !IsFree(high) && high.Pitch - low.Pitch is 1 or 13
            && low.Word.Beat < high.Word.End - .01 && high.Word.Beat < low.Word.End - .01
            && low.Word.Length >= .99 && high.Word.Length >= .99;

    private IEnumerable<string> FindLeaps()
    {
        foreach (var performer in _arrangement.Performers)
        {
            foreach (var (from, to) in performer.Written.Zip(performer.Written.Skip(1)))
            {
                // Notes on the same beat may belong to one chord and are passed over. An octave is
                // still allowed: 60 to 72 passes, 60 to 73 is told. The key is that of the first
                // note, so a note already reported as foreign to its chord brings no second
                // message here.
                if (from.Section == to.Section && from.Word.Beat != to.Word.Beat && Math.Abs(from.Pitch - to.Pitch) > 12 && IsNew(from))
                {
                    yield return $"{Bar(to)}: {to.Part.Name} leaps from {NoteName.Of(from.Pitch)} to {NoteName.Of(to.Pitch)}";
                }
            }
        }
    }

    private IEnumerable<string> Summarize()
    {
        // Min and Max would throw on an empty list, so parts without written pitches are left out.
        foreach (var performer in _arrangement.Performers.Where(performer => performer.Written.Count > 0))
        {
            var part = performer.Part;
            string lowest = NoteName.Of(performer.Written.Min(note => note.Pitch));
            string highest = NoteName.Of(performer.Written.Max(note => note.Pitch));
            yield return $"  {part.Name,-8} {part.Instrument,-13} {lowest,4} to {highest,-4} {performer.Notes.Count} notes";
        }

        // The loop's places are counted in samples; the casts keep the division from dropping the
        // fraction of a second.
        double start = _arrangement.LoopStart / (double)Sound.Rate, end = _arrangement.LoopEnd / (double)Sound.Rate;
        yield return $"  intro {start:0.0} s, loop {end - start:0.0} s";
    }

    /// <summary>A part may be free of what the harmony asks for.</summary>
    private static bool IsFree(WrittenNote note) => note.Part.Settings["free", 0] != 0;

    private bool IsNew(WrittenNote note) => _told.Add($"{note.Part.Name} {Bar(note)} {note.Word.Beat}");

    private static string Bar(WrittenNote note) => $"{note.Section.Name} bar {note.Word.Bar + 1}";
}
