/*
 * Builds the instruments from a text file and hands them out by name. Unindented lines open an
 * entry with name, model and settings; indented ones extend the latest entry, as strokes for a
 * drum and as settings otherwise.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>All instruments of instruments.txt.</summary>
internal sealed class Orchestra
{
    private readonly Dictionary<string, Instrument> _instruments = [];

    public Orchestra(string file)
    {
        var entries = new List<Entry>();
        SoundText.Read(file, line =>
        {
            if (!line.IsIndented)
            {
                entries.Add(new Entry(line.Number, line.Words[0], line.Words[1], new Settings(line.Words.Skip(2)), []));
            }
            else if (entries[^1].Model == "drum")
            {
                // Strokes stay raw text because DrumInstrument splits them itself, by first letter
                // and ";".
                entries[^1].Strokes.Add(line.Text.Trim());
            }
            else
            {
                entries[^1].Settings.Add(line.Words);
            }
        });
        // Instruments are made only after the whole file is read, when each entry has all its
        // lines. If a name occurs twice, the later entry wins.
        foreach (var entry in entries)
        {
            new SourcePlace(file, entry.Line).Read(() => _instruments[entry.Name] = Make(entry));
        }
    }

    public Instrument this[string name] =>
        _instruments.TryGetValue(name, out var instrument) ? instrument : throw new FormatException($"there is no instrument '{name}'");

    private static Instrument Make(Entry entry) => entry.Model switch
    {
        "wind" => new WindInstrument(entry.Settings),
        "string" => new StringInstrument(entry.Settings),
        "bar" => new BarInstrument(entry.Settings),
        "drum" => new DrumInstrument(entry.Settings, entry.Strokes),
        _ => throw new FormatException($"there is no model '{entry.Model}'"),
    };

    private sealed record Entry(int Line, string Name, string Model, Settings Settings, List<string> Strokes);
}
