using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Quillfen.Engine;

/// <summary>The words between an element's tags, with marks such as &lt;br/&gt; and &lt;color is="light"&gt; inside them.</summary>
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

    /// <summary>Whether an element is a mark within its parent's text and no object of its own.</summary>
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

    /// <summary>Japanese has no space where a line of the file ends.</summary>
    [GeneratedRegex(@"\s*\n\s*")]
    private static partial Regex LineEnd();
}
