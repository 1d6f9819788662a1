namespace Quillfen.Packing.Sounds;

/// <summary>
/// A speech sound: the first three formants in hertz, and how strong each source is. Voicing comes from the glottis, aspiration is
/// breath behind the mouth, frication a hiss between tongue and teeth or lips.
/// </summary>
internal sealed record Phone(double F1 = 0, double F2 = 0, double F3 = 0)
{
    private static readonly Dictionary<string, Phone> All = new()
    {
        ["a"] = new(760, 1260, 2600) { Voicing = 1 },
        ["e"] = new(490, 1880, 2560) { Voicing = 1 },
        ["i"] = new(300, 2250, 3000) { Voicing = 1 },
        ["o"] = new(480, 860, 2500) { Voicing = 1 },
        ["u"] = new(340, 1180, 2350) { Voicing = 1 },
        ["x"] = new(520, 1420, 2480) { Voicing = 1 },
        ["y"] = new(290, 2150, 2900) { Voicing = .7 },
        ["w"] = new(320, 700, 2300) { Voicing = .7 },
        ["r"] = new(420, 1400, 2100) { Voicing = .35 },
        ["m"] = new(260, 1000, 2200) { Voicing = .42, IsNasal = true },
        ["n"] = new(270, 1550, 2400) { Voicing = .42, IsNasal = true },
        ["b"] = new(250, 800, 2200) { Voicing = .12 },
        ["d"] = new(260, 1700, 2600) { Voicing = .12 },
        ["g"] = new(260, 1900, 2300) { Voicing = .12 },
        ["h"] = new() { Aspiration = 1 },
        ["."] = new(),
        ["s"] = new() { Frication = .4, FricationHertz = 6000 },
        ["sh"] = new() { Frication = .45, FricationHertz = 3200 },
        ["p"] = Plosive(1000),
        ["t"] = Plosive(4200),
        ["k"] = Plosive(2100),
    };

    /// <summary>The short sound of a mouth at rest.</summary>
    public static Phone Neutral => All["x"];

    public double Voicing { get; private init; }

    public double Aspiration { get; private init; }

    public double Frication { get; private init; }

    public double FricationHertz { get; private init; }

    /// <summary>The frication is a burst that dies at once.</summary>
    public bool IsPlosive { get; private init; }

    public bool IsNasal { get; private init; }

    /// <summary>The others are spoken with the mouth of their neighbours.</summary>
    public bool HasFormants => F1 > 0;

    public static Phone Find(string name) =>
        All.TryGetValue(name, out var phone) ? phone : throw new FormatException($"there is no sound '{name}'");

    private static Phone Plosive(double hertz) => new() { Aspiration = .25, Frication = .5, FricationHertz = hertz, IsPlosive = true };
}
