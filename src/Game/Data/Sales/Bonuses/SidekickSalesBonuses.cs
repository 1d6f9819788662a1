namespace Quillfen.Game.Sales.Bonus.Sidekick;

/// <summary>A bonus on every sales job.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class BaseSidekickSalesBonus : SidekickSalesBonusBase
{
    [JsonProperty("bonusValue")]
    public float BonusValue { get; set; }

    public override bool IsTargetSales(int salesId) => true;

    public override float GetAddBonusValue() => BonusValue;
}

/// <summary>A sidekick's extra bonus, in addition to its bonus on every job.</summary>
public abstract class AdditionalSidekickSalesBonusBase : SidekickSalesBonusBase;

/// <summary>A bonus on certain jobs; on all without a list, or with job 0 in it.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class SpecifiedSalesBonus : AdditionalSidekickSalesBonusBase
{
    [JsonProperty("targetSalesIds")]
    public List<int>? TargetSalesIds { get; set; }

    [JsonProperty("bonusValue")]
    public float BonusValue { get; set; }

    public override bool IsTargetSales(int salesId) =>
        TargetSalesIds is null || TargetSalesIds.Contains(0) || TargetSalesIds.Contains(salesId);

    public override float GetAddBonusValue() => BonusValue;
}

/// <summary>A chance of an extra item drop.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class AddDropBonus : AdditionalSidekickSalesBonusBase
{
    [JsonProperty("baseProb")]
    public float BaseProb { get; set; }

    [JsonProperty("itemId")]
    public int ItemId { get; set; }

    [JsonProperty("dropValue")]
    public int DropValue { get; set; }

    public override bool IsTargetSales(int salesId) => true;

    public override AddDropItem GetAddDrop() => new(ItemId, DropValue, BaseProb);
}

/// <param name="DropValue">The amount of the item.</param>
/// <param name="BaseProb">The chance in percent.</param>
public record AddDropItem(int ItemId, int DropValue, float BaseProb);
