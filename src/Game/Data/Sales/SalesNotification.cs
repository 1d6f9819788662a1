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

    /// <summary>For a job that has just started. The text names one of its heroes.</summary>
    public static void Schedule(int allocationId, SalesMaster job, SalesMembers members)
    {
        if (members.HeroIds.FindExistingRows(CardMaster.Find).GetRandom() is { } hero)
        {
            Schedule(allocationId, hero.Name, job.RequiredTime);
        }
    }

    public static void Cancel(int allocationId) =>
        Messenger.Publish(new PushNotificationMessage(SalesPushNotificationIdCenter.GetSalesPushNotificationId(allocationId)));
}
