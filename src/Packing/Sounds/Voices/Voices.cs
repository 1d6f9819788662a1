/*
 * Reads the voice script into speakers, situations and moods, and makes speakers talk from them.
 * The constructor hands each line to the reader of the chapter it stands in, and these readers
 * fill the lists. Saying a situation looks up its mood by name, picks one of that mood's
 * utterances by the speaker's temper and gives it to a VoiceSynthesizer with a seed.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>Everything in voices.txt.</summary>
internal sealed class Voices
{
    public readonly List<Speaker> Speakers = [];
    public readonly List<Situation> Situations = [];
    public readonly List<Mood> Moods = [];

    /// <summary>Moods that only a crowd has.</summary>
    public readonly List<Mood> CrowdMoods = [];

    public Voices(string file)
    {
        var chapters = new Dictionary<string, Action<string[]>>
        {
            ["who"] = words => Speakers.Add(ReadSpeaker(words)),
            ["against"] = words => Speakers.Add(ReadSpeaker(words) with { IsOpponent = true }),
            ["say"] = ReadSituations,
            ["mood"] = words => Moods[^1].Utterances.Add(ReadUtterance(words)),
            ["crowd"] = words => CrowdMoods[^1].Utterances.Add(ReadUtterance(words)),
        };
        // Stands in until the first chapter heading, so that content before it fails.
        Action<string[]> read = words => throw new FormatException($"no chapter begins with '{words[0]}'");
        SoundText.Read(file, line =>
        {
            string[] words = line.Words;
            // An indented line is content even when it begins with a chapter's name.
            if (line.IsIndented || !chapters.TryGetValue(words[0], out var chapter))
            {
                read(words);
                return;
            }

            // The new mood joins its list before its lines come, because their readers add to the
            // last one.
            read = chapter;
            var moods = words[0] switch { "mood" => Moods, "crowd" => CrowdMoods, _ => null };
            moods?.Add(new Mood(words[1], []));
        });
    }

    /// <summary>
    /// Crowd moods are not searched, and a mood name that is not in Moods throws.
    /// </summary>
    public Sound Say(Speaker speaker, Situation situation) =>
        Say(speaker, Moods.First(mood => mood.Name == situation.Mood), situation.Take);

    /// <summary>The speaker's temper chooses what is said; another take says the same a little differently.</summary>
    public Sound Say(Speaker speaker, Mood mood, int take = 1)
    {
        // Near the border between two utterances the name decides, so that like tempers do not say the same.
        int voiceSeed = SeededRandom.SeedOf(speaker.Name, 7), variant = take - 1;
        float nudge = new SeededRandom(SeededRandom.CombineSeeds(voiceSeed, mood.Name[0] + variant)).Bipolar() * .6f;
        int count = mood.Utterances.Count;
        // With temper .5 and four utterances, a nudge of .3 gives 2 and one of -.3 gives 1; temper
        // 1 would reach 4 and is held at 3. A mood needs at least one utterance, or Clamp throws.
        int choice = Math.Clamp((int)Math.Floor(speaker.Settings["temper", .5] * count + nudge), 0, count - 1);
        int seed = SeededRandom.CombineSeeds(voiceSeed, SeededRandom.SeedOf(mood.Name, 13) + variant);
        return new VoiceSynthesizer(speaker, mood.Utterances[choice], seed).Speak();
    }

    private static Speaker ReadSpeaker(string[] words) => new(words[0], new Settings(words.Skip(1)));

    /// <summary>Pairs of situation and mood; a number behind the mood asks for another take.</summary>
    private void ReadSituations(string[] words)
    {
        var rest = new Queue<string>(words);
        while (rest.Count > 1)
        {
            string name = rest.Dequeue(), mood = rest.Dequeue();
            // "a b 2 c d" gives a with mood b, take 2, then c with mood d, take 1. A situation's
            // name must therefore not be a whole number.
            bool hasTake = rest.TryPeek(out string? next) && int.TryParse(next, out _);
            Situations.Add(new Situation(name, mood, hasTake ? int.Parse(rest.Dequeue()) : 1));
        }
    }

    private static Utterance ReadUtterance(string[] words)
    {
        var (phones, settings) = Settings.Split(words);
        Curve Read(string name, string or) => new([.. settings.Table(name, or).Select(point => point[0])]);
        return new Utterance([.. phones.Select(ReadPhone)], Read("pitch", "0"), Read("loud", "1"), settings);
    }

    private static (Phone, double) ReadPhone(string word)
    {
        // "a120" splits into "a" and "120"; below 1 means no digit or nothing before it.
        int digit = word.IndexOfAny("0123456789".ToCharArray());
        return digit < 1
            ? throw new FormatException($"'{word}' needs a length")
            : (Phone.Find(word[..digit]), SoundText.Number(word[digit..]));
    }
}
