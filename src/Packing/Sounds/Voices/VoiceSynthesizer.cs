/*
 * Turns an utterance into a sound with two equal channels. The constructor derives fixed traits,
 * speeds and phone lengths; Speak then advances in control steps: FindPhone picks the phone and
 * the mouth's target, MoveMouth and MoveSources ease towards them, Pitch gives the frequency, and
 * Render writes the samples through the vocal tract. Finish works on the complete buffer. The
 * fields carry position, filters and random state from step to step and are not reset, so each
 * instance speaks once.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>
/// Speaks one utterance by formant synthesis: the glottis and noise are the sources, the vocal tract colours them. Everything moves
/// towards the present phone in steps of 32 samples.
/// </summary>
internal sealed class VoiceSynthesizer
{
    private const int ControlStep = 32;

    /// <summary>Samples in which the last phone dies away.</summary>
    private static readonly int Tail = Sound.Samples(.12);

    private readonly Utterance _utterance;
    private readonly VoiceTraits _voice;

    // How fast the mouth and the sources follow.
    private readonly double _mouthSpeed, _sourceSpeed;

    /// <summary>
    /// Lengths are in samples, with the pace already applied.
    /// </summary>
    private readonly (Phone Phone, int Length)[] _phones;
    private readonly int _length;
    private readonly VocalTract _tract;
    private SeededRandom _random;

    // The phone that is being spoken, its start, and the one whose formants the mouth takes meanwhile.
    private int _index, _phoneStart;
    private Phone _mouth;

    private double _loudness, _f1, _f2, _f3, _nasality;
    /// <summary>
    /// The burst starts full, since FindPhone renews it only on a change of phone.
    /// </summary>
    private double _voicing, _aspiration, _frication, _burst = 1, _tension;
    private double _jitter, _tremorPhase, _chirp, _phase;
    private BiquadFilter _fricationBand;

    public VoiceSynthesizer(Speaker speaker, Utterance utterance, int seed)
    {
        (_utterance, _random) = (utterance, new SeededRandom(seed));
        _voice = new VoiceTraits(speaker.Settings, utterance.Settings);
        _tract = new VocalTract(_voice.FormantScale, _voice.Breath);

        // Multiplies durations, so larger is slower; the random part makes the same utterance
        // differ by some 4% between seeds.
        double pace = _voice.Pace * (1 + _random.Normal() * .04);
        // Slow speakers also move the mouth more slowly, while the sources keep their 9 ms.
        _mouthSpeed = Units.Smoothing(.016 * pace, ControlStep);
        _sourceSpeed = Units.Smoothing(.009, ControlStep);
        _phones = [.. utterance.Phones.Select(phone => (phone.Phone, Sound.Samples(phone.Milliseconds * pace / 1000)))];
        _length = _phones.Sum(phone => phone.Length);

        // A random start, so that the tremor of different voices does not swing together.
        _tremorPhase = _random.Next();
        (_chirp, _tension) = (_voice.Chirp, _voice.Effort);
        _mouth = MouthOf(0);
        (_f1, _f2, _f3) = (_mouth.F1, _mouth.F2, _mouth.F3);
    }

    public Sound Speak()
    {
        var samples = new float[_length + Tail];
        for (int at = 0; at < samples.Length; at += ControlStep)
        {
            // Comes first, because the moves below read the phone and the mouth it selects.
            FindPhone(at);
            _loudness = at < _length ? _utterance.Loudness.At(Progress(at)) : 0;
            _jitter += (_random.Normal() - _jitter) * .12;
            MoveMouth();
            MoveSources(at);
            // Also advances chirp and tremor, so it must run exactly once a step, and before
            // Shape, which keeps the first formant above this frequency.
            double hertz = Pitch(at);
            _tract.Shape(_f1, _f2, _f3, _nasality, hertz);
            // The last step may be shorter than the others.
            Render(samples.AsSpan(at, Math.Min(ControlStep, samples.Length - at)), hertz, Rattle(at));
        }

        return Finish(samples);
    }

    /// <summary>
    /// Passes 1 in the tail, where Curve holds its last point.
    /// </summary>
    private double Progress(int at) => at / (double)_length;

    private void FindPhone(int at)
    {
        // Several phones shorter than a step can be passed at once; the last one is kept through
        // the tail.
        while (_index < _phones.Length - 1 && at >= _phoneStart + _phones[_index].Length)
        {
            // "m" then "a" starts a syllable, two vowels in a row do not.
            bool startsSyllable = _phones[_index].Phone.Voicing < 1 && _phones[_index + 1].Phone.Voicing >= 1;
            if (startsSyllable)
            {
                _chirp = _voice.Chirp;
            }

            _phoneStart += _phones[_index].Length;
            _mouth = MouthOf(++_index);
            _burst = 1;
        }
    }

    /// <summary>During a phone without formants, the mouth is already on its way to the next one that has some.</summary>
    private Phone MouthOf(int index) =>
        _phones.Skip(index).Concat(_phones.Take(index).Reverse()).Select(phone => phone.Phone).FirstOrDefault(phone => phone.HasFormants)
            ?? Phone.Neutral;

    private void MoveMouth()
    {
        // Loudness opens the mouth: the target runs from .92 of the formant in silence to 1.08 at
        // full loudness.
        _f1 += (_mouth.F1 * (.92 + .16 * _loudness + _jitter * .06) - _f1) * _mouthSpeed;
        _f2 += (_mouth.F2 * (1 + .14 * _voice.Smile) - _f2) * _mouthSpeed;
        _f3 += (_mouth.F3 * (1 + .07 * _voice.Smile) - _f3) * _mouthSpeed;
        _nasality += ((_phones[_index].Phone.IsNasal ? 1 : 0) - _nasality) * _mouthSpeed;
    }

    private void MoveSources(int at)
    {
        var phone = _phones[_index].Phone;
        // Voicing fades more slowly in the tail, so the last phone rings out instead of stopping
        // short.
        _voicing += (phone.Voicing * _loudness - _voicing) * (at < _length ? _sourceSpeed : _sourceSpeed * .35);
        _aspiration += ((phone.Aspiration + _voice.Breath * phone.Voicing * .35) * _loudness - _aspiration) * _sourceSpeed;
        // Falls below half after seven steps, which leaves a plosive only a short puff of noise.
        _burst *= phone.IsPlosive ? .9 : 1;
        _frication += (phone.Frication * _loudness * _burst - _frication) * .6;
        // The limit of .999 keeps GlottalWave.Find at the third tension or lower, so the next
        // table it reads belongs to the same pitch zone.
        _tension += (Math.Clamp(_voice.Effort + (_loudness - .8) * .5 + _jitter * .1, 0, .999) - _tension) * _mouthSpeed;
        if (phone.Frication > 0)
        {
            // Phones without frication leave the band as it was, so a hiss that is still fading
            // keeps its colour.
            _fricationBand.Retune(BiquadFilter.BandPass(phone.FricationHertz * Math.Sqrt(_voice.FormantScale), 1.4));
        }
    }

    /// <summary>In hertz. The voice rises with the mood, but nobody leaves the own register by much.</summary>
    private double Pitch(int at)
    {
        _chirp *= 1 - .3 * _sourceSpeed;
        // Around 5.3 swings a second, a little uneven.
        _tremorPhase += (5.3 + _random.Normal()) * ControlStep / Sound.Rate;
        double rise = _utterance.Pitch.At(Progress(at)) * (.65 + .7 * _voice.Temper);
        // A rise of 10 semitones becomes 6 + 4 * .45 = 7.8.
        if (rise > 6)
        {
            rise = 6 + (rise - 6) * .45;
        }

        double tremor = _voice.Frailty * .45 * Math.Sin(2 * Math.PI * _tremorPhase);
        // The sum is in semitones, so each offset is the same musical interval for every speaker.
        return Units.Hertz(_voice.Pitch + rise + _chirp + _jitter * (.25 + .3 * _voice.Frailty) + tremor);
    }

    private double Rattle(int at) =>
        _voice.RattleRate > 0 ? 1 - .6 * Math.Pow(.5 + .5 * Math.Sin(2 * Math.PI * _voice.RattleRate * at / Sound.Rate), 2) : 1;

    private void Render(Span<float> samples, double hertz, double rattle)
    {
        var (lax, tense, mix) = GlottalWave.Find(hertz, _tension);
        double strength = _voicing * rattle * (1 + _random.Normal() * .05), step = hertz / Sound.Rate;
        for (int i = 0; i < samples.Length; i++)
        {
            // The phase lives on between steps; restarting it would click at each one.
            _phase += step;
            if (_phase >= 1)
            {
                _phase--;
            }

            double noise = _random.Bipolar();
            // While the vocal folds swing, breath comes in puffs.
            double puff = _voicing > .05 ? .4 + 1.2 * Math.Max(0, .6 - _phase) : 1;
            // The puff is strongest just after the cycle begins, 1.12, and stays at .4 from phase
            // .6 on.
            double throat = GlottalWave.Read(lax, tense, mix, _phase) * strength + noise * _aspiration * puff * .13;
            // Frication arises in front of the mouth, so it bypasses the tract.
            samples[i] = (float)(_tract.Process(throat) + _fricationBand.Process((float)noise) * _frication * .5);
        }
    }

    private Sound Finish(float[] samples)
    {
        // Evening out comes before the fade, since it would raise the quiet end again.
        EvenOut(samples);
        Sound.FadeOut(samples, Tail / 3);
        if (_voice.EchoSeconds > 0)
        {
            AddEcho(samples, Sound.Samples(_voice.EchoSeconds));
        }

        // Removes what lies below the voice, at no more than 180 Hz.
        BiquadFilter.HighPass(Math.Min(180, Units.Hertz(_voice.Pitch) * .7)).Process(samples);
        // Deep voices get more treble: pitch 57 gives 2, 62 and above nothing.
        BiquadFilter.HighShelf(2400, Math.Clamp((62 - _voice.Pitch) * .4, 0, 7)).Process(samples);
        var sound = new Sound(samples.Length);
        samples.CopyTo(sound.Left, 0);
        samples.CopyTo(sound.Right, 0);
        return sound;
    }

    /// <summary>Some notes are much too loud because a partial of the voice happens to meet a formant.</summary>
    private static void EvenOut(float[] samples)
    {
        var follower = new EnvelopeFollower(Units.Smoothing(.004), Units.Smoothing(.05));
        // The follower remembers its last value, so the samples must pass in order. The whole
        // envelope is kept because its peak is known only at the end.
        double[] envelope = [.. samples.Select(sample => follower.Follow(Math.Abs(sample)))];
        double peak = envelope.Max();
        for (int i = 0; i < samples.Length; i++)
        {
            // A tenth of the peak is raised about 2.3 times, near silence at most about 3.5 times.
            samples[i] *= (float)Math.Pow(envelope[i] / peak + .06, -.45);
        }
    }

    /// <summary>A comb filter: a pot, a cup or a hat answers with its own short echo.</summary>
    private static void AddEcho(float[] samples, int delay)
    {
        // Runs forwards over samples already echoed, so each repeat is .62 of the one before.
        for (int i = delay; i < samples.Length; i++)
        {
            samples[i] += samples[i - delay] * .62f;
        }
    }
}
