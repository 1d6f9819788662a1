namespace Quillfen.Packing.Sounds;

/// <summary>Keeps peaks below a ceiling. It looks ahead, so that the gain is down when a peak arrives, and lets it rise slowly.</summary>
internal static class Limiter
{
    /// <summary>The highest true peak, in decibels.</summary>
    public const double Ceiling = -1.3;

    private const float ReleaseSeconds = 0.08f;
    private static readonly int LookAhead = Sound.Samples(0.003);

    public static void Process(Sound sound)
    {
        if (FindGains(sound) is { } needed)
        {
            float[] gains = LowestAhead(needed, sound.Length);
            Release(gains);
            ApplySmoothly(sound, gains);
        }
    }

    /// <summary>The gain that each sample needs to stay below the ceiling, or null if all do.</summary>
    private static float[]? FindGains(Sound sound)
    {
        float ceiling = Units.Gain(Ceiling);
        var gains = new float[sound.Length + LookAhead];
        Array.Fill(gains, 1f);
        bool isNeeded = false;
        for (int i = 0; i < sound.Length; i++)
        {
            float peak = TruePeakMeter.PeakAt(sound, i);
            if (peak > ceiling)
            {
                gains[i] = ceiling / peak;
                isNeeded = true;
            }
        }

        return isNeeded ? gains : null;
    }

    /// <summary>For each sample the lowest gain from there to the end of the look-ahead.</summary>
    private static float[] LowestAhead(float[] needed, int length)
    {
        var lowest = new float[length];
        // Places ahead whose gain is lower than any before them, the lowest first.
        var candidates = new LinkedList<int>();
        for (int i = needed.Length - 1; i >= 0; i--)
        {
            while (candidates.Count > 0 && needed[candidates.Last!.Value] >= needed[i])
            {
                candidates.RemoveLast();
            }

            candidates.AddLast(i);
            while (candidates.First!.Value > i + LookAhead)
            {
                candidates.RemoveFirst();
            }

            if (i < length)
            {
                lowest[i] = needed[candidates.First.Value];
            }
        }

        return lowest;
    }

    private static void Release(float[] gains)
    {
        float gain = 1, release = 1 - MathF.Exp(-1 / (ReleaseSeconds * Sound.Rate));
        for (int i = 0; i < gains.Length; i++)
        {
            gains[i] = gain = gains[i] < gain ? gains[i] : gain + (gains[i] - gain) * release;
        }
    }

    /// <summary>Each sample gets the mean gain of the look-ahead before it: a gain that jumped would be heard.</summary>
    private static void ApplySmoothly(Sound sound, float[] gains)
    {
        double sum = LookAhead * gains[0];
        for (int i = 0; i < sound.Length; i++)
        {
            sum += gains[i] - gains[Math.Max(0, i - LookAhead)];
            float gain = (float)(sum / LookAhead);
            sound.Left[i] *= gain;
            sound.Right[i] *= gain;
        }
    }
}
