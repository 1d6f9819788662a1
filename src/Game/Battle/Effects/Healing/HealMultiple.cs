namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Multiplies the healing that its holder gives, for a number of skills.</summary>
public sealed class HealMultipleAttack : MultipleStatus
{
    protected override StatusQuestion Answers => StatusQuestion.HealAttack;

    protected override int? UsesLeft => InternalNowTurn;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;
}

/// <summary>Multiplies the healing that its holder receives, for a number of healings.</summary>
public sealed class HealMultipleDefence : MultipleStatus
{
    protected override StatusQuestion Answers => StatusQuestion.HealDefence;

    protected override int? UsesLeft => InternalNowTurn;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.HealDefenced;
}
