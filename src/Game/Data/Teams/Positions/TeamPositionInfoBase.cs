namespace Quillfen.Game.Data;

/// <summary>A slot of a team: a hero, its sidekick and its equipment.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(TeamPositionInfoBaseConverter))]
public abstract partial class TeamPositionInfoBase
{
    /// <summary>Sentinel: use the hero's own fan value.</summary>
    public const int OwnFanValue = -1;

    /// <summary>The quest constraint that created this slot.</summary>
    [JsonProperty("constraint")] public TeamConditionBase? Constraint { get; set; }

    /// <summary>Counted from 1.</summary>
    [JsonProperty("positionId")] public int PositionId { get; set; }

    [JsonProperty("positionType")] public PositionType PositionType { get; set; }
    [JsonProperty("heroCardId")] public int HeroCardId { get; set; }
    [JsonProperty("sidekickCardId")] public int SidekickCardId { get; set; }

    /// <summary>By equipment slot; 0 for an empty one.</summary>
    [JsonProperty("equipmentSkillIds")] public List<int> EquipSkillIds { get; set; } = [];

    [JsonProperty("useFanValue")] public int UseFanValue { get; set; } = OwnFanValue;
    [JsonProperty("useSealSkillEffect")] public bool UseSealSkillEffect { get; set; } = true;

    public int PositionIndex => PositionId - 1;

    /// <summary>Stores the cards and their settings. A null card or skill list leaves that part unchanged.</summary>
    public virtual TeamPositionInfoBase SetCards(
        UserHeroCard? hero,
        UserSidekickCard? sidekick,
        int fanValue,
        bool useSkillSealEffect,
        List<SkillMaster?>? equipmentSkill)
    {
        if (hero is not null)
        {
            HeroCardId = hero.CardId;
        }

        if (sidekick is not null)
        {
            SidekickCardId = sidekick.CardId;
        }

        SetUse(fanValue, useSkillSealEffect, equipmentSkill);
        return this;
    }

    public abstract UserHeroCard? GetHeroCard();

    public abstract UserSidekickCard? GetSidekickCard();

    /// <summary>The skill of each equipment slot, null for an empty one; a null list where nothing can be equipped.</summary>
    public abstract List<SkillMaster?>? GetEquipmentSkills();

    /// <summary>Fills one equipment slot, counted from 1.</summary>
    public abstract void SetEquipmentSkill(int slotId, int skillId);

    public virtual void Breakup(bool sidekickOnly)
    {
        SidekickCardId = 0;
        if (sidekickOnly)
        {
            return;
        }

        HeroCardId = 0;
        RemoveEquip();
    }

    public virtual void Remove(CardType cardType)
    {
        if (cardType == CardType.Sidekick)
        {
            SidekickCardId = 0;
        }

        if (cardType == CardType.Hero)
        {
            HeroCardId = 0;
        }
    }

    public virtual void RemoveEquip() => EquipSkillIds = [];

    public void SetPositionId(int positionId) => PositionId = positionId;

    protected void SetUse(int fanValue, bool useSkillSealEffect, List<SkillMaster?>? equipmentSkill)
    {
        UseFanValue = fanValue;
        UseSealSkillEffect = useSkillSealEffect;
        if (equipmentSkill is not null)
        {
            EquipSkillIds = [.. equipmentSkill.Select(skill => skill?.SkillId ?? 0)];
        }
    }
}
