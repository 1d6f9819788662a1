/*
 * Checks the stack of windows that a WindowManager keeps above its base window: opening, covering,
 * closing, failing, and the order of messages that arrive while something loads. Tests publish
 * window messages for the scene "Start", let frames pass until the manager has acted, then look at
 * WindowStack, whose first entry is the top and whose last is the base. ProbeWindow can fail at a
 * chosen stage and notes each time it is woken. These notes and the menu messages go into one
 * list, so their order can be checked too.
 */
using Xunit;

namespace Quillfen.Tests;

public sealed class WindowManagerTests : GameTest
{
    private readonly List<string> _seen = [];
    private readonly WindowManager _manager;

    public WindowManagerTests()
    {
        foreach (var address in new[] { "A", "B", "C" })
        {
            // The root is a canvas because the tests read the drawing order from it.
            Assets.Current.Provide(address, Read($"<canvas id='{address}' class='ProbeWindow'/>"));
        }

        _manager = Read("""
            <group class="WindowManager">
              <group id="BaseObject" class="ProbeWindow"/>
              <group id="WindowArea"/>
            </group>
            """).Create<WindowManager>();
        // The list is static because the template creates the windows. Each test's constructor
        // puts its own list there, so no notes carry over.
        ProbeWindow.Seen = _seen;
        Messenger.Receive<MenuMessage>().Subscribe(m => _seen.Add($"menu {m.Type} {m.SetActive}")).AddTo(_manager);
        Frame();
    }

    [Fact]
    public void FrontWindowsLieAboveAllEarlierOnes()
    {
        Publish(WindowMessage.CreateOpenFrontWindow, "A");
        Publish(WindowMessage.CreateOpenFrontWindow, "B");
        Publish(WindowMessage.CreateOpenFrontWindow, "C");
        // SkipLast leaves out the base. The first front window gets order 10 and each later one a
        // higher number, so the newest lies on top.
        Assert.Equal([12, 11, 10], _manager.WindowStack.SkipLast(1).Select(window => window.Get<Canvas>()!.Order));
        Messenger.Publish(WindowMessage.CreateDestroyAllWindowMessage("Start"));
        Publish(WindowMessage.CreateOpenFrontWindow, "A");
        // The count goes on after all windows have closed: the next order is 13, not 10 again.
        Assert.Equal(13, _manager.Top!.Get<Canvas>()!.Order);
    }

    [Fact]
    public void ClosingTwoLeavesTheBaseShowsBothMenusAndTellsTheResults()
    {
        Publish(WindowMessage.CreateOpenWindow, "A");
        Publish(WindowMessage.CreateOpenWindow, "B");
        // A window that is not a front window covers the rest: A and the base stay in the stack
        // but are inactive.
        Assert.Equal("B", Assert.Single(_manager.WindowStack, window => window.IsActive).Name);
        _seen.Clear();
        Messenger.Publish(WindowMessage.CreateDestroyWindowMessage("Start", new JObject { ["cardId"] = 7 }, 2));
        // The closing message's JSON reaches the window that comes back, with the number of closed
        // windows added. A is passed over without being woken, and the menus are shown before the
        // base wakes.
        Assert.Equal(["menu All True", "BaseObject woken by {\"cardId\":7,\"destroyNum\":2}"], _seen);
        Assert.Equal("BaseObject", Assert.Single(_manager.WindowStack).Name);
    }

    /// <summary>What lies above has opened by itself. When it covers the rest, that stays covered.</summary>
    [Theory]
    [InlineData(OpenWindowType.OpenFrontWindow, true)]
    [InlineData(OpenWindowType.OpenWindow, false)]
    public void AWindowClosesItselfAndNotWhatHasOpenedAboveIt(OpenWindowType above, bool isBaseBack)
    {
        Publish(WindowMessage.CreateOpenWindow, "A");
        var window = _manager.Top!.Get<ProbeWindow>()!;
        // The type varies here, which the ready-made Create methods do not allow, so the message
        // is built by hand.
        Publish((scene, address) => new(scene, address, above, null), "B");
        _seen.Clear();
        window.Leave();
        // The window is already closed, so leaving again must not take B from the stack.
        window.Leave();
        Assert.Equal(["B", "BaseObject"], _manager.WindowStack.Select(one => one.Name));
        // Above a front window's gap the base becomes visible and two notes are made. Under a
        // covering B it stays hidden, and nothing may be noted.
        Assert.Equal((isBaseBack, isBaseBack ? 2 : 0), (_manager.WindowStack.Last().IsActive, _seen.Count));

        Messenger.Publish(WindowMessage.CreateDestroyWindowMessage("Start"));
        Assert.True(_manager.Top is { Name: "BaseObject", IsActive: true });
    }

