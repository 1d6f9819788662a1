namespace Quillfen.Game.Sales;

public static class SalesDeparture
{
    /// <summary>Starts a job and schedules the notification of its end.</summary>
    public static async Task Start(SalesMaster job, int allocationId, SalesMembers members)
    {
        await SalesAPIConnector.StartSales(job.SalesId, allocationId, members.HeroIds, members.SidekickIds);
        SalesNotification.Schedule(allocationId, job, members);
    }
}
