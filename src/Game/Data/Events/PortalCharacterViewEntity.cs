namespace Quillfen.Game.Event;

/// <summary>A character who may greet the player on a portal.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PortalCharacterViewEntity
{
    [JsonProperty("stockId")] public int StockId { get; set; }
    [JsonProperty("cardType")] public CardType CardType { get; set; }
    [JsonProperty("skinId")] public int SkinId { get; set; }
    [JsonProperty("visualType")] public VisualType VisualType { get; set; }
    [JsonProperty("resourceName")] public string ResourceName { get; set; } = "";
    [JsonProperty("serifKinds")] public List<VoiceKind> SerifKinds { get; set; } = [];

    /// <summary>Shown as it is, not a text key.</summary>
    [JsonProperty("characterName")] public string CharacterName { get; set; } = "";

    public SerifData GetRandomSerif() => SerifMaster.GetSerifData(StockId, SerifKinds.GetRandom(), CardType);

    /// <summary>Without face and skin.</summary>
    public string GetFigureAddress() =>
        ResourceAddressBuilder.GetFigureFilename(ResourceName, CardType, VisualType, faceId: null, skinId: 0);
}
