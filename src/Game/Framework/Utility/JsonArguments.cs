using System.Collections;

namespace Quillfen.Game.Framework;

/// <summary>
/// Reads the arguments and results of windows and scenes. Their factories write values in several ways, and all are taken:
/// plain JSON, numbers and names as text, JSON as text (also inside a list), and "null" or {} for nothing.
/// </summary>
/// <param name="owner">The window or scene, named in errors.</param>
public readonly struct JsonArguments(JObject? json, string owner)
{
    public bool Has(string key) => json?[key] is not null;

    /// <summary>A value that must be there. A list that is written as nothing is empty.</summary>
    /// <exception cref="ArgumentException">It is missing, nothing, or of another type.</exception>
    public T Read<T>(string key) => Convert(key, typeof(T)) is T value ? value : throw Fault(key, "is missing");

    /// <summary>A value that may be missing or nothing.</summary>
    public T Read<T>(string key, T otherwise) => Convert(key, typeof(T)) is T value ? value : otherwise;

    private object? Convert(string key, Type type)
    {
        try
        {
            return json?[key] is { } token ? Convert(token, Nullable.GetUnderlyingType(type) ?? type) : null;
        }
        catch (Exception failure) when (failure is JsonException or FormatException or ArgumentException or OverflowException)
        {
            throw Fault(key, "is no " + type.Name, failure);
        }
    }

    private ArgumentException Fault(string key, string what, Exception? cause = null) =>
        new($"The argument \"{key}\" of {owner} {what}", cause);

    private static object? Convert(JToken token, Type type)
    {
        var value = type == typeof(string) ? token : Unwrap(token);
        if (ElementOf(type) is { } element)
        {
            var items = IsNothing(value) ? [] : value as JArray ?? throw new FormatException("Not a list");
            return DataJson.Convert(element == typeof(string) ? items : new JArray(items.Select(Unwrap)), type);
        }

        return IsNothing(value) && type != typeof(JObject) ? null : DataJson.Convert(value, type);
    }

    private static JToken Unwrap(JToken token) =>
        token is JValue { Value: string text } && text is "null" or ['{' or '[', ..] ? DataJson.ReadToken(text) : token;

    private static bool IsNothing(JToken token) => token is JValue { Value: null } or JObject { Count: 0 };

    private static Type? ElementOf(Type type) =>
        type.GetElementType()
        ?? (type.GenericTypeArguments is [var element] && type.IsAssignableTo(typeof(IEnumerable)) ? element : null);
}
