namespace Quillfen.Game.Data;

/// <summary>The player's unlocked sales slots: two from the start, plus those bought.</summary>
public sealed class UserSalesSlotCondition
{
    public const int InitializeSlotCount = 2;

    public static UserSalesSlotCondition Instance { get; } = new();

    public List<int> UnlockedSalesSlotBuyIds { get; private set; } = [];

    public int ActiveSlotCount => UnlockedSalesSlotBuyIds.Count + InitializeSlotCount;

    public static void Load(string json) => Instance.UnlockedSalesSlotBuyIds = DataJson.Read<List<int>>(json);

    public List<int> GetReleaseAllocationIds() => [.. Enumerable.Range(1, ActiveSlotCount)];

    /// <summary>The slots that can still be bought.</summary>
    public List<SalesSlotBuyConditionMaster> GetUnlockedConditions() => SalesSlotBuyConditionMaster.GetAllData()
        .FindAll(slot => !UnlockedSalesSlotBuyIds.Contains(slot.SalesSlotBuyId));
}
