namespace Quillfen.Game.Sales.Bonus.Sidekick;

/// <summary>What a sidekick adds to a sales job.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class SidekickSalesBonus
{
    [JsonProperty("bonusIds")]
    public List<int> BonusIds { get; set; } = [];

    /// <summary>The bonuses of the ids that have one.</summary>
    public List<SidekickSalesBonusBase> Bonuses =>
        [.. BonusIds.Select(id => SidekickSalesBonusMaster.Find(id)?.Bonus).OfType<SidekickSalesBonusBase>()];

    public float GetTotalBonus(int salesId) =>
        Bonuses.Where(bonus => bonus.IsTargetSales(salesId)).Sum(bonus => bonus.GetAddBonusValue());

    public bool HaveItemBonus(int salesId) =>
        Bonuses.Any(bonus => bonus.IsTargetSales(salesId) && bonus.GetAddDrop() is not null);
}