    [Fact]
    public void WindowsThatAreGoneAlreadyDoNotCountAndTheBaseStays()
    {
        Publish(WindowMessage.CreateOpenFrontWindow, "A");
        Publish(WindowMessage.CreateOpenFrontWindow, "B");
        // Destroys the window without telling the manager, which then has to cope with a dead
        // entry in its stack.
        _manager.Top!.Destroy();
        Messenger.Publish(WindowMessage.CreateDestroyWindowMessage("Start"));
        // Asks for more closes than there are windows. The base is not counted among them.
        Messenger.Publish(WindowMessage.CreateDestroyWindowMessage("Start", 5));
        Assert.Equal("BaseObject", Assert.Single(_manager.WindowStack).Name);
    }

    [Theory]
    [InlineData("Broken")]
    [InlineData("Missing")]
    public void AMissingOrBrokenWindowIsALoggedErrorAndChangesNothing(string address)
    {
        MountAs("screen", ("Broken", "<popup"));
        Publish(WindowMessage.CreateOpenFrontWindow, "A");
        // Awaits the manager directly. Publish would wait for the stack to grow, which does not
        // happen here.
        Run(() => _manager.OpenWindow(WindowMessage.CreateOpenWindow("Start", address)));
        ExpectMissing(address);
        // A is still there and active, so the covered windows may not be hidden before the new one
        // has loaded.
        Assert.Equal(["A", "BaseObject"], _manager.WindowStack.Select(window => window.Name));
        Assert.True(_manager.Top!.IsActive);
    }

    /// <summary>
    /// The three stages are the synchronous setup, the asynchronous one, and a cancelled request
    /// during the latter. B covers A while it is being opened, so A has to be shown again each
    /// time.
    /// </summary>
    [Theory]
    [InlineData("Initialization")]
    [InlineData("InitializationAsync")]
    [InlineData("request")]
    public void AWindowThatFailsIsGoneWithItsOverlayAndTheOneBelowIsBack(string failsIn)
    {
        Publish(WindowMessage.CreateOpenWindow, "A");
        new WindowMessage("Start", "B", OpenWindowType.OpenWindow, new() { ["failsIn"] = failsIn }).PublishWithOverlay();
        Assert.True(LoadingOverlay.IsRaised);
        RunUntil(() => !LoadingOverlay.IsRaised);
        Assert.Equal("A", Assert.Single(_manager.WindowArea.Children, window => window.IsAlive).Name);
        Assert.True(_manager.Top is { Name: "A", IsActive: true });
        Assert.False(Host.Touches.IsBlocked);
        // A cancelled request is no fault of the window, so no error is expected for it.
        if (failsIn != "request")
        {
            ExpectError("The window 'B' could not be opened");
        }
    }

    /// <summary>
    /// In the first case the manager fails to load the window. In the second no manager listens to
    /// the scene, and the overlay must come down without an error.
    /// </summary>
    [Theory]
    [InlineData("Start", "Missing")]
    [InlineData("NoSuchScene", "A")]
    public void AnOverlayRaisedForAWindowThatNeverComesIsLowered(string scene, string address)
    {
        WindowMessage.CreateOpenWindow(scene, address).PublishWithOverlay();
        RunUntil(() => !LoadingOverlay.IsRaised);
        Assert.Single(_manager.WindowStack);
        Assert.DoesNotContain(_seen, line => line.StartsWith("menu", StringComparison.Ordinal));
        if (scene == "Start")
        {
            ExpectMissing(address);
        }
    }

