/*
 * Describes the sales slots that can be bought, keyed by SalesSlotBuyId. UserSalesSlotCondition
 * compares these keys with the ids already bought to find the slots still on offer.
 */
using Quillfen.Game.Sales.Slot;

namespace Quillfen.Game.Data;

/// <summary>An additional sales slot and its unlock conditions.</summary>
public sealed class SalesSlotBuyConditionMaster : MasterData<int, SalesSlotBuyConditionMaster>
{
    static SalesSlotBuyConditionMaster() => MasterDataFileName = "SalesSlotBuyConditionMaster";

    [JsonProperty("salesSlotBuyId")] public int SalesSlotBuyId { get; set; }
    [JsonProperty("condition")] public BuyConditionBase? Condition { get; set; }

    public static List<SalesSlotBuyConditionMaster> GetAllData() => GetAllValues();

    public override int GetKey() => SalesSlotBuyId;
}
