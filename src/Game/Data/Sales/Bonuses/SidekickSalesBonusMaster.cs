/*
 * Maps a bonus id to its effect, which SidekickSalesBonus looks up with Find. A row whose Bonus is
 * null is skipped there and adds nothing to a job.
 */
using Quillfen.Game.Sales.Bonus.Sidekick;

namespace Quillfen.Game.Data;

public class SidekickSalesBonusMaster : MasterData<int, SidekickSalesBonusMaster>
{
    static SidekickSalesBonusMaster() => MasterDataFileName = "SidekickSalesBonusMaster";

    [JsonProperty("sidekickSalesBonusId")]
    public int SidekickSalesBonusId { get; set; }

    /// <summary>Null when the row names an unknown class.</summary>
    [JsonProperty("bonusEffectJson")]
    public SidekickSalesBonusBase? Bonus { get; set; }

    public override int GetKey() => SidekickSalesBonusId;
}
