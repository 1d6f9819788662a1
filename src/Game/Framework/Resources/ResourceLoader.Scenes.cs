/*
 * Opens scenes from templates and gives the scene's objects the caller's message. MoveScene and
 * AddScene both go through OpenScene, which loads the template, creates its objects in Fill and
 * passes HandOver to the host to deliver the message. The template's handle bypasses the owner
 * caches, so OpenScene releases it itself, on success or failure.
 */
namespace Quillfen.Resource;

// Loading and unloading scenes, for the scene manager and for start-up.
public static partial class ResourceLoader
{
    /// <summary>The owner name for assets that scenarios load.</summary>
    public const string ScenarioOwner = "Adv";

    /// <summary>Opens a scene that replaces all open scenes.</summary>
    /// <param name="othersClosed">Called when the others have closed and before the new scene's objects exist.</param>
    public static Task<Scene> MoveScene(SceneMessage link, Action? othersClosed = null) =>
        OpenScene(link, additive: false, othersClosed);

    public static Task<Scene> AddScene(SceneMessage link) => OpenScene(link, additive: true, null);

    public static void UnloadScene(Scene scene) => GameHost.Current.Scenes.Close(scene);

    public static Scene GetSceneByName(string name) =>
        GameHost.Current.Scenes.Find(name) ?? throw new ArgumentException($"Scene is not fount. scene = {name}");

    private static async Task<Scene> OpenScene(SceneMessage link, bool additive, Action? othersClosed)
    {
        var load = GetAsyncOperation<SceneTemplate>(link.SceneName);
        // Still null if the template fails to load, which tells the catch that there is no scene
        // to close.
        Scene? begun = null;
        try
        {
            var template = await load.Task;
            return await GameHost.Current.Scenes.Load(link.SceneName, additive, Fill, scene => HandOver(link, scene));

            void Fill(Scene scene)
            {
                begun = scene;
                othersClosed?.Invoke();
                template.Create();
            }
        }
        catch when (additive && begun != null)
        {
            // Otherwise a half-made scene would stay open beside the others.
            GameHost.Current.Scenes.Close(begun);
            throw;
        }
        finally
        {
            load.Release();
        }
    }

    private static void HandOver(SceneMessage link, Scene scene)
    {
        foreach (var root in scene.Roots.ToList())
        {
            root.Find<SceneBehaviour>()?.Init(link);
        }

        // A second pass, so that every Init above has run before any maker starts; the roots are
        // read again because an Init may change them.
        foreach (var root in scene.Roots.ToList())
        {
            if (root.Get<IBaseObjectMaker>() is { } maker)
            {
                HandOverToBase(link, scene, maker).Forget();
            }
        }
    }

    private static async Task HandOverToBase(SceneMessage link, Scene scene, IBaseObjectMaker maker)
    {
        try
        {
            (await maker.CreateBaseObject())?.Get<SceneBehaviour>()?.Init(link);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            // Nobody awaits this task, so a failure must be reported here; a cancellation passes
            // through unreported.
            SceneManager.ReportFailedStart(scene, failure);
        }
    }
}
