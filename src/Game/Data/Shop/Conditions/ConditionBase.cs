namespace Quillfen.Game.Data.Shop.Product.Condition;

/// <summary>Decides whether a product is shown, or changes how often it can be exchanged.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(StoreProductConditionBaseConverter))]
public abstract class ConditionBase
{
    [JsonProperty("class")] public virtual string ClassName { get; set; } = "";

    public virtual bool IsShowStore() => true;

    public virtual int FixExchangeCount(int count, StoreProduct product) => count;

    public virtual int FixExchangeLimitCount(int limit, StoreProduct product) => limit;

    /// <summary>What the player must do, as text; empty when there is nothing to say.</summary>
    public virtual string GetConditionText() => "";
}

public sealed class StoreProductConditionBaseConverter() : FamilyConverter<ConditionBase>(Classes)
{
    private static readonly Dictionary<string, Type> Classes = new Type[]
    {
        typeof(ShowInStoreByItemCondition),
        typeof(ShowInStoreByCardCondition),
        typeof(ShowInStoreBySidekickCondition),
        typeof(AggregateRelationProductExchangeCount),
        typeof(AggregateHeroFanOnExchangeLimit),
        typeof(AggregateSidekickLimitBreakOnExchangeLimit),
        typeof(AggregateHavingCardOnExchangeLimit),
        typeof(AggregateHavingItemOnExchangeLimit),
        typeof(OfficeLevelCondition),
        typeof(OfficeExtensionCondition),
    }.ToDictionary(type => type.Name);
}
