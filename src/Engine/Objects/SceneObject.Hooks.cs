namespace Quillfen.Engine;

// Runs the lifecycle hooks of a whole tree. Any hook may change the tree meanwhile.
public sealed partial class SceneObject
{
    /// <summary>Runs the created hooks of a whole new tree, then the enabled hooks: for objects made from a template.</summary>
    internal void Awaken()
    {
        // Collected first, because a created hook may reparent its object.
        var tree = new List<SceneObject>();
        AddTreeTo(tree);
        tree.ForEach(static at => Visit(at._components, static component => component.RunCreated()));
        tree.ForEach(static at => Visit(at._components, static component => component.RefreshRunning()));
    }

    internal void RunDestroyed()
    {
        Visit(_children, static child => child.RunDestroyed());
        Visit(_components, static component => component.RunDestroyed());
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
        Visit(_components, static component => component.RefreshRunning());
        Visit(_children, static child => child.RefreshActive());
    }

    /// <summary>The whole tree is marked destroyed before any subscription or wait is cancelled.</summary>
    private void Die()
    {
        IsAlive = IsActive = false;
        Visit(_components, static component => component.Die());
        Visit(_children, static child => child.Die());
    }

    private void End()
    {
        Visit(_components, static component => component.End());
        Visit(_children, static child => child.End());
    }

    /// <summary>
    /// Restarts when a visit has changed the list; visiting an item twice is harmless.
    /// </summary>
    private static void Visit<T>(List<T> all, Action<T> visit)
        where T : class
    {
        for (var i = 0; i < all.Count; i++)
        {
            var one = all[i];
            visit(one);
            if (i >= all.Count || all[i] != one)
            {
                i = -1;
            }
        }
    }
}
