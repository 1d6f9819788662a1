namespace Quillfen.Packing.Sounds;

/// <summary>
/// One string after Karplus and Strong: a pulse runs round a delay line that is one period long, and a filter takes some of its
/// strength and more of its brightness in each round.
/// </summary>
internal sealed class PluckedString
{
    private const int ShortestPeriod = 4;

    private readonly Settings _settings;
    private readonly double _hertz, _sustain;

    // What one round takes: a low-pass filter of one pole with its gain.
    private readonly double _pole, _loopGain;
    private double _filtered;

    // The period is no whole number of samples, and an all-pass filter delays by the rest.
    private readonly float[] _line = [];
    private readonly double _allPass;
    private double _allPassInput, _allPassOutput;
    private int _at;

    public PluckedString(Settings settings, double hertz)
    {
        (_settings, _hertz) = (settings, hertz);
        _sustain = settings["sustain", 3] * Math.Pow(220 / hertz, .4);
        double dull = Math.Min(_sustain, settings["dull", .5]), bright = Math.Max(4000, hertz * 3);
        double gain = GainPerPeriod(_sustain), angle = 2 * Math.PI * hertz / Sound.Rate;
        _pole = FindPole(angle, 2 * Math.PI * bright / Sound.Rate, GainPerPeriod(dull) / gain);
        _loopGain = Math.Min(gain / Response(_pole, angle), 0.99995);

        double filterDelay = Math.Atan2(_pole * Math.Sin(angle), 1 - _pole * Math.Cos(angle)) / angle;
        double period = Sound.Rate / hertz - filterDelay;
        int wholePeriod = (int)(period - 0.6);
        double rest = period - wholePeriod;
        _allPass = (1 - rest) / (1 + rest);
        if (wholePeriod >= ShortestPeriod)
        {
            _line = new float[wholePeriod];
        }
    }

    public void Play(Sound output, Note note, StereoGain gain, SeededRandom random)
    {
        if (_line.Length == 0)
        {
            return;
        }

        double seconds = Math.Min(_sustain * 1.1, note.Length / (double)Sound.Rate + _settings["ring", .3]);
        int length = (int)(seconds * Sound.Rate);
        double muting = Units.DecayPerSample(_settings["mute", 120] / 1000), mute = 1;
        var pluck = new Pluck(_settings, note.Velocity, _hertz, _line.Length, random);
        float level = note.Velocity * note.Gain * (float)Math.Sqrt(Sound.Rate / _hertz) * .37f, heard = 0;
        for (int i = 0; i < length; i++)
        {
            double value = Travel(pluck.Next(i));
            if (i > note.Length)
            {
                mute *= muting;
            }

            float sample = (float)(value * mute) * level;
            heard = Math.Max(heard * .9995f, Math.Abs(sample));
            if (i > _line.Length * 3 && heard < 2e-5f)
            {
                break;
            }

            output.Add(note.Start + i, sample, gain);
        }
    }

    /// <summary>Sends what comes back on the string, and what the finger adds, on its next round.</summary>
    private double Travel(double push)
    {
        _filtered += (_line[_at] * _loopGain - _filtered) * (1 - _pole);
        _allPassOutput = _allPass * _filtered + _allPassInput - _allPass * _allPassOutput;
        _allPassInput = _filtered;
        double value = _allPassOutput + push;
        _line[_at] = (float)value;
        _at = _at + 1 == _line.Length ? 0 : _at + 1;
        return value;
    }

    private double GainPerPeriod(double seconds) => Math.Pow(10, -3 / (_hertz * seconds));

    /// <summary>Halves the range of poles until the filter weakens the bright angle so much more than the fundamental's.</summary>
    private static double FindPole(double fundamental, double bright, double loss)
    {
        double low = 0, high = 0.98;
        for (int i = 0; i < 30; i++)
        {
            double middle = (low + high) / 2;
            if (Response(middle, bright) / Response(middle, fundamental) > loss)
            {
                low = middle;
            }
            else
            {
                high = middle;
            }
        }

        return low;
    }

    /// <summary>How much of a frequency the filter lets pass.</summary>
    private static double Response(double pole, double angle) => (1 - pole) / Math.Sqrt(1 + pole * pole - 2 * pole * Math.Cos(angle));

    /// <summary>
    /// The push of a finger, and a second one downwards: the wave that ran the other way returns from the near end turned over.
    /// </summary>
    private struct Pluck
    {
        private const int PulseLength = 6;

        private readonly int _period, _returns;
        private readonly double _fingerSmoothing, _weightSmoothing, _scrape;
        private SeededRandom _random;
        private double _soft, _push;

        public Pluck(Settings settings, float velocity, double hertz, int period, SeededRandom random)
        {
            (_period, _random) = (period, random);
            _fingerSmoothing = 1 - Math.Exp(-2 * Math.PI * settings["finger", 2500] * (.35 + 1.1 * velocity) / Sound.Rate);
            _weightSmoothing = 1 - Math.Exp(-2 * Math.PI * Math.Max(settings["weight", 500], hertz * .8) / Sound.Rate);
            _returns = Math.Max(1, (int)(period * (settings["pluck", .17] + _random.Normal() * .015)));
            _scrape = settings["scrape", .04];
        }

        public double Next(int i)
        {
            double force = 0;
            if (i < _period * 2)
            {
                force = (i < PulseLength ? 1.0 / PulseLength : 0) - (i >= _returns && i < _returns + PulseLength ? 1.0 / PulseLength : 0);
                if (i < _period)
                {
                    force += _random.Bipolar() * _scrape * .25;
                }

                force *= 12;
            }

            _soft += (force - _soft) * _fingerSmoothing;
            _push += (_soft - _push) * _weightSmoothing;
            return _push;
        }
    }
}
