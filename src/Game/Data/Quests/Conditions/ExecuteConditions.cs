namespace Quillfen.Game.Data.Playable.Condition;

/// <summary>All requirements of a quest, evaluated against the player's current data.</summary>
public sealed class ExecuteConditions
{
    public const int QuestTicketId = ItemMaster.QUEST_TICKET_ID;
    public const int EventQuestTicketId = ItemMaster.EV_QUEST_TICKET_ID;

    /// <summary>Elements of an unknown kind are left out.</summary>
    public ExecuteConditions(JToken? conditions) => Conditions = conditions is JArray
        ? [.. DataJson.Convert<List<ExecuteConditionBase?>>(conditions)!.OfType<ExecuteConditionBase>()]
        : [];

    public List<ExecuteConditionBase> Conditions { get; set; }

    public List<ExecuteConditionBase> NotAchievedConditions =>
        Conditions.FindAll(condition => !condition.CheckPlayable());

    /// <summary>Whether the quest's banner may be shown: every unmet condition must have IsBannerDisplay set.</summary>
    public bool CanDisplay => Conditions.TrueForAll(item => item.IsBannerDisplay || item.CheckPlayable());

    /// <summary>The conditions to show the player beforehand, ordered by kind.</summary>
    public List<ExecuteConditionBase> NeedNoticeConditions =>
    [
        .. Notices<QuestClear>(), .. Notices<HavingStockCard>(), .. Notices<HavingHeroCard>(),
        .. Notices<IsLimitBreakCard>(),
    ];

    public bool IsNeedNoticeConditionsAchieved => NeedNoticeConditions.TrueForAll(item => item.CheckPlayable());
    public int NeedStamina => Conditions.OfType<Stamina>().Sum(condition => condition.NeedStamina);
    public int NeedQuestTicket => GetNeedItemValue(QuestTicketId);
    public int NeedEventQuestTicket => GetNeedItemValue(EventQuestTicketId);

    /// <summary>Ignores stamina: a player who lacks it is offered a refill when the quest starts.</summary>
    public bool CheckPlayable() => Conditions.TrueForAll(item => item is Stamina || item.CheckPlayable());

    /// <summary>How many of an item a run uses up.</summary>
    public int GetNeedItemValue(int itemId) =>
        Conditions.OfType<ItemConsume>().Where(item => item.ItemId == itemId).Sum(item => item.Value);

    public List<int> GetNeedItemIds() => [.. Conditions.OfType<ItemConsume>().Select(condition => condition.ItemId)];

    public List<List<int>> GetNeedCardStocks() =>
        [.. Conditions.OfType<HavingStockCard>().Select(condition => condition.StockIds)];

    private IEnumerable<ExecuteConditionBase> Notices<T>() where T : ExecuteConditionBase =>
        Conditions.OfType<T>().Where(condition => condition.IsBannerDisplay);
}
