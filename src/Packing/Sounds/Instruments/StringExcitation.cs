namespace Quillfen.Packing.Sounds;

/// <summary>
/// What a plucking finger gives the string: a pulse, and soon after it the same downwards, since the wave that ran the other way has
/// been turned over by the near end.
/// </summary>
internal sealed class StringExcitation
{
    private const int PulseLength = 6;

    private readonly int _period, _reflection;
    private readonly double _fingerSmoothing, _weightSmoothing, _scrape;
    private SeededRandom _random;
    private double _finger, _push;

    public StringExcitation(Settings settings, float velocity, double hertz, int period, SeededRandom random)
    {
        (_period, _random) = (period, random);
        _fingerSmoothing = 1 - Math.Exp(-2 * Math.PI * settings["finger", 2500] * (.35 + 1.1 * velocity) / Sound.Rate);
        _weightSmoothing = 1 - Math.Exp(-2 * Math.PI * Math.Max(settings["weight", 500], hertz * .8) / Sound.Rate);
        _reflection = Math.Max(1, (int)(period * (settings["pluck", .17] + _random.Normal() * .015)));
        _scrape = settings["scrape", .04];
    }

    public double Next(int i)
    {
        _finger += (Force(i) - _finger) * _fingerSmoothing;
        _push += (_finger - _push) * _weightSmoothing;
        return _push;
    }

    private double Force(int i)
    {
        if (i >= _period * 2)
        {
            return 0;
        }

        double force = Pulse(i) - Pulse(i - _reflection);
        if (i < _period)
        {
            force += _random.Bipolar() * _scrape * .25;
        }

        return force * 12;
    }

    private static double Pulse(int i) => i is >= 0 and < PulseLength ? 1.0 / PulseLength : 0;
}
