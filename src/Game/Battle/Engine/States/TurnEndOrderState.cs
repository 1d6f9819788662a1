namespace Quillfen.Game.Battle;

// A turn: its start, then order, action and check for everybody who acts, and its end.

public sealed class TurnEndOrderState : IBattleState
{
    public Task StartState()
    {
        BattleDataHolder.Instance.BattleOrderModel.TurnEndDecideNextOrder();
        Messenger.Publish(new StateEndMessage(new TurnStartState()));
        return Task.CompletedTask;
    }
}
