using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>A filter that hides nothing and marks nothing but for what a subclass overrides.</summary>
public abstract class SelectorFilter(FilterKind kind) : ISelectorFilter
{
    public FilterKind FilterKind => kind;

    public bool Filtering<T>(T item) => item switch
    {
        UserHeroCard hero => Hides(hero),
        int id => Hides(id),
        _ => false,
    };

    public virtual void BlackOut(int id, IconObject icon)
    {
    }

    /// <summary>Asked by hero lists.</summary>
    protected virtual bool Hides(UserHeroCard hero) => false;

    /// <summary>Asked by lists of sidekicks and skills.</summary>
    protected virtual bool Hides(int id) => false;
}

public sealed class NotFiltering() : SelectorFilter(FilterKind.NotFiltering);
