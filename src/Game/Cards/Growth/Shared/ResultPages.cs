namespace Quillfen.Game.Powerup;

/// <summary>What a growth has brought: hidden pages, shown one after another in the order in which they were added.</summary>
/// <typeparam name="TState">Names the pages.</typeparam>
public sealed class ResultPages<TState>
    where TState : struct, Enum
{
    private readonly Queue<(TState State, SceneObject Page)> _coming = new();
    private SceneObject? _shown;

    public void Add(TState state, SceneObject page) => _coming.Enqueue((state, page));

    /// <summary>Shows the next page in place of the last; null when there is none.</summary>
    public TState? Turn()
    {
        if (!_coming.TryDequeue(out var next))
        {
            return null;
        }

        _shown?.ActiveSelf = false;
        _shown = next.Page;
        _shown.ActiveSelf = true;
        return next.State;
    }
}
