namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Revives a dead combatant. It acts only as the innermost link.</summary>
public class Ressurection : EffectDecorator
{
    protected float Mult => ((Properties)Property).RessurectionMult;

    protected sealed override bool ActsAt(EffectTiming timing) => Inner is null && timing == EffectTiming.Receive;

    protected override void Act(EffectTiming timing, BattleCharacterData receiver)
    {
        if (receiver.BattleCharacter is { IsAlive: false, IsReplaced: false } fallen)
        {
            fallen.Resurrection(Mult);
        }
    }

    public sealed class Properties
    {
        /// <summary>The HP afterwards, in percent.</summary>
        [JsonProperty("value")] public float RessurectionMult { get; init; } = 1;
    }
}

/// <summary>Revives a dead combatant, or heals a living one, even above its maximum HP.</summary>
public sealed class RessurectOrHeal : Ressurection
{
    protected override void Act(EffectTiming timing, BattleCharacterData receiver)
    {
        if (receiver.BattleCharacter.IsAlive)
        {
            receiver.BattleCharacter.ForceResurrectHeal(Mult);
        }
        else
        {
            base.Act(timing, receiver);
        }
    }
}
