namespace Quillfen.SceneManagement;

/// <summary>
/// Opens and closes scenes as <see cref="SceneMessage"/> chains say: one main scene with additive ones on top. A chain
/// that arrives while another is opening scenes is ignored, unless it begins with an unload.
/// </summary>
public sealed class SceneManager : SingletonBehaviour<SceneManager>
{
    private readonly Subject<Scene> _opened = new();
    private readonly Dictionary<string, SceneMessage> _openedBy = [];

    /// <summary>The scene opened by the last move operation; null while the start-up scene is open.</summary>
    public Scene? NowMainScene { get; private set; }

    /// <summary>The scene added last, whether or not it is still open.</summary>
    public Scene? NowAdditiveScene { get; private set; }

    /// <summary>Emits each additive scene once it has opened.</summary>
    public Observable<Scene> SceneInstanceSubject => _opened;

    public bool LoadNow { get; private set; }

    protected override bool IsPreparing => LoadNow;

    /// <summary>Called once, when the start-up scene is open.</summary>
    public static void Initialize() => new SceneObject("SceneController").Add<SceneManager>();

    public static bool CheckExistScene(string name) => GameHost.Current.Scenes.Find(name) != null;

    public static IEnumerable<string> GetActiveSceneName() => GameHost.Current.Scenes.Open.Select(scene => scene.Name);

    public async Task ReceiveMessage(SceneMessage head)
    {
        Audio.StopVoice();
        if (head.Operation == SceneOperation.Unload)
        {
            await RunChain(head);
            return;
        }

        if (LoadNow)
        {
            return;
        }

        LoadNow = true;
        await RunChain(head);
        LoadNow = false;
    }

    /// <summary>Runs what a scene does when it has opened. When that fails, the player is asked how to go on.</summary>
    public static async Task RunStart(Scene scene, Func<Task> start)
    {
        try
        {
            await start();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            ReportFailedStart(scene, failure);
        }
    }

    /// <summary>
    /// For a scene that has opened and then failed, which would leave the player behind the overlay that covers the way to it.
    /// It is opened once more, or the player goes to the title. The failure of one that was left meanwhile is only logged.
    /// </summary>
    public static void ReportFailedStart(Scene scene, Exception failure)
    {
        Log.Error(failure, "The scene {0} failed to start", scene.Name);
        if (!scene.IsLoaded)
        {
            return;
        }

        LoadingOverlay.Lower();
        if (HasInstance)
        {
            Instance.OfferRestart(scene.Name, failure).Forget();
        }
    }

    protected override void OnStarted() =>
        Messenger.ReceiveLast<SceneMessage>().Subscribe(head => ReceiveMessage(head).Forget()).AddTo(this);

    /// <summary>Never throws: after a failed step the player must still be able to change scenes.</summary>
    private async Task RunChain(SceneMessage head)
    {
        using var pending = PendingWork.Begin($"the scene {head.SceneName}");
        LastPicture.Keep();
        var left = new List<ResourceCache>();
        try
        {
            foreach (var link in head.Links.OrderBy(link => link.Operation))
            {
                _openedBy[link.SceneName] = head;
                await Run(link, left);
            }
        }
        catch (Exception failure)
        {
            Log.Error(failure, "A scene change failed");
            LoadingOverlay.Lower();
            OfferRetry(head, failure).Forget();
        }

        left.ForEach(assets => assets.Release());
    }

    // A failed move may leave no screen to act on.
    private async Task OfferRetry(SceneMessage head, Exception failure)
    {
        if (head.Links.Any(link => link.Operation == SceneOperation.Move) && !IsToldElsewhere(failure) && await WantsRetry())
        {
            await ReceiveMessage(head);
        }
    }

    private async Task OfferRestart(string sceneName, Exception failure)
    {
        if (_openedBy.TryGetValue(sceneName, out var head) && !IsToldElsewhere(failure) && await WantsRetry())
        {
            await ReceiveMessage(new SceneMessage(sceneName, SceneOperation.Unload));
            await ReceiveMessage(head);
        }
    }

    // A damaged bundle has opened a window of its own.
    private static bool IsToldElsewhere(Exception failure) =>
        failure is OperationCanceledException || Assets.Current.Bundles.Any(bundle => bundle.IsDamaged);

    private static async Task<bool> WantsRetry()
    {
        var answer = await WebErrorMessage.Ask(WebErrorMessage.PROCESS_FAILED, "", WebOperation.GoTitle);
        if (answer.Operation != WebOperation.Retry)
        {
            NetworkCanceledException.GoTitle();
        }

        return answer.Operation == WebOperation.Retry;
    }

    private async Task Run(SceneMessage link, List<ResourceCache> left)
    {
        Log.Info("{0} : {1}", link.SceneName, link.Operation);
        switch (link.Operation)
        {
            case SceneOperation.Move:
                var before = NowMainScene;
                NowMainScene = await ResourceLoader.MoveScene(link, () => SetAssetsAside(before, left));
                break;
            case SceneOperation.Add when !CheckExistScene(link.SceneName):
                NowAdditiveScene = await ResourceLoader.AddScene(link);
                _opened.OnNext(NowAdditiveScene);
                break;
            case SceneOperation.Unload when FindAdditive(link.SceneName) is { } scene:
                ResourceLoader.UnloadScene(scene);
                SetAssetsAside(scene, left);
                break;
        }
    }

    private static Scene? FindAdditive(string name)
    {
        var scenes = GameHost.Current.Scenes;
        return scenes.Find(name) is { } scene && scene != scenes.Main ? scene : null;
    }

    // Must run as the scene closes, since a new scene of the same name may load its own assets right away.
    private static void SetAssetsAside(Scene? scene, List<ResourceCache> left)
    {
        if (scene == null)
        {
            return;
        }

        Take(scene.Name);
        if (scene.Name == nameof(SceneCategory.Add_Gacha))
        {
            Take(ResourceLoader.ScenarioOwner);
        }

        void Take(string owner)
        {
            if (ResourceLoader.SetAside(owner) is { } assets)
            {
                left.Add(assets);
            }
        }
    }
}
