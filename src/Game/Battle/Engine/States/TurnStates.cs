/*
 * Carries a turn from state to state. Each one works on the shared BattleDataHolder.Instance and
 * publishes a StateEndMessage with its successor, which BattleStateManager queues and runs.
 * DecideOrderState sets NowAttackCharacter for the three states after it, and TurnEndCheckState
 * loops back to it until nobody is left to act. A state that finds the battle ended publishes
 * nothing, which leaves the queue empty and stops the loop.
 */
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

// A turn: its start, then order, action and check for everybody who acts, and its end.

public sealed class TurnStartState : IBattleState
{
    public async Task StartState()
    {
        var battle = BattleDataHolder.Instance;
        await battle.PlayCutin();
        // Raised before the passives and statuses below, so turn triggers see the new number: when
        // 2 becomes 3, a TurnTrigger with value 3 already holds.
        battle.NowTurn.Value++;
        if (battle.IsBattleEnd())
        {
            return;
        }

        if (battle.Stage is { } stage)
        {
            await stage.PlayTurnView();
        }

        battle.AppearAtFirstTurn();
        await battle.EmitSubCharacter.EmitMessages();
        battle.PlayAllCharacterPassiveSkill(SkillTiming.TurnStart);
        // Three separate passes, so that pending damage is worked out for everybody before any
        // status is set, and all statuses are set before the first OnTurnStart effect runs. The
        // living are asked for anew before each pass.
        foreach (var living in battle.GetLivingCharacters())
        {
            living.Data.ExecuteTemporaryDamageCalculation();
        }

        foreach (var living in battle.GetLivingCharacters())
        {
            living.Data.SetStatus();
        }

        foreach (var living in battle.GetLivingCharacters())
        {
            living.Data.ExecStatusEffect(EffectTiming.OnTurnStart);
        }

        Messenger.Publish(new StateEndMessage(new DecideOrderState()));
    }
}

/// <summary>Decides who acts now.</summary>
public sealed class DecideOrderState : IBattleState
{
    public Task StartState()
    {
        var battle = BattleDataHolder.Instance;
        var actor = battle.BattleOrderModel.DecideOrder();
        // Must come before the message below, because the following states take the actor from
        // here.
        battle.SetNowAttackCharacter(actor);
        if (!actor.IsEnemy)
        {
            if (actor.HasVoice)
            {
                battle.Sounds?.PlayVoice(actor, VoiceKind.action);
            }

            actor.Animation.SetActionStartMotion();
        }

        Messenger.Publish(new StateEndMessage(new SkillInputState()));
        return Task.CompletedTask;
    }
}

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

        // Either the character's auto mode or an effect that forces it is enough for the pause.
        if (actor.AutoActionMode || actor.Data.GetForceAuto())
        {
            await battle.Clock.Frames(FramesBeforeAuto);
        }

        battle.PlayAllCharacterPassiveSkill(SkillTiming.AllCharacterActionStart);
        await battle.ApplyStatusEffect();
        // Waiting skips only the actor's own start effects. The passives of all characters above
        // and the call to Action below happen either way.
        if (!actor.IsWait())
        {
            actor.PassiveSkillAction(SkillTiming.ActionStart);
            actor.Data.ExecStatusEffect(EffectTiming.OnActionStart);
            await battle.ApplyStatusEffect();
        }

        Messenger.Publish(new CommandDrawMessage());
        await actor.Action();
        // Action may return before the choice is made, so the state holds here until the input is
        // reported.
        await battle.Clock.Until(() => actor.InputSkillState == BattleCharacter.InputState.Inputted);
        // Clears Inputted, which would otherwise let this character's next wait pass without a new
        // input.
        actor.ResetInput();
        await battle.PlayCutin();
        battle.Effects?.TurnEffectOff();
        Messenger.Publish(new StateEndMessage(new ActionEndState()));
    }
}

