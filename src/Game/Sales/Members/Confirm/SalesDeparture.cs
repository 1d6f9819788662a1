namespace Quillfen.Game.Sales;

public static class SalesDeparture
{
    /// <summary>Starts a job and schedules the notification of its end, which names one of the heroes.</summary>
    public static async Task Start(SalesMaster job, int allocationId, SalesMembers members)
    {
        await SalesAPIConnector.StartSales(job.SalesId, allocationId, members.HeroIds, members.SidekickIds);
        if (members.HeroIds.FindExistingRows(CardMaster.Find).GetRandom() is { } hero)
        {
            SalesNotification.Schedule(allocationId, hero.Name, job.RequiredTime);
        }
    }
}
