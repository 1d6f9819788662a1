using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Radii of a box: upper left, upper right, lower right, lower left.</summary>
public readonly record struct Corners(float TopLeft, float TopRight, float BottomRight, float BottomLeft)
{
    public Corners(float all)
        : this(all, all, all, all) { }

    /// <summary>One number or role for all corners, or four.</summary>
    public static Corners Read(Theme theme, string text)
    {
        var radii = text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(part => float.TryParse(part, System.Globalization.CultureInfo.InvariantCulture, out var number)
                ? number : theme.Measure("radius." + part)).ToArray();
        return radii switch
        {
            [var all] => new Corners(all),
            [var a, var b, var c, var d] => new Corners(a, b, c, d),
            _ => throw new FormatException($"'{text}' is not one or four radii"),
        };
    }
}

/// <summary>Where a strip of bulbs runs.</summary>
public enum BulbStrip { None, Top, Bottom }

/// <summary>A panel's appearance: gradient, border, corner radii, bottom lip and drop shadow.</summary>
public sealed record PanelStyle
{
    public static readonly PanelStyle Empty = new();

    public SKColor[] Fill { get; init; } = [];

    /// <summary>The gradient's direction in degrees: 180 runs down, 90 to the right.</summary>
    public float Angle { get; init; } = 180;

    /// <summary>Gradient stops, from 0 to 1; evenly spaced when omitted.</summary>
    public float[]? Stops { get; init; }

    public SKColor Border { get; init; }

    public float BorderWidth { get; init; }

    public bool IsDashed { get; init; }

    public Corners Radius { get; init; }

    public bool HasShadow { get; init; }

    /// <summary>A strip below the box that makes it look raised.</summary>
    public SKColor Lip { get; init; }

    public float LipHeight { get; init; }

    /// <summary>How far the box moves down while pressed.</summary>
    public float Sink { get; init; }

    public BulbStrip Bulbs { get; init; }

    /// <summary>Two slanted beams of light.</summary>
    public bool HasBeams { get; init; }

    /// <summary>
    /// The colour of texts and icons on the panel; when unset, it is inherited from the parent panel.
    /// </summary>
    public SKColor? Ink { get; init; }

    internal static PanelStyle Read(Theme theme, JObject source)
    {
        var basis = (string?)source["like"] is { } other ? theme.Panel(other) : Empty;
        return Read(theme, source, basis);
    }

    internal static PanelStyle Read(Theme theme, JObject source, PanelStyle basis)
    {
        SKColor Color(string key, SKColor otherwise) => (string?)source[key] is { } text ? theme.AnyColor(text) : otherwise;
        var border = Color("border", basis.Border);
        return new PanelStyle
        {
            Fill = source["fill"] is JArray fill ? Fade([.. fill.Select(f => theme.AnyColor((string)f!))], source) : basis.Fill,
            Stops = source["stops"]?.ToObject<float[]>() ?? (source["fill"] is null ? basis.Stops : null),
            Angle = (float?)source["angle"] ?? basis.Angle,
            Border = border,
            BorderWidth = (float?)source["width"] ?? (border.Alpha == 0 ? 0 : Math.Max(2, basis.BorderWidth)),
            IsDashed = (bool?)source["dashed"] ?? basis.IsDashed,
            Radius = (string?)source["radius"] is { } radius ? Corners.Read(theme, radius) : basis.Radius,
            HasShadow = (bool?)source["shadow"] ?? basis.HasShadow,
            Lip = Color("lip", basis.Lip),
            LipHeight = (float?)source["lipHeight"] ?? (source["lip"] is null ? basis.LipHeight : 4),
            Sink = (float?)source["sink"] ?? basis.Sink,
            Bulbs = Enum.TryParse<BulbStrip>((string?)source["bulbs"], ignoreCase: true, out var bulbs) ? bulbs : basis.Bulbs,
            HasBeams = (bool?)source["beams"] ?? basis.HasBeams,
            Ink = (string?)source["ink"] is { } ink ? theme.AnyColor(ink) : basis.Ink,
        };
    }

    private static SKColor[] Fade(SKColor[] fill, JObject source) => (float?)source["alpha"] is not { } alpha
        ? fill
        : Array.ConvertAll(fill, color => color.WithAlpha((byte)(color.Alpha * alpha)));
}