public sealed class ActionEndState : IBattleState
{
    public async Task StartState()
    {
        var battle = BattleDataHolder.Instance;
        var actor = battle.NowAttackCharacter!;
        if (!actor.IsWaited)
        {
            if (actor.IsSkilled && actor.UseActiveSkill)
            {
                actor.Data.ExecStatusEffect(EffectTiming.AfterSkill);
            }

            actor.PassiveSkillAction(SkillTiming.ActionEnd);
            // Runs in addition to the ActionEnd passives, for an actor that acted without
            // attacking.
            if (!actor.IsAttacked)
            {
                actor.PassiveSkillAction(SkillTiming.NonAttackSkill);
            }
        }

        // The actor's own effects are applied before the passives of all characters run, and
        // theirs are applied by the second call before damage is totalled.
        await battle.ApplyStatusEffect();
        battle.PlayAllCharacterPassiveSkill(SkillTiming.AllCharacterActionEnd);
        await battle.ApplyStatusEffect();
        battle.Statistics.CalculateDamage();
        // Cleared last, after the effects and statistics of the action are done.
        battle.NowExecutingActiveSkill = null;
        Messenger.Publish(new StateEndMessage(new TurnEndCheckState()));
    }
}

/// <summary>Checks whether the action has ended the battle or the turn.</summary>
public sealed class TurnEndCheckState : IBattleState
{
    public Task StartState()
    {
        var battle = BattleDataHolder.Instance;
        var actor = battle.NowAttackCharacter!;
        // Must stay ahead of the loop that resets the flags, since it depends on one of them.
        if (actor.IsAttacked)
        {
            actor.Data.ExecStatusEffect(EffectTiming.Attacked);
        }

        battle.ExecGetView();
        battle.ComboModel.ExecCalcCombo();
        foreach (var character in battle.GetAllCharacter())
        {
            character.ResetFlag();
        }

        // Sent before the order is asked who is left, so that it is asked without the actor.
        battle.Send(new RemoveOrderMessage(actor));
        if (battle.IsBattleEnd())
        {
            return Task.CompletedTask;
        }

        if (battle.BattleOrderModel.ExistUnActedCharacter())
        {
            Messenger.Publish(new StateEndMessage(new DecideOrderState()));
            return Task.CompletedTask;
        }

        // Reached only when nobody is left to act, so the fallen are dropped once, ahead of
        // TurnEndState.
        battle.BattleOrderModel.RemoveFallen();
        Messenger.Publish(new StateEndMessage(new TurnEndState()));
        return Task.CompletedTask;
    }
}

public sealed class TurnEndState : IBattleState
{
    // Long enough to see what poison and the like have done.
    private const int ChangeHpDelay = 500;

    public async Task StartState()
    {
        var battle = BattleDataHolder.Instance;
        battle.PlayAllCharacterPassiveSkill(SkillTiming.TurnEnd);
        // Asked before the statuses run, and judged by what characters carry, not by comparing HP.
        // HP changed by the TurnEnd passives alone causes no pause.
        var changesHp = battle.GetAllCharacter().Any(character => character.HasChangeHpStatus());
        ExecStatuses(battle, EffectTiming.OnTurnEnd);
        if (changesHp)
        {
            await battle.Clock.Delay(ChangeHpDelay);
            await battle.PlayCutin();
        }

        ExecStatuses(battle, EffectTiming.AfterTurnEnd);

        // Pending gauge and combo changes are not saved, so apply them first.
        battle.ExecGetView();
        battle.ComboModel.ExecCalcCombo();
        if (battle.IsBattleEnd())
        {
            return;
        }

        // Not reached when the battle has ended. The save comes before TurnEndOrderState, so it
        // holds the order as it was before the next one is decided.
        battle.Save();
        Messenger.Publish(new StateEndMessage(new TurnEndOrderState()));
    }

    private static void ExecStatuses(BattleDataHolder battle, EffectTiming timing)
    {
        foreach (var character in battle.GetAllCharacter())
        {
            // The check is made in each pass, so a character felled by OnTurnEnd is skipped in
            // AfterTurnEnd.
            if (!character.IsAlive)
            {
                continue;
            }

            // Effect, damage and status are finished for one character before the next begins, so
            // later characters meet the results of earlier ones.
            character.Data.ExecStatusEffect(timing);
            character.Data.ExecuteTemporaryDamageCalculation();
            character.Data.SetStatus();
        }
    }
}

public sealed class TurnEndOrderState : IBattleState
{
    public Task StartState()
    {
        BattleDataHolder.Instance.BattleOrderModel.TurnEndDecideNextOrder();
        Messenger.Publish(new StateEndMessage(new TurnStartState()));
        return Task.CompletedTask;
    }
}
