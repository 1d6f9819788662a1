/*
 * Mixes a crowd into an existing sound: each invented speaker says a random utterance of one mood,
 * at a random delay, distance and stereo place. Play and Invent advance one generator, passed by
 * reference, so the order of draws decides the whole crowd for a seed.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>Many people who say the same mood, each in a voice of their own: crowd MOOD people=30 over=300 level=0</summary>
internal static class CrowdVoices
{
    public static void Play(Sound output, Voices voices, string moodName, Settings settings, int start, int seed)
    {
        var mood = voices.Moods.Concat(voices.CrowdMoods).First(mood => mood.Name == moodName);
        int people = (int)settings["people", 24];
        // Independent voices add up in power, so the root keeps 100 people about as loud as 25.
        float level = Units.Gain(settings["level", 0]) * .5f / MathF.Sqrt(people);
        var random = new SeededRandom(seed);
        for (int i = 0; i < people; i++)
        {
            var speaker = Invent(ref random);
            var utterance = mood.Utterances[(int)(random.Next() * mood.Utterances.Count)];
            var sound = new VoiceSynthesizer(speaker, utterance, SeededRandom.CombineSeeds(seed, i)).Speak();
            float distance = .4f + .8f * random.Next(), pan = random.Bipolar() * .8f;
            int delay = Sound.Samples(random.Next() * settings["over", 250] / 1000);
            output.Mix(sound, StereoGain.Linear(pan, level * distance), start + delay);
        }
    }

    private static Speaker Invent(ref SeededRandom random)
    {
        bool isHigh = random.Next() < .55;
        double pitch = (isHigh ? 59 : 48) + random.Normal() * 4;
        // The invariant culture writes a decimal point, where some system languages would put a
        // comma.
        string settings = FormattableString.Invariant(
            $"pitch={pitch:0.0} breath={.2 + random.Next() * .4:0.00} temper={.2 + random.Next() * .7:0.00}");
        return new Speaker("crowd", new Settings(settings.Split(' ')));
    }
}
