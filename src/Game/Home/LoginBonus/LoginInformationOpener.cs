namespace Quillfen.Game.Home;

/// <summary>Opens the news when the server has any.</summary>
public static class LoginInformationOpener
{
    /// <param name="screen">Names the scene, and ends the check when it goes.</param>
    /// <returns>True when the popup opens.</returns>
    public static async Task<bool> CheckAndOpenInformationPopup(Component screen)
    {
        if (!UserInformationPopup.IsSetURL)
        {
            await UserAPIConnector.CheckPopupInformation().IgnoreCancel().EndWith(screen);
        }

        var hasNews = UserInformationPopup.IsSetURL;
        if (hasNews)
        {
            WindowMessage.CreateLoginInformationWindowMessage(screen.SceneName).Publish();
        }

        return hasNews;
    }
}
