using System.Xml;
using System.Xml.Linq;
using Quillfen.Packing.Jobs;

namespace Quillfen.Packing.Texts;

/// <summary>
/// What is written by hand and travels as it is: screens, timelines, particles, scenarios and single data files, each under
/// the name of its file. What lies in a folder "builtin" ships with the program.
/// </summary>
public sealed class TextJobs(Sources sources)
{
    static readonly (string Folder, string Pattern, string Kind)[] Folders =
    [
        ("screens", "*.xml", "screen"), ("timelines", "*.json", "timeline"), ("particles", "*.json", "particles"),
        ("scenarios", "*.*", "text"), ("data", "*.json", "data"),
    ];

    public IEnumerable<Job> All()
    {
        foreach (var (folder, pattern, kind) in Folders)
            foreach (var part in sources.Files(folder, pattern).GroupBy(IsBuiltIn))
            {
                string[] files = [.. part];
                yield return new(part.Key ? folder + "-builtin" : folder, part.Key ? "builtin" : "texts", bench =>
                {
                    foreach (string file in files) Add(bench, file, kind);
                })
                { Inputs = files };
            }

        string theme = sources.In("theme.json");
        yield return new("theme", "builtin", b => b.File("theme", "data", "theme.json", File.ReadAllBytes(theme))) { Inputs = [theme] };
        yield return new("japanese", "builtin", b => b.File("Japanese", "text", "Japanese.json", TextCatalog.Merge(sources)))
        {
            Inputs = sources.Files("texts", "*.json"),
        };
    }

    bool IsBuiltIn(string file) =>
        Path.GetRelativePath(sources.Content, file).Split(Path.DirectorySeparatorChar).Contains("builtin");

    static void Add(Workbench bench, string file, string kind) => bench.File(
        Path.GetFileNameWithoutExtension(file), kind == "screen" ? ScreenKind(file) : kind, Path.GetFileName(file), File.ReadAllBytes(file));

    /// <summary>The root element says whether a template is a whole scene.</summary>
    static string ScreenKind(string file)
    {
        try
        {
            return XElement.Load(file).Name.LocalName.Equals("scene", StringComparison.OrdinalIgnoreCase) ? "scene" : "screen";
        }
        catch (XmlException e)
        {
            throw new InvalidDataException($"{file}({e.LineNumber}): {e.Message}", e);
        }
    }
}
