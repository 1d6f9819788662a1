using Quillfen.Game.Data.Item;

namespace Quillfen.Game.Sales;

/// <summary>One kind of item that shortens a job.</summary>
public sealed class TicketInfo(UserItem item)
{
    public int ItemId { get; } = item.ItemId;

    /// <summary>How many the player owns.</summary>
    public int Value { get; } = item.Value;

    /// <summary>What one of them takes off a job; 0 for an item that does not shorten.</summary>
    public int Second { get; } = GetSeconds(item.ItemId);

    /// <summary>How many to use.</summary>
    public int ConsumeValue { get; set; }

    public static int GetSeconds(int itemId) =>
        ItemMaster.Find(itemId)?.Effects.OfType<SalesShortenItemEffect>().FirstOrDefault()?.ShortenValue ?? 0;
}

/// <summary>Chooses the tickets that cover the remaining time of a job, the largest first.</summary>
public sealed class TicketCalculator
{
    public List<TicketInfo> TicketInfos { get; } = [];

    /// <summary>Every item that shortens a job, in the order of the table.</summary>
    public static List<ItemMaster> GetShortenItems() =>
        ItemMaster.GetAllValues().FindAll(item => item.Effects.Exists(effect => effect is SalesShortenItemEffect));

    public void CreateSalesShortenCurrency(IEnumerable<ItemMaster> items) =>
        TicketInfos.AddRange(items.Select(item => new TicketInfo(UserItem.Find(item.ItemId))));

    /// <summary>Covers the remaining time whenever the player's tickets can, and otherwise takes all of them.</summary>
    public List<TicketInfo> Calculation(UserSales sales)
    {
        var rest = Math.Max((int)sales.GetRemainingTime().TotalSeconds, 0);
        foreach (var ticket in TicketInfos.OrderByDescending(ticket => ticket.Second))
        {
            ticket.ConsumeValue = ticket.Second > 0 ? Math.Min(ticket.Value, CountFor(rest, ticket.Second)) : 0;
            rest = Math.Max(rest - (ticket.ConsumeValue * ticket.Second), 0);
        }

        return TicketInfos;
    }

    /// <summary>As many as fit into the time, and one more when all smaller tickets together would not cover what is left of it.</summary>
    private int CountFor(int rest, int seconds)
    {
        var smaller = TicketInfos.Where(ticket => ticket.Second < seconds).Sum(ticket => (long)ticket.Value * ticket.Second);
        return (rest / seconds) + (rest % seconds > smaller ? 1 : 0);
    }
}
