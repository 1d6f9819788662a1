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

        var now = WallClock.Instance.NowUTC;
        return (start is null || start <= now) && (end is null || now <= end);
    }

    public static TimeSpan? GetRemainingTime(DateTimeOffset? end) => end - WallClock.Instance.NowUTC;
}

/// <summary>Caches the parsed value of a time stored as text. An empty or invalid text gives null.</summary>
public struct TimeText
{
    private string? _text;
    private DateTimeOffset? _time;

    /// <summary>Master tables write their terms in Japan time, without an offset.</summary>
    public DateTimeOffset? InJapan(string? text) => Read(text, WallClock.ParseJSTDateString);

    /// <summary>The player's records carry the offset of their times, or are UTC.</summary>
    public DateTimeOffset? FromServer(string? text) => Read(text, WallClock.ParseDateString);

    private DateTimeOffset? Read(string? text, Func<string, DateTimeOffset?> parse)
    {
        if (string.IsNullOrEmpty(text))
        {
            return null;
        }

        if (ReferenceEquals(text, _text))
        {
            return _time;
        }

        _text = text;
        return _time = parse(text);
    }
}
