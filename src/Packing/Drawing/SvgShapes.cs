/*
 * Turns an SVG element tree into a flat list of shapes in document order. Collect walks down
 * through groups and hands each child the classes and the matrix gathered so far. At any other
 * element OutlineOf builds the path, and ShapeOf adds role, colour and measures and maps the
 * result through the matrix. Nothing is kept between calls, as the list is passed along. An
 * unknown colour or transform throws a FormatException.
 */
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>
/// Reads the shapes of an SVG drawing. Polygons and polylines run softly through their points, a point written twice is
/// a corner. A shape is a form; class "on" paints on the form before it (with stroke-width a sewn band), "flat" is bare
/// colour, "line" and polylines are lines of ink, "from" makes them start full. The colour is the fill or the stroke,
/// else the class names a slot of the palette.
/// </summary>
internal static class SvgShapes
{
    /// <summary>Classes that say what a shape is for; any other one is its colour.</summary>
    private static readonly HashSet<string> Roles = ["on", "flat", "line", "from"];

    public static List<Shape> Read(string file) => Read(SourceXml.Load(file));

    /// <summary>
    /// The classes and transform of the given element count, those of its ancestors do not: the
    /// walk starts with no classes and the identity matrix.
    /// </summary>
    public static List<Shape> Read(XElement element)
    {
        var shapes = new List<Shape>();
        Collect(element, [], SKMatrix.Identity, shapes);
        return shapes;
    }

    /// <param name="none">What it is without the attribute.</param>
    public static float Number(XElement element, string name, float none = 0) =>
        element.Attribute(name) is { } number ? float.Parse(number.Value, CultureInfo.InvariantCulture) : none;

    /// <summary>
    /// Separators may mix and repeat, so "1, 2" gives two numbers and blank text none. Numbers run
    /// together, as in "10-5", throw a FormatException.
    /// </summary>
    public static float[] Numbers(string text) =>
    [
        .. text.Split([' ', ',', '\n', '\r', '\t'], StringSplitOptions.RemoveEmptyEntries)
            .Select(number => float.Parse(number, CultureInfo.InvariantCulture)),
    ];

    /// <summary>Written as "x,y x,y".</summary>
    public static SKPoint[] Points(string text) =>
        [.. Numbers(text).Chunk(2).Select(pair => pair is [var x, var y] ? new SKPoint(x, y)
            : throw new FormatException($"'{text}' lacks a number"))];

    private static void Collect(XElement element, string[] inherited, SKMatrix matrix, List<Shape> into)
    {
        string[] own = Words((string?)element.Attribute("class"));
        string[] classes = [.. inherited, .. own];
        if ((string?)element.Attribute("transform") is { } transform)
        {
            // The element's own transform acts first, then that of its parents. The matrix is this
            // call's own copy, so siblings are not moved.
            matrix = Transform(transform).PostConcat(matrix);
        }

        if (element.Name.LocalName is "g" or "svg")
        {
            foreach (var child in element.Elements())
            {
                Collect(child, classes, matrix, into);
            }

            return;
        }

        SourceXml.At(element).Read(() =>
        {
            // Elements without an outline, such as title or defs, add nothing, and their children
            // are not visited.
            if (OutlineOf(element) is { } path)
            {
                into.Add(ShapeOf(element, path, own, classes, matrix));
            }
        });
    }

    private static Shape ShapeOf(XElement element, SKPath path, string[] own, string[] classes, SKMatrix matrix)
    {
        bool line = element.Name.LocalName == "polyline" || classes.Contains("line");
        // The first match wins: "on" beats a line, a line beats "flat". A group can pass on
        // "line", but "on" and "flat" must stand on the element itself.
        var role = own.Contains("on") ? Role.On : line ? Role.Line : own.Contains("flat") ? Role.Flat : Role.Form;
        // A missing width becomes -1. Only a positive one is scaled below, so this marker reaches
        // the shape unchanged.
        float width = Number(element, "stroke-width", -1);
        var shape = new Shape(path, role, ColourOf(element, classes, role))
        {
            Width = width > 0 ? width * Shape.ScaleOf(matrix) : width,
            Opacity = Number(element, "opacity", 1),
            Blur = Number(element, "data-blur"),
            Depth = Number(element, "data-depth", -1),
            Cast = Number(element, "data-cast", -1),
            Full = classes.Contains("from"),
            Gaps = Gaps((string?)element.Attribute("data-gap") ?? ""),
        };
        return matrix.IsIdentity ? shape : shape.Map(matrix);
    }

    /// <summary>
    /// Numbers are taken in threes, so their count must be a multiple of three: "10,20,5 40,20,8"
    /// gives two gaps.
    /// </summary>
    private static SKPoint3[] Gaps(string text) => [.. Numbers(text).Chunk(3).Select(gap => new SKPoint3(gap[0], gap[1], gap[2]))];

    private static string ColourOf(XElement element, string[] classes, Role role)
    {
        // The attribute beats the classes. Among these the last word that is no role wins, so an
        // element overrides its group: "skin" outside and "line hair" inside give "hair".
        string colour = (string?)element.Attribute(role == Role.Line ? "stroke" : "fill")
            ?? classes.LastOrDefault(word => !Roles.Contains(word)) ?? "main";
        return Palette.Knows(colour) ? colour
            : throw new FormatException($"\"{colour}\" is no colour like #c8433a, and none of {string.Join(", ", Palette.Slots)}");
    }

    private static SKPath? OutlineOf(XElement element) => element.Name.LocalName switch
    {
        "path" => SKPath.ParseSvgPathData((string)element.Attribute("d")!)
            ?? throw new FormatException("bad path " + element.Attribute("d")),
        "polygon" => Outline.Smooth(Points((string)element.Attribute("points")!), true),
        "polyline" => Outline.Smooth(Points((string)element.Attribute("points")!), false),
        "circle" => Outline.Oval(Number(element, "cx"), Number(element, "cy"), Number(element, "r"), Number(element, "r")),
        "ellipse" => Outline.Oval(Number(element, "cx"), Number(element, "cy"), Number(element, "rx"), Number(element, "ry")),
        "rect" => Outline.Rectangle(
            Number(element, "x"), Number(element, "y"), Number(element, "width"), Number(element, "height"), Number(element, "rx")),
        _ => null,
    };

    private static SKMatrix Transform(string text)
    {
        var matrix = SKMatrix.Identity;
        foreach (string step in text.Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] call = step.Split('(');
            // As in SVG, the rightmost step acts first: "translate(10,0) scale(2)" takes x = 1 to
            // 2 and then to 12.
            matrix = Step(call[0].Trim(), Numbers(call[1])).PostConcat(matrix);
        }

        return matrix;
    }

    /// <summary>
    /// A single number moves along x only, or scales both axes. Rotation takes an angle alone or
    /// with its centre; two numbers match no case and throw.
    /// </summary>
    private static SKMatrix Step(string name, float[] numbers) => (name, numbers) switch
    {
        ("translate", [var x]) => SKMatrix.CreateTranslation(x, 0),
        ("translate", [var x, var y, ..]) => SKMatrix.CreateTranslation(x, y),
        ("scale", [var both]) => SKMatrix.CreateScale(both, both),
        ("scale", [var x, var y, ..]) => SKMatrix.CreateScale(x, y),
        ("rotate", [var degrees]) => SKMatrix.CreateRotationDegrees(degrees),
        ("rotate", [var degrees, var x, var y, ..]) => SKMatrix.CreateRotationDegrees(degrees, x, y),
        _ => throw new FormatException($"unknown transform {name}({string.Join(' ', numbers)})"),
    };

    private static string[] Words(string? text) => (text ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
