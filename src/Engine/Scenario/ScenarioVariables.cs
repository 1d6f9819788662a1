using System.Globalization;
using System.Text.RegularExpressions;

namespace Quillfen.Engine;

/// <summary>Scenario variables by name: strings, integers, floats and booleans.</summary>
public sealed partial class ScenarioVariables
{
    private readonly Dictionary<string, object> _values = [];

    /// <summary>Creates or overwrites a variable.</summary>
    public void Set<T>(string name, T value)
        where T : notnull => _values[name] = value;

    public T Get<T>(string name, T otherwise)
        where T : notnull => _values.GetValueOrDefault(name) is T value ? value : otherwise;

    /// <summary>Whether the variable reads as this word, in any letter case: "12", "true".</summary>
    public bool Is(string name, string word) => string.Equals(AsText(name), word, StringComparison.OrdinalIgnoreCase);

    /// <summary>Replaces each {name} with its value, which is never read as markup. An unknown name stays as it is.</summary>
    public string Fill(string text) =>
        Mention.Replace(text, found => AsText(found.Groups[1].Value) is { } value ? Text.Plain(value) : found.Value);

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Mention { get; }

    private string? AsText(string name) =>
        _values.TryGetValue(name, out var value) ? Convert.ToString(value, CultureInfo.InvariantCulture) : null;
}
