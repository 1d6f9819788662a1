/*
 * Gives quest bonuses a common base and maps kind names to classes for reading JSON. By default a
 * bonus targets nobody and has no text; subclasses override IsTarget with the stock helpers.
 */
namespace Quillfen.Game.Quest.Bonus;

/// <summary>A quest bonus that applies when certain characters take part.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(QuestBonusJsonConverter))]
public abstract class QuestBonusBase
{
    public virtual bool IsTarget(CardType cardType, int objectId) => false;

    public virtual string GetBonusText(CardType cardType, int objectId) => "";

    /// <summary>
    /// Compares stocks, not card ids, so different cards of one stock all match. An id without a
    /// master row yields null and so false.
    /// </summary>
    protected static bool IsHeroOfStock(CardType cardType, int cardId, int stockId) =>
        cardType == CardType.Hero && CardMaster.Find(cardId)?.StockId == stockId;

    protected static bool IsSidekickOfStock(CardType cardType, int cardId, int stockId) =>
        cardType == CardType.Sidekick && SidekickMaster.Find(cardId)?.StockId == stockId;
}

public sealed class QuestBonusJsonConverter() : FamilyConverter<QuestBonusBase>(Classes)
{
    /// <summary>
    /// A new bonus class needs an entry here.
    /// </summary>
    private static readonly Dictionary<string, Type> Classes = new()
    {
        ["HeroQuestRewardBonus"] = typeof(HeroQuestRewardBonus),
        ["SidekickQuestRewardBonus"] = typeof(SidekickQuestRewardBonus),
        ["HeroQuestBattleBonus"] = typeof(HeroQuestBattleBonus),
        ["SidekickQuestBattleBonus"] = typeof(SidekickQuestBattleBonus),
    };
}
