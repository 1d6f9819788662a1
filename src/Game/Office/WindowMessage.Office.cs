/*
 * Builds the messages that open, front or close the office's windows, so that callers need no
 * window address or argument key. Each method only returns its message; showing the window is left
 * to whoever publishes it. Plain windows open with an empty argument set, while confirmations,
 * previews and results go to the front with their data under fixed string keys, which the
 * receiving window has to read under the same names.
 */
using Quillfen.Game.Office;

namespace Quillfen.Game.Framework;

public partial class WindowMessage
{
    public static WindowMessage CreateOfficeProductStoreWindowMessage(string sceneName) =>
        Open(sceneName, WindowAddressConstant.OfficeStoreWindow, []);

    public static WindowMessage CreateOfficeHeroSelectWindowMessage(string sceneName) =>
        Open(sceneName, WindowAddressConstant.OfficeHeroSelectWindow, []);

    /// <summary>
    /// A close names no window address; it carries only the number 1 and the flag under these keys.
    /// </summary>
    public static WindowMessage CreateDontRedrawOfficeSpineCloseMessage(string sceneName) =>
        Close(sceneName, new() { ["destroyNum"] = 1, ["dontRedrawSpine"] = true });

    public static WindowMessage CreateOfficeBGMChangeWindowMessage(string sceneName) =>
        Open(sceneName, WindowAddressConstant.OfficeBgmChangeWindow, []);

    public static WindowMessage CreateOfficeBGCHangeWindowMessage(string sceneName) =>
        Open(sceneName, WindowAddressConstant.OfficeBackgroundChangeWindow, []);

    /// <summary>
    /// The extension travels as JSON text, and a null one is passed on to JsonText unchecked.
    /// </summary>
    public static WindowMessage CreateOfficeExtensionConfirmWindow(string sceneName, OfficeExtension? extension) =>
        Front(sceneName, WindowAddressConstant.OfficeExtensionConfirmWindow, new()
        {
            ["extension"] = JsonText(extension),
        });

    public static WindowMessage CreateOfficeRewardConfirmWindow(string sceneName, OfficeReward? reward) =>
        Front(sceneName, WindowAddressConstant.OfficeRewardConfirmWindow, new() { ["reward"] = JsonText(reward) });

    /// <summary>
    /// Unlike the confirmations, this passes plain strings, and either may be null. The music
    /// preview uses the same two keys, so only the window address tells them apart.
    /// </summary>
    public static WindowMessage CreateBackGroundPreviewPopup(string sceneName, string? title, string? address) =>
        Front(sceneName, WindowAddressConstant.BackgroundPreviewWindow, new()
        {
            ["address"] = address,
            ["title"] = title,
        });

    public static WindowMessage CreateBGMPreviewPopup(string sceneName, string? title, string? address) =>
        Front(sceneName, WindowAddressConstant.BgmPreviewWindow, new() { ["address"] = address, ["title"] = title });

    /// <summary>
    /// The whole list becomes one JSON text under a single key.
    /// </summary>
    public static WindowMessage OfficeTimeRewardResultPopup(string sceneName, IReadOnlyList<Reward>? rewards) =>
        Front(sceneName, WindowAddressConstant.OfficeTimeRewardResultWindow, new()
        {
            ["rewards"] = JsonText(rewards),
        });
}
