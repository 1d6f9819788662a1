using Quillfen.Game.Tutorial;

namespace Quillfen.Game.Battle;

/// <summary>Explains the battle when the player is first asked for a command.</summary>
public sealed class BattleTutorialPresenter : TutorialPresenter
{
    protected override void OnStarted()
    {
        if (!IsTutorialEnd())
        {
            Messenger.Receive<CommandDrawMessage>()
                .Where(_ => BattleDataHolder.Instance.NowAttackCharacter is { ActsByItself: false, CanAction: true })
                .Subscribe(_ => StartTutorial()).AddTo(this);
        }
    }
}
