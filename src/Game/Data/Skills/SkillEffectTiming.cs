using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Data;

/// <summary>One effect of a skill: its targets, its probability and the conditions under which it applies.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class SkillEffectTiming : ISkillEffectTiming
{
    private SkillEffectMaster? _skill;
    private List<EffectTrigger>? _trigger;

    [JsonProperty("effectTarget")]
    public Target Target { get; set; }

    [JsonProperty("skillEffectId")]
    public int SkillEffectId { get; set; }

    /// <summary>The chance in percent.</summary>
    [JsonProperty("prob")]
    public float Prob { get; set; }

    [JsonProperty("sequenceGroupId")]
    public int SequenceGroupId { get; set; }

    /// <summary>Effects of one group share one roll.</summary>
    [JsonProperty("probGroupId")]
    public int ProbGroupId { get; set; }

    /// <summary>The battle picks one effect of a group at random.</summary>
    [JsonProperty("randomGroupId")]
    public int RandomGroupId { get; set; }

    /// <summary>The skill-tree entry that must be achieved for the effect to apply; 0 for none.</summary>
    [JsonProperty("conditionEntityId")]
    public int ConditionEntryId { get; set; }

    /// <summary>Effects of one group replace each other; 0 for no group.</summary>
    [JsonProperty("conditionGroupId")]
    public int ConditionGroupId { get; set; }

    /// <summary>Within a group, the highest priority wins.</summary>
    [JsonProperty("conditionPriority")]
    public int ConditionPriority { get; set; }

    /// <summary>What the effect adds to the skill's description.</summary>
    [JsonProperty("conditionDescription")]
    public string OverrideDescription { get; set; } = "";

    [JsonProperty("triggerJson")]
    public JToken? TriggerJson { get; set; }

    /// <summary>The conditions for the effect to act, or null when there are none.</summary>
    public List<EffectTrigger>? Trigger => _trigger ??= TriggerJson.CreateTriggers();

    /// <summary>The effect's master row, cached once found.</summary>
    public SkillEffectMaster? GetSkill() => _skill ??= SkillEffectMaster.Find(SkillEffectId);

    public Target GetTarget() => Target;

    public float GetProb() => Prob;

    public string GetOverrideDescription() => OverrideDescription;

    public ISkillEffectMaster? GetSkillEffectMaster() => GetSkill();
}

internal static class TriggerJsonExtension
{
    public static List<EffectTrigger>? CreateTriggers(this JToken? json) =>
        json is JArray triggers ? EffectTriggerFactory.CreateEffectTriggers(triggers) : null;
}
