using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>Reads the sources of the tables as recipes, and remembers which files they are.</summary>
public sealed class TableSources(Sources sources, Problems problems)
{
    private readonly HashSet<string> _used = [];

    /// <summary>Every file that was read.</summary>
    public IReadOnlySet<string> Used => _used;

    /// <summary>One file as an object; an empty one when it can't be read.</summary>
    public JObject Object(string file) => Read(file) as JObject ?? [];

    /// <summary>One file as a recipe.</summary>
    public T Whole<T>(string file) where T : Recipe, new() => Recipe<T>(Object(file)) ?? new T();

    /// <summary>The rows of a table that goes by the numbers by which the game knows them.</summary>
    public IEnumerable<(int Number, JObject Written)> Numbers(IEnumerable<JProperty> table)
    {
        foreach (var row in table)
        {
            if (int.TryParse(row.Name, out var number) && row.Value is JObject written)
            {
                yield return (number, written);
            }
            else
            {
                problems.AddSlip(row,
                    $"a row is {{...}} under its number, not \"{row.Name}\": {row.Value.ToString(Formatting.None)}");
            }
        }
    }

    /// <summary>The members of one file, each as a recipe that knows its name.</summary>
    public List<T> Recipes<T>(string file) where T : Recipe =>
        [.. Object(file).Properties().Select(member => Recipe<T>(member.Value, member.Name)).OfType<T>()];

    /// <summary>All files of a folder, each a recipe named like its file.</summary>
    public List<T> Folder<T>(string folder) where T : Recipe =>
        [.. Files(folder, "*.json").Select(file => Read(file) is { } json ? Recipe<T>(json, Path.GetFileNameWithoutExtension(file)) : null)
            .OfType<T>()];

    /// <summary>The files of a folder in the order of their names.</summary>
    public IEnumerable<string> Files(string folder, string pattern) => sources.Files(folder, pattern);

    public string Text(string file)
    {
        _used.Add(file);
        return File.ReadAllText(file);
    }

    public T? Recipe<T>(JToken json, string id = "") where T : Recipe
    {
        var recipe = SourceJson.As<T>(json, problems);
        if (recipe is not null)
        {
            (recipe.Id, recipe.Json) = (id, json);
        }

        return recipe;
    }

    /// <summary>The rows of a list, each with a number that no other of them has.</summary>
    public List<T> Numbered<T>(JArray list) where T : NumberedRecipe => Numbered(list.Select(json => Recipe<T>(json)).OfType<T>());

    public List<T> Numbered<T>(IEnumerable<T> recipes) where T : NumberedRecipe
    {
        var rows = recipes.ToList();
        var numbers = new RowNumbers(rows.Select(row => row.Number), problems);
        rows.ForEach(row => row.Number = numbers.Take(row.Number, row.At));
        return rows;
    }

    /// <summary>Null when the file can't be read.</summary>
    public JToken? Read(string file)
    {
        _used.Add(sources.In(file));
        return SourceJson.Load(sources.In(file), problems);
    }
}

/// <summary>A short description from which rows are made.</summary>
public abstract class Recipe
{
    [JsonIgnore] public string Id { get; set; } = "";
    [JsonIgnore] public JToken Json { get; set; } = new JObject();
    [JsonIgnore] public SourcePlace At => Json;

    /// <summary>The place of one of its keys.</summary>
    public SourcePlace PlaceOf(string key) => Json[key] ?? Json;
}
