using System.Security.Cryptography;
using Quillfen.Packing.Jobs;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Texts;

/// <summary>
/// What is written by hand and travels as it is: screens, timelines, particles and single data files, each under the
/// name of its file. What lies in a folder "builtin" ships with the program, and so do the text catalog and the pieces,
/// of which the first screens are made too.
/// </summary>
internal sealed class TextJobs(Sources sources, GameData data)
{
    private static readonly (string Folder, string Pattern, string Kind)[] Folders =
    [
        ("screens", "*.xml", "screen"), ("timelines", "*.json", "timeline"), ("particles", "*.json", "particles"),
        ("data", "*.json", "data"),
    ];

    public IEnumerable<Job> All()
    {
        foreach (var (folder, pattern, kind) in Folders)
        {
            foreach (var part in sources.Files(folder, pattern).GroupBy(IsBuiltIn))
            {
                string[] files = [.. part];
                yield return new(part.Key ? folder + "-builtin" : folder, part.Key ? "builtin" : "texts", bench =>
                {
                    foreach (string file in files)
                    {
                        Add(bench, file, kind);
                    }
                })
                { Inputs = files };
            }
        }

        string theme = sources.In("theme.json");
        yield return Written("theme", "builtin", "theme", "data", File.ReadAllBytes(theme));
        yield return Written("japanese", "builtin", "Japanese", "text", GameFiles.Write(data.Texts));
        yield return Written("scenarios", "texts", "Scenarios", "data", GameFiles.Write(data.Scenarios));
    }

    private static Job Written(string name, string bundle, string address, string kind, byte[] content) =>
        new(name, bundle, bench => bench.AddFile(address, kind, address + ".json", content))
        {
            Code = Convert.ToHexString(MD5.HashData(content)),
        };

    private bool IsBuiltIn(string file) =>
        Path.GetRelativePath(sources.Content, file).Split(Path.DirectorySeparatorChar).Contains("builtin")
        || Path.GetExtension(file) == ".xml" && ScreenKind(file) == "piece";

    private static void Add(Workbench bench, string file, string kind) => bench.AddFile(
        Path.GetFileNameWithoutExtension(file),
        kind == "screen" ? ScreenKind(file) : kind,
        Path.GetFileName(file),
        File.ReadAllBytes(file));

    /// <summary>The root element says whether a template is a whole scene or a piece of others.</summary>
    private static string ScreenKind(string file) => SourceXml.Load(file).Name.LocalName switch
    {
        "scene" => "scene",
        "piece" => "piece",
        _ => "screen",
    };
}
