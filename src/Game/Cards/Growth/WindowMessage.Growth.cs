/*
 * Builds the messages that open or close the windows for raising heroes, sidekicks, weapons and
 * skills. The methods pack their arguments into a JObject under string keys and pass it with the
 * scene name to Open, Front or Close; windows that need no data get none. The receiver reads a
 * value back by its key, so a key renamed on one side still compiles and goes wrong only at run
 * time. Building a message does nothing by itself: the caller has to publish it. The close
 * messages here all carry destroyNum.
 */
using Quillfen.Game.Cards;

namespace Quillfen.Game.Framework;

public partial class WindowMessage
{
    /// <summary>
    /// A sidekick id of null or 0 leaves the key out, so the receiver must cope with its absence;
    /// an id of 15 is written as 15.
    /// </summary>
    public static WindowMessage CreateTeamCharacterPowerUpWindow(
        string sceneName, bool isSupport, int cardId, int? sidekickId)
    {
        var json = new JObject { ["isSupport"] = isSupport, ["cardId"] = cardId };
        if (sidekickId is { } id and not 0)
        {
            json["sidekickId"] = id;
        }

        return Front(sceneName, WindowAddressConstant.TeamCharacterPowerUpWindow, json);
    }

    public static WindowMessage CreateLvUpWindow(string sceneName, int cardId) =>
        Open(sceneName, WindowAddressConstant.LevelUpWindow, new() { ["cardId"] = cardId });

    public static WindowMessage CreateLvUpConfirmWindow(string sceneName, int cardId, int num) =>
        Front(sceneName, WindowAddressConstant.LevelUpConfirmWindow, new() { ["cardId"] = cardId, ["num"] = num });

    /// <summary>
    /// The kind travels as its number, so the receiver must read an int and cast it back.
    /// </summary>
    public static WindowMessage CreateLvUpResultWindow(
        string sceneName, int cardId, int beforeLv, LevelUpResultKind resultKind) =>
        Open(sceneName, WindowAddressConstant.LevelUpResultWindow, new()
        {
            ["cardId"] = cardId,
            ["beforeLv"] = beforeLv,
            ["resultKind"] = (int)resultKind,
        });

    /// <summary>
    /// The count is fixed at 1 here; CreateRankUpDestroyWindow sends the same keys with a count
    /// that the caller chooses.
    /// </summary>
    public static WindowMessage CreateLvUpCloseMessage(string sceneName, int cardId) =>
        Close(sceneName, new() { ["cardId"] = cardId, ["destroyNum"] = 1 });

    public static WindowMessage CreateRankUpCharacterSelectWindow(string sceneName, bool lvupSequence) =>
        Open(sceneName, WindowAddressConstant.RankUpCharacterSelectWindow, new() { ["lvupSequence"] = lvupSequence });

    /// <summary>
    /// Hands lvupSequence on with the chosen card, under the key that
    /// CreateRankUpCharacterSelectWindow and CreateRankUpWindow also use, so that the flag can be
    /// followed through the whole sequence.
    /// </summary>
    public static WindowMessage CreateRankUpCharacterSelectCloseMessage(
        string sceneName, int cardId, bool lvupSequence) =>
        Close(sceneName, new() { ["cardId"] = cardId, ["destroyNum"] = 1, ["lvupSequence"] = lvupSequence });

    public static WindowMessage CreateRankUpWindow(string sceneName, int cardId, bool lvupSequence) =>
        Open(sceneName, WindowAddressConstant.RankUpWindow, new()
        {
            ["cardId"] = cardId,
            ["lvupSequence"] = lvupSequence,
        });

    /// <summary>
    /// Carries no lvupSequence, so the confirmation cannot tell from its message which sequence it
    /// belongs to.
    /// </summary>
    public static WindowMessage CreateRankUpConfirmWindow(string sceneName, int cardId) =>
        Front(sceneName, WindowAddressConstant.RankUpConfirmWindow, new() { ["cardId"] = cardId });

    /// <summary>
    /// Names no card; the limitBreak flag is what sets this message apart from the other close
    /// messages.
    /// </summary>
    public static WindowMessage CreateRankUpConfirmCloseMessage(string sceneName) =>
        Close(sceneName, new() { ["limitBreak"] = true, ["destroyNum"] = 1 });

