/*
 * Builds the messages that open the team screen, its pickers, filters, sorts and popups, and those
 * that carry their results back. The factories put their arguments into JSON under string keys and
 * hand it to Open, Front or Close, so a key must match the one its reader looks up.
 * TeamEditWindow.OnEnableAction is such a reader: it takes setType only when pos is there too, and
 * ChangePosition then picks the action by which key is present. Lists of ids are copied into
 * arrays during the call, so later changes to a caller's list don't reach the message.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Framework;

public partial class WindowMessage
{
    public static WindowMessage CreateTeamEditMessage(string sceneName, int pos, UserTeam? team, bool isHero) =>
        Open(sceneName, WindowAddressConstant.TeamEditWindow, new()
        {
            ["position"] = pos,
            ["isHero"] = isHero,
            ["team"] = JsonText(team),
        });

    /// <summary>
    /// A null option becomes a default HeroSelectorOption, so CreatePickerArguments gets one in
    /// either case; a null team or bonus list is passed on as it is.
    /// </summary>
    public static WindowMessage CreateTeamCardSelectWindow(
        string sceneName,
        int pos,
        UserTeam? team,
        IEnumerable<QuestBonusRewardBase>? questBonusRewardBases,
        HeroSelectorOption? option) =>
        Open(sceneName, WindowAddressConstant.TeamCardSelectWindow, CreatePickerArguments(
            pos, team, questBonusRewardBases, option ?? new HeroSelectorOption()));

    /// <summary>
    /// TeamEditWindow.ChangePosition reaches SetHero only when equipSkillIds, useFan and sidekickId
    /// are all missing, so none of these keys may be added here. With pos 2 and cardId 501, the
    /// board in view gets SetHero(2, 501).
    /// </summary>
    public static WindowMessage CreateTeamHeroSelectCloseMessage(string sceneName, int pos, int cardId) =>
        Close(sceneName, new() { ["setType"] = "user", ["pos"] = pos, ["cardId"] = cardId, ["destroyNum"] = 1 });

    public static WindowMessage CreateTeamSidekickSelectWindow(
        string sceneName,
        int pos,
        UserTeam? team,
        IEnumerable<QuestBonusRewardBase>? questBonusRewardBases,
        SidekickSelectorOption? option) =>
        Open(sceneName, WindowAddressConstant.TeamSidekickSelectWindow, CreatePickerArguments(
            pos, team, questBonusRewardBases, option ?? new SidekickSelectorOption()));

    /// <summary>
    /// The sidekickId key is what leads ChangePosition to SetSidekick; under cardId the same number
    /// would be read as a hero.
    /// </summary>
    public static WindowMessage CreateTeamSidekickSelectCloseMessage(string sceneName, int pos, int sidekickId) =>
        Close(sceneName, new()
        {
            ["setType"] = "user",
            ["pos"] = pos,
            ["sidekickId"] = sidekickId,
            ["destroyNum"] = 1,
        });

    /// <param name="option">How the position changes the hero; null for the card as it is.</param>
    public static WindowMessage CreateHeroEquipSkillWindow(
        string sceneName, int positionId, int heroId, int sidekickId, IEnumerable<int> nowEquippedSkillIds,
        HeroSelectorOption? option = null) =>
        Open(sceneName, WindowAddressConstant.HeroEquipSkillSlotWindow, new()
        {
            ["positionId"] = positionId,
            ["heroId"] = heroId,
            ["sidekickId"] = sidekickId,
            ["nowEquippedSkillIds"] = new JArray(nowEquippedSkillIds),
            ["option"] = DataJson.ToToken(option ?? new HeroSelectorOption()),
        });

    /// <summary>
    /// equipSkillIds is the first key that ChangePosition tests, so it wins over the others and the
    /// list goes to SetEquip. An empty list still writes the key, so SetEquip is called then too.
    /// </summary>
    public static WindowMessage CreateTeamCharacterEquipSetMessage(
        string sceneName, int position, IEnumerable<int> nowEquipSkillId) =>
        Close(sceneName, new()
        {
            ["equipSkillIds"] = new JArray(nowEquipSkillId),
            ["pos"] = position,
            ["setType"] = "user",
            ["destroyNum"] = 1,
        });

    public static WindowMessage CreateSkillEquipmentWindow(
        string sceneName, int heroId, int slotId, IEnumerable<int> equipSkillIds) =>
        Open(sceneName, WindowAddressConstant.HeroSkillEquipmentWindow, new()
        {
            ["cardId"] = heroId,
            ["slotId"] = slotId,
            ["equipSkillIds"] = new JArray(equipSkillIds),
        });

    public static WindowMessage CreateTeamCharacterEquipSelectMessage(string sceneName, int slotId, int skillId) =>
        Close(sceneName, new() { ["slotId"] = slotId, ["skillId"] = skillId, ["destroyNum"] = 1 });

    /// <summary>
    /// Unlike its near namesake above, this carries a position and no skill. Without setType,
    /// TeamEditWindow falls back to an empty one, so it redraws its boards and changes no slot.
    /// </summary>
    public static WindowMessage CreateTeamCharacterEquipSelecetMessage(string sceneName, int position) =>
        Close(sceneName, new() { ["pos"] = position, ["destroyNum"] = 1 });

    public static WindowMessage CreateSupportEquipSkillWindow(
        string sceneName, Element supportElement, int supportGroupId) =>
        Open(sceneName, WindowAddressConstant.SupportEquipSkillSlotWindow, new()
        {
            ["supportElement"] = (int)supportElement,
            ["supportGroupId"] = supportGroupId,
        });

    public static WindowMessage CreateSupportCharacterEquipSetMessage(
        string sceneName, IEnumerable<int> nowEquipSkillId, Element supportElement) =>
        Close(sceneName, new()
        {
            ["equipSkillIds"] = new JArray(nowEquipSkillId),
            ["isEquip"] = true,
            ["supportElement"] = (int)supportElement,
            ["destroyNum"] = 1,
        });

    /// <param name="hero">The card as a quest or a run has changed it; null for the player's own.</param>
    public static WindowMessage CreateSkillViewControlWindow(
        string sceneName, int pos, bool useSeal, int useFan, int cardId, bool isSupport, UserHeroCard? hero = null)
    {
        var json = new JObject
        {
            ["pos"] = pos,
            ["isSupport"] = isSupport,
            ["useSeal"] = useSeal,
            ["useFan"] = useFan,
            ["cardId"] = cardId,
        };
        // The key is left out for the player's own card, so a reader can tell the two cases by
        // whether hero is there; cardId is sent in both.
        if (hero is not null)
        {
            json["hero"] = JsonText(hero);
        }

        return Front(sceneName, WindowAddressConstant.HeroSkillViewControlPopup, json);
    }

    /// <summary>
    /// useFan selects SetSkillViewControl in ChangePosition, which then reads useSeal as well, so
    /// the two must be sent together. A useFan of 0 still counts, since the test is for the key and
    /// not for its value.
    /// </summary>
    public static WindowMessage CreateCloseSkillViewControlWindow(
        string sceneName, bool useSeal, int useFan, int pos, bool isSupport) =>
        Close(sceneName, new()
        {
            ["useSeal"] = useSeal,
            ["useFan"] = useFan,
            ["isSupport"] = isSupport,
            ["pos"] = pos,
            ["setType"] = "user",
            ["destroyNum"] = 1,
        });

    /// <summary>
    /// setType is "user" but there is no pos, so TeamEditWindow ignores setType and redraws its
    /// boards without changing a slot. If pos were added, ChangePosition would end at SetHero and
    /// look for a cardId that isn't here.
    /// </summary>
    public static WindowMessage CreateCloseTeamPowerUpWindow(string sceneName) =>
        Close(sceneName, new() { ["setType"] = "user", ["powerUp"] = true, ["destroyNum"] = 1 });

    public static WindowMessage CreateHeroListWindowMessage(string sceneName) =>
        Open(sceneName, WindowAddressConstant.HeroCardListWindow);

    public static WindowMessage CreateSidekickListWindowMessage(string sceneName) =>
        Open(sceneName, WindowAddressConstant.SidekickCardListWindow);

    public static WindowMessage CreateHeroFilterWindow(
        string sceneName, IEnumerable<QuestBonusRewardBase> bonusRewardBases) =>
        Front(sceneName, WindowAddressConstant.HeroFilterWindow, new() { ["event"] = JsonTexts(bonusRewardBases) });

    /// <summary>
    /// An overload below has the same name and differs only in its fourth parameter, numbers for
    /// baseRarity in place of bonuses for event. The type of that argument picks the overload, so a
    /// bare null there doesn't compile.
    /// </summary>
    public static WindowMessage CreateHeroFilterCloseMessage(
        string sceneName,
        IEnumerable<int> element,
        IEnumerable<int> rarity,
        IEnumerable<QuestBonusRewardBase> eventItemId,
        IEnumerable<int> skillList) =>
        Close(sceneName, new()
        {
            ["isHero"] = true,
            ["element"] = new JArray(element),
            ["rarity"] = new JArray(rarity),
            ["event"] = JsonTexts(eventItemId),
            ["skill"] = new JArray(skillList),
            ["destroyNum"] = 1,
        });

    public static WindowMessage CreateRoguelikeHeroFilterWindow(
        string sceneName, IEnumerable<QuestBonusRewardBase> bonusRewardBases) =>
        Front(sceneName, WindowAddressConstant.HeroRoguelikeFilterWindow, new()
        {
            ["event"] = JsonTexts(bonusRewardBases),
        });

    /// <summary>
    /// rarity and baseRarity are both sequences of numbers, so the compiler won't catch a swap of
    /// the two.
    /// </summary>
    public static WindowMessage CreateHeroFilterCloseMessage(
        string sceneName,
        IEnumerable<int> element,
        IEnumerable<int> rarity,
        IEnumerable<int> baseRarity,
        IEnumerable<int> skillList) =>
        Close(sceneName, new()
        {
            ["isHero"] = true,
            ["element"] = new JArray(element),
            ["rarity"] = new JArray(rarity),
            ["baseRarity"] = new JArray(baseRarity),
            ["skill"] = new JArray(skillList),
            ["destroyNum"] = 1,
        });

    public static WindowMessage CreateSidekickFilterWindow(
        string sceneName, IEnumerable<QuestBonusRewardBase> bonusRewardBases) =>
        Front(sceneName, WindowAddressConstant.SidekickFilterWindow, new()
        {
            ["event"] = JsonTexts(bonusRewardBases),
        });

    public static WindowMessage CreateSidekickFilterCloseMessage(
        string sceneName,
        IEnumerable<int> rarity,
        IEnumerable<QuestBonusRewardBase> eventItemId,
        IEnumerable<int> filteringSkillType,
        IEnumerable<int> skillList) =>
        Close(sceneName, new()
        {
            ["isHero"] = false,
            ["rarity"] = new JArray(rarity),
            ["event"] = JsonTexts(eventItemId),
            ["skillType"] = new JArray(filteringSkillType),
            ["skill"] = new JArray(skillList),
            ["destroyNum"] = 1,
        });

    public static WindowMessage CreateHeroSortWindowMessage(string sceneName, HeroSortType defaultHeroSort) =>
        Front(sceneName, "HeroSortWindow", new() { ["defaultHeroSort"] = (int)defaultHeroSort });

    /// <summary>
    /// Heroes and sidekicks both answer under sortType, with numbers of different enums, so the
    /// reader must know which kind it asked for before it converts the number.
    /// </summary>
    public static WindowMessage CreateHeroSortCloseMessage(string sceneName, HeroSortType type) =>
        Close(sceneName, new() { ["sortType"] = (int)type, ["destroyNum"] = 1 });

    /// <summary>
    /// A null heroId is still written, as a JSON null, so a reader has to check the value and not
    /// only the key.
    /// </summary>
    public static WindowMessage CreateSidekickSortWindow(string sceneName, int? heroId) =>
        Front(sceneName, WindowAddressConstant.SidekickSortWindow, new() { ["heroId"] = heroId });

    public static WindowMessage CreateSidekickSortCloseMessage(string sceneName, SidekickSortType type) =>
        Close(sceneName, new() { ["sortType"] = (int)type, ["destroyNum"] = 1 });

    public static WindowMessage CreateSalesSidekickSortWindow(string sceneName, int salesId) =>
        Front(sceneName, WindowAddressConstant.SalesSidekickSortWindow, new() { ["salesId"] = salesId });

    public static WindowMessage CreateTeamBreakupConfirmWindowMessage(string sceneName) =>
        Front(sceneName, WindowAddressConstant.TeamBreakupConfirmWindow);

    /// <summary>
    /// TeamEditWindow tests only whether teamBreakup is there, before it looks at a position, so
    /// sending false would break up the team too; to decline, leave the key out.
    /// </summary>
    public static WindowMessage CreateTeamBreakupConfirmWindowCloseMessage(string sceneName) =>
        Close(sceneName, new() { ["teamBreakup"] = true, ["destroyNum"] = 1 });

    public static WindowMessage CreateViewEffectSettingPopup(string sceneName) =>
        Front(sceneName, WindowAddressConstant.ViewEffectSettingPopup, []);
}
