namespace Quillfen.Packing.Sounds;

/// <summary>Mastering: loudness per ITU-R BS.1770 and the final processing of the mix.</summary>
public static class Master
{
    public const double Ceiling = -1.3;

    /// <summary>Power per block of 100 ms, weighted as the ear hears.</summary>
    private static double[] Blocks(Sound s)
    {
        var power = new double[s.Length];
        Ear left = default, right = default;
        for (int i = 0; i < s.Length; i++)
        {
            power[i] = left.Hear(s.Left[i]) + right.Hear(s.Right[i]);
        }

        int step = Sound.Rate / 10;
        return power.Chunk(step).Select(c => c.Sum() / step).ToArray();
    }

    /// <summary>The standard's two filters, with its coefficients for 44,100 Hz.</summary>
    private struct Ear
    {
        private double _x1, _x2, _y1, _y2, _z1, _z2;

        /// <summary>The power of a sample.</summary>
        public double Hear(double x)
        {
            double y =
                1.530841230050348 * x - 2.650979995154729 * _x1 + 1.169079079921588 * _x2 + 1.663655113256020 * _y1
                    - 0.712595428073323 * _y2;
            double z = y - 2 * _y1 + _y2 + 1.989169673629796 * _z1 - 0.989199035787039 * _z2;
            (_x2, _x1, _y2, _y1, _z2, _z1) = (_x1, x, _y1, y, _z1, z);
            return z * z;
        }
    }

    private static double Lufs(double power) => -0.691 + 10 * Math.Log10(Math.Max(power, 1e-12));

    /// <summary>The loudness of a whole piece, quiet stretches left out.</summary>
    public static double Loudness(Sound s)
    {
        var b = Blocks(s);
        var w = Enumerable.Range(0, Math.Max(0, b.Length - 3))
            .Select(i => (b[i] + b[i + 1] + b[i + 2] + b[i + 3]) / 4)
            .Where(p => Lufs(p) > -70)
            .ToArray();
        if (w.Length == 0)
        {
            return -70;
        }

        double gate = Lufs(w.Average()) - 10;
        return Lufs(w.Where(p => Lufs(p) > gate).Average());
    }

    /// <summary>
    /// The loudness of a short sound: its loudest 400 ms, or all of it if it is shorter. The ear adds up what it hears for a while,
    /// so a cry measured by its few milliseconds alone would lie below all that is said: a voice counts for 300 ms at least.
    /// </summary>
    public static double Moment(Sound s, bool isVoice = false)
    {
        var b = Blocks(s);
        int n = Math.Clamp((int)Math.Round(Audible(s) * 10), isVoice ? 3 : 1, 4);
        return Lufs(Enumerable.Range(0, Math.Max(1, b.Length - n + 1)).Max(i => b.Skip(i).Take(n).Sum() / n));
    }

    /// <summary>Seconds until 95 % of the energy has been heard.</summary>
    private static double Audible(Sound s)
    {
        double all = 0, part = 0;
        for (int i = 0; i < s.Length; i++)
        {
            all += s.Left[i] * s.Left[i] + s.Right[i] * s.Right[i];
        }

        int at = 0;
        while (at < s.Length && part < all * 0.95)
        {
            part += s.Left[at] * s.Left[at] + s.Right[at] * s.Right[at];
            at++;
        }

        return at / (double)Sound.Rate;
    }

    private static readonly float[][] Between = Enumerable.Range(1, 3).Select(p => Enumerable.Range(-5, 12).Select(k =>
    {
        double x = k - p / 4.0, w = 0.5 + 0.5 * Math.Cos(Math.PI * x / 6.5);
        return (float)(x == 0 ? 1 : Math.Sin(Math.PI * x) / (Math.PI * x) * w);
    }).ToArray()).ToArray();

