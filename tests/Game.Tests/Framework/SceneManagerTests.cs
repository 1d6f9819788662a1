/*
 * Tests scene changes from the published message to the open scenes, including failures and
 * retries. The constructor mounts small scenes, listens for sound requests and starts
 * SceneManager. Change only publishes, while ChangeAndWait also runs frames until LoadNow is off,
 * so a test picks Change when something has to happen during the load. Failures are seen as a
 * question in the web error window, which RetryMessage answers.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class SceneManagerTests : GameTest
{
    private const string Plain = "<scene><group id=\"root\"/></scene>";

    private readonly List<string> _voiceStops = [];
    private readonly IDisposable _voice;

    public SceneManagerTests()
    {
        Mount(
            ("Main_Menu", Plain), ("Main_Roguelike", Plain), ("Add_Home", Plain), ("Add_Gacha", Plain),
            ("Broken", "<scene><nonsense/></scene>"), ("picture", "P"));
        // Subscribed before any scene change, so each voice stop is recorded. The static fields of
        // LateController outlive a test and are reset here as well.
        _voice = Messenger.Subscribe<SoundManagementRequest>(request => _voiceStops.Add(request.Channel.ToString()));
        (LateController.Starts, LateController.Begun) = (0, null);
        SceneManager.Initialize();
        Frame();
    }

    private IEnumerable<string> Open => GameHost.Current.Scenes.Open.Select(scene => scene.Name);

    private static void Change(string scene, SceneOperation operation) => Messenger.Publish(new SceneMessage(scene, operation));

    private void ChangeAndWait(string scene, SceneOperation operation)
    {
        Change(scene, operation);
        RunUntil(() => !SceneManager.Instance.LoadNow);
    }

    [Fact]
    public void AChainMovesFirstAndASecondOneMeanwhileOnlyStopsTheVoice()
    {
        Messenger.Publish(SceneMessage.CreateSceneRequest(new Dictionary<string, (SceneOperation, JObject?)>
        {
            ["Main_Menu"] = (SceneOperation.Move, null),
            ["Add_Home"] = (SceneOperation.Add, null),
        })!);
        // Arrives while the chain is still loading. It must open nothing, but it still stops the
        // voice, which accounts for the second "Voice" below.
        Change("Main_Roguelike", SceneOperation.Move);
        RunUntil(() => !SceneManager.Instance.LoadNow);

        Assert.Equal(["Main_Menu : Move", "Add_Home : Add"], Logged.Where(line => line.Contains(" : ")));
        Assert.Equal(["Main_Menu", "Add_Home"], Open);
        Assert.Equal(["Voice", "Voice"], _voiceStops);
    }

    [Fact]
    public void LeavingTheGachaReleasesItsAssetsAndThoseOfScenarios()
    {
        ChangeAndWait("Main_Menu", SceneOperation.Move);
        ChangeAndWait("Add_Gacha", SceneOperation.Add);
        // The same picture is held by three owners. Two releases are expected on leaving, for the
        // gacha and Adv, while Sound keeps its hold.
        foreach (var owner in new[] { "Add_Gacha", "Adv", "Sound" })
        {
            Run(() => ResourceLoader.Load<string>("picture", owner));
        }

        // No frame passes before the checks, so both the closing and the releases must happen
        // within Publish.
        Change("Add_Gacha", SceneOperation.Unload);

        Assert.Equal(2, Logged.Count(line => line.EndsWith(" is Release!")));
        Assert.Equal(["Main_Menu"], Open);
    }

    [Fact]
    public void ASceneThatIsClosedAndAddedAtOnceStaysOpen()
    {
        ChangeAndWait("Main_Menu", SceneOperation.Move);
        ChangeAndWait("Add_Home", SceneOperation.Add);

        // Not waited for, so that the unload and the new load of the same scene meet.
        Change("Add_Home", SceneOperation.Unload);
        ChangeAndWait("Add_Home", SceneOperation.Add);

        Assert.Equal(["Main_Menu", "Add_Home"], Open);
    }

    [Fact]
    public void MovingToTheSameSceneKeepsWhatTheNewOneLoads()
    {
        ChangeAndWait("Main_Menu", SceneOperation.Move);
        Run(() => ResourceLoader.Load<string>("picture", "Main_Menu"));
        var old = GameHost.Current.Scenes.Main;

        Change("Main_Menu", SceneOperation.Move);
        // Stops as soon as the new scene has replaced the old one, so the next load falls before
        // the change is finished. Both scenes share one owner name, and only the old scene's hold
        // may be released.
        RunUntil(() => GameHost.Current.Scenes.Main != old);
        Run(() => ResourceLoader.Load<string>("picture", "Main_Menu"));
        RunUntil(() => !SceneManager.Instance.LoadNow);

        Assert.Single(Logged, line => line.EndsWith(" is Release!"));
        Assert.Equal(1, ResourceLoader.SetAside("Main_Menu")!.GetRefCount<string>("picture"));
    }

    [Fact]
    public void AMoveThatFailsIsToldAndCanBeTriedAgain()
    {
        var questions = 0;
        using var window = Messenger.Subscribe<OpenWebErrorWindowMessage>(_ => questions++);
        // The scene is not mounted yet, so the move fails and must ask exactly once. After
        // mounting, the retry has to repeat the same move by itself.
        ChangeAndWait("Main_Late", SceneOperation.Move);
        Assert.Equal(1, questions);

        Mount(("Main_Late", Plain));
        Messenger.Publish(WebErrorMessage.RetryMessage);

        RunUntil(() => Open.Contains("Main_Late"));
        ExpectError("A scene change failed");
    }

    /// <summary>
    /// Fails on its first start and succeeds on the second. Begun runs at once, before the await,
    /// so a test can act while the start is still under way.
    /// </summary>
    [Element("test-late-controller")]
    public sealed class LateController : SceneBehaviour
    {
        public static int Starts { get; set; }

        public static Action? Begun { get; set; }

        protected override void Initialization() => IsCompleteInitialization = true;

        protected override async Task InternalStartProcessing()
        {
            Begun?.Invoke();
            await Frames.Next();
            if (++Starts == 1)
            {
                throw new InvalidOperationException("The first start fails");
            }

            // Reached only by a start that succeeds, so after a failure something else has to
            // lower the overlay.
            LoadingOverlay.Lower();
        }
    }

    /// <summary>
    /// Both operations ask and retry alike, but after a move only Late is open, while after an add
    /// Main_Menu stays beneath it.
    /// </summary>
    [Theory]
    [InlineData(SceneOperation.Move)]
    [InlineData(SceneOperation.Add)]
    public void ASceneThatFailsToStartIsToldAndCanBeTriedAgain(SceneOperation operation)
    {
        var questions = 0;
        using var window = Messenger.Subscribe<OpenWebErrorWindowMessage>(_ => questions++);
        Mount(("Late", "<scene><test-late-controller/></scene>"));
        ChangeAndWait("Main_Menu", SceneOperation.Move);
        LoadingOverlay.RaiseForScene();
        Change("Late", operation);
        RunUntil(() => questions == 1);
        Assert.False(LoadingOverlay.IsRaised);
        ExpectError("failed to start");

        Messenger.Publish(WebErrorMessage.RetryMessage);
        RunUntil(() => LateController.Starts == 2);
        Assert.Equal(operation == SceneOperation.Move ? ["Late"] : ["Main_Menu", "Late"], Open);
    }

    [Fact]
    public void TheFailureOfASceneThatWasLeftAsksNothingAndLeavesTheNextOnesOverlay()
    {
        var questions = 0;
        using var window = Messenger.Subscribe<OpenWebErrorWindowMessage>(_ => questions++);
        // The scene is closed from within its own start, and the overlay then belongs to whatever
        // comes next. The failure follows a frame later, when it no longer concerns the player.
        LateController.Begun = () =>
        {
            Change("Late", SceneOperation.Unload);
            LoadingOverlay.RaiseForScene();
        };
        Mount(("Late", "<scene><test-late-controller/></scene>"));
        ChangeAndWait("Main_Menu", SceneOperation.Move);
        Change("Late", SceneOperation.Add);
        RunUntil(() => LateController.Starts == 1);
        // Leaves time for a wrong question or a wrong lowering to show up.
        Frame(2);
        ExpectError("failed to start");
        Assert.Equal((0, true), (questions, LoadingOverlay.IsRaised));
    }

    [Fact]
    public void ASceneWithoutItsLowestWindowIsToldToo()
    {
        var questions = 0;
        using var window = Messenger.Subscribe<OpenWebErrorWindowMessage>(_ => questions++);
        // BaseWindow names a window that cannot be found, so the scene itself loads but its window
        // manager fails.
        Mount(("Empty", "<scene><group class='WindowManager' BaseWindow='Nowhere'><group id='WindowArea'/></group></scene>"));
        LoadingOverlay.RaiseForScene();
        Change("Empty", SceneOperation.Move);
        RunUntil(() => questions == 1);
        Assert.False(LoadingOverlay.IsRaised);
        ExpectError("'Nowhere' does not exist");
    }

    /// <summary>
    /// Missing was never mounted, and Broken holds an element that cannot be built. Both must leave
    /// the current scene open with its assets.
    /// </summary>
    [Theory]
    [InlineData("Missing")]
    [InlineData("Broken")]
    public void AfterASceneThatFailsThePlayerCanGoElsewhere(string scene)
    {
        var overlay = new List<bool>();
        using var loading = Messenger.Subscribe<LoadMessage>(message => overlay.Add(message.LoadIsComplete));
        ChangeAndWait("Main_Menu", SceneOperation.Move);
        Run(() => ResourceLoader.Load<string>("picture", "Main_Menu"));

        ChangeAndWait(scene, SceneOperation.Move);

        ExpectError("A scene change failed");
        // A single completed message is expected over both moves, so the successful first one
        // sends none.
        Assert.Equal([true], overlay);
        Assert.Equal(["Main_Menu"], Open);
        Assert.DoesNotContain(Logged, line => line.EndsWith(" is Release!"));

        ChangeAndWait("Add_Home", SceneOperation.Add);
        Assert.Equal(["Main_Menu", "Add_Home"], Open);
    }
}
