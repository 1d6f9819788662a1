namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Lets its holder act after everybody else.</summary>
public sealed class Wait : EffectDecorator
{
    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;
}
