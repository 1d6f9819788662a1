using System.Xml.Linq;

namespace Quillfen.Engine;

/// <summary>
/// A screen, window, scene or piece parsed from markup, which can be instantiated any number of times. The format is
/// described in content/screens/README.md.
/// </summary>
public sealed class Template
{
    private readonly TemplateNode _root;

    internal Template(string name, TemplateNode root)
    {
        Name = name;
        _root = root;
    }

    /// <summary>The address, or address and id of an inner template.</summary>
    public string Name { get; }

    internal TemplateNode Root => _root;

    /// <summary>Parses a template; errors name the file and the line.</summary>
    /// <param name="faults">Takes wrong attributes, which otherwise end the reading.</param>
    /// <param name="hasAsset">Whether there is an asset with an address. Left out, none is asked for before it is loaded.</param>
    public static Template Read(string name, string text, string file, Func<string, XElement?> findPiece,
        List<string>? faults = null, Func<string, bool>? hasAsset = null) =>
        new TemplateReader(file, findPiece, faults, hasAsset).Read(name, text);

    /// <summary>Creates the objects, fills the components' fields, then runs all their created hooks.</summary>
    public SceneObject Create(SceneObject? parent = null)
    {
        var builder = new TemplateBuilder();
        try
        {
            builder.Make(_root, parent);
            builder.FillFields();
        }
        catch
        {
            builder.Root?.Destroy();
            throw;
        }

        builder.Root!.Awaken();
        return builder.Root;
    }

    /// <summary>Instantiates the template and returns a component that its root must have.</summary>
    public T Create<T>(SceneObject? parent = null)
        where T : Component =>
        Create(parent).Get<T>() ?? throw new InvalidOperationException($"'{Name}' has no {typeof(T).Name} on its root");

    /// <summary>The errors that instantiating it would raise, mainly unfilled fields.</summary>
    public IEnumerable<string> FindFaults() => new TemplateCheck().Check(_root);

    /// <summary>All component classes that the template uses.</summary>
    public IEnumerable<Type> ComponentTypes() => _root.All().SelectMany(node => node.Components);
}
