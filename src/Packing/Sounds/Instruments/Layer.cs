namespace Quillfen.Packing.Sounds;

/// <summary>A raw sound, of which drums and effects are built. Times in ms.</summary>
/// <remarks>
///   tone 180 fall=90 level=.6 drop=1.4        hertz; fall by 60 dB; drop: how much higher a skin starts; rich: its octave
///   noise 2400 width=1.5 attack=2 fall=80     a band of noise, width in octaves
///   to=900 within=60     where it glides and how fast      hold     before it falls      shake=17 depth=.5   a tremolo
///   times=12 over=40 thin=.3 vary=.1 spread=.6             many small ones within that time, as hands and jingles do:
///                                             how much softer the last is, how far they differ, how wide they stand
/// </remarks>
internal sealed record Layer(LayerKind Kind, double Hertz, Settings Settings)
{
    private static readonly Dictionary<string, LayerKind> Kinds = new() { ["tone"] = LayerKind.Tone, ["noise"] = LayerKind.Noise };

    public static bool IsKind(string word) => Kinds.ContainsKey(word);

    public static Layer Read(string text)
    {
        string[] words = SoundText.Words(text);
        return words.Length > 1 && Kinds.TryGetValue(words[0], out var kind)
            ? new Layer(kind, SoundText.Number(words[1]), new Settings(words.Skip(2)))
            : throw new FormatException($"'{text.Trim()}' is no tone or noise");
    }

    public void Play(Sound output, int start, float velocity, SeededRandom random)
    {
        int times = (int)Settings["times", 1];
        if (times == 1)
        {
            new LayerHit(this, velocity, random).Play(output, start, Gain((float)Settings["pan", 0]));
            return;
        }

        double over = Settings["over", 0] / 1000;
        for (int i = 0; i < times; i++)
        {
            double delay = over * (i + random.Next()) / times;
            float pan = random.Bipolar() * (float)Settings["spread", .6];
            float size = (.55f + .6f * random.Next()) * (1 - (float)Settings["thin", .3] * i / times);
            new LayerHit(this, velocity * size, random).Play(output, start + Sound.Samples(delay), Gain(pan));
            random = new SeededRandom(SeededRandom.CombineSeeds(i, (int)(random.Next() * 1e6)));
        }
    }

    private static StereoGain Gain(float pan) => StereoGain.Linear(pan, .7f);
}

internal enum LayerKind
{
    Tone,
    Noise,
}
