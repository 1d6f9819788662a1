namespace Quillfen.Game.Data.Shop.Product.Condition;

/// <summary>Shown to players who own an item.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class ShowInStoreByItemCondition : ConditionBase
{
    [JsonProperty("itemId")] public int ItemId { get; set; }

    public override bool IsShowStore() => UserItem.Find(ItemId).Value != 0;
}

/// <summary>Shown to players who own a hero.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class ShowInStoreByCardCondition : ConditionBase
{
    [JsonProperty("stockId")] public int StockId { get; set; }

    public override bool IsShowStore() => UserHeroCard.IsGot(StockId);
}

/// <summary>Shown to players who own a sidekick.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class ShowInStoreBySidekickCondition : ConditionBase
{
    [JsonProperty("stockId")] public int StockId { get; set; }

    public override bool IsShowStore() => UserSidekickCard.IsGot(StockId);
}
