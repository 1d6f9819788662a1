namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Makes a hero in auto-play prefer one of its skills whenever it can afford it.</summary>
public class DecideAutoSkill : EffectDecorator
{
    public sealed override bool IsRoutineDecide() => true;

    // Not a status: the receiver stores it in its skill routine.
    public sealed override void ExecSkillEffect(EffectTiming timing, BattleCharacterData receiver)
    {
    }

    /// <summary>The skill to use instead of the one chosen so far; never a cheaper one.</summary>
    public BattleSkill GetUsableSkill(BattleCharacter owner, BattleSkill current)
    {
        if (!CheckCondition())
        {
            return current;
        }

        var skill = owner.Skill.Skills.ElementAtOrDefault(((ValueProperties)Property).Value);
        return skill is { IsActive: true } && skill.IsUsable(owner) && skill.NeedView >= current.NeedView
            && skill.GetModifiedNeedView(owner) >= current.GetModifiedNeedView(owner)
                ? skill
                : current;
    }

    protected virtual bool CheckCondition() => CheckTrigger();
}

/// <summary>Also accepts triggers on the receiver, which is the sender itself.</summary>
public sealed class TriggerDecideAutoSkill : DecideAutoSkill
{
    protected override bool CheckCondition()
    {
        if (ReceiverData is null)
        {
            SetReceiverData(Invoker?.Data);
        }

        return base.CheckCondition();
    }
}

/// <summary>Applies only every few turns.</summary>
public sealed class TurnDecideAutoSkill : DecideAutoSkill
{
    protected override bool CheckCondition()
    {
        var turn = BattleDataHolder.Instance.NowTurn.CurrentValue;
        var divisor = ((InheritanceProperties)InheritanceProperty!).ModValue;
        return (divisor == 0 ? turn : turn % divisor) == 0 && base.CheckCondition();
    }

    public sealed class InheritanceProperties
    {
        /// <summary>The number of turns from one time to the next.</summary>
        [JsonProperty("modValue")] public int ModValue { get; init; } = 1;
    }
}
