namespace Quillfen.Packing.Sounds;

/// <summary>One effect of effects.txt: layers that start at their own times.</summary>
public sealed record Effect(string Name, Settings Set, List<string[]> Layers)
{
    public static List<Effect> Read(string file)
    {
        var all = new List<Effect>();
        foreach (var (_, line) in Settings.Lines(file))
        {
            var w = Settings.Words(line);
            if (char.IsWhiteSpace(line[0]))
            {
                all[^1].Layers.Add(w);
            }
            else
            {
                all.Add(new(w[0], new Settings(w.Skip(1)), []));
            }
        }

        return all;
    }

    public Sound Play(Orchestra orchestra, Voices voices)
    {
        var all = new Sound(Sound.Samples(Set["long", 4]));
        int count = 0;
        foreach (var w in Layers)
        {
            try
            {
                int at = Sound.Samples(Settings.Number(w[0]) / 1000), seed = Dice.Mix(Name.Sum(c => c * 5), ++count);
                if (Layer.Knows(w[1]))
                {
                    Layer.Read(string.Join(' ', w.Skip(1))).Play(all, at, 1, new Dice(seed));
                    continue;
                }

                if (w[1] == "crowd")
                {
                    Crowd(all, voices, at, w, seed);
                    continue;
                }

                // An instrument: notes one after the other, then force, then settings.
                var instrument = orchestra[w[1]];
                var notes = w.Skip(2).TakeWhile(x => !x.Contains('=')).ToArray();
                var set = new Settings(w.Skip(2 + notes.Length));
                double every = set["every", 80] / 1000,
                    length = set["length", every * 1000] / 1000, force = set["force", .6], grow = set["grow", 0];
                var own = new Sound(all.Length);
                var phrase = new List<Note>();
                for (int i = 0; i < notes.Length; i++)
                {
                    int start = at + Sound.Samples(every * i);
                    float f = (float)Math.Clamp(force + grow * i, .05, 1);
                    if (notes[i] == ".")
                    {
                        continue;
                    }

                    if (instrument.Strokes != "")
                    {
                        foreach (char c in notes[i])
                        {
                            phrase.Add(
                                new Note(start, Sound.Samples(length), 0, f) { Stroke = c, Seed = Dice.Mix(seed, i) });
                        }

                        continue;
                    }

                    foreach (var n in notes[i].Split('+'))
                    {
                        int digit = n.IndexOfAny("0123456789".ToCharArray()), p = Chord.Pitch(n[..digit]) + 12 * (n[digit] - '0' + 1);
                        phrase.Add(
                            new Note(start, Sound.Samples(length), p, f)
                            {
                                Gain = instrument.Even(p),
                                Seed = Dice.Mix(seed, i * 8 + p),
                                Slur = i > 0 && set["slur", 0] > 0
                            });
                    }
                }

                if (instrument.Breathes && notes.All(n => !n.Contains('+')))
                {
                    instrument.Play(own, phrase);
                }
                else
                {
                    foreach (var n in phrase)
                    {
                        instrument.Play(own, [n]);
                    }
                }

                instrument.Colour(own);
                float level = Units.Gain(set["level", 0]), pan = (float)set["pan", 0];
                all.Mix(own, level * (1 - pan), level * (1 + pan));
            }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException or ArgumentOutOfRangeException)
            {
                throw new FormatException($"effect {Name}, '{string.Join(' ', w)}': {e.Message}");
            }
        }

        // A long ring is let go over the last third.
        int fade = all.Length / 3;
        for (int i = 0; i < fade; i++)
        {
            float g = i / (float)fade;
            all.L[all.Length - 1 - i] *= g * g;
            all.R[all.Length - 1 - i] *= g * g;
        }

        return Studio.Finish(all, Set["room", .2], Set["quiet", 0]);
    }

    /// <summary>Many throats with one mood: crowd MOOD people=30 over=300 level=0</summary>
    private static void Crowd(Sound to, Voices voices, int at, string[] w, int seed)
    {
        var set = new Settings(w.Skip(3));
        var mood = voices.Moods.Concat(voices.Choir).First(m => m.Name == w[2]);
        int people = (int)set["people", 24];
        float level = Units.Gain(set["level", 0]) * .5f / MathF.Sqrt(people);
        var dice = new Dice(seed);
        for (int i = 0; i < people; i++)
        {
            bool high = dice.Next() < .55;
            double pitch = (high ? 59 : 48) + dice.Bell() * 4;
            var who = new Speaker(
                "crowd",
                new Settings([
                    FormattableString.Invariant($"pitch={pitch:0.0}"),
                    FormattableString.Invariant($"breath={.2 + dice.Next() * .4:0.00}"),
                    FormattableString.Invariant($"temper={.2 + dice.Next() * .7:0.00}")
                ]));
            var s = new Throat(who, mood.Lines[(int)(dice.Next() * mood.Lines.Count)], Dice.Mix(seed, i)).Say();
            float far = .4f + .8f * dice.Next(), pan = dice.Swing() * .8f;
            to.Mix(
                s, level * far * (1 - pan), level * far * (1 + pan),
                at + Sound.Samples(dice.Next() * set["over", 250] / 1000));
        }
    }
}
