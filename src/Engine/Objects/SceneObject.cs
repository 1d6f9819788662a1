namespace Quillfen.Engine;

/// <summary>A node of the scene tree: a name, a place, children and components.</summary>
public sealed class SceneObject
{
    private readonly List<SceneObject> _children = [];
    private readonly List<Component> _components = [];
    private bool _activeSelf = true;
    private Scene _scene;

    /// <summary>Creates an object under a parent or, without one, as a root of the scene that is being used now.</summary>
    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Place = new Place(this);
        Parent = parent;
        _scene = parent?.Scene ?? GameHost.Current.Scenes.Current;
        (parent?._children ?? _scene.RootList).Add(this);
        IsActive = parent?.IsActive ?? true;
        parent?.Place.ChildrenChanged();
    }

    internal SceneObject(string name, Scene scene)
    {
        Name = name;
        Place = new Place(this);
        _scene = scene;
        scene.RootList.Add(this);
        IsActive = true;
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public Place Place { get; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => _children;

    public IReadOnlyList<Component> Components => _components;

    /// <summary>The scene that holds the object. Objects kept over a change of main scene belong to a scene of their own.</summary>
    public Scene Scene => _scene;

    /// <summary>False from the moment of destruction.</summary>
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

    /// <summary>Active itself and below active ancestors only.</summary>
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

    /// <summary>Adds a component that its maker has filled already; the created hook runs before this returns.</summary>
    public Component Add(Component component)
    {
        Attach(component);
        component.RunCreated();
        component.RefreshRunning();
        return component;
    }

    public T? Get<T>()
        where T : class
    {
        foreach (var component in _components)
        {
            if (component is T wanted)
            {
                return wanted;
            }
        }

        return null;
    }

    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    public IEnumerable<T> GetAll<T>()
        where T : class => _components.OfType<T>();

    /// <summary>The first component on this object or below it, itself first, in tree order.</summary>
    public T? Find<T>(bool includeHidden = false)
        where T : class
    {
        if (!includeHidden && !IsActive)
        {
            return null;
        }

        if (Get<T>() is { } own)
        {
            return own;
        }

        foreach (var child in _children)
        {
            if (child.Find<T>(includeHidden) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public List<T> FindAll<T>(bool includeHidden = false)
        where T : class
    {
        var found = new List<T>();
        Collect(found, includeHidden);
        return found;
    }

    /// <summary>The nearest component on this object or above it.</summary>
    public T? FindAbove<T>()
        where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>The first descendant of that name, in tree order.</summary>
    public SceneObject? FindChild(string name)
    {
        foreach (var child in _children)
        {
            if (child.Name == name)
            {
                return child;
            }

            if (child.FindChild(name) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public void SetParent(SceneObject? parent, bool keepWorldPlace = false)
    {
        if (parent == Parent)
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
        SetParent(null);
        _scene.RootList.Remove(this);
        SetScene(GameHost.Current.Scenes.Kept);
        _scene.RootList.Add(this);
    }

    /// <summary>Gone for every look-up at once; the destroy hooks run at the end of the frame.</summary>
    public void Destroy()
    {
        if (!IsAlive)
        {
            return;
        }

        Siblings.Remove(this);
        Parent?.Place.ChildrenChanged();
        End();
        GameHost.Current.Destroyed(this);
        GameHost.Current.Picture.StructureChanged();
    }

    public override string ToString() => Name;

    internal void Attach(Component component)
    {
        component.AttachTo(this);
        _components.Add(component);
        if (component is Graphic or DrawGroup)
        {
            GameHost.Current.Picture.StructureChanged();
        }
    }

    internal void Remove(Component component)
    {
        _components.Remove(component);
        GameHost.Current.Picture.StructureChanged();
    }

    /// <summary>Runs the created hooks of a whole new tree, then the enabled hooks: for objects made from a template.</summary>
    internal void Awaken()
    {
        // Listed beforehand, for a component may move its object elsewhere while it is created.
        var tree = new List<SceneObject>();
        AddTreeTo(tree);
        foreach (var at in tree)
        {
            for (var i = 0; i < at._components.Count; i++)
            {
                at._components[i].RunCreated();
            }
        }

        foreach (var at in tree)
        {
            for (var i = 0; i < at._components.Count; i++)
            {
                at._components[i].RefreshRunning();
            }
        }
    }

    internal void RunDestroyed()
    {
        foreach (var child in _children)
        {
            child.RunDestroyed();
        }

        foreach (var component in _components)
        {
            component.RunDestroyed();
        }
    }

    private void AddTreeTo(List<SceneObject> tree)
    {
        tree.Add(this);
        foreach (var child in _children)
        {
            child.AddTreeTo(tree);
        }
    }

    private void RefreshActive()
    {
        var active = _activeSelf && (Parent?.IsActive ?? true) && IsAlive;
        if (active == IsActive)
        {
            return;
        }

        IsActive = active;
        GameHost.Current.Picture.StructureChanged();
        for (var i = 0; i < _components.Count; i++)
        {
            _components[i].RefreshRunning();
        }

        for (var i = 0; i < _children.Count; i++)
        {
            _children[i].RefreshActive();
        }
    }

    private void Collect<T>(List<T> found, bool includeHidden)
        where T : class
    {
        if (!includeHidden && !IsActive)
        {
            return;
        }

        foreach (var component in _components)
        {
            if (component is T wanted)
            {
                found.Add(wanted);
            }
        }

        foreach (var child in _children)
        {
            child.Collect(found, includeHidden);
        }
    }

    private void SetScene(Scene scene)
    {
        _scene = scene;
        foreach (var child in _children)
        {
            child.SetScene(scene);
        }
    }

    private void End()
    {
        IsAlive = false;
        foreach (var component in _components)
        {
            component.End();
        }

        foreach (var child in _children)
        {
            child.End();
        }
    }
}
