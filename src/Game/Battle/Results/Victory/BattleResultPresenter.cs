namespace Quillfen.Game.Battle;

/// <summary>The home button of a victory. It works at once, also while the result is still counting.</summary>
public class BattleResultPresenter : BattleResultPresenterBase
{
    [Fill] public Button HomeButton { get; set; } = null!;

    protected override void OnStarted() => HomeButton.OnTap(this, OnClickHomeButton);

    protected virtual void OnClickHomeButton() => EndBattleEvent();
}
