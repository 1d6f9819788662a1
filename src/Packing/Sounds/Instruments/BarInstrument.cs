namespace Quillfen.Packing.Sounds;

/// <summary>Modal synthesis for bars, bells and wood blocks: inharmonic partials, each with its own decay.</summary>
/// <remarks>
///   tones    partials as ratio:strength:seconds, with the seconds at c5; higher notes are shorter
///   shorter  how much (power of the pitch); mute: ms in which a damper ends the note
///   mallet   hertz up to which the mallet is hard
///   tremble  rate of a turning fan, 0 for none
/// </remarks>
internal sealed class BarInstrument(Settings settings) : Instrument(settings)
{
    private const int HighestPartial = 16000;

    public override void Play(Sound output, IReadOnlyList<Note> phrase)
    {
        double[][] partials = Settings.Table("tones", "1:1:1");
        foreach (var note in phrase)
        {
            var random = new SeededRandom(note.Seed);
            foreach (double[] partial in partials)
            {
                double hertz = Units.Hertz(note.Pitch) * partial[0] * (1 + random.Normal() * .0006);
                if (hertz <= HighestPartial)
                {
                    PlayPartial(output, note, hertz, partial[1], partial[2]);
                }
            }

            AddKnock(output, note, random);
        }
    }

    private void PlayPartial(Sound output, Note note, double hertz, double strength, double secondsAtC5)
    {
        double hardness = Settings["mallet", 6000] * (.4 + note.Velocity), tremolo = Settings["tremble", 0];
        double damperSeconds = Settings["mute", 0] / 1000, damping = Units.DecayPerSample(damperSeconds), damper = 1;
        double seconds = secondsAtC5 * Math.Pow(523 / Units.Hertz(note.Pitch), Settings["shorter", .5]);
        double amplitude = strength * note.Velocity * .5 / (1 + Math.Pow(hertz / hardness, 2));
        var oscillator = new DampedOscillator(hertz, amplitude, seconds);
        var gain = StereoGain.Linear((note.Pitch - 80) / 120f);
        int length = (int)(seconds * 1.3 * Sound.Rate);
        for (int i = 0; i < length; i++)
        {
            if (i > note.Length && damperSeconds > 0 && (damper *= damping) < 1e-4)
            {
                break;
            }

            // The mallet rests on the bar for about a millisecond.
            float value = (float)(oscillator.Next() * damper) * note.Gain * Math.Min(1, i / 45f);
            if (tremolo > 0)
            {
                value *= 1 + .25f * MathF.Sin((float)(2 * Math.PI * tremolo * i / Sound.Rate));
            }

            output.Add(note.Start + i, value, gain);
        }
    }

    /// <summary>A sine that falls by 60 dB in the given time, made by a resonator of two poles.</summary>
    private struct DampedOscillator
    {
        private readonly double _feedback1, _feedback2;
        private double _y1, _y2;

        public DampedOscillator(double hertz, double amplitude, double seconds)
        {
            double decay = Units.DecayPerSample(seconds), angle = 2 * Math.PI * hertz / Sound.Rate;
            (_feedback1, _feedback2) = (2 * Math.Cos(angle) * decay, decay * decay);
            _y2 = -amplitude * Math.Sin(angle) / decay;
        }

        public double Next()
        {
            double value = _y1;
            (_y1, _y2) = (_feedback1 * _y1 - _feedback2 * _y2, _y1);
            return value;
        }
    }
}
