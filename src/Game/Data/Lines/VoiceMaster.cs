namespace Quillfen.Game.Data;

/// <summary>A voice of a character's gallery.</summary>
public class VoiceMaster : StockRowsMaster<VoiceMaster>
{
    static VoiceMaster() => MasterDataFileName = "VoiceMaster";

    [JsonProperty("voiceKind")]
    public VoiceKind VoiceKind { get; set; }

    [JsonProperty("cardType")]
    public ResourceCardType CardType { get; set; }

    [JsonProperty("buttonLabel")]
    public string ButtonLabel { get; set; } = "";

    [JsonProperty("rarity")]
    public int Rarity { get; set; }

    [JsonProperty("resourceName")]
    public string ResourceName { get; set; } = "";

    /// <summary>The voice's address; when empty it is derived from the card.</summary>
    [JsonProperty("voiceFilename")]
    public string VoiceFilename { get; set; } = "";

    [JsonProperty("conditions")]
    public List<CharacterDataConditionBase?> Conditions { get; set; } = [];

    public static List<VoiceMaster> GetCardVoices(int stockId, ResourceCardType cardType) =>
        [.. Find(stockId).Where(row => row.CardType == cardType).OrderBy(row => row.VoiceKind)];

    public static bool HasVoice(int stockId, ResourceCardType cardType) =>
        Find(stockId).Exists(row => row.CardType == cardType);

    /// <summary>The player's own character speaks in the voice that the player chose.</summary>
    public string GetVoiceFilename(ICard card)
    {
        var isPlayer = card is UserSidekickCard { CharacterId: PlayerCharacter.CharacterId };
        var speaker = isPlayer ? PlayerCharacter.VoiceResourceName : card.ResourceName;
        return VoiceFilename.Length > 0 ? VoiceFilename : ResourceAddressBuilder.GetVoiceFilename(speaker, VoiceKind);
    }

    /// <summary>Whether the voice may be played for the card now.</summary>
    public bool GetInteractable(ICard card) => VoiceKind switch
    {
        VoiceKind.loveIndexMax => UserHeroCard.GetAllValues().Exists(hero =>
            UserFavorability.GetFavorability(hero, card as UserSidekickCard) == UserFavorability.MAX_FAVORABILITY),
        VoiceKind.rankMax => card is UserHeroCard { Rarity: UserHeroCard.MaxRarity },
        _ => Conditions.CheckAll(),
    };
}
