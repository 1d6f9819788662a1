using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>
/// Colour slots of a character. Shade, light and line are computed, so that every part is lit the same way.
/// </summary>
public sealed class Palette
{
    private readonly Dictionary<string, SKColor> _slots = new()
    {
        ["skin"] = Hex("#ffe2cc"),
        ["hair"] = Hex("#b5573b"),
        ["eye"] = Hex("#b4562c"),
        ["main"] = Hex("#d9503f"),
        ["second"] = Hex("#39485f"),
        ["accent"] = Hex("#f3b33d"),
        ["metal"] = Hex("#d8b878"),
        ["white"] = Hex("#fff6ea"),
        ["dark"] = Hex("#5a4038"),
        ["ink"] = Hex("#3b2230"),
        ["mouth"] = Hex("#8f3038"),
        ["tongue"] = Hex("#f28d7c"),
        ["leaf"] = Hex("#7da64a"),
        ["flame"] = Hex("#ff9a3c"),
        ["glow"] = Hex("#ffe9a0"),
        ["lash"] = Hex("#4a2430"),
        ["blush"] = Hex("#ff9d86"),
        ["feature"] = Hex("#9a4a3e"),
        ["sclera"] = Hex("#fffaf2"),
        ["lime"] = Hex("#ffe884"),
    };

    /// <summary>What a recipe may give a colour.</summary>
    public static IReadOnlyCollection<string> Slots { get; } = [.. new Palette()._slots.Keys];

    /// <summary>Whether a text is a colour, or a slot with or without a tone.</summary>
    public static bool Knows(string colour) => colour.StartsWith('#') ? SKColor.TryParse(colour, out _)
        : colour.Split('-') is [var slot, .. var tone] && Slots.Contains(slot) && (tone is [] || tone is [var one] && Tones.Contains(one));

    private static readonly string[] Tones = ["shade", "deep", "light", "line"];

    public Palette(IEnumerable<KeyValuePair<string, string>>? colours = null)
    {
        foreach (var (slot, value) in colours ?? [])
        {
            _slots[slot] = value.StartsWith('#') ? Hex(value) : this[value];
        }

        _slots.TryAdd("hand", _slots["skin"]);
        _slots.TryAdd("legs", Shade(Shade(_slots["second"])));
        _slots.TryAdd("brow", Mix(Shade(_slots["hair"]), Line(_slots["hair"]), 0.55f));
    }

    private static SKColor Hex(string s) => SKColor.Parse(s);

    public SKColor this[string name]
    {
        get
        {
            if (name.StartsWith('#'))
            {
                return Hex(name);
            }

            int dash = name.IndexOf('-');
            if (dash < 0)
            {
                return _slots[name];
            }

            var c = _slots[name[..dash]];
            return name[(dash + 1)..] switch
            {
                "shade" => Shade(c),
                "deep" => Shade(Shade(c)),
                "light" => Light(c),
                "line" => Line(c),
                var t => throw new ArgumentException($"unknown tone {t}"),
            };
        }
    }

    public static SKColor Shade(SKColor c)
    {
        var (l, ch, h) = ToLch(c);
        return FromLch(l * (0.76f + 0.12f * l * l), ch + 0.045f * l * l * l, Toward(h, 0.14f));
    }

    /// <summary>What to multiply a colour with to get its shade.</summary>
    public static SKColor ShadeTint(SKColor c)
    {
        var s = Shade(c);
        static byte Part(byte a, byte b) => (byte)Math.Clamp(255 * (a + 1) / (b + 1), 60, 255);
        return new(Part(s.Red, c.Red), Part(s.Green, c.Green), Part(s.Blue, c.Blue));
    }

    public static SKColor Mix(SKColor a, SKColor b, float t) =>
        new(
            (byte)(a.Red + (b.Red - a.Red) * t), (byte)(a.Green + (b.Green - a.Green) * t),
            (byte)(a.Blue + (b.Blue - a.Blue) * t));

    public static SKColor Light(SKColor c)
    {
        var (l, ch, h) = ToLch(c);
        return FromLch(l + (1 - l) * 0.36f, ch * 0.98f, h + Turn(h, h is > 150 and < 330 ? 225 : 95) * 0.16f);
    }

    public static SKColor Line(SKColor c)
    {
        var (l, ch, h) = ToLch(c);
        return FromLch(0.17f + l * 0.20f, Math.Clamp(ch * 0.8f, 0.06f, 0.10f), Toward(h, 0.42f));
    }

    // Shadows lean to plum from the warm side and to violet from the cool side.
    private static float Toward(float h, float k) => h + Turn(h, h is > 115 and < 300 ? 285 : 355) * k;
    private static float Turn(float from, float to) => ((to - from) % 360 + 540) % 360 - 180;

    private static (float L, float C, float H) ToLch(SKColor c)
    {
        static double Lin(byte v)
        {
            double x = v / 255.0;
            return x <= 0.04045 ? x / 12.92 : Math.Pow((x + 0.055) / 1.055, 2.4);
        }
        double r = Lin(c.Red), g = Lin(c.Green), b = Lin(c.Blue);
        double l = Math.Cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
        double m = Math.Cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
        double s = Math.Cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
        double L = 0.2104542553 * l + 0.7936177850 * m - 0.0040720468 * s;
        double A = 1.9779984951 * l - 2.4285922050 * m + 0.4505937099 * s;
        double B = 0.0259040371 * l + 0.7827717662 * m - 0.8086757660 * s;
        return ((float)L, (float)Math.Sqrt(A * A + B * B), (float)((Math.Atan2(B, A) * 180 / Math.PI + 360) % 360));
    }

    private static SKColor FromLch(float L, float C, float H)
    {
        double a = C * Math.Cos(H * Math.PI / 180), b = C * Math.Sin(H * Math.PI / 180);
        double l = Math.Pow(L + 0.3963377774 * a + 0.2158037573 * b, 3);
        double m = Math.Pow(L - 0.1055613458 * a - 0.0638541728 * b, 3);
        double s = Math.Pow(L - 0.0894841775 * a - 1.2914855480 * b, 3);
        static byte Gam(double x)
        {
            x = Math.Clamp(x, 0, 1);
            return (byte)Math.Round(255 * (x <= 0.0031308 ? 12.92 * x : 1.055 * Math.Pow(x, 1 / 2.4) - 0.055));
        }
        return new SKColor(
            Gam(4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s),
            Gam(-1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s),
            Gam(-0.0041960863 * l - 0.7034186147 * m + 1.7076147010 * s));
    }
}
