using System.Xml.Linq;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>An SVG file of the kit: groups with an id are layers, everything in them is a list of shapes.</summary>
public sealed class Part
{
    readonly string file;
    readonly Dictionary<string, IReadOnlyList<Shape>> layers = [];
    readonly OrderedDictionary<string, IReadOnlyDictionary<string, string>> groups = [];
    readonly Dictionary<string, SKPoint> joints = [];
    readonly Dictionary<string, string> notes;

    public Part(string file)
    {
        this.file = file;
        var svg = XElement.Load(file);
        notes = Notes(svg);
        foreach (var group in svg.Elements().Where(e => e.Name.LocalName == "g" && Id(e) != null))
        {
            if (Id(group) == "joints")
            {
                foreach (var j in group.Elements())
                    joints[Id(j)!] = new(SvgShapes.Number(j, "cx"), SvgShapes.Number(j, "cy"));
                continue;
            }
            groups[Id(group)!] = Notes(group);
            layers[Id(group)!] = SvgShapes.Named(file, () => SvgShapes.Read(group));
        }
    }

    Part(Part from, IReadOnlyDictionary<string, string> slots)
    {
        (file, joints, groups, notes) = (from.file, from.joints, from.groups, from.notes);
        foreach (var (name, shapes) in from.layers) layers[name] = [.. shapes.Select(s => Exchange(s, slots))];
    }

    /// <summary>The groups in the order of the drawing, with their data-... notes.</summary>
    public IReadOnlyDictionary<string, IReadOnlyDictionary<string, string>> Groups => groups;

    public IReadOnlyList<Shape> this[string layer] => layers.GetValueOrDefault(layer, []);

    /// <summary>Joints are small circles in the group "joints", named by their id.</summary>
    public SKPoint Joint(string id) =>
        joints.TryGetValue(id, out var p) ? p : throw new InvalidDataException($"{file}: there is no joint {id}");

    /// <summary>What is noted on the whole drawing.</summary>
    public string Note(string name) => notes.GetValueOrDefault(name, "");

    public Part Recolour(IReadOnlyDictionary<string, string> slots) => new(this, slots);

    static Shape Exchange(Shape shape, IReadOnlyDictionary<string, string> slots)
    {
        string[] colour = shape.Colour.Split('-', 2);
        if (!slots.TryGetValue(colour[0], out var other)) return shape;
        return shape with { Colour = colour.Length == 1 ? other : other + "-" + colour[1] };
    }

    static string? Id(XElement e) => (string?)e.Attribute("id");

    static Dictionary<string, string> Notes(XElement e) =>
        e.Attributes().Where(a => a.Name.LocalName.StartsWith("data-", StringComparison.Ordinal))
            .ToDictionary(a => a.Name.LocalName[5..], a => a.Value);
}
