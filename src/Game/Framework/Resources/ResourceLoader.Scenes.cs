namespace Quillfen.Resource;

// Opening and closing scenes, for the scene switcher and for the start of the program.
public static partial class ResourceLoader
{
    /// <summary>Owns what scenarios load.</summary>
    public const string ScenarioOwner = "Adv";

    /// <summary>Shown in the place of an additive scene that is not there yet, so that the menus still lead on.</summary>
    private const string PlainScene = "Add_Plain";

    /// <summary>Opens a scene in the place of all others.</summary>
    /// <param name="othersClosed">Called when the others have closed and before the new scene's objects exist.</param>
    public static Task<Scene> MoveScene(SceneMessage link, Action? othersClosed = null) =>
        OpenScene(link, additive: false, othersClosed);

    public static Task<Scene> AddScene(SceneMessage link) => OpenScene(link, additive: true, null);

    public static void UnloadScene(Scene scene) => GameHost.Current.Scenes.Close(scene);

    public static Scene GetSceneByName(string name) =>
        GameHost.Current.Scenes.Find(name) ?? throw new ArgumentException($"Scene is not fount. scene = {name}");

    private static string FindTemplate(string name)
    {
        if (AddressableUtility.Exists(name) || !AddressableUtility.Exists(PlainScene))
        {
            return name;
        }

        Log.Warning("There is no scene '{0}'", name);
        return PlainScene;
    }

    private static async Task<Scene> OpenScene(SceneMessage link, bool additive, Action? othersClosed)
    {
        var load = GetAsyncOperation<SceneTemplate>(additive ? FindTemplate(link.SceneName) : link.SceneName);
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

        foreach (var root in scene.Roots.ToList())
        {
            if (root.Get<IBaseObjectMaker>() is { } maker)
            {
                HandOverToBase(link, maker).Forget();
            }
        }
    }

    private static async Task HandOverToBase(SceneMessage link, IBaseObjectMaker maker) =>
        (await maker.CreateBaseObject())?.Get<SceneBehaviour>()?.Init(link);
}
