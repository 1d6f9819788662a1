using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>How a giant opponent stands on the field, and where that leaves the others of its fight.</summary>
internal sealed class Giant
{
    public const float PixelsPerUnit = 100;

    // The others stand in front, clear of the giant: whoever stood behind it would have bar and statuses on its head.
    private static readonly float[][] Escorts = [[-1.75f, -1.3f], [0.2f, -1.3f], [-0.95f, -1.95f]];

    /// <summary>In world units from the middle of the screen, y upwards.</summary>
    public float[] Feet { get; set; } = [0, 0];

    /// <summary>Width and height in pixels of the area above its feet that opens its details.</summary>
    public float[] Touch { get; set; } = [0, 0];

    public JObject TouchRect() => new()
    {
        ["xPosition"] = Feet[0] * PixelsPerUnit,
        ["yPosition"] = (Feet[1] * PixelsPerUnit) + (Touch[1] / 2),
        ["xSize"] = Touch[0],
        ["ySize"] = Touch[1],
    };

    /// <summary>The places of all opponents of a fight in which the giant has this position.</summary>
    public JArray Places(int position, int count, float scale) =>
    [
        .. Escorts.Take(position).Append(Feet).Concat(Escorts.Skip(position)).Take(count)
            .Select((at, id) => new JObject { ["PositionId"] = id, ["x"] = at[0] * scale, ["y"] = at[1] * scale }),
    ];
}
