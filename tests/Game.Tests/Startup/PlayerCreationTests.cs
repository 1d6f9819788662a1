/*
 * Confirms a new player in ResumeConfirmWindow while the server refuses creation or login, and
 * checks what a further tap sends. The constructor wires up the server, the recorders and an
 * automatic Cancel for error windows, then loads and initializes the window. Each Tap clicks OK
 * and waits until the loading cover has come and gone, so the requests of one attempt are complete
 * before the next.
 */
using Quillfen.Game.PlayerMaking;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The last step of a new player, with a server that fails when the test says so.</summary>
public sealed class PlayerCreationTests : GameTest
{
    /// <summary>
    /// Answers by request path, looked up when the request arrives, so a test can change them
    /// between taps. A path must be set before the tap that asks for it.
    /// </summary>
    private readonly Dictionary<string, string> _answers = [];
    private readonly TestServer _server;
    /// <summary>
    /// True when the loading cover goes up, false when it comes down.
    /// </summary>
    private readonly List<bool> _covers = [];
    private readonly List<WindowMessage> _closings = [];
    private readonly ResumeConfirmWindow _window;

    public PlayerCreationTests()
    {
        _server = new TestServer(request => new TestServer.Reply(_answers[request.Url!.AbsolutePath]));
        DomainInformationHolder.Configure(gameServerUrl: _server.Url);
        // This component only owns the subscriptions, so that they end with its object.
        var probe = new SceneObject("probe").Add<Probe>();
        Messenger.Receive<LoadMessage>().Subscribe(message => _covers.Add(!message.LoadIsComplete)).AddTo(probe);
        Messenger.Receive<WindowMessage>().Subscribe(_closings.Add).AddTo(probe);
        Messenger.Receive<OpenWebErrorWindowMessage>().Subscribe(_ => Frames.Next().ContinueWith(
            _ => Messenger.Publish(WebErrorMessage.CancelMessage), TaskScheduler.FromCurrentSynchronizationContext())).AddTo(probe);
        MountAs("screen", ("Confirm", """
            <group class="ResumeConfirmWindow"><text id="Name"/><text id="Gender"/><image id="IconImage"/>
            <touch id="OKButton" class="Button"/><touch id="CancelButton" class="Button"/></group>
            """));
        _window = Run(() => ResourceLoader.Load<Template>("Confirm", "test")).Create<ResumeConfirmWindow>();
        Run(() => _window.InitializationAsync(
            WindowMessage.CreateResumeConfirmWindow("Start", "ほのか", VoiceType.A, BodyType.None, Gender.Male)));
        Frame();
    }

    public override void Dispose()
    {
        _server.Dispose();
        base.Dispose();
    }

    /// <summary>Only a refused name leads back to the window below, where another can be typed.</summary>
    [Theory]
    [InlineData("""{"result": false, "message": "だめ"}""", 0)]
    [InlineData("""{"result": false, "isRefused": true, "message": "だめ"}""", 1)]
    public void AFailureLeavesTheWindowUsableAndTheSamePlayerIsNotMadeTwice(string failure, int closings)
    {
        _answers["/api/user/create"] = failure;
        Tap();
        // The login is not tried after a failed creation.
        Assert.Equal(["/api/user/create"], Asked());
        Assert.Equal(closings, _closings.Count);

        _answers["/api/user/create"] = """{"result": true, "key": "new"}""";
        _answers["/api/user/login"] = failure;
        // The first of these taps creates the player and fails at the login. The second asks only
        // for the login, because the key of the created player is already kept.
        Tap();
        Tap();
        Assert.Equal(["/api/user/create", "/api/user/create", "/api/user/login", "/api/user/login"], Asked());
        Assert.Equal("new", UserAPIConnector.LoadUserKey());
        // A login that fails closes nothing more, even when its answer carries isRefused.
        Assert.Equal(closings, _closings.Count);
    }

    /// <summary>Until the screen is uncovered again.</summary>
    private void Tap()
    {
        _covers.Clear();
        _window.OKButton.Click();
        // The cover must be up as soon as the click returns, before any frame runs, which leaves
        // no gap for a second tap.
        Assert.Equal([true], _covers);
        RunUntil(() => _covers is [true, false]);
    }

    private IEnumerable<string> Asked() => _server.Requests.Select(request => request.Split(' ')[1]);

    private sealed class Probe : Component;
}
