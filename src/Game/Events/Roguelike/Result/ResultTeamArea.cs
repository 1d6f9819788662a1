namespace Quillfen.Game.Event.Roguelike;

/// <summary>The team with which a run has ended.</summary>
public sealed class ResultTeamArea : Component
{
    [Fill] public Template RogueResultIcons { get; set; } = null!;

    public Task DrawTeams(RogueSaveData saveData) => Task.WhenAll((saveData.Team?.Positions ?? [])
        .Where(position => position.HeroCardId != 0)
        .Select(position => RogueResultIcons.Create<RogueResultCharacterIcons>(Object)
            .DrawIcons(position.HeroCardId, position.GetSidekickCard()?.CardId ?? 0)));
}
