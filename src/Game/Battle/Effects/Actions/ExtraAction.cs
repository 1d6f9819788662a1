namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// Lets a combatant act out of turn: the action is queued and begins when the skill has landed. If the combatant
/// cannot act, the inner links are skipped too.
/// </summary>
public abstract class ExtraAction : EffectDecorator
{
    public sealed override void ExecSkillEffect(EffectTiming timing, BattleCharacterData receiver)
    {
        if (!ActsAt(timing) || TryAct(receiver))
        {
            PassOn(timing, receiver);
        }
        else if (timing == EffectTiming.Receive)
        {
            // Links that have not been received must neither act nor show when the hit lands.
            DropInner();
        }
    }

    /// <summary>Returns false to skip the inner links.</summary>
    protected abstract bool TryAct(BattleCharacterData receiver);

    protected static void Queue(
        BattleCharacter actor, BattleCharacter? target, BattleSkill skill, bool isReCalculateTarget = false) =>
        BattleDataHolder.Instance.SkillInvoker.AddActiveSkill(
            actor, target, skill, isActive: true, isReCalculateTarget);

    protected static BattleCharacter? Draw(BattleCharacter actor, Target range) =>
        BattleChance.GetRandom(DecideSkillTarget.CreateTargets(actor, null, range, isInAuto: false));
}
