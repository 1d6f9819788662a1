namespace Quillfen.Game.Battle;

/// <summary>
/// The menu button, which offers to retire until the battle is decided, and the list button, which shows the team while held
/// and tells so when it is only tapped. Both end auto-play.
/// </summary>
public sealed class BattleMenuPresenter : Component, IBattleView
{
    [Fill] public Button MenuButton { get; set; } = null!;
    [Fill] public Button ListButton { get; set; } = null!;
    [Fill] public BattleListWindow ListWindow { get; set; } = null!;
    [Fill] public SceneObject ListNote { get; set; } = null!;
    [Fill] public SceneObject RetireWindow { get; set; } = null!;

    public Task Prepare(BattleDataHolder battle)
    {
        MenuButton.OnTap(this, OnClickMenuButton);
        Draw(battle);

        // A lost battle goes on after a continue.
        Messenger.Subscribe<StateEndMessage>(_ => Draw(battle), Object);
        Messenger.Subscribe<BattleEnd>(_ => Close(battle), Object);
        ListButton.OnPointerDownAsObservable().Subscribe(_ => OnClickListButton()).AddTo(this);
        ListButton.OnShortTap(this, shown: () => ListNote.ActiveSelf = true, hidden: () => ListNote.ActiveSelf = false);
        return Task.CompletedTask;
    }

    private void Draw(BattleDataHolder battle) => MenuButton.Interactable =
        battle.End is null && battle.BattleQuestEvent is not { CanNotRetire: true, IsCleared: false };

    /// <summary>The result or the offer to continue comes next: nothing may lie over it, nor be decided against it.</summary>
    private void Close(BattleDataHolder battle)
    {
        Draw(battle);
        WindowMessage.CreateDestroyAllWindowMessage(SceneName).Publish();
    }

    private void OnClickMenuButton()
    {
        BattleMode.Instance.SetAutoMode(false);
        RetireWindow.ActiveSelf = BattleDataHolder.Instance.Judge() is null;
    }

    private void OnClickListButton()
    {
        BattleMode.Instance.SetAutoMode(false);

        // Revivals and changed costs come without a message.
        ListWindow.DrawCharacter().Forget();
    }
}
