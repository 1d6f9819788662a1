namespace Quillfen.Packing.Sounds;

/// <summary>A seeded random generator, so that every run gives the same output.</summary>
public struct SeededRandom(int seed)
{
    private uint _state = (uint)seed * 2654435761u ^ 0x9E3779B9u | 1u;

    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (_state >> 8) / 16777216f;
    }

    public float Bipolar() => Next() * 2 - 1;

    /// <summary>Around 0, rarely beyond 1.</summary>
    public float Normal() => (Next() + Next() + Next() - 1.5f) * 0.9f;
    public static int CombineSeeds(int a, int b) => unchecked((a * 73856093) ^ (b * 19349663) ^ (a >> 7) + 374761393);
}

/// <summary>A biquad filter.</summary>
public struct BiquadFilter
{
    private double _b0, _b1, _b2, _a1, _a2, _x1, _x2, _y1, _y2;

    public float Process(float x)
    {
        double y = _b0 * x + _b1 * _x1 + _b2 * _x2 - _a1 * _y1 - _a2 * _y2;
        _x2 = _x1;
        _x1 = x;
        _y2 = _y1;
        _y1 = y;
        return (float)y;
    }

    public void Process(float[] s) { for (int i = 0; i < s.Length; i++) { s[i] = Process(s[i]); } }

    /// <summary>In one loop: each value waits for the one before it, so the processor has time for the other side.</summary>
    public readonly void Process(Sound s)
    {
        BiquadFilter left = this, right = this;
        for (int i = 0; i < s.Length; i++)
        {
            s.Left[i] = left.Process(s.Left[i]);
            s.Right[i] = right.Process(s.Right[i]);
        }
    }

    private BiquadFilter Set(double b0, double b1, double b2, double a0, double a1, double a2) =>
        this with { _b0 = b0 / a0, _b1 = b1 / a0, _b2 = b2 / a0, _a1 = a1 / a0, _a2 = a2 / a0 };

    private static (double Cos, double Alpha) Angle(double hz, double q)
    {
        double w = 2 * Math.PI * Math.Clamp(hz, 10, Sound.Rate * 0.47) / Sound.Rate;
        return (Math.Cos(w), Math.Sin(w) / (2 * q));
    }

    /// <summary>The setters keep what the filter holds, so a filter may be moved while it runs.</summary>
    public BiquadFilter LowPass(double hz, double q = 0.707)
    {
        var (c, a) = Angle(hz, q);
        return Set((1 - c) / 2, 1 - c, (1 - c) / 2, 1 + a, -2 * c, 1 - a);
    }

    public BiquadFilter HighPass(double hz, double q = 0.707)
    {
        var (c, a) = Angle(hz, q);
        return Set((1 + c) / 2, -1 - c, (1 + c) / 2, 1 + a, -2 * c, 1 - a);
    }

    public BiquadFilter BandPass(double hz, double q)
    {
        var (c, a) = Angle(hz, q);
        return Set(a, 0, -a, 1 + a, -2 * c, 1 - a);
    }

    public BiquadFilter Peaking(double hz, double q, double db)
    {
        var (c, a) = Angle(hz, q);
        double g = Math.Pow(10, db / 40);
        return Set(1 + a * g, -2 * c, 1 - a * g, 1 + a / g, -2 * c, 1 - a / g);
    }

    public BiquadFilter Shelf(double hz, double db, bool high)
    {
        var (c, a) = Angle(hz, 0.707);
        double g = Math.Pow(10, db / 40), r = 2 * Math.Sqrt(g) * a, s = high ? 1 : -1;
        return Set(g * (g + 1 + s * (g - 1) * c + r), -2 * s * g * (g - 1 + s * (g + 1) * c), g * (g + 1 + s * (g - 1) * c - r),
            g + 1 - s * (g - 1) * c + r, 2 * s * (g - 1 - s * (g + 1) * c), g + 1 - s * (g - 1) * c - r);
    }
}

public static class Units
{
    public static float Gain(double db) => (float)Math.Pow(10, db / 20);
    public static double Decibels(double gain) => 20 * Math.Log10(Math.Max(gain, 1e-9));
    public static double Hertz(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);

    /// <summary>The factor per sample with which something falls by 60 dB in the given time.</summary>
    public static double DecayPerSample(double seconds) => Math.Pow(0.001, 1 / Math.Max(1, seconds * Sound.Rate));
}
