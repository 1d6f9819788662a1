/*
 * Turns a text file of effects into playable records and mixes each into a stereo sound. Play
 * hands every stored layer to the first Add, which passes raw layers on, sends crowds to Crowd and
 * instruments to the second Add, where Phrase turns words into notes. All of them write into the
 * same buffer, whose length is fixed beforehand by the effect's settings. Fade and finish come
 * last because they must act on the whole mix.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>One effect of effects.txt: layers that start at their own times.</summary>
public sealed record Effect(string File, string Name, Settings Set, List<(int Line, string[] Words)> Layers)
{
    public static List<Effect> Read(string file)
    {
        var all = new List<Effect>();
        Settings.Read(file, (number, line) =>
        {
            var w = Settings.Words(line);
            if (char.IsWhiteSpace(line[0]))
            {
                all[^1].Layers.Add((number, w));
            }
            else
            {
                all.Add(new(file, w[0], new Settings(w.Skip(1)), []));
            }
        });
        return all;
    }

    public Sound Play(Orchestra orchestra, Voices voices)
    {
        var all = new Sound(Sound.Samples(Set["long", 4]));
        foreach (var (index, (line, words)) in Layers.Index())
        {
            // The name's part of the seed is the sum of its characters times 5, so "ab" gives 975;
            // the layer's index then sets layers of one effect apart.
            new Place(File, line).Read(() => Add(all, words, SeededRandom.CombineSeeds(Name.Sum(c => c * 5), index + 1), orchestra, voices));
        }

        // A long ring is let go over the last third.
        int fade = all.Length / 3;
        // Runs backwards from the last sample, which gets 0. With 300 samples the fade covers 100,
        // and sample 249 is scaled by .5 * .5 = .25.
        for (int i = 0; i < fade; i++)
        {
            float g = i / (float)fade;
            all.Left[all.Length - 1 - i] *= g * g;
            all.Right[all.Length - 1 - i] *= g * g;
        }

        return Studio.Finish(all, Set["room", .2], Set["quiet", 0]);
    }

    private static void Add(Sound all, string[] w, int seed, Orchestra orchestra, Voices voices)
    {
        int at = Sound.Samples(Settings.Number(w[0]) / 1000);
        if (Layer.Knows(w[1]))
        {
            Layer.Read(string.Join(' ', w.Skip(1))).Play(all, at, 1, new SeededRandom(seed));
        }
        else if (w[1] == "crowd")
        {
            Crowd(all, voices, at, w, seed);
        }
        else
        {
            Add(all, orchestra[w[1]], at, [.. w.Skip(2)], seed);
        }
    }

    /// <summary>An instrument: notes one after the other, then settings.</summary>
    private static void Add(Sound all, Instrument instrument, int at, string[] w, int seed)
    {
        // Notes end at the first word with "=", and everything from there on is read as settings.
        string[] notes = [.. w.TakeWhile(x => !x.Contains('='))];
        var set = new Settings(w.Skip(notes.Length));
        var own = new Sound(all.Length);
        // Phrase is lazy; the list runs it once, so a bad note throws before any is played.
        var phrase = Phrase(instrument, notes, set, at, seed).ToList();
        if (instrument.PlaysLegato && notes.All(n => !n.Contains('+')))
        {
            instrument.Play(own, phrase);
        }
        else
        {
            phrase.ForEach(n => instrument.Play(own, [n]));
        }

        instrument.ApplyBody(own);
        float level = Units.Gain(set["level", 0]), pan = (float)set["pan", 0];
        // The pan is linear: at .5 the left side gets half the level and the right one and a half
        // times; at 0 both get the level itself.
        all.Mix(own, level * (1 - pan), level * (1 + pan));
    }

    private static IEnumerable<Note> Phrase(Instrument instrument, string[] notes, Settings set, int at, int seed)
    {
        double every = set["every", 80] / 1000,
            length = set["length", every * 1000] / 1000, force = set["force", .6], grow = set["grow", 0];
        foreach (var (i, word) in notes.Index().Where(note => note.Item != "."))
        {
            int start = at + Sound.Samples(every * i);
            float f = (float)Math.Clamp(force + grow * i, .05, 1);
            // Just one of the two inner loops runs: with strokes each letter is a drum stroke,
            // without them the word is split into pitches that start together.
            foreach (char c in instrument.Strokes == "" ? "" : word)
            {
                yield return new Note(start, Sound.Samples(length), 0, f) { Stroke = c, Seed = SeededRandom.CombineSeeds(seed, i) };
            }

            foreach (string n in instrument.Strokes == "" ? word.Split('+') : [])
            {
                // A single octave digit is read, and c4 has to come out as 60, hence the + 1: the
                // 4 adds 12 * 5 = 60 to the pitch of the letter.
                int digit = n.IndexOfAny("0123456789".ToCharArray()), p = Chord.Pitch(n[..digit]) + 12 * (n[digit] - '0' + 1);
                yield return new Note(start, Sound.Samples(length), p, f)
                {
                    Gain = instrument.GainAt(p),
                    Seed = SeededRandom.CombineSeeds(seed, i * 8 + p),
                    IsSlurred = i > 0 && set["slur", 0] > 0
                };
            }
        }
    }

    /// <summary>Many throats with one mood: crowd MOOD people=30 over=300 level=0</summary>
    private static void Crowd(Sound to, Voices voices, int at, string[] w, int seed)
    {
        var set = new Settings(w.Skip(3));
        // Moods are searched before the choir, so they win on equal names; an unknown name throws.
        var mood = voices.Moods.Concat(voices.Choir).First(m => m.Name == w[2]);
        int people = (int)set["people", 24];
        // Unrelated voices add up roughly with the root of their number, so dividing by it keeps
        // the loudness steady: 100 people are each scaled by .5 / 10 = .05.
        float level = Units.Gain(set["level", 0]) * .5f / MathF.Sqrt(people);
        // All people draw from this one sequence, so an added, removed or moved draw changes
        // everyone after it.
        var dice = new SeededRandom(seed);
        for (int i = 0; i < people; i++)
        {
            bool high = dice.Next() < .55;
            double pitch = (high ? 59 : 48) + dice.Normal() * 4;
            // Settings are parsed from text, so the numbers are written with the invariant culture
            // to keep a decimal point on every machine.
            var who = new Speaker(
                "crowd",
                new Settings([
                    FormattableString.Invariant($"pitch={pitch:0.0}"),
                    FormattableString.Invariant($"breath={.2 + dice.Next() * .4:0.00}"),
                    FormattableString.Invariant($"temper={.2 + dice.Next() * .7:0.00}")
                ]));
            var s = new Throat(who, mood.Lines[(int)(dice.Next() * mood.Lines.Count)], SeededRandom.CombineSeeds(seed, i)).Say();
            float far = .4f + .8f * dice.Next(), pan = dice.Bipolar() * .8f;
            to.Mix(
                s, level * far * (1 - pan), level * far * (1 + pan),
                at + Sound.Samples(dice.Next() * set["over", 250] / 1000));
        }
    }
}
