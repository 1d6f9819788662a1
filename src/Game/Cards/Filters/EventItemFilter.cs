using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.TeamEdit;

/// <summary>Keeps the cards that earn one of the chosen quest bonuses. With none chosen it keeps all.</summary>
public abstract class EventItemFilter(FilterKind kind, List<QuestBonusRewardBase> questBonuses) : SelectorFilter(kind)
{
    public List<QuestBonusRewardBase> QuestBonusBases { get; private set; } = questBonuses;

    public List<int> FilteringItemIds => ItemIdsOf(QuestBonusBases);

    /// <summary>The items that the bonuses give more of, each once, in first-seen order.</summary>
    public static List<int> ItemIdsOf(IEnumerable<QuestBonusRewardBase> bonuses) =>
        [.. bonuses.Where(bonus => bonus.ResourceObjectType == ResourceObjectType.Item).Select(bonus => bonus.ObjectId).Distinct()];

    /// <summary>Drops the bonuses of all other items.</summary>
    public void ExceptBonus(List<int> itemIds) => QuestBonusBases = QuestBonusBases.FindAll(bonus => itemIds.Contains(bonus.ObjectId));

    protected bool EarnsNothing(CardType type, int cardId) =>
        QuestBonusBases.Count > 0 && !QuestBonusBases.Exists(bonus => bonus.IsTarget(type, cardId));
}
