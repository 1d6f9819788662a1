using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>
/// Colour slots of a character. Shade, light and line are computed, so that every part is lit the same way.
/// </summary>
internal sealed class Palette
{
    private static readonly Dictionary<string, Func<SKColor, SKColor>> Tones = new()
    {
        ["shade"] = Shade,
        ["deep"] = colour => Shade(Shade(colour)),
        ["light"] = Light,
        ["line"] = Line,
    };

    private readonly Dictionary<string, SKColor> _slots = new()
    {
        ["skin"] = SKColor.Parse("#ffe2cc"),
        ["hair"] = SKColor.Parse("#b5573b"),
        ["eye"] = SKColor.Parse("#b4562c"),
        ["main"] = SKColor.Parse("#d9503f"),
        ["second"] = SKColor.Parse("#39485f"),
        ["accent"] = SKColor.Parse("#f3b33d"),
        ["metal"] = SKColor.Parse("#d8b878"),
        ["white"] = SKColor.Parse("#fff6ea"),
        ["dark"] = SKColor.Parse("#5a4038"),
        ["ink"] = SKColor.Parse("#3b2230"),
        ["mouth"] = SKColor.Parse("#8f3038"),
        ["tongue"] = SKColor.Parse("#f28d7c"),
        ["leaf"] = SKColor.Parse("#7da64a"),
        ["flame"] = SKColor.Parse("#ff9a3c"),
        ["glow"] = SKColor.Parse("#ffe9a0"),
        ["lash"] = SKColor.Parse("#4a2430"),
        ["blush"] = SKColor.Parse("#ff9d86"),
        ["feature"] = SKColor.Parse("#9a4a3e"),
        ["sclera"] = SKColor.Parse("#fffaf2"),
        ["lime"] = SKColor.Parse("#ffe884"),
    };

    /// <param name="colours">What a recipe changes: by slot a colour like "#c8433a", or another slot.</param>
    public Palette(IEnumerable<KeyValuePair<string, string>>? colours = null)
    {
        foreach (var (slot, colour) in colours ?? [])
        {
            _slots[slot] = this[colour];
        }

        _slots.TryAdd("hand", _slots["skin"]);
        _slots.TryAdd("legs", Shade(Shade(_slots["second"])));
        _slots.TryAdd("brow", Mix(Shade(_slots["hair"]), Line(_slots["hair"]), 0.55f));
    }

    /// <summary>What a recipe may give a colour.</summary>
    public static IReadOnlyCollection<string> Slots { get; } = [.. new Palette()._slots.Keys];

    /// <summary>Whether a text is a colour, or a slot with or without a tone.</summary>
    public static bool Knows(string colour) => colour.StartsWith('#') ? SKColor.TryParse(colour, out _)
        : colour.Split('-') is [var slot, .. var tones] && Slots.Contains(slot)
            && (tones is [] || tones is [var tone] && Tones.ContainsKey(tone));

    /// <summary>A colour like "#c8433a", a slot, or a slot with a tone like "hair-shade".</summary>
    public SKColor this[string colour]
    {
        get
        {
            if (colour.StartsWith('#'))
            {
                return SKColor.Parse(colour);
            }

            string[] words = colour.Split('-', 2);
            var plain = _slots[words[0]];
            return words.Length == 1 ? plain
                : Tones.TryGetValue(words[1], out var tone) ? tone(plain)
                : throw new ArgumentException($"unknown tone {words[1]}");
        }
    }

    public static SKColor Shade(SKColor colour)
    {
        var (l, chroma, hue) = Oklch.Of(colour);
        return new Oklch(l * (0.76f + 0.12f * l * l), chroma + 0.045f * l * l * l, TowardsShadow(hue, 0.14f)).ToColour();
    }

    public static SKColor Light(SKColor colour)
    {
        var (l, chroma, hue) = Oklch.Of(colour);
        float sunny = hue is > 150 and < 330 ? 225 : 95;
        return new Oklch(l + (1 - l) * 0.36f, chroma * 0.98f, hue + Turn(hue, sunny) * 0.16f).ToColour();
    }

    /// <summary>The ink round a form of this colour.</summary>
    public static SKColor Line(SKColor colour)
    {
        var (l, chroma, hue) = Oklch.Of(colour);
        return new Oklch(0.17f + l * 0.20f, Math.Clamp(chroma * 0.8f, 0.06f, 0.10f), TowardsShadow(hue, 0.42f)).ToColour();
    }

    /// <summary>What to multiply a colour with to get its shade.</summary>
    public static SKColor ShadeTint(SKColor colour)
    {
        var shade = Shade(colour);
        return new(Ratio(shade.Red, colour.Red), Ratio(shade.Green, colour.Green), Ratio(shade.Blue, colour.Blue));
        static byte Ratio(byte part, byte whole) => (byte)Math.Clamp(255 * (part + 1) / (whole + 1), 60, 255);
    }

    /// <param name="share">How much of the other colour is in it, from 0 to 1.</param>
    public static SKColor Mix(SKColor one, SKColor other, float share) =>
        new(
            (byte)(one.Red + (other.Red - one.Red) * share), (byte)(one.Green + (other.Green - one.Green) * share),
            (byte)(one.Blue + (other.Blue - one.Blue) * share));

    // Shadows lean to plum from the warm side and to violet from the cool side.
    private static float TowardsShadow(float hue, float share) => hue + Turn(hue, hue is > 115 and < 300 ? 285 : 355) * share;

    /// <summary>The shorter way round the circle of hues, in degrees.</summary>
    private static float Turn(float from, float to) => ((to - from) % 360 + 540) % 360 - 180;
}
