/*
 * Keeps the menu's open state for its presenter and publishes the message that opens the window
 * behind each entry. It moves nothing on screen: the presenter sets IsMenuOpen and reads it back
 * once the board has folded.
 */
namespace Quillfen.Game.Office.Menu;

/// <summary>Whether the office's menu is open, and where its entries lead.</summary>
public sealed class OfficeMenuModel
{
    public const int MissionGroupId = 5;

    /// <summary>
    /// One dictionary goes out with each mission message, so receivers must not change it.
    /// </summary>
    private static readonly Dictionary<MissionCategory, string> MissionLabels = new() { [MissionCategory.Normal] = "UI_OFFICE" };

    public bool IsMenuOpen { get; set; }

    /// <summary>
    /// Read once, when the presenter is created; a later change would not reach the button.
    /// </summary>
    public bool CanChangeBGM => true;

    public bool CanChangeBg => true;

    public void OpenStoreWindow(string sceneName) => WindowMessage.CreateOfficeProductStoreWindowMessage(sceneName).Publish();

    public void OpenHeroSelectWindow(string sceneName) => WindowMessage.CreateOfficeHeroSelectWindowMessage(sceneName).Publish();

    public void OpenBgmChangeWindow(string sceneName) => WindowMessage.CreateOfficeBGMChangeWindowMessage(sceneName).Publish();

    public void OpenBgChangeWindow(string sceneName) => WindowMessage.CreateOfficeBGCHangeWindowMessage(sceneName).Publish();

    public void OpenMissionWindow(string sceneName) =>
        WindowMessage.CreateMissionWindowMessage(sceneName, [MissionGroupId], (int)MissionCategory.Normal, MissionLabels).Publish();
}
