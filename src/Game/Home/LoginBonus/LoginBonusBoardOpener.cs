namespace Quillfen.Game.LoginBonus;

/// <summary>Opens the stamp card on the first visit of a day.</summary>
public sealed class LoginBonusBoardOpener : Component
{
    /// <returns>True when the board opens.</returns>
    public async Task<bool> CheckAndOpenLoginBoard()
    {
        if (!LoginBonusMaster.IsShowLoginBonusBoard())
        {
            // The date may have changed since the login.
            await UserAPIConnector.ReloginUser().IgnoreCancel().EndWith(this);
        }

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