    public static WindowMessage CreateRankUpDestroyWindow(string sceneName, int cardId, int destroyNum) =>
        Close(sceneName, new() { ["cardId"] = cardId, ["destroyNum"] = destroyNum });

    public static WindowMessage CreateHeroRankUpDetailWindow(string sceneName, int cardId) =>
        Front(sceneName, WindowAddressConstant.RankUpDetailWindow, new() { ["cardId"] = cardId });

    /// <summary>
    /// The state before comes first in the parameters, and cardId is the card afterwards. Several
    /// of them are plain ints, so a swapped pair compiles unnoticed. The visual types are stored as
    /// numbers, under keys that end in "Type" unlike the parameters.
    /// </summary>
    public static WindowMessage CreateRankUpResultWindow(
        string sceneName,
        int beforeCardId,
        VisualType beforeVisual,
        int beforeSkinId,
        int cardId,
        VisualType afterVisual,
        int afterSkinId) =>
        Open(sceneName, WindowAddressConstant.RankUpResultWindow, new()
        {
            ["cardId"] = cardId,
            ["afterVisualType"] = (int)afterVisual,
            ["afterSkinId"] = afterSkinId,
            ["beforeCardId"] = beforeCardId,
            ["beforeVisualType"] = (int)beforeVisual,
            ["beforeSkinId"] = beforeSkinId,
        });

    public static WindowMessage CreateRankUpSidekickWindow(string sceneName, int sidekickId) =>
        Open(sceneName, WindowAddressConstant.SidekickRankUpWindow, new() { ["sidekickId"] = sidekickId });

    /// <summary>
    /// The key is cardId here, while the other sidekick rank up messages use sidekickId.
    /// </summary>
    public static WindowMessage CreateSidekickRankUpDetailWindow(string sceneName, int cardId, int rankUpNum) =>
        Front(sceneName, WindowAddressConstant.SidekickRankUpDetailWindow, new()
        {
            ["cardId"] = cardId,
            ["rankUpNum"] = rankUpNum,
        });

    public static WindowMessage CreateRankUpSidekickConfirmWindow(string sceneName, int sidekickId) =>
        Front(sceneName, WindowAddressConstant.SidekickRankUpConfirmWindow, new() { ["sidekickId"] = sidekickId });

    /// <summary>
    /// The sidekick counterpart of CreateRankUpDestroyWindow: the id goes under sidekickId and the
    /// caller sets the count.
    /// </summary>
    public static WindowMessage CreateRankUpSidekickDestroyWindow(string sceneName, int sidekickId, int destroyNum) =>
        Close(sceneName, new() { ["sidekickId"] = sidekickId, ["destroyNum"] = destroyNum });

    /// <summary>
    /// The present id comes first and the earlier one second, the reverse of
    /// CreateRankUpResultWindow.
    /// </summary>
    public static WindowMessage CreateRankUpSidekickResultWindow(string sceneName, int sidekickId, int beforeId) =>
        Open(sceneName, WindowAddressConstant.SidekickRankUpResultWindow, new()
        {
            ["sidekickId"] = sidekickId,
            ["beforeId"] = beforeId,
        });

    public static WindowMessage CreateBaseViewUpWindow(string sceneName, int cardId) =>
        Open(sceneName, WindowAddressConstant.BaseViewUpWindow, new() { ["cardId"] = cardId });

    /// <summary>
    /// The earlier number has to come from the caller, who must note it before the raise if the
    /// record is updated in between.
    /// </summary>
    public static WindowMessage CreateBaseViewResultWindow(string sceneName, int cardId, int beforeNumber) =>
        Open(sceneName, WindowAddressConstant.BaseViewUpResultWindow, new()
        {
            ["cardId"] = cardId,
            ["beforeNumber"] = beforeNumber,
        });

