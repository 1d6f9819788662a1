/*
 * Hands out each reward by its type: card and relation experience go to the team's own heroes
 * through game.Growth, and everything else goes into the player's bag.
 */
namespace Quillfen.LocalServer.Rules;

/// <summary>What a battle brings: experience for those who fought, everything else for the player.</summary>
public static class Spoils
{
    public static void Share(PlayerGame game, IEnumerable<Reward> rewards, IEnumerable<ChosenHero> team)
    {
        // Lent heroes gain nothing. The list is built once because the loop below may walk it for
        // several rewards.
        var own = team.Where(hero => hero.Lent is null).ToList();
        foreach (var reward in rewards)
        {
            switch (reward.Type)
            {
                case ResourceObjectType.CardExp:
                    foreach (var hero in own)
                    {
                        // The amount is not divided: 100 experience gives three own heroes 100
                        // each.
                        game.Growth.AddCardExp(game.Bag.RequireHero(hero.HeroCardId), reward.GetBonusIncludeValue());
                    }
                    break;
                case ResourceObjectType.RelationExp:
                    // A SidekickCardId of 0 means no sidekick, so there is no pair to grow.
                    foreach (var hero in own.Where(hero => hero.SidekickCardId != 0))
                    {
                        game.Growth.AddRelationExp(
                            game.Bag.RequireHero(hero.HeroCardId), game.Bag.RequireSidekick(hero.SidekickCardId), reward.GetBonusIncludeValue());
                    }
                    break;
                default:
                    game.Bag.Add(reward);
                    break;
            }
        }
    }
}
