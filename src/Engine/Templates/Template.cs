using System.Xml.Linq;

namespace Quillfen.Engine;

/// <summary>
/// A screen, window, scene or piece that was written as markup, ready to be made any number of times. How it is written
/// stands in content/screens/README.md.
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

    /// <summary>Reads a template from its text; faults name the file and the line.</summary>
    public static Template Read(string name, string text, string file, Func<string, XElement?> findPiece) =>
        new TemplateReader(file, findPiece).Read(name, text);

    /// <summary>Makes the objects, fills the components' fields, then runs the created hooks of all of them.</summary>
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

    /// <summary>Makes it and answers its component of a class, which the template must have on its root.</summary>
    public T Create<T>(SceneObject? parent = null)
        where T : Component =>
        Create(parent).Get<T>() ?? throw new InvalidOperationException($"'{Name}' has no {typeof(T).Name} on its root");

    /// <summary>Every fault that making it would show: unfilled fields above all.</summary>
    public IEnumerable<string> FindFaults() => new TemplateCheck().Check(_root);

    /// <summary>All component classes that the template uses.</summary>
    public IEnumerable<Type> ComponentTypes() => _root.All().SelectMany(node => node.Components);
}
