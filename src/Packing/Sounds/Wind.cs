namespace Quillfen.Packing.Sounds;

/// <summary>
/// Everything that is blown, bowed or driven by bellows: a column of partials that grows brighter with force, carried
/// through a whole phrase by one breath.
/// </summary>
/// <remarks>
///   slope    how fast partials fall (power of their number), soft: how much faster when played softly
///   even     strength of the even partials in the low register (a clarinet has few)
///   tube     hollows and hills of the body, as hertz:decibels:width
///   attack, release, glide (from note to note), bloom (until the tone is bright)   in ms
///   swell    how much a long note opens; scoop: semitones from below; breath: noise of air; vibrato: cents:rate:delay in ms
///   players  how many play together, spread: their difference in cents, beat: the same fixed, as in reeds, width: their stage
///   bellows=1   note by note, without a common breath
/// </remarks>
public sealed class Wind(Settings set) : Instrument(set)
{
    private const int Size = 2048, Levels = 4, Step = 3, Lowest = 24, Zones = 30;
    private readonly Lazy<float[][]> _tables = new(() => Draw(set));
    public override bool PlaysLegato => Settings["bellows", 0] == 0;

    private static float[][] Draw(Settings set)
    {
        double slope = set["slope", 1.2], soft = set["soft", 1], even = set["even", 1];
        var tube = set.Table("tube");
        var sine = Enumerable.Range(0, Size).Select(i => (float)Math.Sin(2 * Math.PI * i / Size)).ToArray();
        var all = new float[Zones * Levels][];
        Parallel.For(0, Zones * Levels, t =>
        {
            double hz = Units.Hertz(Lowest + t / Levels * Step), level = t % Levels / (Levels - 1.0);
            var table = new float[Size + 1];
            double power = 0;
            var dice = new SeededRandom(7);
            for (int n = 1; n * hz < 15000 && n < Size / 4; n++)
            {
                double f = n * hz, db = 0;
                foreach (var p in tube)
                {
                    db += p[1] * Math.Exp(-Math.Pow(Math.Log2(f / p[0]) / (p.Length > 2 ? p[2] : .5), 2));
                }

                double a = Math.Pow(n, -slope - soft * (1 - level)) * Units.Gain(db) / (1 + Math.Pow(f / 7500, 4));
                // The register above 700 Hz loses the hollow sound.
                if (n % 2 == 0)
                {
                    a *= even + (1 - even) * Math.Clamp(Math.Log2(hz / 350) / 1.6, 0, 1);
                }

                int phase = (int)(dice.Next() * Size);
                power += a * a;
                for (int i = 0; i < Size; i++)
                {
                    table[i] += (float)a * sine[(i * n + phase) & (Size - 1)];
                }
            }

            float g = (float)(0.25 / Math.Sqrt(power / 2));
            for (int i = 0; i < Size; i++)
            {
                table[i] *= g;
            }

            table[Size] = table[0];
            all[t] = table;
        });
        return all;
    }

    public override void Play(Sound to, IReadOnlyList<Note> phrase)
    {
        int players = (int)Settings["players", 1];
        double spread = Settings["spread", 0], beat = Settings["beat", 0], width = Settings["width", players > 1 ? .5 : 0];
        for (int p = 0; p < players; p++)
        {
            var dice = new SeededRandom(SeededRandom.CombineSeeds(phrase[0].Seed, p + 1));
            double place = players == 1 ? 0 : p * 2.0 / (players - 1) - 1;
            double cents = spread * dice.Normal() + beat * (p - (players - 1) / 2.0);
            float pan = (float)(place * width), g = 1 / MathF.Sqrt(players);
            One(
                to, phrase, cents, g * MathF.Sqrt(1 - pan), g * MathF.Sqrt(1 + pan),
                players > 1 && beat == 0 ? 0.012 : 0, dice);
        }
    }

