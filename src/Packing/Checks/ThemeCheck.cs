using Newtonsoft.Json.Linq;
using Quillfen.Engine;
using SkiaSharp;

namespace Quillfen.Packing.Checks;

/// <summary>Reads every style of the theme, as the game does when it first needs one.</summary>
internal sealed class ThemeCheck(JObject source, Problems problems)
{
    private const string Panel = "like fill alpha stops angle border width dashed radius shadow lip lipHeight sink bulbs beams beam ink";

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

        Check("text", _theme.Text, "size weight line");
        Check("outline", _theme.Outline, "layers", "color width drop");
        Check("panel", _theme.Panel, Panel);
        Check("control", _theme.Control, "normal pressed disabled on sound", Panel);
        Check("gauge", _theme.Gauge, "track fill inset", Panel);
        Check("motion", _theme.Motion, "ms delay stay ease");
        return true;
    }

    /// <param name="keys">What the game knows of a style, and of the parts within it.</param>
    private void Check(string section, Func<string, object> read, string keys, string inner = "")
    {
        foreach (var style in StylesIn(source[section], section == "panel"))
        {
            var unknown = style.Descendants().OfType<JProperty>()
                .Where(member => !(member.Parent == style ? keys : inner).Split(' ').Append("use").Contains(member.Name)).ToList();
            foreach (var member in unknown)
            {
                problems.AddSlip(member,
                    $"there is no \"{member.Name}\" here, only {(member.Parent == style ? keys : inner).Replace(" ", ", ")}");
            }

            if (unknown.Count == 0)
            {
                problems.Read(style, () => read(style.Path[(section.Length + 1)..]));
            }
        }
    }

    /// <summary>Panels may lie in groups, which hold nothing else.</summary>
    private static IEnumerable<JObject> StylesIn(JToken? section, bool hasGroups) => (section?.Children<JProperty>() ?? [])
        .Select(style => style.Value).OfType<JObject>()
        .SelectMany(style => hasGroups && style.PropertyValues().All(part => part is JObject) ? StylesIn(style, hasGroups) : [style]);
}
