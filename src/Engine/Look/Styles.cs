/*
 * Turns JSON objects of the theme into immutable style records. Theme calls each Read on the first
 * request for a name and caches the result, so the parsing here is not repeated per use. Optional
 * values get their defaults here. Colours and references to other panels are resolved through the
 * theme that is passed in.
 */
using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>A text style: size, weight (500 to 900) and line height.</summary>
public sealed record TextRole(float Size, int Weight, float Line)
{
    /// <summary>
    /// Size is required and throws if absent. A size of 20 alone gives weight 800 and a line height
    /// of 26.
    /// </summary>
    internal static TextRole Read(Theme theme, JObject source) =>
        new((float)source["size"]!, (int?)source["weight"] ?? 800, (float?)source["line"] ?? ((float)source["size"]! * 1.3f));
}

/// <summary>Outline and shadow layers drawn behind the glyphs, from back to front.</summary>
public sealed record TextOutline(TextOutline.Layer[] Layers)
{
    public static readonly TextOutline None = new([]);

    /// <param name="Width">Outline width.</param>
    /// <param name="Drop">Downward offset.</param>
    public readonly record struct Layer(SKColor Color, float Width, float Drop);

    internal static TextOutline Read(Theme theme, JObject source) => new([.. source["layers"]!.Select(layer => new Layer(
        theme.AnyColor((string)layer["color"]!), (float?)layer["width"] ?? 0, (float?)layer["drop"] ?? 0))]);
}

/// <summary>How a control looks in each state.</summary>
public sealed record ControlStyle(PanelStyle Normal, PanelStyle Pressed, PanelStyle Disabled, PanelStyle On, string Sound)
{
    /// <summary>
    /// Accepts two forms: a "normal" object, or the normal look written directly in the control's
    /// own object.
    /// </summary>
    internal static ControlStyle Read(Theme theme, JObject source)
    {
        var normal = source["normal"] is JObject face ? PanelStyle.Read(theme, face) : PanelStyle.Read(theme, source);
        // A state that is absent shares the normal style; one that is present is read with a
        // starting style, so it can state just its differences.
        PanelStyle State(string name, PanelStyle otherwise) =>
            source[name] is JObject state ? PanelStyle.Read(theme, state, StartOf(theme, state, otherwise)) : otherwise;
        return new ControlStyle(
            normal, State("pressed", normal), State("disabled", normal), State("on", normal), (string?)source["sound"] ?? "button");
    }

    /// <summary>
    /// "like" names a panel to start from instead of the normal look; an unknown name throws in the
    /// theme.
    /// </summary>
    private static PanelStyle StartOf(Theme theme, JObject state, PanelStyle otherwise) =>
        (string?)state["like"] is { } other ? theme.Panel(other) : otherwise;
}

/// <summary>The styles of a gauge's track and fill.</summary>
public sealed record GaugeStyle(PanelStyle Track, PanelStyle Fill, float Inset)
{
    internal static GaugeStyle Read(Theme theme, JObject source) => new(
        PanelStyle.Read(theme, (JObject)source["track"]!),
        PanelStyle.Read(theme, (JObject)source["fill"]!),
        (float?)source["inset"] ?? 0);
}

public sealed record MotionStyle(float Seconds, float Delay, Ease Ease)
{
    /// <summary>
    /// The source counts in milliseconds, the record in seconds: 250 becomes 0.25. An ease that is
    /// absent or unknown becomes OutQuad.
    /// </summary>
    internal static MotionStyle Read(Theme theme, JObject source) => new(
        (float)source["ms"]! / 1000,
        ((float?)source["delay"] ?? 0) / 1000,
        (string?)source["ease"] switch { "in" => Ease.InQuad, "linear" => Ease.Linear, _ => Ease.OutQuad });
}