    private void One(Sound to, IReadOnlyList<Note> notes, double cents, float left, float right, double late, SeededRandom dice)
    {
        const int Tick = 16;
        double Speed(string name, double or) => 1 - Math.Exp(-Tick / (Settings[name, or] / 2500 * Sound.Rate));
        double attack = Speed("attack", 40),
            release = Speed("release", 60), glide = Speed("glide", 18), breath = Settings["breath", .01];
        var vibrato = Settings.Table("vibrato", "0:5:0")[0];
        double scoop = Settings["scoop", 0], swell = Settings["swell", .15], bloom = Speed("bloom", Settings["attack", 40] * 1.5);
        double rate = vibrato[1] * (1 + .06 * dice.Normal()), turn = dice.Next() * 0.3, drift = 0, life = 0, bright = 0;
        int shift = (int)(late * Sound.Rate * dice.Next());
        int start = notes[0].At + shift,
            end = notes[^1].At + notes[^1].Length + shift,
            stop = end + (int)(Settings["release", 60] * 4.5 / 1000 * Sound.Rate);
        double pitch = notes[0].Pitch - (notes[0].IsScooped ? 1.5 : scoop), amp = 0, phase = dice.Next();
        float now = 0;
        var air = new BiquadFilter().BandPass(Math.Clamp(Units.Hertz(notes[0].Pitch) * 4, 1200, 4500), 0.6);
        // Above the tone, breath is a hiss.
        var lips = new BiquadFilter().LowPass(4000);
        int k = 0;
        for (int t = start; t < stop; t += Tick)
        {
            while (k + 1 < notes.Count && t >= notes[k + 1].At + shift)
            {
                k++;
                if (!notes[k].IsSlurred)
                {
                    pitch = notes[k].Pitch - (notes[k].IsScooped ? 1.5 : scoop);
                }
                else if (notes[k].IsScooped)
                {
                    pitch = notes[k].Pitch - 1;
                }
            }

            var n = notes[k];
            double age = (t - n.At - shift) / (double)Sound.Rate, length = n.Length / (double)Sound.Rate;
            // The tongue closes shortly before a note that is not slurred.
            bool closed =
                t >= n.At + n.Length + shift
                    || k + 1 < notes.Count && !notes[k + 1].IsSlurred && t > notes[k + 1].At + shift - Sound.Rate * 0.022;
            double want = closed
                ? 0
                : n.Force
                    * (1
                        + swell * (length > .45
                            ? 1.6 * Math.Sin(Math.PI * Math.Pow(Math.Min(1, age / length), .7)) - .9
                                + .5 * Math.Exp(-age * 14)
                            : 1.8 * Math.Exp(-age * 7) - .8));
            amp += (want - amp) * (want > amp ? attack : release);
            bright += (want - bright) * (want > bright ? bloom : release);
            pitch += (n.Pitch - pitch) * (notes[k].IsScooped ? glide * .45 : glide);
            drift += (dice.Normal() * 4 - drift) * 0.004;
            // No breath and no bow is ever quite even.
            life += (dice.Normal() - life) * 0.03;
            turn += rate * Tick / Sound.Rate;
            double deep = Math.Clamp((age - vibrato[2] / 1000) / .35, 0, 1), wave = Math.Sin(2 * Math.PI * turn) * deep;
            double hz = Units.Hertz(pitch + (cents + drift + wave * vibrato[0]) / 100);
            double step = hz * Size / Sound.Rate;

            double zone = Math.Clamp((pitch - Lowest) / Step, 0, Zones - 1.001), level =
                Math.Clamp(bright * (1.15 + life * .7), 0, 0.999) * (Levels - 1);
            int z = (int)Math.Round(zone), l = (int)level;
            float[] a = _tables.Value[z * Levels + l], b = _tables.Value[z * Levels + l + 1];
            float mix = (float)(level - l),
                next = (float)(amp * n.Gain * (1 + wave * .05 + life * .25)), grow = (next - now) / Tick;
            float noise = (float)(breath * (.5 + .5 * Math.Exp(-age * 18)));
            double place = phase * Size;
            for (int i = 0; i < Tick; i++)
            {
                int at = (int)place;
                float f = (float)(place - at),
                    va = a[at] + (a[at + 1] - a[at]) * f, vb = b[at] + (b[at + 1] - b[at]) * f;
                now += grow;
                float v = (va + (vb - va) * mix + lips.Process(air.Process(dice.Bipolar())) * noise) * now;
                to.Add(t + i, v * left, v * right);
                place += step;
                if (place >= Size)
                {
                    place -= Size;
                }
            }

            phase = place / Size;
        }
    }
}
