/*
 * Makes the reverberation of a dry sound and returns it without the sound itself. For each sample,
 * Fill takes out the lows, smears each side through four Pass stages and feeds the result into
 * eight delay lines whose outputs flow back into all of them; the wall echoes come straight from
 * the dry input. The result is as long as the input, so a tail is kept only as far as the input
 * ends in silence.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>
/// The one room in which everything is heard: a small square between house fronts. First a few single echoes of the
/// walls, then eight delay lines that feed each other.
/// </summary>
public static class Room
{
    private static readonly int[] Lines = [1237, 1381, 1607, 1777, 1949, 2143, 2311, 2557];
    private static readonly int[] Smear = [149, 211, 307, 431];

    /// <summary>
    /// Must stay in rising order of Ms, because Fill stops at the first echo that has not arrived
    /// yet.
    /// </summary>
    private static readonly (double Ms, float Left, float Right)[] Walls =
        [
            (9.1, .34f, .12f), (13.7, .10f, .31f), (19.3, .25f, .14f), (24.9, .12f, .24f), (33.1, .17f, .10f),
            (41.7, .08f, .16f)
        ];

    public static Sound Fill(Sound dry, double seconds = 1.25, double dull = 0.32)
    {
        var wet = new Sound(dry.Length);
        int n = Lines.Length, len = dry.Length;
        var line = Lines.Select(l => new float[l]).ToArray();
        var place = new int[n];
        var low = new float[n];
        // Each line falls by 60 dB in the given seconds whatever its length: at 44,100 samples a
        // second and 1.25 s, 1237 gives 0.856 per round and 2557 gives 0.726.
        var gain = Lines.Select(l => (float)Math.Pow(0.001, l / (seconds * Sound.Rate))).ToArray();
        var pass = new[] { Smear.Select(s => new float[s]).ToArray(), Smear.Select(s => new float[s + 23]).ToArray() };
        var at = new[] { new int[4], new int[4] };
        float d = (float)dull;
        var high = new[] { new BiquadFilter().HighPass(160), new BiquadFilter().HighPass(160) };
        var walls = Walls.Select(w => (At: Sound.Samples(w.Ms / 1000), w.Left, w.Right)).ToArray();
        Span<float> o = stackalloc float[n];

        for (int i = 0; i < len; i++)
        {
            float left = high[0].Process(dry.Left[i]), right = high[1].Process(dry.Right[i]);
            for (int s = 0; s < 4; s++)
            {
                left = Pass(pass[0][s], ref at[0][s], left);
                right = Pass(pass[1][s], ref at[1][s], right);
            }

            float sum = 0;
            for (int k = 0; k < n; k++)
            {
                float v = line[k][place[k]];
                low[k] += (v - low[k]) * (1 - d);
                o[k] = low[k] * gain[k];
                sum += o[k];
            }

            // Taking a quarter of the sum from each of the eight outputs mixes them without
            // changing their energy, so only gain and low make the room die away.
            sum *= 2f / n;
            for (int k = 0; k < n; k++)
            {
                line[k][place[k]] = o[k] - sum + (k % 2 == 0 ? left : right) * 0.5f;
                if (++place[k] == Lines[k])
                {
                    place[k] = 0;
                }
            }

            float wl = o[0] - o[2] + o[4] - o[6], wr = o[1] - o[3] + o[5] - o[7];
            foreach (var (a, gl, gr) in walls)
            {
                if (i < a)
                {
                    break;
                }

                wl += dry.Left[i - a] * gl + dry.Right[i - a] * gr * .4f;
                wr += dry.Right[i - a] * gr + dry.Left[i - a] * gl * .4f;
            }

            wet.Left[i] = wl;
            wet.Right[i] = wr;
        }

        return wet;
    }

    /// <summary>
    /// An all-pass stage: a click of 1 leaves as -0.6 at once, as 0.64 one buffer length later,
    /// then as 0.384, so it is spread in time but keeps its energy.
    /// </summary>
    private static float Pass(float[] b, ref int at, float x)
    {
        float v = b[at], y = v - 0.6f * x;
        b[at] = x + 0.6f * y;
        if (++at == b.Length)
        {
            at = 0;
        }

        return y;
    }
}
