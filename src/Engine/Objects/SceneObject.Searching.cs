/*
 * Searches the tree by walking child lists depth first, or parents upwards, with no index or
 * cache, so the cost grows with the objects visited. Find, FindAll and IsPreparing stop at
 * inactive objects, while Get, FindAbove and FindChild ignore the active state. The searches run
 * directly over the live lists, so these must not change during a walk.
 */
namespace Quillfen.Engine;

// Finds components and objects.
public sealed partial class SceneObject
{
    /// <summary>Whether a component here or below is preparing. What lies in a transparent group is not seen, and not waited for.</summary>
    public bool IsPreparing
    {
        get
        {
            // An inactive object has only inactive descendants, so the whole branch can be left
            // out.
            if (!IsActive)
            {
                return false;
            }

            var isSeen = true;
            foreach (var component in _components)
            {
                // A component on the same object as a transparent group still counts; only the
                // children are skipped.
                if (component is { Enabled: true, IsPreparing: true })
                {
                    return true;
                }

                // The result is kept until the loop ends, because a later component here may still
                // be preparing.
                isSeen &= component is not CanvasGroup { Opacity: <= 0 };
            }

            return isSeen && _children.Exists(static child => child.IsPreparing);
        }
    }

    /// <summary>
    /// Takes the first match in the order of adding, disabled components included. T may also be an
    /// interface.
    /// </summary>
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

    /// <summary>
    /// Evaluated lazily: adding or removing a component during the enumeration makes it throw. Copy
    /// the result first if the loop does so.
    /// </summary>
    public IEnumerable<T> GetAll<T>()
        where T : class => _components.OfType<T>();

    /// <summary>The first component on this object or below it, itself first, in tree order.</summary>
    public T? Find<T>(bool includeHidden = false)
        where T : class
    {
        // Checked again at each level, so a hidden child is passed over while its visible siblings
        // are still searched.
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

    /// <summary>
    /// Returns a new list, which the caller may keep or change, and which is empty when nothing
    /// matches.
    /// </summary>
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

            // The whole branch below a child comes before its next sibling, so a deep match can
            // win over a direct child further on.
            if (child.FindChild(name) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>
    /// Adds to one shared list, parents before children, so that the recursion needs no list for
    /// each level.
    /// </summary>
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
}
