using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>
/// Turns the written scenes of content/scenarios into books of rows: a command, up to six arguments and a text. A file
/// is a book, "= label" begins a scene, "@command a b" is a row, "name face: text" is somebody speaking and
/// ": text" is told.
/// </summary>
public sealed partial class ScenarioBooks(TableSet tables, TableSources sources, Problems problems)
{
    /// <summary>Marks labels among the addresses that rows need.</summary>
    public const string Prefix = "story:";

    [GeneratedRegex(@"^(\S*?)(?:\s+(\w+))?\s*[:：]\s*(.+)$")]
    private static partial Regex Speech { get; }

    private static readonly Dictionary<string, string> Faces = new()
    {
        ["calm"] = "a",
        ["happy"] = "b",
        ["angry"] = "c",
        ["hurt"] = "d",
        ["surprised"] = "e",
        ["sad"] = "f",
    };

    private readonly Dictionary<string, string> _speakers = [];
    private readonly JObject _books = [];
    private readonly HashSet<string> _labels = [];

    /// <summary>Books by name: scenes by label, each a list of rows.</summary>
    public JObject Books => _books;

    public IReadOnlySet<string> Labels => _labels;

    /// <summary>Lets a character speak under its name and under its given name alone.</summary>
    public void Know(string name, string resource)
    {
        _speakers[name] = resource;
        _speakers[name.Split(' ')[^1]] = resource;
    }

    /// <summary>
    /// The scene in which somebody introduces itself: its story, its first line and one for the player.
    /// </summary>
    public void Introduce(CharacterRecipe character, char card, params string?[] lines)
    {
        var scene = new JArray(
            new JObject { ["command"] = "Bg", ["arg1"] = tables.Needs(Names.Place("story-street"), character.At) },
            new JObject { ["command"] = "Bgm", ["arg1"] = Names.Music("story-calm") },
            new JObject { ["command"] = "Say", ["text"] = character.Story });
        foreach (var line in lines.Where(line => line is not null))
        {
            scene.Add(new JObject
            {
                ["command"] = "Say",
                ["arg1"] = character.Resource,
                ["arg2"] = "b",
                ["text"] = line
            });
        }

        var book = _books["greetings"] as JObject ?? Book("greetings");
        Scene(book, $"greeting_{character.Resource}_{card}", scene, character.At);
    }

    public void AddAll()
    {
        foreach (var file in sources.Files("scenarios", "*.txt"))
        {
            Read(file);
        }
    }

    private void Read(string file)
    {
        var book = Book(Path.GetFileNameWithoutExtension(file));
        JArray? scene = null;
        var number = 0;
        foreach (var raw in sources.Text(file).Split('\n'))
        {
            var at = new Place("content/" + file, ++number);
            var line = raw.Trim();
            if (line == "" || line.StartsWith('#'))
            {
                continue;
            }

            if (line.StartsWith('='))
            {
                Scene(book, line[1..].Trim(), scene = [], at);
            }
            else if (scene is null)
            {
                problems.Add(at, "a scene begins with \"= label\"");
            }
            else
            {
                scene.Add(line.StartsWith('@') ? Command(line, at) : Say(line, at));
            }
        }
    }

    private JObject Book(string name)
    {
        var book = new JObject();
        _books[name] = book;
        return book;
    }

    private void Scene(JObject book, string label, JArray scene, Place at)
    {
        if (!_labels.Add(label))
        {
            problems.Add(at, $"the scene {label} is written twice");
        }

        book[label] = scene;
    }

    private JObject Command(string line, Place at)
    {
        var words = line[1..].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length > 7)
        {
            problems.Add(at, "a command has six arguments at most");
        }

        var row = new JObject { ["command"] = words[0] };
        for (var i = 1; i < words.Length; i++)
        {
            row["arg" + i] = Argument(words[0], i, words[i], at);
        }

        return row;
    }

    private string Argument(string command, int number, string word, Place at) => command switch
    {
        "TitleImage" when number < 3 => TitleText(word, at),
        "TitleImage" when number == 3 => tables.Needs(word, at),
        "TitleImage" => tables.Needs(Names.Place(word), at),
        "Bg" => tables.Needs(Names.Place(word), at),
        "Bgm" => Music(word, at),
        "Se" => tables.Needs("se_" + word.Replace('-', '_'), at),
        "Off" => Speaker(word, at),
        _ => word,
    };

    private string TitleText(string key, Place at)
    {
        if (!tables.Texts.ContainsKey(key))
        {
            problems.Add(at, $"there is no text {key}");
        }

        return key;
    }

    private string Music(string word, Place at)
    {
        tables.Needs(Names.Music(word) + "_loop", at);
        return Names.Music(word);
    }

    private JObject Say(string line, Place at)
    {
        var speech = Speech.Match(line);
        if (!speech.Success)
        {
            problems.Add(at, "somebody speaks as \"name face: text\"");
            return [];
        }

        var row = new JObject { ["command"] = "Say" };
        if (speech.Groups[1].Value is { Length: > 0 } name)
        {
            row["arg1"] = Speaker(name, at);
        }

        if (speech.Groups[2].Success)
        {
            row["arg2"] = Face(speech.Groups[2].Value, at);
        }

        row["text"] = speech.Groups[3].Value;
        return row;
    }

    private string Face(string mood, Place at)
    {
        if (Faces.TryGetValue(mood, out var face))
        {
            return face;
        }

        problems.Add(at, $"\"{mood}\" is none of the faces {string.Join(", ", Faces.Keys)}");
        return "a";
    }

    private string Speaker(string name, Place at)
    {
        if (_speakers.TryGetValue(name, out var resource))
        {
            return resource;
        }

        problems.Add(at, $"nobody is called {name}");
        return name;
    }
}
