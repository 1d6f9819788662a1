namespace Quillfen.Game.LoginBonus;

/// <summary>Opens the stamp card on the first visit of a day.</summary>
public sealed class LoginBonusBoardOpener : Component
{
    /// <summary>The card stays due when the player has left the screen before the server answers.</summary>
    /// <returns>True when the board opens.</returns>
    public async Task<bool> CheckAndOpenLoginBoard(WindowBase screen)
    {
        // First, even if a card is due: that may be of a day which began on another screen, and today's has its stamp as well.
        await UserAPIConnector.ReloginUser().IgnoreCancel().EndWith(this);
        var opens = screen.IsOnTop && LoginBonusMaster.IsShowLoginBonusBoard();
        if (opens)
        {
            OpenLoginBonusBoard();
        }

        return opens;
    }

    public void OpenLoginBonusBoard()
    {
        WindowMessage.CreateLoginBonusWindowMessage(SceneName, UserProfile.Instance!.LoginBonusCount).Publish();
        LoginBonusMaster.DisableLoginBonusBoardFlag();
    }
}
