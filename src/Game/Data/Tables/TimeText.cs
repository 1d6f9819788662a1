namespace Quillfen.Game.Data;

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
