namespace Quillfen.Packing.Sounds;

/// <summary>
/// The delay line of a string: a wave comes back after one period of the tone, with less strength and still less brightness.
/// </summary>
internal sealed class StringLoop
{
    /// <summary>Samples below which a period can't be tuned.</summary>
    private const int ShortestPeriod = 4;

    private readonly double _hertz;
    private readonly DelayLine _line;

    // A low-pass filter of one pole with its gain.
    private readonly double _pole, _gain;
    private double _filtered;

    // No period is a whole number of samples long; an all-pass filter delays by the rest.
    private readonly double _allPass;
    private double _allPassInput, _allPassOutput;

    /// <summary>The seconds say how long the tone and its high frequencies need to fall by 60 dB.</summary>
    public StringLoop(double hertz, double seconds, double brightSeconds)
    {
        _hertz = hertz;
        double angle = 2 * Math.PI * hertz / Sound.Rate, brightAngle = 2 * Math.PI * Math.Max(4000, hertz * 3) / Sound.Rate;
        double gain = GainPerPeriod(seconds);
        _pole = FindPole(angle, brightAngle, GainPerPeriod(brightSeconds) / gain);
        _gain = Math.Min(gain / Response(_pole, angle), 0.99995);

        double filterDelay = Math.Atan2(_pole * Math.Sin(angle), 1 - _pole * Math.Cos(angle)) / angle;
        double period = Sound.Rate / hertz - filterDelay;
        _line = new DelayLine(Math.Max(1, (int)(period - 0.6)));
        double rest = period - _line.Length;
        _allPass = (1 - rest) / (1 + rest);
    }

    public bool IsTooShort => _line.Length < ShortestPeriod;

    /// <summary>The whole samples of a period.</summary>
    public int Length => _line.Length;

    /// <summary>What comes back, with a new push, is heard and sent on its next round.</summary>
    public double Next(double push)
    {
        _filtered += (_line.Read() * _gain - _filtered) * (1 - _pole);
        _allPassOutput = _allPass * _filtered + _allPassInput - _allPass * _allPassOutput;
        _allPassInput = _filtered;
        double value = _allPassOutput + push;
        _line.Write((float)value);
        return value;
    }

    private double GainPerPeriod(double seconds) => Math.Pow(10, -3 / (_hertz * seconds));

    /// <summary>Narrows down the pole that weakens the bright frequency by this factor more than the tone's own.</summary>
    private static double FindPole(double angle, double brightAngle, double factor)
    {
        double low = 0, high = 0.98;
        for (int i = 0; i < 30; i++)
        {
            double middle = (low + high) / 2;
            bool isTooWeak = Response(middle, brightAngle) / Response(middle, angle) > factor;
            (low, high) = isTooWeak ? (middle, high) : (low, middle);
        }

        return low;
    }

    /// <summary>How much the low-pass filter leaves of a frequency.</summary>
    private static double Response(double pole, double angle) => (1 - pole) / Math.Sqrt(1 + pole * pole - 2 * pole * Math.Cos(angle));
}
