using System.Text.RegularExpressions;

namespace Quillfen.Packing.Checks;

/// <summary>
/// Finds the text keys in C#: what is passed to GameText.Get, and every other literal in capitals that begins with the same
/// word as a key of the catalog, but for the names of settings (X_KEY).
/// Keys that are put together at run time cannot be seen here.
/// </summary>
internal sealed partial class TextKeysInCode(IEnumerable<string> catalog)
{
    private readonly HashSet<string> _firstWords = [.. catalog.Select(FirstWord)];

    [GeneratedRegex("""(?<call>GameText\.Get\()?"(?<key>[A-Z][A-Z0-9]+(_[A-Z0-9]+)+)"(?!\s*\+)""")]
    private static partial Regex Literal { get; }

    public static IEnumerable<string> Files(Sources sources) =>
        Directory.GetFiles(Path.Combine(sources.Root, "src", "Game"), "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal);

    public IEnumerable<NamedThing> Read(string file, IEnumerable<string> lines) =>
        from line in lines.Index()
        where !line.Item.TrimStart().StartsWith("//", StringComparison.Ordinal)
        from literal in Literal.Matches(line.Item)
        let key = literal.Groups["key"].Value
        where literal.Groups["call"].Success || (_firstWords.Contains(FirstWord(key)) && !key.EndsWith("_KEY", StringComparison.Ordinal))
        select new NamedThing(NamedKind.Text, key, new SourcePlace(file, line.Index + 1));

    private static string FirstWord(string key) => key.Split('_')[0];
}
