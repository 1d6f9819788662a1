/*
 * Checks the lists that `ServerDataCacher` keeps in static state: when they are fetched, kept,
 * dropped and loaded again. The local server answers by path from `_answers`, which a test fills
 * through `Answer` before it asks. A path without an entry gets an empty object, which counts as a
 * failure, and the constructor's subscription then cancels the error window in the player's place.
 */
using Xunit;

namespace Quillfen.Tests;

public sealed class ServerDataCacherTests : GameTest
{
    private readonly Dictionary<string, string> _answers = [];
    private readonly TestServer _server;
    private readonly IDisposable _window;

    public ServerDataCacherTests()
    {
        _server = new TestServer(request => new TestServer.Reply(_answers.GetValueOrDefault(request.RawUrl!, "{}")));
        DomainInformationHolder.Configure(gameServerUrl: _server.Url);
        // Cancelling waits for the next frame, so that it doesn't happen while the window's own
        // message is still being delivered.
        _window = Messenger.Receive<OpenWebErrorWindowMessage>().Subscribe(_ => Frames.Next().ContinueWith(
            _ => Messenger.Publish(WebErrorMessage.CancelMessage), TaskScheduler.FromCurrentSynchronizationContext()));
        ServerDataCacher.Clear();
    }

    [Fact]
    public void AListIsFetchedOnceAndLosesWhatHasEnded()
    {
        Answer("/api/gacha/list", """{"list": [{"gachaId": 1}, {"gachaId": 2, "endAt": "2026-04-01 12:00:05"}]}""");
        Assert.Empty(ServerDataCacher.GetCachedGachaList());
        Assert.Equal(2, Run(() => ServerDataCacher.GetGachaList(reload: false)).Count);
        // This takes the clock past the end of the second gacha. The kept list is filtered anew,
        // without another request.
        Pass(7);
        Assert.Equal(1, Assert.Single(Run(() => ServerDataCacher.GetGachaList(reload: false))).GachaId);
        Assert.Single(_server.Requests);
        Run(() => ServerDataCacher.GetGachaList(reload: true));
        Assert.Equal(2, _server.Requests.Count);
    }

    [Fact]
    public void WhatWasGivenUpIsAskedForAgain()
    {
        // No answer is set yet, so the request fails and is cancelled. Nothing may be kept from
        // that, or the next call would not reach the server.
        Assert.Throws<NetworkCanceledException>(() => Run(() => ServerDataCacher.GetFriendList(reload: false)));
        Answer("/api/friend/get", """{"userList": {"friendList": [{}]}}""");
        Assert.Single(Run(() => ServerDataCacher.GetFriendList(reload: false)).Friends);
    }

    [Fact]
    public void ItsCreationForgetsEverythingAndBeginsToLoad()
    {
        ServerDataCacher.SetGachaList([new()]);
        Answer("/api/information/banner/get", """{"banners": []}""");
        Answer("/api/gacha/list", """{"list": []}""");
        Answer("/api/information/quest/notice/get", """{"notice": null}""");
        Answer("/api/user/sync/items", """{"items": {}}""");
        Answer("/api/quest/scoreAttack/get", """{"scoreAttack": []}""");
        var cacher = new SceneObject("lists").Add<ServerDataCacher>();
        Frame();
        Assert.Empty(ServerDataCacher.GetCachedGachaList());
        RunUntil(() => _server.Requests.Count == _answers.Count);
        // Both sides are sorted because the order in which the requests arrive doesn't matter.
        Assert.Equal(_answers.Keys.Order(), _server.Requests.Select(request => request.Split(' ')[1]).Order());
        cacher.Object.Destroy();
        Frame(10);
    }

    public override void Dispose()
    {
        ServerDataCacher.Clear();
        _window.Dispose();
        _server.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Puts the success flag in front of the members: `{"list": []}` becomes `{"result":
    /// true,"list": []}`.
    /// </summary>
    private void Answer(string path, string members) => _answers[path] = """{"result": true,""" + members.TrimStart('{');
}
