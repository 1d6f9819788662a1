using Quillfen.Packing.Characters;
using Quillfen.Packing.Places;
using Quillfen.Packing.Things;

namespace Quillfen.Packing.Checks;

/// <summary>Drawings, parts and recipes that nothing refers to.</summary>
public sealed class UsedFiles(Sources sources)
{
    public IEnumerable<string> Unused()
    {
        var used = new HashSet<string>(Characters());
        foreach (string folder in (string[])["things", "skills", "marks"])
        {
            used.UnionWith(
                Sources.Json<Entry[]>(sources.In(folder, "list.json")).Select(e => sources.In(folder, e.Id + ".svg")));
        }

        return ((string[])["characters", "things", "skills", "marks"])
            .SelectMany(folder => sources.Files(folder, "*.svg")).Where(file => !used.Contains(file));
    }

    // Neighbours who watch are put together from parts as well.
    private IEnumerable<string> Characters()
    {
        var kit = new Kit(sources.In("characters"));
        return kit.Ids.SelectMany(kit.FilesOf).Concat(Crowd.Guests().SelectMany(kit.FilesOf));
    }
}
