using System.Xml.Linq;

namespace Quillfen.Engine;

/// <summary>What is known while reading a piece: its parameters and what its user put between its tags.</summary>
internal sealed record PieceContent(
    Dictionary<string, string> Parameters,
    IEnumerable<XElement> Content,
    Func<XElement, IEnumerable<TemplateNode>> ReadContent)
{
    public static readonly PieceContent None = new([], [], _ => []);

    /// <summary>What names a slot goes there, everything else into the one without a name.</summary>
    public IEnumerable<XElement> ContentFor(string? slot) =>
        Content.Where(child => child.Attribute("slot")?.Value == slot);

    public string Replace(string text)
    {
        foreach (var (name, value) in Parameters)
        {
            text = text.Replace("{" + name + "}", value);
        }

        return text;
    }
}
