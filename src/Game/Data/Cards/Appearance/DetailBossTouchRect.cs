/*
 * Holds a boss's touch area as four JSON numbers and returns them as two vectors, position and
 * size; a number absent from the JSON stays 0.
 */
namespace Quillfen.Game.Data;

/// <summary>The touch area of a boss's figure.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class DetailBossTouchRect
{
    [JsonProperty("xPosition")]
    public float XPosition { get; set; }

    [JsonProperty("yPosition")]
    public float YPosition { get; set; }

    [JsonProperty("xSize")]
    public float XSize { get; set; }

    [JsonProperty("ySize")]
    public float YSize { get; set; }

    public Vector2 GetPosition() => new(XPosition, YPosition);

    public Vector2 GetSize() => new(XSize, YSize);
}
