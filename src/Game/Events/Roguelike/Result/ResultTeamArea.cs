/*
 * Shows an icon pair for each team position that holds a hero, or the NoTeam notice if there are
 * none.
 */
namespace Quillfen.Game.Event.Roguelike;

/// <summary>The team with which a run has ended.</summary>
public sealed class ResultTeamArea : Component
{
    [Fill] public Template RogueResultIcons { get; set; } = null!;
    [Fill] public SceneObject NoTeam { get; set; } = null!;

    public Task DrawTeams(RogueSaveData saveData)
    {
        // A missing team counts as an empty one, and a position without a hero is dropped even if
        // it has a sidekick.
        var members = saveData.Team?.Positions.FindAll(position => position.GetHeroCard() is not null) ?? [];
        NoTeam.ActiveSelf = members.Count == 0;
        return Task.WhenAll(members.Select(position => RogueResultIcons.Create<RogueResultCharacterIcons>(Object)
            .DrawIcons(position.HeroCardId, position.GetSidekickCard()?.CardId ?? 0)));
    }
}
