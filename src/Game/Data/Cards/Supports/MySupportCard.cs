namespace Quillfen.Game.Data;

/// <summary>One of the player's cards that is offered to others as support.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class MySupportCard
{
    /// <summary>The element's number + 1.</summary>
    [JsonProperty("positionId")]
    public int PositionId { get; set; }

    [JsonProperty("heroCardId")]
    public int HeroCardId { get; set; }

    [JsonProperty("sidekickCardId")]
    public int SidekickCardId { get; set; }

    /// <summary>The fan value used as support; negative to use the card's own.</summary>
    [JsonProperty("useFanValue")]
    public int UseFanValue { get; set; } = -1;

    [JsonProperty("useSealSkillEffect")]
    public bool UseSealSkillEffect { get; set; } = true;

    [JsonProperty("equipmentSkillIds")]
    public List<int> EquipmentSkillIds { get; set; } = [];

    public List<SkillMaster> EquipmentSkills => EquipmentSkillIds.FindExistingRows(SkillMaster.Find);

    public static MySupportCard Load(string json, int positionId)
    {
        var card = DataJson.Read<MySupportCard>(json);
        card.PositionId = positionId;
        return card;
    }

    public UserHeroCard? GetHeroCard() => UserHeroCard.FindInAnyRank(HeroCardId);

    /// <summary>The hero as it is lent, which may be without its seal.</summary>
    public UserHeroCard? GetLentHero() => GetHeroCard()?.WithSeal(UseSealSkillEffect);

    public UserSidekickCard? GetSidekickCard() => UserSidekickCard.FindInAnyRank(SidekickCardId);
}
