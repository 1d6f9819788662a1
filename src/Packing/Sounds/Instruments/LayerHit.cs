/*
 * Renders one hit of a layer, sample by sample, into an output. The constructor turns the settings
 * from ms into samples and draws the detuning; Play then multiplies a tone or noise value by
 * swell, envelope and level. Phase, envelope, filters and random generator carry over from sample
 * to sample and are not reset, so an instance serves for one Play.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>One sounding of a layer: an oscillator or filtered noise, which glides and fades. Times in samples.</summary>
internal sealed class LayerHit
{
    /// <summary>Samples after which the filter follows a gliding band.</summary>
    private const int ControlStep = 32;

    private readonly Layer _layer;
    private readonly double _attack, _hold, _decay, _level, _glideTo, _glideTime, _tuning;
    private readonly double _drop, _octave, _tremoloRate, _tremoloDepth, _q, _noiseGain;
    private readonly int _length;
    private SeededRandom _random;

    // The same filter twice, for a band with steep edges.
    private BiquadFilter _band, _secondBand;
    private double _phase, _envelope = 1;

    public LayerHit(Layer layer, float velocity, SeededRandom random)
    {
        var settings = layer.Settings;
        double seconds = settings["fall", 100] / 1000;
        (_layer, _random) = (layer, random);
        // At least .3 ms, so that even attack=0 rises from silence instead of jumping in.
        _attack = Math.Max(.3, settings["attack", 1]) / 1000 * Sound.Rate;
        _hold = settings["hold", 0] / 1000 * Sound.Rate;
        _decay = Units.DecayPerSample(seconds);
        // The fall reaches -60 dB after its time; 1.15 times as long takes it to about -69 dB
        // before the cut.
        _length = (int)(_attack + _hold + seconds * 1.15 * Sound.Rate);
        _level = settings["level", .5] * velocity;
        _glideTo = settings["to", layer.Hertz];
        // By default the glide ends halfway through the fall: attack 1, hold 0 and fall 100 give
        // 51 ms.
        _glideTime = settings["within", (_attack + _hold) / Sound.Rate * 1000 + seconds * 500] / 1000 * Sound.Rate;
        _tuning = 1 + _random.Normal() * settings["vary", layer.Kind == LayerKind.Tone ? .004 : .12];
        (_drop, _octave) = (settings["drop", 1], settings["rich", 0]);
        (_tremoloRate, _tremoloDepth) = (settings["shake", 0], settings["depth", .3]);
        // Width relative to the centre: one octave gives 1.414 - .707 = .707, so a q of about
        // 1.41.
        double octaves = settings["width", 1], width = Math.Pow(2, octaves / 2) - Math.Pow(2, -octaves / 2);
        _q = 1 / Math.Max(.05, width);
        // A narrow band carries less, so it is lifted to the same strength.
        _noiseGain = Math.Sqrt(Sound.Rate / 2 / Math.Max(200, layer.Hertz * width)) * 1.15;
    }

    public void Play(Sound output, int start, StereoGain gain)
    {
        for (int i = 0; i < _length; i++)
        {
            if (i > _attack + _hold)
            {
                _envelope *= _decay;
            }

            double value = _layer.Kind == LayerKind.Tone ? NextTone(i) : NextNoise(i);
            output.Add(start + i, (float)(value * Swell(i) * _envelope * _level), gain);
        }
    }

    /// <summary>The attack and the tremolo.</summary>
    private double Swell(int i)
    {
        double swell = i < _attack ? .5 - .5 * Math.Cos(Math.PI * i / _attack) : 1;
        return _tremoloRate > 0
            ? swell * (1 - _tremoloDepth * (.5 + .5 * Math.Sin(2 * Math.PI * _tremoloRate * i / Sound.Rate)))
            : swell;
    }

    private double NextTone(int i)
    {
        double hertz = Hertz(i);
        if (_drop != 1)
        {
            // With drop=1.4 the tone starts 1.4 times as high; after 12 ms the extra .4 has shrunk
            // to about .15.
            hertz *= 1 + (_drop - 1) * Math.Exp(-i / (.012 * Sound.Rate));
        }

        // Phase is summed in cycles, so the wave stays continuous while the pitch moves.
        _phase += hertz / Sound.Rate;
        // Play applies the envelope again, so the octave fades twice as fast in decibels as the
        // base tone.
        return Math.Sin(2 * Math.PI * _phase) + _octave * Math.Sin(4 * Math.PI * _phase) * _envelope;
    }

    private double NextNoise(int i)
    {
        // Sample 0 must always tune the filters; later retuning is needed only when the band
        // glides.
        if (i == 0 || i % ControlStep == 0 && _glideTo != _layer.Hertz)
        {
            var band = BiquadFilter.BandPass(Hertz(i), _q);
            _band.Retune(band);
            _secondBand.Retune(band);
        }

        return _secondBand.Process(_band.Process(_random.Bipolar())) * _noiseGain;
    }

    /// <summary>
    /// Glides by equal ratios, then stays at the target: from 400 to 900 the midpoint is 600.
    /// </summary>
    private double Hertz(int i) =>
        _layer.Hertz * _tuning * (_glideTo == _layer.Hertz ? 1 : Math.Pow(_glideTo / _layer.Hertz, Math.Min(1, i / _glideTime)));
}
