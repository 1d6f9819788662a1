/*
 * Closes the actor's action: its own after-effects come first, then everybody's passives, then the
 * damage statistics.
 */
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

public sealed class ActionEndState : IBattleState
{
    public async Task StartState()
    {
        var battle = BattleDataHolder.Instance;
        var actor = battle.NowAttackCharacter!;
        // An actor that waited gets none of its own end-of-action effects, but the steps for all
        // characters still run.
        if (!actor.IsWaited)
        {
            if (actor.IsSkilled && actor.UseActiveSkill)
            {
                actor.Data.ExecStatusEffect(EffectTiming.AfterSkill);
            }

            actor.PassiveSkillAction(SkillTiming.ActionEnd);
            if (!actor.IsAttacked)
            {
                actor.PassiveSkillAction(SkillTiming.NonAttackSkill);
            }
        }

        // Applied once before and once after the passives of all characters, so that these start
        // from settled statuses and the statistics come after both.
        await battle.ApplyStatusEffect();
        battle.PlayAllCharacterPassiveSkill(SkillTiming.AllCharacterActionEnd);
        await battle.ApplyStatusEffect();
        battle.Statistics.CalculateDamage();
        battle.NowExecutingActiveSkill = null;
        Messenger.Publish(new StateEndMessage(new TurnEndCheckState()));
    }
}
