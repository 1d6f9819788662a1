namespace Quillfen.Engine;

/// <summary>
/// Lays out dirty objects once a frame, deepest first. When a layout changes a size, the parent and the nested layouts
/// are updated in the same frame.
/// </summary>
public sealed class Layout
{
    private const int MostRounds = 100_000;

    /// <summary>The dirty objects, and whether their content has changed.</summary>
    private readonly Dictionary<SceneObject, bool> _waiting = [];
    private readonly PriorityQueue<SceneObject, (int Height, long Number)> _order = new();
    private long _number;
    private readonly List<Place> _watched = [];
    private SceneObject? _arranging;

    public void Run()
    {
        for (var round = 0; _order.TryDequeue(out var deepest, out _); round++)
        {
            if (round == MostRounds)
            {
                Log.Error("The layout of '{0}' finds no end", deepest.Name);
                _waiting.Clear();
                _order.Clear();
                break;
            }

            if (_waiting.Remove(deepest, out var isForced) && deepest.IsActive)
            {
                Arrange(deepest, isForced);
            }
        }

        ReportSizes();
    }

    /// <summary>Applies the layout of one object and of all below it at once.</summary>
    public void ApplyNow(SceneObject at)
    {
        foreach (var child in at.Children.ToArray())
        {
            ApplyNow(child);
        }

        _waiting.Remove(at);
        Arrange(at, isForced: true);
    }

    /// <summary>Marks the object's content for layout.</summary>
    internal void Changed(SceneObject at)
    {
        if (at != _arranging && HasLayout(at))
        {
            Enqueue(at, isForced: true);
        }
    }

    /// <summary>Marks the object for layout because its parent may have resized it.</summary>
    internal void Moved(SceneObject at)
    {
        if (at != _arranging && HasLayout(at))
        {
            Enqueue(at, isForced: false);
        }
    }

    internal void Watch(Place place) => _watched.Add(place);

    private static bool HasLayout(SceneObject at) => at.Get<ILayout>() is not null;

    private void Enqueue(SceneObject at, bool isForced)
    {
        if (_waiting.TryGetValue(at, out var wasForced))
        {
            _waiting[at] = isForced || wasForced;
        }
        else
        {
            _waiting[at] = isForced;
            _order.Enqueue(at, (-Depth(at), _number++));
        }
    }

    private void Arrange(SceneObject at, bool isForced)
    {
        var before = _arranging;
        _arranging = at;
        try
        {
            at.Get<FitContent>()?.Arrange(isForced);
            foreach (var component in at.Components)
            {
                if (component is LayoutGroup { Enabled: true } layout)
                {
                    layout.Arrange(isForced);
                }
            }
        }
        catch (Exception failure)
        {
            Log.Error(failure, "'{0}' cannot be arranged", at.Name);
        }

        _arranging = before;
    }

    private static int Depth(SceneObject at)
    {
        var depth = 0;
        for (var above = at.Parent; above is not null; above = above.Parent)
        {
            depth++;
        }

        return depth;
    }

    private void ReportSizes()
    {
        for (var i = _watched.Count - 1; i >= 0; i--)
        {
            if (_watched[i].IsWatched)
            {
                ReportSize(_watched[i]);
            }
            else
            {
                _watched.RemoveAt(i);
            }
        }
    }

    private static void ReportSize(Place place)
    {
        try
        {
            place.ReportSize();
        }
        catch (Exception failure)
        {
            Log.Error(failure, "What follows the size of '{0}' failed", place.Object.Name);
        }
    }
}

/// <summary>Places its object's children or sizes the object itself.</summary>
public interface ILayout
{
    /// <param name="isForced">False when only the object's own size may have changed.</param>
    void Arrange(bool isForced);
}

/// <summary>Can measure the preferred size of its content.</summary>
public interface IMeasured
{
    /// <param name="width">The available width; infinity if unconstrained.</param>
    System.Numerics.Vector2 Measure(float width);
}
