/*
 * Converts text by the wanted type through a table of readers that all callers share and Register
 * extends. Read tries the table first, then enums, then lists, whose parts go through Read again.
 * CanRead follows the same cases and has to be asked first; the template reader takes a "no" to
 * mean that the text names ids.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using Newtonsoft.Json;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Turns the text of an attribute into a value. Numbers, colours and styles may be names of the theme.</summary>
public static class TemplateValues
{
    private static readonly char[] Spaces = [' ', ','];

    /// <summary>
    /// An int goes through Number, so it may be a theme's measure or a share, and "2.9" becomes 2.
    /// A long is parsed directly, because a float can't hold each large whole number exactly.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Func<string, object?>> Readers = new()
    {
        [typeof(string)] = text => text,
        [typeof(bool)] = text => Truth(text),
        [typeof(int)] = text => (int)Number(text),
        [typeof(long)] = text => long.Parse(text, CultureInfo.InvariantCulture),
        [typeof(float)] = text => Number(text),
        [typeof(double)] = text => (double)Number(text),
        [typeof(Vector2)] = text => Pair(text),
        [typeof(Edges)] = text => EdgesOf(text),
        [typeof(SKColorF)] = text => (SKColorF)Theme.Current.Color(text),
        [typeof(SKColor)] = text => Theme.Current.Color(text),
        [typeof(SKColor[])] = text => text.Split('|').SelectMany(Theme.Current.Colors).ToArray(),
        [typeof(Corners)] = text => Corners.Read(Theme.Current, text),
        [typeof(TextOutline)] = text => Theme.Current.Outline(text),
        [typeof(Keys)] = text => JsonConvert.DeserializeObject<Keys>(text),
        [typeof(AssetReference)] = text => new AssetReference(text),
    };

    /// <summary>Registers a converter for another type.</summary>
    public static void Register<T>(Func<string, T> read) => Readers[typeof(T)] = text => read(text);

    /// <summary>
    /// A list is readable when its elements are. A new case here needs its counterpart in Read.
    /// </summary>
    public static bool CanRead(Type type) =>
        Readers.ContainsKey(Bare(type)) || Bare(type).IsEnum || (ElementOf(type) is { } element && CanRead(element));

    public static object? Read(Type type, string text)
    {
        // An int? is read as an int, so the table needs no entries for nullable types.
        type = Bare(type);
        // The table comes first, so a registered reader replaces the general handling of an enum
        // or list; SKColor[] relies on this, as one part may give several colours.
        if (Readers.TryGetValue(type, out var read))
        {
            return read(text);
        }

        if (type.IsEnum)
        {
            return Enum.Parse(type, text, ignoreCase: true);
        }

        // Only a type that CanRead accepts may get here, since any other has no element type.
        return ReadList(type, ElementOf(type)!, text);
    }

    /// <summary>"true" or "false", or whether two words are the same: "home=quest".</summary>
    public static bool Truth(string text) =>
        text.IndexOf('=') is > -1 and var at ? text[..at] == text[(at + 1)..] : bool.Parse(text);

    /// <summary>A number, a measure of the theme, or a share such as "68/136".</summary>
    public static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
        : text.IndexOf('/') is > 0 and var at ? Number(text[..at]) / Number(text[(at + 1)..])
        : Theme.Current.Measure(text);

    /// <summary>
    /// Spaces and commas separate alike and in any run: "4, 8" gives 4 and 8. An empty text gives
    /// no numbers, which Pair and EdgesOf reject.
    /// </summary>
    public static float[] Numbers(string text) =>
        [.. text.Split(Spaces, StringSplitOptions.RemoveEmptyEntries).Select(Number)];

    /// <summary>
    /// One number counts for both axes: "8" gives (8, 8).
    /// </summary>
    public static Vector2 Pair(string text) => Numbers(text) switch
    {
        [var both] => new Vector2(both),
        [var x, var y] => new Vector2(x, y),
        _ => throw new FormatException($"'{text}' is not one or two numbers"),
    };

    /// <summary>
    /// Two numbers are horizontal and vertical: "4 8" gives 4 at the left and right, 8 at the top
    /// and bottom. Three are refused.
    /// </summary>
    public static Edges EdgesOf(string text) => Numbers(text) switch
    {
        [var all] => new Edges(all),
        [var x, var y] => new Edges(x, y, x, y),
        [var left, var top, var right, var bottom] => new Edges(left, top, right, bottom),
        _ => throw new FormatException($"'{text}' is not one, two or four numbers"),
    };

    private static Type Bare(Type type) => Nullable.GetUnderlyingType(type) ?? type;

    /// <summary>
    /// Only arrays and exactly List&lt;&gt; count as lists; null means that the type is neither.
    /// </summary>
    private static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    /// <summary>Lists are separated by bars, because texts may contain spaces.</summary>
    private static object ReadList(Type type, Type element, string text)
    {
        // Parts are trimmed and empty ones dropped, so "a | b||c" gives three values and an empty
        // text an empty list.
        var parts = text.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        // The array has the real element type, because the constructor of a List<int> accepts an
        // int[] but no object[].
        var values = Array.CreateInstance(element, parts.Length);
        for (var i = 0; i < parts.Length; i++)
        {
            values.SetValue(Read(element, parts[i]), i);
        }

        // As the variable is typed Array, it is passed as one argument, the sequence to copy, and
        // not spread out as separate arguments.
        return type.IsArray ? values : Activator.CreateInstance(type, values)!;
    }
}
