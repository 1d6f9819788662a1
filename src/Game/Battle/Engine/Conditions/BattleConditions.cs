namespace Quillfen.Game.Battle;

/// <summary>Something to be shown at certain moments: an object, and perhaps a timeline on it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BattleDirectionCondition
{
    /// <summary>The object's template; for the moment of the start voice, the voice to play.</summary>
    [JsonProperty("address")] public string Address { get; set; } = "";

    /// <summary>When the object is shown; at every state if empty.</summary>
    [JsonProperty("conditions")] public List<ConditionBase?> Conditions { get; set; } = [];

    /// <summary>When its timeline plays; never if empty.</summary>
    [JsonProperty("timelineConditions")] public List<ConditionBase?> TimelineConditions { get; set; } = [];

    public bool CanActivate(IBattleState state) => Conditions.CanActivate(state);

    public bool CanPlayCutin(IBattleState state) =>
        TimelineConditions.HasAny() && TimelineConditions.CanActivate(state);
}

/// <summary>A system skill that certain combatants get at certain moments.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BattleEventCondition
{
    [JsonProperty("skillId")] public int SkillId { get; set; }

    /// <summary>When the skill is applied; never if empty.</summary>
    [JsonProperty("conditions")] public List<ConditionBase?> Conditions { get; set; } = [];

    [JsonProperty("target")] public List<TargetConditionBase?> TargetConditionBases { get; set; } = [];

    public bool CanActivate(IBattleState state) =>
        Conditions.HasAny() && Conditions.CanActivate(state);

    public bool IsIncludeTarget(BattleCharacter character) => DecideTarget().Contains(character);

    public void EmitSkill() => EmitSkill(DecideTarget());

    public void EmitSkill(IReadOnlyList<BattleCharacter> targets)
    {
        if (targets.Count > 0)
        {
            new SystemSkillInvoker(SkillId, targets).ExecSkill();
        }
    }

    private List<BattleCharacter> DecideTarget() =>
        [.. TargetConditionBases.OfType<TargetConditionBase>().SelectMany(condition => condition.DecideTarget())];
}
