namespace Quillfen.Game.Data.Mission.Reward;

[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(MissionRewardOverwriteConditionConverter))]
public abstract class MissionRewardOverwriteCondition
{
    [JsonProperty("class")] public string Class { get; set; } = "";

    public abstract bool IsActive();
}

public sealed class MissionRewardOverwriteConditionConverter()
    : FamilyConverter<MissionRewardOverwriteCondition>(Classes)
{
    private static readonly Dictionary<string, Type> Classes = new()
    {
        ["StoreProductExchangeSum"] = typeof(StoreProductExchangeSum),
    };
}

/// <summary>Compares a value with the total exchange count of some products.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class StoreProductExchangeSum : MissionRewardOverwriteCondition
{
    [JsonProperty("productIds")] public List<int> ProductIds { get; set; } = [];
    [JsonProperty("value")] public int Value { get; set; }

    /// <summary>Value is the left operand: "&gt;" holds while the sum is below the value.</summary>
    [JsonProperty("operator")] public string Operator { get; set; } = "";

    public override bool IsActive() => IsActive(id => UserShopProduct.Find(id)?.RawExchangeCount ?? 0);

    /// <param name="countExchanges">How often a product was exchanged.</param>
    public bool IsActive(Func<int, int> countExchanges) =>
        Comparison.Holds(Value, Operator, ProductIds.Sum(countExchanges));
}
