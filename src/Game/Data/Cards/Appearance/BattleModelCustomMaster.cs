using Quillfen.Game.Spine;

namespace Quillfen.Game.Data;

/// <summary>A battle model customisation that an item unlocks; one item may have several.</summary>
public class BattleModelCustomMaster : MasterData<int, BattleModelCustomMaster>
{
    static BattleModelCustomMaster() => MasterDataFileName = "BattleModelCustomMaster";

    [JsonProperty("itemId")]
    public int ItemId { get; set; }

    /// <summary>Null when the row names an unknown class.</summary>
    [JsonProperty("customJson")]
    public SpineCustomBase? CustomInformation { get; set; }

    public static List<SpineCustomBase> GetCustomInformations(int itemId) =>
        [.. Datas.Values
            .Where(row => row.ItemId == itemId)
            .Select(row => row.CustomInformation)
            .OfType<SpineCustomBase>()];

    /// <summary>The items that change the battle model of the stock, or only those that the player holds.</summary>
    public static List<int> GetUsableItemIds(int stockId, bool isHavingCheck) =>
        [.. Datas.Values
            .Where(row => row.CustomInformation?.TargetStockId == stockId)
            .Select(row => row.ItemId)
            .Distinct()
            .Where(itemId => !isHavingCheck || UserItem.IsHaving(itemId))];

    public static List<SpineCustomBase> GetAllCustoms(int stockId) =>
        [.. GetUsableItemIds(stockId, false).SelectMany(GetCustomInformations)];

    /// <summary>The rows have no key of their own.</summary>
    public override int GetKey() => throw new NotSupportedException();
}
