namespace Quillfen.Packing.Sounds;

/// <summary>How somebody sounds: a throat, a mouth and a temper.</summary>
/// <remarks>
///   pitch   the note at which they speak      age    years: children are bright, the old are slower and a little shaky
///   breath  0 clear to 1 whispering           temper 0 calm to 1 fiery: quicker, wider leaps, a harder tone
///   size    of the mouth, 1 as the pitch suggests, smaller is brighter
///   smile   -1 rounded and dark to 1 broad and bright
///   purr    a rattle, times a second          chirp  semitones by which every syllable starts higher or lower
///   pot     ms: the voice comes out of a pot, a cup or a hat
/// </remarks>
public sealed record Speaker(string Name, Settings Set)
{
    /// <summary>Opponents speak only in a battle.</summary>
    public bool Against { get; init; }
}

/// <summary>A mood: lines from calm to fiery.</summary>
public sealed record Mood(string Name, List<Mood.Line> Lines)
{
    /// <summary>Sounds with their length in ms, then curves of pitch (semitones) and loudness.</summary>
    public sealed record Line((string Sound, double Ms)[] Sounds, double[] Pitch, double[] Loud, Settings Set);
}

/// <summary>What is said in a situation of the game.</summary>
public sealed record Occasion(string Name, string Mood, int Take);

/// <summary>Everything in voices.txt.</summary>
public sealed class Voices
{
    private static readonly HashSet<string> Chapters = ["who", "against", "say", "mood", "crowd"];

    public readonly List<Speaker> Speakers = [];
    public readonly List<Occasion> Occasions = [];
    public readonly List<Mood> Moods = [];

    /// <summary>Moods that only a crowd has.</summary>
    public readonly List<Mood> Choir = [];

    public Voices(string file)
    {
        string chapter = "";
        Settings.Read(file, (_, line) =>
        {
            string[] words = Settings.Words(line);
            if (!char.IsWhiteSpace(line[0]) && Chapters.Contains(words[0]))
            {
                chapter = words[0];
                if (words.Length > 1)
                {
                    ListOf(chapter).Add(new(words[1], []));
                }
            }
            else if (chapter == "say")
            {
                ReadOccasions(words);
            }
            else if (chapter is "who" or "against")
            {
                Speakers.Add(new(words[0], new Settings(words.Skip(1))) { Against = chapter == "against" });
            }
            else
            {
                ListOf(chapter)[^1].Lines.Add(ReadLine(words));
            }
        });
    }

    private List<Mood> ListOf(string chapter) => chapter == "crowd" ? Choir : Moods;

    // Pairs of situation and mood; a number behind the mood asks for another take.
    private void ReadOccasions(string[] words)
    {
        for (int i = 0; i + 1 < words.Length; i += 2)
        {
            int take = i + 2 < words.Length && int.TryParse(words[i + 2], out int n) ? n : 1;
            Occasions.Add(new(words[i], words[i + 1], take));
            if (take > 1)
            {
                i++;
            }
        }
    }

    private static Mood.Line ReadLine(string[] words)
    {
        var sounds = words.TakeWhile(x => !x.Contains('=')).Select(Split).ToArray();
        foreach (var (sound, _) in sounds)
        {
            if (!Throat.Knows(sound))
            {
                throw new FormatException($"there is no sound '{sound}'");
            }
        }

        var set = new Settings(words.Skip(sounds.Length));
        double[] Curve(string name, string or) => [.. set.Table(name, or).Select(p => p[0])];
        return new(sounds, Curve("pitch", "0"), Curve("loud", "1"), set);
    }

    private static (string, double) Split(string word)
    {
        int digit = word.IndexOfAny("0123456789".ToCharArray());
        if (digit < 1)
        {
            throw new FormatException($"'{word}' needs a length");
        }

        return (word[..digit], Settings.Number(word[digit..]));
    }

    public Sound Say(Speaker who, Occasion occasion) =>
        Say(who, Moods.First(m => m.Name == occasion.Mood), occasion.Take - 1);

    public Sound Say(Speaker who, Mood mood, int take = 0)
    {
        double temper = who.Set["temper", .5];
        // Near the border between two lines the name decides, so that like tempers do not say the same.
        float own = new SeededRandom(SeededRandom.CombineSeeds(who.Name.Sum(c => c * 7), mood.Name[0] + take)).Bipolar() * .6f;
        int line = Math.Clamp((int)Math.Floor(temper * mood.Lines.Count + own), 0, mood.Lines.Count - 1);
        return new Throat(
            who, mood.Lines[line], SeededRandom.CombineSeeds(who.Name.Sum(c => c * 7), mood.Name.Sum(c => c * 13) + take)).Say();
    }
}
