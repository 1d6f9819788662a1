namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Raises its holder's damage against those who have not acted yet this turn.</summary>
public sealed class BeforeSkillTriggerMultipleAttack : StatusEffect
{
    public float GetAtkMult(BattleCharacter receiver) =>
        CheckTrigger() && BattleDataHolder.Instance.BattleOrderModel.IsBeforeSkillCharacter(receiver.BattleId)
            ? ((MultProperties)Property).Mult / 100
            : 0;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;
}