    /// <summary>
    /// Null leaves the key out, but 0 is written, unlike in CreateTeamCharacterPowerUpWindow.
    /// </summary>
    public static WindowMessage CreateLoveIndexUpWindow(string sceneName, int cardId, int? sidekickId)
    {
        var json = new JObject { ["cardId"] = cardId };
        if (sidekickId is { } id)
        {
            json["sidekickId"] = id;
        }

        return Open(sceneName, WindowAddressConstant.LoveIndexWindow, json);
    }

    /// <summary>
    /// The keys are heroCardId and sidekickCardId, not the cardId and sidekickId of the
    /// neighbouring messages.
    /// </summary>
    public static WindowMessage CreateLoveIndexUpDetailWindow(
        string sceneName, int heroCardId, int sidekickCardId, int useItemValue) =>
        Front(sceneName, WindowAddressConstant.LoveIndexDetailWindow, new()
        {
            ["heroCardId"] = heroCardId,
            ["sidekickCardId"] = sidekickCardId,
            ["useItemValue"] = useItemValue,
        });

    /// <summary>
    /// Carries noReload instead of an id, so a receiver has no hero or sidekick to read from it.
    /// </summary>
    public static WindowMessage CreateLoveIndexDetailCloseMessage(string sceneName) =>
        Close(sceneName, new() { ["noReload"] = true, ["destroyNum"] = 1 });

    /// <summary>
    /// The parameter addIndex is stored as addValue, which is the key to read. This confirmation is
    /// built with Open, those for levels and rank ups with Front.
    /// </summary>
    public static WindowMessage CreateLoveIndexUpConfirmWindow(
        string sceneName, int cardId, int sidekickId, int addIndex) =>
        Open(sceneName, WindowAddressConstant.LoveIndexConfirmWindow, new()
        {
            ["cardId"] = cardId,
            ["sidekickId"] = sidekickId,
            ["addValue"] = addIndex,
        });

    /// <summary>
    /// Returns the chosen sidekick under the same key with which CreateLoveIndexUpWindow passes one
    /// in.
    /// </summary>
    public static WindowMessage CreateLoveIndexSidekickSelectCloseMessage(string sceneName, int sidekickId) =>
        Close(sceneName, new() { ["sidekickId"] = sidekickId, ["destroyNum"] = 1 });

    public static WindowMessage CreateLoveIndexUpResultWindow(
        string sceneName, int cardId, int sidekickId, int beforeLv) =>
        Open(sceneName, WindowAddressConstant.LoveIndexResultWindow, new()
        {
            ["cardId"] = cardId,
            ["sidekickId"] = sidekickId,
            ["beforeLv"] = beforeLv,
        });

    /// <summary>
    /// The hero's card id is stored as heroId here, so reading cardId would not find it.
    /// </summary>
    public static WindowMessage CreateLoveIndexSelectSidekickWindow(string sceneName, int cardId) =>
        Open(sceneName, WindowAddressConstant.LoveIndexSidekickSelectWindow, new() { ["heroId"] = cardId });

    public static WindowMessage CreatePWPowerUpCharacterSelectWindow(string sceneName) =>
        Open(sceneName, WindowAddressConstant.ParallelWeaponCharacterSelectWindow);

    /// <summary>
    /// PWPowerUpCharacterSelectWindow publishes this for the hero that is tapped; PWPowerUpWindow
    /// reads the cardId to find the card.
    /// </summary>
    public static WindowMessage CreatePWPowerUpwindow(string sceneName, int cardId) =>
        Open(sceneName, WindowAddressConstant.ParallelWeaponWindow, new() { ["cardId"] = cardId });

    public static WindowMessage CreatePWPowerUpNotActiveWindos(string sceneName) =>
        Front(sceneName, WindowAddressConstant.ParallelWeaponNotActiveWindow);

    /// <summary>
    /// PWPowerUpPresenter sends this from weapon level 1 on and the notice of
    /// CreatePWPowerUpFormChangeNoticeWindow below that.
    /// </summary>
    public static WindowMessage CreatePWPowerUpFormChangeWindow(string sceneName, int cardId) =>
        Open(sceneName, WindowAddressConstant.ParallelWeaponFormChangeWindow, new() { ["cardId"] = cardId });

