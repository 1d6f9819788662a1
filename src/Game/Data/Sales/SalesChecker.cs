namespace Quillfen.Game.Sales;

/// <summary>What the menu's sales notices tell about.</summary>
public static class SalesChecker
{
    public static bool IsEmptySales() => UserSales.GetAllValues().Exists(sales => sales is null or { SalesId: 0 });

    public static bool IsAchievedSales() => UserSales.GetAllValues().Exists(sales => sales?.IsEnd() ?? false);
}
