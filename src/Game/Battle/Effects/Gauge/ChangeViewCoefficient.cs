namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Multiplies what its holder's effects add to the View gauge, for a number of skills.</summary>
public sealed class ChangeViewCoefficient : MultipleStatus
{
    protected override StatusQuestion Answers => StatusQuestion.ChangeViewCoefficient;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;
}
