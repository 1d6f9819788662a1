namespace Quillfen.Game.Gacha;

/// <summary>One thing that was drawn. It has been paid for, so an unknown type or id is no error: it only has no icon.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class GachaResultEntity
{
    [JsonProperty("type")]
    public CardType Type { get; set; }

    [JsonProperty("id")]
    public int Id { get; set; }

    /// <summary>The count; for seal experience, the levels gained.</summary>
    [JsonProperty("value")]
    public int Value { get; set; }

    /// <summary>What a duplicate was turned into. A hero's piece can carry a further gain in the same way.</summary>
    [JsonProperty("duplicate")]
    public GachaResultEntity? DuplicateEntity { get; set; }

    /// <summary>The first is the opening, the last shows the card.</summary>
    [JsonProperty("timelines")]
    public List<string?> TimelineAddresses { get; set; } = [];

    public bool IsDuplicate => DuplicateEntity is not null;

    public string IconAddress => Type switch
    {
        CardType.Hero => CardMaster.Find(Id)?.GetIconFilename(),
        CardType.Sidekick => SidekickMaster.Find(Id)?.GetIconFilename(),
        CardType.Item => ItemMaster.Find(Id)?.GetIconFilename(),
        _ => null,
    } ?? "";
}
