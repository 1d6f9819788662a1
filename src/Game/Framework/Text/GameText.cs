using System.Globalization;

namespace Quillfen.Catalog;

/// <summary>Texts of the current language, by key. A key without a text gives the empty text.</summary>
public static class GameText
{
    public static string Get(string? key) => TextBundle.Instance.GetText(key);

    /// <summary>For a text that only some records have: null, and nothing logged, when the key has none.</summary>
    public static string? Find(string key) => TextBundle.Instance.HasText(key) ? Get(key) : null;

    /// <summary>With the values in the places of {0}, {1} and so on.</summary>
    public static string Get(string key, params ReadOnlySpan<object?> values) =>
        string.Format(CultureInfo.InvariantCulture, Get(key), values);
}
