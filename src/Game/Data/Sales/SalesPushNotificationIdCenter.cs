namespace Quillfen.Game.Sales;

/// <summary>The ids of the push notifications for finished sales jobs.</summary>
public static class SalesPushNotificationIdCenter
{
    private const int SalesDigit = 100;

    /// <param name="allocationId">The slot.</param>
    public static int GetSalesPushNotificationId(int allocationId) => allocationId + SalesDigit;
}
