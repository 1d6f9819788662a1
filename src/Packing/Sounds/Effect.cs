/*
 * Reads effects from a text file and renders each one to a finished sound. Read only groups lines:
 * an unindented line opens an effect with its name and settings, and the indented lines below it
 * are kept as unparsed layers. Play gives them one shared buffer, and PlayLayer adds each to it as
 * a raw layer, a crowd or an instrument, before the fade and the mastering. Seeds come from the
 * effect's name and the layer's position, so renaming an effect or reordering its layers changes
 * them.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>One effect of effects.txt: layers that start at their own times.</summary>
internal sealed record Effect(string File, string Name, Settings Settings, List<SoundText.Line> Layers)
{
    public static List<Effect> Read(string file)
    {
        var effects = new List<Effect>();
        SoundText.Read(file, line =>
        {
            if (line.IsIndented)
            {
                // A layer belongs to the effect opened last, so an effect line must come before
                // the first indented one.
                effects[^1].Layers.Add(line);
            }
            else
            {
                effects.Add(new Effect(file, line.Words[0], new Settings(line.Words.Skip(1)), []));
            }
        });
        return effects;
    }

    public Sound Play(Orchestra orchestra, Voices voices)
    {
        var sound = new Sound(Sound.Samples(Settings["long", 4]));
        foreach (var (index, layer) in Layers.Index())
        {
            int seed = SeededRandom.CombineSeeds(SeededRandom.SeedOf(Name, 5), index + 1);
            new SourcePlace(File, layer.Number).Read(() => PlayLayer(sound, layer.Words, seed, orchestra, voices));
        }

        // What rings for long is let go over the last third.
        sound.FadeOut(sound.Length / 3, FadeCurve.Quadratic);
        return Mastering.FinishEffect(sound, Settings["room", .2], Settings["quiet", 0]);
    }

    /// <summary>START tone|noise ..., START crowd MOOD ... or START INSTRUMENT NOTE ...</summary>
    private static void PlayLayer(Sound output, string[] words, int seed, Orchestra orchestra, Voices voices)
    {
        // Starts are written in ms while Samples takes seconds: 1500 becomes 1.5.
        int start = Sound.Samples(SoundText.Number(words[0]) / 1000);
        if (Layer.IsKind(words[1]))
        {
            Layer.Read(string.Join(' ', words[1..])).Play(output, start, 1, new SeededRandom(seed));
        }
        else if (words[1] == "crowd")
        {
            CrowdVoices.Play(output, voices, words[2], new Settings(words[3..]), start, seed);
        }
        else
        {
            PlayInstrument(output, orchestra[words[1]], words[2..], start, seed);
        }
    }

    private static void PlayInstrument(Sound output, Instrument instrument, string[] words, int start, int seed)
    {
        var (names, settings) = Settings.Split(words);
        var notes = ReadNotes(instrument, names, settings, start, seed);
        // The instrument gets a buffer of its own so that ApplyBody filters only its notes, not
        // the layers already in the output. Both have the same length, so note starts hold in
        // either.
        var sound = new Sound(output.Length);
        // One chord anywhere in the line makes all its notes play singly, since a legato phrase is
        // a single line of notes.
        if (instrument.PlaysLegato && names.All(name => !name.Contains('+')))
        {
            instrument.Play(sound, notes);
        }
        else
        {
            notes.ForEach(note => instrument.Play(sound, [note]));
        }

        instrument.ApplyBody(sound);
        output.Mix(sound, StereoGain.Linear((float)settings["pan", 0], Units.Gain(settings["level", 0])));
    }

    /// <summary>Notes one after the other: "f6 . a6+c7", for drums the letters of their strokes.</summary>
    private static List<Note> ReadNotes(Instrument instrument, string[] words, Settings settings, int start, int seed)
    {
        var notes = new List<Note>();
        double every = settings["every", 80] / 1000;
        int length = Sound.Samples(settings["length", every * 1000] / 1000);
        // Words are numbered before the rests are dropped, so a rest still takes its time: in "f6
        // . a6+c7" the chord has i = 2 and starts 160 ms after f6 at the default 80.
        foreach (var (i, word) in words.Index().Where(word => word.Item != "."))
        {
            float velocity = (float)Math.Clamp(settings["force", .6] + settings["grow", 0] * i, .05, 1);
            bool isSlurred = i > 0 && settings["slur", 0] > 0;
            var note = new Note(start + Sound.Samples(every * i), length, 0, velocity) { IsSlurred = isSlurred };
            notes.AddRange(instrument.HasPitch
                ? word.Split('+').Select(name => SetPitch(note, name, i * 8))
                : word.Select(stroke => note with { Stroke = stroke, Seed = SeededRandom.CombineSeeds(seed, i) }));
        }

        return notes;

        Note SetPitch(Note note, string name, int variant)
        {
            // Pitch gives null when the octave digit is missing, which becomes an error here.
            int pitch = NoteName.Pitch(name) ?? throw new FormatException($"'{name}' needs its octave");
            return note with { Pitch = pitch, Gain = instrument.GainAt(pitch), Seed = SeededRandom.CombineSeeds(seed, variant + pitch) };
        }
    }
}
