using Quillfen.Game.Data.Shop.Product;

namespace Quillfen.LocalServer.Rules;

public static class ResetPeriod
{
    /// <summary>Whether a new period has begun between two days. Weeks begin on Monday.</summary>
    public static bool IsOver(this ProductResetType period, DateOnly last, DateOnly today) => period switch
    {
        ProductResetType.Daily => today > last,
        ProductResetType.Weekly or ProductResetType.RegularScoreAttack => Week(today) > Week(last),
        ProductResetType.Monthly => (today.Year, today.Month) != (last.Year, last.Month),
        _ => false,
    };

    public static DateTimeOffset EndOfWeek(DateTimeOffset now) =>
        JapanTime.EndOfDay(now).AddDays(6 - (JapanTime.Day(now).DayNumber % 7));

    // The calendar begins with a Monday.
    private static int Week(DateOnly day) => day.DayNumber / 7;
}
