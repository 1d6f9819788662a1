namespace Quillfen.Game.Sales;

/// <summary>The local notification that tells of the end of a slot's job. A slot has at most one.</summary>
public static class SalesNotification
{
    /// <param name="seconds">From now.</param>
    public static void Schedule(int allocationId, string heroName, int seconds) => Messenger.Publish(new PushNotificationMessage(
        GameText.Get("UI_SALES_CLOSING_NOTICE"),
        GameText.Get("UI_HAVE_RETURNED_FROM_SALES", heroName),
        seconds,
        SalesPushNotificationIdCenter.GetSalesPushNotificationId(allocationId)));

    public static void Cancel(int allocationId) =>
        Messenger.Publish(new PushNotificationMessage(SalesPushNotificationIdCenter.GetSalesPushNotificationId(allocationId)));
}
