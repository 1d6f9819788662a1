using Newtonsoft.Json.Linq;
using Quillfen.Packing.Jobs;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Checks;

/// <summary>
/// Reads all of content/, and the text keys in the game's code, and
/// tells what is broken, as "file(line): error": faults in the data, pictures, sounds, texts
/// and classes that are named and do not exist, files that nothing uses,
/// and quests and missions that nobody can ever play or fulfil.
/// </summary>
public sealed class ContentCheck(Sources sources, GameData data, IReadOnlyList<Job> jobs, IReadOnlyList<Made> made)
{
    /// <summary>Where the server's data names classes of the game; elsewhere "class" is a word of its own.</summary>
    private static readonly string[] ServerTables = ["quests", "roguelike"];

    private readonly HashSet<string> _addresses = [.. made.SelectMany(m => m.Assets.Select(a => a.Address))];

    public IEnumerable<string> Run() =>
    [
        .. ProblemsOf(sources, data), .. MissingAssets(), .. UnknownRecords(), .. MissingInFiles(), .. MissingInCode(), .. Unused(),
    ];

    /// <summary>What is wrong with the data itself, whatever pictures and sounds there are.</summary>
    public static IReadOnlyList<string> ProblemsOf(Sources sources, GameData data) =>
        [.. data.Problems, .. new QuestConditionCheck(sources, data).Run(), .. new MissionCheck(data).Run()];

    // Music is named without the part that plays.
    private bool HasAsset(string address) => _addresses.Contains(address) || _addresses.Contains(address + "_loop");

    private IEnumerable<string> MissingAssets() =>
        from named in data.Addresses where !HasAsset(named.Key) select $"{named.Value}: there is no {named.Key}";

    private IEnumerable<string> UnknownRecords() =>
        from table in data.Tables.Values.Concat(ServerTables.Select(name => data.Server[name]))
        from named in table.SelfAndDescendants().OfType<JProperty>()
        where named.Name == "class" && !GameClasses.HasRecord((string?)named.Value ?? "")
        select $"{TableSet.PlaceOf(named)}: there is no class {named.Value}";

    private IEnumerable<string> MissingInFiles() =>
        from file in NamedThings.Folders.SelectMany(f => sources.Files(f, "*.*")).Append(sources.In("theme.json"))
        from named in NamedThings.Read(file)
        let missing = Missing(named)
        where missing != null
        select $"{Short(file)}({named.Line}): {missing}";

    private IEnumerable<string> MissingInCode()
    {
        var keys = new TextKeysInCode(data.Texts.Keys);
        return from file in TextKeysInCode.Files(sources)
               from named in keys.Read(File.ReadLines(file))
               where !data.Texts.ContainsKey(named.Name)
               select $"{Short(file)}({named.Line}): {Missing(named)}";
    }

    private string? Missing(NamedThing named) => named.Kind switch
    {
        NamedKind.Text => data.Texts.ContainsKey(named.Name) ? null : $"there is no text {named.Name}",
        NamedKind.Class => GameClasses.HasComponent(named.Name) ? null : $"there is no class {named.Name}",
        _ => HasAsset(named.Name) ? null : $"there is no {named.Name}",
    };

    private IEnumerable<string> Unused() =>
        new UsedFiles(sources, data, jobs).Unused().Select(file => $"{Short(file)}(1): nothing uses this file");

    private string Short(string file) => Path.GetRelativePath(sources.Root, file).Replace('\\', '/');
}
