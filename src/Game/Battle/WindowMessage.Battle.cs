/*
 * Builds the messages for the windows that a battle leads to: the team list, the results of each
 * kind of battle, and the lose and restart windows. Each factory joins a window address to a
 * dictionary of named parameters, with lists turned into text by JsonText and numbers and flags
 * put in as they are. Lose and restart go through Front, the rest through Open. Nothing is shown
 * by the call itself; the caller gets the message back to publish.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Quest.QuestEffect;

namespace Quillfen.Game.Framework;

public partial class WindowMessage
{
    public static WindowMessage CreateBattleCharacterListWindow(
        string sceneName, IReadOnlyList<BattleCharacter>? characters) =>
        Open(sceneName, WindowAddressConstant.BattleListWindow, new() { ["team"] = JsonText(characters) });

    /// <summary>
    /// Rewards and drops travel under separate keys, so the window can tell them apart. Null lists
    /// are accepted and go to JsonText unchanged.
    /// </summary>
    public static WindowMessage CreateBattleResultWindow(
        string sceneName,
        IReadOnlyList<UserBattleHero>? heroList,
        IReadOnlyList<Reward>? rewardList,
        IReadOnlyList<Reward>? dropList,
        int questId) =>
        Open(sceneName, WindowAddressConstant.BattleResultWindow, new()
        {
            ["heroes"] = JsonText(heroList),
            ["rewards"] = JsonText(rewardList),
            ["drops"] = JsonText(dropList),
            ["questId"] = questId,
        });

    /// <summary>
    /// A missing quest event is sent as an empty string instead of passing null to JsonText, so the
    /// key is present either way. The flag isWin is needed because this window serves both
    /// outcomes.
    /// </summary>
    public static WindowMessage CreateScoreAttackBattleResultWindow(
        string sceneName,
        ContinuousBattleQuestEvent? questEvent,
        IReadOnlyList<UserBattleHero>? heroList,
        IReadOnlyList<Reward>? rewardList,
        int questId,
        bool isWin) =>
        Open(sceneName, WindowAddressConstant.ScoreAttackBattleResultWindow, new()
        {
            ["questEvent"] = questEvent is null ? "" : JsonText(questEvent),
            ["heroes"] = JsonText(heroList),
            ["rewards"] = JsonText(rewardList),
            ["questId"] = questId,
            ["isWin"] = isWin,
        });

    public static WindowMessage CreateBattleTowerBattleResultWindow(
        string sceneName, IReadOnlyList<UserBattleHero>? heroList, int questId) =>
        Open(sceneName, WindowAddressConstant.QuestBattleTowerBattleResultWindow, new()
        {
            ["heroes"] = JsonText(heroList),
            ["questId"] = questId,
        });

    /// <summary>
    /// No event, rewards or drops are taken from the caller, yet their keys are still filled: an
    /// empty string for the event, and "[]", the JSON text of an empty list, for the other two.
    /// </summary>
    public static WindowMessage CreateSkillUpgradeBattleResultWindow(
        string sceneName, IReadOnlyList<UserBattleHero>? heroList, int questId, bool isWin) =>
        Open(sceneName, WindowAddressConstant.SkillUpgradeBattleResultWindow, new()
        {
            ["questEvent"] = "",
            ["heroes"] = JsonText(heroList),
            ["questId"] = questId,
            ["isWin"] = isWin,
            ["rewards"] = "[]",
            ["drops"] = "[]",
        });

    /// <summary>
    /// The effect states go under a key of their own, "questEffects", beside the usual heroes and
    /// rewards.
    /// </summary>
    public static WindowMessage CreateQuestEffectBattleResultWindow(
        string sceneName,
        IReadOnlyList<UserBattleHero>? heroList,
        IReadOnlyList<Reward>? rewardList,
        IReadOnlyList<QuestEffectStatus>? questEffectStatus,
        int questId) =>
        Open(sceneName, WindowAddressConstant.QuestEffectBattleResultWindow, new()
        {
            ["heroes"] = JsonText(heroList),
            ["rewards"] = JsonText(rewardList),
            ["questEffects"] = JsonText(questEffectStatus),
            ["questId"] = questId,
        });

    public static WindowMessage CreateBattleLoseWindow(string sceneName, bool canNotContinue) =>
        Front(sceneName, WindowAddressConstant.BattleLoseWindow, new() { ["canNotContinue"] = canNotContinue });

    /// <summary>
    /// Carries the quest's id and the rewards, the latter as JSON text just as in the result
    /// windows.
    /// </summary>
    public static WindowMessage CreateBattleRestartWindowMessage(
        string sceneName, int questId, IReadOnlyList<Reward>? rewards) =>
        Front(sceneName, WindowAddressConstant.BattleRestartWindow, new()
        {
            ["questId"] = questId,
            ["rewards"] = JsonText(rewards),
        });
}
