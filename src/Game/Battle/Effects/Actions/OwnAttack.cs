namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>The sender follows up with another of its skills.</summary>
public sealed class OwnAttack : FollowUp
{
    private Properties Prop => (Properties)Property;

    protected override bool TryFollow(BattleCharacterData receiver)
    {
        if (Invoker?.Skill.Skills.ElementAtOrDefault(Prop.SkillIndex) is not { } skill || !skill.IsUsable(Invoker))
        {
            return false;
        }

        // A skill with the same target kind keeps the same target.
        var isAimedAlike = BattleDataHolder.Instance.NowExecutingActiveSkill?.Target == skill.Target;
        if (isAimedAlike && !receiver.BattleCharacter.IsAlive)
        {
            return false;
        }

        Queue(Invoker, isAimedAlike ? receiver.BattleCharacter : DrawTarget(skill), skill);
        return true;
    }

    private BattleCharacter? DrawTarget(BattleSkill skill) =>
        DecideSkillTarget.CreateRandomTarget(Invoker!, skill, isInAuto: false);

    public sealed class Properties : FollowUpProperties
    {
        /// <summary>The skill's index in the sender's list.</summary>
        [JsonProperty("index")] public int SkillIndex { get; init; }
    }
}
