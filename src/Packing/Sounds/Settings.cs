using System.Globalization;

namespace Quillfen.Packing.Sounds;

/// <summary>The settings "name=value" behind an instrument, a part or a layer.</summary>
public sealed class Settings
{
    private readonly Dictionary<string, string> _values = [];

    public Settings(IEnumerable<string> words)
    {
        foreach (var w in words)
        {
            int at = w.IndexOf('=');
            if (at < 1)
            {
                throw new FormatException($"'{w}' is no name=value");
            }

            _values[w[..at]] = w[(at + 1)..];
        }
    }

    public static double Number(string s) =>
        double.TryParse(s, CultureInfo.InvariantCulture, out var v)
            ? v
            : throw new FormatException($"'{s}' is no number");

    public double this[string name, double or] => _values.TryGetValue(name, out var v) ? Number(v) : or;
    public string Text(string name, string or = "") => _values.GetValueOrDefault(name, or);

    /// <summary>Values like "1200:6:2,3000:-3".</summary>
    public double[][] Table(string name, string or = "") =>
        Text(name, or).Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(e => e.Split(':').Select(Number).ToArray())
            .ToArray();

    /// <summary>Lines without comments, with their numbers, for messages.</summary>
    public static IEnumerable<(int Number, string Text)> Lines(string file) =>
        File.ReadLines(file).Select((t, i) => (i + 1, Bare(t))).Where(l => l.Item2.Trim() != "");

    private static string Bare(string line)
    {
        int at = line.IndexOf(" #", StringComparison.Ordinal);
        return line.StartsWith('#') ? "" : at < 0 ? line.TrimEnd() : line[..at].TrimEnd();
    }

    public static string[] Words(string s) => s.Split((char[])[' ', '\t'], StringSplitOptions.RemoveEmptyEntries);
}
