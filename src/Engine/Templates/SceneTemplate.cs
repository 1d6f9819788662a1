using System.Xml.Linq;

namespace Quillfen.Engine;

/// <summary>A parsed scene: several root objects that may refer to each other.</summary>
public sealed class SceneTemplate
{
    private readonly List<TemplateNode> _roots;

    internal SceneTemplate(string name, List<TemplateNode> roots)
    {
        Name = name;
        _roots = roots;
    }

    public string Name { get; }

    /// <inheritdoc cref="Template.Read"/>
    public static SceneTemplate Read(string name, string text, string file, Func<string, XElement?> findPiece,
        List<string>? faults = null, Func<string, bool>? hasAsset = null) =>
        new(name, new TemplateReader(file, findPiece, faults, hasAsset).ReadScene(text));

    /// <summary>Instantiates the roots in the scene that is being loaded.</summary>
    public void Create()
    {
        var builder = new TemplateBuilder();
        var made = _roots.ConvertAll(root => builder.Make(root, null));
        builder.FillFields();
        made.ForEach(root => root.Awaken());
    }

    public IEnumerable<string> FindFaults() => _roots.SelectMany(root => new TemplateCheck().Check(root));

    public IEnumerable<Type> ComponentTypes() => _roots.SelectMany(root => root.All()).SelectMany(node => node.Components);
}
