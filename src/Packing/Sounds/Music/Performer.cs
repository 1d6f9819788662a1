/*
 * Walks the score's sequence of sections, has BarReader time the part's words, and makes a cue of
 * each one that is neither dynamics nor a rest. The cue goes to strokes, a chord or a melody,
 * depending on the instrument and the text, and ends as notes in one growing list. Words must be
 * played in order, because the pitch reader remembers the last note and voicing, and slurs look at
 * the last note added. Chance comes from seeds made of part, place and beat, so the same score
 * gives the same notes.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>Plays one part of a score: turns its words into notes, as little even in time and velocity as people are.</summary>
internal sealed class Performer(Score score, TempoMap tempo, Part part, Instrument instrument)
{
    /// <summary>
    /// In samples. Shorter notes with a pitch are lengthened to this, also where a subtraction has
    /// left less than nothing.
    /// </summary>
    private const int ShortestNote = 400;
    private static readonly char[] Marks = [.. Enum.GetValues<Articulation>().Select(mark => (char)mark)];

    private readonly PitchReader _pitches = new(score, part);
    /// <summary>
    /// Pitches are chosen around the centre as written; the transposition is added only when a note
    /// is stored, so it never disturbs chords or scale.
    /// </summary>
    private readonly int _centre = (int)part.Settings["at", 60], _transposition = (int)part.Settings["up", 0];

    /// <summary>How much of its time a note sounds.</summary>
    private readonly double _fullness = part.Settings["full", .96];

    /// <summary>Seconds from string to string of a chord.</summary>
    private readonly double _strum = part.Settings["strum", instrument is StringInstrument ? 14 : 0] / 1000;

    public Part Part => part;

    public Instrument Instrument => instrument;

    /// <summary>
    /// In the order of the words, not strictly of time, as strums and grace notes shift starts;
    /// Phrasing sorts its own copy.
    /// </summary>
    public List<Note> Notes { get; } = [];

    /// <summary>The melody as it is written, by which the harmony is checked.</summary>
    public List<WrittenNote> Written { get; } = [];

    /// <summary>
    /// Adds to the lists without clearing them, so it is to be called once.
    /// </summary>
    public void Play()
    {
        // The index is the place in the sequence, so a section that comes twice gets its own times
        // and its own chance.
        foreach (var (index, section) in score.Sequence.Index())
        {
            if (section.Lines.TryGetValue(part.Name, out var line))
            {
                new SourcePlace(score.File, line.Line).Read(() => Play(index, section, line));
            }
            else
            {
                // The first chord after a silence is placed by the centre alone, not led from one
                // long gone.
                _pitches.ForgetVoicing();
            }
        }
    }

    private void Play(int index, Section section, PartLine line)
    {
        // Forgets the last note but keeps the voicing, so chords still move smoothly from section
        // to section.
        _pitches.StartSection();
        var words = BarReader.Read(line, section.Chords.Count, score.BeatsPerBar);
        var dynamics = Dynamics.Of(section);
        for (int i = 0; i < words.Count; i++)
        {
            if (words[i].IsDynamics)
            {
                dynamics = Dynamics.Read(words, i, section.Chords.Count);
            }
            else if (!words[i].IsRest)
            {
                Play(MakeCue(index, section, words[i], dynamics), line.IsSecondVoice);
            }
        }
    }

    private Cue MakeCue(int index, Section section, ScoreWord word, Dynamics dynamics)
    {
        int bar = word.Bar;
        // Beats count in 48ths here, which keeps triplets and sixteenths apart.
        int seed = SeededRandom.CombineSeeds(
            SeededRandom.SeedOf(part.Name, 31) + bar * 64 + index * 9973, (int)(word.Beat * 48) + 1);
        var random = new SeededRandom(seed);
        // The first beat is stressed, other whole beats are plain, and what lies between is
        // lighter.
        float metre = word.Beat == 0 ? 1.08f : word.Beat % 1 < 1e-6 ? 1 : .9f;
        float velocity = dynamics.VelocityAt(bar, word.Beat, score.BeatsPerBar) * metre * (1 + random.Normal() * .05f);
        // At least one character stays as text, even if the word is nothing but marks.
        int length = Math.Max(1, word.Text.TrimEnd(Marks).Length);
        var cue = new Cue(section, word, word.Text[..length], word.Text[length..])
        {
            Chord = score.ChordAt(section, bar, word.Beat),
            NextChord = ChordAfter(index, section, word),
            Start = tempo.At(index, bar, word.Beat) + Sound.Samples(random.Normal() * .005),
            End = tempo.At(index, bar, word.End),
            Velocity = velocity,
            Seed = seed,
        };
        // Soft wins if a word has both marks.
        return cue with { Velocity = velocity * (cue.Has(Articulation.Soft) ? .6f : cue.Has(Articulation.Accent) ? 1.22f : 1) };
    }

    private Chord ChordAfter(int index, Section section, ScoreWord word)
    {
        // A word that ends with the section leads into the next section's first chord, and at the
        // end of the piece into that of the loop. The small tolerance absorbs rounding from
        // divided bars.
        bool isLast = word.Bar == section.Chords.Count - 1 && word.End >= score.BeatsPerBar - 1e-6;
        int next = index + 1 < score.Sequence.Count ? index + 1 : score.LoopIndex;
        return isLast ? score.Sequence[next].Chords[0][0] : score.ChordAt(section, word.Bar, word.End + 1e-6);
    }

    private void Play(Cue cue, bool isSecondVoice)
    {
        try
        {
            if (!instrument.HasPitch)
            {
                PlayStrokes(cue);
            }
            else if (cue.Text is "x" or "u")
            {
                PlayChord(cue, isUpwards: cue.Text == "x");
            }
            else
            {
                PlayMelody(cue, isSecondVoice);
            }
        }
        catch (FormatException slip)
        {
            // Bars are counted from one, within the section.
            throw new FormatException($"bar {cue.Word.Bar + 1}: {slip.Message}");
        }
    }

    private void PlayStrokes(Cue cue)
    {
        // The letters of a word are struck together, not one after another.
        foreach (char stroke in cue.Text)
        {
            if (!instrument.Strokes.Contains(stroke))
            {
                throw new FormatException($"{part.Instrument} has no stroke '{stroke}'");
            }

            // A roll has a stroke about every 62 ms: half a second gives 8, rising from .45 to
            // about .89 of the cue's velocity.
            int times = cue.Has(Articulation.Trill) ? Math.Max(2, cue.Length / Sound.Samples(.062)) : 1;
            for (int i = 0; i < times; i++)
            {
                // A roll grows.
                float velocity = cue.Velocity * (times > 1 ? .45f + .5f * i / times : 1);
                Notes.Add(new Note(cue.Start + cue.Length * i / times, cue.Length, 0, Math.Min(1, velocity))
                {
                    Stroke = stroke,
                    Seed = SeededRandom.CombineSeeds(cue.Seed, stroke + i),
                });
            }
        }
    }

    /// <summary>A whole chord, on strings from the lowest to the highest or back.</summary>
    private void PlayChord(Cue cue, bool isUpwards)
    {
        int[] pitches = _pitches.ReadChord(cue);
        for (int i = 0; i < pitches.Length; i++)
        {
            // The voicing runs from low to high, so it is read backwards for a downward strum.
            int pitch = pitches[isUpwards ? i : pitches.Length - 1 - i];
            // The string struck last is the loudest.
            float velocity = cue.Velocity * (i == pitches.Length - 1 ? 1 : .9f);
            AddNote(cue, pitch, cue.Start + Sound.Samples(_strum * i), SoundingLength(cue), velocity);
        }
    }

    private void PlayMelody(Cue cue, bool isSecondVoice)
    {
        // Must be taken before Read, which overwrites it.
        int? previous = _pitches.Previous;
        int[] pitches = _pitches.Read(cue);
        // Judged by the written voice and before any note is added, so a second voice is bound
        // just where the first would be.
        bool isSlurred = IsSlurred(cue, pitches[0] - previous);
        if (isSecondVoice)
        {
            pitches = [SecondVoice(cue, pitches[0])];
        }

        // What lies high is played with more force.
        float velocity = cue.Velocity * (1 + Math.Clamp((pitches[^1] - _centre) * .008f, -.12f, .12f));
        foreach (int pitch in pitches)
        {
            // A trill is written as its one main note, however many are played.
            Written.Add(new WrittenNote(part, cue.Section, cue.Word, pitch + _transposition));
            if (!cue.Has(Articulation.Trill))
            {
                PlayNote(cue, pitch, velocity, isSlurred);
            }
            else if (instrument is StringInstrument)
            {
                PlayTremolo(cue, pitch, velocity);
            }
            else
            {
                PlayMordent(cue, pitch, velocity, isSlurred);
            }
        }
    }

    /// <summary>Small steps off the beat are bound, as a player's tongue would leave them.</summary>
    private bool IsSlurred(Cue cue, int? step)
    {
        // The gap may be up to a twelfth of a second. At a fullness of .96 a note of over two
        // seconds leaves more than that, and so does a staccato one of over about .15 seconds.
        bool touches = Notes.Count > 0 && Math.Abs(Notes[^1].End - cue.Start) < Sound.Rate / 12;
        bool isSmallStep = step is >= -4 and <= 4 and not 0;
        // An accent always breaks the slur. A repeated note is bound only by the mark, and so is
        // the first of a section, which has no step.
        return instrument.PlaysLegato && touches && !cue.Has(Articulation.Accent)
            && (cue.Has(Articulation.Slur) || isSmallStep && cue.Word.Beat % 1 > .01);
    }

    private void PlayNote(Cue cue, int pitch, float velocity, bool isSlurred)
    {
        // Instruments that play legato get the scoop as a flag on the note itself, in AddNote.
        if (cue.Has(Articulation.Scoop) && !instrument.PlaysLegato)
        {
            // A grace note: a string or a bar can't glide.
            AddNote(cue, pitch - 1, cue.Start - Sound.Samples(.055), Sound.Samples(.05), velocity * .55f);
        }

        AddNote(cue, pitch, cue.Start, SoundingLength(cue), velocity, isSlurred);
    }

    private void PlayTremolo(Cue cue, int pitch, float velocity)
    {
        // One second gives 12 strokes, alternately stronger and weaker; they fill the whole time,
        // whatever the fullness.
        int times = Math.Max(2, cue.Length / Sound.Samples(.082));
        for (int i = 0; i < times; i++)
        {
            // Without its own seed each stroke would be the same, as the pitch doesn't change.
            var stroke = cue with { Seed = cue.Seed + i };
            AddNote(stroke, pitch, cue.Start + cue.Length * i / times, cue.Length / times, velocity * (i % 2 == 0 ? .85f : .7f));
        }
    }

    /// <summary>Once up to the next note of the scale and back.</summary>
    private void PlayMordent(Cue cue, int pitch, float velocity, bool isSlurred)
    {
        int above = pitch + 1;
        while (!score.Scale.Contains(above % 12))
        {
            above++;
        }

        int quick = Sound.Samples(.07);
        AddNote(cue, pitch, cue.Start, quick, velocity, isSlurred);
        AddNote(cue, above, cue.Start + quick, quick, velocity * .95f, true);
        // In a short word little or nothing is left for this note, and AddNote then gives it the
        // shortest length.
        AddNote(cue, pitch, cue.Start + quick * 2, SoundingLength(cue) - quick * 2, velocity, true);
    }

    /// <summary>The lower voice of a duet: the next note of the chord below, or a third in passing.</summary>
    private int SecondVoice(Cue cue, int pitch)
    {
        // A chord note of a beat or more gets the nearest chord note 3 to 9 semitones below: g4
        // over C gets e4.
        if (cue.Word.Length >= 1 && cue.Chord.Has(pitch))
        {
            return Enumerable.Range(3, 7).Select(distance => pitch - distance).First(cue.Chord.Has);
        }

        int below = pitch;
        for (int steps = 0; steps < 2;)
        {
            if (score.Scale.Contains(--below % 12))
            {
                steps++;
            }
        }

        // Two scale steps can be too narrow below a note foreign to the key: in C major, 61 leads
        // to 59, which is lowered to 58.
        return Math.Min(below, pitch - 3);
    }

    private int SoundingLength(Cue cue) => (int)(cue.Length * (cue.Has(Articulation.Staccato) ? .42 : _fullness));

    /// <summary>
    /// All notes with a pitch pass through here, to be transposed and kept within the limits of
    /// length and velocity.
    /// </summary>
    private void AddNote(Cue cue, int pitch, int start, int length, float velocity, bool isSlurred = false) =>
        Notes.Add(new Note(start, Math.Max(length, ShortestNote), pitch + _transposition, Math.Clamp(velocity, .05f, 1))
        {
            IsSlurred = isSlurred,
            IsScooped = cue.Has(Articulation.Scoop) && instrument.PlaysLegato,
            Gain = instrument.GainAt(pitch + _transposition),
            Seed = SeededRandom.CombineSeeds(cue.Seed, pitch),
        });
}

/// <summary>A note of a melody as the score has it.</summary>
internal sealed record WrittenNote(Part Part, Section Section, ScoreWord Word, int Pitch);
