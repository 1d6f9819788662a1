using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

/// <summary>
/// Another player's hero card, used as support in a quest. It is not in the local user tables, so the server
/// sends a snapshot.
/// </summary>
public class SupportHeroCard : UserHeroCard
{
    [JsonProperty("supportGroupId")]
    public int SupportGroupId { get; set; } = 1;

    [JsonProperty("supportPositionId")]
    public int SupportGroupPosition { get; set; }

    [JsonProperty("supportType")]
    public override CardOwnerType Owner { get; set; } = CardOwnerType.Support;

    [JsonProperty("cardName")]
    public override string Name { get; protected set; } = "";

    [JsonProperty("rarity")]
    public override int Rarity { get; protected set; }

    [JsonProperty("element")]
    public override Element Element { get; protected set; }

    [JsonProperty("skillIds")]
    public List<int>? SkillIds { get; set; }

    /// <summary>The fan value used as support; negative to use the card's own.</summary>
    [JsonProperty("useFanValue")]
    public int UseFanValue { get; set; } = -1;

    [JsonProperty("characterId")]
    public override int CharacterId { get; protected set; }

    [JsonProperty("stockId")]
    public override int StockId { get; protected set; }

    [JsonProperty("resourceName")]
    public override string ResourceName { get; protected set; } = "";

    [JsonProperty("parameter")]
    public override CardParameter Parameter { get; protected set; } = new();

    [JsonProperty("sidekick")]
    public SupportSidekickCard? SideKick { get; set; }

    [JsonProperty("role")]
    public override CharacterRole Role { get; protected set; }

    [JsonProperty("job")]
    public override string Job { get; protected set; } = "";

    [JsonProperty("characterVoice")]
    public override string CharacterVoiceActor { get; protected set; } = "";

    [JsonProperty("illustrator")]
    public override string Illustrator { get; protected set; } = "";

    [JsonProperty("affiliationOffice")]
    public override string AffiliationOffice { get; protected set; } = "";

    /// <summary>The owner's body and voice, for the player's own character.</summary>
    [JsonProperty("playerBodyType")]
    public BodyType BodyType { get; set; }

    [JsonProperty("playerVoiceType")]
    public VoiceType VoiceType { get; set; }

    [JsonProperty("forceHideParameter")]
    public bool IsForceHideParameter { get; set; }

    [JsonProperty("equipmentSkills")]
    public List<int> EquipmentSkillIds { get; set; } = [];

    /// <summary>What the quest grants the hero as a guest, while it is being chosen.</summary>
    public List<SkillMaster> GrantedSkills { get; set; } = [];

    public override IReadOnlyList<SkillMaster?> Skills => SkillIds.FindRows(SkillMaster.Find);

    public List<SkillMaster?> EquipmentSkills => EquipmentSkillIds.FindRows(SkillMaster.Find);

    /// <summary>Always empty: learned skills apply only to the player's own cards.</summary>
    public override IReadOnlyList<SkillMaster?> EquipableSkills => [];

    /// <summary>The snapshot of a player's card.</summary>
    public static SupportHeroCard Take(UserHeroCard hero, CardMaster row)
    {
        var card = new SupportHeroCard
        {
            CardId = hero.CardId,
            VisualType = hero.VisualType,
            SkinId = hero.SkinId,
            Fan = hero.Fan,
            SealExp = hero.SealExp,
            SealLevel = hero.SealLevel,
            LimitBreakCount = hero.LimitBreakCount,
            SpineCustomInformation = hero.SpineCustomInformation,
        };
        card.KeepRow(row);
        card.TakeStrength(hero);
        return card;
    }

    /// <summary>Makes the card as strong as a hero of the same character, which a quest may have limited.</summary>
    public void TakeStrength(UserHeroCard hero)
    {
        (Level, Parameter) = (hero.Level, hero.Parameter);
        (ParallelWeapon, SkillUpgradeStatus) = (hero.ParallelWeapon, hero.SkillUpgradeStatus);
        SkillIds = [.. hero.Skills.Select(skill => skill!.SkillId)];
    }

    /// <summary>A copy that is offered in another slot.</summary>
    public SupportHeroCard InSlot(int position)
    {
        var copy = (SupportHeroCard)MemberwiseClone();
        copy.SupportGroupPosition = position;
        return copy;
    }

    public override string GetVoiceFilename(VoiceKind kind) =>
        ResourceAddressBuilder.GetVoiceFilename(ResourceName, kind);

    public override string GetIconFilename() =>
        ResourceAddressBuilder.GetIconFilename(ResourceName, ResourceCardType.Hero, VisualType, 0);

    public override string GetFigureFilename() =>
        ResourceAddressBuilder.GetFigureFilename(ResourceName, ResourceCardType.Hero, VisualType, null, 0);

    public override string GetSpineFilename() => ResourceAddressBuilder.GetSpineFilename(ResourceName);
}
