using Newtonsoft.Json.Linq;
using Quillfen.Engine;
using Quillfen.Packing.Jobs;
using SkiaSharp;

namespace Quillfen.Packing.Texts;

/// <summary>The theme's font in all weights that it asks for ships with the program.</summary>
internal sealed class FontJob(Sources sources)
{
    /// <exception cref="InvalidDataException">
    /// The font is missing. That is told before any job runs, since pictures without letters would stay in the cache.
    /// </exception>
    public Job Make()
    {
        var source = sources.Read<JObject>("theme.json");
        var (theme, text) = (new Theme(source), (JObject)source["text"]!);
        string family = (string)text["family"]!;
        Find(family, SKFontStyle.Normal).Dispose();
        var weights = text.Properties().Where(role => role.Value is JObject).Select(role => theme.Text(role.Name).Weight).Distinct();
        return new("fonts", "builtin", bench => Write(bench, family, weights)) { Inputs = [sources.In("theme.json")] };
    }

    private static void Write(Workbench bench, string family, IEnumerable<int> weights)
    {
        foreach (int weight in weights)
        {
            var style = new SKFontStyle(weight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
            using var face = Find(family, style);
            using var stream = face.OpenStream();
            byte[] content = new byte[stream.Length];
            stream.Read(content, content.Length);
            bench.Write(FormattableString.Invariant($"font_{weight}.otf"), content);
        }
    }

    private static SKTypeface Find(string family, SKFontStyle style) =>
        SKFontManager.Default.MatchFamily(family, style) ?? throw new InvalidDataException(
            $"The font {family} is missing. Install it (since Debian 12 the package fonts-mplus), or name its folder in STARVALE_FONTS.");
}
