namespace Quillfen.Engine;

/// <summary>A node of the scene tree: a name, a place, children and components.</summary>
public sealed partial class SceneObject
{
    private readonly List<SceneObject> _children = [];
    private readonly List<Component> _components = [];
    private bool _activeSelf = true;
    private Scene _scene;

    /// <summary>Creates an object under a parent or, without one, as a root of the active scene.</summary>
    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Place = new Place(this);
        Parent = parent;
        _scene = parent?.Scene ?? GameHost.Current.Scenes.Current;
        (parent?._children ?? _scene.RootList).Add(this);
        IsAlive = parent?.IsAlive ?? true;
        IsActive = parent?.IsActive ?? true;
        parent?.Place.ChildrenChanged();
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public Place Place { get; }

    public SceneObject? Parent { get; private set; }

    public ReadOnlyList<SceneObject> Children => new(_children);

    public ReadOnlyList<Component> Components => new(_components);

    /// <summary>The scene that holds the object. Objects kept over a change of main scene belong to a scene of their own.</summary>
    public Scene Scene => _scene;

    /// <summary>False once destroyed, and for anything added to a destroyed object afterwards.</summary>
    public bool IsAlive { get; private set; } = true;

    public bool ActiveSelf
    {
        get => _activeSelf;
        set
        {
            if (_activeSelf != value)
            {
                _activeSelf = value;
                RefreshActive();
                Parent?.Place.ChildrenChanged();
            }
        }
    }

    /// <summary>Whether this object and all its ancestors are active.</summary>
    public bool IsActive { get; private set; }

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent?.Place.ChildrenChanged();
            GameHost.Current.Picture.StructureChanged();
        }
    }

    private List<SceneObject> Siblings => Parent?._children ?? _scene.RootList;

    public T Add<T>()
        where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type)!);

    /// <summary>
    /// Adds a component that the caller has already set up; the created hook runs before this returns.
    /// </summary>
    public Component Add(Component component)
    {
        Attach(component);
        component.RunCreated();
        component.RefreshRunning();
        return component;
    }

    public void SetParent(SceneObject? parent, bool keepWorldPlace = false)
    {
        if (parent == Parent || !IsAlive)
        {
            return;
        }

        var world = keepWorldPlace ? Place.World : default;
        Siblings.Remove(this);
        Parent?.Place.ChildrenChanged();
        Parent = parent;
        SetScene(parent?._scene ?? _scene);
        Siblings.Add(this);
        Place.Moved();
        if (keepWorldPlace)
        {
            Place.PutWorld(world);
        }

        parent?.Place.ChildrenChanged();
        RefreshActive();
        GameHost.Current.Picture.StructureChanged();
    }

    /// <summary>Lets a root object survive changes of the main scene.</summary>
    public void KeepAlive()
    {
        if (!IsAlive)
        {
            return;
        }

        SetParent(null);
        _scene.RootList.Remove(this);
        SetScene(GameHost.Current.Scenes.Kept);
        _scene.RootList.Add(this);
    }

    /// <summary>Removes the object from all look-ups at once; the destroy hooks run at the end of the frame.</summary>
    public void Destroy()
    {
        if (!IsAlive)
        {
            return;
        }

        Siblings.Remove(this);
        Parent?.Place.ChildrenChanged();
        Die();
        End();
        GameHost.Current.Destroyed(this);
        GameHost.Current.Picture.StructureChanged();
    }

    public override string ToString() => Name;

    internal void Attach(Component component)
    {
        component.AttachTo(this);
        _components.Add(component);
        if (!IsAlive)
        {
            component.Die();
        }

        GameHost.Current.Picture.StructureChanged();
    }

    internal void Remove(Component component)
    {
        _components.Remove(component);
        GameHost.Current.Picture.StructureChanged();
    }

    private void SetScene(Scene scene)
    {
        _scene = scene;
        foreach (var child in _children)
        {
            child.SetScene(scene);
        }
    }
}
