/*
 * Defines three kinds of bonus as sealed classes that hand a fixed type, value and icon to a
 * shared base; only the drop bonus has state of its own, the item it is for.
 */
namespace Quillfen.DevTools;

public enum DebugSidekickBonusType
{
    Sales = 0,
    AddExp = 1,
    DropItem = 2,
}

/// <summary>A made-up bonus of a sidekick.</summary>
public abstract class DebugSidekickBonus(DebugSidekickBonusType type, float value, string iconAddress)
{
    public DebugSidekickBonusType GetBonusType() => type;

    /// <summary>
    /// In percent: DebugSidekickSalesBonusModel prints the sum before a percent sign, so 0.1 means
    /// 0.1%, not 10%.
    /// </summary>
    public float GetValue() => value;

    public string GetIconAddress() => iconAddress;
}

public sealed class DebugSidekickSalesBonus() : DebugSidekickBonus(DebugSidekickBonusType.Sales, 1, "icon_salesBonus_member");

public sealed class DebugSidekickExpBonus() : DebugSidekickBonus(DebugSidekickBonusType.AddExp, 0.1f, "icon_salesBonus_rank");

public sealed class DebugSidekickDropItemBonus() : DebugSidekickBonus(DebugSidekickBonusType.DropItem, 0.01f, "icon_salesBonus_event")
{
    private static readonly int[] Items = [11, 29, 30, 35, 59];

    private int? _itemId;

    /// <summary>Drawn at the first call and then kept.</summary>
    public int GetItemId() => _itemId ??= Items.GetRandom();
}
