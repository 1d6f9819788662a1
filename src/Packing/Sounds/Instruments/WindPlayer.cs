namespace Quillfen.Packing.Sounds;

/// <summary>One player on the way through a phrase. Breath, pitch and vibrato move on every 16 samples.</summary>
internal sealed class WindPlayer
{
    private const int ControlStep = 16;

    private readonly WindWavetables _wavetables;
    private readonly Note[] _notes;
    private readonly double _cents, _scoop, _swell, _breath, _glide, _releaseSeconds;
    private readonly double _vibratoCents, _vibratoRate, _vibratoDelay;
    private SeededRandom _random;

    // The note that is being played, and the seconds since it began.
    private int _index;
    private double _age;

    private EnvelopeFollower _loudness, _brightness;
    private double _pitch, _drift, _jitter, _vibratoPhase, _vibrato;
    private double _phase;
    private float _gain;
    private BiquadFilter _breathBand, _breathLowPass;

    /// <param name="cents">how far the player is out of tune</param>
    /// <param name="latest">the seconds by which the player may come too late</param>
    public WindPlayer(
        Settings settings, WindWavetables wavetables, IReadOnlyList<Note> phrase, double cents, double latest, SeededRandom random)
    {
        (_wavetables, _cents, _random) = (wavetables, cents, random);
        (_scoop, _swell, _breath) = (settings["scoop", 0], settings["swell", .15], settings["breath", .01]);
        double attack = settings["attack", 40], release = settings["release", 60];
        _releaseSeconds = release * 4.5 / 1000;
        _glide = Speed(settings["glide", 18]);
        _loudness = new EnvelopeFollower(Speed(attack), Speed(release));
        _brightness = new EnvelopeFollower(Speed(settings["bloom", attack * 1.5]), Speed(release));

        double[] vibrato = settings.Table("vibrato", "0:5:0")[0];
        (_vibratoCents, _vibratoDelay) = (vibrato[0], vibrato[2] / 1000);
        _vibratoRate = vibrato[1] * (1 + .06 * _random.Normal());
        _vibratoPhase = _random.Next() * 0.3;
        int late = (int)(latest * Sound.Rate * _random.Next());
        _notes = [.. phrase.Select(note => note with { Start = note.Start + late })];
        _pitch = FirstPitch(_notes[0]);
        _phase = _random.Next();
        _breathBand = BiquadFilter.BandPass(Math.Clamp(Units.Hertz(_notes[0].Pitch) * 4, 1200, 4500), 0.6);
        // With its high frequencies, breath would be a hiss above the tone.
        _breathLowPass = BiquadFilter.LowPass(4000);
    }

    private Note Note => _notes[_index];
    private Note? Next => _index + 1 < _notes.Length ? _notes[_index + 1] : null;

    public void Play(Sound output, StereoGain gain)
    {
        int end = _notes[^1].End + (int)(_releaseSeconds * Sound.Rate);
        for (int at = _notes[0].Start; at < end; at += ControlStep)
        {
            FindNote(at);
            Breathe(at);
            double hertz = MovePitch();
            Render(output, at, hertz, gain);
        }
    }

    /// <summary>The smoothing of what takes so many milliseconds to come within 8 % of its goal.</summary>
    private static double Speed(double milliseconds) => Units.Smoothing(milliseconds / 2500, ControlStep);

    /// <summary>A note with an attack begins a little too low.</summary>
    private double FirstPitch(Note note) => note.Pitch - (note.IsScooped ? 1.5 : _scoop);

    private void FindNote(int at)
    {
        while (Next is { } next && at >= next.Start)
        {
            _index++;
            if (!next.IsSlurred)
            {
                _pitch = FirstPitch(next);
            }
            else if (next.IsScooped)
            {
                _pitch = next.Pitch - 1;
            }
        }

        _age = (at - Note.Start) / (double)Sound.Rate;
    }

    private void Breathe(int at)
    {
        // The tongue closes shortly before a note that is not slurred.
        bool isClosed = at >= Note.End || Next is { IsSlurred: false } next && at > next.Start - Sound.Rate * 0.022;
        double goal = isClosed ? 0 : Note.Velocity * (1 + _swell * Swell(Note.Length / (double)Sound.Rate));
        _loudness.Follow(goal);
        _brightness.Follow(goal);
    }

    /// <summary>A long note opens towards its middle; a short one is strongest where it begins.</summary>
    private double Swell(double seconds) => seconds > .45
        ? 1.6 * Math.Sin(Math.PI * Math.Pow(Math.Min(1, _age / seconds), .7)) - .9 + .5 * Math.Exp(-_age * 14)
        : 1.8 * Math.Exp(-_age * 7) - .8;

    private double MovePitch()
    {
        _pitch += (Note.Pitch - _pitch) * (Note.IsScooped ? _glide * .45 : _glide);
        _drift += (_random.Normal() * 4 - _drift) * 0.004;
        // No breath and no bow is ever quite even.
        _jitter += (_random.Normal() - _jitter) * 0.03;
        _vibratoPhase += _vibratoRate * ControlStep / Sound.Rate;
        _vibrato = Math.Sin(2 * Math.PI * _vibratoPhase) * Math.Clamp((_age - _vibratoDelay) / .35, 0, 1);
        return Units.Hertz(_pitch + (_cents + _drift + _vibrato * _vibratoCents) / 100);
    }

    private void Render(Sound output, int start, double hertz, StereoGain stereo)
    {
        var (dark, bright, mix) = _wavetables.Find(_pitch, _brightness.Value * (1.15 + _jitter * .7));
        float goal = (float)(_loudness.Value * Note.Gain * (1 + _vibrato * .05 + _jitter * .25)), rise = (goal - _gain) / ControlStep;
        float noise = (float)(_breath * (.5 + .5 * Math.Exp(-_age * 18)));
        double place = _phase * WindWavetables.Size, step = hertz * WindWavetables.Size / Sound.Rate;
        for (int i = 0; i < ControlStep; i++)
        {
            int at = (int)place;
            float share = (float)(place - at);
            float darkTone = dark[at] + (dark[at + 1] - dark[at]) * share, brightTone = bright[at] + (bright[at + 1] - bright[at]) * share;
            float breath = _breathLowPass.Process(_breathBand.Process(_random.Bipolar())) * noise;
            _gain += rise;
            output.Add(start + i, (darkTone + (brightTone - darkTone) * mix + breath) * _gain, stereo);
            place += step;
            if (place >= WindWavetables.Size)
            {
                place -= WindWavetables.Size;
            }
        }

        _phase = place / WindWavetables.Size;
    }
}
