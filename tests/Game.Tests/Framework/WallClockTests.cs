/*
 * Checks how date strings are read and how the game's clock follows the server's time.
 * UpdateServerTime sets the clock, frames let it run on, and the tests compare NowUTC and
 * DayOfWeek with expected instants. Without a readable server time the device's time takes over,
 * and coming back to the game asks the server anew.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class WallClockTests : GameTest
{
    /// <summary>
    /// A text without an offset is read as UTC or as Japan time, nine hours apart: 10:00 in Japan
    /// is 01:00 UTC. A text with its own offset keeps it.
    /// </summary>
    [Theory]
    [InlineData("2021-03-01 10:00:00", "2021-03-01T10:00:00Z", "2021-03-01T01:00:00Z")]
    [InlineData("2021-03-01T10:00:00+09:00", "2021-03-01T01:00:00Z", null)]
    [InlineData("", null, null)]
    [InlineData(null, null, null)]
    [InlineData("soon", null, null)]
    public void DatesAreReadAsUniversalOrAsJapanTime(string? text, string? universal, string? japan)
    {
        Assert.Equal(Date(universal), WallClock.ParseDateString(text));
        // The second case gives a universal time but no Japan time, which leaves the Japan reading
        // unchecked there.
        if (japan != null || universal == null)
        {
            Assert.Equal(Date(japan), WallClock.ParseJSTDateString(text));
        }
    }

    [Fact]
    public void TheClockFollowsTheServerAndItsOwnSeconds()
    {
        // Stops scaled game time. The clock has to advance all the same.
        Host.Time.Scale = 0;
        var clock = WallClock.Instance;
        clock.UpdateServerTime("2021-03-06 15:59:58");
        // The weekday is that of Japan: 15:59:58 UTC on Saturday is 00:59:58 on Sunday there, and
        // an hour earlier it is still Saturday.
        Assert.Equal(DayOfWeek.Sunday, clock.DayOfWeek);
        clock.UpdateServerTime("2021-03-06 14:59:58");
        Assert.Equal(DayOfWeek.Saturday, clock.DayOfWeek);

        Frame();
        Pass(2.5);

        // The clock moves in whole seconds: 14:59:58 plus 2.5 seconds reads 15:00:00, which is
        // midnight in Japan.
        Assert.Equal(Date("2021-03-06T15:00:00Z"), clock.NowUTC);
        Assert.Equal(DayOfWeek.Sunday, clock.DayOfWeek);

        clock.SetDebugTime(3600);
        // The debug time puts the clock 3600 seconds ahead, so its former time now lies 60 minutes
        // back.
        Assert.Equal(TimeSpan.FromMinutes(-60), clock.DifferenceWithCurrent(Date("2021-03-06T15:00:00Z")!.Value));
    }

    /// <summary>Whatever part of a second has passed when an answer sets the clock.</summary>
    [Fact]
    public void TheClockIsNeverAheadOfTheServerNorASecondBehind()
    {
        var clock = WallClock.Instance;
        foreach (var seconds in new[] { 0.9, 0.3, 1.7, 0.5, 2.2 })
        {
            Frame();
            var server = Host.Time.GetUtcNow();
            // The "O" format keeps the fraction of the second, so the clock is set from times that
            // seldom fall on a whole one.
            clock.UpdateServerTime(server.ToString("O"));
            for (var end = server.AddSeconds(seconds); Host.Time.GetUtcNow() < end; Frame())
            {
                Assert.InRange(Host.Time.GetUtcNow() - clock.NowUTC, TimeSpan.Zero, TimeSpan.FromSeconds(1));
            }
        }
    }

    [Fact]
    public void WithoutAReadableServerTimeTheDevicesTimeServes()
    {
        WallClock.Instance.UpdateServerTime("noon");

        Assert.Equal(Host.Time.GetUtcNow(), WallClock.Instance.NowUTC);
        ExpectError("server time parse is failed. set UTC Now from system. serverTime = noon");
    }

    [Fact]
    public void ComingBackToTheGameAsksTheServerForItsTime()
    {
        using var server = new TestServer(_ =>
            new("{\"result\":true}") { Headers = new() { ["server-time"] = "2026-05-01 00:00:00" } });
        DomainInformationHolder.Configure(gameServerUrl: server.Url);
        UserProfile.CreateUserProfile([], reload: true);
        var clock = WallClock.Instance;
        Frame();

        Device.ComeBack();
        RunUntil(() => clock.NowUTC.Month == 5);

        Assert.Equal(["GET /api/status/sync"], server.Requests);
    }

    private static DateTimeOffset? Date(string? text) =>
        text == null ? null : DateTimeOffset.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
}
