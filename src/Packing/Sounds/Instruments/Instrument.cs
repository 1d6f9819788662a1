namespace Quillfen.Packing.Sounds;

/// <summary>Turns notes into sound. Every model has settings of its own, and all of them have these.</summary>
/// <remarks>
///   range    the lowest and the highest pitch that it can play
///   body     what wood, tube or box do to everything it plays, as hertz:decibels:q, low: hertz below which it is cut
///   knock    the noise of mallet, finger and wood at the start of a note, as hertz:strength:ms
/// </remarks>
internal abstract class Instrument(Settings settings)
{
    private const int LowestMeasured = 24, MeasuredStep = 6, MeasuredPitches = 15;

    protected readonly Settings Settings = settings;
    private readonly Lock _measuring = new();
    private float[]? _gains;

    /// <summary>Winds and bows play notes that touch in one breath or bow.</summary>
    public virtual bool PlaysLegato => false;

    /// <summary>The letters of a drum's strokes; an instrument with pitches has none.</summary>
    public virtual string Strokes => "";

    public bool HasPitch => Strokes == "";

    public bool Reaches(int pitch) => Settings.Table("range", "0:127")[0] is var range && pitch >= range[0] && pitch <= range[1];

    /// <summary>Adds the notes to the output. More than one are a phrase, which only an instrument that plays legato gets.</summary>
    public abstract void Play(Sound output, IReadOnlyList<Note> phrase);

    public void ApplyBody(Sound sound)
    {
        foreach (double[] resonance in Settings.Table("body"))
        {
            double q = resonance.Length > 2 ? resonance[2] : 1;
            BiquadFilter.Peaking(resonance[0], q, resonance[1]).Process(sound);
        }

        if (Settings["low", 0] is > 0 and var low)
        {
            BiquadFilter.HighPass(low).Process(sound);
        }
    }

    /// <summary>The gain with which a note of this pitch sounds as loud as those of all other instruments.</summary>
    public float GainAt(float pitch)
    {
        if (!HasPitch)
        {
            return 1;
        }

        lock (_measuring)
        {
            _gains ??= [.. Enumerable.Range(0, MeasuredPitches).Select(i => MeasureGain(LowestMeasured + i * MeasuredStep))];
        }

        float place = Math.Clamp((pitch - LowestMeasured) / MeasuredStep, 0, _gains.Length - 1.001f), share = place - (int)place;
        return Units.Gain(_gains[(int)place] * (1 - share) + _gains[(int)place + 1] * share);
    }

    /// <summary>The decibels that bring a note of this pitch to the common loudness.</summary>
    private float MeasureGain(int pitch)
    {
        var sound = new Sound(Sound.Rate);
        Play(sound, [new Note(0, Sound.Samples(.4), pitch, .6f) { Seed = 5 }]);
        ApplyBody(sound);
        return (float)Math.Clamp(-20 - LoudnessMeter.Momentary(sound), -30, 30);
    }

    protected void AddKnock(Sound output, Note note, SeededRandom random)
    {
        foreach (double[] knock in Settings.Table("knock"))
        {
            var band = BiquadFilter.BandPass(knock[0], .9);
            double decay = Units.DecayPerSample(knock[2] / 1000), level = knock[1] * note.Velocity * note.Velocity * note.Gain;
            int length = Sound.Samples(knock[2] * 1.3 / 1000);
            for (int i = 0; i < length; i++, level *= decay)
            {
                float attack = Math.Min(1, i / 20f);
                output.Add(note.Start + i, band.Process(random.Bipolar()) * (float)level * attack, StereoGain.Unity);
            }
        }
    }
}
