namespace Quillfen.Engine;

/// <summary>
/// Turns the mix down where it would exceed full scale, which a device cuts off with a crackle, and gently up again after it.
/// It changes nothing while the mix stays below.
/// </summary>
internal static class SoundLimiter
{
    /// <summary>Per sample: an eighth of a second for a quarter of the volume.</summary>
    private const float Rise = 2f / SoundMixer.Rate;

    /// <summary>Takes the gain at the beginning of a stereo block, and returns that at its end.</summary>
    public static float Limit(Span<float> block, float gain)
    {
        if (gain >= 1 && Loudest(block) <= 1)
        {
            return 1;
        }

        for (var i = 0; i < block.Length; i += 2)
        {
            var loudest = Math.Max(Math.Abs(block[i]), Math.Abs(block[i + 1]));
            gain = Math.Min(gain + Rise, 1 / Math.Max(1, loudest));
            block[i] *= gain;
            block[i + 1] *= gain;
        }

        return gain;
    }

    private static float Loudest(Span<float> block)
    {
        var loudest = 0f;
        foreach (var value in block)
        {
            loudest = Math.Max(loudest, Math.Abs(value));
        }

        return loudest;
    }
}
