using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>How a giant opponent stands on the field, and where that leaves the others of its fight.</summary>
public sealed class Giant
{
    public const float PixelsPerUnit = 100;

    // A later position is drawn in front, so those before the giant stand behind it and the others at its feet.
    private static readonly float[][] Behind = [[-0.1f, 2.6f], [-1.7f, 2.6f], [-0.95f, 2.4f]];
    private static readonly float[][] InFront = [[-1.7f, -1.9f], [-0.3f, -2], [0.1f, -0.6f]];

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
        .. Behind.Take(position).Append(Feet).Concat(InFront).Take(count)
            .Select((at, id) => new JObject { ["PositionId"] = id, ["x"] = at[0] * scale, ["y"] = at[1] * scale }),
    ];
}
