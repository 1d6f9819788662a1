using Xunit;

namespace Quillfen.Tests.Framework;

public class WallClockTests
{
    [Theory]
    [InlineData("2021-03-01 10:00:00", "2021-03-01T10:00:00Z", "2021-03-01T01:00:00Z")]
    [InlineData("2021-03-01T10:00:00+09:00", "2021-03-01T01:00:00Z", null)]
    [InlineData("", null, null)]
    [InlineData(null, null, null)]
    [InlineData("soon", null, null)]
    public void Dates_are_read_as_universal_or_as_japan_time(string? text, string? universal, string? japan)
    {
        Assert.Equal(Date(universal), WallClock.ParseDateString(text));
        if (japan != null || universal == null) Assert.Equal(Date(japan), WallClock.ParseJSTDateString(text));
    }

    static DateTimeOffset? Date(string? text) =>
        text == null ? null : DateTimeOffset.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
}
