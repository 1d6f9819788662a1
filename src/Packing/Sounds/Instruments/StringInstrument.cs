namespace Quillfen.Packing.Sounds;

/// <summary>Plucked strings.</summary>
/// <remarks>
///   sustain  seconds to fall by 60 dB at a3, dull: the same at 4,000 Hz
///   finger   hertz up to which the plucking thing is sharp, pluck: where it takes the string (0 to 0.5)
///   weight   hertz from which the string grows thin; scrape: noise of the finger
///   strings  courses of more than one string, spread: their difference in cents, apart: in ms
///   ring     seconds that it goes on after the note, mute: ms in which a hand then stops it
/// </remarks>
public sealed class StringInstrument(Settings settings) : Instrument(settings)
{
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
            int delay = (int)(i * Settings["apart", 3] / 1000 * Sound.Rate);
            double hertz = Units.Hertz(note.Pitch + (cents + random.Normal() * 1.5) / 100);
            var gain = new StereoGain((1 - pan) / strings, (1 + pan) / strings);
            new PluckedString(Settings, hertz).Play(output, note with { Start = note.Start + delay }, gain, random);
        }
    }
}
