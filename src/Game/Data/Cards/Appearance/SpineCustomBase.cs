namespace Quillfen.Game.Spine;

/// <summary>A customisation that an item applies to a character's battle model.</summary>
[JsonConverter(typeof(SpineCustomBaseConverter))]
public abstract class SpineCustomBase
{
    /// <summary>The character stock whose battle model is changed.</summary>
    [JsonProperty("targetStockId")]
    public int TargetStockId { get; set; }
}

public sealed class SpineCustomBaseConverter() : FamilyConverter<SpineCustomBase>(Classes)
{
    private static readonly Dictionary<string, Type> Classes = new()
    {
        ["CustomSpineParts"] = typeof(CustomSpineParts),
        ["CustomSpineEffect"] = typeof(CustomSpineEffect),
        ["CustomPlayTurnEffect"] = typeof(CustomPlayTurnEffect),
        ["CustomGetTurnEffect"] = typeof(CustomGetTurnEffect),
    };
}
