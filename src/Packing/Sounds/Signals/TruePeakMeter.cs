namespace Quillfen.Packing.Sounds;

/// <summary>The peak of the curve that a converter draws through the samples; it may lie between two of them.</summary>
internal static class TruePeakMeter
{
    private const int Taps = 12, Before = 5;

    /// <summary>A softer sample is taken as it is: no peak near the limiter's ceiling begins there.</summary>
    private const float WorthALook = 0.25f;

    /// <summary>Windowed sinc filters for the points a quarter, a half and three quarters of the way to the next sample.</summary>
    private static readonly float[][] Interpolators =
        [.. Enumerable.Range(1, 3).Select(quarter => Enumerable.Range(-Before, Taps).Select(tap => Sinc(tap - quarter / 4.0)).ToArray())];

    /// <summary>In decibels, of which 0 is the highest value that a file can hold.</summary>
    public static double Decibels(Sound sound)
    {
        float peak = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            peak = Math.Max(peak, PeakAt(sound, i));
        }

        return Units.Decibels(peak);
    }

    /// <summary>The peak of both channels from this sample to the next.</summary>
    public static float PeakAt(Sound sound, int at) => Math.Max(PeakAt(sound.Left, at), PeakAt(sound.Right, at));

    private static float PeakAt(float[] samples, int at)
    {
        float peak = Math.Abs(samples[at]);
        if (peak < WorthALook)
        {
            return peak;
        }

        foreach (float[] interpolator in Interpolators)
        {
            peak = Math.Max(peak, Math.Abs(Interpolate(samples, at, interpolator)));
        }

        return peak;
    }

    private static float Interpolate(float[] samples, int at, float[] interpolator)
    {
        float value = 0;
        for (int tap = 0; tap < Taps; tap++)
        {
            int i = at + tap - Before;
            if ((uint)i < (uint)samples.Length)
            {
                value += samples[i] * interpolator[tap];
            }
        }

        return value;
    }

    private static float Sinc(double x)
    {
        double window = 0.5 + 0.5 * Math.Cos(Math.PI * x / 6.5);
        return (float)(Math.Sin(Math.PI * x) / (Math.PI * x) * window);
    }
}
