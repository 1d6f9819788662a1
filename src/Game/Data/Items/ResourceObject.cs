namespace Quillfen.Game.Data;

/// <summary>An amount of an item, a card or another resource.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class ResourceObject : IIconable
{
    [JsonProperty("objectType")]
    public virtual ResourceObjectType Type { get; set; }

    /// <summary>The id of the card or item, within its type.</summary>
    [JsonProperty("objectId")]
    public virtual int ObjectId { get; set; }

    /// <summary>The amount before bonuses.</summary>
    [JsonProperty("objectValue")]
    public virtual int Value { get; set; }

    /// <summary>The icon of a card or an item; empty for everything else.</summary>
    public virtual string GetIconFilename() => Type switch
    {
        ResourceObjectType.HeroCard => FindRow(CardMaster.Find)?.GetIconFilename() ?? "",
        ResourceObjectType.SidekickCard => FindRow(SidekickMaster.Find)?.GetIconFilename() ?? "",
        ResourceObjectType.Item => FindRow(ItemMaster.Find)?.GetIconFilename() ?? "",
        _ => "",
    };

    /// <summary>The name of a card or an item; empty for everything else.</summary>
    public virtual string GetName() => Type switch
    {
        ResourceObjectType.HeroCard => FindRow(CardMaster.Find)?.Name ?? "",
        ResourceObjectType.SidekickCard => FindRow(SidekickMaster.Find)?.Name ?? "",
        ResourceObjectType.Item => FindRow(ItemMaster.Find)?.Name ?? "",
        _ => "",
    };

    public string GetNameAndAmount() => $"{GetName()} ×{Value:N0}";

    private TRow? FindRow<TRow>(Func<int, TRow?> find) where TRow : class =>
        find(ObjectId) ?? MissingData.Report<TRow>(ObjectId);
}
