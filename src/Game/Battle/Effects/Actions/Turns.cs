namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Grants another action this turn. Several granted at once count as one.</summary>
public class MoreTurn : ImmediateEffect
{
    protected sealed override void Act(BattleCharacterData receiver)
    {
        for (var rest = ((ValueProperties)Property).Value; rest > 0; rest--)
        {
            BattleDataHolder.Instance.Send(new AddOrderMessage(receiver.BattleCharacter));
        }

        BattleDataHolder.Instance.Effects?.AddMoreTurnEffect(receiver);
    }
}

/// <summary>Grants another action with each skill of its holder.</summary>
public sealed class MoreTurnExecBeforeSkill : MoreTurn
{
    protected override bool ActsAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;
}

/// <summary>Takes actions of this turn away: on arrival, or whenever its holder begins to act.</summary>
public sealed class DeleteTurn : ImmediateEffect
{
    protected override bool ActsAt(EffectTiming timing) =>
        timing == EffectTiming.OnActionStart || base.ActsAt(timing);

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;

    protected override void Act(BattleCharacterData receiver)
    {
        for (var rest = ((ValueProperties)Property).Value; rest > 0; rest--)
        {
            BattleDataHolder.Instance.Send(new RemoveOrderMessage(receiver.BattleCharacter));
        }
    }
}
