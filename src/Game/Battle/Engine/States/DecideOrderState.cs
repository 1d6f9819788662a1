/*
 * Takes the next actor from the order and stores it as NowAttackCharacter, which the input, end
 * and check states read without a null check.
 */
namespace Quillfen.Game.Battle;

/// <summary>Decides who acts now.</summary>
public sealed class DecideOrderState : IBattleState
{
    public Task StartState()
    {
        var battle = BattleDataHolder.Instance;
        var actor = battle.BattleOrderModel.DecideOrder();
        battle.SetNowAttackCharacter(actor);
        if (!actor.IsEnemy)
        {
            if (actor.HasVoice)
            {
                battle.Sounds?.PlayVoice(actor, VoiceKind.action);
            }

            // Allies get the motion with or without a voice; enemies get neither.
            actor.Animation.SetActionStartMotion();
        }

        Messenger.Publish(new StateEndMessage(new SkillInputState()));
        return Task.CompletedTask;
    }
}
