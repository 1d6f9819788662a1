using System.Xml.Linq;

namespace Quillfen.Engine;

/// <summary>The context for reading a piece: its parameters and the child elements passed to it.</summary>
internal sealed record PieceContent(
    Dictionary<string, string> Parameters,
    IEnumerable<XElement> Content,
    Func<XElement, IEnumerable<TemplateNode>> ReadContent)
{
    public static readonly PieceContent None = new([], [], _ => []);

    /// <summary>Children that name a slot go there; all others go into the default slot.</summary>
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
