using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Quillfen.Engine;

/// <summary>
/// An element's inner text, including rich-text tags such as &lt;br/&gt; and &lt;color is="light"&gt;.
/// </summary>
internal static partial class TemplateText
{
    private static readonly string[] Marks = ["br", "b", "color", "size"];

    /// <summary>Null when there is nothing but elements.</summary>
    public static string? Of(XElement element)
    {
        if (!element.Nodes().Any(node => node is XText text ? !string.IsNullOrWhiteSpace(text.Value) : IsMark(node)))
        {
            return null;
        }

        var words = new StringBuilder();
        Write(element, words);
        return words.ToString().Trim();
    }

    /// <summary>Whether an element is a rich-text tag in its parent's text rather than an object.</summary>
    public static bool IsMark(XNode node) => node is XElement element && Marks.Contains(element.Name.LocalName);

    private static void Write(XElement element, StringBuilder words)
    {
        foreach (var node in element.Nodes())
        {
            if (node is XText text)
            {
                words.Append(LineEnd().Replace(text.Value, ""));
            }
            else if (node is XElement mark && IsMark(mark))
            {
                var name = mark.Name.LocalName;
                words.Append('<').Append(name).Append(mark.FirstAttribute is { } value ? "=" + value.Value : "").Append('>');
                Write(mark, words);
                words.Append(name == "br" ? "" : $"</{name}>");
            }
        }
    }

    /// <summary>A line break in the source adds no space between Japanese characters.</summary>
    [GeneratedRegex(@"\s*\n\s*")]
    private static partial Regex LineEnd();
}
