namespace Quillfen.Game.Powerup;

/// <summary>Asks whether a hero at the level cap goes on to the next rank or limit break.</summary>
public sealed class LvupResultConfirmPresenter : Component
{
    /// <summary>The result and the level-up window below it, which has nothing left to offer.</summary>
    private const int WindowsToClose = 2;

    [Fill] public Text Question { get; set; } = null!;
    [Fill] public Button RankupButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;

    public void Initialization(int cardId, bool isLimitBreak)
    {
        Question.Key = isLimitBreak ? "UI_LVUP_ASK_LIMIT_BREAK" : "UI_LVUP_ASK_RANK";
        RankupButton.OnTap(this, () => WindowMessage.CreateRankUpWindow(SceneName, cardId, lvupSequence: true).Publish());
        CancelButton.OnTap(this, () => WindowMessage.CreateDestroyWindowMessage(SceneName, WindowsToClose).Publish());
    }
}
