using System.Globalization;

namespace Quillfen.Packing.Sounds;

/// <summary>The settings "name=value" behind an instrument, a part or a layer.</summary>
public sealed class Settings
{
    private readonly Dictionary<string, string> _values = [];

    public Settings(IEnumerable<string> words) => Add(words);

    public void Add(IEnumerable<string> words)
    {
        foreach (var w in words)
        {
            int at = w.IndexOf('=');
            if (at < 1)
            {
                throw new FormatException($"'{w}' is no name=value");
            }

            _values[w[..at]] = w[(at + 1)..];
            // The loudness of a part may be a word. Everything else is told here, where its line is known.
            if (w[..at] != "loud")
            {
                Table(w[..at]);
            }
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

    /// <summary>Reads a file line by line, without its comments.</summary>
    public static void Read(string file, Action<int, string> read)
    {
        foreach (var (number, text) in File.ReadLines(file).Index())
        {
            if (Bare(text) is var line && line.Trim() != "")
            {
                new Place(file, number + 1).Read(() => read(number + 1, line));
            }
        }
    }

    private static string Bare(string line)
    {
        int at = line.IndexOf(" #", StringComparison.Ordinal);
        return line.StartsWith('#') ? "" : at < 0 ? line.TrimEnd() : line[..at].TrimEnd();
    }

    public static string[] Words(string s) => s.Split((char[])[' ', '\t'], StringSplitOptions.RemoveEmptyEntries);
}
