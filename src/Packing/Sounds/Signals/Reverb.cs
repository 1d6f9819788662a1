namespace Quillfen.Packing.Sounds;

/// <summary>
/// The one room in which everything is heard: a small square between house fronts. First come a few single reflections of the
/// walls, then the dense tail of a feedback delay network.
/// </summary>
internal static class Reverb
{
    /// <summary>How much each round takes from the high frequencies, and how far the diffusers smear.</summary>
    private const float Damping = 0.32f, Diffusion = 0.6f;

    // Delays are primes, so that their echoes don't fall together.
    private static readonly int[] NetworkDelays = [1237, 1381, 1607, 1777, 1949, 2143, 2311, 2557];
    private static readonly int[] DiffuserDelays = [149, 211, 307, 431];

    /// <summary>The right channel's diffusers are longer, which makes the tail wide.</summary>
    private const int RightDelay = 23;

    private static readonly (double Milliseconds, StereoGain Gain)[] Reflections =
        [
            (9.1, new(.34f, .12f)), (13.7, new(.10f, .31f)), (19.3, new(.25f, .14f)), (24.9, new(.12f, .24f)),
            (33.1, new(.17f, .10f)), (41.7, new(.08f, .16f))
        ];

    /// <summary>What the room answers, without the dry sound. The tail falls by 60 dB in the given time.</summary>
    public static Sound Process(Sound dry, double seconds = 1.25)
    {
        var wet = Resound(Diffuse(dry), seconds);
        AddReflections(wet, dry);
        return wet;
    }

    /// <summary>Smears every attack, so that the network's echoes can't be told apart.</summary>
    private static Sound Diffuse(Sound dry)
    {
        var diffuse = dry.Cut(0, dry.Length);
        BiquadFilter.HighPass(160).Process(diffuse);
        foreach (int delay in DiffuserDelays)
        {
            AllPass(diffuse.Left, delay);
            AllPass(diffuse.Right, delay + RightDelay);
        }

        return diffuse;
    }

    private static void AllPass(float[] samples, int delay)
    {
        var line = new DelayLine(delay);
        for (int i = 0; i < samples.Length; i++)
        {
            float input = samples[i];
            samples[i] = line.Read() - Diffusion * input;
            line.Write(input + Diffusion * samples[i]);
        }
    }

    private static Sound Resound(Sound input, double seconds)
    {
        var wet = new Sound(input.Length);
        Echo[] lines = [.. NetworkDelays.Select(delay => new Echo(delay, seconds))];
        Span<float> echoes = stackalloc float[lines.Length];
        for (int i = 0; i < input.Length; i++)
        {
            float sum = 0;
            for (int line = 0; line < lines.Length; line++)
            {
                echoes[line] = lines[line].Read();
                sum += echoes[line];
            }

            // Each line gets what all of them give, in a mixture that neither adds nor takes energy.
            sum *= 2f / lines.Length;
            for (int line = 0; line < lines.Length; line++)
            {
                lines[line].Write(echoes[line] - sum + (line % 2 == 0 ? input.Left[i] : input.Right[i]) * 0.5f);
            }

            wet.Left[i] = echoes[0] - echoes[2] + echoes[4] - echoes[6];
            wet.Right[i] = echoes[1] - echoes[3] + echoes[5] - echoes[7];
        }

        return wet;
    }

    private static void AddReflections(Sound wet, Sound dry)
    {
        foreach (var (milliseconds, gain) in Reflections)
        {
            int delay = Sound.Samples(milliseconds / 1000);
            for (int i = delay; i < dry.Length; i++)
            {
                float left = dry.Left[i - delay] * gain.Left, right = dry.Right[i - delay] * gain.Right;
                wet.Left[i] += left + right * .4f;
                wet.Right[i] += right + left * .4f;
            }
        }
    }

    /// <summary>One delay line of the network. What runs through it loses strength and brightness.</summary>
    private sealed class Echo(int delay, double seconds)
    {
        private readonly DelayLine _line = new(delay);
        private readonly float _gain = (float)Math.Pow(0.001, delay / (seconds * Sound.Rate));
        private float _damped;

        public float Read()
        {
            _damped += (_line.Read() - _damped) * (1 - Damping);
            return _damped * _gain;
        }

        public void Write(float value) => _line.Write(value);
    }
}
