using Newtonsoft.Json.Linq;

namespace Quillfen.Packing;

/// <summary>Where the sources of the content lie, and how their data files are read.</summary>
public sealed class Sources(string root)
{
    /// <summary>The folder of the project.</summary>
    public string Root => root;

    public string Content => Path.Combine(Root, "content");

    /// <summary>What packing makes; never committed.</summary>
    public string Made => Path.Combine(Root, ".build");

    public string In(params string[] parts) => Path.Combine([Content, .. parts]);

    public IEnumerable<string> Files(string folder, string pattern) => Directory.Exists(In(folder))
        ? Directory.GetFiles(In(folder), pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        : [];

    /// <summary>The project around a folder.</summary>
    public static Sources Find(string from = ".")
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

    /// <summary>All data files of a kind, as they are written. What their record doesn't know or can't take is told.</summary>
    public List<JToken> ReadAll<T>(string folder, string pattern, Problems problems)
    {
        var all = Files(folder, pattern).Select(file => SourceJson.Load(file, problems)).OfType<JToken>().ToList();
        all.ForEach(json => SourceJson.As<T>(json, problems));
        return all;
    }

    /// <summary>A data file as a record; its name begins below the content.</summary>
    /// <exception cref="InvalidDataException">All that is wrong with it, a line each.</exception>
    public T Read<T>(string file) where T : class
    {
        var problems = new Problems();
        var value = SourceJson.Load(In(file), problems) is { } json ? SourceJson.As<T>(json, problems) : null;
        return problems.Lines.Count == 0 && value is not null ? value
            : throw new InvalidDataException(string.Join('\n', problems.Lines));
    }
}
