/*
 * Flattens the JSON's books into one lookup from label to scene, from which ScenarioRunner takes
 * the rows it parses.
 */
using Newtonsoft.Json;

namespace Quillfen.Engine;

/// <summary>The scenario scripts: books by name, their scenes by label, and each scene's rows.</summary>
public sealed class ScenarioBooks
{
    private readonly Dictionary<string, IReadOnlyList<ScenarioRow>> _scenes = [];

    public IReadOnlyCollection<string> Labels => _scenes.Keys;

    public static ScenarioBooks Read(string json)
    {
        var books = new ScenarioBooks();
        var file = JsonConvert.DeserializeObject<Dictionary<string, Dictionary<string, ScenarioRow[]>>>(json) ?? [];
        foreach (var (book, scenes) in file)
        {
            foreach (var (label, rows) in scenes)
            {
                // Labels of all books share one dictionary, so a label repeated further on
                // replaces the earlier scene. Place counts rows from 1.
                books._scenes[label] = [.. rows.Select((row, i) => row with { Place = $"{book}, {label}, row {i + 1}" })];
            }
        }

        return books;
    }

    public IReadOnlyList<ScenarioRow>? Find(string label) => _scenes.GetValueOrDefault(label);
}
