namespace Quillfen.Packing.Sounds;

/// <summary>
/// One period of an instrument's tone, drawn for every third semitone and for four degrees of brightness. Each table has only the
/// partials that fit below half the sample rate, so that none of them is mirrored.
/// </summary>
internal sealed class WindWavetables
{
    public const int Size = 2048;

    private const int Brightnesses = 4, ZoneWidth = 3, LowestPitch = 24, Zones = 30;
    private static readonly float[] Sine = [.. Enumerable.Range(0, Size).Select(i => (float)Math.Sin(2 * Math.PI * i / Size))];

    private readonly double _slope, _soft, _even;
    private readonly double[][] _formants;
    private readonly float[][] _tables = new float[Zones * Brightnesses][];

    public WindWavetables(Settings settings)
    {
        (_slope, _soft, _even) = (settings["slope", 1.2], settings["soft", 1], settings["even", 1]);
        _formants = settings.Table("tube");
        Parallel.For(0, _tables.Length, i =>
        {
            double hertz = Units.Hertz(LowestPitch + i / Brightnesses * ZoneWidth);
            _tables[i] = Draw(hertz, i % Brightnesses / (Brightnesses - 1.0));
        });
    }

    /// <summary>The tables between which a tone of this pitch and brightness (0 to 1) lies, and the share of the brighter one.</summary>
    public (float[] Dark, float[] Bright, float Mix) Find(double pitch, double brightness)
    {
        int zone = (int)Math.Round(Math.Clamp((pitch - LowestPitch) / ZoneWidth, 0, Zones - 1.001));
        double level = Math.Clamp(brightness, 0, 0.999) * (Brightnesses - 1);
        int table = zone * Brightnesses + (int)level;
        return (_tables[table], _tables[table + 1], (float)(level - (int)level));
    }

    private float[] Draw(double hertz, double brightness)
    {
        // One value more than a period, so that reading between the last and the first needs no case of its own.
        var table = new float[Size + 1];
        var random = new SeededRandom(7);
        double power = 0;
        for (int partial = 1; partial * hertz < 15000 && partial < Size / 4; partial++)
        {
            double amplitude = Amplitude(partial, hertz, brightness);
            int phase = (int)(random.Next() * Size);
            power += amplitude * amplitude;
            for (int i = 0; i < Size; i++)
            {
                table[i] += (float)amplitude * Sine[(i * partial + phase) & (Size - 1)];
            }
        }

        float gain = (float)(0.25 / Math.Sqrt(power / 2));
        for (int i = 0; i < Size; i++)
        {
            table[i] *= gain;
        }

        table[Size] = table[0];
        return table;
    }

    private double Amplitude(int partial, double fundamental, double brightness)
    {
        double hertz = partial * fundamental, decibels = 0;
        foreach (double[] formant in _formants)
        {
            double octaves = formant.Length > 2 ? formant[2] : .5;
            decibels += formant[1] * Math.Exp(-Math.Pow(Math.Log2(hertz / formant[0]) / octaves, 2));
        }

        double amplitude =
            Math.Pow(partial, -_slope - _soft * (1 - brightness)) * Units.Gain(decibels) / (1 + Math.Pow(hertz / 7500, 4));
        // From 350 Hz on, the hollow sound of the low register is lost more and more.
        return partial % 2 == 0
            ? amplitude * (_even + (1 - _even) * Math.Clamp(Math.Log2(fundamental / 350) / 1.6, 0, 1))
            : amplitude;
    }
}
