using Quillfen.Packing.Jobs;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Checks;

/// <summary>
/// Reads all of content/ and tells what is broken, as "file(line): error": faults in the data, pictures and sounds that
/// are named and not made, and files that nothing uses.
/// </summary>
public sealed class ContentCheck(Sources sources, GameData data, IReadOnlyList<Made> made)
{
    private readonly HashSet<string> _addresses = [.. made.SelectMany(m => m.Assets.Select(a => a.Address))];

    public IEnumerable<string> Run() => [.. data.Problems, .. MissingInTables(), .. MissingInTexts(), .. Unused()];

    // Music is named without the part that plays.
    private bool Exists(string address) => _addresses.Contains(address) || _addresses.Contains(address + "_loop");

    private IEnumerable<string> MissingInTables() =>
        from named in data.Addresses where !Exists(named.Key) select $"{named.Value}: there is no {named.Key}";

    private IEnumerable<string> MissingInTexts() =>
        from file in NamedAddresses.Folders.SelectMany(f => sources.Files(f, "*.*")).Append(sources.In("theme.json"))
        from named in NamedAddresses.Read(file)
        where !Exists(named.Address)
        select $"{Short(file)}({named.Line}): there is no {named.Address}";

    private IEnumerable<string> Unused() =>
        new UsedFiles(sources).Unused().Select(file => $"{Short(file)}(1): nothing uses this file");

    private string Short(string file) => Path.GetRelativePath(sources.Root, file).Replace('\\', '/');
}
