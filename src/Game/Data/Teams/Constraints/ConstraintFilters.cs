using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.Data;

/// <summary>A picker filter supplied by a constraint. It is created once and reads the live team being edited.</summary>
public abstract class ConstraintFilter(FilterKind filterKind) : ISelectorFilter
{
    public FilterKind FilterKind { get; } = filterKind;

    public UserTeam? SelectedTeam { get; private set; }

    public abstract bool Filtering<T>(T item);

    /// <summary>Marks the cards that are in the team already.</summary>
    public void BlackOut(int id, IconObject icon)
    {
        if (SelectedTeam is { } team && IsInTeam(id, team))
        {
            icon.Selected?.ActiveSelf = true;
        }
    }

    public ConstraintFilter SetSelectedTeam(UserTeam team)
    {
        SelectedTeam = team;
        return this;
    }

    protected abstract bool IsInTeam(int id, UserTeam team);
}

public abstract class HeroConstraintFilter(FilterKind filterKind) : ConstraintFilter(filterKind)
{
    public override bool Filtering<T>(T item) => item is not UserHeroCard card || !IsAllowed(card);

    protected abstract bool IsAllowed(UserHeroCard card);

    protected override bool IsInTeam(int id, UserTeam team) => team.GetTeamHero().Exists(card => card.CardId == id);
}

/// <summary>Shows only the listed sidekicks.</summary>
public sealed class UserSidekickCardFixFilter(IEnumerable<int> fixCardIds)
    : ConstraintFilter(FilterKind.SidekickCardFixConstraintFilter)
{
    public List<int> FixCardIds { get; } = [.. fixCardIds];

    public override bool Filtering<T>(T item) => item is not int id || !FixCardIds.Contains(id);

    protected override bool IsInTeam(int id, UserTeam team) => team.GetTeamSidekick().Exists(card => card.CardId == id);
}
