namespace Quillfen.Packing.Sounds;

/// <summary>
/// What the vocal folds make of the breath: one opening and closing as wavetables, for four strengths of tension and every third of
/// an octave.
/// </summary>
internal static class GlottalWave
{
    private const int Size = 1024, FlowSize = 512, Tensions = 4, Zones = 20, ZonesPerOctave = 3, LowestHertz = 60;
    private static readonly Lazy<float[][]> Tables = new(DrawAll);

    /// <summary>The two tables between which a voice of this pitch and tension (0 to 1) lies, and the share of the tenser one.</summary>
    public static (float[] Lax, float[] Tense, double Mix) Find(double hertz, double tension)
    {
        int zone = Math.Clamp((int)Math.Round(Math.Log2(hertz / LowestHertz) * ZonesPerOctave), 0, Zones - 1);
        double level = tension * (Tensions - 1);
        int table = zone * Tensions + (int)level;
        return (Tables.Value[table], Tables.Value[table + 1], level - (int)level);
    }

    /// <summary>The value at a phase from 0 to 1.</summary>
    public static double Read(float[] lax, float[] tense, double mix, double phase)
    {
        double place = phase * Size, share = place - (int)place;
        int i = (int)place;
        double laxValue = lax[i] + (lax[i + 1] - lax[i]) * share, tenseValue = tense[i] + (tense[i + 1] - tense[i]) * share;
        return laxValue + (tenseValue - laxValue) * mix;
    }

    private static float[][] DrawAll()
    {
        var tables = new float[Tensions * Zones][];
        Parallel.For(0, tables.Length, i =>
        {
            double hertz = LowestHertz * Math.Pow(2, i / Tensions / (double)ZonesPerOctave);
            tables[i] = Draw(hertz, i % Tensions / (Tensions - 1.0));
        });
        return tables;
    }

    private static float[] Draw(double hertz, double tension)
    {
        var table = new float[Size + 1];
        for (int partial = 1; partial < Size / 4 && partial * hertz < 14000; partial++)
        {
            var (cosine, sine) = Analyse(partial, tension);
            double tilt = 1 / Math.Sqrt(1 + Math.Pow(partial * hertz / (2200 + 5000 * tension), 2)) / 256;
            for (int i = 0; i < Size; i++)
            {
                double angle = 2 * Math.PI * partial * i / Size;
                table[i] += (float)((cosine * Math.Cos(angle) + sine * Math.Sin(angle)) * tilt);
            }
        }

        table[Size] = table[0];
        return table;
    }

    /// <summary>
    /// A partial of the glottal pulse, as its cosine and sine. What is heard is the change of the air flow: a little up while the folds
    /// open, and sharply down when they close, the earlier the tenser they are.
    /// </summary>
    private static (double Cosine, double Sine) Analyse(int partial, double tension)
    {
        double open = .78 - .3 * tension, cosine = 0, sine = 0;
        for (int i = 0; i < FlowSize; i++)
        {
            double x = i / (double)FlowSize, change = x < open ? 2 * x / open - 3 * x * x / (open * open) : 0;
            cosine += change * Math.Cos(2 * Math.PI * partial * x);
            sine += change * Math.Sin(2 * Math.PI * partial * x);
        }

        return (cosine, sine);
    }
}
