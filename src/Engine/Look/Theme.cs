using System.Globalization;
using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// The look of the interface by role: colours, measures, text, panels, buttons. Screens name roles; the values stand in
/// one file.
/// </summary>
public sealed class Theme
{
    private readonly Dictionary<string, SKColor> _colors = [];
    private readonly Dictionary<string, float> _measures = [];

    public Theme(JObject source)
    {
        Source = source;
        foreach (var section in source.Properties())
        {
            Collect(section.Value, section.Name);
        }
    }

    public static Theme Current { get; set; } = new([]);

    public JObject Source { get; }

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

    /// <summary>A length by its role: "screen.margin", "radius.middle".</summary>
    public float Measure(string role) =>
        _measures.TryGetValue(role, out var measure) ? measure : throw new FormatException($"the theme has no measure '{role}'");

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

    /// <summary>The colours of the section "color" go by their bare names.</summary>
    private static string Role(string path) =>
        path.StartsWith("color.", StringComparison.Ordinal) ? path["color.".Length..].Replace(".value", "") : path;
}
