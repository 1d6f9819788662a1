using Newtonsoft.Json;

namespace Quillfen.Engine;

/// <summary>
/// A keyframe animation of an object and its descendants:
///     { "length": 0.5, "objects": { ".": { "scale": [[0, 0.8], [0.2, 1, "outBack"]] }, "Badge": { "visible": [[0.4, true]] } } }
/// Objects are found by name; "." is the object that plays the clip.
/// </summary>
public sealed class Clip
{
    public const string Own = ".";

    private float? _length;

    /// <summary>In seconds; left out, it ends with its last key.</summary>
    [JsonProperty("length")]
    public float Length
    {
        get => _length ??= Objects.Values.SelectMany(keys => keys.Values).Select(keys => keys.End).DefaultIfEmpty().Max();
        init => _length = value;
    }

    [JsonProperty("loop")]
    public bool IsLoop { get; init; }

    [JsonProperty("objects")]
    public Dictionary<string, Dictionary<KeyedProperty, Keys>> Objects { get; init; } = [];

    internal KeyedValue[] Bind(SceneObject player)
    {
        var bound = new List<KeyedValue>();
        foreach (var (name, properties) in Objects)
        {
            var target = (name == Own ? player : player.FindChild(name))
                ?? throw new InvalidDataException($"'{player.Name}' has no '{name}' for its clip");
            bound.AddRange(properties.Select(pair => KeyedValue.Of(target, pair.Key, pair.Value)));
        }

        return [.. bound];
    }
}

/// <summary>Clips by name, as one file holds them.</summary>
public sealed class ClipSet : Dictionary<string, Clip>;
