/*
 * Posts one change to a card, usually with the items it uses up, and hands back what the answer
 * tells. Each method builds a JSON body, with Spending where a hero card and items are all it
 * needs, and passes it to Send. Methods that return a card go through SendForCard, which calls
 * Send and reads the card from the answer, while the level-up reads its own two values. The class
 * keeps no state, so what is sent depends on the arguments alone.
 */
using System.Globalization;
using Quillfen.Game.Cards;

namespace Quillfen.Game.Powerup;

/// <summary>
/// The requests that make a card grow. None of them checks for newer versions: the player sees the result first.
/// A returned card is a copy; the player's own record has been updated by then.
/// </summary>
public static class UpgradeAPIConnector
{
    public const string LEVEL_UP = "/api/user/card/strengthen";
    public const string RANK_UP = "/api/user/card/promotion";
    public const string LIMIT_BREAK = "/api/user/card/limit/break";
    public const string COOPERATION = "/api/user/card/cooperation";
    public const string FAN = "/api/user/card/fan";
    public const string SIDEKICK_RANK_UP_BY_ITEM = "/api/user/card/sidekick/promotion/item";
    public const string PARALLEL_WEAPON_LEVEL_UP = "/api/user/card/pw/promotion";
    public const string PARALLEL_WEAPON_FORM_CHANGE = "/api/user/card/pw/form/change";
    public const string LEARN_SKILL_FROM_ITEM = "/api/user/card/skill/learn";
    public const string SEAL_LEVEL_UP = "/api/user/card/seal";
    public const string SKILL_UPGRADE_OPEN = "/api/user/card/skill/open";
    public const string CARD_SKILL_UPGRADE = "/api/user/card/skill/upgrade";

    public static async Task<LevelUpResult> ExecuteLevelUp(UserHeroCard card, IReadOnlyDictionary<UserItem, int> items)
    {
        // The answer gives no card here, only the kind of result and the experience.
        var response = await Send(LEVEL_UP, Spending(card.CardId, items));
        // The kind arrives as a number and is cast without a check, so the enum's values must stay
        // equal to the numbers the server sends.
        return new LevelUpResult((LevelUpResultKind)(int)response.Need("resultKind"), (int)response.Need("exp"));
    }

    public static Task<UserHeroCard> ExecuteRankUp(UserHeroCard card) =>
        SendForCard<UserHeroCard>(RANK_UP, new() { ["heroCardId"] = card.CardId });

    public static Task<UserHeroCard> ExecuteHeroLimitBreak(UserHeroCard card) =>
        SendForCard<UserHeroCard>(LIMIT_BREAK, new() { ["heroCardId"] = card.CardId });

    /// <summary>
    /// Two cards take part, so the body is built here: Spending writes a hero card's id only.
    /// </summary>
    public static Task ExecuteCooperation(UserHeroCard hero, UserSidekickCard sidekick, IReadOnlyDictionary<UserItem, int> items) =>
        Send(COOPERATION, new()
        {
            ["heroCardId"] = hero.CardId,
            ["sidekickCardId"] = sidekick.CardId,
            ["items"] = UseItem.ConvertSelectItemToJson(items),
        });

    /// <summary>
    /// The card id goes out as JSON text here and in the seal request, as a number elsewhere: card
    /// 12 is sent as "12" in quotes.
    /// </summary>
    public static Task ExecuteFanIncrease(UserHeroCard card, IReadOnlyDictionary<UserItem, int> items) =>
        Send(FAN, Spending(IdAsText(card), items));

    /// <summary>
    /// The increase is sent as given, beside the items and not derived from them, so the caller
    /// must choose the two to match.
    /// </summary>
    public static Task<UserSidekickCard> ExecuteSidekickRankUp(
        UserSidekickCard sidekick, IReadOnlyDictionary<UserItem, int> items, int increaseRank) =>
        SendForCard<UserSidekickCard>(SIDEKICK_RANK_UP_BY_ITEM, new()
        {
            ["sidekickCardId"] = sidekick.CardId,
            ["items"] = UseItem.ConvertSelectItemToJson(items),
            ["increaseRank"] = increaseRank,
        });

    public static Task ExecuteParallelWeaponLevelUp(UserHeroCard card, IReadOnlyDictionary<UserItem, int> items) =>
        Send(PARALLEL_WEAPON_LEVEL_UP, Spending(card.CardId, items));

    public static Task ChangeParallelWeaponForm(UserHeroCard card, IReadOnlyDictionary<UserItem, int> items) =>
        Send(PARALLEL_WEAPON_FORM_CHANGE, Spending(card.CardId, items));

    public static Task LearnSkillFromItem(UserHeroCard card, IReadOnlyDictionary<UserItem, int> items) =>
        Send(LEARN_SKILL_FROM_ITEM, Spending(card.CardId, items));

    public static Task ExecuteSealLevelUp(UserHeroCard card, IReadOnlyDictionary<UserItem, int> items) =>
        Send(SEAL_LEVEL_UP, Spending(IdAsText(card), items));

    public static Task<UserHeroCard> OpenSkillUpgradeSlot(UserHeroCard card) =>
        SendForCard<UserHeroCard>(SKILL_UPGRADE_OPEN, new() { ["heroCardId"] = card.CardId });

    /// <param name="newAchievedIds">Every entry of the tree that is to be learned from now on.</param>
    public static Task<UserHeroCard> UpgradeSkill(UserHeroCard card, IEnumerable<int> newAchievedIds) =>
        SendForCard<UserHeroCard>(
            CARD_SKILL_UPGRADE, new() { ["heroCardId"] = card.CardId, ["achievedSkillEntryIds"] = new JArray(newAchievedIds) });

    /// <summary>
    /// The id is a JToken so that a number and a text both convert to it. An unanswered change is
    /// recognised by its URL and body text, so the same items in another order count as a different
    /// request.
    /// </summary>
    private static JObject Spending(JToken heroCardId, IReadOnlyDictionary<UserItem, int> items) =>
        new() { ["heroCardId"] = heroCardId, ["items"] = UseItem.ConvertSelectItemToJson(items) };

    /// <summary>
    /// The invariant culture keeps the text the same whatever the device's language is.
    /// </summary>
    private static string IdAsText(UserHeroCard card) => card.CardId.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// An afterCard that converts to null raises an exception naming the path, so callers never
    /// receive null. The change has been answered by then, so the exception doesn't mean that it
    /// was refused.
    /// </summary>
    private static async Task<TCard> SendForCard<TCard>(string path, JObject body)
        where TCard : class =>
        DataJson.Convert<TCard>((await Send(path, body)).Need("afterCard"))
            ?? throw new JsonSerializationException($"The answer of {path} has no card");

    /// <summary>
    /// The checks are switched off before sending, and the connector is returned once the answer is
    /// there, so callers can read from it.
    /// </summary>
    private static Task<APIServerConnector> Send(string path, JObject body) =>
        APIServerConnector.Post(path, body).WithoutVersionChecks().Send();
}
