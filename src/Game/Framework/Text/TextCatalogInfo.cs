using System.Globalization;

namespace Quillfen.Catalog;

/// <summary>One language file of a catalog: its hash and its size in bytes.</summary>
public readonly record struct TextPropertyInfo(string PropertyFileName, string Hash, int Size);

/// <summary>The list of language files on the server or on the device.</summary>
public readonly record struct TextCatalogInfo(IReadOnlyList<TextPropertyInfo> Info)
{
    /// <summary>Parses a JSON object that maps file names to "hash@size".</summary>
    /// <exception cref="JsonException">The text is not in that format.</exception>
    public static TextCatalogInfo Parse(string json)
    {
        var files = DataJson.ReadObject(json).Properties().Where(file => IsLanguageFile(file.Name));
        return new TextCatalogInfo(files.Select(file => ReadEntry(file.Name, file.Value.ToString())).ToList());
    }

    /// <summary>The entries of this catalog that the local one lacks, or whose file is missing or damaged.</summary>
    public List<TextPropertyInfo> CheckUpdateMaster(IReadOnlyList<TextPropertyInfo> local) =>
        Info.Where(entry => !local.Contains(entry) || !IsOnDevice(entry)).ToList();

    private static bool IsOnDevice(TextPropertyInfo entry) =>
        FileOperator.GetMD5Hash(TextBundle.PATH_PREFIX + entry.PropertyFileName) is { Length: > 0 } digest
        && digest.Equals(entry.Hash, StringComparison.OrdinalIgnoreCase);

    private static bool IsLanguageFile(string name) =>
        Enum.GetNames<LocalizeSetting.LanguageEnum>().Any(language => name == language + TextBundle.PROPERTY_SUFFIX);

    private static TextPropertyInfo ReadEntry(string name, string value)
    {
        var parts = value.Split('@');
        _ = int.TryParse(parts.ElementAtOrDefault(1), NumberStyles.Integer, CultureInfo.InvariantCulture, out var size);
        return new TextPropertyInfo(name, parts[0], size);
    }
}
