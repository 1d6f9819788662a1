namespace Quillfen.Packing.Sounds;

/// <summary>Strings that are plucked: a pulse runs to and fro on a delay line and loses its edge on the way.</summary>
/// <remarks>
///   sustain  seconds to fall by 60 dB at a3, dull: the same at 4,000 Hz
///   finger   hertz up to which the plucking thing is sharp, pluck: where it takes the string (0 to 0.5)
///   weight   hertz from which the string grows thin; scrape: noise of the finger
///   strings  courses of more than one string, spread: their difference in cents, apart: in ms
///   ring     seconds that it goes on after the note, mute: ms in which a hand then stops it
/// </remarks>
public sealed class Pluck(Settings set) : Instrument(set)
{
    public override void Play(Sound to, IReadOnlyList<Note> phrase)
    {
        int strings = (int)Settings["strings", 1];
        double spread = Settings["spread", 3];
        foreach (var n in phrase)
        {
            var dice = new SeededRandom(n.Seed);
            Knock(to, n, dice);
            for (int s = 0; s < strings; s++)
            {
                float pan = strings == 1 ? 0 : (s / (strings - 1f) - .5f) * .3f;
                double cents = strings == 1 ? 0 : spread * (s / (strings - 1.0) - .5);
                One(
                    to, n with { At = n.At + (int)(s * Settings["apart", 3] / 1000 * Sound.Rate) },
                    cents + dice.Normal() * 1.5, (1 - pan) / strings, (1 + pan) / strings, dice);
            }
        }
    }

    private void One(Sound to, Note n, double cents, float left, float right, SeededRandom dice)
    {
        double hz = Units.Hertz(n.Pitch + cents / 100),
            w0 = 2 * Math.PI * hz / Sound.Rate, edge = Math.Max(4000, hz * 3), w1 = 2 * Math.PI * edge / Sound.Rate;
        double sustain = Settings["sustain", 3] * Math.Pow(220 / hz, .4), dull = Math.Min(sustain, Settings["dull", .5]);
        double g0 = Math.Pow(10, -3 / (hz * sustain)), g1 = Math.Pow(10, -3 / (hz * dull));
        // The loss at the edge decides the pole of the loop's filter.
        double Low(double a, double w) => (1 - a) / Math.Sqrt(1 + a * a - 2 * a * Math.Cos(w));
        double lo = 0, hi = 0.98;
        for (int i = 0; i < 30; i++)
        {
            double m = (lo + hi) / 2;
            if (Low(m, w1) / Low(m, w0) > g1 / g0)
            {
                lo = m;
            }
            else
            {
                hi = m;
            }
        }

        double a = lo,
            gain = Math.Min(g0 / Low(a, w0), 0.99995), late = Math.Atan2(a * Math.Sin(w0), 1 - a * Math.Cos(w0)) / w0;
        double total = Sound.Rate / hz - late;
        int whole = (int)(total - 0.6);
        double rest = total - whole, all = (1 - rest) / (1 + rest);
        if (whole < 4)
        {
            return;
        }

        var line = new float[whole];
        double seconds = Math.Min(sustain * 1.1, n.Length / (double)Sound.Rate + Settings["ring", .3]);
        int length = (int)(seconds * Sound.Rate), off = n.Length, place = 0;
        double mute = Units.DecayPerSample(Settings["mute", 120] / 1000), damp = 1;
        double finger =
            1 - Math.Exp(-2 * Math.PI * Settings["finger", 2500] * (.35 + 1.1 * n.Force) / Sound.Rate), soft =
                1 - Math.Exp(-2 * Math.PI * Math.Max(Settings["weight", 500], hz * .8) / Sound.Rate);
        int second = Math.Max(1, (int)(whole * (Settings["pluck", .17] + dice.Normal() * .015)));
        double p1 = 0, p2 = 0, low = 0, ax = 0, ay = 0, scrape = Settings["scrape", .04];
        float loud = n.Force * n.Gain * (float)Math.Sqrt(Sound.Rate / hz) * .37f;
        float quiet = 0;
        for (int i = 0; i < length; i++)
        {
            double push = 0;
            if (i < whole * 2)
            {
                push = (i < 6 ? 1 / 6.0 : 0) - (i >= second && i < second + 6 ? 1 / 6.0 : 0);
                if (i < whole)
                {
                    push += dice.Bipolar() * scrape * .25;
                }

                push *= 12;
            }

            p1 += (push - p1) * finger;
            p2 += (p1 - p2) * soft;
            double back = line[place];
            low += (back * gain - low) * (1 - a);
            double ap = all * low + ax - all * ay;
            ax = low;
            ay = ap;
            double v = ap + p2;
            line[place] = (float)v;
            if (++place == whole)
            {
                place = 0;
            }

            if (i > off)
            {
                damp *= mute;
            }

            float o = (float)(v * damp) * loud;
            quiet = Math.Max(quiet * .9995f, Math.Abs(o));
            if (i > whole * 3 && quiet < 2e-5f)
            {
                break;
            }

            to.Add(n.At + i, o * left, o * right);
        }
    }
}
