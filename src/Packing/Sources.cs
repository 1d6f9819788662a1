using System.Text.Json;

namespace Quillfen.Packing;

/// <summary>Where the sources of the content lie, and how their data files are read.</summary>
public sealed class Sources
{
    private static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    public Sources(string root) => Root = root;

    /// <summary>The folder of the project.</summary>
    public string Root { get; }

    public string Content => Path.Combine(Root, "content");

    /// <summary>What packing makes; never committed.</summary>
    public string Made => Path.Combine(Root, ".build");

    public string In(params string[] parts) => Path.Combine([Content, .. parts]);

    public IEnumerable<string> Files(string folder, string pattern) => Directory.Exists(In(folder))
        ? Directory.GetFiles(In(folder), pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        : [];

    /// <summary>The project around a folder.</summary>
    public static Sources Find(string from)
    {
        for (var folder = new DirectoryInfo(from); folder != null; folder = folder.Parent)
        {
            if (File.Exists(Path.Combine(folder.FullName, "Starvale.slnx")))
            {
                return new Sources(folder.FullName);
            }
        }

        throw new DirectoryNotFoundException($"{from} does not lie in the project.");
    }

    public static T Json<T>(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllText(file), Options)
                ?? throw new InvalidDataException($"{file}: the file is empty");
        }
        catch (JsonException e)
        {
            throw new InvalidDataException($"{file}({e.LineNumber + 1}): {e.Message}", e);
        }
    }
}
