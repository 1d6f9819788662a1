namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>The base of effects that do one thing when they arrive, while their conditions hold.</summary>
public abstract class ImmediateEffect : EffectDecorator
{
    protected override bool ActsAt(EffectTiming timing) => IsTemporary && timing == EffectTiming.Receive;

    protected sealed override void Act(EffectTiming timing, BattleCharacterData receiver)
    {
        if (CheckTrigger())
        {
            Act(receiver);
        }
    }

    protected abstract void Act(BattleCharacterData receiver);
}
