namespace Quillfen.Packing.Sounds;

/// <summary>
/// One note as it is played. Times are in samples, pitch in semitones (69 is the a of 440 Hz), force from 0 to 1.
/// </summary>
public record struct Note(int At, int Length, float Pitch, float Force)
{
    /// <summary>Bound to the note before it, without a new attack.</summary>
    public bool IsSlurred;

    /// <summary>Taken from a little below.</summary>
    public bool IsScooped;

    /// <summary>Evens out instruments and registers; unlike force it leaves the colour alone.</summary>
    public float Gain = 1;

    /// <summary>A drum's stroke.</summary>
    public char Stroke;
    public int Seed;
}

public abstract class Instrument(Settings set)
{
    protected readonly Settings Settings = set;

    /// <summary>Winds and bows play notes that touch as one breath.</summary>
    public virtual bool PlaysLegato => false;
    public virtual string Strokes => "";
    public bool Reaches(int pitch) => Settings.Table("range", "0:127")[0] is var r && pitch >= r[0] && pitch <= r[1];

    public abstract void Play(Sound to, IReadOnlyList<Note> phrase);

    private const int Lowest = 24, Step = 6;
    private float[]? _even;

    /// <summary>The gain with which a note of this pitch sounds as loud as those of all other instruments.</summary>
    public float GainAt(float pitch)
    {
        if (Strokes != "")
        {
            return 1;
        }

        lock (this)
        {
            _even ??= Enumerable.Range(0, 15).Select(i =>
        {
            var s = new Sound(Sound.Rate);
            Play(s, [new Note(0, Sound.Samples(.4), Lowest + i * Step, .6f) { Seed = 5 }]);
            ApplyBody(s);
            return (float)Math.Clamp(-20 - Master.Moment(s), -30, 30);
        }).ToArray();
        }

        float at = Math.Clamp((pitch - Lowest) / Step, 0, _even.Length - 1.001f), f = at - (int)at;
        return Units.Gain(_even[(int)at] * (1 - f) + _even[(int)at + 1] * f);
    }

    /// <summary>The noise of mallet, finger and wood at the start of a note: knock=hertz:strength:ms</summary>
    protected void Knock(Sound to, Note n, SeededRandom dice)
    {
        foreach (var k in Settings.Table("knock"))
        {
            var band = new BiquadFilter().BandPass(k[0], .9);
            double fall = Units.DecayPerSample(k[2] / 1000), e = k[1] * n.Force * n.Force * n.Gain;
            int length = Sound.Samples(k[2] * 1.3 / 1000);
            for (int i = 0; i < length; i++, e *= fall)
            {
                float v = band.Process(dice.Bipolar()) * (float)e * Math.Min(1, i / 20f);
                to.Add(n.At + i, v, v);
            }
        }
    }

    /// <summary>
    /// What wood, tube or box do to everything the instrument plays: body=hertz:decibels:narrowness, low (cut below),
    /// air (dB above 5,000 Hz).
    /// </summary>
    public void ApplyBody(Sound s)
    {
        foreach (var p in Settings.Table("body"))
        {
            new BiquadFilter().Peaking(p[0], p.Length > 2 ? p[2] : 1, p[1]).Process(s);
        }

        if (Settings["low", 0] is > 0 and var low)
        {
            new BiquadFilter().HighPass(low).Process(s);
        }

        if (Settings["air", 0] is not 0 and var air)
        {
            new BiquadFilter().Shelf(5000, air, true).Process(s);
        }
    }
}

/// <summary>All instruments of instruments.txt.</summary>
public sealed class Orchestra
{
    private readonly Dictionary<string, Instrument> _all = [];

    public Orchestra(string file)
    {
        string name = "", model = "";
        var (first, set, strokes) = (0, new Settings([]), new List<string>());
        Settings.Read(file, (number, line) =>
        {
            var w = Settings.Words(line);
            if (!char.IsWhiteSpace(line[0]))
            {
                Close();
                (first, name, model, set, strokes) = (number, w[0], w[1], new Settings(w.Skip(2)), []);
            }
            else if (model == "drum")
            {
                strokes.Add(line.Trim());
            }
            else
            {
                set.Add(w);
            }
        });
        Close();

        void Close()
        {
            if (name != "")
            {
                new Place(file, first).Read(() => _all[name] = Make(model, set, strokes));
            }
        }
    }

    private static Instrument Make(string model, Settings set, List<string> strokes) => model switch
    {
        "wind" => new Wind(set),
        "string" => new Pluck(set),
        "bar" => new Bar(set),
        "drum" => new Drum(set, strokes),
        _ => throw new FormatException($"there is no model '{model}'"),
    };

    public Instrument this[string name] =>
        _all.TryGetValue(name, out var i) ? i : throw new FormatException($"there is no instrument '{name}'");
}
