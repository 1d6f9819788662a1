/*
 * Each method builds a JSON body and posts it through APIServerConnector with the player's
 * authentication, which is the default there. The returned task ends once a response is accepted,
 * and fails with NetworkCanceledException when the request is given up. Callers get no answer
 * object, since the connector's own post-processing has already run on it by then.
 */
namespace Quillfen.Game.Data;

/// <summary>The requests that store how a card is shown and equipped.</summary>
public static class CardAPIConnector
{
    public static Task ChangeHeroVisualType(int heroCardId, VisualType visualType, int skinId) =>
        APIServerConnector.Post("/api/card/hero/visual", Visual("heroCardId", heroCardId, visualType, skinId)).Send();

    public static Task ChangeSidekickVisualType(int sidekickCardId, VisualType visualType, int skinId) =>
        APIServerConnector.Post(
            "/api/card/sidekick/visual", Visual("sidekickCardId", sidekickCardId, visualType, skinId)).Send();

    public static Task EquipSkill(int heroCardId, int skillId, int slotId) =>
        APIServerConnector.Post(
            "/api/card/equip/skill",
            new() { ["heroCardId"] = heroCardId, ["skillId"] = skillId, ["slotId"] = slotId }).Send();

    /// <param name="cardId">The hero whose battle model is changed.</param>
    /// <param name="selectItems">The chosen parts, in their order.</param>
    public static Task SaveSpineCustom(int cardId, IEnumerable<int> selectItems) =>
        APIServerConnector.Post(
            "/api/card/custom/battlemodel",
            new() { ["heroCardId"] = cardId, ["selectItems"] = new JArray(selectItems) }).Send();

    /// <summary>
    /// Hero and sidekick bodies differ only in the key that holds the card's id; the visual type
    /// travels as its enum number.
    /// </summary>
    private static JObject Visual(string key, int cardId, VisualType visualType, int skinId) =>
        new() { [key] = cardId, ["visualType"] = (int)visualType, ["skinId"] = skinId };
}
