/*
 * Compares a score with what the band makes of it and yields one line of text per finding, then a
 * summary. The first loop checks the written bars themselves; the others check the arranged notes
 * against the chords, the instruments, each other and the note before. One set of keys, shared by
 * the note checks, keeps a finding from being told twice. Being an iterator, it arranges and reads
 * nothing until the caller enumerates it.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>Lints a score and lists the passages to review.</summary>
public static class ScoreCheck
{
    public static IEnumerable<string> Of(Score score, Band band)
    {
        var (performers, from, to) = band.Arrange(score);
        // Pitch 60 becomes "c4": 60 % 12 picks the name and 60 / 12 - 1 the octave.
        string Note(int p) => "c c# d eb e f f# g ab a bb b".Split(' ')[p % 12] + (p / 12 - 1);
        var seen = new HashSet<string>();
        foreach (var s in score.Sections.Values)
        {
            foreach (var (part, text) in s.Lines)
            {
                int bars = Score.Bars(text).Length;
                // A line of 3 bars under 8 bars of chords would be cut off in its third round.
                if (s.Chords.Count % bars != 0)
                {
                    yield return $"{s.Name} {part}: {bars} bars do not fit into {s.Chords.Count}";
                }

                foreach (var e in score.Read(s, part))
                {
                    // The grid is a twelfth of a beat, which takes in quarters (3) and thirds (4)
                    // but not fifths (2.4). One message per part and section is enough, hence the
                    // break.
                    if (Math.Abs(e.Beat * 12 - Math.Round(e.Beat * 12)) > .01)
                    {
                        yield return $"{s.Name} {part} bar {e.Bar + 1}: the shares of this bar do not fall on the beat";
                        break;
                    }
                }
            }
        }

        var written = performers.SelectMany(l =>
            l.Written.Select(w => (l.Part, w.Section, w.Bar, w.Beat, w.Length, w.Pitch)))
            .ToList();
        foreach (var n in written)
        {
            var c = score.ChordAt(n.Section, n.Bar, n.Beat);
            // A note counts as resting if it starts on a beat and lasts about one, or lasts about
            // one and a half from anywhere. The limits lie slightly lower to allow for rounding.
            bool strong = n.Beat % 1 < .01 && n.Length >= .99 || n.Length >= 1.49;
            // The key is added last, so that only a real finding uses it up.
            if (strong && n.Part.Set["free", 0] == 0 && !c.Has(n.Pitch) && n.Pitch % 12 != c.Bass
                && seen.Add($"{n.Part.Name}{n.Section.Name}{n.Bar}{n.Beat}"))
            {
                yield return $"{n.Section.Name} bar {n.Bar + 1} beat {n.Beat + 1:0.##}: {n.Part.Name} rests on {Note(n.Pitch)} in {c.Name}";
            }
        }

        foreach (var n in written.Where(n => !band.Instrument(n.Part).Reaches(n.Pitch)))
        {
            if (seen.Add($"{n.Part.Name}{n.Section.Name}{n.Bar}range"))
            {
                yield return $"{n.Section.Name} bar {n.Bar + 1}: {n.Part.Name}: {Note(n.Pitch)} lies outside the {n.Part.Instrument}";
            }
        }

        foreach (var group in written.GroupBy(n => (n.Section, n.Bar)))
        {
            foreach (var a in group)
            {
                foreach (var b in group)
                {
                    // Asking for the lower pitch first takes each pair once. It reports a
                    // semitone, with or without an octave between, if both notes are long and
                    // sound together by more than a rounding error.
                    if (a.Part != b.Part && a.Part.Set["free", 0] + b.Part.Set["free", 0] == 0 && a.Pitch < b.Pitch
                        && Math.Abs(a.Pitch - b.Pitch) is 1 or 13 && a.Beat < b.Beat + b.Length - .01 && b.Beat < a.Beat + a.Length - .01
                        && Math.Min(a.Length, b.Length) >= .99 && seen.Add(
                            $"{a.Part.Name}{b.Part.Name}{group.Key.Section.Name}{group.Key.Bar}"))
                    {
                        yield return $"{group.Key.Section.Name} bar {group.Key.Bar + 1}: {a.Part.Name} {Note(a.Pitch)} rubs against {b.Part.Name} {Note(b.Pitch)}";
                    }
                }
            }
        }

        foreach (var l in performers)
        {
            foreach (var (a, b) in l.Written.Zip(l.Written.Skip(1)))
            {
                // Notes with equal beats are passed over, so the notes of one chord are no leap.
                if (a.Section == b.Section && a.Beat != b.Beat && Math.Abs(a.Pitch - b.Pitch) > 12
                    && seen.Add($"{l.Part.Name}{a.Section.Name}{a.Bar}{a.Beat}"))
                {
                    yield return $"{a.Section.Name} bar {b.Bar + 1}: {l.Part.Name} leaps from {Note(a.Pitch)} to {Note(b.Pitch)}";
                }
            }
        }

        // Parts without notes are left out because Min and Max fail on an empty list.
        foreach (var l in performers.Where(l => l.Written.Count > 0))
        {
            yield return $"  {l.Part.Name,-8} {l.Part.Instrument,-13} {Note(l.Written.Min(w => w.Pitch)),4} to {Note(l.Written.Max(w => w.Pitch)),-4} {l.Notes.Count} notes";
        }

        yield return $"  intro {from / 44100.0:0.0} s, loop {(to - from) / 44100.0:0.0} s";
    }
}
