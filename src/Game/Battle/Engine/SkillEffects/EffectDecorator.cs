using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// The base of all effect classes. At each moment of the battle the chain runs from the outermost link inwards: a link
/// does its work when the moment is one of its own and then passes the moment on; the innermost link counts the turns.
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
    /// The moments at which the link has work to do. Depends on the definition and the parameters alone.
    /// </summary>
    protected virtual bool ActsAt(EffectTiming timing) => false;

    /// <summary>The link's work. Conditions are its own business: <see cref="SkillEffectBase.CheckTrigger"/>.</summary>
    protected virtual void Act(EffectTiming timing, BattleCharacterData receiver)
    {
    }

    /// <summary>The moments that cost the status a turn when the link is the innermost one.</summary>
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

    /// <summary>A node for a parameter: lasting traits add up, passing ones multiply.</summary>
    protected ParameterModifyNode CreateNode(EffectValueType valueType, float value) =>
        new(ParameterType, valueType, value);

    protected EffectParameterType ParameterType =>
        Parameter || GetPersistence() ? EffectParameterType.Persistence : EffectParameterType.FadeEffect;
}
