namespace Quillfen.Packing.Sounds;

/// <summary>Loudness in LUFS, measured as ITU-R BS.1770 defines it.</summary>
internal static class LoudnessMeter
{
    private const double Silence = -70;

    /// <summary>The loudness of a whole piece, quiet stretches left out.</summary>
    public static double Integrated(Sound sound)
    {
        double[] power = PowerPerBlock(sound);
        // Windows of 400 ms, a new one every 100 ms.
        double[] windows = Enumerable.Range(0, Math.Max(0, power.Length - 3))
            .Select(i => (power[i] + power[i + 1] + power[i + 2] + power[i + 3]) / 4)
            .Where(window => Lufs(window) > Silence)
            .ToArray();
        if (windows.Length == 0)
        {
            return Silence;
        }

        double gate = Lufs(windows.Average()) - 10;
        return Lufs(windows.Where(window => Lufs(window) > gate).Average());
    }

    /// <summary>
    /// The loudness of a short sound: its loudest 400 ms, or all of it if it is shorter. The ear adds up what it hears for a while,
    /// so a cry measured by its few milliseconds alone would lie below all that is said: a voice counts for 300 ms at least.
    /// </summary>
    public static double Momentary(Sound sound, bool isVoice = false)
    {
        double[] power = PowerPerBlock(sound);
        int window = Math.Clamp((int)Math.Round(AudibleSeconds(sound) * 10), isVoice ? 3 : 1, 4);
        return Lufs(Enumerable.Range(0, Math.Max(1, power.Length - window + 1)).Max(i => power.Skip(i).Take(window).Sum() / window));
    }

    private static double Lufs(double power) => -0.691 + 10 * Math.Log10(Math.Max(power, 1e-12));

    /// <summary>The mean power of each 100 ms, weighted as the ear hears.</summary>
    private static double[] PowerPerBlock(Sound sound)
    {
        var power = new double[sound.Length];
        KWeighting left = default, right = default;
        for (int i = 0; i < sound.Length; i++)
        {
            power[i] = left.Power(sound.Left[i]) + right.Power(sound.Right[i]);
        }

        int block = Sound.Rate / 10;
        return power.Chunk(block).Select(samples => samples.Sum() / block).ToArray();
    }

    /// <summary>The time until 95 % of the energy has been heard.</summary>
    private static double AudibleSeconds(Sound sound)
    {
        double total = 0, heard = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            total += Energy(i);
        }

        int end = 0;
        while (end < sound.Length && heard < total * 0.95)
        {
            heard += Energy(end++);
        }

        return end / (double)Sound.Rate;

        float Energy(int i) => sound.Left[i] * sound.Left[i] + sound.Right[i] * sound.Right[i];
    }

    /// <summary>The standard's two filters in a row, with its coefficients for 44,100 Hz.</summary>
    private struct KWeighting
    {
        // The last two samples before the filters, between them and behind them.
        private double _x1, _x2, _y1, _y2, _z1, _z2;

        public double Power(double x)
        {
            double y =
                1.530841230050348 * x - 2.650979995154729 * _x1 + 1.169079079921588 * _x2 + 1.663655113256020 * _y1
                    - 0.712595428073323 * _y2;
            double z = y - 2 * _y1 + _y2 + 1.989169673629796 * _z1 - 0.989199035787039 * _z2;
            (_x2, _x1, _y2, _y1, _z2, _z1) = (_x1, x, _y1, y, _z1, z);
            return z * z;
        }
    }
}
