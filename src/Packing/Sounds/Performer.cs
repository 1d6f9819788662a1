/*
 * Plays one part, section by section, and collects the result in Notes, with sung pitches also in
 * Written. Play reads the words of the part's line, follows the dynamics and packs what a word's
 * notes have in common into a Moment. Instruments with strokes then go to Strike, "x" and "u" to
 * Grip, and other words through Pitches to Sing; Grip and Sing end in Put. Call Play in the order
 * of the sequence, since _hand and the last note carry over from one section to the next.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>Turns one part of a score into notes, with humanised timing and velocity.</summary>
public sealed class Performer(Score score, Clock clock, Part part, Instrument instrument)
{
    /// <summary>
    /// Put and Strike cap the force at 1, which a stressed ff reaches: .88 * 1.22 is 1.07.
    /// </summary>
    private static readonly Dictionary<string, float> Levels = new()
    {
        ["pp"] = .27f,
        ["p"] = .36f,
        ["mp"] = .47f,
        ["mf"] = .6f,
        ["f"] = .74f,
        ["ff"] = .88f
    };

    public readonly Part Part = part;
    /// <summary>
    /// Sing compares a new note with the last one here, so the list must stay in playing order
    /// while Play is still being called.
    /// </summary>
    public readonly List<Note> Notes = [];

    /// <summary>The written pitches, for whoever checks the harmony.</summary>
    public readonly List<(Section Section, int Bar, double Beat, double Length, int Pitch)> Written = [];

    /// <summary>
    /// _centre is the pitch around which chords and chord steps are laid. _up is added only when
    /// notes are stored, so _before, _hand and _centre don't contain it.
    /// </summary>
    private readonly int _centre = (int)part.Set["at", 60], _voices = (int)part.Set["voices", 3], _up = (int)part.Set["up", 0];
    /// <summary>
    /// The strum is given in milliseconds and kept in seconds. _full is the share of its written
    /// length that a note sounds.
    /// </summary>
    private readonly double _strum = part.Set["strum", instrument is Pluck ? 14 : 0] / 1000, _full = part.Set["full", .96];
    /// <summary>
    /// The first pitch of the word sung last, from which a note without an octave finds its own; -1
    /// if there is none.
    /// </summary>
    private int _before = -1;
    /// <summary>
    /// The chord as last laid out, handed to Voices again for the next one; null at the start and
    /// after a section in which the part is silent.
    /// </summary>
    private int[]? _hand;

    /// <summary>What is the same for all notes of one word.</summary>
    private readonly record struct Moment(
        Section Section, int Bar, double Beat, double Length, Chord Chord, int Start, int Stop, float Force,
        string Marks, int Seed)
    {
        public bool Has(char mark) => Marks.Contains(mark);
    }

    public void Play(int index)
    {
        var section = score.Play[index];
        // If the section has no place for this part, the line that declares the part stands in.
        new Place(score.File, section.Places.GetValueOrDefault(Part.Name, Part.Line)).Read(() => Play(index, section));
    }

    private void Play(int index, Section section)
    {
        // A section has to name its first octave itself, so its notes don't depend on which
        // section came before.
        _before = -1;
        if (!section.Lines.TryGetValue(Part.Name, out var line))
        {
            _hand = null;
            return;
        }

        bool under = line.StartsWith("under ");
        var events = score.Read(section, Part.Name);
        float loud = Levels[section.Settings.Text("loud", "mf")], goal = loud;
        int from = 0, to = 1;
        for (int i = 0; i < events.Count; i++)
        {
            var e = events[i];
            if (e.Text[0] == '@')
            {
                var marks = e.Text[1..].Split("..");
                (loud, goal, from) = (Levels[marks[0]], Levels[marks[^1]], e.Bar);
                int next = events.FindIndex(i + 1, x => x.Text[0] == '@');
                to = next < 0 ? section.Chords.Count : events[next].Bar;
                continue;
            }

            if (e.Text == ".")
            {
                continue;
            }

            int end = e.Text.Length;
            // Marks are taken off the end, but one character is always left as the word: "5'<" is
            // the word "5" with the marks "'<".
            while (end > 1 && "!?'~<_".Contains(e.Text[end - 1]))
            {
                end--;
            }

            // Made only from the part's name, the section's index, the bar and the beat. The same
            // score thus sounds the same each time, and changes to other parts don't disturb this
            // one.
            int seed = SeededRandom.CombineSeeds(Part.Name.Sum(c => c * 31) + e.Bar * 64 + index * 9973, (int)(e.Beat * 48) + 1);
            var dice = new SeededRandom(seed);
            double grown = Math.Clamp((e.Bar - from + e.Beat / score.Beats) / Math.Max(1, to - from), 0, 1);
            // The first beat of the bar is stressed, and what lies between beats is weaker. This
            // draw comes before the one for the start; swapping them would change the notes.
            float force =
                (float)(loud + (goal - loud) * grown)
                    * (e.Beat == 0 ? 1.08f : e.Beat % 1 < 1e-6 ? 1 : .9f) * (1 + dice.Normal() * .05f);
            // Only the start is shifted at random; the stop stays where the clock puts it.
            int start =
                clock.At(index, e.Bar, e.Beat) + Sound.Samples(dice.Normal() * .005), stop = clock.At(
                    index, e.Bar, e.Beat + e.Length);
            var m = new Moment(
                section, e.Bar, e.Beat, e.Length, score.ChordAt(section, e.Bar, e.Beat), start, stop, force,
                e.Text[end..], seed);
            if (m.Has('!'))
            {
                m = m with { Force = force * 1.22f };
            }

            if (m.Has('?'))
            {
                // Reckoned from the plain force, so "?" wins over "!" if a word has both.
                m = m with { Force = force * .6f };
            }

            string word = e.Text[..end];

            try
            {
                if (instrument.Strokes != "")
                {
                    Strike(word, m);
                }
                else if (word is "x" or "u")
                {
                    Grip(word == "u", m);
                }
                else
                {
                    // Pitches has to run first, as it needs the previous note in _before, which
                    // Sing then overwrites.
                    Sing(Pitches(word, index, m), under, m);
                }
            }
            catch (FormatException x)
            {
                // Bars are counted from 0 inside and from 1 in messages.
                throw new FormatException($"bar {e.Bar + 1}: {x.Message}");
            }
        }
    }

    private void Strike(string word, Moment m)
    {
        // The letters of a word are struck together, all from the same start.
        foreach (char c in word)
        {
            if (!instrument.Strokes.Contains(c))
            {
                throw new FormatException($"{Part.Instrument} has no stroke '{c}'");
            }

            // A roll has a stroke about every 62 ms and at least two; a second holds 16. It swells
            // on the way: four strokes get .45, .575, .7 and .825 of the force.
            int rolls = m.Has('~') ? Math.Max(2, (m.Stop - m.Start) / Sound.Samples(.062)) : 1;
            for (int r = 0; r < rolls; r++)
            {
                Notes.Add(
                    new Note(
                        m.Start + (m.Stop - m.Start) * r / rolls, m.Stop - m.Start, 0,
                        Math.Min(1, m.Force * (rolls > 1 ? .45f + .5f * r / rolls : 1)))
                    {
                        Stroke = c,
                        Seed = SeededRandom.CombineSeeds(m.Seed, c + r)
                    });
            }
        }
    }

    /// <summary>A whole chord, on strings from the lowest to the highest or back.</summary>
    private void Grip(bool back, Moment m)
    {
        // Neither _before nor Written is touched here, so a sung note after a chord still looks to
        // the last sung one.
        _hand = m.Chord.Voices(_voices, _centre, _hand);
        for (int i = 0; i < _hand.Length; i++)
        {
            // With a strum of 14 ms, three strings start at 0, 14 and 28 ms. The one struck last
            // is the loudest.
            Put(
                _hand[back ? _hand.Length - 1 - i : i], m.Start + Sound.Samples(_strum * i), Length(m),
                m.Force * (i == _hand.Length - 1 ? 1 : .9f), m);
        }
    }

    private List<int> Pitches(string word, int index, Moment m)
    {
        if (char.IsDigit(word[0]))
        {
            // A step of the chord, near the middle of the part.
            int step = word[0] - '0',
                p = step == 1 ? m.Chord.Bass : m.Chord.Degree(step, score.Scale),
                root = step == 1 ? m.Chord.Bass : m.Chord.Root;
            // Ceiling lifts the root to the first octave no lower than six semitones below the
            // centre: with centre 60, a root of 7 goes to 55. The step moves along with its root.
            p +=
                12 * (int)Math.Ceiling((_centre - 6 - root) / 12.0)
                    + 12 * (word.Count(c => c == '+') - word.Count(c => c == '-'));
            return [p < _centre - 8 ? p + 12 : p];
        }

        if (word is "/" or "\\")
        {
            // A leading note, a semitone below or above the bass that comes next. At the end of a
            // section that bass is in the following one, and after the last section in the one
            // where the loop begins.
            bool last = m.Bar == m.Section.Chords.Count - 1 && m.Beat + m.Length >= score.Beats - 1e-6;
            int p = (last
                ? score.Play[index + 1 < score.Play.Count ? index + 1 : score.Loop].Chords[0][0]
                : score.ChordAt(m.Section, m.Bar, m.Beat + m.Length + 1e-6)).Bass;
            while (p < _centre - 6)
            {
                p += 12;
            }

            return [word == "/" ? p - 1 : p + 1];
        }

        if (word[0] == 'v')
        {
            // Within a bar the hand is kept as long as the chord has all its notes, so a broken
            // chord doesn't shift under the fingers.
            if (m.Beat == 0 || _hand == null || !_hand.All(m.Chord.Has))
            {
                _hand = m.Chord.Voices(_voices, _centre, _hand);
            }

            int i = word[1] - '1';
            // Numbers beyond the hand go on an octave higher: with three voices, v4 is the first
            // one plus 12.
            return [_hand[i % _hand.Length] + 12 * (i / _hand.Length)];
        }

        var all = new List<int>();
        foreach (var w in word.Split('+'))
        {
            int digit = w.IndexOfAny("0123456789".ToCharArray()), p = Chord.Pitch(digit < 0 ? w : w[..digit]);
            if (digit >= 0)
            {
                // Octave 4 adds 60.
                p += 12 * (w[digit] - '0' + 1);
            }
            else if (all.Count > 0)
            {
                // Further notes of a chord without an octave are stacked upwards, above the one
                // before.
                while (p <= all[^1])
                {
                    p += 12;
                }
            }
            else if (_before < 0)
            {
                throw new FormatException("the first note needs its octave");
            }
            else
            {
                // Finds the nearest octave, from five semitones below the last note to six above.
                // After 60, pitch class 7 becomes 55, but 6 becomes 66.
                while (p <= _before - 6)
                {
                    p += 12;
                }
            }

            all.Add(p);
        }

        return all;
    }

    private void Sing(List<int> pitches, bool under, Moment m)
    {
        // 99 is too wide to count as a small step, so a first note is bound only if it is marked
        // "_".
        int leap = _before < 0 ? 99 : Math.Abs(pitches[0] - _before);
        // Set before the second voice is worked out: octaves follow what is written, not what is
        // played. Of a chord, the second voice takes only the first note.
        _before = pitches[0];
        if (under)
        {
            pitches = [Under(pitches[0], m)];
        }

        // Small steps off the beat are bound, as a player's tongue would leave them.
        bool touches = Notes.Count > 0 && Math.Abs(Notes[^1].At + Notes[^1].Length - m.Start) < Sound.Rate / 12;
        // A repeated note has a leap of 0 and is not bound by itself; "!" prevents binding even
        // with "_".
        bool slur =
            instrument.PlaysLegato && touches && !m.Has('!') && (m.Has('_') || leap is > 0 and <= 4 && m.Beat % 1 > .01);
        // What lies high is played with more force.
        float force = m.Force * (1 + Math.Clamp((pitches[^1] - _centre) * .008f, -.12f, .12f));
        int length = Length(m), span = m.Stop - m.Start, quick = Sound.Samples(.07);
        foreach (int p in pitches)
        {
            // Keeps the beat and length as written, without the random shift, but with the pitch
            // as it sounds.
            Written.Add((m.Section, m.Bar, m.Beat, m.Length, p + _up));
            if (!m.Has('~'))
            {
                // Instruments that can't glide get a short note a semitone below, just ahead of
                // the beat. It is put first so that the main note stays last in Notes.
                if (m.Has('<') && !instrument.PlaysLegato)
                {
                    Put(p - 1, m.Start - Sound.Samples(.055), Sound.Samples(.05), force * .55f, m);
                }

                Put(p, m.Start, length, force, m, slur);
            }
            else if (instrument is Pluck)
            {
                // Plucked strings repeat the note about every 82 ms, strong and weak by turns,
                // with a new seed for each stroke.
                int times = Math.Max(2, span / Sound.Samples(.082));
                for (int i = 0; i < times; i++)
                {
                    Put(
                        p, m.Start + span * i / times, span / times, force * (i % 2 == 0 ? .85f : .7f),
                        m with { Seed = m.Seed + i });
                }
            }
            else
            {
                // The trill goes to the next note of the scale: in C major from 60 to 62, from 64
                // to 65.
                int above = p + 1;
                while (!score.Scale.Contains(above % 12))
                {
                    above++;
                }

                Put(p, m.Start, quick, force, m, slur);
                Put(above, m.Start + quick, quick, force * .95f, m, true);
                // Where the two quick notes use up the length, Put still gives this one its
                // minimum.
                Put(p, m.Start + quick * 2, length - quick * 2, force, m, true);
            }
        }
    }

    /// <summary>
    /// A note marked "'" ignores _full: a span of 1000 samples sounds for 420 instead of the usual
    /// 960.
    /// </summary>
    private int Length(Moment m) => (int)((m.Stop - m.Start) * (m.Has('\'') ? .42 : _full));

    /// <summary>
    /// The pitch goes into the seed because the notes of a chord share one Moment and would
    /// otherwise get the same seed.
    /// </summary>
    private void Put(int pitch, int at, int length, float force, Moment m, bool slur = false) =>
        Notes.Add(
            new Note(at, Math.Max(length, 400), pitch + _up, Math.Clamp(force, .05f, 1))
            {
                IsSlurred = slur,
                IsScooped = m.Has('<') && instrument.PlaysLegato,
                Gain = instrument.GainAt(pitch + _up),
                Seed = SeededRandom.CombineSeeds(m.Seed, pitch)
            });

    /// <summary>The second voice of a duet: the next note of the chord below, or a third in passing.</summary>
    private int Under(int p, Moment m)
    {
        if (m.Length >= 1 && m.Chord.Has(p))
        {
            // Looks 3 to 9 semitones down. Under 60 in a C major chord that is 55, under 67 it is
            // 64.
            return Enumerable.Range(3, 7).Select(d => p - d).First(m.Chord.Has);
        }

        int q = p;
        for (int steps = 0; steps < 2;)
        {
            if (score.Scale.Contains(--q % 12))
            {
                steps++;
            }
        }

        // Two steps of the scale can be too close if the note lies outside it: in C major, 61
        // leads to 59, so 58 is taken.
        return Math.Min(q, p - 3);
    }
}
