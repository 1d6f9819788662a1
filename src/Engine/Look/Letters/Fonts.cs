using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// Font look-up. The theme names the family; a machine without it falls back to the bundled font, then to any with
/// Japanese glyphs. A character that the family lacks comes from any font that has it.
/// </summary>
public static class Fonts
{
    private const int Kana = 'あ';

    private static readonly Dictionary<(string Family, int Weight), FontFace> Faces = [];
    private static readonly Dictionary<(int Letter, int Weight), FontFace> Substitutes = [];
    private static readonly List<SKTypeface> Shipped = [];
    private static bool _hasComplained;

    /// <summary>Registers the font files of a folder, for machines on which they are not installed.</summary>
    public static void Ship(string folder) =>
        Shipped.AddRange(Directory.GetFiles(folder, "*.otf").Select(file => SKTypeface.FromFile(file)).OfType<SKTypeface>());

    internal static FontFace Main(int weight)
    {
        var family = Theme.Current.FontFamily;
        if (!Faces.TryGetValue((family, weight), out var face))
        {
            Faces[(family, weight)] = face = new FontFace(Find(family, weight));
        }

        return face;
    }

    /// <summary>The face that has a glyph for a character.</summary>
    internal static FontFace For(int letter, int weight)
    {
        var main = Main(weight);
        if (letter < 0x80 || main.Has(letter))
        {
            return main;
        }

        if (!Substitutes.TryGetValue((letter, weight), out var face))
        {
            var found = SKFontManager.Default.MatchCharacter(null, Style(weight), ["ja"], letter);
            Substitutes[(letter, weight)] = face = found is null ? main : Known(found, weight);
        }

        return face;
    }

    /// <summary>The letter itself or, where no font has it, one that reads the same: wide letters have narrow twins.</summary>
    internal static char Drawable(char letter, int weight)
    {
        var twin = letter switch
        {
            '〇' => '○',
            >= '！' and <= '～' => (char)(letter - '！' + '!'),
            _ => letter,
        };
        return twin == letter || For(letter, weight).Has(letter) ? letter : twin;
    }

    private static FontFace Known(SKTypeface typeface, int weight)
    {
        if (!Faces.TryGetValue((typeface.FamilyName, weight), out var face))
        {
            Faces[(typeface.FamilyName, weight)] = face = new FontFace(typeface);
        }

        return face;
    }

    private static SKTypeface Find(string family, int weight)
    {
        var manager = SKFontManager.Default;
        if (family.Length > 0 && manager.MatchFamily(family, Style(weight)) is { } wanted && wanted.FamilyName == family)
        {
            return wanted;
        }

        // Each weight of a family has a name of its own in its file.
        if (Shipped.Where(face => face.FamilyName.StartsWith(family, StringComparison.Ordinal))
            .MinBy(face => Math.Abs(face.FontWeight - weight)) is { } own)
        {
            return own;
        }

        var next = manager.MatchCharacter(null, Style(weight), ["ja"], Kana);
        if (family.Length > 0 && !_hasComplained)
        {
            _hasComplained = true;
            Log.Error("The font '{0}' is not installed; '{1}' takes its place", family, next?.FamilyName ?? "none");
        }

        return next ?? SKTypeface.Default;
    }

    private static SKFontStyle Style(int weight) => new(weight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
}
