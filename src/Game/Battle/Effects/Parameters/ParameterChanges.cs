using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Adds to a parameter of its holder for a number of skills.</summary>
public abstract class AddingStatus(StatusQuestion parameter) : StatusEffect
{
    protected sealed override StatusQuestion Answers => parameter;

    protected int Value => ((ValueProperties)Property).Value;

    public sealed override ParameterModifyNode? CreateParameterModifyNode() =>
        CreateNode(EffectValueType.FixedValue, Value);

    protected sealed override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;
}

public sealed class ChangeAgi() : AddingStatus(StatusQuestion.Agility)
{
    public override int GetChangeAgi() => Value + base.GetChangeAgi();
}

/// <summary>Changes the View that its holder gains with each skill.</summary>
public sealed class ChangeBaseView() : AddingStatus(StatusQuestion.View);

/// <summary>Multiplies the View that its holder gains, for a number of skills.</summary>
public sealed class MultipleBaseView : MultipleStatus
{
    public bool IsAboveUsual => GetMult() > 100;

    protected override StatusQuestion Answers => StatusQuestion.View;

    protected override float GetMult() => ((ValueProperties)Property).Value;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;
}

/// <summary>
/// Multiplies the maximum HP. That is calculated on entering the battle, so applying this later has no effect.
/// </summary>
public sealed class MultipleHp : MultipleStatus
{
    protected override StatusQuestion Answers => StatusQuestion.Hp;

    protected override float GetMult() => ((ValueProperties)Property).Value;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.Attacked;
}
