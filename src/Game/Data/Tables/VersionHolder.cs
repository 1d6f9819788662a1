using System.Globalization;

namespace Quillfen.Game.Data;

/// <summary>The newest versions that the server has announced, and whether the client is behind them.</summary>
public static class VersionHolder
{
    private const string TermVersionKey = "term-version";
    private const string TermDateFormat = "yyyy-MM-dd HH:mm:ss";

    public static ApplicationVersion ClientVersion { get; set; } = new(0, 0, 0);

    public static int MasterDataVersion { get; set; }

    /// <summary>The date of the newest terms, null before one was announced.</summary>
    public static string? TermVersion { get; set; }

    /// <summary>Whether the program must be updated.</summary>
    public static bool IsReleasedNewestClient() => new ApplicationVersion(Device.ApplicationVersion) < ClientVersion;

    /// <summary>Whether the tables in memory are older than the server's.</summary>
    public static bool IsReleasedNewestMasterData() => MasterDataLoader.NowVersion < MasterDataVersion;

    /// <summary>Whether there are newer terms than the player has accepted.</summary>
    public static bool IsReleasedNewestTerm() =>
        WallClock.ParseDateString(TermVersion) is { } newest
        && !(WallClock.ParseDateString(Preferences.GetString(TermVersionKey)) >= newest);

    /// <summary>
    /// Stores the acceptance date: now, or the terms' own date if that is later, since the clock may be slow.
    /// </summary>
    public static void SetTermSignedDate()
    {
        var now = WallClock.Instance.NowUTC;
        var signed = WallClock.ParseDateString(TermVersion) is { } newest && newest > now ? newest : now;
        Preferences.Set(TermVersionKey, signed.UtcDateTime.ToString(TermDateFormat, CultureInfo.InvariantCulture));
    }
}
