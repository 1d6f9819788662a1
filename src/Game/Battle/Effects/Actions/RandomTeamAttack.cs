/*
 * Queues an extra action for a helper drawn at random when the effect arrives. TryAct draws from
 * the living members of the side opposite the receiver, and FindTarget then turns the helper's
 * skill target kind into one combatant. The helper is never the sender, so a sender without living
 * allies gets false back.
 */
namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Somebody else of the sender's side joins in with its first skill.</summary>
public sealed class RandomTeamAttack : ExtraAction
{
    protected override bool ActsAt(EffectTiming timing) => IsTemporary && timing == EffectTiming.Receive;

    protected override bool TryAct(BattleCharacterData receiver)
    {
        var allies = BattleDataHolder.Instance.GetOtherSide(receiver.BattleCharacter)
            .Where(ally => ally.IsAlive && ally.BattleId != InvokerId).ToArray();
        if (BattleChance.GetRandom(allies) is not { } ally)
        {
            return false;
        }

        var skill = ally.Skill.Skills[0];
        // A missing or dead target queues nothing, yet the method still returns true; false is
        // kept for having no helper.
        if (FindTarget(ally, skill.Target, receiver) is { IsAlive: true } target)
        {
            Queue(ally, target, skill);
        }

        return true;
    }

    private static BattleCharacter? FindTarget(
        BattleCharacter ally, Target range, BattleCharacterData receiver) => range switch
        {
            Target.Own => ally,
            Target.Team or Target.TeamAll or Target.TeamRandom => Draw(ally, Target.TeamRandom),
            Target.Enemy or Target.EnemyAll or Target.EnemyRandom => receiver.BattleCharacter,
            Target.FromAll or Target.SubEnemyAll => receiver.BattleCharacter,
            _ => Draw(ally, range),
        };
}
