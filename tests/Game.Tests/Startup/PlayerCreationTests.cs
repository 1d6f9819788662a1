using Quillfen.Game.PlayerMaking;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The last step of a new player, with a server that fails when the test says so.</summary>
public sealed class PlayerCreationTests : GameTest
{
    private readonly Dictionary<string, string> _answers = [];
    private readonly TestServer _server;
    private readonly List<bool> _covers = [];
    private readonly ResumeConfirmWindow _window;

    public PlayerCreationTests()
    {
        _server = new TestServer(request => new TestServer.Reply(_answers[request.Url!.AbsolutePath]));
        DomainInformationHolder.Configure(gameServerUrl: _server.Url);
        var probe = new SceneObject("probe").Add<Probe>();
        Messenger.Receive<LoadMessage>().Subscribe(message => _covers.Add(!message.LoadIsComplete)).AddTo(probe);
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

    [Fact]
    public void AFailureLeavesTheWindowUsableAndTheSamePlayerIsNotMadeTwice()
    {
        _answers["/api/user/create"] = """{"result": false, "message": "だめ"}""";
        Tap();
        Assert.Equal(["/api/user/create"], Asked());

        _answers["/api/user/create"] = """{"result": true, "key": "new"}""";
        _answers["/api/user/login"] = """{"result": false, "message": "だめ"}""";
        Tap();
        Tap();
        Assert.Equal(["/api/user/create", "/api/user/create", "/api/user/login", "/api/user/login"], Asked());
        Assert.Equal("new", UserAPIConnector.LoadUserKey());
    }

    /// <summary>Until the screen is uncovered again.</summary>
    private void Tap()
    {
        _covers.Clear();
        _window.OKButton.Click();
        Assert.Equal([true], _covers);
        RunUntil(() => _covers is [true, false]);
    }

    private IEnumerable<string> Asked() => _server.Requests.Select(request => request.Split(' ')[1]);

    private sealed class Probe : Component;
}
