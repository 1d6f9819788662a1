using System.Xml.Linq;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>An SVG file of the kit: groups with an id are layers, everything in them is a list of shapes.</summary>
internal sealed class Part
{
    private const string NotePrefix = "data-";

    /// <summary>Notes that are points, and so can be mistyped.</summary>
    private static readonly string[] PointNotes = ["pivot", "bend", "sway", "sole", "icon"];

    private readonly string _file;
    private readonly Dictionary<string, IReadOnlyList<Shape>> _layers = [];
    private readonly OrderedDictionary<string, IReadOnlyDictionary<string, string>> _groups = [];
    private readonly Dictionary<string, SKPoint> _joints = [];
    private readonly Dictionary<string, string> _notes;

    public Part(string file)
    {
        _file = file;
        var svg = SourceXml.Load(file);
        _notes = Notes(svg);
        foreach (var group in svg.Elements().Where(element => element.Name.LocalName == "g" && Id(element) != null))
        {
            Read(group);
        }
    }

    private Part(Part from, IReadOnlyDictionary<string, string> slots)
    {
        (_file, _joints, _groups, _notes) = (from._file, from._joints, from._groups, from._notes);
        foreach (var (name, shapes) in from._layers)
        {
            _layers[name] = [.. shapes.Select(shape => Exchange(shape, slots))];
        }
    }

    /// <summary>The groups in the order of the drawing, with their data-... notes.</summary>
    public IReadOnlyDictionary<string, IReadOnlyDictionary<string, string>> Groups => _groups;

    /// <summary>The shapes of a layer, none if the part doesn't have it.</summary>
    public IReadOnlyList<Shape> this[string layer] => _layers.GetValueOrDefault(layer, []);

    /// <summary>Joints are small circles in the group "joints", named by their id.</summary>
    public SKPoint Joint(string id) =>
        _joints.TryGetValue(id, out var joint) ? joint : throw new SourcePlace(_file, 1).Refuse($"there is no joint {id}");

    /// <summary>What is noted on the whole drawing.</summary>
    public string Note(string name) => _notes.GetValueOrDefault(name, "");

    /// <summary>The same part with other colour slots: "main=second" paints in the second colour what was in the main one.</summary>
    public Part Recolour(IReadOnlyDictionary<string, string> slots) => new(this, slots);

    private void Read(XElement group)
    {
        string id = Id(group)!;
        if (id != "joints")
        {
            (_groups[id], _layers[id]) = (Notes(group), SvgShapes.Read(group));
            return;
        }

        foreach (var element in group.Elements())
        {
            SourceXml.At(element).Read(() => _joints[Id(element)!] = new(SvgShapes.Number(element, "cx"), SvgShapes.Number(element, "cy")));
        }
    }

    private static Shape Exchange(Shape shape, IReadOnlyDictionary<string, string> slots)
    {
        string[] colour = shape.Colour.Split('-', 2);
        if (!slots.TryGetValue(colour[0], out var other))
        {
            return shape;
        }

        return shape with { Colour = colour.Length == 1 ? other : other + "-" + colour[1] };
    }

    private static string? Id(XElement element) => (string?)element.Attribute("id");

    private static Dictionary<string, string> Notes(XElement element)
    {
        var notes = element.Attributes().Where(note => note.Name.LocalName.StartsWith(NotePrefix, StringComparison.Ordinal))
            .ToDictionary(note => note.Name.LocalName[NotePrefix.Length..], note => note.Value);
        SourceXml.At(element).Read(() => Array.ForEach(PointNotes, name => SvgShapes.Points(notes.GetValueOrDefault(name, ""))));
        return notes;
    }
}