    /// <summary>
    /// beforeLv must be noted before the level up; PWPowerUpResultPresenter takes the new level
    /// from the card itself.
    /// </summary>
    public static WindowMessage CreatePWPowerUpResultwindow(string sceneName, int cardId, int beforeLv) =>
        Open(sceneName, WindowAddressConstant.ParallelWeaponResultWindow, new()
        {
            ["cardId"] = cardId,
            ["beforeLv"] = beforeLv,
        });

    /// <summary>
    /// ConfirmPWFormChangePopup reads these three keys. It is the value sent here that is shown and
    /// spent, so the price is settled by the caller.
    /// </summary>
    public static WindowMessage CreatePWPowerUpFormChangeConfirmWindow(
        string sceneName, int cardId, int itemId, int value) =>
        Front(sceneName, WindowAddressConstant.ParallelWeaponFormChangeConfirmWindow, new()
        {
            ["cardId"] = cardId,
            ["itemId"] = itemId,
            ["value"] = value,
        });

    /// <summary>
    /// Needs no data, because ConfirmPWFormChangeClosePopup asks nothing about the hero and knows
    /// by itself how many windows to close.
    /// </summary>
    public static WindowMessage CreatePWPowerUpFormChangeCloseConfirmWindow(string sceneName) =>
        Front(sceneName, WindowAddressConstant.ParallelWeaponFormChangeCloseConfirmWindow);

    public static WindowMessage CreatePWPowerUpFormChangeNoticeWindow(string sceneName) =>
        Front(sceneName, WindowAddressConstant.ParallelWeaponFormChangeNoticeWindow);

    public static WindowMessage CreateEquipGetCharacterSelectWindow(string sceneName) =>
        Open(sceneName, WindowAddressConstant.EquipGetCharacterSelectWindow);

    public static WindowMessage CreateEquipGetWindow(string sceneName, int cardId) =>
        Open(sceneName, WindowAddressConstant.EquipGetWindow, new() { ["cardId"] = cardId });

    /// <summary>
    /// Both ids are ints, so keep the order of card first and skill second.
    /// </summary>
    public static WindowMessage CreateEquipLearnedWindow(string sceneName, int cardId, int skillId) =>
        Front(sceneName, WindowAddressConstant.EquipLearnedWindow, new()
        {
            ["cardId"] = cardId,
            ["skillId"] = skillId,
        });

    /// <summary>
    /// SkillUpgradeQuestPresenter throws for a card without a next upgrade step, so check for one
    /// before sending this or the preview.
    /// </summary>
    public static WindowMessage CreateSkillUpgradeQuestWindow(string sceneName, int cardId) =>
        Front(sceneName, WindowAddressConstant.SkillUpgradeQuestWindow, new() { ["cardId"] = cardId });

    public static WindowMessage CreateSkillUpgradeConfirmBloomingWindow(string sceneName, int cardId) =>
        Front(sceneName, WindowAddressConstant.SkillUpgradeConfirmBloomingWindow, new() { ["cardId"] = cardId });

    /// <summary>
    /// Has the same payload as CreateSkillUpgradeQuestWindow and differs in the window address,
    /// whose template may lack the start button.
    /// </summary>
    public static WindowMessage CreateSkillUpgradeQuestPreviewWindow(string sceneName, int cardId) =>
        Front(sceneName, WindowAddressConstant.SkillUpgradeQuestPreviewWindow, new() { ["cardId"] = cardId });

    /// <summary>
    /// The quest comes before the card in the parameters, and both are ints.
    /// SkillUpgradeQuestResultWindow takes the hero from cardId, so a swapped pair would look up
    /// the wrong card.
    /// </summary>
    public static WindowMessage CreateSkillUpgradeQuestResultWindow(string sceneName, int questId, int cardId) =>
        Front(sceneName, WindowAddressConstant.SkillUpgradeQuestResultWindow, new()
        {
            ["cardId"] = cardId,
            ["questId"] = questId,
        });

    public static WindowMessage CreateSkillTreeWindow(string sceneName, int cardId) =>
        Open(sceneName, WindowAddressConstant.SkillUpgradeSkillTreeWindow, new() { ["cardId"] = cardId });
}
