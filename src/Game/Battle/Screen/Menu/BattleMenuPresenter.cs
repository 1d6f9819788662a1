namespace Quillfen.Game.Battle;

/// <summary>The menu button, which offers to retire, and the list button, which shows the team while held. Both end auto-play.</summary>
public sealed class BattleMenuPresenter : Component, IBattleView
{
    [Fill] public Button MenuButton { get; set; } = null!;
    [Fill] public Button ListButton { get; set; } = null!;
    [Fill] public BattleListWindow ListWindow { get; set; } = null!;
    [Fill] public SceneObject RetireWindow { get; set; } = null!;

    public Task Prepare(BattleDataHolder battle)
    {
        MenuButton.Interactable = battle.BattleQuestEvent is not { CanNotRetire: true, IsCleared: false };
        MenuButton.OnTap(this, OnClickMenuButton);
        ListButton.OnPointerDownAsObservable().Subscribe(_ => OnClickListButton()).AddTo(this);
        return Task.CompletedTask;
    }

    private void OnClickMenuButton()
    {
        BattleMode.Instance.SetAutoMode(false);
        RetireWindow.ActiveSelf = true;
    }

    private void OnClickListButton()
    {
        BattleMode.Instance.SetAutoMode(false);

        // Revivals and changed costs come without a message.
        ListWindow.DrawCharacter().Forget();
    }
}
