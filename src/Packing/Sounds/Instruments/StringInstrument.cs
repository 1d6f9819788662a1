namespace Quillfen.Packing.Sounds;

/// <summary>Plucked strings, after Karplus and Strong: a pulse runs round a delay line and loses its edge on the way.</summary>
/// <remarks>
///   sustain  seconds to fall by 60 dB at a3, dull: the same at 4,000 Hz
///   finger   hertz up to which the plucking thing is sharp, pluck: where it takes the string (0 to 0.5)
///   weight   hertz from which the string grows thin; scrape: noise of the finger
///   strings  courses of more than one string, spread: their difference in cents, apart: in ms
///   ring     seconds that it goes on after the note, mute: ms in which a hand then stops it
/// </remarks>
internal sealed class StringInstrument(Settings settings) : Instrument(settings)
{
    private const float Inaudible = 2e-5f;

    public override void Play(Sound output, IReadOnlyList<Note> phrase)
    {
        foreach (var note in phrase)
        {
            var random = new SeededRandom(note.Seed);
            AddKnock(output, note, random);
            PlayCourse(output, note, random);
        }
    }

    private void PlayCourse(Sound output, Note note, SeededRandom random)
    {
        int strings = (int)Settings["strings", 1];
        for (int i = 0; i < strings; i++)
        {
            float pan = strings == 1 ? 0 : (i / (strings - 1f) - .5f) * .3f;
            double cents = strings == 1 ? 0 : Settings["spread", 3] * (i / (strings - 1.0) - .5);
            double hertz = Units.Hertz(note.Pitch + (cents + random.Normal() * 1.5) / 100);
            int delay = (int)(i * Settings["apart", 3] / 1000 * Sound.Rate);
            var gain = new StereoGain((1 - pan) / strings, (1 + pan) / strings);
            PlayString(output, note with { Start = note.Start + delay }, hertz, gain, random);
        }
    }

    private void PlayString(Sound output, Note note, double hertz, StereoGain gain, SeededRandom random)
    {
        double sustain = Settings["sustain", 3] * Math.Pow(220 / hertz, .4);
        var loop = new StringLoop(hertz, sustain, Math.Min(sustain, Settings["dull", .5]));
        if (loop.IsTooShort)
        {
            return;
        }

        var excitation = new StringExcitation(Settings, note.Velocity, hertz, loop.Length, random);
        int length = (int)(Math.Min(sustain * 1.1, note.Length / (double)Sound.Rate + Settings["ring", .3]) * Sound.Rate);
        double muting = Units.DecayPerSample(Settings["mute", 120] / 1000), mute = 1;
        float level = note.Velocity * note.Gain * (float)Math.Sqrt(Sound.Rate / hertz) * .37f, peak = 0;
        for (int i = 0; i < length; i++)
        {
            mute *= i > note.Length ? muting : 1;
            float value = (float)(loop.Next(excitation.Next(i)) * mute) * level;
            peak = Math.Max(peak * .9995f, Math.Abs(value));
            if (i > loop.Length * 3 && peak < Inaudible)
            {
                break;
            }

            output.Add(note.Start + i, value, gain);
        }
    }
}
