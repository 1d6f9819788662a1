/*
 * Decides whether the player meets the requirement for a further sales slot, and words that
 * requirement. The condition in a SalesSlotBuyConditionMaster row is either a cleared quest or an
 * owned amount of an item. Both look up the player's data on each call, so the answer is not
 * stored here.
 */
namespace Quillfen.Game.Sales.Slot;

/// <summary>A condition for unlocking an additional sales slot.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(BuyConditionBaseConverter))]
public abstract class BuyConditionBase
{
    public abstract bool IsClear();

    /// <summary>Empty when the table row that the condition names is missing.</summary>
    public abstract string GetConditionText();

    public virtual WindowMessage GetOpenWindowMessage(string sceneName, int salesSlotBuyId) =>
        WindowMessage.CreateSalesSlotBuyWindow(sceneName, salesSlotBuyId);
}

public sealed class BuyConditionBaseConverter() : FamilyConverter<BuyConditionBase>(Classes)
{
    private static readonly Dictionary<string, Type> Classes = new()
    {
        ["QuestClear"] = typeof(QuestClear),
        ["ItemConsume"] = typeof(ItemConsume),
    };
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class QuestClear : BuyConditionBase
{
    [JsonProperty("questId")] public int QuestId { get; set; }

    /// <summary>
    /// A quest without a log entry counts as not cleared, because the pattern does not match null.
    /// </summary>
    public override bool IsClear() => UserQuestLog.Find(QuestId) is { IsCleared: true };

    /// <summary>
    /// Needs the quest row and its chapter; if either is null, the text is empty.
    /// </summary>
    public override string GetConditionText() => QuestMaster.Find(QuestId) is { Chapter: { } chapter } quest
        ? GameText.Get("UI_SALES_QUOTA_RELEASE_BY_QUEST", chapter.ChapterName, chapter.SubName, quest.Name, quest.SubName)
        : "";
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class ItemConsume : BuyConditionBase
{
    [JsonProperty("itemId")] public int ItemId { get; set; }
    [JsonProperty("value")] public int Value { get; set; }

    /// <summary>
    /// Compares the owned amount and consumes nothing here: with a Value of 3, owning 3 passes and
    /// owning 2 does not.
    /// </summary>
    public override bool IsClear() => UserItem.Find(ItemId).Value >= Value;

    public override string GetConditionText() => ItemMaster.Find(ItemId) is { Name: var name }
        ? GameText.Get("UI_SALES_QUOTA_RELEASE_BY_ITEM", name, Value) + "<br>" + GameText.Get("UI_SALES_CAPACITY_TICKET_GET_BY", name)
        : "";
}
