using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>Reads the source files and keeps the file and line of every value.</summary>
public sealed class TableSources(string content, Problems problems)
{
    private readonly HashSet<string> _used = [];

    /// <summary>Every file that was read, relative to the content.</summary>
    public IReadOnlySet<string> Used => _used;

    /// <summary>One file as an object; an empty one when it can't be read.</summary>
    public JObject Object(string file) => Read(file) as JObject ?? [];

    /// <summary>One file as a recipe.</summary>
    public T Whole<T>(string file) where T : Recipe, new() => Recipe<T>("", Object(file)) ?? new T();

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
        [.. Object(file).Properties().Select(Recipe<T>).OfType<T>()];

    /// <summary>All files of a folder, each a recipe named like its file.</summary>
    public List<T> Folder<T>(string folder) where T : Recipe =>
        [.. Files(folder, "*.json").Select(file => Read(file) is { } json ? Recipe<T>(Path.GetFileNameWithoutExtension(file), json) : null)
            .OfType<T>()];

    /// <summary>The files of a folder in the order of their names, relative to the content.</summary>
    public IEnumerable<string> Files(string folder, string pattern)
    {
        var path = Path.Combine(content, folder);
        if (!Directory.Exists(path))
        {
            return [];
        }

        return Directory.GetFiles(path, pattern, SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(content, file)).Order(StringComparer.Ordinal);
    }

    public bool Exists(string file) => File.Exists(Path.Combine(content, file));

    public string Text(string file)
    {
        _used.Add(file);
        return File.ReadAllText(Path.Combine(content, file));
    }

    public T? Recipe<T>(JProperty member) where T : Recipe => Recipe<T>(member.Name, member.Value);

    public T? Recipe<T>(string id, JToken json) where T : Recipe
    {
        var recipe = As<T>(json);
        if (recipe is not null)
        {
            (recipe.Id, recipe.Json) = (id, json);
        }

        return recipe;
    }

    /// <summary>The rows of a list, each with a number that no other of them has.</summary>
    public List<T> Numbered<T>(JArray list) where T : NumberedRecipe => Numbered(list.Select(json => Recipe<T>("", json)).OfType<T>());

    public List<T> Numbered<T>(IEnumerable<T> recipes) where T : NumberedRecipe
    {
        var rows = recipes.ToList();
        var numbers = new RowNumbers(rows.Select(row => row.Number), problems);
        rows.ForEach(row => row.Number = numbers.Take(row.Number, row.At));
        return rows;
    }

    /// <summary>A part of the sources as a record.</summary>
    public T? As<T>(JToken json) where T : class => SourceJson.As<T>(json, problems);

    /// <summary>Null when the file can't be read.</summary>
    public JToken? Read(string file)
    {
        var name = "content/" + file.Replace('\\', '/');
        if (Exists(file))
        {
            return SourceJson.Load(Text(file), name, problems);
        }

        problems.AddSlip(new Place(name, 1), "this file is missing");
        return null;
    }
}

/// <summary>A short description from which rows are made.</summary>
public abstract class Recipe
{
    [JsonIgnore] public string Id { get; set; } = "";
    [JsonIgnore] public JToken Json { get; set; } = new JObject();
    [JsonIgnore] public Place At => Place.Of(Json);

    /// <summary>The place of one of its keys.</summary>
    public Place PlaceOf(string key) => Place.Of(Json[key] ?? Json);
}
