namespace Quillfen.Game.Home;

/// <summary>Opens the news when the server has any.</summary>
public static class LoginInformationOpener
{
    /// <summary>News that arrive when the player has left the screen are kept for the next check.</summary>
    /// <returns>True when the popup opens.</returns>
    public static async Task<bool> CheckAndOpenInformationPopup(WindowBase screen)
    {
        if (!UserInformationPopup.IsSetURL)
        {
            await UserAPIConnector.CheckPopupInformation().IgnoreCancel().EndWith(screen);
        }

        var opens = screen.IsOnTop && UserInformationPopup.IsSetURL;
        if (opens)
        {
            WindowMessage.CreateLoginInformationWindowMessage(screen.SceneName).Publish();
        }

        return opens;
    }
}
