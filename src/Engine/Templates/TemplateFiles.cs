using System.Collections.Concurrent;
using System.Xml.Linq;

namespace Quillfen.Engine;

/// <summary>Reads the templates of the mounted bundles. Pieces are assets of the kind "piece" under their element's name.</summary>
internal static class TemplateFiles
{
    private static readonly ConcurrentDictionary<string, XElement> Pieces = new();

    public static void Register()
    {
        AssetReaders.Register(file => TemplateKinds.Read(file) ?? ReadMarkup(file));
        AssetReaders.Register(file => new SceneTemplate(
            file.Entry.Address,
            new TemplateReader(file.Name, name => FindPiece(file, name)).ReadScene(file.Text)));
    }

    public static void Forget() => Pieces.Clear();

    internal static Template ReadMarkup(AssetFile file) =>
        Template.Read(file.Entry.Address, file.Text, file.Name, name => FindPiece(file, name));

    private static XElement? FindPiece(AssetFile user, string name)
    {
        if (Pieces.TryGetValue(name, out var known))
        {
            return known;
        }

        return user.Beside(name, "piece") is { } file
            ? Pieces.GetOrAdd(name, _ => XElement.Parse(file.Text, LoadOptions.SetLineInfo))
            : null;
    }
}