    /// <summary>
    /// A has been opened before, so its template is loaded already, while B's is not. The result
    /// must not depend on that.
    /// </summary>
    [Theory]
    [InlineData("A")]
    [InlineData("B")]
    public void ACloseSentAfterAnOpenActsOnTheOldStackWhetherOrNotTheTemplateIsCached(string address)
    {
        Publish(WindowMessage.CreateOpenFrontWindow, "A");
        var old = _manager.Top!;
        WindowMessage.CreateOpenFrontWindow("Start", address).Publish();
        // Sent before the new window exists, so it closes the old one. If it waited for the load,
        // it would take the new window instead.
        WindowMessage.CreateDestroyWindowMessage("Start").Publish();
        RunUntil(() => !Host.Touches.IsBlocked);
        Assert.False(old.IsAlive);
        Assert.Equal([address, "BaseObject"], _manager.WindowStack.Select(window => window.Name));
    }

    [Fact]
    public void AWindowAskedForWhileTheBaseLoadsStillLiesAboveIt()
    {
        // Removes the usual manager, which listens to the same scene as the one built below.
        _manager.Object.Destroy();
        using var late = new LateBase { Name = "late" };
        Assets.Current.Mount(late);
        var manager = Read("<group class='WindowManager' BaseWindow='Base'><group id='WindowArea'/></group>").Create<WindowManager>();
        // Both are started before either is finished. The front window's template is at hand while
        // the base's is held back, so the order of arrival is the reverse of the order wanted.
        var work = Task.WhenAll(manager.CreateBaseObject(), manager.OpenFrontWindow(WindowMessage.CreateOpenFrontWindow("Start", "A")));
        Frame(10);
        late.Arrive();
        Run(() => work);
        Assert.Equal(["A", "Base"], manager.WindowStack.Select(window => window.Name));
    }

    [Fact]
    public void OnlyTheNamedSceneListens()
    {
        Messenger.Publish(WindowMessage.CreateOpenWindow("Add_Home", "A"));
        Frame(2);
        Assert.Single(_manager.WindowStack);
    }

    /// <summary>
    /// Opens a window and waits until the stack has grown, so it suits windows that are expected to
    /// open. The delegate takes any Create method with a scene and an address.
    /// </summary>
    private void Publish(Func<string, string?, WindowMessage> create, string address)
    {
        var count = _manager.WindowStack.Count;
        Messenger.Publish(create("Start", address));
        RunUntil(() => _manager.WindowStack.Count > count);
    }

    /// <summary>The loader says which asset is missing, the manager which window.</summary>
    private void ExpectMissing(string address)
    {
        ExpectError("resource = " + address);
        ExpectError($"The window '{address}' could not be opened");
    }

    private static Template Read(string text) => Template.Read("test", text, "test.xml", _ => null);

    /// <summary>A base window's template that is under way until the test lets it arrive.</summary>
    private sealed class LateBase : AssetBundle
    {
        private readonly ManualResetEventSlim _arrived = new();

        public LateBase() => Index.Assets.Add(new AssetEntry { Address = "Base", Kind = "screen", File = "Base" });

        public void Arrive() => _arrived.Set();

        public override byte[] Read(string file)
        {
            // Blocks the thread that loads the template until Arrive is called.
            _arrived.Wait();
            return "<canvas id='Base'/>"u8.ToArray();
        }

        /// <summary>
        /// Lets a blocked reader go on even when the test fails before it calls Arrive.
        /// </summary>
        public override void Dispose() => Arrive();
    }

    public sealed class ProbeWindow : WindowBase
    {
        public static List<string> Seen { get; set; } = [];

        public override void Initialization(WindowMessage message)
        {
            if (message.Read("failsIn", "") == nameof(Initialization))
            {
                throw new InvalidOperationException("A fault");
            }
        }

        public override async Task InitializationAsync(WindowMessage message)
        {
            // Lets a frame pass first, so the failure comes when the opening is already under way
            // and not within the first call.
            await NextFrame();
            switch (message.Read("failsIn", ""))
            {
                case nameof(InitializationAsync):
                    throw new InvalidOperationException("A fault");
                case "request":
                    throw new NetworkCanceledException(WebOperation.Cancel);
            }
        }

        public void Leave() => Close();

        /// <summary>
        /// The JSON is missing when the closing message carried none. The note then ends after
        /// "by".
        /// </summary>
        public override void OnEnableAction(WindowMessage message) =>
            Seen.Add($"{Object.Name} woken by {message.Json?.ToString(Formatting.None)}");
    }
}
