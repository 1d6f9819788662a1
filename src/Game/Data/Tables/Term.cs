namespace Quillfen.Game.Data;

/// <summary>Something that is offered until a certain time.</summary>
public interface ILimitable
{
    /// <summary>Null without an end time, negative once it has passed.</summary>
    TimeSpan? GetRemainingTime();
}

/// <summary>Checks of time-limited records against the server's clock.</summary>
public static class Term
{
    /// <summary>Both bounds are inclusive; a missing bound is unlimited.</summary>
    public static bool IsOpen(DateTimeOffset? start, DateTimeOffset? end)
    {
        if (start is null && end is null)
        {
            return true;
        }

        return IsOpen(WallClock.Instance.NowUTC, start, end);
    }

    public static bool IsOpen(DateTimeOffset time, DateTimeOffset? start, DateTimeOffset? end) =>
        (start is null || start <= time) && (end is null || time <= end);

    public static TimeSpan? GetRemainingTime(DateTimeOffset? end) => end - WallClock.Instance.NowUTC;

    /// <summary>"Until ..." in Japan time; empty without an end.</summary>
    /// <param name="patternKey">The text key of a date pattern.</param>
    public static string GetEndText(DateTimeOffset? end, string patternKey = "UI_DATE_UNTIL") =>
        end is { } time ? JapanTime.Format(time, GameText.Get(patternKey)) : "";
}
