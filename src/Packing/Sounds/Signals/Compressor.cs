namespace Quillfen.Packing.Sounds;

/// <summary>Presses loud stretches together by a few decibels, slowly enough not to pump.</summary>
internal static class Compressor
{
    private const double Ratio = 1.7, AttackSeconds = 0.03, ReleaseSeconds = 0.3;

    /// <summary>Samples for which the gain stays the same.</summary>
    private const int ControlStep = 16;

    public static void Process(Sound sound)
    {
        var power = new EnvelopeFollower(Units.Smoothing(AttackSeconds), Units.Smoothing(ReleaseSeconds));
        double threshold = Math.Pow(10, (LoudnessMeter.Integrated(sound) + 1) / 10), exponent = (1 / Ratio - 1) / 2;
        float gain = 1;
        for (int i = 0; i < sound.Length; i++)
        {
            power.Follow(sound.Left[i] * sound.Left[i] + sound.Right[i] * sound.Right[i]);
            if (i % ControlStep == 0)
            {
                gain = power.Value > threshold ? (float)Math.Pow(power.Value / threshold, exponent) : 1;
            }

            sound.Left[i] *= gain;
            sound.Right[i] *= gain;
        }
    }
}
