using System.Collections.Concurrent;
using System.Globalization;
using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// The UI's colours, measures, text styles, panels, controls, animations and sounds by role. Screens name roles; the
/// values are in one file.
/// </summary>
public sealed class Theme
{
    private readonly Dictionary<string, SKColor> _colors = [];
    private readonly Dictionary<string, float> _measures = [];
    private readonly ConcurrentDictionary<(string Section, string Name), object> _styles = [];

    public Theme(JObject source)
    {
        Source = source;
        FontFamily = (string?)source.SelectToken("text.family") ?? "";
        foreach (var section in source.Properties())
        {
            Collect(section.Value, section.Name);
        }
    }

    public static Theme Current { get; set; } = new([]);

    /// <summary>A radius that gives a pill shape.</summary>
    public const float Round = 999;

    public JObject Source { get; }

    /// <summary>Cached, because text layout needs it for every glyph. Empty if the theme names none.</summary>
    internal string FontFamily { get; }

    /// <summary>The default text colour, where no panel sets one.</summary>
    public SKColor DefaultInk => _colors.GetValueOrDefault("ink", SKColors.Black);

    /// <summary>A colour by its role: "ink", "element.fire.main"; with a share of opacity: "ink/0.5".</summary>
    public SKColor Color(string role)
    {
        var slash = role.IndexOf('/');
        var name = slash < 0 ? role : role[..slash];
        if (!_colors.TryGetValue(name, out var color))
        {
            throw new FormatException($"the theme has no colour '{name}'");
        }

        return slash < 0 ? color : color.WithAlpha((byte)(255 * float.Parse(role[(slash + 1)..], CultureInfo.InvariantCulture)));
    }

    /// <summary>One colour, or all of a gradient: "light", "battle.popup.damage.fill".</summary>
    public IEnumerable<SKColor> Colors(string role) => Source.SelectToken(role.Split('/')[0]) is JArray all
        ? all.Select(color => AnyColor((string)color!))
        : [Color(role)];

    /// <summary>A length by its role: "screen.margin", "radius.middle".</summary>
    public float Measure(string role) =>
        _measures.TryGetValue(role, out var measure) ? measure : throw new FormatException($"the theme has no measure '{role}'");

    /// <summary>Size and weight of letters: "heading".</summary>
    public TextRole Text(string role) => Style("text", role, TextRole.Read);

    /// <summary>A text outline or shadow: "Black", "White_Double".</summary>
    public TextOutline Outline(string name) => Style("outline", name, TextOutline.Read);

    /// <summary>A box: "paper", "velvet", "tag.cherry".</summary>
    public PanelStyle Panel(string name) => Style("panel", name, PanelStyle.Read);

    /// <summary>A button or toggle in all its states: "primary", "segment".</summary>
    public ControlStyle Control(string kind) => Style("control", kind, ControlStyle.Read);

    public GaugeStyle Gauge(string kind) => Style("gauge", kind, GaugeStyle.Read);

    /// <summary>An animation's duration and easing: "press", "popupIn".</summary>
    public MotionStyle Motion(string role) => Style("motion", role, MotionStyle.Read);

    /// <summary>The address of the sound for a role: "decide". Empty if the role has no sound.</summary>
    public string Sound(string role) => (string?)Source.SelectToken("sound." + role) ?? "";

    /// <summary>Whether a section has a style of that name.</summary>
    internal bool Has(string section, string name) => Source.SelectToken($"{section}.{name}") is JObject;

    /// <summary>A colour as the theme's own file and texts write it: a role, or #RRGGBB.</summary>
    internal SKColor AnyColor(string text) =>
        text.StartsWith('#') && SKColor.TryParse(text, out var color) ? color : Color(text);

    private T Style<T>(string section, string name, Func<Theme, JObject, T> read)
        where T : class
    {
        if (_styles.TryGetValue((section, name), out var known))
        {
            return (T)known;
        }

        var source = Source.SelectToken($"{section}.{name}") as JObject
            ?? throw new FormatException($"the theme has no {section} '{name}'");
        return (T)_styles.GetOrAdd((section, name), read(this, source));
    }

    private void Collect(JToken token, string path)
    {
        switch (token)
        {
            case JObject inner:
                foreach (var property in inner.Properties())
                {
                    Collect(property.Value, $"{path}.{property.Name}");
                }

                break;
            case JValue { Type: JTokenType.String } text when SKColor.TryParse((string)text!, out var color):
                _colors[Role(path)] = color;
                break;
            case JValue { Type: JTokenType.Integer or JTokenType.Float } number:
                _measures[path] = (float)number;
                break;
        }
    }

    /// <summary>Colours in the section "color" are named without a prefix.</summary>
    private static string Role(string path) =>
        path.StartsWith("color.", StringComparison.Ordinal) ? path["color.".Length..].Replace(".value", "") : path;
}
