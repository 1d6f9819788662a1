namespace Quillfen.Game.Sales.Slot;

/// <summary>A condition for unlocking an additional sales slot.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(BuyConditionBaseConverter))]
public abstract class BuyConditionBase
{
    public abstract bool IsClear();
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

    public override bool IsClear() => UserQuestLog.Find(QuestId) is { IsCleared: true };
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class ItemConsume : BuyConditionBase
{
    [JsonProperty("itemId")] public int ItemId { get; set; }
    [JsonProperty("value")] public int Value { get; set; }

    public override bool IsClear() => UserItem.Find(ItemId).Value >= Value;
}
