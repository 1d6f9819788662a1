namespace Quillfen.Packing.Sounds;

/// <summary>Joins the notes of one breath or bow, and shapes how loud they are as a whole.</summary>
internal static class Phrasing
{
    /// <summary>The longest breath or bow, in samples.</summary>
    private const int Breath = 8 * Sound.Rate;

    /// <summary>Everything that doesn't play legato plays note by note. No phrase goes on over a seam.</summary>
    public static IEnumerable<List<Note>> Split(List<Note> notes, Instrument instrument, Func<Note, bool> isAtSeam)
    {
        notes.Sort((a, b) => (a.Start, a.Pitch, a.Seed).CompareTo((b.Start, b.Pitch, b.Seed)));
        if (!instrument.PlaysLegato)
        {
            return notes.Select(note => new List<Note> { note });
        }

        var phrases = new List<List<Note>>();
        foreach (var note in notes)
        {
            // Notes that sound together are the breaths of several players.
            var phrase = isAtSeam(note) ? null : phrases.Find(phrase => GoesOn(phrase, note));
            if (phrase == null)
            {
                phrases.Add([note]);
                continue;
            }

            if (phrase[^1].End > note.Start)
            {
                phrase[^1] = phrase[^1] with { Length = Math.Max(200, note.Start - phrase[^1].Start) };
            }

            phrase.Add(note);
        }

        phrases.ForEach(Shape);
        return phrases;
    }

    private static bool GoesOn(List<Note> phrase, Note note) =>
        note.Start < phrase[0].Start + Breath
            && note.Start >= phrase[^1].End - Sound.Rate / 16
            && note.Start < phrase[^1].End + Sound.Rate / 10;

    /// <summary>A phrase opens, leads to a point past the middle and gives way.</summary>
    private static void Shape(List<Note> phrase)
    {
        double start = phrase[0].Start, length = phrase[^1].End - start;
        if (length < Sound.Rate * .8)
        {
            return;
        }

        for (int i = 0; i < phrase.Count; i++)
        {
            var note = phrase[i];
            double place = (note.Start + note.Length * .3 - start) / length;
            double arch = Math.Sin(Math.PI * Math.Pow(place, 1.25));
            phrase[i] = note with { Velocity = (float)Math.Clamp(note.Velocity * (.84 + .27 * arch), .05, 1) };
        }
    }
}
