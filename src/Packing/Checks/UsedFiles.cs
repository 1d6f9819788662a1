using Quillfen.Engine.Workshop;
using Quillfen.Packing.Jobs;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Checks;

/// <summary>Files under content/ that go into no picture, sound, table or text, and sample cases without a template.</summary>
internal sealed class UsedFiles(Sources sources, GameData data, IReadOnlyList<Job> jobs)
{
    // Lists and versions are read before there are jobs; the style sheet helps whoever draws parts.
    private static readonly string[] Helpers =
    [
        "versions.json", "banners/list.json", "things/list.json", "skills/list.json", "characters/parts/kit.css",
    ];

    public List<string> Unused()
    {
        var used = jobs.SelectMany(job => job.Inputs).Concat(sources.Files("pages", "*.*")).Concat(sources.Files("players", "*.json"))
            .Concat(sources.Files("screens", "*.xml").Select(SampleCases.FileBeside))
            .Concat(data.Files).Concat(Helpers.Select(file => sources.In(file))).ToHashSet();
        return [.. sources.Files("", "*.*").Where(file => !used.Contains(file) && Path.GetFileName(file) != "README.md")];
    }
}
