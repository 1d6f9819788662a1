namespace Quillfen.Packing.Sounds;

internal static class Units
{
    public static float Gain(double decibels) => (float)Math.Pow(10, decibels / 20);

    public static double Decibels(double gain) => 20 * Math.Log10(Math.Max(gain, 1e-9));

    /// <summary>The frequency of a pitch in semitones, of which 69 is the a of 440 Hz.</summary>
    public static double Hertz(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);

    /// <summary>The factor per sample with which something falls by 60 dB in the given time.</summary>
    public static double DecayPerSample(double seconds) => Math.Pow(0.001, 1 / Math.Max(1, seconds * Sound.Rate));

    /// <summary>
    /// The share of its distance to the goal that a smoothed value covers in a number of samples; after the time constant,
    /// 63 % of the way lie behind it.
    /// </summary>
    public static double Smoothing(double timeConstant, int samples = 1) => 1 - Math.Exp(-samples / (timeConstant * Sound.Rate));
}
