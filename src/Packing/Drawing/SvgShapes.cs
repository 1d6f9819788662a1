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
public static class SvgShapes
{
    private static readonly HashSet<string> Roles = ["on", "flat", "line", "from"];

    public static List<Shape> Read(string file) => Read(SourceXml.Load(file));

    public static List<Shape> Read(XElement element)
    {
        var shapes = new List<Shape>();
        Read(element, [], SKMatrix.Identity, shapes);
        return shapes;
    }

    public static float Number(XElement e, string name, float none = 0) =>
        e.Attribute(name) is { } a ? float.Parse(a.Value, CultureInfo.InvariantCulture) : none;

    public static float[] Numbers(string text) =>
    [
        .. text.Split([' ', ',', '\n', '\r', '\t'], StringSplitOptions.RemoveEmptyEntries)
            .Select(t => float.Parse(t, CultureInfo.InvariantCulture)),
    ];

    public static SKPoint[] Points(string text) =>
        [.. Numbers(text).Chunk(2).Select(c => c is [var x, var y] ? new SKPoint(x, y)
            : throw new FormatException($"'{text}' lacks a number"))];

    private static void Read(XElement e, string[] inherited, SKMatrix m, List<Shape> into)
    {
        string[] own = Words((string?)e.Attribute("class"));
        string[] classes = [.. inherited, .. own];
        if ((string?)e.Attribute("transform") is { } t)
        {
            m = Transform(t).PostConcat(m);
        }

        if (e.Name.LocalName is "g" or "svg")
        {
            foreach (var child in e.Elements())
            {
                Read(child, classes, m, into);
            }

            return;
        }

        SourceXml.At(e).Read(() =>
        {
            if (Outline(e) is { } path)
            {
                into.Add(Read(e, path, own, classes, m));
            }
        });
    }

    private static Shape Read(XElement e, SKPath path, string[] own, string[] classes, SKMatrix m)
    {
        bool line = e.Name.LocalName == "polyline" || classes.Contains("line");
        var role = own.Contains("on") ? Role.On : line ? Role.Line : own.Contains("flat") ? Role.Flat : Role.Form;
        float width = Number(e, "stroke-width", -1);
        var shape = new Shape(path, role, Colour(e, classes, role))
        {
            Width = width > 0 ? width * Shape.ScaleOf(m) : width,
            Opacity = Number(e, "opacity", 1),
            Blur = Number(e, "data-blur"),
            Depth = Number(e, "data-depth", -1),
            Cast = Number(e, "data-cast", -1),
            Full = classes.Contains("from"),
            Gaps = [
                .. Numbers((string?)e.Attribute("data-gap") ?? "").Chunk(3).Select(g => new SKPoint3(g[0], g[1], g[2]))
            ],
        };
        return m.IsIdentity ? shape : shape.Map(m);
    }

    private static string Colour(XElement e, string[] classes, Role role)
    {
        string colour = (string?)e.Attribute(role == Role.Line ? "stroke" : "fill")
            ?? classes.LastOrDefault(c => !Roles.Contains(c)) ?? "main";
        return Palette.Knows(colour) ? colour
            : throw new FormatException($"\"{colour}\" is no colour like #c8433a, and none of {string.Join(", ", Palette.Slots)}");
    }

    private static SKPath? Outline(XElement e) => e.Name.LocalName switch
    {
        "path" => SKPath.ParseSvgPathData((string)e.Attribute("d")!)
            ?? throw new FormatException("bad path " + e.Attribute("d")),
        "polygon" => Pen.Smooth(Points((string)e.Attribute("points")!), true),
        "polyline" => Pen.Smooth(Points((string)e.Attribute("points")!), false),
        "circle" => Pen.Oval(Number(e, "cx"), Number(e, "cy"), Number(e, "r"), Number(e, "r")),
        "ellipse" => Pen.Oval(Number(e, "cx"), Number(e, "cy"), Number(e, "rx"), Number(e, "ry")),
        "rect" => Pen.Rect(
            Number(e, "x"), Number(e, "y"), Number(e, "width"), Number(e, "height"), Number(e, "rx")),
        _ => null,
    };

    private static SKMatrix Transform(string text)
    {
        var m = SKMatrix.Identity;
        foreach (string part in text.Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] p = part.Split('(');
            float[] v = Numbers(p[1]);
            var step = p[0].Trim() switch
            {
                "translate" => SKMatrix.CreateTranslation(v[0], v.Length > 1 ? v[1] : 0),
                "scale" => SKMatrix.CreateScale(v[0], v.Length > 1 ? v[1] : v[0]),
                "rotate" when v.Length > 1 => SKMatrix.CreateRotationDegrees(v[0], v[1], v[2]),
                "rotate" => SKMatrix.CreateRotationDegrees(v[0]),
                _ => throw new FormatException($"unknown transform {part}"),
            };
            m = step.PostConcat(m);
        }

        return m;
    }

    private static string[] Words(string? text) => (text ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