    /// <summary>The highest value between this sample and the next, as a converter would draw the curve.</summary>
    private static float Peak(float[] s, int i)
    {
        float top = Math.Abs(s[i]);
        if (top < 0.25f)
        {
            return top;
        }

        foreach (var taps in Between)
        {
            float v = 0;
            for (int k = 0; k < 12; k++)
            {
                int at = i + k - 5;
                if ((uint)at < (uint)s.Length)
                {
                    v += s[at] * taps[k];
                }
            }

            top = Math.Max(top, Math.Abs(v));
        }

        return top;
    }

    public static double TruePeak(Sound s)
    {
        float top = 0;
        for (int i = 0; i < s.Length; i++)
        {
            top = Math.Max(top, Math.Max(Peak(s.Left, i), Peak(s.Right, i)));
        }

        return Units.Decibels(top);
    }

    /// <summary>More wood, less nose, a little air.</summary>
    public static void Warm(Sound s)
    {
        new BiquadFilter().HighPass(32).Process(s);
        new BiquadFilter().Shelf(260, 3, false).Process(s);
        new BiquadFilter().Peaking(1300, .55, -3).Process(s);
        new BiquadFilter().Shelf(6500, 2, true).Process(s);
    }

    /// <summary>Presses loud stretches together by a few decibels, slowly enough not to pump.</summary>
    public static void Glue(Sound s, double ratio = 1.7, double attack = 0.03, double release = 0.3)
    {
        double env = 0, up = 1 - Math.Exp(-1 / (attack * Sound.Rate)), down = 1 - Math.Exp(-1 / (release * Sound.Rate));
        double threshold = Math.Pow(10, (Loudness(s) + 1) / 10), power = (1 / ratio - 1) / 2;
        float gain = 1;
        for (int i = 0; i < s.Length; i++)
        {
            double p = s.Left[i] * s.Left[i] + s.Right[i] * s.Right[i];
            env += (p - env) * (p > env ? up : down);
            if (i % 16 == 0)
            {
                gain = env > threshold ? (float)Math.Pow(env / threshold, power) : 1;
            }

            s.Left[i] *= gain;
            s.Right[i] *= gain;
        }
    }

    public static void Scale(Sound s, double db)
    {
        float g = Units.Gain(db);
        for (int i = 0; i < s.Length; i++)
        {
            s.Left[i] *= g;
            s.Right[i] *= g;
        }
    }

    /// <summary>Looks 3 ms ahead and lowers what would pass the ceiling.</summary>
    public static void Limit(Sound s, double ceiling = Ceiling)
    {
        int look = Sound.Samples(0.003), n = s.Length;
        float top = Units.Gain(ceiling);
        var need = new float[n + look];
        Array.Fill(need, 1f);
        bool any = false;
        for (int i = 0; i < n; i++)
        {
            float p = Math.Max(Peak(s.Left, i), Peak(s.Right, i));
            if (p > top)
            {
                need[i] = top / p;
                any = true;
            }
        }

        if (!any)
        {
            return;
        }

        // The lowest need of the next 3 ms, let go slowly, then smoothed over the same 3 ms.
        var hold = new float[n];
        var queue = new LinkedList<int>();
        for (int i = n + look - 1; i >= 0; i--)
        {
            while (queue.Count > 0 && need[queue.Last!.Value] >= need[i])
            {
                queue.RemoveLast();
            }

            queue.AddLast(i);
            while (queue.First!.Value > i + look)
            {
                queue.RemoveFirst();
            }

            if (i < n)
            {
                hold[i] = need[queue.First.Value];
            }
        }

        float g = 1, back = 1 - MathF.Exp(-1 / (0.08f * Sound.Rate));
        for (int i = 0; i < n; i++)
        {
            hold[i] = g = hold[i] < g ? hold[i] : g + (hold[i] - g) * back;
        }

        double sum = look * hold[0];
        for (int i = 0; i < n; i++)
        {
            sum += hold[i] - hold[Math.Max(0, i - look)];
            float k = (float)(sum / look);
            s.Left[i] *= k;
            s.Right[i] *= k;
        }
    }
}
