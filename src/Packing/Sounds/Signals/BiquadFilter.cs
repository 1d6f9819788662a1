/*
 * Filters a signal sample by sample with five coefficients and a memory of two samples in and two
 * out. The factory methods compute the coefficients from a frequency through Angle, and Make
 * scales them and starts with an empty memory. As this is a struct, a copy has its own memory: one
 * filter must be kept in one variable for one channel while a signal runs through it.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>A second-order filter.</summary>
internal struct BiquadFilter
{
    private const double Butterworth = 0.707;

    // Coefficients, then the last two samples that went in (x) and came out (y).
    private double _b0, _b1, _b2, _a1, _a2, _x1, _x2, _y1, _y2;

    public static BiquadFilter LowPass(double hertz)
    {
        var (cos, alpha) = Angle(hertz, Butterworth);
        return Make((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>
    /// The three input coefficients add up to 0, so a constant level dies away; in LowPass their
    /// sum equals that of the others, so it passes unchanged.
    /// </summary>
    public static BiquadFilter HighPass(double hertz)
    {
        var (cos, alpha) = Angle(hertz, Butterworth);
        return Make((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static BiquadFilter BandPass(double hertz, double q)
    {
        var (cos, alpha) = Angle(hertz, q);
        return Make(alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>
    /// The gain at the centre is root times root: 6 dB gives a root of 1.41 and a gain of about 2.
    /// At 0 dB both halves are equal and the signal passes as it is.
    /// </summary>
    public static BiquadFilter Peaking(double hertz, double q, double decibels)
    {
        var (cos, alpha) = Angle(hertz, q);
        double root = RootOfGain(decibels);
        return Make(1 + alpha * root, -2 * cos, 1 - alpha * root, 1 + alpha / root, -2 * cos, 1 - alpha / root);
    }

    public static BiquadFilter LowShelf(double hertz, double decibels) => Shelf(hertz, decibels, -1);

    public static BiquadFilter HighShelf(double hertz, double decibels) => Shelf(hertz, decibels, 1);

    /// <summary>Takes over what another filter does but keeps the signal that it holds, so it may be called while it runs.</summary>
    public void Retune(BiquadFilter to) => (_b0, _b1, _b2, _a1, _a2) = (to._b0, to._b1, to._b2, to._a1, to._a2);

    public float Process(float x)
    {
        double y = _b0 * x + _b1 * _x1 + _b2 * _x2 - _a1 * _y1 - _a2 * _y2;
        // The older sample must be moved before the newer one is overwritten.
        _x2 = _x1;
        _x1 = x;
        _y2 = _y1;
        _y1 = y;
        return (float)y;
    }

    public void Process(float[] samples)
    {
        for (int i = 0; i < samples.Length; i++)
        {
            samples[i] = Process(samples[i]);
        }
    }

    /// <summary>Both channels in one loop: each sample waits for the one before it, so the processor has time for the other side.</summary>
    public readonly void Process(Sound sound)
    {
        // Works on two copies, so this filter's own memory stays as it was, unlike in the other
        // overloads. A second call does not continue the first.
        BiquadFilter left = this, right = this;
        for (int i = 0; i < sound.Length; i++)
        {
            sound.Left[i] = left.Process(sound.Left[i]);
            sound.Right[i] = right.Process(sound.Right[i]);
        }
    }

    /// <summary>
    /// The side, -1 for low and 1 for high, flips the signs that decide which end of the spectrum
    /// is raised.
    /// </summary>
    private static BiquadFilter Shelf(double hertz, double decibels, int side)
    {
        var (cos, alpha) = Angle(hertz, Butterworth);
        double root = RootOfGain(decibels), slope = 2 * Math.Sqrt(root) * alpha;
        return Make(
            root * (root + 1 + side * (root - 1) * cos + slope),
            -2 * side * root * (root - 1 + side * (root + 1) * cos),
            root * (root + 1 + side * (root - 1) * cos - slope),
            root + 1 - side * (root - 1) * cos + slope,
            2 * side * (root - 1 - side * (root + 1) * cos),
            root + 1 - side * (root - 1) * cos - slope);
    }

    private static (double Cos, double Alpha) Angle(double hertz, double q)
    {
        // The limits keep the angle between 0 and half a turn, where the sine is positive; with a
        // positive q, alpha is too.
        double angle = 2 * Math.PI * Math.Clamp(hertz, 10, Sound.Rate * 0.47) / Sound.Rate;
        return (Math.Cos(angle), Math.Sin(angle) / (2 * q));
    }

    /// <summary>
    /// Divides by 40 rather than 20 because the filters apply this root twice.
    /// </summary>
    private static double RootOfGain(double decibels) => Math.Pow(10, decibels / 40);

    /// <summary>
    /// Dividing by a0 here spares Process a division for each sample.
    /// </summary>
    private static BiquadFilter Make(double b0, double b1, double b2, double a0, double a1, double a2) =>
        new() { _b0 = b0 / a0, _b1 = b1 / a0, _b2 = b2 / a0, _a1 = a1 / a0, _a2 = a2 / a0 };
}
