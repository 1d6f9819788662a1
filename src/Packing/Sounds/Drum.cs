namespace Quillfen.Packing.Sounds;

/// <summary>Skins, brushes, jingles, hands. Every stroke is a letter with layers, divided by ";".</summary>
public sealed class Drum : Instrument
{
    private readonly Dictionary<char, Layer[]> _strokes;

    public Drum(Settings set, IEnumerable<string> lines) : base(set) =>
        _strokes = lines.ToDictionary(l => l[0], l => l[1..].Split(';').Select(Layer.Read).ToArray());

    public override string Strokes => new([.. _strokes.Keys]);

    public override void Play(Sound to, IReadOnlyList<Note> phrase)
    {
        foreach (var n in phrase)
        {
            for (int i = 0; i < _strokes[n.Stroke].Length; i++)
            {
                _strokes[n.Stroke][i].Play(to, n.At, n.Force, new SeededRandom(SeededRandom.CombineSeeds(n.Seed, i)));
            }
        }
    }
}

/// <summary>A raw sound, of which drums and effects are built. Times in ms.</summary>
/// <remarks>
///   tone 180 fall=90 level=.6 drop=1.4        hertz; fall by 60 dB; drop: how much higher a skin starts; rich: its octave
///   noise 2400 width=1.5 attack=2 fall=80     a band of noise, width in octaves
///   to=900 within=60     where it glides and how fast      hold     before it falls      shake=17 depth=.5   a tremble
///   times=12 over=40 thin=.3 vary=.1 spread=.6             many small ones within that time, as hands and jingles do:
///                                             how much softer the last is, how far they differ, how wide they stand
/// </remarks>
public sealed record Layer(bool Tone, double Hz, Settings Set)
{
    public static bool Knows(string word) => word is "tone" or "noise";

    public static Layer Read(string text)
    {
        var w = Settings.Words(text);
        if (w.Length < 2 || !Knows(w[0]))
        {
            throw new FormatException($"'{text.Trim()}' is no tone or noise");
        }

        return new(w[0] == "tone", Settings.Number(w[1]), new Settings(w.Skip(2)));
    }

    public void Play(Sound to, int at, float force, SeededRandom dice)
    {
        int times = (int)Set["times", 1];
        double over = Set["over", 0] / 1000;
        for (int k = 0; k < times; k++)
        {
            double when = times == 1 ? 0 : over * (k + dice.Next()) / times;
            float pan = times == 1 ? (float)Set["pan", 0] : dice.Bipolar() * (float)Set["spread", .6], size = times == 1
                ? 1
                : (.55f + .6f * dice.Next()) * (1 - (float)Set["thin", .3] * k / times);
            One(to, at + Sound.Samples(when), force * size, pan, dice);
            dice = new SeededRandom(SeededRandom.CombineSeeds(k, (int)(dice.Next() * 1e6)));
        }
    }

    private void One(Sound to, int at, float force, float pan, SeededRandom dice)
    {
        double attack = Math.Max(.3, Set["attack", 1]) / 1000 * Sound.Rate,
            fall = Set["fall", 100] / 1000, level = Set["level", .5] * force;
        double hold = Set["hold", 0] / 1000 * Sound.Rate,
            width = Set["width", 1], goal = Set["to", Hz],
            move = Set["within", (attack + hold) / Sound.Rate * 1000 + fall * 500] / 1000 * Sound.Rate;
        double drop = Set["drop", 1],
            vary = Set["vary", Tone ? .004 : .12], tune = 1 + dice.Normal() * vary, turn = 0, rate = Set["shake", 0],
            depth = Set["depth", .3], rich = Set["rich", 0];
        int length = (int)(attack + hold + fall * 1.15 * Sound.Rate);
        double f = Units.DecayPerSample(fall), env = 1, q = 1 / Math.Max(.05, Math.Pow(2, width / 2) - Math.Pow(2, -width / 2));
        BiquadFilter band = new(), again = new();
        // A narrow band carries less, so it is lifted to the same strength.
        double lift = Tone
            ? 1
            : Math.Sqrt(Sound.Rate / 2 / Math.Max(200, Hz * (Math.Pow(2, width / 2) - Math.Pow(2, -width / 2)))) * 1.15;
        float l = (1 - pan) * .7f, r = (1 + pan) * .7f;
        for (int i = 0; i < length; i++)
        {
            if (i > attack + hold)
            {
                env *= f;
            }

            double up = i < attack ? .5 - .5 * Math.Cos(Math.PI * i / attack) : 1, hz =
                Hz * tune * (goal == Hz ? 1 : Math.Pow(goal / Hz, Math.Min(1, i / move)));
            if (rate > 0)
            {
                up *= 1 - depth * (.5 + .5 * Math.Sin(2 * Math.PI * rate * i / Sound.Rate));
            }

            double v;
            if (Tone)
            {
                if (drop != 1)
                {
                    hz *= 1 + (drop - 1) * Math.Exp(-i / (.012 * Sound.Rate));
                }

                turn += hz / Sound.Rate;
                double s = Math.Sin(2 * Math.PI * turn);
                v = s + rich * Math.Sin(4 * Math.PI * turn) * env;
            }
            else
            {
                if (i % 32 == 0 && (i == 0 || goal != Hz))
                {
                    band = band.BandPass(hz, q);
                    again = again.BandPass(hz, q);
                }

                v = again.Process(band.Process(dice.Bipolar())) * lift;
            }

            float o = (float)(v * up * env * level);
            to.Add(at + i, o * l, o * r);
        }
    }
}
