namespace Quillfen.Engine;

/// <summary>
/// Arranges what has changed, once a frame, the deepest objects first. An arrangement that changes a size lets the parent
/// and the layouts inside follow in the same frame.
/// </summary>
public sealed class Layout
{
    private const int MostRounds = 100_000;

    /// <summary>What is to be arranged, and whether its own content has changed.</summary>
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

    /// <summary>The object's own content must be arranged anew.</summary>
    internal void Changed(SceneObject at)
    {
        if (at != _arranging && HasLayout(at))
        {
            Enqueue(at, isForced: true);
        }
    }

    /// <summary>The object may have got another size from its parent.</summary>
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

/// <summary>Knows the size that its content wants.</summary>
public interface IMeasured
{
    /// <param name="width">The width there is; infinity where it is free.</param>
    System.Numerics.Vector2 Measure(float width);
}
