using System.Globalization;

namespace Quillfen.Utility;

// Reading and writing dates.
public partial class WallClock
{
    public const string JST_TIME_FORMAT = "{0} +9";
    public const int JST_DIFF_HOURS = 9;

    /// <summary>Parses to UTC, assuming UTC unless the text has an offset; null when it is not a date.</summary>
    public static DateTimeOffset? ParseDateString(string? text) =>
        DateTimeOffset.TryParse(
            text,
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var date)
            ? date
            : null;

    /// <summary>Parses a text in Japan time to UTC; null when it is not a date.</summary>
    public static DateTimeOffset? ParseJSTDateString(string? text) =>
        string.IsNullOrWhiteSpace(text)
            ? null
            : ParseDateString(string.Format(CultureInfo.InvariantCulture, JST_TIME_FORMAT, text));

    public static string DateTimeToString(DateTimeOffset date) => date.ToString("T", CultureInfo.InvariantCulture);

    /// <summary>Hours, minutes and seconds; whole days are dropped.</summary>
    public static string MinutesToString(int minutes) =>
        TimeSpan.FromMinutes(minutes).ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);
}
