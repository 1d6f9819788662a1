using System.Globalization;

namespace Quillfen.Utility;

/// <summary>The game's days begin at midnight in Japan, for the client and the server.</summary>
public static class JapanTime
{
    private static readonly TimeSpan Offset = TimeSpan.FromHours(WallClock.JST_DIFF_HOURS);

    public static DateOnly Day(DateTimeOffset time) => DateOnly.FromDateTime(time.ToOffset(Offset).DateTime);

    public static DayOfWeek DayOfWeek(DateTimeOffset time) => (DayOfWeek)(1 << (int)time.ToOffset(Offset).DayOfWeek);

    public static DateTimeOffset Start(DateOnly day) => new(day, TimeOnly.MinValue, Offset);

    /// <summary>The end of the day in which the time lies.</summary>
    public static DateTimeOffset EndOfDay(DateTimeOffset time) => Start(Day(time).AddDays(1));

    /// <summary>As a clock in Japan shows it, whatever the device's time zone.</summary>
    public static string Format(DateTimeOffset time, string pattern) => time.ToOffset(Offset).ToString(pattern, CultureInfo.InvariantCulture);

    /// <summary>The format of records and headers, with the UTC offset.</summary>
    public static string ToText(DateTimeOffset time) => time.ToString("yyyy-MM-dd HH:mm:ss.fffzzz", CultureInfo.InvariantCulture);

    /// <summary>The format shown to the player.</summary>
    public static string ToDisplay(DateTimeOffset time) => Format(time, "yyyy/MM/dd HH:mm");

    /// <summary>The format of start and end times in tables, without an offset.</summary>
    public static string ToTerm(DateOnly day) => day.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture) + " 00:00:00";
}
