namespace Quillfen.Game.Data;

/// <summary>Where and how large the detail view shows a combatant's figure.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class DetailPosition
{
    public DetailPosition()
    {
    }

    /// <param name="placement">The position, with the scale as z.</param>
    public DetailPosition(Vector3 placement)
    {
        X = placement.X;
        Y = placement.Y;
        Scale = placement.Z;
    }

    [JsonProperty("xPosition")]
    public float X { get; set; }

    [JsonProperty("yPosition")]
    public float Y { get; set; } = -322;

    [JsonProperty("scale")]
    public float Scale { get; set; } = 1;

    public Vector2 GetPosition() => new(X, Y);

    public Vector2 GetScale() => new(Scale, Scale);
}
