using Quillfen.Game.Battle;
using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

/// <summary>
/// A skill. Which of its effects apply depends on the skill-tree entries that the card has achieved; a null list of
/// them counts as an empty one.
/// </summary>
public partial class SkillMaster : MasterData<int, SkillMaster>, IIconable
{
    static SkillMaster() => MasterDataFileName = "SkillMaster";

    [JsonProperty("skillId")]
    public virtual int SkillId { get; set; }

    [JsonProperty("skillName")]
    public virtual string Name { get; set; } = "";

    /// <summary>The share of the View gauge that the skill costs.</summary>
    [JsonProperty("useView")]
    public virtual int UseView { get; set; }

    [JsonProperty("targetFlag")]
    public virtual Target Target { get; set; }

    /// <summary>The icon's address, or the placeholder for the player's own icon.</summary>
    [JsonProperty("resourceName")]
    public virtual string ResourceName { get; set; } = "";

    /// <summary>The address of the small second icon in battle.</summary>
    [JsonProperty("subResourceName")]
    public virtual string SubResourceName { get; set; } = "";

    [JsonProperty("timingEntity")]
    public virtual SkillTimingEntity TimingEntity { get; set; } = new();

    public virtual SkillTiming Timing => TimingEntity.SkillTiming;

    [JsonProperty("description")]
    public virtual string Description { get; set; } = "";

    [JsonProperty("effects")]
    public virtual List<SkillEffectTiming> Effects { get; set; } = [];

    [JsonProperty("cutin")]
    public virtual List<SkillCutin> Cutin { get; set; } = [];

    [JsonProperty("isEquip")]
    public virtual bool IsEquip { get; set; }

    /// <summary>Whether the skill is a hero's own; seals lower the cost of these only.</summary>
    [JsonProperty("isHeroSkill")]
    public virtual bool IsHeroSkill { get; set; }

    public override int GetKey() => SkillId;

    public virtual string GetIconFilename() =>
        ResourceName == PlayerCharacter.IconMark
            ? ResourceAddressBuilder.GetIconFilename(
                PlayerCharacter.BodyResourceName, ResourceCardType.Sidekick, VisualType.Stand, 0)
            : ResourceName;

    /// <summary>The effects that apply: those outside condition groups, then the winner of each group.</summary>
    public virtual List<SkillEffectTiming> GetSkillEffectTiming(IReadOnlyCollection<int>? achievedSkillEntryIds)
    {
        var eligible = Effects.FindAll(effect =>
            effect.ConditionEntryId == 0 || achievedSkillEntryIds?.Contains(effect.ConditionEntryId) == true);
        if (!eligible.Exists(effect => effect.ConditionGroupId != 0))
        {
            return eligible;
        }

        var winners = eligible.Where(effect => effect.ConditionGroupId != 0)
            .GroupBy(effect => effect.ConditionGroupId)
            .Select(group => group.MaxBy(effect => effect.ConditionPriority)!);
        return [.. eligible.Where(effect => effect.ConditionGroupId == 0), .. winners];
    }

    /// <summary>The View cost after the changes that the applying effects make to it.</summary>
    public virtual int GetUseView(IReadOnlyCollection<int>? achievedSkillEntryIds) =>
        UseView
        + GetSkillEffectTiming(achievedSkillEntryIds).Sum(effect => effect.GetSkill()?.GetBaseViewChange() ?? 0);
}
