/*
 * Builds the messages that open the windows for picking heroes, sidekicks, equipped skills and
 * battle supports. Each factory fixes the window address and packs the arguments into a JObject;
 * nothing is sent until the caller publishes the message. The hero and sidekick pickers share
 * CreatePickerArguments, and WriteBonuses serves both them and the support window.
 */
using System.Globalization;
using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.Support;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Framework;

// The windows in which a team's cards are chosen.
public partial class WindowMessage
{
    /// <summary>
    /// Null options are replaced by default ones, so the "option" key is present in this message.
    /// </summary>
    public static WindowMessage CreateTeamCardSelectWindow(
        string sceneName, int pos, UserTeam team, List<QuestBonusRewardBase> bonuses, HeroSelectorOption? option) =>
        new(sceneName, "TeamCardSelectWindow", OpenWindowType.OpenWindow,
            CreatePickerArguments(pos, team, bonuses, option ?? new HeroSelectorOption()));

    public static WindowMessage CreateTeamSidekickSelectWindow(
        string sceneName, int pos, UserTeam team, List<QuestBonusRewardBase> bonuses, SidekickSelectorOption? option) =>
        new(sceneName, "TeamSidekickSelectWindow", OpenWindowType.OpenWindow,
            CreatePickerArguments(pos, team, bonuses, option ?? new SidekickSelectorOption()));

    public static WindowMessage CreateHeroEquipSkillWindow(
        string sceneName, int positionId, int heroId, int sidekickId, List<int> nowEquippedSkillIds) =>
        new(sceneName, "HeroEquipSkillSlotWindow", OpenWindowType.OpenWindow, new JObject
        {
            ["positionId"] = positionId,
            ["heroId"] = heroId,
            ["sidekickId"] = sidekickId,
            ["nowEquippedSkillIds"] = new JArray(nowEquippedSkillIds),
        });

    /// <summary>
    /// The position is written as text here, 2 as "2", while the other windows of this class get a
    /// number.
    /// </summary>
    public static WindowMessage CreateBattleSupportSelectWindow(
        string sceneName,
        List<SupportUserData> supports,
        int supportPosition,
        IEnumerable<QuestBonusBase?>? questBonusBases,
        string bannerAddress) =>
        new(sceneName, "BattleSupportSelectWindow", OpenWindowType.OpenWindow, new JObject
        {
            ["pos"] = supportPosition.ToString(CultureInfo.InvariantCulture),
            ["supports"] = DataJson.Write(supports),
            ["event"] = WriteBonuses(questBonusBases),
            ["bannerAddress"] = bannerAddress,
        });

    /// <summary>What every card picker of a team is told; some have no options.</summary>
    protected static JObject CreatePickerArguments(
        int pos, UserTeam team, List<QuestBonusRewardBase> bonuses, object? option)
    {
        var arguments = new JObject
        {
            ["position"] = pos,
            ["team"] = DataJson.Write(team),
            ["event"] = WriteBonuses(bonuses),
        };
        // With null the key is left out rather than set to null, so a reader has to allow for its
        // absence.
        if (option is not null) arguments["option"] = DataJson.ToToken(option);
        return arguments;
    }

    /// <summary>
    /// Null gives an empty array and null entries are dropped, so [a, null, b] becomes two JSON
    /// texts.
    /// </summary>
    static JArray WriteBonuses(IEnumerable<QuestBonusBase?>? bonuses) =>
        new((bonuses ?? []).OfType<QuestBonusBase>().Select(DataJson.Write));
}
