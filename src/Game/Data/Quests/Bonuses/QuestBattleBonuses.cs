/*
 * Matches battle bonuses to characters: the stock helpers of QuestBonusBase compare a card's stock
 * with TargetStockId, for heroes in one class and sidekicks in the other.
 */
namespace Quillfen.Game.Quest.Bonus;

/// <summary>A skill in the quest's battles. The server sends its kind only.</summary>
public abstract class QuestBattleBonusBase : QuestBonusBase
{
    /// <summary>
    /// Opt-in serialisation skips this and SkillId, as neither has a JsonProperty.
    /// </summary>
    public int TargetStockId { get; set; }
    public int SkillId { get; set; }
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class HeroQuestBattleBonus : QuestBattleBonusBase
{
    public override bool IsTarget(CardType cardType, int objectId) => IsHeroOfStock(cardType, objectId, TargetStockId);
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class SidekickQuestBattleBonus : QuestBattleBonusBase
{
    public override bool IsTarget(CardType cardType, int objectId) =>
        IsSidekickOfStock(cardType, objectId, TargetStockId);
}
