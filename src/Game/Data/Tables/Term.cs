namespace Quillfen.Game.Data;

/// <summary>Something that is offered until a certain time.</summary>
public interface ILimitable
{
    /// <summary>None without an end, negative after it.</summary>
    TimeSpan? GetRemainingTime();
}

/// <summary>The rules of every record that is offered for a while only, by the server's clock.</summary>
public static class Term
{
    /// <summary>Both ends belong to the term; a missing bound is open.</summary>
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

/// <summary>A time that a record keeps as text, parsed once. An empty or unreadable text is no time.</summary>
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
