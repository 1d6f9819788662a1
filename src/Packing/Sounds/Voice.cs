namespace Quillfen.Packing.Sounds;

/// How somebody sounds: a throat, a mouth and a temper.
///   pitch   the note at which they speak      age    years: children are bright, the old are slower and a little shaky
///   breath  0 clear to 1 whispering           temper 0 calm to 1 fiery: quicker, wider leaps, a harder tone
///   size    of the mouth, 1 as the pitch suggests, smaller is brighter
///   smile   -1 rounded and dark to 1 broad and bright
///   purr    a rattle, times a second          chirp  semitones by which every syllable starts higher or lower
///   pot     ms: the voice comes out of a pot, a cup or a hat
public sealed record Speaker(string Name, Settings Set);

/// A mood: lines from calm to fiery. Sounds with their length in ms, then curves of pitch (semitones) and loudness.
public sealed record Mood(string Name, List<Mood.Line> Lines)
{
    public sealed record Line((string Sound, double Ms)[] Sounds, double[] Pitch, double[] Loud, Settings Set);
}

public sealed class Voices
{
    public readonly List<Speaker> Speakers = [];
    public readonly List<Mood> Moods = [];
    /// Moods that only a crowd has.
    public readonly List<Mood> Choir = [];

    public Voices(string file)
    {
        bool moods = false;
        var now = Moods;
        foreach (var (number, line) in Settings.Lines(file))
            try
            {
                var w = Settings.Words(line);
                if (w[0] is "mood" or "crowd") { (now = w[0] == "mood" ? Moods : Choir).Add(new(w[1], [])); moods = true; }
                else if (w[0] == "who") moods = false;
                else if (!moods) Speakers.Add(new(w[0], new Settings(w.Skip(1))));
                else
                {
                    var sounds = w.TakeWhile(x => !x.Contains('=')).Select(Split).ToArray();
                    foreach (var (s, _) in sounds) if (!Throat.Knows(s)) throw new FormatException($"there is no sound '{s}'");
                    var set = new Settings(w.Skip(sounds.Length));
                    now[^1].Lines.Add(new(sounds, set.Table("pitch", "0").Select(p => p[0]).ToArray(), set.Table("loud", "1").Select(p => p[0]).ToArray(), set));
                }
            }
            catch (FormatException e) { throw new FormatException($"voices:{number}: {e.Message}"); }
    }

    static (string, double) Split(string word)
    {
        int digit = word.IndexOfAny("0123456789".ToCharArray());
        return digit < 1 ? throw new FormatException($"'{word}' needs a length") : (word[..digit], Settings.Number(word[digit..]));
    }

    public Sound Say(Speaker who, Mood mood, int take = 0)
    {
        double temper = who.Set["temper", .5];
        // Near the border between two lines the name decides, so that like tempers do not say the same.
        float own = new Dice(Dice.Mix(who.Name.Sum(c => c * 7), mood.Name[0] + take)).Swing() * .6f;
        int line = Math.Clamp((int)Math.Floor(temper * mood.Lines.Count + own), 0, mood.Lines.Count - 1);
        return new Throat(who, mood.Lines[line], Dice.Mix(who.Name.Sum(c => c * 7), mood.Name.Sum(c => c * 13) + take)).Say();
    }
}
