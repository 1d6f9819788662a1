using Quillfen.Game.PlayerMaking;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The last step of a new player, with a server that fails when the test says so.</summary>
public sealed class PlayerCreationTests : GameTest
{
    readonly Dictionary<string, string> answers = [];
    readonly TestServer server;
    readonly List<bool> covers = [];
    readonly ResumeConfirmWindow window;

    public PlayerCreationTests()
    {
        server = new TestServer(request => new TestServer.Reply(answers[request.Url!.AbsolutePath]));
        DomainInformationHolder.Configure(gameServerUrl: server.Url);
        FileOperator.RemoveDirectory("datas");
        var probe = new SceneObject("probe").Add<Probe>();
        Messenger.Receive<LoadMessage>().Subscribe(message => covers.Add(!message.LoadIsComplete)).AddTo(probe);
        Messenger.Receive<OpenWebErrorWindowMessage>().Subscribe(_ => Frames.Next().ContinueWith(
            _ => Messenger.Publish(WebErrorMessage.CancelMessage), TaskScheduler.FromCurrentSynchronizationContext())).AddTo(probe);
        MountAs("screen", ("Confirm", """
            <group class="ResumeConfirmWindow"><text id="Name"/><text id="Gender"/><image id="IconImage"/>
            <touch id="OKButton" class="Button"/><touch id="CancelButton" class="Button"/></group>
            """));
        window = Run(() => ResourceLoader.Load<Template>("Confirm", "test")).Create<ResumeConfirmWindow>();
        window.Initialization(WindowMessage.CreateResumeConfirmWindow("Start", "ほのか", VoiceType.A, BodyType.None, Gender.Male));
        Frame();
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void AFailureLeavesTheWindowUsableAndTheSamePlayerIsNotMadeTwice()
    {
        answers["/api/user/create"] = """{"result": false, "message": "だめ"}""";
        Tap();
        Assert.Equal(["/api/user/create"], Asked());

        answers["/api/user/create"] = """{"result": true, "key": "new"}""";
        answers["/api/user/login"] = """{"result": false, "message": "だめ"}""";
        Tap();
        Tap();
        Assert.Equal(["/api/user/create", "/api/user/create", "/api/user/login", "/api/user/login"], Asked());
        Assert.Equal("new", UserAPIConnector.LoadUserKey());
    }

    /// <summary>Until the screen is uncovered again.</summary>
    void Tap()
    {
        covers.Clear();
        window.OKButton.Click();
        Assert.Equal([true], covers);
        RunUntil(() => covers is [true, false]);
    }

    IEnumerable<string> Asked() => server.Requests.Select(request => request.Split(' ')[1]);

    sealed class Probe : Component;
}
