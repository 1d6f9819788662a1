namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Multiplies the damage that its holder takes, for a number of hits.</summary>
public class MultipleDefence : MultipleStatus
{
    protected sealed override StatusQuestion Answers => StatusQuestion.Defence;

    protected sealed override int? UsesLeft => InternalNowTurn;

    protected sealed override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.Defenced;
}

/// <summary>Changes with the View gauge.</summary>
public sealed class ViewPowerMultipleDefence : MultipleDefence
{
    protected override float GetMult() =>
        MathUtility.FloorToIntWithTolerance(((ViewPowerProperties)InheritanceProperty!).GetDefenceMult());
}
