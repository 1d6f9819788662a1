namespace Quillfen.Game.Framework;

/// <summary>A list that the device keeps as JSON in a preference. The empty text stands for nothing.</summary>
internal static class RememberedList
{
    /// <param name="complaint">Logged when the stored text can't be read; the list is empty then.</param>
    public static List<T> Load<T>(string key, string complaint)
    {
        var text = Preferences.GetString(key);
        try
        {
            return text == "" ? [] : DataJson.Convert<List<T>>(DataJson.ReadToken(text)) ?? [];
        }
        catch (Exception failure) when (failure is JsonException or ArgumentException)
        {
            Log.Error(failure, complaint);
            return [];
        }
    }

    public static void Save<T>(string key, IEnumerable<T> items) => Preferences.Set(key, DataJson.ToToken(items).ToString(Formatting.None));

    public static void Clear(string key) => Preferences.Set(key, "");
}
