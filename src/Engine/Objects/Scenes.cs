namespace Quillfen.Engine;

/// <summary>The open scenes: exactly one main scene, additive ones on top, and the objects kept over every change.</summary>
public sealed class Scenes
{
    private readonly List<Scene> _open = [];

    internal Scenes()
    {
        Main = new Scene("Start");
        Current = Main;
        _open.Add(Main);
    }

    public Scene Main { get; private set; }

    /// <summary>Holds what survives changes of the main scene.</summary>
    public Scene Kept { get; } = new("Kept");

    public IReadOnlyList<Scene> Open => _open;

    /// <summary>Whether anything that can be seen is still preparing: pictures are on their way, or a window is being made.</summary>
    public bool IsPreparing
    {
        get
        {
            foreach (var root in AllRoots())
            {
                if (root.IsPreparing)
                {
                    return true;
                }
            }

            return false;
        }
    }

    /// <summary>Where root objects are created: the scene being loaded, otherwise the main scene.</summary>
    internal Scene Current { get; private set; }

    public Scene? Find(string name) => _open.Find(scene => scene.Name == name);

    /// <summary>
    /// Creates the scene's objects, unloads the other scenes unless it is additive, then calls
    /// <paramref name="handOver"/> to set up the new objects. Their start hooks run next, and only then the caller's
    /// await continues.
    /// </summary>
    public async Task<Scene> Load(string name, bool additive, Action<Scene> fill, Action<Scene>? handOver = null)
    {
        var scene = new Scene(name);
        if (!additive)
        {
            CloseAll();
            Main = scene;
        }

        _open.Add(scene);
        CreateIn(scene, () => fill(scene));
        handOver?.Invoke(scene);
        await Frames.AfterStart();
        return scene;
    }

    public void Close(Scene scene)
    {
        if (!scene.IsLoaded)
        {
            return;
        }

        scene.IsLoaded = false;
        _open.Remove(scene);
        while (scene.RootList.Count > 0)
        {
            scene.RootList[^1].Destroy();
        }
    }

    public T? FindFirst<T>()
        where T : class
    {
        foreach (var root in AllRoots())
        {
            if (root.Find<T>() is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public SceneObject? FindByTag(string tag)
    {
        foreach (var root in AllRoots())
        {
            if (FindByTag(root, tag) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    internal IEnumerable<SceneObject> AllRoots()
    {
        foreach (var root in Kept.RootList)
        {
            yield return root;
        }

        foreach (var scene in _open)
        {
            foreach (var root in scene.RootList)
            {
                yield return root;
            }
        }
    }

    private void CreateIn(Scene scene, Action create)
    {
        var before = Current;
        Current = scene;
        try
        {
            create();
        }
        finally
        {
            Current = before.IsLoaded ? before : Main;
        }
    }

    private void CloseAll()
    {
        foreach (var scene in _open.ToArray())
        {
            Close(scene);
        }
    }

    private static SceneObject? FindByTag(SceneObject at, string tag)
    {
        if (!at.IsActive)
        {
            return null;
        }

        if (at.Tag == tag)
        {
            return at;
        }

        for (var i = 0; i < at.Children.Count; i++)
        {
            if (FindByTag(at.Children[i], tag) is { } found)
            {
                return found;
            }
        }

        return null;
    }
}
