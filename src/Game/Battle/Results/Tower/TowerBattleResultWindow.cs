namespace Quillfen.Game.Battle;

/// <summary>The result of a floor of the tower: a short show that the player steps through by tapping.</summary>
public sealed class TowerBattleResultWindow : BattleResultWindowBase
{
    [Fill] public TowerBattleResultPresenter Presenter { get; set; } = null!;

    public override async Task InitializationAsync(WindowMessage message)
    {
        Presenter.SetInfo(QuestId, Heroes);
        await Task.WhenAll(SetDicingImage(), Presenter.Initialization(WinVoice));
        Presenter.PlayTimelines();
    }
}
