namespace Quillfen.Packing.Sounds;

/// <summary>The settings "name=value" behind an instrument, a part or a layer.</summary>
internal sealed class Settings
{
    private readonly Dictionary<string, string> _values = [];

    public Settings(IEnumerable<string> words) => Add(words);

    /// <summary>The words before the first setting, and the settings.</summary>
    public static (string[] Words, Settings Settings) Split(IEnumerable<string> words)
    {
        string[] plain = [.. words.TakeWhile(word => !word.Contains('='))];
        return (plain, new Settings(words.Skip(plain.Length)));
    }

    public void Add(IEnumerable<string> words)
    {
        foreach (string word in words)
        {
            int sign = word.IndexOf('=');
            if (sign < 1)
            {
                throw new FormatException($"'{word}' is no name=value");
            }

            string name = word[..sign];
            _values[name] = word[(sign + 1)..];
            // The loudness of a part may be a word. Everything else must be numbers; here the line of a slip is known.
            if (name != "loud")
            {
                Table(name);
            }
        }
    }

    public double this[string name, double or] => _values.TryGetValue(name, out string? value) ? SoundText.Number(value) : or;

    public string Text(string name, string or = "") => _values.GetValueOrDefault(name, or);

    /// <summary>Rows of numbers like "1200:6:2,3000:-3".</summary>
    public double[][] Table(string name, string or = "") =>
        [
            .. Text(name, or).Split(',', StringSplitOptions.RemoveEmptyEntries)
                .Select(row => row.Split(':').Select(SoundText.Number).ToArray())
        ];
}
