/*
 * Has the order for the next turn decided before TurnStartState begins it.
 */
namespace Quillfen.Game.Battle;

public sealed class TurnEndOrderState : IBattleState
{
    public Task StartState()
    {
        BattleDataHolder.Instance.BattleOrderModel.TurnEndDecideNextOrder();
        Messenger.Publish(new StateEndMessage(new TurnStartState()));
        return Task.CompletedTask;
    }
}
