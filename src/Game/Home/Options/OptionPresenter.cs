/*
 * Wires the buttons of the options menu to where they lead. Windows are opened by publishing a
 * message with the scene's name and the window's address: the item list and the player settings by
 * OpenWindow, the other three by OpenFrontWindow. The title button opens no window and leaves
 * through GoTitle.
 */
namespace Quillfen.Game.Option;

/// <summary>The menu of the options window.</summary>
public sealed class OptionPresenter : Component
{
    [Fill] public string ItemListWindowAddress { get; set; } = "";
    [Fill] public string AccountTransferWindowAddress { get; set; } = "";
    [Fill] public string AccountDeleteWindowAddress { get; set; } = "";
    [Fill] public string ConfigWindowAddress { get; set; } = "";
    [Fill] public string PlayerSettingWindowAddress { get; set; } = "";
    [Fill] public Button ItemListButton { get; set; } = null!;
    [Fill] public Button AccountTransferButton { get; set; } = null!;
    [Fill] public Button AccountDeleteButton { get; set; } = null!;
    [Fill] public Button ConfigButton { get; set; } = null!;
    [Fill] public Button PlayerSettingButton { get; set; } = null!;
    [Fill] public Button TitleButton { get; set; } = null!;

    public void OpenWindow(string windowName) => WindowMessage.CreateOpenWindow(SceneName, windowName).Publish();

    public void OpenFrontWindow(string windowName) => WindowMessage.CreateOpenFrontWindow(SceneName, windowName).Publish();

    /// <summary>
    /// Shares GoTitle with the network exception type, so a change to that method also changes what
    /// this button does.
    /// </summary>
    public static void MoveTitleScene() => NetworkCanceledException.GoTitle();

    protected override void OnStarted()
    {
        // The address is read inside the handler, at the tap, so a value set after this wiring
        // still counts.
        ItemListButton.OnTap(this, () => OpenWindow(ItemListWindowAddress));
        AccountTransferButton.OnTap(this, () => OpenFrontWindow(AccountTransferWindowAddress));
        AccountDeleteButton.OnTap(this, () => OpenFrontWindow(AccountDeleteWindowAddress));
        ConfigButton.OnTap(this, () => OpenFrontWindow(ConfigWindowAddress));
        PlayerSettingButton.OnTap(this, () => OpenWindow(PlayerSettingWindowAddress));
        TitleButton.OnTap(this, MoveTitleScene);
    }
}
