/*
 * Runs requests against a local server whose answers carry the headers a test has chosen, and
 * checks what the game makes of them: the versions it holds, the windows it asks for and its
 * clock. `Set` fills one dictionary that the server puts into each reply, so it has to be called
 * before the request it is meant for. The window messages are only noted in `_opened`.
 */
using Xunit;

namespace Quillfen.Tests;

/// <summary>What the headers of an accepted answer bring about.</summary>
public sealed class ResponseHeaderTests : GameTest
{
    private readonly Dictionary<string, string> _headers = [];
    private readonly TestServer _server;
    private readonly List<string> _opened = [];
    private readonly CompositeDisposable _windows = [];

    public ResponseHeaderTests()
    {
        // The reply refers to the dictionary itself and not to a copy, so a later `Set` changes
        // the next answer without a new server.
        _server = new TestServer(_ => new TestServer.Reply("""{"result": true, "client": "1.0.0", "master": 3}""") { Headers = _headers });
        DomainInformationHolder.Configure(gameServerUrl: _server.Url);
        Preferences.Set("term-version", "2026-01-01 00:00:00");
        _windows.Add(Messenger.Receive<OpenNewestClientReleaseWindow>().Subscribe(_ => _opened.Add("update")));
        _windows.Add(Messenger.Receive<OpenNewestMasterDataReleaseWindow>().Subscribe(_ => _opened.Add("title")));
    }

    [Theory]
    [InlineData("", "", "", "0.0.0 0")]
    [InlineData("client-version=99.0.0 master-version=999999", "update", "", "99.0.0 0")]
    [InlineData("client-version=0.0.1 master-version=999999", "title", "", "0.0.1 999999")]
    [InlineData("return-title=true", "title", "", "0.0.0 0")]
    [InlineData("term-version=2026-02-01", "title", "title", "0.0.0 0")]
    [InlineData("term-version=2025-12-31", "", "", "0.0.0 0")]
    public void NewerVersionsLeadToTheStoreOrToTheTitle(string headers, string opened, string openedUnchecked, string held)
    {
        // The held versions start at zero. With client 99.0.0 and master 999999 only the client's
        // version is taken over and the master stays at 0; with client 0.0.1 the master becomes
        // 999999 and the title is asked for.
        Set(headers);
        (VersionHolder.ClientVersion, VersionHolder.MasterDataVersion) = (new(0, 0, 0), 0);
        Run(() => APIServerConnector.Get("/api/status/sync").Send());
        Assert.Equal((opened, held), (string.Join(' ', _opened), $"{VersionHolder.ClientVersion} {VersionHolder.MasterDataVersion}"));

        // The second request meets the versions the first one left behind. A newer term version
        // leads to the title even without the version checks.
        _opened.Clear();
        Run(() => APIServerConnector.Get("/api/status/sync").WithoutVersionChecks().Send());
        Assert.Equal(openedUnchecked, string.Join(' ', _opened));
    }

    [Fact]
    public void TheServersClockIsTheGames()
    {
        Set("server-time=2026-05-01T12:00:00+09:00 debug-time=3600");
        Run(StatusAPIConnector.Sync);
        // 12:00 at +09:00 is 03:00 UTC, and the 3600 seconds of `debug-time` make it 04:00.
        Assert.Equal(new DateTime(2026, 5, 1, 4, 0, 0), WallClock.Instance.NowUTC.UtcDateTime);
        Set("debug-time=soon");
        Run(StatusAPIConnector.Sync);
        // An unreadable `debug-time` counts as no shift, while the server's time from the first
        // answer stays in force.
        Assert.Equal(3, WallClock.Instance.NowUTC.Hour);
    }

    [Fact]
    public void TheVersionsInTheBodyReplaceThoseOfTheHeaders()
    {
        Set("master-version=2 term-version=2025-12-31");
        Run(StatusAPIConnector.SystemVersion);
        Assert.Equal(("1.0.0", 3, "2025-12-31"),
            ($"{VersionHolder.ClientVersion}", VersionHolder.MasterDataVersion, VersionHolder.TermVersion));
    }

    [Fact]
    public void AVersionThatIsNoNumberReachesTheCaller()
    {
        Set("master-version=new");
        Assert.Throws<FormatException>(() => Run(StatusAPIConnector.Sync));
    }

    public override void Dispose()
    {
        (VersionHolder.ClientVersion, VersionHolder.MasterDataVersion, VersionHolder.TermVersion) = (new(0, 0, 0), 0, null);
        _windows.Dispose();
        _server.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Replaces all earlier headers. Pairs are parted by spaces and split at "=", so a value can
    /// contain neither.
    /// </summary>
    private void Set(string headers)
    {
        _headers.Clear();
        foreach (var header in headers.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(header => header.Split('=')))
        {
            _headers[header[0]] = header[1];
        }
    }
}
