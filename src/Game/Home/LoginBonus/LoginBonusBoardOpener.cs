namespace Quillfen.Game.LoginBonus;

/// <summary>Opens the stamp card on the first visit of a day.</summary>
public sealed class LoginBonusBoardOpener : Component
{
    /// <returns>True when the board opens.</returns>
    public async Task<bool> CheckAndOpenLoginBoard()
    {
        // First, even if a card is due: that may be of a day which began on another screen, and today's has its stamp as well.
        await UserAPIConnector.ReloginUser().IgnoreCancel().EndWith(this);
        var isDue = LoginBonusMaster.IsShowLoginBonusBoard();
        if (isDue)
        {
            OpenLoginBonusBoard();
        }

        return isDue;
    }

    public void OpenLoginBonusBoard()
    {
        WindowMessage.CreateLoginBonusWindowMessage(SceneName, UserProfile.Instance!.LoginBonusCount).Publish();
        LoginBonusMaster.DisableLoginBonusBoardFlag();
    }
}
