namespace Quillfen.Packing.Sounds;

/// <summary>
/// Modal synthesis for bars, bells and wood blocks: inharmonic partials, each with its own decay.
/// </summary>
/// <remarks>
///   tones    ratio:strength:seconds, seconds at c5; higher notes are shorter
///   shorter  how much (power of the pitch); mute: ms in which a damper ends the note
///   mallet   hertz up to which the mallet is hard
///   tremble  rate of a turning fan, 0 for none
/// </remarks>
public sealed class Bar(Settings set) : Instrument(set)
{
    public override void Play(Sound to, IReadOnlyList<Note> phrase)
    {
        var tones = Settings.Table("tones", "1:1:1");
        double mallet = Settings["mallet", 6000],
            damper = Settings["mute", 0] / 1000, mute = Units.DecayPerSample(damper), tremble = Settings["tremble", 0];
        foreach (var n in phrase)
        {
            var dice = new SeededRandom(n.Seed);
            double hz = Units.Hertz(n.Pitch), hard = mallet * (.4 + n.Force);
            float pan = (n.Pitch - 80) / 120f;
            foreach (var t in tones)
            {
                double f = hz * t[0] * (1 + dice.Normal() * .0006);
                if (f > 16000)
                {
                    continue;
                }

                double seconds = t[2] * Math.Pow(523 / hz, Settings["shorter", .5]),
                    fall = Units.DecayPerSample(seconds), w = 2 * Math.PI * f / Sound.Rate;
                double amp = t[1] * n.Force * .5 / (1 + Math.Pow(f / hard, 2)),
                    c = 2 * Math.Cos(w) * fall, r = fall * fall;
                double y1 = 0, y2 = -amp * Math.Sin(w) / fall, damp = 1;
                int length = (int)(seconds * 1.3 * Sound.Rate);
                for (int i = 0; i < length; i++)
                {
                    if (i > n.Length && damper > 0 && (damp *= mute) < 1e-4)
                    {
                        break;
                    }

                    // The mallet rests on the bar for about a millisecond.
                    float v = (float)(y1 * damp) * n.Gain * Math.Min(1, i / 45f);
                    if (tremble > 0)
                    {
                        v *= 1 + .25f * MathF.Sin((float)(2 * Math.PI * tremble * i / Sound.Rate));
                    }

                    to.Add(n.At + i, v * (1 - pan), v * (1 + pan));
                    (y1, y2) = (c * y1 - r * y2, y1);
                }
            }

            Knock(to, n, dice);
        }
    }
}
