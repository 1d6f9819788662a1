/*
 * Checks how a job's time is written and which tickets are spent to shorten it. The ticket test
 * loads tickets and holdings through Table, sets the clock, and gives the job an end that many
 * seconds ahead. The calculator must receive the player's tickets before it is asked for a job.
 */
using Quillfen.Game.Sales;
using Xunit;

namespace Quillfen.Tests.Data;

public class SalesTimeTests : PlayTest
{
    /// <summary>
    /// Seconds are cut off and hours do not roll into days: 90061 is 25 hours, 1 minute and 1
    /// second. Less than a minute gives null, as does a time already past.
    /// </summary>
    [Theory]
    [InlineData(5400, "1h30m")]
    [InlineData(3659, "1h")]
    [InlineData(2700, "45m")]
    [InlineData(90061, "25h1m")]
    [InlineData(59, null)]
    [InlineData(-4000, null)]
    public void ADurationNamesOnlyThePartsThatItHas(int seconds, string? text)
    {
        UseTexts("""{"UI_HOURS": "{0}h", "UI_MINUTES": "{0}m", "UI_HOURS_MINUTES": "{0}h{1}m"}""");
        Assert.Equal(text, new SalesTime(seconds).CreateShortenTimeText());
    }

    /// <summary>
    /// 13300 takes 10800, 1800 and 600, which leaves 100. Another 1800 covers that and makes the
    /// 600 needless, so two 1800 and one 10800 remain. Likewise 10786 ends with a single 10800 and
    /// no 1800. Tickets worth 0 are not spent.
    /// </summary>
    [Theory]
    [InlineData(700, new[] { 300, 600 }, new[] { 3, 1 }, new[] { 1, 1 })]
    [InlineData(5000, new[] { 3600, 1800, 600 }, new[] { 1, 5, 0 }, new[] { 1, 1, 0 })]
    [InlineData(1000, new[] { 600 }, new[] { 1 }, new[] { 1 })]
    [InlineData(3600, new[] { 3600, 300 }, new[] { 1, 9 }, new[] { 1, 0 })]
    [InlineData(900, new[] { 300, 300 }, new[] { 2, 5 }, new[] { 2, 1 })]
    [InlineData(10786, new[] { 1800, 10800 }, new[] { 4, 4 }, new[] { 0, 1 })]
    [InlineData(13300, new[] { 600, 1800, 10800 }, new[] { 1, 3, 1 }, new[] { 0, 2, 1 })]
    [InlineData(100, new[] { 0, 300 }, new[] { 2, 2 }, new[] { 0, 1 })]
    [InlineData(900, new[] { 300 }, new[] { 0 }, new[] { 0 })]
    [InlineData(-900, new[] { 300 }, new[] { 5 }, new[] { 0 })]
    public void TheLargestTicketsGoFirstAndTheSmallestThatSufficeCoverTheRest(int rest, int[] seconds, int[] owned, int[] used)
    {
        ItemMaster.Load(Table(seconds,
            (id, value) => $"itemId: {id}, effect: [{{class: 'SalesShortenItemEffect', shortenValue: {value}}}]"));
        UserItem.Load(Table(owned, (id, value) => $"itemId: {id}, value: {value}"));
        SetTime("2026-04-01T00:00:00Z");
        var sales = new UserSales { SalesId = 1, EndAt = WallClock.Instance.NowUTC.AddSeconds(rest).ToString("O") };
        var calculator = new TicketCalculator();
        calculator.CreateSalesShortenCurrency(TicketCalculator.GetShortenItems());

        Assert.Equal(used, calculator.Calculation(sales).Select(ticket => ticket.ConsumeValue));
    }

    /// <summary>
    /// Ids count from 1 by position, so entries at the same index of seconds, owned and used speak
    /// of the same ticket.
    /// </summary>
    private static string Table(int[] values, Func<int, int, string> row) =>
        $"{{{string.Join(", ", values.Select((value, index) => $"{index + 1}: {{{row(index + 1, value)}}}"))}}}";
}
