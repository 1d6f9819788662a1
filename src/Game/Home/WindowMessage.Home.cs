/*
 * Builds the messages that open or close windows for login bonuses, missions, rewards and friends.
 * Each factory joins a scene name and a window address with arguments under string keys, and
 * nothing happens until the caller publishes the result. The keys are a contract with the code
 * that reads them: a key renamed on one side only is not found on the other.
 */
using Quillfen.Game.Friend;
using Quillfen.Game.Support;

namespace Quillfen.Game.Framework;

public partial class WindowMessage
{
    public static WindowMessage CreateLoginBonusWindowMessage(string sceneName, int day) =>
        Front(sceneName, WindowAddressConstant.LoginBonusWindow, new() { ["day"] = day });

    public static WindowMessage CreateLoginInformationWindowMessage(string sceneName) =>
        Front(sceneName, WindowAddressConstant.LoginInformationPopupWindow);

    /// <summary>
    /// Group ids travel as a JSON array and labels as a JSON token. Absent labels stay null under
    /// their key instead of being converted.
    /// </summary>
    public static WindowMessage CreateMissionWindowMessage(
        string sceneName,
        IEnumerable<int> missionGroupIds,
        int missionCategory,
        IReadOnlyDictionary<MissionCategory, string>? categoryButtonLabels) =>
        Front(sceneName, WindowAddressConstant.MissionWindow, new()
        {
            ["missionGroupIds"] = new JArray(missionGroupIds),
            ["category"] = missionCategory,
            ["categoryButtonLabels"] = categoryButtonLabels is null ? null : DataJson.ToToken(categoryButtonLabels),
        });

    public static WindowMessage CreateBeginnerMissionMessage(string sceneName) =>
        Open(sceneName, WindowAddressConstant.BeginnerMissionWindow);

    /// <summary>
    /// The rewards travel as JSON text, so the receiver has to parse them and gets no shared list.
    /// </summary>
    public static WindowMessage CreateItemGetWindow(string sceneName, IReadOnlyList<Reward>? rewards) =>
        Front(sceneName, WindowAddressConstant.MissionResultWindow, new() { ["rewards"] = JsonText(rewards) });

    /// <summary>
    /// HomeWindow reads homeCharacterChange when it is enabled again and redraws the character
    /// before fading in. Without the key it would keep the old one.
    /// </summary>
    public static WindowMessage CreateHomeChangeWindowDestroyMessage(string sceneName) =>
        Close(sceneName, new() { ["destroyNum"] = 1, ["homeCharacterChange"] = true });

    public static WindowMessage CreateSendFriendRequestWindow(string sceneName, SupportUserData? userData) =>
        Front(sceneName, WindowAddressConstant.FriendRequestSend, new() { ["user"] = JsonText(userData) });

    public static WindowMessage CreateFriendReleaseWindow(string sceneName, int playerId) =>
        Front(sceneName, WindowAddressConstant.FriendReleaseWindow, new() { ["playerId"] = playerId });

    public static WindowMessage CreateFriendSupportCharacterWindow(string sceneName, SupportUserData? supportData) =>
        Open(sceneName, WindowAddressConstant.FriendSupportCharacterWindow, new()
        {
            ["supportData"] = JsonText(supportData),
        });

    /// <summary>
    /// The enum is sent by name, so renaming a member changes the value that the receiver has to
    /// parse.
    /// </summary>
    public static WindowMessage CreateFriendActionResultWindow(string sceneName, FriendActionType type) =>
        Front(sceneName, WindowAddressConstant.FriendActionResult, new() { ["type"] = type.ToString() });

    /// <summary>
    /// Here the caller sets destroyNum, where the character change above fixes it at 1.
    /// </summary>
    public static WindowMessage CreateCloseFriendActionResultWindow(string sceneName, int destroyNum) =>
        Close(sceneName, new() { ["destroyNum"] = destroyNum, ["isFriendActionWindow"] = true });
}
