using Quillfen.Desktop;
using Quillfen.Engine.Workshop;
using Quillfen.LocalServer.Controls;

namespace Quillfen.Tests;

/// <summary>
/// The game as a named player of content/players, used by taps. A test begins with <see cref="StartHome"/> or one of the
/// Open methods, which start as the grown player unless <see cref="Start"/> came first.
/// <code>
/// Start(changes: """{ "items": { "20": 0 } }""");
/// Open("MessageWindow");
/// Server.RefuseNext("/api/message/receive/all");
/// </code>
/// </summary>
public abstract class PlayerTest : TapTest
{
    /// <summary>For window messages: an empty window stack between header and footer.</summary>
    protected const string Scene = SandboxStage.EmptyScene;
    protected const string HomeScene = nameof(SceneCategory.Add_Home);

    private readonly GameSandbox _sandbox;
    private bool _isStarted;

    private protected PlayerTest()
    {
        _sandbox = new GameSandbox(Host, Content, Sources.Content);
        Driver.HeldJobs = () => Server.HeldCount;
    }

    /// <summary>The server's clock, the requests that it has seen, and trouble for the next ones.</summary>
    protected ServerControls Server => _sandbox.Server;

    protected SandboxStage Stage => _sandbox.Stage;

    public override void Dispose()
    {
        _sandbox.Dispose();
        base.Dispose();
    }

    /// <summary>Logs in and opens nothing.</summary>
    /// <param name="changes">JSON that is laid over the player's file; null takes an entry out and {} empties it.</param>
    protected void Start(string player = GameSandbox.GrownPlayer, string? changes = null)
    {
        _isStarted = true;
        Run(() => _sandbox.Start(player, changes));
    }

    /// <summary>Returns when the home screen can be used.</summary>
    protected void StartHome()
    {
        Open(HomeScene, []);
        Driver.WaitFor("MissionButton");
    }

    /// <summary>Opens a scene, window or widget with a sample case, by default its first, in place of whatever is open.</summary>
    protected void Open(string address, string? sampleCase = null) =>
        Open(address, SampleCases.Of(Stage.Templates, address).Arguments(sampleCase));

    protected void Open(string address, JObject arguments) =>
        Show(() => Stage.Open(address, arguments), arguments[CaseKeys.Changes]?.ToString());

    /// <summary>Opens a window on top of what is open in the message's scene. The message is made after the login.</summary>
    protected void Open(Func<WindowMessage> message) => Show(() => Stage.Open(message()));

    protected void Open(WindowMessage message) => Open(() => message);

    /// <summary>The pixels of the screen that change when somebody smiles: what is seen of the face.</summary>
    protected List<int> FindFace(Figure figure)
    {
        figure.Pattern = figure.Pictures!.Name;
        using var calm = Driver.Picture();
        figure.Pattern += CharacterDicingImage.HappyFace;
        using var happy = Driver.Picture();
        var (before, after) = (calm.Pixels, happy.Pixels);
        return [.. Enumerable.Range(0, before.Length).Where(at => before[at] != after[at])];
    }

    /// <summary>Taps the button that closes the window on top.</summary>
    protected void CloseTop() => TapAndSettle(Driver.FindAll<WindowDestroyButton>().Last(button => Driver.CanReach(button.Object)).Object);

    /// <summary>Moves the server's clock and tells the game, as after a pause.</summary>
    protected void PassTime(TimeSpan time)
    {
        Server.Clock.Advance(time);
        Run(StatusAPIConnector.Sync);
    }

    /// <summary>Moves both clocks, as when the game has been left open and asked the server nothing.</summary>
    protected void RestUntil(DateTimeOffset time)
    {
        Server.Clock.Set(time);
        WallClock.Instance.UpdateServerTime($"{time:O}");
    }

    /// <summary>Taps the button, lets the server carry out its request but lose every answer, and gives up in the error window.</summary>
    protected void TapAndLoseAnswer(string button, string path)
    {
        const int attempts = 11;
        Server.DropNext(path, attempts);
        TapAndSettle(button);
        TapAndSettle("CancelButton");
        ExpectError("WebRequest Error");
    }

    /// <summary>Runs frames until the held request has reached the server.</summary>
    protected void WaitFor(HeldRequest held) => Driver.WaitUntil(() => held.IsWaiting, "the held request");

    /// <summary>Taps a button, lets the server refuse its request, and gives that up.</summary>
    protected void TapRefused(string button, string path)
    {
        Server.RefuseNext(path);
        Tap(button);
        GiveUpRequest();
    }

    /// <summary>Waits for the error window and chooses Cancel.</summary>
    protected void GiveUpRequest() => TapAndSettle("CancelButton", Driver.WaitFor("ErrorWindow"));

    protected void EnsureStarted(string? changes = null)
    {
        if (!_isStarted)
        {
            Start(changes: changes);
        }
    }

    private void Show(Func<Task> open, string? changes = null)
    {
        EnsureStarted(changes);

        // A window may wait for the very request that the test holds.
        var opening = open();
        RunUntil(() => opening.IsCompleted || Server.IsHolding);
        if (!Server.IsHolding)
        {
            opening.GetAwaiter().GetResult();
            Driver.Settle();
        }
    }
}
