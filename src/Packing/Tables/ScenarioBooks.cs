/*
 * Parses plain-text scenes into JSON books that map a label to a list of rows. AddAll hands each
 * file to Read, which sends "@" lines to Command and the rest to Say; both build rows with a
 * person in them through Figure. Speakers must be registered with Know first, since names are
 * looked up while a line is read. Introduce adds scenes from code to the "greetings" book and
 * shares the label check with the files. Mistakes go to the problem list with their place, and
 * reading goes on with a substitute value.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>
/// Turns the written scenes of content/scenarios into books of rows: a command, up to six arguments and a text. A file
/// is a book, "= label" begins a scene, "@command a b" is a row, "name face: text" is somebody speaking and
/// ": text" is told. content/scenarios/README.md lists the commands.
/// </summary>
internal sealed partial class ScenarioBooks(TableSet tables, TableSources sources, Problems problems)
{
    /// <summary>Marks labels among the addresses that rows need.</summary>
    public const string Prefix = "scene ";

    /// <summary>
    /// The name is one run without spaces, and the face is an optional single word after it. "Anna
    /// happy: Hi" gives "Anna", "happy" and "Hi"; ": Hi" gives an empty name. The first colon that
    /// fits ends the head, so later colons stay in the text, and the full-width colon counts too.
    /// </summary>
    [GeneratedRegex(@"^(\S*?)(?:\s+(\w+))?\s*[:：]\s*(.+)$")]
    private static partial Regex Speech { get; }

    /// <summary>Stands for an argument that is left out before a later one.</summary>
    private const string NoArgument = "-";

    /// <summary>
    /// The letter goes into arg2 of a row with a figure. The keys are also listed in the message
    /// about an unknown face.
    /// </summary>
    private static readonly Dictionary<string, string> Faces = new()
    {
        ["calm"] = "a",
        ["happy"] = "b",
        ["angry"] = "c",
        ["hurt"] = "d",
        ["surprised"] = "e",
        ["sad"] = "f",
    };

    /// <summary>
    /// Holds each speaker under the full name and under its last word. A later speaker with the
    /// same key replaces the earlier one.
    /// </summary>
    private readonly Dictionary<string, ScenarioSpeaker> _speakers = [];
    private readonly JObject _books = [];
    /// <summary>
    /// Shared by all books, because "Jump" names a label without its book. A label must therefore
    /// be unique across files, not just within one.
    /// </summary>
    private readonly HashSet<string> _labels = [];

    /// <summary>Books by name: scenes by label, each a list of rows.</summary>
    public JObject Books => _books;

    /// <summary>Lets a character speak under its name and under its given name alone.</summary>
    public void Know(ScenarioSpeaker speaker) => _speakers[speaker.Name] = _speakers[speaker.Name.Split(' ')[^1]] = speaker;

    /// <summary>
    /// The scene in which somebody introduces itself: its story, its first line and one for the player.
    /// </summary>
    public void Introduce(CharacterRecipe character, char card, params string?[] lines)
    {
        var scene = new JArray(
            new JObject { ["command"] = "Bg", ["arg1"] = tables.Needs(Names.Place("story-street"), character.At) },
            new JObject { ["command"] = "Bgm", ["arg1"] = Names.Music("story-calm") },
            new JObject { ["command"] = "Say", ["text"] = character.Story });
        // Null lines are left out, so a caller can pass optional ones without checking them.
        foreach (var line in lines.Where(line => line is not null))
        {
            var row = Figure("Say", ScenarioSpeaker.Of(character), "happy", character.At);
            row["text"] = line;
            scene.Add(row);
        }

        // Book would replace an existing book of that name with an empty one, so an earlier
        // "greetings" is looked for first.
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
            // Counted before blank lines and remarks are skipped, so that a reported place matches
            // the line in the file.
            var at = new SourcePlace(file, ++number);
            // Also removes the "\r" that splitting at "\n" leaves behind in files with Windows
            // line ends.
            var line = raw.Trim();
            if (line == "" || line.StartsWith('#'))
            {
                continue;
            }

            if (line.StartsWith('='))
            {
                // The array is stored while still empty, and the following rows are added to that
                // same array.
                Scene(book, line[1..].Trim(), scene = [], at);
            }
            else if (scene is null)
            {
                problems.Add(at, "a scene begins with \"= label\"");
            }
            else
            {
                var row = line.StartsWith('@') ? Command(line, at) : Say(line, at);
                if (Does(row, "SetGameParameter") && scene.Any(earlier => Does(earlier, "Say")))
                {
                    problems.Add(at, "a scene stores before its first line, so that skipping it changes nothing");
                }

                scene.Add(row.From(at));
            }
        }
    }

    private static bool Does(JToken row, string command) => (string?)row["command"] == command;

    private JObject Book(string name)
    {
        var book = new JObject();
        _books[name] = book;
        return book;
    }

    private void Scene(JObject book, string label, JArray scene, SourcePlace at)
    {
        if (!_labels.Add(label))
        {
            problems.Add(at, $"the scene {label} is written twice");
        }

        // Within one book the later scene replaces the earlier one after the report.
        book[label] = scene;
    }

    private JObject Command(string line, SourcePlace at)
    {
        var words = line[1..].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length > 7)
        {
            problems.Add(at, "a command has six arguments at most");
        }

        if (words is ["Character" or "ShadowMaskCharacter", var name, ..])
        {
            return Figure(words[0], Speaker(name, at), words.ElementAtOrDefault(2), at);
        }

        var row = new JObject { ["command"] = words[0] };
        foreach (var (number, word) in words.Index().Skip(1).Where(one => one.Item != NoArgument))
        {
            row["arg" + number] = Argument(words[0], number, word, at);
        }

        return row;
    }

    private string Argument(string command, int number, string word, SourcePlace at) => (command, number) switch
    {
        ("TitleImage", 1 or 2) => TitleText(word, at),
        ("TitleImage", 3) or ("Timeline" or "SendMessage", 1) => tables.Needs(word, at),
        ("TitleImage", 4) or ("Bg", 1) => tables.Needs(Names.Place(word), at),
        ("Bgm", 1) => tables.Needs(Names.Music(word), at),
        ("Se" or "Ambience", 1) => tables.Needs("se_" + word.Replace('-', '_'), at),
        ("Off", 1) => Speaker(word, at).Resource,
        ("Jump", 1) => tables.Needs(Prefix + word, at)[Prefix.Length..],
        _ => word,
    };

    /// <summary>The title card shows its arguments as they are, so it gets the text in place of the key.</summary>
    private string TitleText(string key, SourcePlace at)
    {
        // The text is looked up at once, so texts have to be in the table set before the books are
        // read.
        if (tables.Texts.TryGetValue(key, out var text))
        {
            return (string)text!;
        }

        problems.Add(at, $"there is no text {key}");
        return key;
    }

    private JObject Say(string line, SourcePlace at)
    {
        var speech = Speech.Match(line);
        if (!speech.Success)
        {
            problems.Add(at, "somebody speaks as \"name face: text\"");
            // An empty row lets Read go on; having no command, it matches nothing in Does.
            return [];
        }

        // "[bell]: text" keeps "bell" as arg3 without looking up a speaker, so nobody has to be
        // known by that name and no figure is shown.
        var row = speech.Groups[1].Value switch
        {
            "" => new JObject { ["command"] = "Say" },
            ['[', .. var voice, ']'] => new JObject { ["command"] = "Say", ["arg3"] = voice },
            var name => Figure("Say", Speaker(name, at), speech.Groups[2].Success ? speech.Groups[2].Value : null, at),
        };
        row["text"] = speech.Groups[3].Value;
        return row;
    }

    /// <summary>
    /// An empty figure asks for no address. The scale is written with the invariant culture, so
    /// 0.62 stays "0.62" on a machine that uses a decimal comma.
    /// </summary>
    private JObject Figure(string command, ScenarioSpeaker speaker, string? mood, SourcePlace at) => new()
    {
        ["command"] = command,
        ["arg1"] = speaker.Resource,
        ["arg2"] = mood is null ? "" : Face(mood, at),
        ["arg3"] = speaker.Name,
        ["arg4"] = speaker.Figure == "" ? "" : tables.Needs(speaker.Figure, at),
        ["arg5"] = speaker.Scale.ToString(CultureInfo.InvariantCulture),
    };

    private string Face(string mood, SourcePlace at)
    {
        if (Faces.TryGetValue(mood, out var face))
        {
            return face;
        }

        problems.Add(at, $"\"{mood}\" is none of the faces {string.Join(", ", Faces.Keys)}");
        return "a";
    }

    private ScenarioSpeaker Speaker(string name, SourcePlace at)
    {
        if (_speakers.TryGetValue(name, out var speaker))
        {
            return speaker;
        }

        // The substitute has no figure, so an unknown name causes this one message and no further
        // one about a missing address.
        problems.Add(at, $"nobody is called {name}");
        return new ScenarioSpeaker(name, name, "", 1);
    }
}
