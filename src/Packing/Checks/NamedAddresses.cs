/*
 * Picks addresses out of XML and JSON files by their form alone, whatever element or member holds
 * them, and gives each with its line. Read chooses the reader by the file's extension, and other
 * files yield nothing. Short names of signs are found only in XML and are completed to full
 * addresses.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Quillfen.Packing.Checks;

/// <summary>Finds the pictures and sounds that screens, timelines and data files name.</summary>
public static partial class NamedAddresses
{
    public static readonly string[] Folders = ["screens", "timelines", "particles", "data"];

    /// <summary>
    /// The whole value must fit, so "bgm_title" is found, but not a sentence that mentions it.
    /// </summary>
    [GeneratedRegex("^(icon|fg|spine|voice|item|skill|status|bg|bgm|se|region|poster|banner|effect|confetti|ui)_[A-Za-z0-9_]+$")]
    private static partial Regex Address { get; }

    [GeneratedRegex("^[a-z]+$")]
    private static partial Regex Sign { get; }

    public static IEnumerable<(string Address, int Line)> Read(string file) => Path.GetExtension(file) switch
    {
        ".xml" => ReadXml(file),
        ".json" => ReadJson(File.ReadAllBytes(file)),
        _ => [],
    };

    private static IEnumerable<(string, int)> ReadXml(string file)
    {
        foreach (var element in XElement.Load(file, LoadOptions.SetLineInfo).DescendantsAndSelf())
        {
            // Attributes get the line of their element, even when they are written further down.
            int line = ((IXmlLineInfo)element).LineNumber;
            foreach (var attribute in element.Attributes())
            {
                if (Address.IsMatch(attribute.Value))
                {
                    yield return (attribute.Value, line);
                }

                // sign="gem" becomes ui_sign_gem. A full address such as icon_gem has an
                // underscore, which Sign refuses, so it is not reported a second time.
                if (attribute.Name.LocalName is "sign" or "icon" && Sign.IsMatch(attribute.Value))
                {
                    yield return ("ui_sign_" + attribute.Value, line);
                }
            }

            if (element.Name.LocalName == "sign" && Sign.IsMatch(element.Value))
            {
                yield return ("ui_sign_" + element.Value, line);
            }
        }
    }

    private static List<(string, int)> ReadJson(byte[] content)
    {
        // Gathered in a list because the reader is a ref struct and can't be kept across a yield.
        var found = new List<(string, int)>();
        var options = new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
        var reader = new Utf8JsonReader(content, options);
        while (reader.Read())
        {
            // Only values count; the names of members are another kind of token.
            if (reader.TokenType == JsonTokenType.String && Address.IsMatch(reader.GetString()!))
            {
                found.Add((reader.GetString()!, 1 + content.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n')));
            }
        }

        return found;
    }
}
