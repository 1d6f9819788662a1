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

    /// <summary>One more of the smallest ticket owned covers the remainder; when none of it is left, the choice stays short.</summary>
    public List<TicketInfo> Calculation(UserSales sales)
    {
        var rest = Math.Max((int)sales.GetRemainingTime().TotalSeconds, 0);
        foreach (var ticket in TicketInfos.OrderByDescending(ticket => ticket.Second))
        {
            ticket.ConsumeValue = ticket.Second > 0 ? Math.Min(ticket.Value, rest / ticket.Second) : 0;
            rest -= ticket.ConsumeValue * ticket.Second;
        }

        var smallest = TicketInfos.Where(ticket => ticket is { Value: > 0, Second: > 0 }).MinBy(ticket => ticket.Second);
        if (rest > 0 && smallest is not null && smallest.ConsumeValue < smallest.Value)
        {
            smallest.ConsumeValue++;
        }

        return TicketInfos;
    }
}
