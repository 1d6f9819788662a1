/*
 * Runs the start-of-action effects, lets the actor act, and waits for its input to be complete
 * before handing over to ActionEndState.
 */
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>Lets the actor choose and use its skill.</summary>
public sealed class SkillInputState : IBattleState
{
    // A pause before an automatic action, so that the screen can show who acts.
    private const int FramesBeforeAuto = 5;

    public async Task StartState()
    {
        var battle = BattleDataHolder.Instance;
        var actor = battle.NowAttackCharacter!;
        if (!actor.IsEnemy)
        {
            battle.Effects?.EmitTurnEffect(actor);
        }

        if (actor.ActsByItself)
        {
            await battle.Clock.Frames(FramesBeforeAuto);
        }

        battle.PlayAllCharacterPassiveSkill(SkillTiming.AllCharacterActionStart);
        await battle.ApplyStatusEffect();
        // A waiting actor skips only its own start effects; Action is still called below, and the
        // wait for input applies to it too.
        if (!actor.IsWait())
        {
            actor.PassiveSkillAction(SkillTiming.ActionStart);
            actor.Data.ExecStatusEffect(EffectTiming.OnActionStart);
            await battle.ApplyStatusEffect();
        }

        Messenger.Publish(new CommandDrawMessage());
        await actor.Action();
        await battle.Clock.Until(() => actor.InputSkillState == BattleCharacter.InputState.Inputted);
        // Reset only after the wait has seen Inputted; if the state were left standing, this
        // character's next wait would pass at once.
        actor.ResetInput();
        await battle.PlayCutin();
        battle.Effects?.TurnEffectOff();
        Messenger.Publish(new StateEndMessage(new ActionEndState()));
    }
}
