namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Lets a hero that acts by itself prefer one of its skills, whenever it can pay for it.</summary>
public class DecideAutoSkill : EffectDecorator
{
    public override bool IsRoutineDecide() => true;

    // It is no status: whoever receives it keeps it in its routine.
    public override void ExecSkillEffect(EffectTiming timing, BattleCharacterData receiver)
    {
    }

    /// <summary>The skill to use instead of the one chosen so far; never a cheaper one.</summary>
    public BattleSkill GetUsableSkill(BattleSkill current)
    {
        if (Invoker is not { } owner || !CheckCondition()) return current;
        var index = ((Properties)Property).Index;
        if (index < 0 || index >= owner.Skill.Skills.Count) return current;
        var skill = owner.Skill.Skills[index];
        return skill.IsActive && skill.IsUsable(owner) && skill.NeedView >= current.NeedView
            && skill.GetModifiedNeedView(owner) >= current.GetModifiedNeedView(owner)
                ? skill
                : current;
    }

    protected virtual bool CheckCondition() => CheckTrigger();

    public sealed class Properties
    {
        /// <summary>The skill's place in the list of all skills.</summary>
        [JsonProperty("value")] public int Index { get; init; }
    }
}
