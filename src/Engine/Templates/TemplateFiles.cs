/*
 * Registers one reader that gives a Template and one that gives a SceneTemplate; both log the
 * faults found and still return the result. While markup is parsed, FindPiece supplies the pieces
 * it names from a cache that lasts until Forget.
 */
using System.Collections.Concurrent;
using System.Xml.Linq;

namespace Quillfen.Engine;

/// <summary>Reads the templates of the mounted bundles. Pieces are assets of the kind "piece" under their element's name.</summary>
internal static class TemplateFiles
{
    private static readonly ConcurrentDictionary<string, XElement> Pieces = new();

    public static void Register()
    {
        AssetReaders.Register(file =>
        {
            // A kind that TemplateKinds does not list is read as markup.
            var template = TemplateKinds.Read(file) ?? ReadMarkup(file);
            Tell(template.FindFaults());
            return template;
        });
        AssetReaders.Register(file =>
        {
            var scene = SceneTemplate.Read(file.Entry.Address, file.Text, file.Name, name => FindPiece(file, name));
            Tell(scene.FindFaults());
            return scene;
        });
    }

    public static void Forget() => Pieces.Clear();

    internal static Template ReadMarkup(AssetFile file) =>
        Template.Read(file.Entry.Address, file.Text, file.Name, name => FindPiece(file, name));

    private static void Tell(IEnumerable<string> faults)
    {
        foreach (var fault in faults)
        {
            Log.Error("{0}", fault);
        }
    }

    private static XElement? FindPiece(AssetFile user, string name)
    {
        // The key is the name alone, so a cached piece serves whichever file asks next.
        if (Pieces.TryGetValue(name, out var known))
        {
            return known;
        }

        // A missing piece is not cached and is looked for again next time. Threads that parse the
        // same piece at once all receive the one element that was stored.
        return user.Beside(name, "piece") is { } file
            ? Pieces.GetOrAdd(name, _ => XElement.Parse(file.Text, LoadOptions.SetLineInfo))
            : null;
    }
}
