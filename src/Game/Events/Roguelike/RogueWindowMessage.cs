/*
 * Builds the messages that open the roguelike's windows. Each factory picks a window address and
 * an opening type, and puts the window's own arguments into JSON. The run's save data travels
 * outside that JSON as a typed property, so a receiver casts the message to this type to get it,
 * as RogueRetireConfirmWindow does. Publishing is left to the caller.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>Opens a roguelike window, which shares the run's progress with the sender.</summary>
public class RogueWindowMessage(
    string sceneName, string? address, OpenWindowType openType, RogueSaveData saveData, JObject? json)
    : WindowMessage(sceneName, address, openType, json)
{
    public RogueSaveData RogueSaveData { get; } = saveData;

    public static RogueWindowMessage CreateRoguelikeTeamEditMessage(string sceneName, RogueSaveData saveData,
        RogueBattleEvent battleEvent) =>
        new(sceneName, WindowAddressConstant.RoguelikeTeamEditWindow, OpenWindowType.OpenWindow, saveData, Describe(battleEvent));

    /// <summary>
    /// Opened from the map's menu with no battle chosen, so its arguments stay empty, unlike the
    /// team edit above, which describes a battle.
    /// </summary>
    public static RogueWindowMessage CreateRoguelikeMapTeamEditMessage(string sceneName, RogueSaveData saveData) =>
        new(sceneName, WindowAddressConstant.RoguelikeMapTeamEditWindow, OpenWindowType.OpenWindow, saveData, []);

    public static RogueWindowMessage CreateRoguelikeBattleDetailWindow(string sceneName, RogueSaveData saveData,
        RogueBattleEvent battleEvent) =>
        new(sceneName, WindowAddressConstant.RoguelikeBattleDetailWindow, OpenWindowType.OpenFrontWindow, saveData, Describe(battleEvent));

    public static RogueWindowMessage CreateRoguelikeSkillWindow(string sceneName, RogueSaveData saveData) =>
        new(sceneName, WindowAddressConstant.RoguelikeEquipSkillWindow, OpenWindowType.OpenWindow, saveData, []);

    public static RogueWindowMessage CreateRoguelikeRetireConfirmWindow(string sceneName, RogueSaveData saveData) =>
        new(sceneName, WindowAddressConstant.RoguelikeRetireConfirmWindow, OpenWindowType.OpenFrontWindow, saveData, []);

    /// <summary>
    /// A null option is replaced by a default HeroSelectorOption, so the hero picker's arguments
    /// are built with one in every case.
    /// </summary>
    public static RogueWindowMessage CreateRoguelikeTeamCardSelectWindow(
        string sceneName,
        int pos,
        UserTeam team,
        List<QuestBonusRewardBase> questBonusRewardBases,
        RogueSaveData saveData,
        HeroSelectorOption? option) =>
        new(sceneName, WindowAddressConstant.RoguelikeTeamCharacterSelectWindow, OpenWindowType.OpenWindow, saveData,
            CreatePickerArguments(pos, team, questBonusRewardBases, option ?? new HeroSelectorOption()));

    /// <summary>
    /// Builds its arguments with the same helper as the hero picker, but passes null for the
    /// option, which applies to heroes only.
    /// </summary>
    public static RogueWindowMessage CreateRoguelikeTeamSidekickSelectWindow(
        string sceneName,
        int pos,
        UserTeam team,
        List<QuestBonusRewardBase> questBonusRewardBases,
        RogueSaveData saveData) =>
        new(sceneName, WindowAddressConstant.RoguelikeTeamSidekickSelectWindow, OpenWindowType.OpenWindow, saveData,
            CreatePickerArguments(pos, team, questBonusRewardBases, null));

    /// <summary>
    /// The flag is passed on as given; the window has to read it under the same "canNotContinue"
    /// key.
    /// </summary>
    public static RogueWindowMessage CreateBattleRogueLoseWindow(
        string sceneName, bool canNotContinue, RogueSaveData saveData) =>
        new(sceneName, WindowAddressConstant.BattleRogueLoseWindow, OpenWindowType.OpenFrontWindow, saveData,
            new JObject { ["canNotContinue"] = canNotContinue });

    /// <summary>
    /// The flag acts twice: it chooses between the retire and the result address, and it is sent
    /// along as "isRetire", which RoguelikeResultWindow reads to decide between reporting a
    /// retirement and playing the closing story. Both must agree, so change them together.
    /// </summary>
    public static RogueWindowMessage CreateRoguelikeResultWindow(string sceneName, RogueSaveData saveData, bool isRetire) =>
        new(sceneName, isRetire ? WindowAddressConstant.RoguelikeRetireWindow : WindowAddressConstant.RoguelikeResultWindow,
            OpenWindowType.OpenWindow, saveData, new JObject { ["isRetire"] = isRetire });

    /// <summary>
    /// Shared by the team edit and battle detail messages, so both carry the battle under the same
    /// "battleEvent" key.
    /// </summary>
    private static JObject Describe(RogueBattleEvent battleEvent) => new() { ["battleEvent"] = DataJson.ToToken(battleEvent) };
}
