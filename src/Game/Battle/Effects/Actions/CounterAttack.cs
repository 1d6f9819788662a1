/*
 * Queues a skill of the effect's receiver against the character now attacking. ExtraAction asks
 * ActsAt, then TryAct, which checks the holder, the target and the skill before it queues; a
 * refusal keeps the inner links from running.
 */
namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>The holder strikes back at the opponent who acts now.</summary>
public sealed class CounterAttack : ExtraAction
{
    private Properties Prop => (Properties)Property;

    protected override bool ActsAt(EffectTiming timing) => timing == Prop.ExecuteTiming;

    protected override bool TryAct(BattleCharacterData receiver)
    {
        var battle = BattleDataHolder.Instance;
        var actor = receiver.BattleCharacter;
        // A holder with an active skill already queued gets no second one.
        if (!actor.IsAlive || !actor.TemporaryIsAlive || battle.SkillInvoker.IsCharacterActiveSkillQueued(actor))
        {
            return false;
        }

        // Nobody attacking, a dead attacker or one on the holder's own side gives no target.
        if (battle.NowAttackCharacter is not { IsAlive: true } target || target.IsEnemy == actor.IsEnemy)
        {
            return false;
        }

        // An index outside the list yields null and so a refusal, not an exception.
        if (actor.Skill.Skills.ElementAtOrDefault(Prop.SkillIndex) is not { } skill || !skill.IsUsable(actor))
        {
            return false;
        }

        Queue(actor, target, skill);
        return true;
    }

    public sealed class Properties
    {
        /// <summary>The skill's index in the holder's list.</summary>
        [JsonProperty("value")] public int SkillIndex { get; init; }

        [JsonProperty("executeTiming")] public EffectTiming ExecuteTiming { get; init; } = EffectTiming.Receive;
    }
}
