/*
 * Reads one XML or JSON source file and yields the asset addresses and text keys in it, each with
 * the place where it stands. Read picks the reader by extension. Both readers use Kind, which
 * judges a value by its spelling alone, and add what only a member's name or path can tell. No
 * state is kept between files.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Checks;

/// <summary>What a written file asks the game for.</summary>
internal enum NamedKind { Asset, Text }

internal readonly record struct NamedThing(NamedKind Kind, string Name, SourcePlace At);

/// <summary>Finds the pictures, sounds and texts that screens, timelines and data files name.</summary>
internal static partial class NamedThings
{
    public static readonly string[] Folders = ["screens", "timelines", "particles", "data"];

    [GeneratedRegex("^(icon|fg|spine|voice|item|skill|status|bg|bgm|se|region|poster|banner|effect|confetti|ui)_[A-Za-z0-9_]+$")]
    private static partial Regex Address { get; }

    [GeneratedRegex("(Address|SceneName)$")]
    private static partial Regex AddressMember { get; }

    [GeneratedRegex("^[A-Z]{2,}(_[A-Z0-9]+)+$")]
    private static partial Regex TextKey { get; }

    [GeneratedRegex("^[a-z]+$")]
    private static partial Regex Sign { get; }

    /// <summary>
    /// The file is loaded during this call, but its names are worked out only as the caller
    /// enumerates. The extension is compared with its case, so ".XML" yields nothing.
    /// </summary>
    public static IEnumerable<NamedThing> Read(string file) => Path.GetExtension(file) switch
    {
        ".xml" => ReadXml(file),
        ".json" => ReadJson(file),
        _ => [],
    };

    private static IEnumerable<NamedThing> ReadXml(string file) =>
        from element in SourceXml.Load(file).DescendantsAndSelf()
        from named in Names(element)
        select new NamedThing(named.Kind, named.Name, SourceXml.At(element));

    private static IEnumerable<(NamedKind Kind, string Name)> Names(XElement element)
    {
        foreach (var attribute in element.Attributes())
        {
            string name = attribute.Name.LocalName;
            // A bare lower-case word is short for a sign: icon="check" becomes ui_sign_check.
            // icon="icon_hero" has an underscore, so it falls through to Kind and stays as
            // written.
            if (name is "sign" or "icon" && Sign.IsMatch(attribute.Value))
            {
                yield return (NamedKind.Asset, "ui_sign_" + attribute.Value);
            }
            else if (Kind(attribute.Value) is { } kind)
            {
                yield return (kind, attribute.Value);
            }
            else if (AddressMember.IsMatch(name) && !attribute.Value.StartsWith('{'))
            {
                yield return (NamedKind.Asset, attribute.Value);
            }
        }

        // Only the element's own text nodes are taken: ReadXml visits child elements by
        // themselves, so deeper text would be named twice.
        foreach (string text in element.Nodes().OfType<XText>().Select(node => node.Value.Trim()))
        {
            if (element.Name.LocalName == "sign" && Sign.IsMatch(text))
            {
                yield return (NamedKind.Asset, "ui_sign_" + text);
            }
            else if (TextKey.IsMatch(text))
            {
                yield return (NamedKind.Text, text);
            }
        }
    }

    /// <summary>Whether a text can only be the address of a picture or a sound.</summary>
    public static bool IsAddress(string text) => Address.IsMatch(text);

    private static NamedKind? Kind(string value) =>
        Address.IsMatch(value) ? NamedKind.Asset : TextKey.IsMatch(value) ? NamedKind.Text : null;

    /// <summary>
    /// Loading problems go to a list that is dropped here, and a null result names nothing. The
    /// root's "template" and strings under its "pictures" list are assets however they are spelt.
    /// </summary>
    private static IEnumerable<NamedThing> ReadJson(string file) =>
        from value in SourceJson.Load(file, new Problems())?.SelfAndDescendants().OfType<JValue>() ?? []
        where value.Type == JTokenType.String
        let text = (string)value!
        let kind = value.Path is "template" || value.Path.StartsWith("pictures[", StringComparison.Ordinal) ? NamedKind.Asset : Kind(text)
        where kind is not null
        select new NamedThing(kind.Value, text, value);
}
