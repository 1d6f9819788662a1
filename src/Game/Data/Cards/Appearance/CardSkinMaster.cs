/*
 * Describes the skins of a stock and narrows a list of them to those that suit a card. The
 * extension methods filter by card type and, for heroes, also by picture set; a row with None
 * passes either filter. They accept a null list and return a new one, which is empty when nothing
 * fits.
 */
namespace Quillfen.Game.Data;

/// <summary>A skin of a character.</summary>
public class CardSkinMaster : StockRowsMaster<CardSkinMaster>
{
    private const int DefaultSkinId = 0;
    private const int DamageSkinId = 1;

    static CardSkinMaster() => MasterDataFileName = "CardSkinMaster";

    /// <summary>None matches either type.</summary>
    [JsonProperty("cardType")]
    public CardType CardType { get; set; }

    /// <summary>None matches either picture set.</summary>
    [JsonProperty("visualType")]
    public VisualType VisualType { get; set; }

    [JsonProperty("skinId")]
    public int SkinId { get; set; }

    [JsonProperty("groupId")]
    public int GroupId { get; set; }

    [JsonProperty("isDamage")]
    public bool IsDamage { get; set; }

    [JsonProperty("skinName")]
    public string SkinName { get; set; } = "";

    /// <summary>
    /// Made in code rather than read from the table, so stock, group and name keep their defaults.
    /// Skin 0 adds nothing to an address.
    /// </summary>
    public static CardSkinMaster CreateDefaultSkin(CardType cardType) =>
        new() { CardType = cardType, SkinId = DefaultSkinId };

    /// <summary>
    /// Skin 1 makes an address end in _skin1.
    /// </summary>
    public static CardSkinMaster CreateDamageSkin(CardType cardType) =>
        new() { CardType = cardType, SkinId = DamageSkinId };
}

public static class CardSkinIEnumerableExtension
{
    /// <summary>The skins that the card can wear in its picture set.</summary>
    public static List<CardSkinMaster> GetSkins(this IEnumerable<CardSkinMaster>? skins, UserHeroCard? card) =>
        card is null ? [] : skins.CheckCardType(CardType.Hero).CheckVisualType(card.VisualType);

    /// <summary>
    /// The picture set is not checked here, so skins of both sets remain.
    /// </summary>
    public static List<CardSkinMaster> GetSkins(this IEnumerable<CardSkinMaster>? skins, UserSidekickCard? card) =>
        card is null ? [] : skins.CheckCardType(CardType.Sidekick);

    public static List<CardSkinMaster> CheckCardType(this IEnumerable<CardSkinMaster>? skins, CardType cardType) =>
        [.. (skins ?? []).Where(skin => skin.CardType == cardType || skin.CardType == CardType.None)];

    /// <summary>
    /// For Stand, rows with Stand or None stay and those with Still drop out.
    /// </summary>
    public static List<CardSkinMaster> CheckVisualType(
        this IEnumerable<CardSkinMaster>? skins, VisualType visualType) =>
        [.. (skins ?? []).Where(skin => skin.VisualType == visualType || skin.VisualType == VisualType.None)];
}
