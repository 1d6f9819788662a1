/*
 * Settles what the action leaves behind, then picks the way on: nothing if the battle is over,
 * DecideOrderState while somebody has yet to act, otherwise TurnEndState.
 */
using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>Checks whether the action has ended the battle or the turn.</summary>
public sealed class TurnEndCheckState : IBattleState
{
    public Task StartState()
    {
        var battle = BattleDataHolder.Instance;
        var actor = battle.NowAttackCharacter!;
        // IsAttacked is read before the loop below resets the flags of all characters.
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

        // The actor leaves the order before ExistUnActedCharacter is asked below.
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

        battle.BattleOrderModel.RemoveFallen();
        Messenger.Publish(new StateEndMessage(new TurnEndState()));
        return Task.CompletedTask;
    }
}
