using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// The base of all effect classes. An effect is a chain of decorators (links) that runs from the outermost inwards:
/// each acts at its own timings and then calls the next; the innermost link counts the turns.
/// </summary>
public abstract class EffectDecorator : SkillEffectBase
{
    public override void ExecSkillEffect(EffectTiming timing, BattleCharacterData receiver)
    {
        if (ActsAt(timing))
        {
            Act(timing, receiver);
        }

        PassOn(timing, receiver);
    }

    public override bool IsConcerned(EffectTiming timing) =>
        ActsAt(timing) || (Inner?.IsConcerned(timing) ?? ElapsesAt(timing));

    /// <summary>
    /// The timings at which the link acts. Must depend only on the definition and the parameters.
    /// </summary>
    protected virtual bool ActsAt(EffectTiming timing) => false;

    /// <summary>The link's action. It must check triggers itself: <see cref="SkillEffectBase.CheckTrigger"/>.</summary>
    protected virtual void Act(EffectTiming timing, BattleCharacterData receiver)
    {
    }

    /// <summary>The timings that use up one of the status's turns when this link is the innermost.</summary>
    protected virtual bool ElapsesAt(EffectTiming timing) => false;

    protected void PassOn(EffectTiming timing, BattleCharacterData receiver)
    {
        if (Inner != null)
        {
            Inner.ExecSkillEffect(timing, receiver);
        }
        else if (ElapsesAt(timing))
        {
            ElapseTurn();
        }
    }

    /// <summary>Creates a parameter modifier: persistent ones add up, temporary ones multiply.</summary>
    protected ParameterModifyNode CreateNode(EffectValueType valueType, float value) =>
        new(ParameterType, valueType, value);

    protected EffectParameterType ParameterType =>
        Parameter || GetPersistence() ? EffectParameterType.Persistence : EffectParameterType.FadeEffect;
}
