/*
 * Builds the messages that open the terms, account, character making, quest return and tutorial
 * windows. Each method pairs a scene name and a window address with named arguments and hands them
 * to Front or Open. The arguments travel under string keys that the compiler doesn't check, so a
 * key or a value's format has to stay in step with the window that reads it.
 */
namespace Quillfen.Game.Framework;

public partial class WindowMessage
{
    public static WindowMessage CreateTermWindow(string sceneName, bool isFirstTermCheck) =>
        Front(sceneName, WindowAddressConstant.TermWindow, new() { ["isFirstTermCheck"] = isFirstTermCheck });

    public static WindowMessage CreateAccountRecreateWindow(string sceneName) =>
        Front(sceneName, WindowAddressConstant.RecreateWindow);

    public static WindowMessage CreateAccountRestoreConfirmWindow(string sceneName) =>
        Front(sceneName, WindowAddressConstant.AccountRestoreConfirmWindow);

    /// <summary>
    /// Carries the voice and gender but not the body, which is what this window selects. Enums
    /// travel as their names, so renaming an enum member changes the message.
    /// </summary>
    public static WindowMessage CreatePlayerBodySelectWindow(
        string sceneName, bool firstRegistration, VoiceType voice, Gender gender) =>
        Open(sceneName, WindowAddressConstant.CharacterMakingSelectBody, new()
        {
            ["voice"] = voice.ToString(),
            ["gender"] = gender.ToString(),
            ["firstRegistration"] = firstRegistration,
        });

    public static WindowMessage CreatePlayerVoiceSelectWindow(
        string sceneName, bool firstRegistration, BodyType body, Gender gender) =>
        Open(sceneName, WindowAddressConstant.CharacterMakingSelectVoice, new()
        {
            ["body"] = body.ToString(),
            ["gender"] = gender.ToString(),
            ["firstRegistration"] = firstRegistration,
        });

    public static WindowMessage CreatePlayerInfoRegistrationWindow(
        string sceneName, bool firstRegistration, VoiceType voice, BodyType body) =>
        Open(sceneName, WindowAddressConstant.CharacterMakingRegist, new()
        {
            ["voice"] = voice.ToString(),
            ["body"] = body.ToString(),
            ["firstRegistration"] = firstRegistration,
        });

    /// <summary>
    /// Unlike in the character making messages above, voice and gender travel as numbers here,
    /// while the body is still a name. A null name is stored as null under its key.
    /// </summary>
    public static WindowMessage CreateResumeConfirmWindow(
        string sceneName, string? name, VoiceType voice, BodyType body, Gender gender) =>
        Open(sceneName, WindowAddressConstant.CharacterMakingResume, new()
        {
            ["name"] = name,
            ["voice"] = (int)voice,
            ["body"] = body.ToString(),
            ["gender"] = (int)gender,
        });

    public static WindowMessage CreateQuestReturnConfirmWindow(string sceneName, int questId) =>
        Front(sceneName, WindowAddressConstant.QuestReturnConfirmWindow, new() { ["questId"] = Text(questId) });

    /// <summary>
    /// The caller chooses the window by its address; a null code still leaves the "code" key in
    /// place.
    /// </summary>
    public static WindowMessage CreateTutorialWindowMessage(string sceneName, string address, string? code) =>
        Front(sceneName, address, new() { ["code"] = code });
}
