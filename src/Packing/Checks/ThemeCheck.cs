using Newtonsoft.Json.Linq;
using Quillfen.Engine;
using SkiaSharp;

namespace Quillfen.Packing.Checks;

/// <summary>Reads every style of the theme, as the game does when it first needs one.</summary>
internal sealed class ThemeCheck(JObject source, Problems problems)
{
    private readonly Theme _theme = Theme.Current = new Theme(source);

    /// <summary>False when a colour can't be read, so that whoever names it would seem to be wrong.</summary>
    public bool Run()
    {
        var wrong = source.Descendants().OfType<JValue>()
            .Where(value => value.Value is string text && text.StartsWith('#') && !SKColor.TryParse(text, out _)).ToList();
        wrong.ForEach(colour => problems.AddSlip(colour, $"\"{colour}\" is no colour like #c8433a"));
        if (wrong.Count > 0)
        {
            return false;
        }

        Check("text", _theme.Text);
        Check("outline", _theme.Outline);
        Check("panel", _theme.Panel);
        Check("control", _theme.Control);
        Check("gauge", _theme.Gauge);
        Check("motion", _theme.Motion);
        return true;
    }

    private void Check(string section, Func<string, object> read)
    {
        foreach (var style in StylesIn(source[section], section == "panel"))
        {
            problems.Read(style, () => read(style.Path[(section.Length + 1)..]));
        }
    }

    /// <summary>Panels may lie in groups, which hold nothing else.</summary>
    private static IEnumerable<JObject> StylesIn(JToken? section, bool hasGroups) => (section?.Children<JProperty>() ?? [])
        .Select(style => style.Value).OfType<JObject>()
        .SelectMany(style => hasGroups && style.PropertyValues().All(part => part is JObject) ? StylesIn(style, hasGroups) : [style]);
}
