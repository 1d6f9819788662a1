/*
 * Holds two float channels of equal length and the operations that place, join and shape what is
 * in them. Add, Mix, Amplify and FadeOut change samples in place, while Cut, Append and TrimEnd
 * return a new buffer and leave this one as it was. Append is built on Mix, TrimEnd on Cut and
 * FadeOut. Sums are not clamped, so layers added together may go beyond 1.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>A stereo buffer of samples from -1 to 1.</summary>
internal sealed class Sound(int length)
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 44100;

    public readonly float[] Left = new float[length], Right = new float[length];

    public int Length => Left.Length;

    public double Seconds => Length / (double)Rate;

    /// <summary>The highest sample of both channels.</summary>
    public float Peak => Math.Max(Left.Max(Math.Abs), Right.Max(Math.Abs));

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    /// <summary>Adds to one sample; what lies outside the buffer is lost.</summary>
    public void Add(int at, float value, StereoGain gain)
    {
        // As an unsigned number a negative index becomes huge, so one comparison rejects both
        // ends.
        if ((uint)at < (uint)Left.Length)
        {
            Left[at] += value * gain.Left;
            Right[at] += value * gain.Right;
        }
    }

    public void Mix(Sound other, StereoGain gain, int at = 0)
    {
        // The index runs over the other sound: with at = -3 its first three samples are skipped;
        // with 10 samples here and at = 8 only its first two fit.
        int end = Math.Min(other.Length, Length - at);
        for (int i = Math.Max(0, -at); i < end; i++)
        {
            Left[at + i] += other.Left[i] * gain.Left;
            Right[at + i] += other.Right[i] * gain.Right;
        }
    }

    public void Amplify(double decibels)
    {
        float gain = Units.Gain(decibels);
        for (int i = 0; i < Length; i++)
        {
            Left[i] *= gain;
            Right[i] *= gain;
        }
    }

    public Sound Cut(int start, int end)
    {
        var part = new Sound(end - start);
        Array.Copy(Left, start, part.Left, 0, part.Length);
        Array.Copy(Right, start, part.Right, 0, part.Length);
        return part;
    }

    public Sound Append(Sound next)
    {
        var both = new Sound(Length + next.Length);
        both.Mix(this, StereoGain.Unity);
        both.Mix(next, StereoGain.Unity, Length);
        return both;
    }

    /// <summary>Cuts off what lies below the floor at the end, and lets the rest fade.</summary>
    public Sound TrimEnd(float floor)
    {
        int end = Length;
        while (end > 1 && Math.Abs(Left[end - 1]) < floor && Math.Abs(Right[end - 1]) < floor)
        {
            end--;
        }

        // 10 ms (441 samples) below the floor stay, so the fade takes less from the audible end.
        var rest = Cut(0, Math.Min(Length, end + Samples(0.01)));
        rest.FadeOut(Math.Min(rest.Length, Samples(0.04)));
        return rest;
    }

    public void FadeOut(int samples, FadeCurve curve = FadeCurve.Linear)
    {
        FadeOut(Left, samples, curve);
        FadeOut(Right, samples, curve);
    }

    public static void FadeOut(float[] channel, int samples, FadeCurve curve = FadeCurve.Linear)
    {
        for (int i = 0; i < samples; i++)
        {
            // Counted back from the end, a fade over four samples gives 0, 0.25, 0.5 and 0.75.
            // More samples than the channel has would throw, so callers limit the count as TrimEnd
            // does.
            float gain = i / (float)samples;
            channel[^(i + 1)] *= curve == FadeCurve.Quadratic ? gain * gain : gain;
        }
    }
}

internal enum FadeCurve
{
    Linear,
    Quadratic,
}
