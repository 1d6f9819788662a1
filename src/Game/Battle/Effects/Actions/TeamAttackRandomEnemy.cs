namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>The target attacks with its first skill, or with one that it picks itself.</summary>
public sealed class TeamAttackRandomEnemy : FollowUp
{
    private Properties Prop => (Properties)Property;

    protected override bool TryFollow(BattleCharacterData receiver)
    {
        var actor = receiver.BattleCharacter;
        var (skill, target) = Prop.IsAutoSkill ? ChooseSkill(actor) : ChooseFirstSkill(actor);
        if (target is { IsAlive: true })
        {
            Queue(actor, target, skill, Prop.IsReCalculateTarget);
        }

        return true;
    }

    // The choice must see the statuses that the current skill has already sent.
    private (BattleSkill Skill, BattleCharacter? Target) ChooseSkill(BattleCharacter actor)
    {
        if (IsTemporary)
        {
            BattleDataHolder.Instance.ExecGetView();
            actor.Data.SetStatusBeforeHit();
        }

        return actor.Skill.GetAutoExecSkill(actor);
    }

    private static (BattleSkill Skill, BattleCharacter? Target) ChooseFirstSkill(BattleCharacter actor)
    {
        var skill = actor.Skill.Skills[0];
        return (skill, Draw(actor, skill.Target switch
        {
            Target.Team or Target.FromAll => Target.TeamRandom,
            Target.Enemy => Target.EnemyRandom,
            var range => range,
        }));
    }

    public sealed class Properties : FollowUpProperties
    {
        [JsonProperty("isAutoSkill")] public bool IsAutoSkill { get; init; }

        /// <summary>Whether a new random target is picked when the action begins.</summary>
        [JsonProperty("isRecalculateTarget")] public bool IsReCalculateTarget { get; init; }
    }
}
