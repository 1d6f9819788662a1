/*
 * Reads the headers and body of a response and passes what they say to the clock, the version
 * holder and the player's records. The checks share one signature so that Standard can hold them
 * as a list, but they work from the request and ignore the answer text. They return nothing: when
 * the player has to act, they publish a window message through Messenger.
 */
using System.Globalization;

namespace Quillfen.Game.Data;

/// <summary>The checks that run on every accepted response, in this order.</summary>
public static class ResponseChecks
{
    private const string ServerTime = "server-time";
    private const string DebugTime = "debug-time";
    private const string ClientVersion = "client-version";
    private const string MasterVersion = "master-version";
    private const string ReturnTitle = "return-title";
    private const string TermVersion = "term-version";

    /// <summary>
    /// The records are taken over before the version checks, so they are already current when one
    /// of those opens a window.
    /// </summary>
    public static readonly Action<string, APIServerConnector>[] Standard =
    [
        CheckPreDeleteUserStatus, UpdateUserData, UpdateWallClock, UpdateDebugTime, CheckClientVersion, CheckTermVersion,
    ];

    /// <summary>Returns to the title when the account is marked as deleted.</summary>
    public static void CheckPreDeleteUserStatus(string answer, APIServerConnector request)
    {
        // Only a JSON boolean true matches; a missing entry, false or the string "true" does
        // nothing.
        if (request.Answer["preDeleted"] is JValue { Value: true })
        {
            Messenger.Publish(new OpenNewestMasterDataReleaseWindow());
        }
    }

    private static void UpdateUserData(string answer, APIServerConnector request) =>
        request.MissedRecords.TakeOver(request.Answer);

    /// <summary>Every answer tells the time, refusals too.</summary>
    public static void UpdateWallClock(string answer, APIServerConnector request)
    {
        if (Header(request, ServerTime) is { Length: > 0 } time)
        {
            WallClock.Instance.UpdateServerTime(time);
        }
    }

    /// <summary>The server may demand it with a refusal, too.</summary>
    public static bool IsTitleDemanded(APIServerConnector request) => bool.Parse(Or(Header(request, ReturnTitle), "false"));

    private static void UpdateDebugTime(string answer, APIServerConnector request)
    {
        if (Header(request, DebugTime) is { Length: > 0 } seconds)
        {
            // Text that is not a whole number sets the offset to 0, so "90" gives 90 and "abc"
            // gives 0. Without the header the offset stays as it was.
            WallClock.Instance.SetDebugTime(
                int.TryParse(seconds, NumberStyles.Integer, CultureInfo.InvariantCulture, out var offset) ? offset : 0);
        }
    }

    private static void CheckClientVersion(string answer, APIServerConnector request)
    {
        VersionHolder.ClientVersion = new ApplicationVersion(Header(request, ClientVersion));
        // A newer client ends the check before the master version is stored. If the request has
        // CheckNewClientVersion off, the master data is still checked.
        if (VersionHolder.IsReleasedNewestClient() && request.CheckNewClientVersion)
        {
            Messenger.Publish(new OpenNewestClientReleaseWindow());
            return;
        }

        // A missing or empty header counts as 0, because int.Parse would throw on it.
        VersionHolder.MasterDataVersion =
            int.Parse(Or(Header(request, MasterVersion), "0"), NumberStyles.Integer, CultureInfo.InvariantCulture);
        // The single | evaluates both sides, so the return-title header is parsed even when newer
        // master data was found. Either one is enough to open the window.
        if (request.CheckNewMasterDataVersion
            && (VersionHolder.IsReleasedNewestMasterData() | IsTitleDemanded(request)))
        {
            Messenger.Publish(new OpenNewestMasterDataReleaseWindow());
        }
    }

    private static void CheckTermVersion(string answer, APIServerConnector request)
    {
        VersionHolder.TermVersion = Header(request, TermVersion);
        if (VersionHolder.IsReleasedNewestTerm())
        {
            Messenger.Publish(new OpenNewestMasterDataReleaseWindow());
        }
    }

    /// <summary>
    /// Null when there is no underlying web request, so callers must handle a missing value.
    /// </summary>
    private static string? Header(APIServerConnector request, string name) => request.Request?.GetResponseHeader(name);

    private static string Or(string? text, string otherwise) => string.IsNullOrEmpty(text) ? otherwise : text;
}
