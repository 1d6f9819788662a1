/*
 * Builds the messages that open and close the windows for support cards. The methods pack their
 * arguments, if any, into a JSON object under fixed keys and pass it on with the scene name to
 * Open, Front or Close. The receiving windows read the values back by key, so a renamed key has to
 * change on both sides. Elements travel as their integer values.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.Support;

namespace Quillfen.Game.Framework;

public partial class WindowMessage
{
    /// <param name="guests">Whom the quest grants skills, which the list counts.</param>
    public static WindowMessage CreateBattleSupportSelectWindow(
        string sceneName,
        IReadOnlyList<SupportUserData>? supports,
        int supportPosition,
        IEnumerable<QuestBonusBase?>? questBonusBases,
        string? bannerAddress,
        List<QuestBattleConditionSkillBonusGroup>? guests = null)
    {
        // Here pos goes through Text, while CreateSupportSelectCloseMessage writes it as a bare
        // number.
        var json = new JObject
        {
            ["pos"] = Text(supportPosition),
            ["supports"] = JsonText(supports),
            ["event"] = JsonTexts(questBonusBases),
            ["bannerAddress"] = bannerAddress,
        };
        // The key is left out for an empty list as well as for null, so a reader has to take its
        // absence as no granted skills.
        if (guests is { Count: > 0 })
        {
            json["battleConditionSkillBonus"] = DataJson.ToToken(guests);
        }

        return Open(sceneName, WindowAddressConstant.BattleSupportSelectWindow, json);
    }

    /// <summary>
    /// The answer to a choice of another player's support; supportData may be null.
    /// </summary>
    public static WindowMessage CreateSupportSelectCloseMessage(
        string sceneName, int pos, SupportUserData? supportData, Element supportElement) =>
        Close(sceneName, new()
        {
            ["setType"] = "support",
            ["supportData"] = JsonText(supportData),
            ["supportElement"] = (int)supportElement,
            ["pos"] = pos,
            ["destroyNum"] = 1,
        });

    public static WindowMessage CreateSupportSelectWindow(string sceneName) =>
        Open(sceneName, WindowAddressConstant.SupportSelectWindow, []);

    public static WindowMessage CreateSupportFilterWindow(
        string sceneName, IEnumerable<QuestBonusBase> questBonusBases) =>
        Front(sceneName, WindowAddressConstant.SupportFilterWindow, new() { ["event"] = JsonTexts(questBonusBases) });

    public static WindowMessage CreatePlayerSupportEditWindow(string sceneName) =>
        Open(sceneName, WindowAddressConstant.PlayerSupportEditWindow);

    /// <summary>
    /// The window uses id and sidekickId to hide heroes: the card with that id, and those who are
    /// the sidekick's own character.
    /// </summary>
    public static WindowMessage CreateSupportHeroSelectWindow(
        string sceneName, int id, int sidekickId, Element supportElement, int supportGroupId) =>
        Open(sceneName, WindowAddressConstant.SupportHelpSelectWindow, new()
        {
            ["id"] = id,
            ["sidekickId"] = sidekickId,
            ["supportElement"] = (int)supportElement,
            ["supportGroupId"] = supportGroupId,
        });

    public static WindowMessage CreateSupportSidekickSelectWindowMessage(
        string sceneName, int heroId, int sidekickId, Element supportElement) =>
        Open(sceneName, WindowAddressConstant.SupportSidekickSelectWindow, new()
        {
            ["heroId"] = heroId,
            ["sidekickId"] = sidekickId,
            ["supportElement"] = (int)supportElement,
        });

    /// <summary>
    /// Shared by both pickers of a support slot, so isHero decides how id is read:
    /// SupportHelpHeroSelectWindow passes true with a hero's card id, SupportSidekickSelectWindow
    /// false with a sidekick's.
    /// </summary>
    public static WindowMessage CreateSupportHelpSelectCloseMessage(
        string sceneName, int id, bool isHero, Element supportElement) =>
        Close(sceneName, new()
        {
            ["id"] = id,
            ["isHero"] = isHero,
            ["supportElement"] = (int)supportElement,
            ["destroyNum"] = 1,
        });
}
