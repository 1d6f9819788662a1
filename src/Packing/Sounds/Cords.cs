/*
 * Builds one cycle of the cords' flow as wave tables when the class is first used, then reads them
 * at any pitch and tension. Tables are ordered by pitch zone, with the tensions side by side in
 * each. At picks two neighbours in tension and their mix, which the caller passes to Read with a
 * phase.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>
/// The vocal cords: one opening and closing as tables, for four strengths of tension and every third of an octave.
/// </summary>
internal static class Cords
{
    private const int Size = 1024, Tensions = 4, Zones = 20;
    private static readonly float[][] Tables = Draw();

    private static float[][] Draw()
    {
        var all = new float[Tensions * Zones][];
        // Each pass fills its own table and slot, so no lock is needed.
        Parallel.For(0, all.Length, t =>
        {
            // For t = 5 the remainder gives tension 1/3 and the whole division zone 1, about 75.6
            // Hz. More tension shortens the open part, from .78 to .48 of the cycle.
            double tension = t % Tensions / (Tensions - 1.0),
                open = .78 - .3 * tension, hz = 60 * Math.Pow(2, t / Tensions / 3.0);
            var table = new float[Size + 1];
            // Harmonics stop below 14000 Hz to limit aliasing: 233 of them at 60 Hz, but 2 in the
            // top zone near 4838 Hz.
            for (int n = 1; n < Size / 4 && n * hz < 14000; n++)
            {
                double re = 0,
                    im = 0, tilt = 1 / Math.Sqrt(1 + Math.Pow(n * hz / (2200 + 5000 * tension), 2)) / 256;
                for (int i = 0; i < 512; i++)
                {
                    // Rises to 1/3 at a third of the open part, falls towards -1 at its end, then
                    // stays 0 while closed.
                    double x = i / 512.0, flow = x < open ? 2 * x / open - 3 * x * x / (open * open) : 0;
                    re += flow * Math.Cos(2 * Math.PI * n * x);
                    im += flow * Math.Sin(2 * Math.PI * n * x);
                }

                for (int i = 0; i < Size; i++)
                {
                    table[i] +=
                        (float)((re * Math.Cos(2 * Math.PI * n * i / Size)
                            + im * Math.Sin(2 * Math.PI * n * i / Size))
                            * tilt);
                }
            }

            // Repeats the first value so that Read can blend past the last step.
            table[Size] = table[0];
            all[t] = table;
        });
        return all;
    }

    public static (float[] Soft, float[] Hard, double Mix) At(double hz, double tension)
    {
        // Rounds to the nearest third of an octave: 440 Hz gives 8.6, so zone 9, whose tables
        // start at 36. Pitches outside the range use the end zones.
        int zone = Math.Clamp((int)Math.Round(Math.Log2(hz / 60) * 3), 0, Zones - 1) * Tensions;
        double level = tension * (Tensions - 1);
        return (Tables[zone + (int)level], Tables[zone + (int)level + 1], level - (int)level);
    }

    public static double Read(float[] soft, float[] hard, double mix, double phase)
    {
        // Phase is a part of one cycle, from 0 to below 1. At .9995 the place is 1023.488, so
        // entries 1023 and 1024 are blended.
        double place = phase * Size, f = place - (int)place;
        int i = (int)place;
        double s = soft[i] + (soft[i + 1] - soft[i]) * f, h = hard[i] + (hard[i + 1] - hard[i]) * f;
        return s + (h - s) * mix;
    }
}
