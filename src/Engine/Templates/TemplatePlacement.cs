using System.Numerics;

namespace Quillfen.Engine;

/// <summary>
/// The attributes that place an element: "size", "at" (distance from the corner that "anchor" names, by default the upper
/// left one), "fill" (distances from all edges; what an element without a size does), "position" (in the world), "pivot",
/// "scale" and "rotate".
/// </summary>
internal static class TemplatePlacement
{
    private static readonly string[] Names = ["size", "at", "anchor", "fill", "position", "pivot", "scale", "rotate"];

    public static bool HasSize(IReadOnlyDictionary<string, string> attributes) => attributes.ContainsKey("size");

    public static bool IsPlacing(string attribute) => Names.Contains(attribute);

    public static Action<Place>? Read(IReadOnlyDictionary<string, string> attributes)
    {
        if (!attributes.Keys.Any(IsPlacing))
        {
            return null;
        }

        var steps = new List<Action<Place>>();
        Vector2? pivot = attributes.TryGetValue("pivot", out var text) ? TemplateValues.Pair(text) : null;
        if (pivot is { } point)
        {
            steps.Add(place => place.Pivot = new Vector2(point.X, 1 - point.Y));
        }

        if (attributes.TryGetValue("fill", out text))
        {
            var edges = TemplateValues.EdgesOf(text);
            steps.Add(place => place.Fill(edges.Left, edges.Top, edges.Right, edges.Bottom));
        }
        else if (attributes.ContainsKey("size") || attributes.ContainsKey("at"))
        {
            steps.Add(ReadCorner(attributes));
        }

        if (attributes.TryGetValue("position", out text))
        {
            var position = TemplateValues.Pair(text);
            steps.Add(place => place.Position = position);
        }

        ReadTurning(attributes, steps);
        return place => steps.ForEach(step => step(place));
    }

    private static Action<Place> ReadCorner(IReadOnlyDictionary<string, string> attributes)
    {
        Vector2? size = attributes.TryGetValue("size", out var text) ? TemplateValues.Pair(text) : null;
        var at = attributes.TryGetValue("at", out text) ? TemplateValues.Pair(text) : Vector2.Zero;
        var anchor = Anchor(attributes.GetValueOrDefault("anchor", "top left"));

        // Distances run inwards: to the right and down, from the right and lower edges to the left and up.
        var inwards = new Vector2(anchor.X == 1 ? -1 : 1, anchor.Y == 0 ? 1 : -1);

        // An element that is sized to its content grows away from its anchor.
        var grows = size is not { X: > 0, Y: > 0 } && !attributes.ContainsKey("pivot");
        return place =>
        {
            place.Pivot = grows ? anchor : place.Pivot;
            place.AnchorMin = place.AnchorMax = anchor;
            place.Size = size ?? place.Size;
            place.Position = (at * inwards) + ((place.Pivot - anchor) * place.Size);
        };
    }

    private static void ReadTurning(IReadOnlyDictionary<string, string> attributes, List<Action<Place>> steps)
    {
        if (attributes.TryGetValue("scale", out var text))
        {
            var scale = TemplateValues.Pair(text);
            steps.Add(place => place.Scale = scale);
        }

        if (attributes.TryGetValue("rotate", out text))
        {
            var degrees = TemplateValues.Number(text);
            steps.Add(place => place.Rotation = degrees);
        }
    }

    private static Vector2 Anchor(string text)
    {
        var anchor = new Vector2(0.5f, 0.5f);
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            anchor = word switch
            {
                "top" => anchor with { Y = 1 },
                "bottom" => anchor with { Y = 0 },
                "left" => anchor with { X = 0 },
                "right" => anchor with { X = 1 },
                "middle" or "center" => anchor,
                _ => throw new FormatException($"'{word}' is no anchor: top, bottom, left, right, middle"),
            };
        }

        return anchor;
    }
}
