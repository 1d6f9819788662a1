namespace Quillfen.Catalog;

/// <summary>Every text that the player sees, by key, in one language.</summary>
public partial class TextBundle
{
    public const string JAPANESE = "Japanese";

    private const string TipsPrefix = "TIPS_";

    private static readonly Dictionary<string, TextBundle> Bundles = [];
    private static readonly TextBundle Empty = new();

    private Dictionary<string, string> _messages = [];

    /// <summary>The texts of the current language; empty until they are loaded.</summary>
    public static TextBundle Instance => GetBundle(GetLanguage()) ?? Empty;

    public static string GetLanguage() => LocalizeSetting.Language.ToString();

    public static TextBundle? GetBundle(string language) => Bundles.GetValueOrDefault(language);

    /// <summary>Looks up a key case-insensitively; an empty string for an unknown key.</summary>
    public string GetText(string? key)
    {
        if (key == null)
        {
            return "";
        }

        if (_messages.TryGetValue(key, out var text) || _messages.TryGetValue(key.ToUpperInvariant(), out text))
        {
            return text;
        }

        Log.Info("Not Found GameText. key = {0}", key.ToUpperInvariant());
        return "";
    }

    public bool HasText(string key) => _messages.ContainsKey(key);

    /// <summary>Translates a Japanese text to this language; returns it unchanged when the catalog lacks it.</summary>
    public string GetLocalizeText(string japanese)
    {
        var key = GetBundle(JAPANESE)?.SearchTextKey(japanese);
        return string.IsNullOrEmpty(key) ? japanese : GetText(key);
    }

    /// <summary>The first key with exactly this text; an empty string when there is none.</summary>
    public string SearchTextKey(string text) => _messages.FirstOrDefault(message => message.Value == text).Key ?? "";

    public IReadOnlyCollection<string> GetAllKeys() => _messages.Keys;

    /// <summary>Null when the catalog has no tips.</summary>
    public string? GetRandomTipsTextKey() =>
        _messages.Keys.Where(key => key.StartsWith(TipsPrefix, StringComparison.Ordinal)).Random();
}
