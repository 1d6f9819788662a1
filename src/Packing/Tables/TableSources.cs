using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>Reads the source files and keeps the file and line of every value.</summary>
public sealed class TableSources(string content, Problems problems)
{
    private static readonly JsonLoadSettings Loading = new()
    {
        CommentHandling = CommentHandling.Ignore,
        LineInfoHandling = LineInfoHandling.Load,
        DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error,
    };

    private static readonly JsonSerializer Strict = JsonSerializer.Create(new JsonSerializerSettings
    {
        DateParseHandling = DateParseHandling.None,
        MissingMemberHandling = MissingMemberHandling.Error,
        Converters = { new TokenKeeper() },
    });

    private readonly HashSet<string> _used = [];

    /// <summary>Every file that was read, relative to the content.</summary>
    public IReadOnlySet<string> Used => _used;

    /// <summary>One file as an object; an empty one when it can't be read.</summary>
    public JObject Object(string file) => Read(file) as JObject ?? [];

    /// <summary>The members of one file, each as a recipe that knows its name.</summary>
    public List<T> Recipes<T>(string file) where T : Recipe =>
        [.. Object(file).Properties().Select(Recipe<T>).OfType<T>()];

    /// <summary>All files of a folder, each a recipe named like its file.</summary>
    public List<T> Folder<T>(string folder) where T : Recipe =>
        [.. Files(folder, "*.json").Select(file => Recipe<T>(Path.GetFileNameWithoutExtension(file), Object(file)))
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

    /// <summary>A part of the sources as a record. A key that the record does not know is a problem.</summary>
    public T? As<T>(JToken json) where T : class
    {
        try
        {
            return json.ToObject<T>(Strict);
        }
        catch (JsonException error)
        {
            problems.Add(Place.Of(json) with { Line = LineOf(error) ?? Place.Of(json).Line }, error.Message);
            return null;
        }
    }

    private JToken? Read(string file)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(Text(file))) { DateParseHandling = DateParseHandling.None };
            var root = JToken.Load(reader, Loading);
            root.AddAnnotation(new SourceFile("content/" + file.Replace('\\', '/')));
            return root;
        }
        catch (Exception error) when (error is JsonException or IOException)
        {
            problems.Add(new Place("content/" + file, LineOf(error) ?? 1), error.Message);
            return null;
        }
    }

    private static int? LineOf(Exception error) => error switch
    {
        JsonReaderException reader => reader.LineNumber,
        JsonSerializationException serializer when serializer.LineNumber > 0 => serializer.LineNumber,
        _ => null,
    };

    /// <summary>Hands out the tokens of the source itself, so that their place stays known.</summary>
    private sealed class TokenKeeper : JsonConverter
    {
        public override bool CanConvert(Type type) => typeof(JToken).IsAssignableFrom(type);

        public override object? ReadJson(JsonReader reader, Type type, object? value, JsonSerializer serializer)
        {
            var token = ((JTokenReader)reader).CurrentToken;
            reader.Skip();
            return token is null || type.IsInstanceOfType(token)
                ? token
                : throw new JsonSerializationException($"expected {type.Name[1..].ToLowerInvariant()} at {token.Path}");
        }

        public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
            throw new NotSupportedException();
    }
}

/// <summary>A short description from which rows are made.</summary>
public abstract class Recipe
{
    [JsonIgnore] public string Id { get; set; } = "";
    [JsonIgnore] public JToken Json { get; set; } = new JObject();
    [JsonIgnore] public Place At => Place.Of(Json);
}

internal sealed record SourceFile(string Name);

/// <summary>A location in the source files.</summary>
public sealed record Place(string File, int Line)
{
    public static Place Of(JToken token)
    {
        var file = token.Root.Annotation<SourceFile>()?.Name ?? "content";
        for (var at = token; at is not null; at = at.Parent)
        {
            if (((IJsonLineInfo)at).HasLineInfo())
            {
                return new Place(file, ((IJsonLineInfo)at).LineNumber);
            }
        }

        return new Place(file, 1);
    }

    public override string ToString() => $"{File}({Line})";
}

/// <summary>What is wrong with the sources, a line each.</summary>
public sealed class Problems
{
    private readonly List<string> _lines = [];

    public IReadOnlyList<string> Lines => _lines;

    public void Add(Place at, string message) => _lines.Add($"{at}: {message}");

    public void Add(JToken at, string message) => Add(Place.Of(at), message);

    /// <summary>The number of a name that the game counts from 0. A name that isn't in the list is a problem.</summary>
    public int Index(string[] names, string name, Place at)
    {
        var index = Array.IndexOf(names, name);
        if (index < 0)
        {
            Add(at, $"\"{name}\" is none of {string.Join(", ", names)}");
        }

        return Math.Max(index, 0);
    }
}
